/** How the use of a coupon ended; `TYPING` while nothing is pending. */
export const USE_COUPON_STATUS = { TYPING: 0, SUCCESS: 1, FAILED: 2, NO_NETWORK: 3, INVALID: 4 } as const;
export type UseCouponStatus = (typeof USE_COUPON_STATUS)[keyof typeof USE_COUPON_STATUS];

/** A coupon of the member's list: the server's record and what its card shows. */
export type CouponEntry = { original: { id: number }; card: { id: number } };

/** What the coupon's own page shows. */
export type CouponDetail = { id: number | string; error?: 'NO_NETWORK' };
