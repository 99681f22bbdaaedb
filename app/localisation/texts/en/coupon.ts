export const coupon = {
  stockAvailable: 'Available',
  stockUnavailable: 'Unavailable',
  usedAndExpired: 'usedAndExpired',
  expired: 'expired',
  used: 'used',
  new: 'new',

  expireDate: 'expireDate',
  startDate: 'startDate',
  daysLeft: '%{days} Days Left',
  detailExpireDate: 'Coupon Vaild till %{date}',
  detailDaysLeft: 'Coupon expired in %{days} days',

  unavailablePopUpTitle: 'This item is temporarily unavailable',
  unavailablePopUpMessage: 'It will be enabled on %{date}',
  unavailablePopUpButton: 'unavailablePopUpButton',

  detailHelpText: 'detailHelpText',
  useCouponText: 'useCouponText',
  useCoupon: 'useCoupon',
  useCouponDesc: 'Allow staff to enter a 6-digit pin to use the coupon. ',
  useSuccessTitle: 'useSuccessTitle',
  useSuccessContent: 'useSuccessContent',
  useFailedTitle: 'Failed to use coupon.',
  useFailedContent: 'Please try again later.',
  codeInvalid: 'Invalid pin. Please check and try again.',
  applicableStores: 'applicableStores',
  viewCouponImage: 'viewCouponImage',
  viewMyReward: 'viewMyReward',

  confirmUseCoupon: 'Confirm to use?',
  confirmUseCouponContent: 'The coupon is only valid for 24 hours after confimation, confirm to use the coupon now?',
  confirmUseCouponLeft: 'confirmUseCouponLeft',
  confirmUseCouponRight: 'confirmUseCouponRight',

  confirmToUseTitle: 'Confirm to use?',
  confirmToUseDescription:
    'By clicking "Confirm", you will be directed to Tramex Mobile App to redeem the reward. Please make sure you have signed in to the Tramex Mobile App. Your coupon will be marked as "Used" once you confirm.',
  TramexMobileNotInstalledTitle: 'Tramex Mobile App not installed?',
  TramexMObileNotInstalledDescription: 'Please download Tramex Mobile App first before redeeming your reward.',
  maybeLater: 'maybeLater',
  goToAppStore: 'goToAppStore',
};
