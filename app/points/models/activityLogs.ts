import { NetWorkAndDataState } from '@/core/outcomes';
import { defineModel, latest } from '@/core/store';
import { deviceId } from '@/platform/device';
import { triggerErrorEventLog, triggerEventLog } from '@/points/services';

type JourneyType = 'ALL' | 'EARN' | 'REDEEM';
type Amount = { name: string; number: number };
type Page = { logs?: object[]; activityLogPageLink?: string | null } | undefined;

type ActivityLogsState = {
  activityLogListV2: object[];
  activityLogPageLink: string | null;
  loading: boolean;
  loadingMore: boolean;
  endList: boolean;
  greenJourneyType: JourneyType;
  /** Recycling, green dining, green shopping, mobility, others. */
  carbonPercentageOfConstituent: number[];
  sliceNumber: number;
  emptyGreenActivities: boolean;
  totalRecycleItem: number;
  recycleItems: Amount[];
  totalGreenMeals: number;
  greenMealItems: Amount[];
  // The history grouped by days.
  activityLogList: { title: string; data: object[] }[];
  activityLogOriginList: object[];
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

/** The text beside a report's own data: it carries nothing of a record. */
const textOf = (errorInfo: unknown): string => {
  if (errorInfo === undefined || errorInfo === null) return 'none';
  return typeof errorInfo === 'object' ? 'record' : String(errorInfo);
};

const none = (name: string): Amount => ({ name, number: 0 });

const noLogs = {
  activityLogList: [],
  activityLogListV2: [],
  activityLogOriginList: [],
  activityLogPageLink: null,
  loading: false,
  loadingMore: false,
  endList: false,
  greenJourneyType: 'ALL' as const,
};

const state: ActivityLogsState = {
  ...noLogs,
  carbonPercentageOfConstituent: [0, 0, 0, 0, 0],
  sliceNumber: 0,
  emptyGreenActivities: true,
  totalRecycleItem: 0,
  recycleItems: [
    'beveragePlasticBottles',
    'personalCarePlasticBottles',
    'aluminiumCans',
    'beverageCartons',
    'glassBottles',
    'takeAway',
  ].map(none),
  totalGreenMeals: 0,
  greenMealItems: ['vegetarianMeal', 'plantMilk'].map(none),
  netWorkWithDataState: NetWorkAndDataState.netWorkWithData,
};

export const activityLogs = defineModel('activityLogs', {
  state,
  reducers: { clearLogs: (slice) => ({ ...slice, ...noLogs }), clearData: () => state },
  effects: {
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
