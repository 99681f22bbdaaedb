import type {
  ApplicableStore,
  BarcodeBrand,
  BarcodeCoupon,
  NewBarcode,
  RegisteredProduct,
  ScannedItem,
} from '@/barcode/records';
import { defineModel } from '@/core/store';

type BarcodeState = {
  latestCode: string | null;
  barcodeList: (ScannedItem & { quantity: number })[];
  gs1hkBarcodeDetail: RegisteredProduct;
  /** The product that the detail panel shows, and whether only to look at it. */
  barcodeDetail: ScannedItem;
  barcodeDetailHideButton: boolean;
  // From the last check that found a store.
  latestCampaign: number | null;
  latestStore: number | null;
  latestRecyclingItems: { recycling_item: number; reward_points?: number; carbon_saving_quantity?: number }[];
  latestStoreSubcategories: { id: number }[];
  // Each of these opens a prompt.
  duplicatedBarcode: boolean;
  anotherUserScannedBarcode: boolean;
  addNewBarcode: boolean;
  addNewBarcodeModel: boolean;
  brands: BarcodeBrand[];
  barcodeRewardPopup: boolean;
  barcodeBrandPopup: boolean;
  barcodeCoupons: BarcodeCoupon[];
  applicableStores: ApplicableStore[];
  relatedBrands: BarcodeBrand[];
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
    /** `afterAction` learns whether the product is known; nothing when it was not looked up. */
    'barcode/checkGs1hkBarcode': { code: string; afterAction?: (isKnown?: boolean) => void };
    /** `afterAction` receives the store when the product is new and a store was found. */
    'barcode/checkBarcode': {
      storeErrorAction?: () => void;
      resetStoreErrorAction?: () => void;
      afterAction?: (store?: number | false | null) => void;
    };
    'barcode/getBrands': undefined;
    'barcode/submitNewBarcode': NewBarcode & { afterAction?: () => void };
    'barcode/submitBarcode': { afterAction?: () => void } | undefined;
    'barcode/getApplicableStores': { couponSetId: number; quantity?: number; afterAction?: () => void };
    'barcode/redeemCoupon': { barcodeRecordId: number; couponSetId: number; storeId?: number };
    'barcode/resetList': undefined;
    'barcode/resetStatus': undefined;
    'barcode/resetShowNotification': undefined;
    'barcode/clearState': undefined;
  }
}

const noList = { barcodeList: [], gs1hkBarcodeDetail: {}, barcodeDetail: {}, barcodeDetailHideButton: false };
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
  barcodeRewardPopup: false,
  barcodeBrandPopup: false,
  barcodeCoupons: [],
  applicableStores: [],
  relatedBrands: [],
  submitProductCount: null,
  barcodeLoading: false,
  barcodeLocationLoading: false,
};

export const barcode = defineModel('barcode', {
  state,
  reducers: {
    resetList: (slice) => ({ ...slice, ...noList }),
    resetStatus: (slice) => ({ ...slice, ...noPrompt }),
    resetShowNotification: (slice) => ({ ...slice, showNotificationPrompt: false }),
    clearState: (slice) => ({ ...slice, ...state }),
  },
});
