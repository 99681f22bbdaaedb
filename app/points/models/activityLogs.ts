import { logScrollEvent } from '@/core/analytics';
import { groupBy } from '@/core/numbers';
import { appendPage, getNextPageLink } from '@/core/paging';
import { readRecords } from '@/core/records';
import { productTypeList } from '@/core/recyclables';
import type { ApiResponse, ServerResponse } from '@/core/requests';
import {
  checkCurrentDataAndNetWorkState,
  checkNetWorkAndShowMessage,
  isSuccess,
  NetWorkAndDataState,
  trackRequest,
  withLoadingFlag,
  type RequestStatus,
} from '@/core/requestStatus';
import { getUserActivityLogsV3 } from '@/core/services';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import { deviceId } from '@/platform/device';
import { assembleActivityLog, type LogItem, type TransactionRecord } from '@/points/records/transactions';
import { transactionTypeAnalytic, type JourneyType } from '@/points/records/transactionTypes';
import {
  getCarbonPercentageOfConstituent,
  getTransactionsComposition,
  getTransactionsGreenMeals,
  getUserActivityLogs,
  triggerErrorEventLog,
  triggerEventLog,
} from '@/points/services';

type Amount = { name: string; number: number };
type Page = { logs?: LogItem[]; activityLogPageLink?: string | null } | undefined;

type ActivityLogsState = {
  activityLogListV2: TransactionRecord[];
  activityLogPageLink: string | null;
  loading: boolean;
  loadingMore: boolean;
  endList: boolean;
  greenJourneyType: JourneyType;
  /** The percentages of recycling, green dining, green shopping, mobility and others. */
  carbonPercentageOfConstituent: number[];
  sliceNumber: number;
  emptyGreenActivities: boolean;
  totalRecycleItem: number;
  recycleItems: Amount[];
  totalGreenMeals: number;
  greenMealItems: Amount[];
  // The state of the three requests for the achievements.
  greenActivitiesStatus: RequestStatus;
  recycleItemsStatus: RequestStatus;
  greenMealsStatus: RequestStatus;
  // The history, grouped by day.
  activityLogList: { title: string; data: TransactionRecord[] }[];
  activityLogOriginList: TransactionRecord[];
  netWorkWithDataState: NetWorkAndDataState;
};

declare module '@/core/store' {
  interface RootState {
    activityLogs: ActivityLogsState;
  }
  interface Actions {
    'activityLogs/fetchUserActivityLogsV2': { greenJourneyType: JourneyType; empty?: boolean };
    'activityLogs/userActivityLogsLoadMoreV2': { greenJourneyType: JourneyType };
    'activityLogs/setUserLogsV2': Page;
    'activityLogs/fetchUserActivityLogs': undefined;
    'activityLogs/userActivityLogsLoadMore': undefined;
    'activityLogs/setUserLogs': Page;
    'activityLogs/fetchCarbonPercentageOfConstituent': undefined;
    'activityLogs/fetchTransactionsComposition': undefined;
    'activityLogs/fetchTransactionsGreenMeals': undefined;
    'activityLogs/logUserEvent': {
      action: 'VIEW_CAMPAIGN_FROM' | 'SELECT_BRAND' | 'SELECT_ACTIVITY';
      id?: number | string;
      name?: string;
      from?: string | null;
    };
    'activityLogs/logErrorEvent': { errorType: string; errorInfo?: unknown };
    'activityLogs/clearLogs': undefined;
    'activityLogs/clearData': undefined;
  }
}

/** An error report contains this text next to `errorInfo` itself. For an object, the text is only "record". */
const textOf = (errorInfo: unknown): string => {
  if (errorInfo === undefined || errorInfo === null) return 'none';
  return typeof errorInfo === 'object' ? 'record' : String(errorInfo);
};

const constituents = ['recycling', 'green_dining', 'green_shopping', 'mobility', 'others'];
/** For each recycling material of the app, the name of the server's field with its count. */
const recyclables = Object.fromEntries(productTypeList.map(({ name, countName }) => [name, countName]));
const greenMeals = { vegetarianMeal: 'total_vegetarian_meals', plantMilk: 'total_plant_milk' };

/** The server may send a count as a text, such as `"3.00"`. */
type Counts = Record<string, number | string | undefined>;
const amountsOf = (serverFields: Record<string, string>, counts: Counts = {}): Amount[] =>
  Object.entries(serverFields).map(([name, field]) => ({ name, number: Number(counts[field] ?? 0) }));

/** Drops duplicates: if there is a new record at the top, the next page repeats the end of the previous one. */
const append = (rows: TransactionRecord[], records: TransactionRecord[]): TransactionRecord[] =>
  appendPage(rows, records, ({ activityId }) => activityId);

const savePage = (action: 'activityLogs/setUserLogs' | 'activityLogs/setUserLogsV2', response: ServerResponse) =>
  sagaEffects.put(createAction(action)({ logs: response.data, activityLogPageLink: getNextPageLink(response) }));

const set = (fields: Partial<ActivityLogsState>) => sagaEffects.put(createAction('activityLogs/updateState')(fields));

/**
 * Loads figures of the member's achievements. Figures that have loaded before stay visible in the meantime, and if the
 * request fails.
 */
function* loadTotals(
  statusField: 'greenActivitiesStatus' | 'recycleItemsStatus' | 'greenMealsStatus',
  service: (uid: string) => Promise<ApiResponse<Counts>>,
  read: (counts: Counts) => Partial<ActivityLogsState>,
): SagaGenerator<void> {
  const { activityLogs, users } = yield* sagaEffects.select((root) => root);
  const { uid } = users.userInfo;
  if (!uid) return;
  const hasLoadedBefore = activityLogs[statusField] === 'loaded';
  yield* trackRequest(
    (status) => set({ [statusField]: hasLoadedBefore ? 'loaded' : status }),
    function* () {
      const response = yield* sagaEffects.call(service, uid);
      if (isSuccess(response)) yield* set(read(response.data));
      return isSuccess(response);
    },
  );
}

const noLogs = {
  activityLogList: [],
  activityLogListV2: [],
  activityLogOriginList: [],
  activityLogPageLink: null,
  loading: false,
  loadingMore: false,
  endList: false,
  greenJourneyType: 'ALL' as const,
  netWorkWithDataState: NetWorkAndDataState.netWorkWithData,
};

const state: ActivityLogsState = {
  ...noLogs,
  carbonPercentageOfConstituent: [0, 0, 0, 0, 0],
  sliceNumber: 0,
  emptyGreenActivities: true,
  totalRecycleItem: 0,
  recycleItems: amountsOf(recyclables),
  totalGreenMeals: 0,
  greenMealItems: amountsOf(greenMeals),
  greenActivitiesStatus: 'loading',
  recycleItemsStatus: 'loading',
  greenMealsStatus: 'loading',
};

/**
 * What the history shows: the records, or why there are none. `notRequested` is the state before the first request, and
 * after the records were cleared.
 */
export const historyState = ({
  activityLogListV2: records,
  loading,
  endList,
  netWorkWithDataState,
}: ActivityLogsState): 'records' | 'loading' | 'empty' | 'failed' | 'notRequested' => {
  if (records.length > 0) return 'records';
  if (loading) return 'loading';
  if (endList) return 'empty';
  return netWorkWithDataState === NetWorkAndDataState.noNetWorkWithNoData ? 'failed' : 'notRequested';
};

export const activityLogs = defineModel('activityLogs', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    clearLogs: (slice) => ({ ...slice, ...noLogs }),
    clearData: () => state,
    setUserLogsV2: (slice, { payload }) => {
      if (!Array.isArray(payload?.logs)) return slice;
      const records = readRecords(payload.logs, assembleActivityLog);
      return {
        ...slice,
        activityLogListV2: append(slice.activityLogListV2, records),
        activityLogPageLink: payload.activityLogPageLink ?? null,
        endList: records.length === 0,
      };
    },
    setUserLogs: (slice, { payload }) => {
      if (!Array.isArray(payload?.logs)) return slice;
      const activityLogOriginList = append(slice.activityLogOriginList, readRecords(payload.logs, assembleActivityLog));
      const days = groupBy(activityLogOriginList, 'activityDate');
      return {
        ...slice,
        activityLogOriginList,
        activityLogList: Object.entries(days).map(([title, data]) => ({ title, data })),
        activityLogPageLink: payload.activityLogPageLink ?? null,
      };
    },
  },
  effects: {
    fetchUserActivityLogsV2: latest(function* ({ payload: { greenJourneyType, empty } }, { call, select }) {
      const { uid } = yield* select((root) => root.users.userInfo);
      const { netWorkWithData, noNetWorkWithNoData } = NetWorkAndDataState;
      if (empty) yield* set({ activityLogListV2: [], activityLogPageLink: null, endList: false });
      yield* trackRequest(
        (status) =>
          set({
            loading: status === 'loading' && !!empty,
            netWorkWithDataState: status === 'failed' ? noNetWorkWithNoData : netWorkWithData,
          }),
        function* () {
          const response = yield* call(getUserActivityLogsV3, uid, undefined, greenJourneyType);
          if (isSuccess(response)) yield* savePage('activityLogs/setUserLogsV2', response);
          return isSuccess(response);
        },
      );
    }),

    userActivityLogsLoadMoreV2: latest(function* ({ payload }, { call, select }) {
      const activityLogs = yield* select((root) => root.activityLogs);
      const { activityLogPageLink: address, activityLogListV2: records } = activityLogs;
      if (!address) return;
      logScrollEvent(
        'my_lf_points_how_to_earn_points_guide',
        'transaction_records_scroll_to_bottom',
        transactionTypeAnalytic[activityLogs.greenJourneyType].id,
      );
      yield* withLoadingFlag(
        (loadingMore) => set({ loadingMore }),
        function* () {
          const response = yield* call(getUserActivityLogsV3, undefined, address, payload.greenJourneyType);
          // Drop the page if the list has been reloaded in the meantime, for example with another filter.
          const isStillShown = (yield* select((root) => root.activityLogs.activityLogListV2)) === records;
          if (isSuccess(response) && isStillShown) yield* savePage('activityLogs/setUserLogsV2', response);
        },
      );
      yield* call(delay, 1000);
      yield* call(checkNetWorkAndShowMessage);
    }),

    fetchCarbonPercentageOfConstituent: latest(() =>
      loadTotals('greenActivitiesStatus', getCarbonPercentageOfConstituent, (data) => {
        const amounts = constituents.map((name) => Number(data[name]) || 0);
        const sum = amounts.reduce((total, amount) => total + amount, 0);
        return {
          carbonPercentageOfConstituent: amounts.map((amount) => (sum ? (amount / sum) * 100 : 0)),
          emptyGreenActivities: sum === 0,
          sliceNumber: amounts.filter(Boolean).length,
        };
      }),
    ),

    fetchTransactionsComposition: latest(() =>
      loadTotals('recycleItemsStatus', getTransactionsComposition, (data) => ({
        totalRecycleItem: Number(data.total_recyclable ?? 0),
        recycleItems: amountsOf(recyclables, data),
      })),
    ),

    fetchTransactionsGreenMeals: latest(() =>
      loadTotals('greenMealsStatus', getTransactionsGreenMeals, (data) => {
        const greenMealItems = amountsOf(greenMeals, data);
        return { greenMealItems, totalGreenMeals: greenMealItems.reduce((total, { number }) => total + number, 0) };
      }),
    ),

    fetchUserActivityLogs: latest(function* (_, { call, select }) {
      const { uid } = yield* select((root) => root.users.userInfo);
      yield* set({ netWorkWithDataState: NetWorkAndDataState.netWorkWithData });
      const response = yield* call(getUserActivityLogs, uid);
      if (isSuccess(response)) yield* savePage('activityLogs/setUserLogs', response);
      const isEmpty = yield* select((root) => root.activityLogs.activityLogList.length === 0);
      yield* set({ netWorkWithDataState: yield* call(checkCurrentDataAndNetWorkState, isEmpty) });
    }),

    userActivityLogsLoadMore: latest(function* (_, { call, select }) {
      const address = yield* select((root) => root.activityLogs.activityLogPageLink);
      if (!address) return;
      const response = yield* call(getUserActivityLogs, undefined, address);
      if (isSuccess(response)) yield* savePage('activityLogs/setUserLogs', response);
      yield* call(delay, 1000);
      yield* call(checkNetWorkAndShowMessage);
    }),

    logUserEvent: latest(function* ({ payload }, { call, select }) {
      const { userInfo, appInstallationID } = yield* select((root) => root.users);
      const device_identity = yield* call(deviceId);
      const sender = { sso_uid: userInfo.uid, app_installation: appInstallationID, device_identity };
      yield* call(triggerEventLog, { ...payload, ...sender });
    }),

    logErrorEvent: latest(function* ({ payload: { errorType, errorInfo } }, { call, select }) {
      const { userInfo, appInstallationID } = yield* select((root) => root.users);
      yield* call(triggerErrorEventLog, {
        customer: userInfo.memberShipID,
        app_installation: appInstallationID,
        device_identity: yield* call(deviceId),
        error_info: { errorInfoString: textOf(errorInfo), errorInfo },
        type: errorType,
      });
    }),
  },
});
