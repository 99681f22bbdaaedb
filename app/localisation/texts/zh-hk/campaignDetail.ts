import { VUZ_EMAIL, ZID_EMAIL, ZID_PHONE } from '@/core/configuration';

export const campaignDetail = {
  // Actions and ways to earn
  checkIn: '打卡',
  photoTaking: '拍照',
  scanBarcode: '掃瞄條碼',
  scanQrCode: '掃瞄二維碼',
  referAFriend: '推薦好友',
  TramexRide: '查看我的進度',
  greenDining: '拍攝收據',
  redeem: '兌換',
  get: '免費領取',
  coupon_redeem: '立即兌換',

  // Sections and links
  howToUse: '使用方法',
  howToEarn: '賺取方法',
  details: '詳情',
  pointsEarn: '可賺取VI VOVAVU',
  readMore: '閱讀更多',
  about_our_partner: '關於合作夥伴',
  learn_more: '閱讀更多',
  seeMore: '更多',

  // Tags and stock
  featured: '精選',
  onlyForYou: '為你而設',
  sponsored: '贊助',
  supported: '推介',
  discounted: '折扣優惠',
  unavailable: '暫時無法使用',
  availableOn: '%{date} 可用',
  couponLeft: '優惠券存貨',
  lastUpdated: '最後更新:',
  out_of_stock: '暫無存貨',

  // Start and end dates
  detailEndDate: '有效期至 %{date}',
  couponDetailEndDate: '換領期至 %{date}',
  end: '已結束',
  detailDaysLeft: '%{days}天後結束',

  // Permissions
  cameraPermissionWarning: '請允許使用相機權限以繼續',
  cameraPermissionTitle: '允許使用相機權限',
  cameraPermissionContent: '1.從下面選擇"設定"\n2.將"相機"設置為開啓',
  iOSDeviceCameraContent: '允許「Leafora」的相機權限以開始記錄你的減碳行為\n\n1. 選擇「設定」\n2. 將「相機」設置為開啟',
  androidDeviceCameraContent:
    '允許「Leafora」的相機權限以開始記錄你的減碳行為\n\n1. 選擇「設定」\n2. 依序點擊「權限」 > 「相機」\n3. 確保已允許「相機權限」',
  pushPermissionTitle: '請允許推送權限以繼續',
  pushPermissionContent: '1.從下面選擇"設定"\n2.將"推送"設置為開啓',
  locationPermissionWarning: '請啟用定位服務以繼續',
  locationPermissionTitle: '啟用定位服務',
  iOSDeviceLocationContent:
    '允許「Leafora」存取你的位置，並顯示於地圖，協助你尋找附近可以減碳的地點，以便記錄你的減碳行為\n\n1. 選擇「設定」\n2. 將「位置」設置為「使用App時」',
  androidDeviceLocationContent:
    '允許「Leafora」存取你的位置，並顯示於地圖，協助你尋找附近可以減碳的地點，以便記錄你的減碳行為\n\n1. 選擇「設定」\n2. 依序點擊「權限」 > 「位置」\n3. 確保已允許「位置權限」',
  denied: '不允許',
  cancel: '取消',
  settings: '設定',

  // Errors when taking part in a campaign or redeeming a coupon
  expireToast: '次活動已經過期，請瀏覽其他活動',
  invalidQRCode: '二維碼無效，請稍後再試',
  invalidGPSLocation: '無效位置，請稍後再試',
  invalidQRCodeTitle: '二維碼無效',
  qrCodeExpired: '噢⋯⋯此二維碼已過期。',
  qrCodeUsed: '此二維碼已被使用。',
  qrCodeTryAgain: '重試',
  qrCodeTryAnother: '嘗試其他二維碼',
  campaignReachLimit: '活動獎賞已達到可換領上限，感謝你的參與。',
  individualReachLimit: '你已達到這個獎賞的可換領上限。感謝你的參與。',
  couponReachLimit: '噢，你已達到可換領上限, 請瀏覽其他獎賞優惠',
  couponNotEnough: '不好意思，此獎賞庫存有限，請減少兌換數量或選擇其他獎賞',
  customerNotEligible: '不好意思，你並不符合換領此獎賞的資格，請瀏覽其他獎賞。',
  couponOutOfStock: '哎呀，優惠券派曬喇，下次再試啦！',
  no_coupon_title: '不好意思！',
  no_coupon_content: '所有優惠券已被換領',

  // Points that a coupon needs
  you_have_points: '你有%{points}LF分',
  lf_points_required: '所需LF分',
  not_eligible_to_redeem: '噢！你還未符合兌換此獎賞的條件。',
  not_eligible_click_here: '按此了解如何符合條件',

  // Sharing
  checkItNow: '趕快打開連結啦：',

  // Errors with partner codes. The key contains the partner and the kind of error
  invalid_zid_title: '此兌換無效',
  invalid_zid_description_used: `不好意思，此連結較早前已被兌換了。如有任何查詢，請致電${ZID_PHONE}，或電郵至${ZID_EMAIL}。`,
  invalid_zid_description_expired: `不好意思，此連結已過期。如有任何查詢，請致電${ZID_PHONE}，或電郵至${ZID_EMAIL}。`,
  invalid_zid_got_it: '我明白了！',
  invalid_revorir_title: '此兌換無效',
  invalid_revorir_description_used: '不好意思，此連結較早前已被兌換了。如有任何查詢，請聯絡AIA+團隊尋求協助。',
  invalid_revorir_description_expired: '不好意思，此連結已過期。請返回你的AIA+應用程式再試一次。',
  invalid_revorir_got_it: '我明白了！',
  invalid_vuz_title: '此兌換無效',
  invalid_vuz_description_used: `不好意思，此連結較早前已被兌換了。如有任何查詢，請電郵至${VUZ_EMAIL}。`,
  invalid_vuz_description_expired: `不好意思，此連結已過期。如有任何查詢，請電郵至${VUZ_EMAIL}。`,
  invalid_vuz_got_it: '我明白了！',

  // Confirming a partner code
  zid_redemption_confirmation_title: '確認兌換',
  zid_redemption_confirmation_description: '請仔細檢視以下資訊，經確認後的兌換記錄將不能撤銷。',
  zid_redemption_confirmation_points: '%{points} LF分',
  zid_redemption_confirmation_tips: '將會新增至你的帳戶',
  zid_redemption_confirmation_confirm: '確認',
  zid_redemption_confirmation_cancel: '取消',
};
