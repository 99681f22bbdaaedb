import { defineModel } from '@/core/store';
import { USE_COUPON_STATUS, type CouponDetail, type CouponEntry, type UseCouponStatus } from '@/rewards/records';

type MyCouponState = {
  coupons: CouponEntry[];
  nextLink: string | null;
  /** Available, not yet available, used or expired. */
  currentTabIndex: number;
  detailDataMap: Record<string, CouponDetail | undefined>;
  /** How the last use of a coupon ended. */
  useCouponStatus: UseCouponStatus;
};

declare module '@/core/store' {
  interface RootState {
    myCoupon: MyCouponState;
  }
  interface Actions {
    'myCoupon/refreshMyCoupon': { forReward?: boolean } | undefined;
    'myCoupon/loadMoreCoupon': undefined;
    'myCoupon/changeTab': { index: number };
    'myCoupon/prepareDetailData': { couponID: number | string };
    'myCoupon/addDetailData': { couponID: number | string; data: CouponDetail };
    /** `code` is the pin of the shop's staff, when the coupon needs one. */
    'myCoupon/useCoupon': { couponID: number | string; code: string | null };
    'myCoupon/updateUseCouponStatus': { status: UseCouponStatus };
    'myCoupon/resetState': undefined;
  }
}

const state: MyCouponState = {
  coupons: [],
  nextLink: null,
  currentTabIndex: 0,
  detailDataMap: {},
  useCouponStatus: USE_COUPON_STATUS.TYPING,
};

export const myCoupon = defineModel('myCoupon', {
  state,
  reducers: {
    resetState: () => state,
    updateUseCouponStatus: (slice, { payload }) => ({ ...slice, useCouponStatus: payload.status }),
  },
});
