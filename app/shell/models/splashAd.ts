import { isSuccess } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';
import { parseSplashAd, type SplashAd } from '@/shell/records';
import { getSplashAd, viewSplashAd } from '@/shell/services';

declare module '@/core/store' {
  interface RootState {
    splashAd: {
      /** Once this is true, no advertisement shows until the app is started again. */
      skipSplashAd: boolean;
      haveCalledSplashAd: boolean;
      haveOpenUrl: boolean;
      haveViewCampaign: boolean;
      splashAdDetail: SplashAd;
    };
  }
  interface Actions {
    'splashAd/getSplashAd': undefined;
    'splashAd/viewSplashAd': undefined;
  }
}

/** The fields that identify the member. For a guest there is only the ID of the app installation. */
function* viewer(): SagaGenerator<Record<string, unknown>> {
  const { userInfo, appInstallationID } = yield* sagaEffects.select((state) => state.users);
  return { ...(userInfo.uid ? { customer_sso_uid: userInfo.uid } : {}), app_installation: appInstallationID };
}

export const splashAd = defineModel('splashAd', {
  state: {
    skipSplashAd: false,
    haveCalledSplashAd: false,
    haveOpenUrl: false,
    haveViewCampaign: false,
    splashAdDetail: {},
  },
  effects: {
    getSplashAd: latest(function* (_, { call, put }) {
      const response = yield* call(getSplashAd, yield* viewer());
      const fetched = isSuccess(response) ? { splashAdDetail: parseSplashAd(response.data?.splash_ad) } : {};
      yield* put(createAction('splashAd/updateState')({ ...fetched, haveCalledSplashAd: true }));
    }),
    viewSplashAd: latest(function* (_, { call, put, select }) {
      const splash_ad = yield* select((state) => state.splashAd.splashAdDetail.id);
      yield* call(viewSplashAd, { ...(yield* viewer()), splash_ad });
      yield* put(createAction('splashAd/updateState')({ skipSplashAd: true }));
    }),
  },
});
