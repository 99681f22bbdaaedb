import type { SubmitType } from '@/barcode/records/products';
import { hasRoom } from '@/barcode/records/rewards';
import { getScannerFeature, isFeatureRetired, type Feature, ScanType } from '@/core/features';
import type { Routes } from '@/core/navigation';
import { defineModel, type RootState } from '@/core/store';
import type { ScannedCode } from '@/platform/camera';

type Mode = { scanType: ScanType | null; isQrReceiptScanner: boolean };

/** The state of the current step. It is reset when the member moves on, for example to another mode. */
type Step = {
  flashMode: 'off' | 'on';
  /** A code has been read and is being processed. Other codes are ignored until that has finished. */
  hasCode: boolean;
  codeFrame: ScannedCode['frame'] | null;
  /**
   * True from the press on the shutter until the preview resumes: while the photo is taken and uploaded, and while the
   * member checks the details of a receipt.
   */
  isShutterBusy: boolean;
  hasUploadFailed: boolean;
  // The panels that cover the camera in barcode mode, and what the member has chosen there.
  scanBarcodeNoStoreError: boolean;
  newBarcodePopup: boolean;
  submitType: SubmitType | null;
  newBarcodeWithoutRewardPopup: boolean;
  newBarcodePreDetail: boolean;
  newBarcodeDetail: boolean;
  takeGroupPhotoPopup: boolean;
  takeGroupPhotoFlow: boolean;
  /** The position of the sheet with the scanned products: 0 is a bar at the lower edge, 1 is full screen. */
  barcodeListModalPosition: number;
};

type ScannerState = Mode &
  Step & {
    /** The mounted screen to which this state belongs. `params` are its route parameters. */
    visit: number;
    params: NonNullable<Routes['Scanner']>;
    /** Increases whenever the member moves on. Callbacks and timers of an earlier step then do nothing. */
    step: number;
    /** The mode was chosen inside the camera screen, so back leads to the select page and not out of it. */
    fromSelectPage: boolean;
    /** The feature that the member has asked for, if the server has switched it off. */
    blockedFeature: Feature | null;
    isPrepared: boolean;
    mayUseCamera: boolean;
    /** The preview is frozen, for example on the photo that was just taken. */
    isPaused: boolean;
    /** The select page lists the guides in place of the modes. */
    isChoosingGuide: boolean;
    /** `isFromList`: the member has picked the guide from the list, so no mode is open behind it. */
    guide: { type: ScanType; isFromList: boolean } | null;
  };

declare module '@/core/store' {
  interface RootState {
    /** The camera screen. It starts on the select page, where the member chooses a mode. */
    scanner: ScannerState;
  }
  interface Actions {
    'scanner/open': Pick<ScannerState, 'visit' | 'params' | 'blockedFeature'>;
    /** The screen has started to close, and is still visible while it slides away. */
    'scanner/leave': undefined;
    'scanner/close': undefined;
    'scanner/pressShutter': undefined;
    'scanner/switchMode': Partial<Mode>;
    'scanner/returnToSelectPage': undefined;
    /** Restarts the current mode. */
    'scanner/beginAgain': undefined;
  }
}

const newStep: Step = {
  flashMode: 'off',
  hasCode: false,
  codeFrame: null,
  isShutterBusy: false,
  hasUploadFailed: false,
  scanBarcodeNoStoreError: false,
  newBarcodePopup: false,
  submitType: null,
  newBarcodeWithoutRewardPopup: false,
  newBarcodePreDetail: false,
  newBarcodeDetail: false,
  takeGroupPhotoPopup: false,
  takeGroupPhotoFlow: false,
  barcodeListModalPosition: 0,
};

const state: ScannerState = {
  ...newStep,
  visit: 0,
  params: {},
  step: 0,
  scanType: null,
  isQrReceiptScanner: false,
  fromSelectPage: false,
  blockedFeature: null,
  isPrepared: false,
  mayUseCamera: false,
  isPaused: false,
  isChoosingGuide: false,
  guide: null,
};

const startNextStep = (slice: ScannerState, fields: Partial<ScannerState> = {}): ScannerState => ({
  ...slice,
  ...newStep,
  isPaused: false,
  ...fields,
  step: slice.step + 1,
});

export const scanner = defineModel('scanner', {
  state,
  // A sign-out cancels what the step is waiting for without calling its callbacks. Their flags are reset here, so that
  // no loading indicator stays.
  resetOn: 'users/logoutUser',
  resetFields: [...(Object.keys(newStep) as (keyof Step)[]), 'isPaused'],
  reducers: {
    open: ({ step }, { payload }) => {
      const { scanType = null, isQrReceiptScanner = false } = payload.params;
      return startNextStep({ ...state, step }, { ...payload, scanType, isQrReceiptScanner });
    },
    leave: (slice) => startNextStep(slice, { isPaused: true }),
    close: ({ step }) => startNextStep({ ...state, step }),
    // Drops a code that was read just before: it is probably printed on what the member photographs.
    pressShutter: (slice) => ({
      ...slice,
      hasCode: false,
      codeFrame: null,
      isShutterBusy: true,
      step: slice.step + 1,
    }),
    switchMode: (slice, { payload }) => startNextStep(slice, payload),
    returnToSelectPage: (slice) => startNextStep(slice, { scanType: null, isQrReceiptScanner: false, guide: null }),
    beginAgain: (slice) => startNextStep(slice),
  },
});

/** The switched-off feature whose notice covers the screen: the requested one, else that of the current mode. */
export const activeRetiredFeature = ({ scanner, featureStates }: RootState): Feature | undefined => {
  const { scanType, isQrReceiptScanner, blockedFeature } = scanner;
  const isRetired = (feature?: Feature | null) => !!feature && isFeatureRetired(featureStates.features, feature);
  if (blockedFeature && isRetired(blockedFeature)) return blockedFeature;
  const feature = scanType ? getScannerFeature(scanType, isQrReceiptScanner) : undefined;
  return isRetired(feature) ? feature : undefined;
};

/** Whether a panel of the barcode mode is open or a request is in flight. New codes are then ignored. */
export const isBarcodeBusy = ({ scanner, barcode }: RootState): boolean =>
  scanner.scanBarcodeNoStoreError ||
  scanner.newBarcodePopup ||
  scanner.newBarcodeWithoutRewardPopup ||
  scanner.newBarcodePreDetail ||
  scanner.newBarcodeDetail ||
  scanner.takeGroupPhotoPopup ||
  scanner.takeGroupPhotoFlow ||
  scanner.barcodeListModalPosition === 1 ||
  barcode.stopScanning ||
  barcode.barcodeLoading ||
  barcode.barcodeLocationLoading;

/** Whether the list takes no more products. A product that is new to the programme is always recorded alone. */
export const isListFull = ({ barcode: { barcodeList } }: RootState): boolean =>
  !hasRoom(barcodeList) || (barcodeList.length > 0 && !barcodeList[0].id);

/** Whether a mode has been chosen and no guide covers the camera. */
export const isCameraShown = ({ scanner }: RootState): boolean => !!scanner.scanType && !scanner.guide;
