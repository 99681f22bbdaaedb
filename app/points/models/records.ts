import { getFileName } from '@/core/numbers';
import { appendPage, loadNextPage, refresh, type PagedList } from '@/core/paging';
import { readRecord, readRecords } from '@/core/records';
import { isSuccess, networkAvailable, withLoadingFlag, type Request } from '@/core/requestStatus';
import {
  createAction,
  defineModel,
  latest,
  sagaEffects,
  type Action,
  type RootState,
  type SagaGenerator,
} from '@/core/store';
import { showServerErrorToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import {
  getSingleClaim,
  getSingleStore,
  type ClaimRecord,
  type ClaimStore,
  type ServerClaim,
  type ServerStore,
} from '@/points/records/claims';
import { createClaim, deleteClaim, getClaimDetail, getClaimList, getStoreList } from '@/points/services';

type Page<T> = { data?: T[]; pageLink: string };

type RecordsState = {
  /** Null until the first list has arrived. */
  claimList: ClaimRecord[] | null;
  claimPageLink?: string;
  claimDetail?: ClaimRecord;
  storeList: ClaimStore[] | null;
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
    'records/assembleClaims': Page<ServerClaim>;
    'records/assembleClaimsLoadmore': Page<ServerClaim>;
    'records/assembleStores': Page<ServerStore>;
    'records/assembleStoresMore': Page<ServerStore>;
    'records/assembleSingleClaim': { claim: ServerClaim };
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

const set = (fields: Partial<RecordsState>) => sagaEffects.put(createAction('records/updateState')(fields));
const selectUid = () => sagaEffects.select(({ users }) => users.userInfo.uid);
const idOf = ({ id }: { id: number }) => id;

/** `select` returns no rows and `parse` does nothing, because the reducers parse and append the rows themselves. */
const listOf = <T extends { id: number }>(
  pageName: string,
  nextLinkOf: (root: RootState) => string | undefined,
  fetchPage: PagedList<T, T[]>['fetchPage'],
  append: (page: Page<T>) => SagaGenerator<void>,
): PagedList<T, T[]> => ({
  pageName,
  select: (root) => ({ rows: [], nextLink: nextLinkOf(root) }),
  fetchPage,
  parse: (rows) => rows,
  getId: idOf,
  save: (data, pageLink) => append({ data, pageLink }),
  showsFailureToast: true,
});
const claims = listOf<ServerClaim>(
  'ClaimList',
  (root) => root.records.claimPageLink,
  (pageLink) => getClaimList(undefined, pageLink),
  (page) => sagaEffects.put(createAction('records/assembleClaimsLoadmore')(page)),
);
const stores = listOf<ServerStore>(
  'StoreList',
  (root) => root.records.storeNextLink,
  getStoreList,
  (page) => sagaEffects.put(createAction('records/assembleStoresMore')(page)),
);

type Flags = {
  loading: 'rewardsClaimLoading' | 'storeLoading';
  failed: 'rewardsNetWorkError' | 'storeNetworkError';
};

function* loadFirst<A extends unknown[], T>(
  pageName: string,
  loadedRows: unknown[] | null,
  { loading, failed }: Flags,
  request: Request<A, T[]>,
  assemble: (page: Page<T>) => Action<any>,
): SagaGenerator<void> {
  // Without a connection, an empty page shows an error. If there is data, a toast is enough.
  if (!(yield* sagaEffects.call(networkAvailable, !loadedRows))) {
    if (!loadedRows) yield* set({ [failed]: true });
    return;
  }
  yield* withLoadingFlag(
    (isLoading) => set({ [loading]: isLoading && !loadedRows, [failed]: false }),
    () =>
      refresh(pageName, loadedRows?.length, request, ({ data }, pageLink) =>
        sagaEffects.put(assemble({ data, pageLink })),
      ),
  );
}

export const records = defineModel('records', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    assembleClaims: (slice, { payload: { data, pageLink } }) => ({
      ...slice,
      claimList: readRecords(data, getSingleClaim),
      claimPageLink: pageLink,
      rewardsClaimLoading: false,
    }),
    assembleClaimsLoadmore: (slice, { payload: { data, pageLink } }) => ({
      ...slice,
      claimList: appendPage(slice.claimList ?? [], readRecords(data, getSingleClaim), idOf),
      claimPageLink: pageLink,
    }),
    assembleStores: (slice, { payload: { data, pageLink } }) => ({
      ...slice,
      storeList: readRecords(data, getSingleStore),
      storeNextLink: pageLink,
      storeLoading: false,
    }),
    assembleStoresMore: (slice, { payload: { data, pageLink } }) => ({
      ...slice,
      storeList: appendPage(slice.storeList ?? [], readRecords(data, getSingleStore), idOf),
      storeNextLink: pageLink,
    }),
    assembleSingleClaim: (slice, { payload: { claim } }) => ({
      ...slice,
      claimDetail: readRecord(claim, getSingleClaim),
      loading: false,
    }),
    resetData: () => state,
    resetStore: (slice) => ({ ...slice, storeList: null }),
    resetCreateStatus: (slice) => ({ ...slice, createSuccess: false }),
    resetDeleteStatus: (slice) => ({ ...slice, createSuccess: false }),
  },
  effects: {
    createClaim: latest(function* ({ payload }, { call, put }) {
      if (!(yield* call(networkAvailable))) return;
      const claim = {
        date: payload.date,
        store: payload.tenant,
        total_value: payload.amount,
        invoice_id: payload.number,
        receipt_image: getFileName(payload.receiptImage),
        credit_card_slip_image: getFileName(payload.cardImage),
      };
      const response = yield* call(createClaim, yield* selectUid(), claim);
      if (response?.status === 409) {
        showAlert({ message: t('record.create_failed'), buttons: [{ text: t('record.create_confirm') }] });
        return;
      }
      if (!isSuccess(response)) return showServerErrorToast();
      yield* put(createAction('records/getRewardClaimList')());
      yield* set({ createSuccess: true });
    }),

    getRewardClaimList: latest(function* (_, { select }) {
      const { claimList } = yield* select((root) => root.records);
      const flags = { loading: 'rewardsClaimLoading', failed: 'rewardsNetWorkError' } as const;
      const request = [getClaimList, yield* selectUid()] as const;
      yield* loadFirst(claims.pageName, claimList, flags, request, createAction('records/assembleClaims'));
    }),
    getStoreList: latest(function* (_, { select }) {
      const { storeList } = yield* select((root) => root.records);
      const flags = { loading: 'storeLoading', failed: 'storeNetworkError' } as const;
      yield* loadFirst(stores.pageName, storeList, flags, [getStoreList], createAction('records/assembleStores'));
    }),

    getRewardClaimListMore: latest(function* (_, { call }) {
      if (yield* call(networkAvailable)) yield* loadNextPage(claims);
    }),
    getStoreMore: latest(function* (_, { call }) {
      if (yield* call(networkAvailable)) yield* loadNextPage(stores);
    }),

    getClaimDetail: latest(function* ({ payload: { claimId } }, { call, put }) {
      if (!(yield* call(networkAvailable, true))) {
        yield* set({ cliamDetailNetworkError: true });
        return;
      }
      yield* withLoadingFlag(
        (loading) => set({ loading, cliamDetailNetworkError: false }),
        function* () {
          const response = yield* call(getClaimDetail, yield* selectUid(), claimId);
          if (isSuccess(response)) yield* put(createAction('records/assembleSingleClaim')({ claim: response.data }));
        },
      );
    }),

    deleteClaim: latest(function* ({ payload: { claimId, success } }, { call, put }) {
      if (!(yield* call(networkAvailable))) return;
      const response = yield* call(deleteClaim, yield* selectUid(), claimId);
      if (!isSuccess(response)) return showServerErrorToast();
      yield* set({ claimList: null });
      yield* put(createAction('records/getRewardClaimList')());
      success?.();
    }),
  },
});
