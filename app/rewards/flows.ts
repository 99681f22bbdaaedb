import { TRAMEX_MOBILE_APPLE_URL, TRAMEX_MOBILE_GOOGLE_URL } from '@/core/configuration';
import { navigate, navigationRef, push, removeRoute, type RouteName, type Routes } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { showNoInternetToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { canOpenUrl, openUrl } from '@/platform/links';
import { isAndroid } from '@/platform/phone';
import {
  COUPON_FORMAT_CODE_IMAGE,
  COUPON_FORMAT_STORE_CODE,
  COUPON_FORMAT_TRAMEX_MOBILE_CODE,
  USE_COUPON_STATUS,
  type CouponCardData,
  type CouponDetailData,
  type CouponId,
  type UseCouponStatus,
} from '@/rewards/records';

/** Opens a coupon from the list. If it is not valid yet, an alert says when it will be. */
export const openCoupon = ({ id, unavailable, displayDate, isExpired, isUsed }: CouponCardData): void => {
  if (unavailable) {
    showAlert({
      title: t('coupon.unavailablePopUpTitle'),
      message: t('coupon.unavailablePopUpMessage', { date: displayDate }),
      buttons: [{ text: t('coupon.unavailablePopUpButton') }],
    });
    return;
  }
  dispatch(createAction('myCoupon/prepareDetailData')({ couponID: id }));
  push('CouponDetail', { couponID: id, isExpiredOrUsed: isExpired || isUsed });
};

export const refreshCoupons = (): void => dispatch(createAction('myCoupon/refreshMyCoupon')());

let openWallets = 0;

/**
 * Loads the coupons, and returns the cleanup function for when the wallet closes. A link can open a second wallet above
 * the first, so only the last one that closes clears the coupons.
 */
export const openWallet = () => {
  openWallets += 1;
  refreshCoupons();
  return () => {
    openWallets -= 1;
    if (openWallets === 0) clearCoupons();
  };
};

/** Clears the coupons, except for those whose page is still open, for example below the wallet. */
const clearCoupons = (): void => {
  const { detailDataMap } = readState().myCoupon;
  dispatch(createAction('myCoupon/resetState')());
  for (const { name, params } of navigationRef.getRootState()?.routes ?? []) {
    if (name !== 'CouponDetail') continue;
    const { couponID } = params as Routes['CouponDetail'];
    dispatch(createAction('myCoupon/addDetailData')({ couponID, data: detailDataMap[couponID] }));
  }
};

const confirmUse = (title: string, message: string, onPress: () => void) =>
  showAlert({
    title,
    message,
    buttons: [
      { text: t('coupon.confirmUseCouponLeft'), style: 'cancel' },
      { text: t('coupon.confirmUseCouponRight'), onPress },
    ],
  });

const requestUse = (couponID: CouponId) => dispatch(createAction('myCoupon/useCoupon')({ couponID, code: null }));

const railwayApp = 'tramexmobile://';

const checkTramexMobileInstalled = async (couponID: CouponId, code: string): Promise<void> => {
  const isInstalled = await canOpenUrl(railwayApp).catch(() => undefined);
  if (isInstalled !== undefined) handleTramexMobileInstalled(couponID, code, isInstalled);
};

const openLink = (address: string) => void openUrl(address).catch(() => undefined);

const handleTramexMobileInstalled = (couponID: CouponId, code: string, isInstalled: boolean): void => {
  if (isInstalled) {
    requestUse(couponID);
    openLink(`${railwayApp}promotioncode/?code=${encodeURIComponent(code)}`);
    return;
  }
  showAlert({
    title: t('coupon.TramexMobileNotInstalledTitle'),
    message: t('coupon.TramexMObileNotInstalledDescription'),
    buttons: [
      { text: t('coupon.maybeLater'), style: 'cancel' },
      {
        text: t('coupon.goToAppStore'),
        onPress: () => openLink(isAndroid ? TRAMEX_MOBILE_GOOGLE_URL : TRAMEX_MOBILE_APPLE_URL),
      },
    ],
  });
};

const showCodeImage = (couponID: CouponId) => {
  const record = readState().myCoupon.detailDataMap[couponID];
  push('CouponImage', { couponID, usedImage: record?.error ? null : record?.base.usedImage });
};

/** Handles a press on the button of a coupon's page. The action depends on the format and on whether it was used. */
export const handleCouponPress = (couponID: CouponId, coupon: CouponDetailData['base']): void => {
  const { format, useStoreCode, usedAt, code } = coupon;
  const isCodeImage = format === COUPON_FORMAT_CODE_IMAGE;
  if (useStoreCode && (format === COUPON_FORMAT_STORE_CODE || (isCodeImage && !usedAt))) {
    push('UseCoupon', { couponID, codeImageCoupon: isCodeImage, afterAction: () => showCodeImage(couponID) });
  } else if (isCodeImage && usedAt) {
    showCodeImage(couponID);
  } else if (format === COUPON_FORMAT_TRAMEX_MOBILE_CODE) {
    confirmUse(t('coupon.confirmToUseTitle'), t('coupon.confirmToUseDescription'), () =>
      checkTramexMobileInstalled(couponID, code ?? ''),
    );
  } else {
    confirmUse(t('coupon.confirmUseCoupon'), t('coupon.confirmUseCouponContent'), () => requestUse(couponID));
  }
};

const alertDelayMs = 50;

/** Shows the result of using a coupon. `onClose` is called when the member closes the alert. */
export const showUseResult = (status: UseCouponStatus, onClose?: () => void): void => {
  if (status === USE_COUPON_STATUS.NO_NETWORK) return showNoInternetToast();
  const [title, message] =
    status === USE_COUPON_STATUS.SUCCESS
      ? [t('coupon.useSuccessTitle'), t('coupon.useSuccessContent')]
      : [t('coupon.useFailedTitle'), t('coupon.useFailedContent')];
  const buttons = [{ text: t('campaign_ok'), onPress: onClose }];
  setTimeout(() => showAlert({ title, message, buttons, cancelable: false }), alertDelayMs);
};

/** Removes these screens from the stack, wherever they are in it. */
const closeScreens = (...names: RouteName[]) => {
  const routes = navigationRef.getRootState()?.routes ?? [];
  for (const { name, key } of routes) if ((names as string[]).includes(name)) removeRoute(key);
};

/** After a coupon was used with a PIN, opens its code image, or the list of used coupons if it has none. */
export const openAfterPin = (isCodeImage: boolean, showCode?: () => void): void => {
  if (isCodeImage) {
    showCode?.();
    closeScreens('UseCoupon');
    return;
  }
  dispatch(createAction('myCoupon/changeTab')({ index: 2 }));
  navigate('MyResouceModal', { index: 1 });
  closeScreens('UseCoupon', 'CouponDetail');
};
