import { USE_MAINTENCE_CONFIG } from '@/core/configuration';
import { networkAvailable } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import { appVersion } from '@/platform/device';
import { isIos } from '@/platform/phone';
import { compareVersion } from '@/shell/records';
import { getAppMaintenanceStatus, latestVersion } from '@/shell/services';

/** The texts by app language. */
export type MaintenanceMessage = { [language: string]: { title?: string; content?: string } | undefined };

declare module '@/core/store' {
  interface RootState {
    TramexHome: {
      /** The app store has a newer version. */
      forceUpdate: boolean;
      appMaintenanceStatus?: boolean;
      appMaintenanceMessage?: MaintenanceMessage;
    };
  }
  interface Actions {
    'TramexHome/getHomeData': { isStartUp?: boolean } | undefined;
    'TramexHome/checkAppVersion': undefined;
    'TramexHome/checkAppMaintenanceStatus': undefined;
  }
}

export const TramexHome = defineModel('TramexHome', {
  state: { forceUpdate: false, appMaintenanceStatus: false, appMaintenanceMessage: {} },
  effects: {
    getHomeData: latest(function* ({ payload }, { call, put, select }) {
      const { loadedToken, hasAskedForAppData } = yield* select((state) => state.startUp);
      if (!loadedToken || !(yield* call(networkAvailable))) return;
      const forHome = { updateHomeMissionList: true };
      yield* put(createAction('users/fetchHomepageContentBundle')());
      yield* put(createAction('settings/getHomeInfoBar')());
      yield* put(createAction('users/fetchUserInfo')());
      yield* put(createAction('users/fetchKolvPlusPointAccount')());
      yield* put(createAction('campaignList/homeWhatsNewListRefresh')());
      yield* put(createAction('missionList/getFeaturedBasicMissionList')(forHome));
      yield* put(createAction('missionList/getHabitualMissions')(forHome));
      yield* put(createAction('missionList/getGroupMissions')(forHome));
      // If the app has started without a connection, this data is requested later.
      if (payload?.isStartUp || !hasAskedForAppData) yield* put(createAction('startUp/getAppData')());
      else {
        // The balance may have changed while the app was in the background. If the member left right after signing in, it
        // may never have loaded: the home tab then shows 0 points.
        yield* put(createAction('users/fetchPointAccount')());
        yield* put(createAction('users/fetchCarbonAccount')());
      }
    }),

    checkAppVersion: latest(function* (_, { call, put }) {
      const response = yield* call(latestVersion);
      if (response?.status !== 200) return;
      const newest = response.data?.app_version?.[isIos ? 'iOS' : 'Android'];
      yield* put(createAction('TramexHome/updateState')({ forceUpdate: compareVersion(newest, appVersion) }));
    }),

    checkAppMaintenanceStatus: latest(function* (_, { call, put }) {
      const response = yield* call(getAppMaintenanceStatus);
      if (!USE_MAINTENCE_CONFIG || response?.status !== 200) return;
      const { is_maintenance, message } = response.data?.backend_server ?? {};
      yield* put(
        createAction('TramexHome/updateState')({
          appMaintenanceStatus: is_maintenance,
          appMaintenanceMessage: message,
        }),
      );
    }),
  },
});
