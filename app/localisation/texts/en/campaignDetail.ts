import { VUZ_EMAIL, ZID_EMAIL, ZID_PHONE } from '@/core/configuration';

export const campaignDetail = {
  // Actions and ways to earn
  checkIn: 'Check-in',
  photoTaking: 'Take photo',
  scanBarcode: 'Scan Barcode',
  scanQrCode: 'Scan QR code',
  referAFriend: 'Refer a friend',
  TramexRide: 'View my progress',
  greenDining: 'Capture Receipt',
  redeem: 'Redeem',
  get: 'Get for free',
  coupon_redeem: 'Redeem now',

  // Sections and links
  howToUse: 'HOW TO USE',
  howToEarn: 'HOW TO EARN',
  details: 'DETAILS',
  pointsEarn: 'VI VOVAVU TO EARN',
  readMore: 'Read more',
  about_our_partner: 'About our Partner',
  learn_more: 'Read more',
  seeMore: 'More',

  // Tags and stock
  featured: 'Featured',
  onlyForYou: 'For You',
  sponsored: 'Sponsored',
  supported: 'Recommended',
  discounted: 'Discounted',
  unavailable: 'Unavailable',
  availableOn: 'Available on %{date}',
  couponLeft: 'Coupon left in stock',
  lastUpdated: 'Last updated:',
  out_of_stock: 'Out of stock',

  // Start and end dates
  detailEndDate: 'Valid till %{date}',
  couponDetailEndDate: 'Coupon redemption until %{date}',
  end: 'Ended',
  detailDaysLeft: 'End in %{days} days',

  // Permissions
  cameraPermissionWarning: 'Please Allow Camera access to Continue',
  cameraPermissionTitle: 'Allow Camera access',
  cameraPermissionContent: '1. Select "Settings" from below\n2. Set "Camera" to ON',
  iOSDeviceCameraContent:
    'Enable the "Camera" access of Leafora to start recording your green actions\n\n1. Press "Settings" below\n2. Set "Camera" to ON',
  androidDeviceCameraContent:
    'Enable the "Camera" access of Leafora to start recording your green actions\n\n1. Press "Settings" below\n2. Select "Permissions" > "Camera"\n3. Make sure "Camera permission" is allowed',
  pushPermissionTitle: 'Please Allow Push Permission to Continue',
  pushPermissionContent: '1. Select "Settings" from below\n2. Set "Notification" to ON.',
  locationPermissionWarning: 'Please Enable Location Services to Continue',
  locationPermissionTitle: 'Enable Location Services',
  iOSDeviceLocationContent:
    'Enable Leafora to access your location to display it on the map and help you find nearby go-green locations and record your green actions\n\n1. Press "Settings" below\n2. Set "Location" to "While Using the App"',
  androidDeviceLocationContent:
    'Enable Leafora to access your location to display it on the map and help you find nearby go-green locations and record your green actions\n\n1. Press "Settings" below\n2. Select "Permissions" > "Location"\n3. Make sure "Location permission" is allowed',
  denied: "Don't Allow",
  cancel: 'Cancel',
  settings: 'Settings',

  // Errors when taking part in a campaign or redeeming a coupon
  expireToast: 'This campaign is already expired, please browse for other campaigns',
  invalidQRCode: 'Invalid QR code, please check and try again later',
  invalidGPSLocation: 'Invalid location, please check and try again later',
  invalidQRCodeTitle: 'Invalid QR code',
  qrCodeExpired: 'Oops! Your QR code has expired.',
  qrCodeUsed: 'This QR code has already been used.',
  qrCodeTryAgain: 'Try again',
  qrCodeTryAnother: 'Try another',
  campaignReachLimit:
    'The overall quota for earning rewards from this campaign has been reached. Thank you for your participation.',
  individualReachLimit: 'You’ve reached the limit for this reward. Thank you for your participation.',
  couponReachLimit: 'Oops... You have reached the coupon limit. Please check other reward offers',
  couponNotEnough:
    'Sorry! We have limited stock left for this reward. Please reduce the quantity or choose other rewards.',
  customerNotEligible: 'Oops! You’re not eligible to redeem this reward. Please explore other reward offers.',
  couponOutOfStock: "Oops...coupon is out of stock, let's wait until next time!",
  no_coupon_title: 'Sorry!',
  no_coupon_content: 'The coupons are sold out',

  // Points that a coupon needs
  you_have_points: 'You have %{points} VI vovavu',
  lf_points_required: 'VI Vovavu required',
  not_eligible_to_redeem: 'Oops! You’re not eligible to redeem this reward yet.',
  not_eligible_click_here: 'Click here to see how to be eligible',

  // Sharing
  checkItNow: 'Check it out now:',

  // Errors with partner codes. The key contains the partner and the kind of error
  invalid_zid_title: 'Invalid Redemption',
  invalid_zid_description_used: `Sorry, it has already been redeemed. If you have any enquiries, please call ${ZID_PHONE} or email ${ZID_EMAIL}.`,
  invalid_zid_description_expired: `Sorry, the redemption link has expired. If you have any enquiries, please call ${ZID_PHONE} or email ${ZID_EMAIL}.`,
  invalid_zid_got_it: 'Got it!',
  invalid_revorir_title: 'Invalid Redemption',
  invalid_revorir_description_used:
    'Sorry, it has already been redeemed. If you have any enquiries, please contact AIA+ for assistance.',
  invalid_revorir_description_expired:
    'Sorry, the redemption link has expired. Please return to the AIA+ app and try again.',
  invalid_revorir_got_it: 'Got it!',
  invalid_vuz_title: 'Invalid Redemption',
  invalid_vuz_description_used: `Sorry, it has already been redeemed. If you have any enquiries, please email ${VUZ_EMAIL}.`,
  invalid_vuz_description_expired: `Sorry, the redemption link has expired. If you have any enquiries, please email ${VUZ_EMAIL}.`,
  invalid_vuz_got_it: 'Got it!',

  // Confirming a partner code
  zid_redemption_confirmation_title: 'Redemption confirmation',
  zid_redemption_confirmation_description: 'Please review carefully. You cannot revert once confirmed.',
  zid_redemption_confirmation_points: '%{points} VI Vovavu',
  zid_redemption_confirmation_tips: 'will be added to your account',
  zid_redemption_confirmation_confirm: 'Confirm',
  zid_redemption_confirmation_cancel: 'Cancel',
};
