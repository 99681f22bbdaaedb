import { logScreen } from '@/core/analytics';
import { getScannerFeature, isFeatureRetired } from '@/core/features';
import type { ScanType } from '@/core/features';
import { stopLocationUpdates } from '@/core/location';
import { findRoute, leaveRoute, navReplace, type Routes } from '@/core/navigation';
import { createAction, dispatch, readState, type RootState } from '@/core/store';
import { readPermission } from '@/platform/permissions';
import { checkPermissions, requestFor } from '@/scanner/flows/permissions';
import {
  clearBarcodes,
  closeAllForHome,
  endExtraRewards,
  endRecord,
  forgetBarcodes,
  later,
  logMode,
  markGuideSeen,
  showDueGuide,
  stopCamera,
  update,
  watchStep,
} from '@/scanner/flows/steps';

// How the camera opens, and how the member chooses what to record.

const retiredFeature = (scanType: ScanType | undefined, isQrReceiptScanner = false) => {
  const feature = scanType && getScannerFeature(scanType, isQrReceiptScanner);
  return feature && isFeatureRetired(readState().featureStates.features, feature) ? feature : null;
};

/** One record at a time: the next photo would take the place of one that is still being counted beneath. */
const leaveUnsentPhoto = (): void => {
  if (!readState().photoTakingPreview.sentPhoto) leaveRoute(findRoute('PhotoTakingPreview')?.key);
};

/** The choice of modes is there before anything else begins. */
const slidingInMs = 400;

export const openScanner = (visit: number, params: NonNullable<Routes['Scanner']> = {}): void => {
  const { scanType, isQrReceiptScanner } = params;
  const blockedFeature = retiredFeature(scanType, isQrReceiptScanner);
  leaveUnsentPhoto();
  // Their own link has just begun them.
  if (!params.isFromDeeplink) endExtraRewards();
  dispatch(createAction('scanner/open')({ visit, params, blockedFeature }));
  // Also coupons of an earlier run of the app are offered; its thanks are not said again.
  const barcodeRewardPopup = readState().barcode.barcodeCoupons.length > 0;
  dispatch(createAction('barcode/updateState')({ barcodeRewardPopup }));
  logScreen('landing/camera');
  if (!scanType) {
    later(slidingInMs, prepareScanner);
    return;
  }
  logMode(scanType, !!isQrReceiptScanner);
  if (blockedFeature) return;
  if (readState().users.isLogin) prepareScanner();
  else navReplace('Login');
};

/** Once for each opening: what the choice of modes, which comes first, can do without. */
export const prepareScanner = (isChoosing = false): void => {
  const { isPrepared } = readState().scanner;
  if (isPrepared) return;
  dispatch(update({ isPrepared: true }));
  dispatch(createAction('guidePreview/getGuidesList')());
  dispatch(createAction('guidePreview/getBrands')());
  showCameraSoon();
  // Who chooses already is asked for what the choice needs.
  if (!isChoosing) checkPermissions();
};

/** A camera that is allowed already need not wait for the questions. */
const showCameraSoon = async () => {
  const isGranted = readState().users.isLogin && (await readPermission('camera')) === 'granted';
  if (isGranted) dispatch(update({ mayUseCamera: true }));
};

export const closeScanner = (visit: number): void => {
  const { visit: latest, scanType } = readState().scanner;
  const errorInfo = { name: 'componentWillUnmount', scanType };
  dispatch(createAction('activityLogs/logErrorEvent')({ errorType: 'Scanner', errorInfo }));
  // The camera has opened anew before this screen has gone.
  if (visit !== latest) return;
  if (scanType === 'BARCODE') forgetBarcodes();
  else clearBarcodes();
  endRecord();
  stopLocationUpdates();
  dispatch(createAction('scanner/close')());
};

/** The step before a switched-off feature is left. */
export const leaveRetiredFeature = (proceed: () => void): void => {
  const { scanner, barcode } = readState();
  if (scanner.scanType === 'BARCODE' && barcode.barcodeList.length > 0) forgetBarcodes();
  stopCamera();
  proceed();
};

type Guide = NonNullable<RootState['scanner']['guide']>;
type Choice = { type: ScanType; isQrReceiptScanner?: boolean };

/** Goes on where the feature is there and the phone allows what it needs. */
const begin = async ({ type, isQrReceiptScanner }: Choice, next: () => void): Promise<void> => {
  const blockedFeature = retiredFeature(type, isQrReceiptScanner);
  if (blockedFeature) {
    dispatch(update({ blockedFeature, flashMode: 'off' }));
    return;
  }
  const isStill = watchStep();
  if ((await requestFor(type)) && isStill()) next();
};

/** From mode to mode. What was scanned in the last one is given up. */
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

/** On the page that offers the modes. */
export const selectType = (choice: Choice): Promise<void> => {
  prepareScanner(true);
  return begin(choice, () => {
    dispatch(update({ fromSelectPage: true }));
    scanTypeOnPress(choice.type, choice.isQrReceiptScanner);
  });
};

/** For extra rewards, whose code was read by a camera that has its permissions. */
export const selectExtraRewardsType = (type: ScanType): void => {
  dispatch(update({ fromSelectPage: true }));
  if (type === readState().scanner.scanType)
    dispatch(createAction('scanner/switchMode')({ isQrReceiptScanner: false }));
  else scanTypeOnPress(type);
};

/** Between QR codes and receipts, which share the camera's lower edge. */
export const switchQrReceipt = (type: ScanType): Promise<void> =>
  begin({ type, isQrReceiptScanner: type === 'RECYCLING' }, () => scanTypeOnPress(type, true));

// --- the guides ---

export const openGuide = (type: ScanType): void => {
  prepareScanner(true);
  dispatch(update({ guide: { type, isFromList: true } }));
};

/** Back to the list of guides. */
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
