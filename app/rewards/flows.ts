import { TRAMEX_MOBILE_APPLE_URL, TRAMEX_MOBILE_GOOGLE_URL } from '@/core/configuration';
import { leaveRoute, navigate, navigationRef, push, type RouteName, type Routes } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { showNoInternetToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { canOpenAddress, openAddress } from '@/platform/links';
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

/** Opens a coupon of the list; one that is not valid yet says from when on it will be. */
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

/** A link may open the wallet over itself: the one that closes last takes the coupons along. */
export const openWallet = () => {
  openWallets += 1;
  refreshCoupons();
  return () => {
    openWallets -= 1;
    if (openWallets === 0) forgetCoupons();
  };
};

/** A coupon that a link had opened before the wallet stays open beneath. */
const forgetCoupons = (): void => {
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

const askToUse = (couponID: CouponId) => dispatch(createAction('myCoupon/useCoupon')({ couponID, code: null }));

const operatorApp = 'tramexmobile://';

const checkTramexMobileInstalled = async (couponID: CouponId, code: string): Promise<void> => {
  const isInstalled = await canOpenAddress(operatorApp).catch(() => undefined);
  if (isInstalled !== undefined) handleTramexMobileInstalled(couponID, code, isInstalled);
};

const open = (address: string) => void openAddress(address).catch(() => undefined);

const handleTramexMobileInstalled = (couponID: CouponId, code: string, isInstalled: boolean): void => {
  if (isInstalled) {
    askToUse(couponID);
    open(`${operatorApp}promotioncode/?code=${encodeURIComponent(code)}`);
    return;
  }
  showAlert({
    title: t('coupon.TramexMobileNotInstalledTitle'),
    message: t('coupon.TramexMObileNotInstalledDescription'),
    buttons: [
      { text: t('coupon.maybeLater'), style: 'cancel' },
      {
        text: t('coupon.goToAppStore'),
        onPress: () => open(isAndroid ? TRAMEX_MOBILE_GOOGLE_URL : TRAMEX_MOBILE_APPLE_URL),
      },
    ],
  });
};

const showCodeImage = (couponID: CouponId) => {
  const record = readState().myCoupon.detailDataMap[couponID];
  push('CouponImage', { couponID, usedImage: record?.error ? null : record?.base.usedImage });
};

/** The one button of a coupon's page: what it does depends on how the coupon is used, and how far that has come. */
export const actOnCoupon = (couponID: CouponId, coupon: CouponDetailData['base']): void => {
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
    confirmUse(t('coupon.confirmUseCoupon'), t('coupon.confirmUseCouponContent'), () => askToUse(couponID));
  }
};

const alertDelayMs = 50;

/** Says how a use has ended; `onClose` follows the member's answer. */
export const tellOutcome = (status: UseCouponStatus, onClose?: () => void): void => {
  if (status === USE_COUPON_STATUS.NO_NETWORK) return showNoInternetToast();
  const [title, message] =
    status === USE_COUPON_STATUS.SUCCESS
      ? [t('coupon.useSuccessTitle'), t('coupon.useSuccessContent')]
      : [t('coupon.useFailedTitle'), t('coupon.useFailedContent')];
  const buttons = [{ text: t('campaign_ok'), onPress: onClose }];
  setTimeout(() => showAlert({ title, message, buttons, cancelable: false }), alertDelayMs);
};

/** Takes the coupon's pages off the stack, wherever they lie in it. */
const leave = (...names: RouteName[]) => {
  const routes = navigationRef.getRootState()?.routes ?? [];
  for (const { name, key } of routes) if ((names as string[]).includes(name)) leaveRoute(key);
};

/** After the use by a pin: to the coupon's code, or to the used coupons, among which it lies now. */
export const goOnAfterPin = (isCodeImage: boolean, showCode?: () => void): void => {
  if (isCodeImage) {
    showCode?.();
    leave('UseCoupon');
    return;
  }
  dispatch(createAction('myCoupon/changeTab')({ index: 2 }));
  navigate('MyResouceModal', { index: 1 });
  leave('UseCoupon', 'CouponDetail');
};
