export const coupon = {
  // Tabs and states
  usedAndExpired: '已使用及已过期',
  expired: '已过期',
  used: '已使用',
  new: '新',

  // Dates
  expireDate: '有效期至',
  startDate: '开始日期',
  daysLeft: '剩余%{days}天',
  detailExpireDate: '优惠券有效期至%{date}',
  detailDaysLeft: '优惠券将于%{days}天后到期',

  // Not yet usable
  unavailablePopUpTitle: '此优惠券暂时无法使用',
  unavailablePopUpMessage: '将于%{date}开始使用',
  unavailablePopUpButton: '确定',

  // Using a coupon in a store
  detailHelpText: '请向店员出示此页面，由店员输入密码',
  useCouponText: '在门店使用',
  useCoupon: '使用优惠券',
  useCouponDesc: '请店员输入6位密码以使用优惠券。',
  useSuccessTitle: '优惠券已使用！',
  useSuccessContent: '感谢你与我们一起实践绿色生活。请享用你的奖赏！',
  useFailedTitle: '优惠券使用失败。',
  useFailedContent: '请稍后重试。',
  codeInvalid: '密码无效，请检查后重试。',
  applicableStores: '适用门店',
};
