import { logScreen } from '@/core/analytics';
import { getScannerFeature, isFeatureRetired } from '@/core/features';
import type { ScanType } from '@/core/features';
import { stopLocationUpdates } from '@/core/location';
import { findRoute, navReplace, removeRoute, type Routes } from '@/core/navigation';
import { createAction, dispatch, readState, type RootState } from '@/core/store';
import { getPermission } from '@/platform/permissions';
import { checkPermissions, requestFor } from '@/scanner/flows/permissions';
import {
  clearBarcodes,
  closeAllForHome,
  createStepCheck,
  endExtraRewards,
  endRecord,
  forgetBarcodes,
  logMode,
  markGuideSeen,
  setStepTimeout,
  showDueGuide,
  stopCamera,
  update,
} from '@/scanner/flows/steps';

// Opens and closes the camera screen, its modes and its guides.

const retiredFeature = (scanType: ScanType | undefined, isQrReceiptScanner = false) => {
  const feature = scanType && getScannerFeature(scanType, isQrReceiptScanner);
  return feature && isFeatureRetired(readState().featureStates.features, feature) ? feature : null;
};

/** Closes a photo that has not been submitted. The state holds one photo only, and the next one would replace it. */
const leaveUnsentPhoto = (): void => {
  if (!readState().photoTakingPreview.sentPhoto) removeRoute(findRoute('PhotoTakingPreview')?.key);
};

/** The select page slides in before the permission dialogs open. */
const transitionMs = 400;

export const openScanner = (visit: number, params: NonNullable<Routes['Scanner']> = {}): void => {
  const { scanType, isQrReceiptScanner } = params;
  const blockedFeature = retiredFeature(scanType, isQrReceiptScanner);
  leaveUnsentPhoto();
  // A link to extra rewards sets their state just before it opens the camera, so that state must stay.
  if (!params.isFromDeeplink) endExtraRewards();
  dispatch(createAction('scanner/open')({ visit, params, blockedFeature }));
  // Offers coupons that are not collected yet, also after a restart of the app. The thank-you message is not repeated.
  const barcodeRewardPopup = readState().barcode.barcodeCoupons.length > 0;
  dispatch(createAction('barcode/updateState')({ barcodeRewardPopup }));
  logScreen('landing/camera');
  if (!scanType) {
    setStepTimeout(transitionMs, prepareScanner);
    return;
  }
  logMode(scanType, !!isQrReceiptScanner);
  if (blockedFeature) return;
  if (readState().users.isLogin) prepareScanner();
  else navReplace('Login');
};

/**
 * Loads the guides and asks for permissions, once each time the camera screen opens. The select page shows first,
 * because it needs neither.
 */
export const prepareScanner = (isChoosing = false): void => {
  const { isPrepared } = readState().scanner;
  if (isPrepared) return;
  dispatch(update({ isPrepared: true }));
  dispatch(createAction('guidePreview/getGuidesList')());
  dispatch(createAction('guidePreview/getBrands')());
  showCameraSoon();
  // If the member is choosing a mode already, `begin` asks for what that mode needs.
  if (!isChoosing) checkPermissions();
};

/** If the camera is already allowed, it shows without waiting for the permission dialogs. */
const showCameraSoon = async () => {
  const isGranted = readState().users.isLogin && (await getPermission('camera')) === 'granted';
  if (isGranted) dispatch(update({ mayUseCamera: true }));
};

export const closeScanner = (visit: number): void => {
  const { visit: currentVisit, scanType } = readState().scanner;
  const errorInfo = { name: 'componentWillUnmount', scanType };
  dispatch(createAction('activityLogs/logErrorEvent')({ errorType: 'Scanner', errorInfo }));
  // Another camera screen has opened before this one has unmounted. The state belongs to the new one.
  if (visit !== currentVisit) return;
  if (scanType === 'BARCODE') forgetBarcodes();
  else clearBarcodes();
  endRecord();
  stopLocationUpdates();
  dispatch(createAction('scanner/close')());
};

/** Cleans up when the member leaves the notice about a switched-off feature. */
export const leaveRetiredFeature = (proceed: () => void): void => {
  const { scanner, barcode } = readState();
  if (scanner.scanType === 'BARCODE' && barcode.barcodeList.length > 0) forgetBarcodes();
  stopCamera();
  proceed();
};

type Guide = NonNullable<RootState['scanner']['guide']>;
type Choice = { type: ScanType; isQrReceiptScanner?: boolean };

/** Calls `next` if the feature is switched on and the member allows what the mode needs. */
const begin = async ({ type, isQrReceiptScanner }: Choice, next: () => void): Promise<void> => {
  const blockedFeature = retiredFeature(type, isQrReceiptScanner);
  if (blockedFeature) {
    dispatch(update({ blockedFeature, flashMode: 'off' }));
    return;
  }
  const isSameStep = createStepCheck();
  if ((await requestFor(type)) && isSameStep()) next();
};

/** Switches to another mode. Products that were scanned in barcode mode are discarded. */
export const scanTypeOnPress = (type: ScanType, isQrReceiptScanner = false): void => {
  const { scanType } = readState().scanner;
  if (type === scanType) return;
  if (scanType === 'BARCODE') {
    dispatch(createAction('barcode/resetList')());
    dispatch(createAction('uploadFile/resetData')());
  }
  logMode(type, isQrReceiptScanner);
  dispatch(createAction('scanner/switchMode')({ scanType: type, isQrReceiptScanner }));
  showDueGuide(type, isQrReceiptScanner);
};

/** Opens the mode that the member has chosen on the select page. */
export const selectType = (choice: Choice): Promise<void> => {
  prepareScanner(true);
  return begin(choice, () => {
    dispatch(update({ fromSelectPage: true }));
    scanTypeOnPress(choice.type, choice.isQrReceiptScanner);
  });
};

/**
 * Opens the mode that the member has chosen for extra rewards. That dialog only shows over a running camera, so no
 * permission is asked for.
 */
export const selectExtraRewardsType = (type: ScanType): void => {
  dispatch(update({ fromSelectPage: true }));
  if (type === readState().scanner.scanType)
    dispatch(createAction('scanner/switchMode')({ isQrReceiptScanner: false }));
  else scanTypeOnPress(type);
};

/** Switches between QR codes and receipts, with the control at the lower edge of the camera. */
export const switchQrReceipt = (type: ScanType): Promise<void> =>
  begin({ type, isQrReceiptScanner: type === 'RECYCLING' }, () => scanTypeOnPress(type, true));

// --- Guides ---

export const openGuide = (type: ScanType): void => {
  prepareScanner(true);
  dispatch(update({ guide: { type, isFromList: true } }));
};

/** Closes the guide. Behind it is the list of guides, or the camera if the guide opened with its mode. */
export const hideGuide = ({ type }: Guide): void => {
  markGuideSeen(type);
  dispatch(update({ guide: null }));
};

export const closeGuide = (guide: Guide): void => {
  hideGuide(guide);
  if (!guide.isFromList) closeAllForHome();
};

export const completeGuide = (guide: Guide): void => {
  const { mayUseCamera, params } = readState().scanner;
  hideGuide(guide);
  if (guide.isFromList) dispatch(update({ isChoosingGuide: false }));
  else if (params.fromWhatToDoNext && !mayUseCamera) closeAllForHome();
};
