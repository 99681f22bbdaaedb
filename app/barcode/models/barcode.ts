import { scanEffects } from '@/barcode/models/barcodeScan';
import { submissionEffects } from '@/barcode/models/barcodeSubmission';
import type { BarcodeBrand, ListedItem, RegisteredProduct, ScannedItem } from '@/barcode/records/products';
import type { RecyclingItem } from '@/barcode/records/rewards';
import type { ApplicableStore, BarcodeCoupon, SentList } from '@/barcode/records/submission';
import { defineModel } from '@/core/store';

type BarcodeState = {
  latestCode: string | null;
  barcodeList: ListedItem[];
  gs1hkBarcodeDetail: RegisteredProduct;
  /** The product in the detail panel. `barcodeDetailHideButton` opens the panel without its buttons. */
  barcodeDetail: ScannedItem;
  barcodeDetailHideButton: boolean;
  // From the last lookup that found a collection point.
  latestCampaign: number | null;
  latestStore: number | null;
  latestRecyclingItems: RecyclingItem[];
  latestStoreSubcategories: { id: number }[];
  // Each of these opens a prompt.
  duplicatedBarcode: boolean;
  anotherUserScannedBarcode: boolean;
  addNewBarcode: boolean;
  addNewBarcodeModel: boolean;
  brands: BarcodeBrand[];
  /** The last submitted list, until the server has accepted or refused it. */
  sent?: SentList;
  /** A list or a new barcode is being submitted. */
  isSending: boolean;
  // The two popups after a submission: first the rewards, then the thanks.
  barcodeRewardPopup: boolean;
  barcodeBrandPopup: boolean;
  /** Coupons that are won and not collected yet. The first one is offered. */
  barcodeCoupons: BarcodeCoupon[];
  /** The member has pressed to collect the offered coupon, and a request is in flight. */
  isCollecting: boolean;
  /** Collecting has failed, so the popup also offers to collect when the camera opens again. */
  canCollectLater: boolean;
  applicableStores: ApplicableStore[];
  relatedBrands: (Partial<BarcodeBrand> & { productName?: string })[];
  submitProductCount: number | null;
  /** A panel or a popup covers the camera, so codes are ignored. */
  stopScanning: boolean;
  barcodeLoading: boolean;
  barcodeLocationLoading: boolean;
  /** The list of scanned products is in full screen. Nothing reads this field. */
  disableScannerSrcollDown?: boolean;
  // `clearState` keeps these two.
  transactionOfflineEventType?: string;
  showNotificationPrompt?: boolean;
};

declare module '@/core/store' {
  interface RootState {
    barcode: BarcodeState;
  }
  interface Actions {
    'barcode/resetList': undefined;
    'barcode/resetStatus': undefined;
    'barcode/resetShowNotification': undefined;
    /** Removes the offered coupon, whether it was collected or not. */
    'barcode/nextCoupon': undefined;
    'barcode/clearState': undefined;
  }
}

const noList = {
  barcodeList: [],
  sent: undefined,
  gs1hkBarcodeDetail: {},
  barcodeDetail: {},
  barcodeDetailHideButton: false,
};
const noPrompt = {
  duplicatedBarcode: false,
  anotherUserScannedBarcode: false,
  addNewBarcode: false,
  addNewBarcodeModel: false,
  stopScanning: false,
};

const state: BarcodeState = {
  ...noList,
  ...noPrompt,
  latestCode: null,
  latestCampaign: null,
  latestStore: null,
  latestRecyclingItems: [],
  latestStoreSubcategories: [],
  brands: [],
  isSending: false,
  barcodeRewardPopup: false,
  barcodeBrandPopup: false,
  barcodeCoupons: [],
  isCollecting: false,
  canCollectLater: false,
  applicableStores: [],
  relatedBrands: [],
  submitProductCount: null,
  barcodeLoading: false,
  barcodeLocationLoading: false,
};

export const barcode = defineModel('barcode', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    resetList: (slice) => ({ ...slice, ...noList }),
    resetStatus: (slice) => ({ ...slice, ...noPrompt }),
    resetShowNotification: (slice) => ({ ...slice, showNotificationPrompt: false }),
    nextCoupon: (slice) => ({
      ...slice,
      barcodeCoupons: slice.barcodeCoupons.slice(1),
      applicableStores: [],
      isCollecting: false,
      canCollectLater: false,
    }),
    clearState: (slice) => ({ ...slice, ...state }),
  },
  effects: { ...scanEffects, ...submissionEffects },
});
