import { defineModel } from '@/core/store';

/** What the server has read from the photo. */
type ReceiptDetail = {
  originalOrderTime?: string;
  paymentDate?: string;
  amount?: string;
  merchantName?: string;
  detectedResult?: { campaign: number | null; skus: unknown[] }[];
  originalData?: unknown;
  receiptImage?: string;
};

type ReceiptState = {
  scanningStatus: 'NONE' | 'SCANNING' | 'SUCCESS';
  exceedDailyLimit: boolean;
  invalidReceipt: boolean;
  octopusReceipt: boolean;
  submitSuccess: boolean;
  merchantNameList: { label: string; value: string }[];
  receiptDetail: ReceiptDetail;
};

declare module '@/core/store' {
  interface RootState {
    receiptModel: ReceiptState;
  }
  interface Actions {
    'receiptModel/uploadReceiptImage': { image: string; noNetworkAction?: () => void };
    'receiptModel/getMerchantNameList': undefined;
    'receiptModel/submitReceipt': {
      receiptDetail: { paymentMethod: 'CASH' | 'CREDIT_CARD' | 'OCTOPUS'; merchantName: string; amount: string };
      successAction?: () => void;
      afterAction?: () => void;
    };
    'receiptModel/resetPromptPopupStatus': undefined;
    'receiptModel/clearStateExceptOctopus': undefined;
    'receiptModel/clearState': undefined;
  }
}

const state: ReceiptState = {
  scanningStatus: 'NONE',
  exceedDailyLimit: false,
  invalidReceipt: false,
  octopusReceipt: false,
  submitSuccess: false,
  merchantNameList: [],
  receiptDetail: {},
};

export const receiptModel = defineModel('receiptModel', {
  state,
  reducers: {
    resetPromptPopupStatus: (slice) => ({ ...slice, exceedDailyLimit: false, invalidReceipt: false }),
    clearStateExceptOctopus: ({ octopusReceipt }) => ({ ...state, octopusReceipt }),
    clearState: () => state,
  },
});
