import { APIHelper, path } from '@/core/requests';
import type { CouponId, ServerCoupon } from '@/rewards/records';

type MemberId = string | null | undefined;

const newestFirst = 'sort=-date_of_acquisition,expiry_date,-id';

/** What each tab asks for, behind the list of all that are neither used nor expired, which no tab shows. */
export const TAB_INDEX_PARAMS_MAP = [
  `${newestFirst}&filter[is_used_or_expired]=false`,
  `${newestFirst}&filter[is_available]=true`,
  `${newestFirst}&filter[is_unavailable]=true`,
  'sort=-date_of_use_or_expiration,usage_record,-id&filter[is_used_or_expired]=true',
].map((query) => `?${query}&page[size]=20&page[number]=1`);

export const getMyCoupon = (tabIndex: number, uid: MemberId, nextLink?: string | null) => {
  const list = path`/customers/${uid}/coupons`;
  return APIHelper.get<ServerCoupon[]>({ link: nextLink || (list && list + TAB_INDEX_PARAMS_MAP[tabIndex + 1]) });
};

export const getCouponDetail = (uid: MemberId, couponID: CouponId) =>
  APIHelper.get<ServerCoupon>({ link: path`/customers/${uid}/coupons/${couponID}` });

/** `staffCode` is the shop's pin, where the coupon needs one. */
export const useCoupon = (couponID: CouponId, staffCode: string | null) =>
  APIHelper.post<{ detail?: string }>({
    link: path`/coupons/${couponID}/usage_record_v2`,
    input: { staff_code: staffCode },
  });
