import { logScreen } from '@/core/analytics';
import { LOCATION_CACHE_TIME, takePositionSoon } from '@/core/location';
import { isShown, navReplace } from '@/core/navigation';
import { networkAvailable } from '@/core/outcomes';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { takePhoto, type ScannedCode } from '@/platform/camera';
import { deletePhoto } from '@/platform/photo';
import { readPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { isOwnCampaignCode, qrCodeDeeplink } from '@/scanner/flows/qrCodes';
import { closeCamera, goBack, later, resumePreview, switchLightOff, update, watchStep } from '@/scanner/flows/steps';
import { isBarcodeBusy, isListFull } from '@/scanner/models/scanner';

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
  // What has come over the camera meanwhile is what the member looks at.
  const isWanted = isShown('Scanner');
  dispatch(update({ codeFrame: null, hasCode: isWanted }));
  if (!isWanted) return;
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
  const { scanType, isQrReceiptScanner, hasCode, isShutterBusy } = state.scanner;
  if (hasCode || isShutterBusy) return;
  if (scanType === 'RECYCLING' && type === 'qr') {
    // Bins and bottles that are to be photographed carry codes of all kinds.
    if (state.extraRewardsCampaign.status || !(isQrReceiptScanner || isOwnCampaignCode(text))) return;
    dispatch(update({ hasCode: true, codeFrame: isIos ? frame : null }));
    later(handOverMs, () => followQrCode(text));
  } else if (scanType === 'BARCODE' && type !== 'qr') {
    if (isBarcodeBusy(state) || isListFull(state)) return;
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
    // A new product's choice is open for another try.
    dispatch(update({ submitType: null }));
    showSimpleToast(t('not_get_location'));
    return;
  }
  dispatch(
    createAction('barcode/checkBarcode')({
      storeErrorAction: () => dispatch(update({ scanBarcodeNoStoreError: true })),
      // What was scanned at the last place can still be sent in.
      resetStoreErrorAction: () =>
        readState().barcode.barcodeList.length > 0
          ? dispatch(update({ scanBarcodeNoStoreError: false }))
          : closeCamera(),
      afterAction: (store) =>
        isStill() && dispatch(update({ newBarcodePopup: false, newBarcodePreDetail: !!store, flashMode: 'off' })),
    }),
  );
};

// --- photos ---

const holdStillMs = 500;

/**
 * The photo's address on the phone; the camera stands still on it, unless barcodes are scanned. Nothing comes back from
 * a second press, and none from a member who leaves meanwhile.
 */
const takePicture = async (mayTake = async () => true): Promise<string | undefined> => {
  if (readState().scanner.isShutterBusy) return undefined;
  dispatch(createAction('scanner/pressShutter')());
  const isStill = watchStep();
  const isAllowed = await mayTake();
  if (isAllowed) await delay(holdStillMs);
  const image = isAllowed && isStill() ? await takePhoto().catch(() => undefined) : undefined;
  if (!isStill()) {
    if (image) deletePhoto(image);
    return undefined;
  }
  if (!image) resumePreview();
  else dispatch(update({ flashMode: 'off', isPaused: readState().scanner.scanType !== 'BARCODE' }));
  return image;
};

const recordPhoto = async (image: string): Promise<void> => {
  const isStill = watchStep();
  const isFound = await findPlace(2);
  if (!isStill() || !isFound) {
    deletePhoto(image);
    if (!isStill()) return;
    showSimpleToast(t('not_get_location'));
    resumePreview();
    return;
  }
  const { storeId } = readState().scanner.params;
  const successAction = () => {
    if (!isStill()) return;
    // Something has come over the camera meanwhile: what is on top stays there.
    if (!isShown('Scanner')) {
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
  const image = await takePicture(networkAvailable);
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
