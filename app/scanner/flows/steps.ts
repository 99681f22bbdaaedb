import { logAlertEvent, logScreen } from '@/core/analytics';
import { getScannerFeature, isFeatureRetired } from '@/core/features';
import type { ScanType } from '@/core/features';
import { backToTop, findRoute, goBack as leaveScreen, isRouteFocused, navGoBack, removeRoute } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { isBarcodeBusy } from '@/scanner/models/scanner';

// Moves between the steps of the camera screen, and leaves it.

export const update = createAction('scanner/updateState');

/**
 * Returns a function that tells whether the member is still at the present step. Timers and callbacks need this check,
 * because nothing cancels them when the member moves on.
 */
export const createStepCheck = (): (() => boolean) => {
  const { step } = readState().scanner;
  return () => readState().scanner.step === step;
};

/** Like `setTimeout`, but does nothing if the member has moved on in the meantime. */
export const setStepTimeout = (ms: number, next: () => void): void => {
  const isSameStep = createStepCheck();
  setTimeout(() => isSameStep() && next(), ms);
};

export const switchLightOff = () => dispatch(update({ flashMode: 'off' }));
/** Resumes the preview, so that the next photo can be taken. */
export const resumePreview = () => dispatch(update({ isShutterBusy: false, isPaused: false }));

/** Without this, the next ordinary record would also count for the campaign with extra rewards. */
export const endExtraRewards = () => dispatch(createAction('extraRewardsCampaign/clearState')());

/** A record for extra rewards may go on from the camera to `PhotoTakingPreview`, so it is over when both are closed. */
export const endRecord = (): void => {
  if (!findRoute('Scanner') && !findRoute('PhotoTakingPreview')) endExtraRewards();
};

/** Called when the screen starts to close, so that nothing new begins while it slides away. */
export const stopCamera = () => dispatch(createAction('scanner/leave')());

/** Closes the camera, and the guides if they are open over it. Any other page over it stays open. */
export const closeCamera = (): void => {
  const camera = findRoute('Scanner');
  if (!camera) return;
  stopCamera();
  const hasGuides = isRouteFocused('GuidePreviewV2');
  if (hasGuides) navGoBack();
  if (hasGuides || isRouteFocused('Scanner')) leaveScreen();
  else removeRoute(camera.key);
};

export const closeAllForHome = (): void => {
  stopCamera();
  backToTop();
};

/** Clears the scanned products, but keeps coupons to collect. The barcode mode offers them when it opens again. */
export const clearBarcodes = (): void => {
  const { barcodeCoupons, relatedBrands, submitProductCount } = readState().barcode;
  dispatch(createAction('barcode/clearState')());
  if (barcodeCoupons.length === 0) return;
  const uncollected = { barcodeCoupons, relatedBrands, submitProductCount, barcodeRewardPopup: true };
  dispatch(createAction('barcode/updateState')(uncollected));
};

/** Returns to the select page. */
export const endMode = (): void => {
  dispatch(createAction('scanner/returnToSelectPage')());
  clearBarcodes();
  endExtraRewards();
};

/** Returns to the select page if the mode was chosen there, else closes the camera. */
export const endModeOrCamera = (): void => {
  const { fromSelectPage, scanType } = readState().scanner;
  if (fromSelectPage && scanType) endMode();
  else closeCamera();
};

/** Like `clearBarcodes`, and also discards the group photo. */
export const forgetBarcodes = (): void => {
  clearBarcodes();
  dispatch(createAction('uploadFile/resetData')());
};

const confirmLosingList = (): void =>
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
  // The list is already being submitted, or a reward popup is open, which has buttons of its own.
  if (isScanning && (isSending || barcodeRewardPopup || barcodeBrandPopup)) return;
  const { status } = state.extraRewardsCampaign;
  if (isScanning && barcodeList.length > 0) confirmLosingList();
  else if ((status === 'photoTaking' || status === 'barcode') && !isBarcodeBusy(state)) {
    dispatch(createAction('scanner/beginAgain')());
    dispatch(createAction('extraRewardsCampaign/updateState')({ status: 'selectRecycling' }));
  } else endModeOrCamera();
};

const guideFlags = { RECYCLING: 'firstTimeOpenCamera', BARCODE: 'firstTimeOpenScanner' } as const;

/** Whether the mode opens with its guide, which it does the first time. QR codes and receipts have no guide. */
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
