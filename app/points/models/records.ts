import { defineModel } from '@/core/store';

type Page = { data?: object[]; pageLink: string };

type RecordsState = {
  /** Null until the first list has arrived. */
  claimList: object[] | null;
  claimPageLink?: string;
  claimDetail?: object;
  storeList: { id: number; name: string }[] | null;
  storeNextLink: string;
  rewardsClaimLoading: boolean;
  storeLoading: boolean;
  loading?: boolean;
  createSuccess: boolean;
  rewardsNetWorkError: boolean;
  storeNetworkError: boolean;
  cliamDetailNetworkError: boolean;
};

declare module '@/core/store' {
  interface RootState {
    /** The member's claims for rewards, each with its receipt. */
    records: RecordsState;
  }
  interface Actions {
    'records/createClaim': {
      tenant: number;
      number: string;
      date: string;
      amount: string;
      receiptImage?: string;
      cardImage?: string;
    };
    'records/getRewardClaimList': undefined;
    'records/getRewardClaimListMore': undefined;
    'records/getStoreList': undefined;
    'records/getStoreMore': undefined;
    'records/getClaimDetail': { claimId: number };
    'records/deleteClaim': { claimId: number; success?: () => void };
    'records/assembleClaims': Page;
    'records/assembleClaimsLoadmore': Page;
    'records/assembleStores': Page;
    'records/assembleStoresMore': Page;
    'records/assembleSingleClaim': { claim: object };
    'records/resetData': undefined;
    'records/resetStore': undefined;
    'records/resetCreateStatus': undefined;
    'records/resetDeleteStatus': undefined;
  }
}

const state: RecordsState = {
  claimList: null,
  storeList: null,
  storeNextLink: '',
  rewardsClaimLoading: false,
  storeLoading: false,
  createSuccess: false,
  rewardsNetWorkError: false,
  storeNetworkError: false,
  cliamDetailNetworkError: false,
};

export const records = defineModel('records', {
  state,
  reducers: { resetData: () => state, resetStore: (slice) => ({ ...slice, storeList: null }) },
});
