import { logScreen } from '@/core/analytics';
import { LOCATION_CACHE_TIME, requestPositionSoon } from '@/core/location';
import { isRouteFocused, navReplace } from '@/core/navigation';
import { networkAvailable } from '@/core/requestStatus';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { takePhoto, type ScannedCode } from '@/platform/camera';
import { deletePhoto } from '@/platform/photo';
import { getPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { isOwnCampaignCode, qrCodeDeeplink } from '@/scanner/flows/qrCodes';
import {
  closeCamera,
  createStepCheck,
  goBack,
  resumePreview,
  setStepTimeout,
  switchLightOff,
  update,
} from '@/scanner/flows/steps';
import { isBarcodeBusy, isListFull } from '@/scanner/models/scanner';

// Handles the codes that the camera reads and the photos that it takes.

/** Shows the frame around a code for this time before the app handles the code. */
const codeShownMs = 1000;
const sameCodePauseMs = 1500;

const hasRecentPosition = async (): Promise<boolean> => {
  const { timestamp } = readState().location.lastLocation;
  const isRecent = timestamp !== undefined && Date.now() - timestamp < LOCATION_CACHE_TIME;
  return isRecent && (await getPermission('location')) === 'granted';
};

/**
 * Waits for the phone's position, and returns whether there is one. Each try takes some seconds. The location updates
 * may store a position meanwhile, so the stored one is checked first.
 */
const waitForPosition = async (tries: number): Promise<boolean> =>
  (await hasRecentPosition()) || (tries > 0 && (!!(await requestPositionSoon()) || (await waitForPosition(tries - 1))));

const handleQrCode = (text: string): void => {
  const isSameStep = createStepCheck();
  // Ignore the code if another page has opened over the camera in the meantime.
  const isWanted = isRouteFocused('Scanner');
  dispatch(update({ codeFrame: null, hasCode: isWanted }));
  if (!isWanted) return;
  qrCodeDeeplink(text, { onFailure: readCodesAgain, onSecondFailure: goBack, isOver: () => !isSameStep() });
  // Only a code for extra rewards continues in the camera. After any other code, also a refused one, the member goes
  // back.
  if (!readState().extraRewardsCampaign.status) goBack();
};

export const readCodesAgain = (): void => setStepTimeout(sameCodePauseMs, () => dispatch(update({ hasCode: false })));

/** The server stores barcodes with 13 digits. Shorter ones get leading zeros. */
export const convertToEAN13 = (text: string): string => text.replace(/\D/g, '').padStart(13, '0');

const handleBarcode = (text: string): void => {
  const isSameStep = createStepCheck();
  const afterAction = (isKnown?: boolean) => {
    if (!isSameStep()) return;
    dispatch(update({ hasCode: false, flashMode: 'off' }));
    if (isKnown) barcodeCheckLocation();
  };
  const code = text.length === 13 ? text : convertToEAN13(text);
  dispatch(createAction('barcode/checkGs1hkBarcode')({ code, afterAction }));
};

/** Handles a code that the camera has read. Each mode ignores the kinds of code that it does not use. */
export const readCode = ({ type, text, frame }: ScannedCode): void => {
  const state = readState();
  const { scanType, isQrReceiptScanner, hasCode, isShutterBusy } = state.scanner;
  if (hasCode || isShutterBusy) return;
  if (scanType === 'RECYCLING' && type === 'qr') {
    // Bins and bottles carry QR codes of all kinds, so the photo mode only follows those of the programme.
    if (state.extraRewardsCampaign.status || !(isQrReceiptScanner || isOwnCampaignCode(text))) return;
    dispatch(update({ hasCode: true, codeFrame: isIos ? frame : null }));
    setStepTimeout(codeShownMs, () => handleQrCode(text));
  } else if (scanType === 'BARCODE' && type !== 'qr') {
    if (isBarcodeBusy(state) || isListFull(state)) return;
    dispatch(update({ hasCode: true }));
    setStepTimeout(codeShownMs, () => handleBarcode(text));
  }
};

/** Looks for the collection point where the member is recycling the product. */
export const barcodeCheckLocation = async (): Promise<void> => {
  const isSameStep = createStepCheck();
  dispatch(createAction('barcode/updateState')({ barcodeLocationLoading: true }));
  const isFound = await waitForPosition(1);
  if (!isSameStep()) return;
  if (!isFound) {
    dispatch(createAction('barcode/updateState')({ barcodeLoading: false, barcodeLocationLoading: false }));
    // For a new product, the member can choose again how to submit it.
    dispatch(update({ submitType: null }));
    showSimpleToast(t('not_get_location'));
    return;
  }
  dispatch(
    createAction('barcode/checkBarcode')({
      storeErrorAction: () => dispatch(update({ scanBarcodeNoStoreError: true })),
      // Products that were scanned at an earlier collection point can still be submitted, so the camera stays open.
      resetStoreErrorAction: () =>
        readState().barcode.barcodeList.length > 0
          ? dispatch(update({ scanBarcodeNoStoreError: false }))
          : closeCamera(),
      afterAction: (store) =>
        isSameStep() && dispatch(update({ newBarcodePopup: false, newBarcodePreDetail: !!store, flashMode: 'off' })),
    }),
  );
};

// --- Photos ---

const shutterDelayMs = 500;

/**
 * Takes a photo and returns its local URI. The preview freezes, except in barcode mode. Returns undefined for a second
 * press, if no photo could be taken, and if the member has moved on in the meantime.
 */
const takePicture = async (checkAllowed = async () => true): Promise<string | undefined> => {
  if (readState().scanner.isShutterBusy) return undefined;
  dispatch(createAction('scanner/pressShutter')());
  const isSameStep = createStepCheck();
  const isAllowed = await checkAllowed();
  if (isAllowed) await delay(shutterDelayMs);
  const image = isAllowed && isSameStep() ? await takePhoto().catch(() => undefined) : undefined;
  if (!isSameStep()) {
    if (image) deletePhoto(image);
    return undefined;
  }
  if (!image) resumePreview();
  else dispatch(update({ flashMode: 'off', isPaused: readState().scanner.scanType !== 'BARCODE' }));
  return image;
};

const recordPhoto = async (image: string): Promise<void> => {
  const isSameStep = createStepCheck();
  const isFound = await waitForPosition(2);
  if (!isSameStep() || !isFound) {
    deletePhoto(image);
    if (!isSameStep()) return;
    showSimpleToast(t('not_get_location'));
    resumePreview();
    return;
  }
  const { storeId } = readState().scanner.params;
  const successAction = () => {
    if (!isSameStep()) return;
    // If another page has opened over the camera in the meantime, it stays on top.
    if (!isRouteFocused('Scanner')) {
      resumePreview();
      return;
    }
    logScreen('camera/quantity_input');
    logScreen('camera/photo_preview');
    navReplace('PhotoTakingPreview', { image, storeId });
  };
  const failureAction = () => {
    if (!isSameStep()) return;
    resumePreview();
    dispatch(update({ hasUploadFailed: true }));
  };
  dispatch(createAction('uploadFile/uploadFilePhoto')({ image, successAction, failureAction }));
};

/** Takes a photo of recycled items or of a receipt. */
export const pressShutter = async (): Promise<void> => {
  const image = await takePicture(networkAvailable);
  if (!image) return;
  if (readState().scanner.scanType === 'GREEN_DINING')
    dispatch(createAction('receiptModel/uploadReceiptImage')({ image, noNetworkAction: resumePreview }));
  else recordPhoto(image);
};

/** Opens the camera for the group photo: one photo of all products in the list. */
export const openGroupPhoto = (isNewBarcode = false): void => {
  logScreen(`barcode/${isNewBarcode ? 'new_barcode/' : ''}group_photo/camera_page`);
  dispatch(update({ takeGroupPhotoPopup: false, takeGroupPhotoFlow: true, barcodeListModalPosition: 1 }));
};

export const takeGroupPhoto = async (): Promise<void> => {
  const image = await takePicture();
  if (!image) return;
  dispatch(update({ takeGroupPhotoFlow: false, isShutterBusy: false }));
  dispatch(createAction('uploadFile/uploadFilePhoto')({ image, isNewBarcode: false }));
};

export const setBarcodeListModalPosition = (position: number): void => {
  if (position === 1) switchLightOff();
  dispatch(createAction('barcode/updateState')({ disableScannerSrcollDown: position === 1 }));
  dispatch(update({ barcodeListModalPosition: position }));
};
