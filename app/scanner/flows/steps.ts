import { logAlertEvent, logScreen } from '@/core/analytics';
import { getScannerFeature, isFeatureRetired } from '@/core/features';
import type { ScanType } from '@/core/features';
import { backToTop, goBack as leaveScreen, leaveRoute, navGoBack, navigationRef } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { isBarcodeBusy } from '@/scanner/models/scanner';

// The camera's ways from step to step, and out.

export const update = createAction('scanner/updateState');

/** Asked later, it tells whether the member is still at the same step. */
export const watchStep = (): (() => boolean) => {
  const { step } = readState().scanner;
  return () => readState().scanner.step === step;
};

/** What the member leaves before its time never happens. */
export const later = (ms: number, next: () => void): void => {
  const isStill = watchStep();
  setTimeout(() => isStill() && next(), ms);
};

export const switchLightOff = () => dispatch(update({ flashMode: 'off' }));
/** The photo is done with: the next one can be taken. */
export const resumePreview = () => dispatch(update({ isTakingPhoto: false, isPaused: false }));

/** An ordinary record that follows must not count for the campaign of this one. */
const endExtraRewards = () => dispatch(createAction('extraRewardsCampaign/clearState')());

export const prepareToLeave = () => {
  endExtraRewards();
  dispatch(createAction('scanner/leave')());
};

/** Once, however often it is asked for. The guides go with the camera; another page that has come over it stays. */
export const leave = (): void => {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const camera = routes.find(({ name }) => name === 'Scanner');
  if (!camera) return;
  prepareToLeave();
  const top = routes.at(-1)!;
  if (top.name === 'GuidePreviewV2') navGoBack();
  if (top === camera || top.name === 'GuidePreviewV2') leaveScreen();
  else leaveRoute(camera.key);
};

export const leaveForHome = (): void => {
  prepareToLeave();
  backToTop();
};

export const returnToSelectPage = (): void => {
  dispatch(createAction('scanner/returnToSelectPage')());
  dispatch(createAction('barcode/clearState')());
  endExtraRewards();
};

/** Out of the mode: to the choice of modes, for those who have come from there. */
export const leaveMode = (): void => {
  const { fromSelectPage, scanType } = readState().scanner;
  if (fromSelectPage && scanType) returnToSelectPage();
  else leave();
};

export const forgetBarcodes = (): void => {
  dispatch(createAction('barcode/clearState')());
  dispatch(createAction('uploadFile/resetData')());
};

const askBeforeListIsLost = (): void =>
  showAlert({
    title: t('scan_barcode_unsaved_changes_title'),
    message: t('scan_barcode_unsaved_changes_content'),
    buttons: [
      {
        text: t('scan_barcode_unsaved_changes_leave'),
        onPress: () => {
          logAlertEvent('barcode_unsaved_prompt_leave');
          forgetBarcodes();
          leaveMode();
        },
      },
      {
        text: t('scan_barcode_unsaved_changes_stay'),
        onPress: () => logAlertEvent('barcode_unsaved_prompt_stay'),
      },
    ],
  });

export const goBack = (): void => {
  const state = readState();
  const isScanning = state.scanner.scanType === 'BARCODE';
  const { barcodeList, barcodeCoupons, isSending, barcodeRewardPopup, barcodeBrandPopup } = state.barcode;
  const isSent = isSending || barcodeRewardPopup || barcodeBrandPopup;
  // There is nothing left to give up, but for a coupon that a bad line holds back.
  if (isScanning && isSent && barcodeCoupons.length === 0) return;
  const { status } = state.extraRewardsCampaign;
  if (isScanning && barcodeList.length > 0) askBeforeListIsLost();
  else if ((status === 'photoTaking' || status === 'barcode') && !isBarcodeBusy(state)) {
    dispatch(createAction('scanner/beginAgain')());
    dispatch(createAction('extraRewardsCampaign/updateState')({ status: 'selectRecycling' }));
  } else leaveMode();
};

const guideFlags = { RECYCLING: 'firstTimeOpenCamera', BARCODE: 'firstTimeOpenScanner' } as const;

/** A mode that the member opens for the first time explains itself; codes and receipts need no guide. */
export const isGuideDue = (type: ScanType, isQrReceiptScanner: boolean): boolean => {
  const { users, settings } = readState();
  return users.isLogin && type !== 'GREEN_DINING' && !isQrReceiptScanner && settings[guideFlags[type]];
};

export const showDueGuide = (type: ScanType, isQrReceiptScanner: boolean): void => {
  const { scanner, featureStates } = readState();
  const { isFirstTryBanner, isFromDeeplink } = scanner.params;
  if (isFirstTryBanner || isFromDeeplink || scanner.guide?.isFromList) return;
  const isRetired = isFeatureRetired(featureStates.features, getScannerFeature(type));
  const isShown = !isRetired && isGuideDue(type, isQrReceiptScanner);
  dispatch(update({ guide: isShown ? { type, isFromList: false } : null }));
};

export const markGuideSeen = (type: ScanType): void =>
  dispatch(
    createAction('settings/updateState')({ [type === 'RECYCLING' ? guideFlags.RECYCLING : guideFlags.BARCODE]: false }),
  );

export const logMode = (scanType: ScanType, isQrReceiptScanner: boolean): void => {
  const names = {
    RECYCLING: isQrReceiptScanner ? 'camera/qr_code' : 'camera/recycling',
    BARCODE: 'camera/scan_barcode',
    GREEN_DINING: 'camera/receipt_capture',
  };
  logScreen(names[scanType]);
};
