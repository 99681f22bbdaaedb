export const coupon = {
  // Tabs and states
  stockAvailable: '可用',
  stockUnavailable: '暫不可用',
  usedAndExpired: '已使用及過期',
  expired: '已過期',
  used: '已使用',
  new: '新',

  // Dates
  expireDate: '有效期至',
  startDate: '開始使用日期',
  daysLeft: '最後%{days}天',
  detailExpireDate: '優惠券有效使用期至%{date}',
  detailDaysLeft: '優惠券%{days}天後過期',

  // Not yet usable
  unavailablePopUpTitle: '此項目暫時無法使用',
  unavailablePopUpMessage: '將可於%{date}使用',
  unavailablePopUpButton: '確定',

  // Using a coupon in a store
  detailHelpText: '請向店員出示此頁面，並由店員輸入密碼',
  useCouponText: '於店內使用',
  useCoupon: '使用優惠券',
  useCouponDesc: '讓店員輸入6位數密碼以使用優惠券',
  useSuccessTitle: '成功使用優惠券！',
  useSuccessContent: '多謝你與我們一起減碳，盡情享用你的獎賞吧！',
  useFailedTitle: '無法使用優惠券。',
  useFailedContent: '請稍後再試。',
  codeInvalid: '密碼無效，請檢查並重試。',
  applicableStores: '適用商店',
  viewCouponImage: '查看優惠券',
  viewMyReward: '查看我的獎賞',

  // Confirming the use
  confirmUseCoupon: '確定使用？',
  confirmUseCouponContent: '優惠券有效期於確認使用後24小時內，是否確認現在使用？',
  confirmUseCouponLeft: '取消',
  confirmUseCouponRight: '確認',

  // Using a coupon in the railway's app
  confirmToUseTitle: '確認使用？',
  confirmToUseDescription:
    '點擊「確認」後，你將到Tramex Mobile App頁面兌換獎賞，此優惠券將被標記為「已使用」。請確保你已登入Tramex Mobile App帳戶。',
  TramexMobileNotInstalledTitle: '尚未下載 Tramex Mobile App？',
  TramexMObileNotInstalledDescription: '請前往下載Tramex Mobile App以兌換獎賞。',
  maybeLater: '稍後再說',
  goToAppStore: '立即下載',
};
