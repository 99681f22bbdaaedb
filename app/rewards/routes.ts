import { clearCard, clearSheet, type RouteTable } from '@/core/routeOptions';
import { isAndroid } from '@/platform/phone';
import { CouponDetail } from '@/rewards/screens/CouponDetail';
import { CouponImage } from '@/rewards/screens/CouponImage';
import { MyResouceModal } from '@/rewards/screens/MyResouceModal';
import { UseCoupon } from '@/rewards/screens/UseCoupon';

declare module '@/core/navigation' {
  interface Routes {
    /** 0 is the membership card, 1 the member's coupons. */
    MyResouceModal: { index?: 0 | 1 } | undefined;
    /** The opener puts `myCoupon/prepareDetailData` first. A link gives the id as text. */
    CouponDetail: { couponID: number | string; isExpiredOrUsed?: boolean };
    /** `afterAction` runs after the use of a coupon whose code is a picture. */
    UseCoupon: { couponID?: number | string; codeImageCoupon?: boolean; afterAction?: () => void };
    /** The address of the coupon's code picture, as far as it is known. */
    CouponImage: { usedImage?: string | null; couponID?: number | string };
  }
}

export const rewardsRoutes = {
  MyResouceModal: { screen: () => MyResouceModal, options: isAndroid ? clearCard : clearSheet },
  CouponDetail: { screen: () => CouponDetail },
  UseCoupon: { screen: () => UseCoupon },
  CouponImage: { screen: () => CouponImage, options: clearSheet },
} satisfies RouteTable;
