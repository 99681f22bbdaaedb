import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** Of the redeem sheet's confirm button: ready, sending, redeemed, done. */
    buyCoupon: { confirmButtonStatus: 0 | 1 | 2 | 3 };
  }
  interface Actions {
    'buyCoupon/buyCoupon': {
      campaignID: number;
      isDiscountUser?: boolean;
      desiredStore: number | null;
      desiredQuantity: number;
    };
    'buyCoupon/resetCouponModal': undefined;
  }
}

export const buyCoupon = defineModel('buyCoupon', {
  state: { confirmButtonStatus: 0 },
  reducers: { resetCouponModal: () => ({ confirmButtonStatus: 0 }) },
});
