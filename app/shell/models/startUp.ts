import { setAnalyticsCollection } from '@/core/analytics';
import { setIsO2O } from '@/core/configuration';
import { jailBreakAlert } from '@/core/integrity';
import { getDefaultLanguage } from '@/core/language';
import { Storage } from '@/core/storage';
import { createAction, defineModel } from '@/core/store';
import { ACCESS_TOKEN, addAuthorization, IS_LOGIN, REFRESH_TOKEN, updateRefreshToken } from '@/core/tokens';

declare module '@/core/store' {
  interface RootState {
    startUp: { loadedToken: boolean; hasAskedForAppData: boolean };
  }
  interface Actions {
    'startUp/startUp': undefined;
    'startUp/getAppData': undefined;
  }
}

export const startUp = defineModel('startUp', {
  state: { loadedToken: false, hasAskedForAppData: false },
  effects: {
    *startUp(_, { call, put, select }) {
      // The stored tokens are the newest. Those in the `users` state date from the sign-in, and are used if the stored
      // ones are missing or damaged.
      const storedAccess = yield* call(Storage.get, ACCESS_TOKEN);
      const storedRefresh = yield* call(Storage.get, REFRESH_TOKEN);
      const { accessToken, refreshToken } = yield* select((state) => state.users);
      const refresh = String(storedRefresh || refreshToken || '');
      const wasLoggingOut = !!storedRefresh && (yield* call(Storage.get, IS_LOGIN)) === false;
      yield* call(updateRefreshToken, refresh);
      yield* call(Storage.set, IS_LOGIN, refresh !== '');
      addAuthorization(String(storedAccess || accessToken || ''));
      if (wasLoggingOut) {
        // The app was closed during a logout. Hide the member's data at once: on a slow connection, the rest takes time.
        yield* put(createAction('users/logoutUser')());
        yield* put.resolve(createAction('users/logout')());
      }
      yield* put(createAction('startUp/updateState')({ loadedToken: true }));
      setAnalyticsCollection();

      // Continue what links and push messages have requested before the token was ready.
      const { campaignDetail, inboxMessages, rewardCode, settings } = yield* select((state) => state);
      const { verifyQrCode, getZIDRewardInfo } = campaignDetail;
      const { getMessageDetail } = inboxMessages;
      if (verifyQrCode) yield* put(createAction('campaignDetail/verifyQrCode')(verifyQrCode));
      if (getMessageDetail) yield* put(createAction('inboxMessages/getMessageDetail')(getMessageDetail));
      if (getZIDRewardInfo) yield* put(createAction('campaignDetail/getZIDRewardInfo')(getZIDRewardInfo));

      if (rewardCode.isCouponDue) yield* put(createAction('rewardCode/checkRegistrationCodeCoupon')());

      setIsO2O(settings.isO2O);
      const language = getDefaultLanguage(settings.language) as 'en' | 'zh-hk';
      yield* put(createAction('settings/changeLanguage')({ language, isStartUp: true }));
      jailBreakAlert();
      yield* put(createAction('splashAd/getSplashAd')());
      yield* put(createAction('TramexHome/getHomeData')({ isStartUp: true }));
    },

    *getAppData(_, { put }) {
      yield* put(createAction('startUp/updateState')({ hasAskedForAppData: true }));
      yield* put(createAction('progressive/startUp')());
      yield* put(createAction('users/startUp')());
      yield* put(createAction('missionList/completeMissionStartup')());
      yield* put(createAction('community/getCustomerCommunity')());
    },
  },
});
