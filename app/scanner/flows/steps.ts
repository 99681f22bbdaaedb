import { logAlertEvent, logScreen } from '@/core/analytics';
import { getScannerFeature, isFeatureRetired } from '@/core/features';
import type { ScanType } from '@/core/features';
import { backToTop, findRoute, goBack as leaveScreen, isShown, leaveRoute, navGoBack } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { isBarcodeBusy } from '@/scanner/models/scanner';

// The camera's ways from step to step, and out.

export const update = createAction('scanner/updateState');

/**
 * Asked later, it tells whether the member is still at the same step. Most of what a step has begun are the phone's own
 * answers and timers, no effects, which the store would end by itself.
 */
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
export const resumePreview = () => dispatch(update({ isShutterBusy: false, isPaused: false }));

/** An ordinary record that follows must not count for the campaign of this one. */
export const endExtraRewards = () => dispatch(createAction('extraRewardsCampaign/clearState')());

/** Extra rewards reach from the camera to the photo's page: they end when neither is open any more, whatever has closed them. */
export const endRecord = (): void => {
  if (!findRoute('Scanner') && !findRoute('PhotoTakingPreview')) endExtraRewards();
};

/** Until its screen has slid away, nothing more begins there. */
export const stopCamera = () => dispatch(createAction('scanner/leave')());

/** Once, however often it is asked for. The guides go with the camera; another page that has come over it stays. */
export const closeCamera = (): void => {
  const camera = findRoute('Scanner');
  if (!camera) return;
  stopCamera();
  const hasGuides = isShown('GuidePreviewV2');
  if (hasGuides) navGoBack();
  if (hasGuides || isShown('Scanner')) leaveScreen();
  else leaveRoute(camera.key);
};

export const closeAllForHome = (): void => {
  stopCamera();
  backToTop();
};

/** Coupons that are not collected yet are offered again when the mode opens anew. */
export const clearBarcodes = (): void => {
  const { barcodeCoupons, relatedBrands, submitProductCount } = readState().barcode;
  dispatch(createAction('barcode/clearState')());
  if (barcodeCoupons.length === 0) return;
  const won = { barcodeCoupons, relatedBrands, submitProductCount, barcodeRewardPopup: true };
  dispatch(createAction('barcode/updateState')(won));
};

/** The camera stays, at the choice of modes. */
export const endMode = (): void => {
  dispatch(createAction('scanner/returnToSelectPage')());
  clearBarcodes();
  endExtraRewards();
};

/** Back to where the member has chosen the mode: in the camera, or before it. */
export const endModeOrCamera = (): void => {
  const { fromSelectPage, scanType } = readState().scanner;
  if (fromSelectPage && scanType) endMode();
  else closeCamera();
};

export const forgetBarcodes = (): void => {
  clearBarcodes();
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
          endModeOrCamera();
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
  const { barcodeList, isSending, barcodeRewardPopup, barcodeBrandPopup } = state.barcode;
  // There is nothing left to give up, and what was won has its own buttons.
  if (isScanning && (isSending || barcodeRewardPopup || barcodeBrandPopup)) return;
  const { status } = state.extraRewardsCampaign;
  if (isScanning && barcodeList.length > 0) askBeforeListIsLost();
  else if ((status === 'photoTaking' || status === 'barcode') && !isBarcodeBusy(state)) {
    dispatch(createAction('scanner/beginAgain')());
    dispatch(createAction('extraRewardsCampaign/updateState')({ status: 'selectRecycling' }));
  } else endModeOrCamera();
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
