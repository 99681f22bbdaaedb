import {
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
import { changeOnce, isServerDecision } from '@/core/changeOnce';
import { closeLoadingPage, home, navigate, push } from '@/core/navigation';
import { memberId } from '@/core/people';
import { readRecord } from '@/core/records';
import { isSuccess, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, single, type RootState } from '@/core/store';
import { showCautionToast, showCustomToast, showRequestFailureToast } from '@/core/toasts';
import { t, type TextKey } from '@/localisation/i18n';

/** The result of the latest request; "none" if there is nothing to react to. */
type Status = 'none' | 'error' | 'success';
type Id = number | string | null | undefined;

type CommunityState = CommunityTotals & {
  /** The member's community, or one that they have just found by its code. Without an `id` there is none. */
  communityDetail: Partial<CommunityDetail>;
  /** The server's record of the community, which is read again when the language changes. */
  originalCommunity: ServerCommunity;
  /** The state of the request for the overview's data. */
  overviewStatus: RequestStatus;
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

const show = (fields: Partial<CommunityState>) => sagaEffects.put(createAction('community/updateState')(fields));

/** Compares two ids. Those from links are strings, those from the server are numbers. */
const isSameId = (a: Id, b: Id): boolean => a != null && b != null && a !== '' && Number(a) === Number(b);

const shownCommunityId = (state: RootState) => state.community.communityDetail.id;
/** The id of the member's community, from the stored user record. */
const storedCommunityId = (state: RootState) => state.users.userInfo.community;

/**
 * Returns the server's response in an array if the member is in this community, and in this hall if one is given.
 * Otherwise returns an empty array, or undefined if the request fails.
 */
const findJoinedCommunity = async (uid: string, communityId: Id, hall?: string) => {
  const response = await getCustomerCommunity({ uid, isOverview: false });
  if (!isSuccess(response)) return undefined;
  const { community: own } = response.data;
  return isSameId(own?.id, communityId) && (!hall || own?.community_hall === hall) ? [response.data] : [];
};

/** The server's reasons for not sending a reminder, with the texts that explain them. */
const reminderErrors: { [detail: string]: TextKey | undefined } = {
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
    overviewStatus: 'loading',
    detailStatus: 'none',
    joinStatus: 'none',
    updateHallStatus: 'none',
  },
  resetOn: 'users/logoutUser',
  reducers: {
    reloadCommunity: (state) => ({ ...state, communityDetail: parseCommunity(state.originalCommunity) }),
  },
  effects: {
    /** An empty code only cancels the search in flight. */
    getCommunity: latest(function* ({ payload: { communityCode } }, { call }) {
      if (!communityCode || !(yield* memberId())) return;
      const response = yield* call(getCommunity, communityCode);
      const found = isSuccess(response) ? readRecord(response.data.community, parseCommunity) : undefined;
      if (found) yield* show({ communityDetail: found, detailStatus: 'success' });
      else if (isServerDecision(response)) yield* show({ detailStatus: 'error' });
      else {
        // The server has not said that the code is wrong, so do not tell the member so.
        yield* show({ detailStatus: 'none' });
        showRequestFailureToast(response);
      }
    }),

    joinCommunity: single(function* ({ payload }, { call, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownCommunityId);
      const outcome = yield* call(changeOnce<{ community?: ServerCommunity | null }>, {
        id: `community ${uid} ${communityId}`,
        send: () => joinCommunity({ uid, communityId, communityHall: payload?.communityHall ?? '' }),
        lookUp: () => findJoinedCommunity(uid, communityId),
      });
      const joined = outcome.is === 'done' && outcome.data.community;
      if (joined) {
        yield* show({ originalCommunity: joined, communityDetail: parseCommunity(joined), joinStatus: 'success' });
        return;
      }
      if (outcome.response?.data?.detail === 'participants has exceeded the limit') {
        showCautionToast('community_exceed_limit');
        logAlertToast('community_target_exceed_limit');
      } else showCautionToast();
      // If the server has not decided, keep the community, so that the member can try again.
      if (outcome.is === 'failed' || outcome.is === 'unclear') return;
      yield* show({ originalCommunity: {}, communityDetail: {}, joinStatus: 'error' });
    }),

    /** Not `latest`: other effects wait for this one to end, so a newer run must not cancel it. */
    *getCustomerCommunity({ payload }, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { isOverview = false } = payload ?? {};
      const previousId = yield* select(shownCommunityId);
      yield* trackRequest(
        function* (overviewStatus) {
          if (isOverview) yield* show({ overviewStatus });
        },
        function* () {
          const response = yield* call(getCustomerCommunity, { uid, isOverview });
          if (!isSuccess(response)) return false;
          const { community: serverRecord } = response.data;
          const own = readRecord(serverRecord, parseCommunity);
          if (serverRecord && !own) return false;
          // The member has found a community by its code in the meantime. Keep it, so that they can join it.
          if (!own && (yield* select(shownCommunityId)) !== previousId) return true;
          yield* show({ originalCommunity: serverRecord ?? {}, communityDetail: own ?? {} });
          // Read the user record only now, because another response may have changed it in the meantime.
          const userInfo = yield* select((state) => state.users.userInfo);
          yield* put(createAction('users/updateState')({ userInfo: { ...userInfo, community: own?.id ?? null } }));
          if (own && isOverview) yield* show(parseTotals(response.data));
          return true;
        },
      );
    },

    /**
     * Opens a community's page from a shared web link, but only if it is the member's own community. Asks the server
     * only if the stored user record does not name that community.
     */
    goToCommunityOverview: latest(function* ({ payload: { communityId, fromLogin } }, { put, select }) {
      if (!(yield* memberId())) return;
      if (fromLogin) navigate('LoadingPage');
      const isOwn = (state: RootState) => isSameId(communityId, storedCommunityId(state));
      if (!(yield* select(isOwn))) yield* put.resolve(createAction('community/getCustomerCommunity')());
      const isOwnCommunity = yield* select(isOwn);
      if (!closeLoadingPage()) return;
      if (isOwnCommunity) push('CommunityOverview');
      else navigate(home.name, home.params);
    }),

    *deeplinkToCommunity({ payload: { category } }, { put, select }) {
      if (!(yield* memberId())) return;
      const hasUserRecord = yield* select((state) => !!state.users.userInfo.id);
      if (!hasUserRecord) yield* put.resolve(createAction('community/getCustomerCommunity')());
      const hasCommunity = !!(yield* select(storedCommunityId));
      if (!closeLoadingPage()) return;
      if (hasCommunity) push('CommunityOverview', { category });
      else push('JoinCommunity');
    },

    *deeplinkToNewFeedDetail({ payload: { newsFeedId, communityId } }, { select }) {
      if ((yield* memberId()) && isSameId(communityId, yield* select(storedCommunityId))) {
        push('CommunityOverview', {
          deeplinkNewFeedId: newsFeedId,
          fromDeepLink: true,
          deeplinkCommunityId: communityId,
        });
      } else navigate('NewsFeedDetail', { newsFeedId, fromDeepLink: true, communityId });
    },

    remindCommunity: latest(function* (_, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownCommunityId);
      const response = yield* call(remindCommunity, { uid, communityId });
      const errorText = reminderErrors[response?.data?.detail] ?? 'ticket_cannot_process_your_request';
      if (isSuccess(response)) showCustomToast(reminderSent(), t('you_have_sent_the_reminder'));
      else showCustomToast(reminderFailed(), t(errorText));
      yield* put(createAction('community/getCustomerCommunity')());
    }),

    updateCommunityHall: latest(function* ({ payload: { communityHall } }, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownCommunityId);
      const outcome = yield* call(changeOnce<unknown>, {
        id: `hall ${uid} ${communityId} ${communityHall}`,
        send: () => updateCommunityHall({ uid, communityId, communityHall }),
        lookUp: () => findJoinedCommunity(uid, communityId, communityHall),
      });
      const isUpdated = outcome.is === 'done';
      yield* show({ updateHallStatus: isUpdated ? 'success' : 'error' });
      if (isUpdated) showCustomToast(tick(), t('community_update_hall_success'));
      else showCautionToast();
      yield* put(createAction('community/getCustomerCommunity')());
    }),
  },
});
