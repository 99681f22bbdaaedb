import { useEffect, useEffectEvent } from 'react';
import { useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { isSameCoupon, USE_COUPON_STATUS, type CouponId, type UseCouponStatus } from '@/rewards/records';

/** Calls `onResult` once with the result of using the coupon, but only on the screen that is on top at that moment. */
export const useCouponResult = (couponID: CouponId | undefined, onResult: (status: UseCouponStatus) => void): void => {
  const status = useStore((state) => state.myCoupon.useCouponStatus);
  const isForThisCoupon = useStore((state) => isSameCoupon(state.myCoupon.lastUse?.couponID, couponID));
  const isOnTop = useIsScreenFocused();
  const handleResult = useEffectEvent(onResult);
  useEffect(() => {
    const { TYPING } = USE_COUPON_STATUS;
    if (status === TYPING || !isForThisCoupon || !isOnTop) return;
    dispatch(createAction('myCoupon/updateUseCouponStatus')({ status: TYPING }));
    handleResult(status);
  }, [status, isForThisCoupon, isOnTop]);
};

/** Whether the request to use this coupon is in flight. */
export const useIsBeingUsed = (couponID: CouponId | undefined): boolean =>
  useStore(
    ({ myCoupon: { lastUse } }) => lastUse?.requestStatus === 'loading' && isSameCoupon(lastUse.couponID, couponID),
  );
