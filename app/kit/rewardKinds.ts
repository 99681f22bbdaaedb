type RewardKind = {
  name: 'point' | 'carbon' | 'coupon';
  icon: number;
  iconWithBorder: number;
  /** The end of the label's text key, which begins with `mission.`. */
  type: 'LFPoints' | 'carbonSavings' | 'coupons';
};

/** The kinds of reward that an action can earn. */
export const MissionReward: Record<RewardKind['name'], RewardKind> = {
  point: {
    name: 'point',
    icon: require('@assets/images/carbonCouponPointIcon.png'),
    iconWithBorder: require('@assets/images/carbonCouponPointWithBorder.png'),
    type: 'LFPoints',
  },
  carbon: {
    name: 'carbon',
    icon: require('@assets/images/carbonSavingIcon.png'),
    iconWithBorder: require('@assets/images/carbonSavingWithBorder.png'),
    type: 'carbonSavings',
  },
  coupon: {
    name: 'coupon',
    icon: require('@assets/images/cardCouponItem.png'),
    iconWithBorder: require('@assets/images/cardCouponWithBorder.png'),
    type: 'coupons',
  },
};

/** In the order in which they are shown. */
export const MissionRewardList = [MissionReward.point, MissionReward.carbon, MissionReward.coupon];
