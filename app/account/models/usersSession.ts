import { memberOf } from '@/account/records';
import { getAccessToken, patchRegistedApp, registerApp, revokeToken } from '@/account/services';
import { setUserProperty } from '@/core/analytics';
import { Storage } from '@/core/keyValues';
import { endWaiting, navigate } from '@/core/navigation';
import { isSuccess } from '@/core/outcomes';
import type { ApiResponse } from '@/core/requests';
import { type Action, createAction, latest, type Model, operations, type Step } from '@/core/store';
import { delay } from '@/core/time';
import {
  addAuthorization,
  currentSession,
  IS_LOGIN,
  isOver,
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
    /** `failureAction` is called when the code brought no session. */
    'users/login': { code: string; isNewMember?: boolean; failureAction?: () => void };
    'users/logout': undefined;
    'users/registerApp': Installation | undefined;
    'users/patchAppInstallation': Installation;
  }
}

const logoutPauseMs = 50;
/** A member who leaves on a bad line does not wait for the server. */
const farewellMs = 5000;
let loggingOut = false;
export const isLoggingOut = (): boolean => loggingOut;

/** While this phone is being registered: what else the server is to know of it. */
let waiting: Action[] | undefined;

/** A second registration would make a second record, so what comes meanwhile follows the first. */
const waitForRegistration = (action: Action): boolean => !!waiting?.push(action);

/** The reply is read into the record as it is by then: other effects may have changed it meanwhile. */
function* keepInstallation(reply: Installation, fields: Installation = {}): Step<void> {
  const userInfo = yield* operations.select((state) => state.users.userInfo);
  const loginDate = (reply.last_signed_in_date as string | null | undefined) ?? userInfo.loginDate;
  yield* operations.put(createAction('users/updateState')({ userInfo: { ...userInfo, loginDate, ...fields } }));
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
    // A logout under way would end this session too.
    while (loggingOut) yield* call(delay, logoutPauseMs);
    const reply = yield* call(getAccessToken, code);
    if (!isSuccess(reply) || !memberOf(reply.data?.access_token)) {
      failureAction?.();
      return;
    }
    yield* call(updateRefreshToken, reply.data.refresh_token);
    addAuthorization(reply.data.access_token);
    yield* call(Storage.set, IS_LOGIN, true);
    yield* put(createAction('users/loginUser')(reply.data));

    const andHomeCards = { haveLoading: true, updateHomeMissionList: true };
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
      createAction('missionList/getHabitualMissions')(andHomeCards),
      createAction('missionList/getGroupMissions')(andHomeCards),
    ]) {
      yield* put(action);
    }
    if (!isNewMember) return;
    // Also for who has closed the page meanwhile. The first-run carousel, still ahead, makes the check itself.
    const isFirstRun = (yield* select((state) => state.settings.oldVersion)) === -1;
    if (isFirstRun) yield* put(createAction('users/updateState')({ userSignUp: true }));
    else yield* put(createAction('rewardCode/checkRegistrationCodeCoupon')());
  },

  *logout(_, { call, put, select, until }) {
    if (loggingOut) return;
    loggingOut = true;
    try {
      setUserProperty('membership_id', null);
      const timeIsUp = delay(farewellMs);
      // While the bearer header still names the member.
      yield* until(timeIsUp, put.resolve(createAction('users/patchAppInstallation')({ customer: null })));
      const stored = yield* call(Storage.get, REFRESH_TOKEN);
      const token = stored || (yield* select((state) => state.users.refreshToken));
      if (token) yield* until(timeIsUp, call(revokeToken, String(token)));
      removeAuthorization();
      yield* put(createAction('users/logoutUser')());
      // What was to open a page of the member's has ended with that.
      endWaiting();
      yield* call(Storage.set, IS_LOGIN, false);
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
      // A new phone's first run is not interrupted by an advertisement.
      yield* put(createAction('splashAd/updateState')({ skipSplashAd: true }));
      yield* put(createAction('users/registerApp')({ ...payload }));
      return;
    }
    const device_identity = yield* call(deviceId);
    const reply = yield* call(patchRegistedApp, id, { ...payload, device_identity });
    if (!isSuccess(reply)) return;
    yield* keepInstallation(reply.data, {
      isWillingToReceiveNotifications: reply.data.is_willing_to_receive_notifications,
    });
  },

  *registerApp(action, { call, put, select }) {
    const isNew = (yield* select((state) => state.users.appInstallationID)) === null;
    if (isNew && waitForRegistration(action)) return;
    const followUps: Action[] = [];
    if (isNew) waiting = followUps;
    const asked = currentSession();
    try {
      const device_identity = yield* call(deviceId);
      const { users, settings } = yield* select((state) => state);
      const body = {
        operation_system: isIos ? 'IOS' : 'ANDROID',
        language: getCMSLanguage(settings.language),
        is_willing_to_receive_notifications: settings.pushNotifications,
        push_notification_token: users.pushToken,
        device_identity,
        customer: users.userInfo.id,
        ...action.payload,
      };
      const reply: ApiResponse = isNew
        ? yield* call(registerApp, body)
        : yield* call(patchRegistedApp, users.appInstallationID, { ...body, customer: users.userInfo.id });
      if (!isSuccess(reply)) return;
      if (isNew && reply.data.id) {
        yield* put(createAction('users/updateState')({ appInstallationID: reply.data.id }));
      }
      if (!isOver(asked)) yield* keepInstallation(reply.data);
    } finally {
      // Also after a failure: the first of those that have waited is then the next try.
      if (isNew) waiting = undefined;
      for (const followUp of followUps) yield* put(followUp);
    }
  },
} satisfies Model<'users'>['effects'];
