import { isFromTry } from '@/core/changeLookups';
import type { Try } from '@/core/models/openTries';
import { APIHelper, path } from '@/core/requests';
import { isSuccess } from '@/core/requestStatus';
import type { CouponId, ServerCoupon } from '@/rewards/records';

type MemberId = string | null | undefined;

export const getCouponDetail = (uid: MemberId, couponID: CouponId) =>
  APIHelper.get<ServerCoupon>({ link: path`/customers/${uid}/coupons/${couponID}` });

/** Returns the coupon in a list if this try has used it, an empty list if not, and undefined without a response. */
export const getUseOfTry = async (uid: MemberId, couponID: CouponId, tried: Try) => {
  const response = await getCouponDetail(uid, couponID);
  if (!isSuccess(response)) return undefined;
  return isFromTry(tried, response.data.used_at) ? [response.data] : [];
};

/** `staffCode` is the shop's PIN, if the coupon needs one. */
export const useCoupon = (couponID: CouponId, staffCode: string | null) =>
  APIHelper.post<{ detail?: string }>({
    link: path`/coupons/${couponID}/usage_record_v2`,
    input: { staff_code: staffCode },
  });
