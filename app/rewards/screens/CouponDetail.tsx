import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { MissingPage } from '@/kit/BlankPages';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { LoadingCover } from '@/kit/LoadingPage';
import { Page } from '@/kit/Page';
import { CouponActionBar, hasAction } from '@/rewards/components/CouponActionBar';
import { CouponBase } from '@/rewards/components/CouponBase';
import { CouponScroll } from '@/rewards/components/CouponScroll';
import { ApplicableStores, CouponBrandInfo, MarkDownContent } from '@/rewards/components/CouponSections';
import { useBrightScreen } from '@/rewards/components/useBrightScreen';
import { useCouponResult, useIsBeingUsed } from '@/rewards/components/useCouponResult';
import { handleCouponPress, showUseResult } from '@/rewards/flows';

/** The page of one of the member's coupons. The code that opens the page also requests its data. */
export function CouponDetail({ route: { params } }: ScreenProps<'CouponDetail'>) {
  const { couponID, isExpiredOrUsed = false } = params;
  const coupon = useStore((state) => state.myCoupon.detailDataMap[couponID]);
  // Signing out clears the coupons.
  const isGone = useStore((state) => !state.users.isLogin) || coupon?.error === 'NOT_FOUND';
  const isBeingUsed = useIsBeingUsed(couponID);
  useBrightScreen(!isExpiredOrUsed);
  useCouponResult(couponID, showUseResult);

  const header = <MainNavBar headerLeft={<HeaderLeftBack />} />;
  if (!coupon || coupon.error) {
    const tryAgain = () => dispatch(createAction('myCoupon/prepareDetailData')({ couponID }));
    return (
      <Page header={header}>
        {coupon || isGone ? <MissingPage isGone={isGone} onPress={tryAgain} /> : <LoadingCover />}
      </Page>
    );
  }
  const { base, store, brand, instruction, detail } = coupon;
  return (
    <Page header={header}>
      <CouponScroll ticket={<CouponBase {...base} />}>
        <ApplicableStores {...store} />
        <CouponBrandInfo {...brand} />
        <MarkDownContent {...instruction} />
        <MarkDownContent {...detail} />
      </CouponScroll>
      {hasAction(base) && (
        <CouponActionBar {...base} isBeingUsed={isBeingUsed} onPress={() => handleCouponPress(couponID, base)} />
      )}
    </Page>
  );
}
