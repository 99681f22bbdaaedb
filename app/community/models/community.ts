import {
  ownId,
  parseCommunity,
  parseTotals,
  type CommunityDetail,
  type CommunityTotals,
  type ServerCommunity,
} from '@/community/records/community';
import {
  getCommunity,
  getCustomerCommunity,
  joinCommunity,
  remindCommunity,
  updateCommunityHall,
} from '@/community/services';
import { logAlertToast } from '@/core/analytics';
import { navigate, navReplace, push } from '@/core/navigation';
import { isSuccess } from '@/core/outcomes';
import { createAction, defineModel, latest, operations, type RootState, type Step } from '@/core/store';
import { showCautionToast, showCustomToast } from '@/core/toasts';
import { t, type TextKey } from '@/localisation/i18n';

/** The answer that a screen waits for; the screen puts it back to "none". */
type Status = 'none' | 'error' | 'success';
type Id = number | string | null | undefined;

type CommunityState = CommunityTotals & {
  /** The member's community, or the one that a code has found. Its `id` is missing when there is none. */
  communityDetail: Partial<CommunityDetail>;
  /** The server's record of it, for another language. */
  originalCommunity: ServerCommunity;
  /** What the overview shows has been asked for, and did not come. */
  hasOverviewFailed: boolean;
  detailStatus: Status;
  joinStatus: Status;
  updateHallStatus: Status;
};

declare module '@/core/store' {
  interface RootState {
    community: CommunityState;
  }
  interface Actions {
    'community/getCommunity': { communityCode: string };
    'community/joinCommunity': { communityHall?: string } | undefined;
    'community/getCustomerCommunity': { isOverview?: boolean } | undefined;
    'community/goToCommunityOverview': { communityId: number | string; fromLogin?: boolean };
    'community/deeplinkToCommunity': { category?: string | null };
    'community/deeplinkToNewFeedDetail': { newsFeedId: number | string; communityId?: number | string | null };
    'community/remindCommunity': undefined;
    'community/updateCommunityHall': { communityHall: string };
    'community/reloadCommunity': undefined;
  }
}

const show = (fields: Partial<CommunityState>) => operations.put(createAction('community/updateState')(fields));

function* memberId(): Step<string | null | undefined> {
  const { isLogin, userInfo } = yield* operations.select((state) => state.users);
  return isLogin ? userInfo.uid : undefined;
}

/** The ids of links are texts. */
const isSame = (a: Id, b: Id): boolean => a != null && b != null && a !== '' && Number(a) === Number(b);

const shownId = (state: RootState) => state.community.communityDetail.id;

/** What the overview shows. */
function* loadOverview(): Step<void> {
  yield* operations.put.resolve(createAction('community/getCustomerCommunity')({ isOverview: true }));
  yield* operations.put.resolve(createAction('newsFeedModel/getNewsFeedList')());
}

const refusals: { [detail: string]: TextKey | undefined } = {
  'user has already sent reminder to the community': 'oops_you_have_sent_the_reminder',
  'reminder already sent in 7 days': 'another_have_sent_the_reminder',
};

const reminderSent = (): number => require('@assets/images/community/reminderSent.png');
const reminderFailed = (): number => require('@assets/images/community/reminderFailed.png');
const tick = (): number => require('@assets/images/toast/tick.png');

export const community = defineModel('community', {
  state: {
    ...parseTotals({}),
    totalGreenMeals: null,
    communityDetail: {},
    originalCommunity: {},
    hasOverviewFailed: false,
    detailStatus: 'none',
    joinStatus: 'none',
    updateHallStatus: 'none',
  },
  resetOn: 'users/logoutUser',
  reducers: {
    reloadCommunity: (state) => ({ ...state, communityDetail: parseCommunity(state.originalCommunity) }),
  },
  effects: {
    /** Without a code it only ends the search under way. */
    getCommunity: latest(function* ({ payload: { communityCode } }, { call }) {
      if (!communityCode || !(yield* memberId())) return;
      const reply = yield* call(getCommunity, communityCode);
      const found = isSuccess(reply) ? reply.data.community : undefined;
      if (found) yield* show({ communityDetail: parseCommunity(found), detailStatus: 'success' });
      else yield* show({ detailStatus: 'error' });
    }),

    joinCommunity: latest(function* ({ payload }, { call, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownId);
      const reply = yield* call(joinCommunity, { uid, communityId, communityHall: payload?.communityHall ?? '' });
      const refusal = reply?.data?.detail;
      const joined = isSuccess(reply) ? reply.data.community : undefined;
      if (joined) {
        yield* show({ originalCommunity: joined, communityDetail: parseCommunity(joined), joinStatus: 'success' });
        return;
      }
      if (refusal === 'participants has exceeded the limit') {
        showCautionToast('community_exceed_limit');
        logAlertToast('community_target_exceed_limit');
      } else showCautionToast();
      yield* show({ originalCommunity: {}, communityDetail: {}, joinStatus: 'error' });
    }),

    *getCustomerCommunity({ payload }, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { isOverview = false } = payload ?? {};
      if (isOverview) yield* show({ hasOverviewFailed: false });
      const before = yield* select(shownId);
      const reply = yield* call(getCustomerCommunity, { uid, isOverview });
      const own = isSuccess(reply) ? reply.data.community : undefined;
      if (isOverview && !own) yield* show({ hasOverviewFailed: true });
      if (!isSuccess(reply)) return;
      // A code has found a community meanwhile: it stays, for the member to join it.
      if (!own && (yield* select(shownId)) !== before) return;
      yield* show({ originalCommunity: own ?? {}, communityDetail: own ? parseCommunity(own) : {} });
      // Other answers may have changed the record meanwhile.
      const userInfo = yield* select((state) => state.users.userInfo);
      yield* put(createAction('users/updateState')({ userInfo: { ...userInfo, community: own?.id ?? null } }));
      if (own && isOverview) yield* show(parseTotals(reply.data));
    },

    /** A shared web link opens the page of the member's own community, and nobody else's. */
    goToCommunityOverview: latest(function* ({ payload: { communityId, fromLogin } }, { put, select }) {
      if (!(yield* memberId())) return;
      yield* put.resolve(createAction('community/getCustomerCommunity')());
      if (!isSame(communityId, yield* select(ownId))) {
        navigate('MainNavigator', { screen: 'TramexHomeContainer' });
        return;
      }
      yield* put(createAction('community/getCustomerCommunity')({ isOverview: true }));
      yield* put(createAction('newsFeedModel/getNewsFeedList')());
      if (fromLogin) navigate('CommunityOverview');
      else navReplace('CommunityOverview');
    }),

    /** The waiting page that the link has opened gives way in every case. */
    deeplinkToCommunity: latest(function* ({ payload: { category } }, { select }) {
      if (!(yield* memberId())) return;
      const recorded = (state: RootState) => state.users.userInfo.community;
      if (yield* select(recorded)) yield* loadOverview();
      if (yield* select(recorded)) navReplace('CommunityOverview', { category });
      else navReplace('JoinCommunity');
    }),

    deeplinkToNewFeedDetail: latest(function* ({ payload: { newsFeedId, communityId } }, { select }) {
      const { isLogin, userInfo } = yield* select((state) => state.users);
      if (!isLogin || !isSame(communityId, userInfo.community)) {
        navigate('NewsFeedDetail', { newsFeedId, fromDeepLink: true, communityId });
        return;
      }
      yield* loadOverview();
      push('CommunityOverview', {
        deeplinkNewFeedId: newsFeedId,
        fromDeepLink: true,
        deeplinkCommunityId: communityId,
      });
    }),

    remindCommunity: latest(function* (_, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownId);
      const reply = yield* call(remindCommunity, { uid, communityId });
      const refusal = refusals[reply?.data?.detail] ?? 'ticket_cannot_process_your_request';
      if (isSuccess(reply)) showCustomToast(reminderSent(), t('you_have_sent_the_reminder'));
      else showCustomToast(reminderFailed(), t(refusal));
      yield* put(createAction('community/getCustomerCommunity')());
    }),

    updateCommunityHall: latest(function* ({ payload: { communityHall } }, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownId);
      const isUpdated = isSuccess(yield* call(updateCommunityHall, { uid, communityId, communityHall }));
      yield* show({ updateHallStatus: isUpdated ? 'success' : 'error' });
      if (isUpdated) showCustomToast(tick(), t('community_update_hall_success'));
      else showCautionToast();
      yield* put(createAction('community/getCustomerCommunity')());
    }),
  },
});
