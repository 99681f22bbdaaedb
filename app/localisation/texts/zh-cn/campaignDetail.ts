export const campaignDetail = {
  // Actions and ways to earn
  checkIn: '签到',
  photoTaking: '拍照',
  scanQrCode: '扫描二维码',
  referAFriend: '推荐好友',
  redeem: '兑换',
  get: '免费领取',

  // Sections and links
  howToUse: '使用方法',
  howToEarn: '赚取方法',
  details: '详情',
  pointsEarn: '可赚取的LF分',
  readMore: '阅读更多',
  seeMore: '更多',

  // Tags and stock
  featured: '精选',
  onlyForYou: '为你推荐',
  sponsored: '赞助',
  supported: '推荐',
  discounted: '折扣',
  unavailable: '暂不可用',
  availableOn: '%{date}开始',
  couponLeft: '优惠券剩余数量',
  lastUpdated: '最后更新：',

  // Start and end dates
  detailEndDate: '有效期至%{date}',
  end: '已结束',
  detailDaysLeft: '%{days}天后结束',

  // Permissions
  cameraPermissionTitle: '允许使用相机',
  cameraPermissionContent: '1. 选择下方的“设置”\n2. 开启“相机”',
  pushPermissionTitle: '请允许推送通知以继续',
  pushPermissionContent: '1. 选择下方的“设置”\n2. 开启“通知”。',
  locationPermissionTitle: '开启定位服务',
  iOSDeviceLocationContent:
    '允许Leafora获取你的位置，以便在地图上显示、帮你寻找附近的减碳地点并记录你的绿色行动\n\n1. 点击下方的“设置”\n2. 将“位置”设为“使用App期间”',
  androidDeviceLocationContent:
    '允许Leafora获取你的位置，以便在地图上显示、帮你寻找附近的减碳地点并记录你的绿色行动\n\n1. 点击下方的“设置”\n2. 选择“权限”>“位置信息”\n3. 确保已允许“位置信息权限”',
  denied: '不允许',
  settings: '设置',

  // Errors when taking part in a campaign or redeeming a coupon
  expireToast: '此活动已结束，请浏览其他活动',
  invalidQRCode: '二维码无效，请检查后重试',
  invalidGPSLocation: '位置无效，请检查后重试',

  // Sharing
  checkItNow: '立即查看：',
};
