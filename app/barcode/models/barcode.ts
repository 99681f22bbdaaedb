import { scanEffects } from '@/barcode/models/barcodeScan';
import { submissionEffects } from '@/barcode/models/barcodeSubmission';
import type { BarcodeBrand, ListedItem, RegisteredProduct, ScannedItem } from '@/barcode/records/products';
import type { RecyclingItem } from '@/barcode/records/rewards';
import type { ApplicableStore, BarcodeCoupon, SentRecord } from '@/barcode/records/submission';
import { defineModel } from '@/core/store';

type BarcodeState = {
  latestCode: string | null;
  barcodeList: ListedItem[];
  gs1hkBarcodeDetail: RegisteredProduct;
  /** The product that the detail panel shows, and whether only to look at it. */
  barcodeDetail: ScannedItem;
  barcodeDetailHideButton: boolean;
  // From the last check that found a store.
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
  /** The record that was sent in and got no answer. */
  sent?: SentRecord;
  /** A list, or a new barcode alone, is on its way to the server. */
  isSending: boolean;
  // The two pages of a record's end.
  barcodeRewardPopup: boolean;
  barcodeBrandPopup: boolean;
  /** Won and not collected yet; the first one is on offer. */
  barcodeCoupons: BarcodeCoupon[];
  /** The coupon on offer has been pressed, and the server asked. */
  isCollecting: boolean;
  /** A bad line has kept it from the member, who may leave it for the next visit of the camera. */
  isHeldBack: boolean;
  applicableStores: ApplicableStore[];
  relatedBrands: (Partial<BarcodeBrand> & { productName?: string })[];
  submitProductCount: number | null;
  /** Something covers the camera. */
  stopScanning: boolean;
  barcodeLoading: boolean;
  barcodeLocationLoading: boolean;
  /** The scanned list is open to its full height: a swipe down closes the list, not the camera. */
  disableScannerSrcollDown?: boolean;
  // These outlive `clearState`.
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
    /** The coupon on offer is done with, whatever has become of it. */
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
  isHeldBack: false,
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
      isHeldBack: false,
    }),
    clearState: (slice) => ({ ...slice, ...state }),
  },
  effects: { ...scanEffects, ...submissionEffects },
});
