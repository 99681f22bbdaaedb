import { defineModel } from '@/core/store';

type RewardCodeState = {
  checkingRegistrationCodeCoupon: boolean;
  rewardSingleCodeUsageRecordId: number | null;
  /** Empty when the code has won none. */
  coupon: { id?: number; image?: string; name?: string; shouldUseInStore?: boolean };
  couponQuantity: number | null;
  applicableStores: { id: number; name?: string; image?: string; stock?: number }[];
  isChoosingStore: boolean;
};

declare module '@/core/store' {
  interface RootState {
    /** The coupons that a member's registration code has won. */
    rewardCode: RewardCodeState;
  }
  interface Actions {
    'rewardCode/checkRegistrationCodeCoupon': undefined;
    'rewardCode/getRewardCodeCouponApplicableStores': undefined;
    'rewardCode/redeemCoupon': { storeId?: number } | undefined;
    'rewardCode/clearIsChoosingStore': undefined;
  }
}

export const rewardCode = defineModel('rewardCode', {
  state: {
    checkingRegistrationCodeCoupon: false,
    rewardSingleCodeUsageRecordId: null,
    coupon: {},
    couponQuantity: null,
    applicableStores: [],
    isChoosingStore: false,
  },
  reducers: { clearIsChoosingStore: (state) => ({ ...state, isChoosingStore: false }) },
});
