import { transparentCard, transparentSheet, type RouteTable } from '@/core/routeOptions';
import { isAndroid } from '@/platform/phone';
import { CouponDetail } from '@/rewards/screens/CouponDetail';
import { CouponImage } from '@/rewards/screens/CouponImage';
import { MyResouceModal } from '@/rewards/screens/MyResouceModal';
import { UseCoupon } from '@/rewards/screens/UseCoupon';

declare module '@/core/navigation' {
  interface Routes {
    /** 0 is the membership card, 1 the member's coupons. */
    MyResouceModal: { index?: 0 | 1 } | undefined;
    /** Dispatch `myCoupon/prepareDetailData` before you open this screen. Links pass the id as a string. */
    CouponDetail: { couponID: number | string; isExpiredOrUsed?: boolean };
    /** `afterAction` is called after a coupon with a code image was used. */
    UseCoupon: { couponID?: number | string; codeImageCoupon?: boolean; afterAction?: () => void };
    /** `usedImage` is the URL of the coupon's code image, if it is known already. */
    CouponImage: { usedImage?: string | null; couponID?: number | string };
  }
}

export const rewardsRoutes = {
  MyResouceModal: { screen: () => MyResouceModal, options: isAndroid ? transparentCard : transparentSheet },
  CouponDetail: { screen: () => CouponDetail },
  UseCoupon: { screen: () => UseCoupon },
  CouponImage: { screen: () => CouponImage, options: transparentSheet },
} satisfies RouteTable;
