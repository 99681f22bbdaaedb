import { APIHelper, path } from '@/core/requests';
import type { CouponId, ServerCoupon } from '@/rewards/records';

type MemberId = string | null | undefined;

export const getCouponDetail = (uid: MemberId, couponID: CouponId) =>
  APIHelper.get<ServerCoupon>({ link: path`/customers/${uid}/coupons/${couponID}` });

/** `staffCode` is the shop's pin, where the coupon needs one. */
export const useCoupon = (couponID: CouponId, staffCode: string | null) =>
  APIHelper.post<{ detail?: string }>({
    link: path`/coupons/${couponID}/usage_record_v2`,
    input: { staff_code: staffCode },
  });
