import { memberOf } from '@/account/records';
import { getAccessToken, patchRegistedApp, registerApp, revokeToken } from '@/account/services';
import { setUserProperty } from '@/core/analytics';
import { closeLoadingPage, navigate } from '@/core/navigation';
import type { ApiResponse } from '@/core/requests';
import { isSuccess } from '@/core/requestStatus';
import { Storage } from '@/core/storage';
import { type Action, createAction, latest, type Model, sagaEffects, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import {
  addAuthorization,
  currentSession,
  hasSignedOutSince,
  IS_LOGIN,
  REFRESH_TOKEN,
  removeAuthorization,
  updateRefreshToken,
} from '@/core/tokens';
import { getCMSLanguage } from '@/localisation/i18n';
import { deviceId } from '@/platform/device';
import { isIos } from '@/platform/phone';

type Installation = Record<string, unknown>;

declare module '@/core/store' {
  interface Actions {
    'users/startUp': undefined;
    'users/startLogin': undefined;
    /** `failureAction` is called if signing in with the code fails. */
    'users/login': { code: string; isNewMember?: boolean; failureAction?: () => void };
    'users/logout': undefined;
    'users/registerApp': Installation | undefined;
    'users/patchAppInstallation': Installation;
  }
}

const logoutPauseMs = 50;
/** The longest time that a logout waits for the server, for example on a slow connection. */
const logoutTimeoutMs = 5000;
let loggingOut = false;
export const isLoggingOut = (): boolean => loggingOut;

/** The actions that wait until the registration of this phone has ended. Undefined if no registration is in flight. */
let waitingActions: Action[] | undefined;

/**
 * If a registration is in flight, queues the action and returns true. A second registration at the same time would
 * create a second record on the server.
 */
const waitForRegistration = (action: Action): boolean => !!waitingActions?.push(action);

/** Adds the response to the current record, which other effects may have changed during the request. */
function* saveInstallation(response: Installation, fields: Installation = {}): SagaGenerator<void> {
  const userInfo = yield* sagaEffects.select((state) => state.users.userInfo);
  const loginDate = (response.last_signed_in_date as string | null | undefined) ?? userInfo.loginDate;
  yield* sagaEffects.put(createAction('users/updateState')({ userInfo: { ...userInfo, loginDate, ...fields } }));
}

export const sessionEffects = {
  *startUp(_, { put, select }) {
    const isLogin = yield* select((state) => state.users.isLogin);
    if (!isLogin) yield* put(createAction('users/updateState')({ showFirstTryBanner: true }));
    yield* put(createAction('users/fetchUserProfileBundle')());
    yield* put(createAction('users/fetchPointStatus')());
    yield* put(createAction('users/fetchKolvPlusPointAccount')());
    yield* put(createAction('users/fetchFirstTryStatus')());
  },

  startLogin: latest(function* () {
    navigate('Login');
  }),

  *login({ payload: { code, isNewMember, failureAction } }, { call, put, select }) {
    // Waits for a logout in progress, which would end the new session too.
    while (loggingOut) yield* call(delay, logoutPauseMs);
    const response = yield* call(getAccessToken, code);
    if (!isSuccess(response) || !memberOf(response.data?.access_token)) {
      failureAction?.();
      return;
    }
    yield* call(updateRefreshToken, response.data.refresh_token);
    addAuthorization(response.data.access_token);
    yield* call(Storage.set, IS_LOGIN, true);
    yield* put(createAction('users/loginUser')(response.data));

    const withHomeCards = { haveLoading: true, updateHomeMissionList: true };
    for (const action of [
      createAction('users/fetchUserInfo')({ needRegisteApp: true }),
      createAction('splashAd/getSplashAd')(),
      createAction('users/fetchPointAccount')(),
      createAction('users/fetchCarbonAccount')(),
      createAction('users/fetchPointStatus')(),
      createAction('users/fetchKolvPlusPointAccount')(),
      createAction('users/fetchFirstTryStatus')(),
      createAction('users/fetchAFCConfig')(),
      createAction('inboxMessages/refreshMessages')(),
      createAction('progressive/updateProgressiveData')(),
      createAction('progressive/getLifetimePointsData')(),
      createAction('campaignList/refreshAllList')(),
      createAction('whatToDoNext/getWhatToDoNext')(),
      createAction('settings/getHomeInfoBar')(),
      createAction('missionList/getFeaturedBasicMissionList')({ updateHomeMissionList: true }),
      createAction('missionList/getHabitualMissions')(withHomeCards),
      createAction('missionList/getGroupMissions')(withHomeCards),
    ]) {
      yield* put(action);
    }
    if (!isNewMember) return;
    // Check for coupons even if the new member has closed the sign-in page in the meantime. On the first run of the app,
    // the check follows when they leave the onboarding.
    const isFirstRun = (yield* select((state) => state.settings.oldVersion)) === -1;
    if (isFirstRun) yield* put(createAction('users/updateState')({ userSignUp: true }));
    else yield* put(createAction('rewardCode/checkRegistrationCodeCoupon')());
  },

  *logout(_, { call, put, select, until }) {
    if (loggingOut) return;
    loggingOut = true;
    try {
      // If the app is closed before the logout has finished, the next start completes it.
      yield* call(Storage.set, IS_LOGIN, false);
      setUserProperty('membership_id', null);
      const timeout = delay(logoutTimeoutMs);
      // This request needs the access token, so it is sent before the token is removed.
      yield* until(timeout, put.resolve(createAction('users/patchAppInstallation')({ customer: null })));
      const stored = yield* call(Storage.get, REFRESH_TOKEN);
      const token = stored || (yield* select((state) => state.users.refreshToken));
      if (token) yield* until(timeout, call(revokeToken, String(token)));
      removeAuthorization();
      yield* put(createAction('users/logoutUser')());
      // A loading page may be open. The logout has cancelled the effect that would have closed it.
      closeLoadingPage();
    } finally {
      loggingOut = false;
    }
    for (const action of [
      createAction('campaignList/refreshAllList')(),
      createAction('users/updateState')({ showFirstTryBanner: true }),
      createAction('splashAd/getSplashAd')(),
      createAction('whatToDoNext/getWhatToDoNext')(),
      createAction('settings/getHomeInfoBar')(),
    ]) {
      yield* put(action);
    }
  },

  *patchAppInstallation(action, { call, put, select }) {
    const { payload } = action;
    const id = yield* select((state) => state.users.appInstallationID);
    if (id === null) {
      if (waitForRegistration(action)) return;
      // No advertisement interrupts the first run on a new phone.
      yield* put(createAction('splashAd/updateState')({ skipSplashAd: true }));
      yield* put(createAction('users/registerApp')({ ...payload }));
      return;
    }
    const device_identity = yield* call(deviceId);
    const response = yield* call(patchRegistedApp, id, { ...payload, device_identity });
    if (!isSuccess(response)) return;
    yield* saveInstallation(response.data, {
      isWillingToReceiveNotifications: response.data.is_willing_to_receive_notifications,
    });
  },

  *registerApp(action, { call, put, select }) {
    const isNew = (yield* select((state) => state.users.appInstallationID)) === null;
    if (isNew && waitForRegistration(action)) return;
    const queuedActions: Action[] = [];
    if (isNew) waitingActions = queuedActions;
    const session = currentSession();
    try {
      const device_identity = yield* call(deviceId);
      const { users, settings } = yield* select((state) => state);
      // A logout has already unlinked the phone. If the member's record loads only now, do not link it again.
      const customer = loggingOut ? null : users.userInfo.id;
      const body = {
        operation_system: isIos ? 'IOS' : 'ANDROID',
        language: getCMSLanguage(settings.language),
        is_willing_to_receive_notifications: settings.pushNotifications,
        push_notification_token: users.pushToken,
        device_identity,
        customer,
        ...action.payload,
      };
      const response: ApiResponse = isNew
        ? yield* call(registerApp, body)
        : yield* call(patchRegistedApp, users.appInstallationID, { ...body, customer });
      if (!isSuccess(response)) return;
      if (isNew && response.data.id) {
        yield* put(createAction('users/updateState')({ appInstallationID: response.data.id }));
      }
      if (!hasSignedOutSince(session)) yield* saveInstallation(response.data);
    } finally {
      // Dispatch the queued actions after a failure too: the first one then tries to register the phone again.
      if (isNew) waitingActions = undefined;
      for (const queuedAction of queuedActions) yield* put(queuedAction);
    }
  },
} satisfies Model<'users'>['effects'];
