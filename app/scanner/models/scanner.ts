import type { SubmitType } from '@/barcode/records/products';
import { hasRoom } from '@/barcode/records/rewards';
import { getScannerFeature, isFeatureRetired, type Feature, ScanType } from '@/core/features';
import type { Routes } from '@/core/navigation';
import { defineModel, type RootState } from '@/core/store';
import type { ScannedCode } from '@/platform/camera';

type Mode = { scanType: ScanType | null; isQrReceiptScanner: boolean };

/** What a step of the camera has begun; the next step starts without it. */
type Step = {
  flashMode: 'off' | 'on';
  /** A code has been read and is on its way: no other one is. */
  hasCode: boolean;
  codeFrame: ScannedCode['frame'] | null;
  /** From its press until the preview goes on: on the way the photo is taken, sent up, and a receipt's details checked. */
  isShutterBusy: boolean;
  hasUploadFailed: boolean;
  // The panels over the camera while barcodes are scanned.
  scanBarcodeNoStoreError: boolean;
  newBarcodePopup: boolean;
  submitType: SubmitType | null;
  newBarcodeWithoutRewardPopup: boolean;
  newBarcodePreDetail: boolean;
  newBarcodeDetail: boolean;
  takeGroupPhotoPopup: boolean;
  takeGroupPhotoFlow: boolean;
  /** Of the scanned list: 0 is a bar at the lower edge, 1 the whole screen. */
  barcodeListModalPosition: number;
};

type ScannerState = Mode &
  Step & {
    /** The screen that the state belongs to, and how it was opened. */
    visit: number;
    params: NonNullable<Routes['Scanner']>;
    /** Counts up whenever the member moves on: what an earlier step has begun has no say any more. */
    step: number;
    /** The mode was chosen here: its way back leads to the choice. */
    fromSelectPage: boolean;
    /** The member has asked for a feature that has been switched off. */
    blockedFeature: Feature | null;
    isPrepared: boolean;
    mayUseCamera: boolean;
    /** The camera stands still, on a photo for example. */
    isPaused: boolean;
    /** The choice offers the guides in place of the modes. */
    isChoosingGuide: boolean;
    /** `isFromList` when the member has asked for it: no camera waits behind. */
    guide: { type: ScanType; isFromList: boolean } | null;
  };

declare module '@/core/store' {
  interface RootState {
    /** The camera's screen. */
    scanner: ScannerState;
  }
  interface Actions {
    'scanner/open': Pick<ScannerState, 'visit' | 'params' | 'blockedFeature'>;
    /** The screen is on its way out. */
    'scanner/leave': undefined;
    'scanner/close': undefined;
    'scanner/pressShutter': undefined;
    'scanner/switchMode': Partial<Mode>;
    'scanner/returnToSelectPage': undefined;
    /** The same mode from its beginning. */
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

const moveOn = (slice: ScannerState, fields: Partial<ScannerState> = {}): ScannerState => ({
  ...slice,
  ...newStep,
  isPaused: false,
  ...fields,
  step: slice.step + 1,
});

export const scanner = defineModel('scanner', {
  state,
  // What a step waits for ends with the member's session, without a word.
  resetOn: 'users/logoutUser',
  resetFields: [...(Object.keys(newStep) as (keyof Step)[]), 'isPaused'],
  reducers: {
    open: ({ step }, { payload }) => {
      const { scanType = null, isQrReceiptScanner = false } = payload.params;
      return moveOn({ ...state, step }, { ...payload, scanType, isQrReceiptScanner });
    },
    leave: (slice) => moveOn(slice, { isPaused: true }),
    close: ({ step }) => moveOn({ ...state, step }),
    // What was read just before stands on the photo.
    pressShutter: (slice) => ({
      ...slice,
      hasCode: false,
      codeFrame: null,
      isShutterBusy: true,
      step: slice.step + 1,
    }),
    switchMode: (slice, { payload }) => moveOn(slice, payload),
    returnToSelectPage: (slice) => moveOn(slice, { scanType: null, isQrReceiptScanner: false, guide: null }),
    beginAgain: (slice) => moveOn(slice),
  },
});

/** The switched-off feature that covers the screen: one that was asked for, or that of the mode. */
export const activeRetiredFeature = ({ scanner: held, featureStates }: RootState): Feature | undefined => {
  const { scanType, isQrReceiptScanner, blockedFeature } = held;
  const isRetired = (feature?: Feature | null) => !!feature && isFeatureRetired(featureStates.features, feature);
  if (blockedFeature && isRetired(blockedFeature)) return blockedFeature;
  const feature = scanType ? getScannerFeature(scanType, isQrReceiptScanner) : undefined;
  return isRetired(feature) ? feature : undefined;
};

/** Something of the barcode flow is open or under way: codes are ignored. */
export const isBarcodeBusy = ({ scanner: held, barcode }: RootState): boolean =>
  held.scanBarcodeNoStoreError ||
  held.newBarcodePopup ||
  held.newBarcodeWithoutRewardPopup ||
  held.newBarcodePreDetail ||
  held.newBarcodeDetail ||
  held.takeGroupPhotoPopup ||
  held.takeGroupPhotoFlow ||
  held.barcodeListModalPosition === 1 ||
  barcode.stopScanning ||
  barcode.barcodeLoading ||
  barcode.barcodeLocationLoading;

/** Nothing more goes into the list; a product that the programme does not know stands there alone. */
export const isListFull = ({ barcode: { barcodeList } }: RootState): boolean =>
  !hasRoom(barcodeList) || (barcodeList.length > 0 && !barcodeList[0].id);

/** Neither the choice of a mode nor a guide covers the camera. */
export const isCameraShown = ({ scanner: held }: RootState): boolean => !!held.scanType && !held.guide;
