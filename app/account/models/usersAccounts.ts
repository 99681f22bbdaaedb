import {
  parseAFCConfig,
  parseCarbonAccount,
  type ServerAFCConfig,
  type ServerCarbonAccount,
  type ServerCustomer,
  type ServerPointAccount,
} from '@/account/records';
import {
  collectRewards,
  getAFCConfig,
  getCarbonAccount,
  getFirstTryRecycling,
  getHomepageContentBundle,
  getKolvPlusPointAccount,
  getNpsStatus,
  getPointAccount,
  getUserInfo,
  getUserProfileBundle,
  triggerLogin,
} from '@/account/services';
import { setUserProperty } from '@/core/analytics';
import { getRideRewardsOfTry } from '@/core/changeLookups';
import { changeOnce } from '@/core/changeOnce';
import { USING_FAKE_API } from '@/core/configuration';
import { push } from '@/core/navigation';
import { refresh } from '@/core/paging';
import { isSuccess, showFailure, type Service } from '@/core/requestStatus';
import { createAction, latest, type Model, sagaEffects, single, type SagaGenerator } from '@/core/store';
import { currentSession } from '@/core/tokens';
import { parsePointSnapshot } from '@/points/records/balance';
import { getPointStatus } from '@/points/services';

declare module '@/core/store' {
  interface Actions {
    'users/fetchUserProfileBundle': undefined;
    'users/fetchHomepageContentBundle': undefined;
    'users/fetchUserInfo': { needRegisteApp?: boolean } | undefined;
    'users/fetchPointAccount': undefined;
    'users/fetchKolvPlusPointAccount': undefined;
    'users/fetchCarbonAccount': undefined;
    'users/fetchPointStatus': undefined;
    'users/refreshPointStatus': undefined;
    'users/fetchAFCConfig': undefined;
    'users/fetchNpsStatus':
      { afterAction?: (showGroupMissionRating?: boolean, showRecyclingRating?: boolean) => void } | undefined;
    'users/fetchFirstTryStatus': undefined;
    'users/collectRewards': undefined;
  }
  interface Prefetches {
    'users/fetchUserInfo': ServerCustomer;
    'users/fetchPointAccount': ServerPointAccount;
    'users/fetchCarbonAccount': ServerCarbonAccount;
    'users/fetchAFCConfig': ServerAFCConfig;
  }
}

/** The signed-in member, whose accounts can be requested. Undefined for a guest. */
function* signedInMember(): SagaGenerator<{ uid?: string | null } | undefined> {
  const { userInfo, accessToken } = yield* sagaEffects.select((state) => state.users);
  return USING_FAKE_API || (userInfo.uid && accessToken) ? { uid: userInfo.uid } : undefined;
}

/** Returns the data that a bundle response already holds, or else requests it. */
function* prefetchedOrFetched<A extends unknown[], T>(
  prefetch: T | undefined,
  service: Service<A, T>,
  ...args: A
): SagaGenerator<T | undefined> {
  if (prefetch) return prefetch;
  const response = yield* sagaEffects.call(service, ...args);
  return isSuccess(response) ? response.data : undefined;
}

type RideReward = { afc_total_points?: number; afc_total_carbon_saving?: number; popup_status?: boolean };
type NpsStatus = { popup_status?: boolean; popup_recycling_status?: boolean };
const longestRatingWaitMs = 2000;

// A sign-in still has to be logged on the server. This is not a local variable of `fetchUserInfo`, because a newer run
// may cancel the one that would have logged it.
let mustLogSignIn = false;

export const accountEffects = {
  fetchUserProfileBundle: latest(function* (_, { call, put, select }) {
    const { isLogin, userInfo } = yield* select((state) => state.users);
    if (!isLogin) return;
    const response = yield* call(getUserProfileBundle, userInfo.uid);
    if (!isSuccess(response)) return;
    const { point_account, carbon_account, profile, lifetime } = response.data;
    yield* put.resolve(createAction('users/fetchPointAccount')(undefined, point_account));
    yield* put(createAction('users/fetchCarbonAccount')(undefined, carbon_account));
    yield* put(createAction('users/fetchUserInfo')(undefined, profile));
    yield* put.resolve(createAction('progressive/getLifetimePointsData')(undefined, lifetime));
  }),

  fetchHomepageContentBundle: latest(function* (_, { call, put }) {
    const response = yield* call(getHomepageContentBundle);
    if (!isSuccess(response)) return;
    const { what_to_do_next, afc_config, greeting_section, offer_categories, step_campaign } = response.data;
    yield* put(createAction('whatToDoNext/getWhatToDoNext')(undefined, what_to_do_next));
    yield* put(createAction('users/fetchAFCConfig')(undefined, afc_config));
    yield* put(createAction('settings/getHomeGreetingSection')(undefined, greeting_section));
    yield* put(createAction('offerContainer/getOfferTabConfig')(undefined, offer_categories));
    yield* put(createAction('stepCampaignModel/getStepCampaign')(undefined, step_campaign));
  }),

  fetchUserInfo: latest(function* ({ payload, prefetch }, { call, put, select }) {
    const { isLogin, userInfo } = yield* select((state) => state.users);
    if (!isLogin) return;
    if (payload?.needRegisteApp) mustLogSignIn = true;
    const user = yield* prefetchedOrFetched(prefetch, getUserInfo, userInfo.uid, new Date().toISOString());
    if (user) {
      setUserProperty('membership_id', user.membership_id ?? null);
      yield* put(createAction('users/setNewUser')({ user }));
    }
    const isSameMember = (yield* select((state) => state.users.userInfo.uid)) === userInfo.uid;
    if (!isSameMember) return;
    // The phone is linked to the member when their record first loads, which may be after a restart of the app.
    const isFirstRecord = !!user && !userInfo.id;
    if (mustLogSignIn || isFirstRecord) yield* put(createAction('users/registerApp')());
    if (!mustLogSignIn) return;
    mustLogSignIn = false;
    yield* call(triggerLogin, userInfo.uid);
  }),

  fetchPointAccount: latest(function* ({ prefetch }, { put }) {
    const member = yield* signedInMember();
    if (!member) return;
    const account = yield* prefetchedOrFetched(prefetch, getPointAccount, member.uid);
    if (!account) return;
    yield* put(
      createAction('users/updateState')({
        availablePoints: account.balance ?? 0,
        totalPointsEarned: account.total_points_earned ?? 0,
        pointSnapshot: parsePointSnapshot(account.lfp_snapshot),
      }),
    );
  }),

  fetchKolvPlusPointAccount: latest(function* (_, { put }) {
    const member = yield* signedInMember();
    if (!member) return;
    const account = yield* prefetchedOrFetched(undefined, getKolvPlusPointAccount, member.uid);
    if (account) yield* put(createAction('users/updateState')({ kolvPlusPoints: account.total_points }));
  }),

  fetchCarbonAccount: latest(function* ({ prefetch }, { put }) {
    const member = yield* signedInMember();
    if (!member) return;
    const account = yield* prefetchedOrFetched(prefetch, getCarbonAccount, member.uid);
    const carbonInfo = account && parseCarbonAccount(account);
    if (carbonInfo) yield* put(createAction('users/updateState')({ carbonInfo }));
  }),

  fetchPointStatus: latest(function* (_, { put }) {
    yield* put(createAction('users/refreshPointStatus')());
  }),

  refreshPointStatus: latest(function* (_, { put, select }) {
    const member = yield* signedInMember();
    if (!member) return;
    const shownCount = yield* select((state) => state.users.pointStatus.length);
    yield* refresh('PointStatus', shownCount, [getPointStatus, member.uid], ({ data }) =>
      put(createAction('users/updateState')({ pointStatus: data })),
    );
  }),

  fetchAFCConfig: latest(function* ({ prefetch }, { call, put }) {
    let settings = prefetch;
    if (!settings) {
      const response = yield* call(getAFCConfig);
      if (response?.status === 200) settings = response.data;
    }
    if (settings) yield* put(createAction('users/updateState')({ AFCConfig: parseAFCConfig(settings) }));
  }),

  fetchNpsStatus: latest(function* ({ payload }, { call, put }) {
    let afterAction = payload?.afterAction;
    const callAfterAction = ({ popup_status, popup_recycling_status }: NpsStatus = {}) => {
      afterAction?.(popup_status, popup_recycling_status);
      afterAction = undefined;
    };
    // The caller may be waiting to show a reward. It goes on without the rating if the response is slow, or if a newer
    // run cancels this one.
    const timer = setTimeout(callAfterAction, longestRatingWaitMs);
    try {
      const member = yield* signedInMember();
      const response = member && (yield* call(getNpsStatus, member.uid));
      if (isSuccess(response)) {
        yield* put(
          createAction('users/updateState')({
            showRecyclingNpsRating: response.data?.popup_recycling_status ?? false,
            showGroupMissionNpsRating: response.data?.popup_status ?? false,
          }),
        );
      }
      callAfterAction(response?.data || undefined);
    } finally {
      clearTimeout(timer);
      callAfterAction();
    }
  }),

  fetchFirstTryStatus: latest(function* (_, { call, put }) {
    const member = yield* signedInMember();
    if (!member) return;
    const response = yield* call(getFirstTryRecycling, member.uid);
    if (isSuccess(response))
      yield* put(createAction('users/updateState')({ showFirstTryBanner: !response.data?.length }));
  }),

  collectRewards: single(function* (_, { call, put, select }) {
    const uid = yield* select((state) => state.users.userInfo.uid);
    const session = currentSession();
    const outcome = yield* call(changeOnce<RideReward>, {
      id: `ride reward ${uid}`,
      send: collectRewards,
      lookUp: async (tried) =>
        (await getRideRewardsOfTry(uid, tried))?.map(({ rewards }) => ({
          afc_total_points: rewards.points,
          afc_total_carbon_saving: rewards.carbon,
        })),
    });
    // Do this after a refusal too: if the reward was collected on another phone, the app must stop offering it.
    yield* put(createAction('users/fetchPointAccount')());
    yield* put(createAction('users/fetchCarbonAccount')());
    yield* put(createAction('users/fetchKolvPlusPointAccount')());
    yield* put(createAction('users/fetchUserInfo')());
    if (outcome.is !== 'done') {
      showFailure(session);
      return;
    }
    push('CollectRewards', {
      afcTotalPoints: outcome.data?.afc_total_points ?? 0,
      afcTotalCarbonSave: outcome.data?.afc_total_carbon_saving ?? 0,
      showRating: outcome.data?.popup_status ?? false,
    });
  }),
} satisfies Model<'users'>['effects'];
