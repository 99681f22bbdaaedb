export const coupon = {
  // Tabs and states
  stockAvailable: 'Available',
  stockUnavailable: 'Unavailable',
  usedAndExpired: 'Used & Expired',
  expired: 'Expired',
  used: 'Used',
  new: 'NEW',

  // Dates
  expireDate: 'Valid till',
  startDate: 'Available from',
  daysLeft: '%{days} Days Left',
  detailExpireDate: 'Coupon Valid till %{date}',
  detailDaysLeft: 'Coupon expired in %{days} days',

  // Not yet usable
  unavailablePopUpTitle: 'This item is temporarily unavailable',
  unavailablePopUpMessage: 'It will be enabled on %{date}',
  unavailablePopUpButton: 'OK',

  // Using a coupon in a store
  detailHelpText: 'Show this page to the staff and let them enter the pin',
  useCouponText: 'Use in store',
  useCoupon: 'Use Coupon',
  useCouponDesc: 'Allow staff to enter a 6-digit pin to use the coupon. ',
  useSuccessTitle: 'Coupon used!',
  useSuccessContent: 'Thank you for going green with us. Enjoy your reward!',
  useFailedTitle: 'Failed to use coupon.',
  useFailedContent: 'Please try again later.',
  codeInvalid: 'Invalid pin. Please check and try again.',
  applicableStores: 'APPLICABLE STORE',
  viewCouponImage: 'View coupon',
  viewMyReward: 'View my reward',

  // Confirming the use
  confirmUseCoupon: 'Confirm to use?',
  confirmUseCouponContent: 'The coupon is only valid for 24 hours after confirmation, confirm to use the coupon now?',
  confirmUseCouponLeft: 'Cancel',
  confirmUseCouponRight: 'Confirm',

  // Using a coupon in the railway's app
  confirmToUseTitle: 'Confirm to use?',
  confirmToUseDescription:
    'By clicking "Confirm", you will be directed to Tramex Mobile App to redeem the reward. Please make sure you have signed in to the Tramex Mobile App. Your coupon will be marked as "Used" once you confirm.',
  TramexMobileNotInstalledTitle: 'Tramex Mobile App not installed?',
  TramexMObileNotInstalledDescription: 'Please download Tramex Mobile App first before redeeming your reward.',
  maybeLater: 'Maybe later',
  goToAppStore: 'Download now',
};
