import { clearCard, clearSheet, type RouteTable } from '@/core/routeOptions';
import { isAndroid } from '@/platform/phone';

declare module '@/core/navigation' {
  interface Routes {
    /** 0 is the membership card, 1 the member's coupons. */
    MyResouceModal: { index?: 0 | 1 } | undefined;
    /** The opener puts `myCoupon/prepareDetailData` first. A link gives the id as text. */
    CouponDetail: { couponID: number | string; isExpiredOrUsed?: boolean };
    /** `afterAction` runs after the use of a coupon whose code is a picture. */
    UseCoupon: { couponID?: number | string; codeImageCoupon?: boolean; afterAction?: () => void };
    /** The address of the coupon's code picture. */
    CouponImage: { usedImage: string };
  }
}

export const rewardsRoutes = {
  MyResouceModal: { options: isAndroid ? clearCard : clearSheet },
  CouponDetail: {},
  UseCoupon: {},
  CouponImage: { options: clearSheet },
} satisfies RouteTable;
