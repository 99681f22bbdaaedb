import { logScreen } from '@/core/analytics';
import { LOCATION_CACHE_TIME, takePositionSoon } from '@/core/location';
import { navigationRef, navReplace } from '@/core/navigation';
import { networkAvailable } from '@/core/outcomes';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { takePhoto, type ScannedCode } from '@/platform/camera';
import { readPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { qrCodeDeeplink } from '@/scanner/flows/qrCodes';
import { goBack, later, leave, resumePreview, switchLightOff, update, watchStep } from '@/scanner/flows/steps';
import { hasMostItems, isBarcodeBusy, isListFull } from '@/scanner/models/scanner';

// What the camera reads and takes, on its way to those who record it.

const handOverMs = 1000;
const readAgainMs = 1500;

const isPlaceKnown = async (): Promise<boolean> => {
  const { timestamp } = readState().location.lastLocation;
  const isRecent = timestamp !== undefined && Date.now() - timestamp < LOCATION_CACHE_TIME;
  return isRecent && (await readPermission('location')) === 'granted';
};

/** Each further try takes some seconds, in which the updates may find the phone first. */
const findPlace = async (tries: number): Promise<boolean> =>
  (await isPlaceKnown()) || (tries > 0 && (!!(await takePositionSoon()) || (await findPlace(tries - 1))));

const followQrCode = (text: string): void => {
  const isStill = watchStep();
  dispatch(update({ codeFrame: null }));
  qrCodeDeeplink(text, { onFailure: readCodesAgain, onSecondFailure: goBack, isOver: () => !isStill() });
  // A campaign shows what the code has brought; extra rewards go on here.
  if (!readState().extraRewardsCampaign.status) goBack();
};

export const readCodesAgain = (): void => later(readAgainMs, () => dispatch(update({ hasCode: false })));

/** A product's number as the server keeps it: thirteen digits. */
export const convertToEAN13 = (text: string): string => text.replace(/\D/g, '').padStart(13, '0');

const followBarcode = (text: string): void => {
  const isStill = watchStep();
  const afterAction = (isKnown?: boolean) => {
    if (!isStill()) return;
    dispatch(update({ hasCode: false, flashMode: 'off' }));
    if (isKnown) barcodeCheckLocation();
  };
  const code = text.length === 13 ? text : convertToEAN13(text);
  dispatch(createAction('barcode/checkGs1hkBarcode')({ code, afterAction }));
};

/** Whatever else a code is, the mode ignores it. */
export const readCode = ({ type, text, frame }: ScannedCode): void => {
  const state = readState();
  const { scanType, hasCode, isTakingPhoto } = state.scanner;
  if (hasCode || isTakingPhoto) return;
  if (scanType === 'RECYCLING' && type === 'qr') {
    if (state.extraRewardsCampaign.status) return;
    dispatch(update({ hasCode: true, codeFrame: isIos ? frame : null }));
    later(handOverMs, () => followQrCode(text));
  } else if (scanType === 'BARCODE' && type !== 'qr') {
    if (isBarcodeBusy(state) || isListFull(state) || hasMostItems(state)) return;
    dispatch(update({ hasCode: true }));
    later(handOverMs, () => followBarcode(text));
  }
};

/** Looks for the collection point at which the product is recycled. */
export const barcodeCheckLocation = async (): Promise<void> => {
  const isStill = watchStep();
  dispatch(createAction('barcode/updateState')({ barcodeLocationLoading: true }));
  const isFound = await findPlace(1);
  if (!isStill()) return;
  if (!isFound) {
    dispatch(createAction('barcode/updateState')({ barcodeLoading: false, barcodeLocationLoading: false }));
    showSimpleToast(t('not_get_location'));
    return;
  }
  dispatch(
    createAction('barcode/checkBarcode')({
      storeErrorAction: () => dispatch(update({ scanBarcodeNoStoreError: true })),
      resetStoreErrorAction: leave,
      afterAction: (store) =>
        isStill() && dispatch(update({ newBarcodePopup: false, newBarcodePreDetail: !!store, flashMode: 'off' })),
    }),
  );
};

// --- photos ---

const holdStillMs = 500;

/** The photo's address on the phone; the camera stands still on it, unless barcodes are scanned. */
const takePicture = async (): Promise<string | undefined> => {
  const isStill = watchStep();
  dispatch(update({ isTakingPhoto: true }));
  await delay(holdStillMs);
  const image = isStill() ? await takePhoto().catch(() => undefined) : undefined;
  if (!isStill()) return undefined;
  if (!image) resumePreview();
  else dispatch(update({ flashMode: 'off', isPaused: readState().scanner.scanType !== 'BARCODE' }));
  return image;
};

const recordPhoto = async (image: string): Promise<void> => {
  const isStill = watchStep();
  const isFound = await findPlace(2);
  if (!isStill()) return;
  if (!isFound) {
    showSimpleToast(t('not_get_location'));
    resumePreview();
    return;
  }
  const { storeId } = readState().scanner.params;
  const successAction = () => {
    if (!isStill()) return;
    // Something has come over the camera meanwhile: what is on top stays there.
    if (navigationRef.getCurrentRoute()?.name !== 'Scanner') {
      resumePreview();
      return;
    }
    logScreen('camera/quantity_input');
    logScreen('camera/photo_preview');
    navReplace('PhotoTakingPreview', { image, storeId });
  };
  const failureAction = () => {
    if (!isStill()) return;
    resumePreview();
    dispatch(update({ hasUploadFailed: true }));
  };
  dispatch(createAction('uploadFile/uploadFilePhoto')({ image, successAction, failureAction }));
};

/** The shutter, for what is recycled and for receipts. */
export const pressShutter = async (): Promise<void> => {
  if (readState().scanner.isTakingPhoto) return;
  const isStill = watchStep();
  dispatch(update({ isTakingPhoto: true }));
  const isOnline = await networkAvailable();
  if (!isStill()) return;
  const image = isOnline ? await takePicture() : void resumePreview();
  if (!image) return;
  if (readState().scanner.scanType === 'GREEN_DINING')
    dispatch(createAction('receiptModel/uploadReceiptImage')({ image, noNetworkAction: resumePreview }));
  else recordPhoto(image);
};

/** All products of the list in one photo. */
export const openGroupPhoto = (isNewBarcode = false): void => {
  logScreen(`barcode/${isNewBarcode ? 'new_barcode/' : ''}group_photo/camera_page`);
  dispatch(update({ takeGroupPhotoPopup: false, takeGroupPhotoFlow: true, barcodeListModalPosition: 1 }));
};

export const takeGroupPhoto = async (): Promise<void> => {
  if (readState().scanner.isTakingPhoto) return;
  const image = await takePicture();
  if (!image) return;
  dispatch(update({ takeGroupPhotoFlow: false, isTakingPhoto: false }));
  dispatch(createAction('uploadFile/uploadFilePhoto')({ image, isNewBarcode: false }));
};

export const setBarcodeListModalPosition = (position: number): void => {
  if (position === 1) switchLightOff();
  dispatch(createAction('barcode/updateState')({ disableScannerSrcollDown: position === 1 }));
  dispatch(update({ barcodeListModalPosition: position }));
};
