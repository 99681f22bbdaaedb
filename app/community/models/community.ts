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
import { changeOnce, isAnswer } from '@/core/lostAnswers';
import { endWaiting, home, navigate, push } from '@/core/navigation';
import { isSuccess, tellPhase, type Phase } from '@/core/outcomes';
import { memberId } from '@/core/people';
import { readRecord } from '@/core/records';
import { createAction, defineModel, latest, operations, single, type RootState } from '@/core/store';
import { showCautionToast, showCustomToast, showLostToast } from '@/core/toasts';
import { t, type TextKey } from '@/localisation/i18n';

/** The answer that a screen waits for; the screen puts it back to "none". */
type Status = 'none' | 'error' | 'success';
type Id = number | string | null | undefined;

type CommunityState = CommunityTotals & {
  /** The member's community, or the one that a code has found. Its `id` is missing when there is none. */
  communityDetail: Partial<CommunityDetail>;
  /** The server's record of it, for another language. */
  originalCommunity: ServerCommunity;
  /** How the question for what the overview shows stands. */
  overviewAnswer: Phase;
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

/** The ids of links are texts. */
const isSame = (a: Id, b: Id): boolean => a != null && b != null && a !== '' && Number(a) === Number(b);

const shownId = (state: RootState) => state.community.communityDetail.id;
/** Of the member's community, as last heard. */
const recordedId = (state: RootState) => state.users.userInfo.community;

/** The member's community, once it is this one, with this hall where one is named. */
const lookForJoined = async (uid: string, communityId: Id, hall?: string) => {
  const reply = await getCustomerCommunity({ uid, isOverview: false });
  if (!isSuccess(reply)) return undefined;
  const { community: own } = reply.data;
  return isSame(own?.id, communityId) && (!hall || own?.community_hall === hall) ? [reply.data] : [];
};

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
    overviewAnswer: 'awaited',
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
      const found = isSuccess(reply) ? readRecord(reply.data.community, parseCommunity) : undefined;
      if (found) yield* show({ communityDetail: found, detailStatus: 'success' });
      else if (isAnswer(reply)) yield* show({ detailStatus: 'error' });
      else {
        // Nothing is wrong with the code, as far as anybody knows.
        yield* show({ detailStatus: 'none' });
        showLostToast(reply);
      }
    }),

    joinCommunity: single(function* ({ payload }, { call, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const communityId = yield* select(shownId);
      const outcome = yield* call(changeOnce<{ community?: ServerCommunity | null }>, {
        what: `community ${uid} ${communityId}`,
        send: () => joinCommunity({ uid, communityId, communityHall: payload?.communityHall ?? '' }),
        look: () => lookForJoined(uid, communityId),
      });
      const joined = outcome.is === 'done' && outcome.data.community;
      if (joined) {
        yield* show({ originalCommunity: joined, communityDetail: parseCommunity(joined), joinStatus: 'success' });
        return;
      }
      if (outcome.reply?.data?.detail === 'participants has exceeded the limit') {
        showCautionToast('community_exceed_limit');
        logAlertToast('community_target_exceed_limit');
      } else showCautionToast();
      // Without the server's word the member's choices stay, for another try.
      if (outcome.is === 'failed' || outcome.is === 'unclear') return;
      yield* show({ originalCommunity: {}, communityDetail: {}, joinStatus: 'error' });
    }),

    /** Each run counts, for others wait for its end. */
    *getCustomerCommunity({ payload }, { call, put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { isOverview = false } = payload ?? {};
      const before = yield* select(shownId);
      yield* tellPhase(
        function* (overviewAnswer) {
          if (isOverview) yield* show({ overviewAnswer });
        },
        function* () {
          const reply = yield* call(getCustomerCommunity, { uid, isOverview });
          if (!isSuccess(reply)) return false;
          const { community: sent } = reply.data;
          const own = readRecord(sent, parseCommunity);
          if (sent && !own) return false;
          // A code has found a community meanwhile: it stays, for the member to join it.
          if (!own && (yield* select(shownId)) !== before) return true;
          yield* show({ originalCommunity: sent ?? {}, communityDetail: own ?? {} });
          // Other answers may have changed the record meanwhile.
          const userInfo = yield* select((state) => state.users.userInfo);
          yield* put(createAction('users/updateState')({ userInfo: { ...userInfo, community: own?.id ?? null } }));
          if (own && isOverview) yield* show(parseTotals(reply.data));
          return true;
        },
      );
    },

    /**
     * A shared web link opens the page of the member's own community, and nobody else's. The server is asked only where
     * the phone does not know that it is the member's.
     */
    goToCommunityOverview: latest(function* ({ payload: { communityId, fromLogin } }, { put, select }) {
      if (!(yield* memberId())) return;
      if (fromLogin) navigate('LoadingPage');
      const isOwn = (state: RootState) => isSame(communityId, recordedId(state));
      if (!(yield* select(isOwn))) yield* put.resolve(createAction('community/getCustomerCommunity')());
      const isMember = yield* select(isOwn);
      if (!endWaiting()) return;
      if (isMember) push('CommunityOverview');
      else navigate(home.name, home.params);
    }),

    *deeplinkToCommunity({ payload: { category } }, { put, select }) {
      if (!(yield* memberId())) return;
      const isRecordKnown = yield* select((state) => !!state.users.userInfo.id);
      if (!isRecordKnown) yield* put.resolve(createAction('community/getCustomerCommunity')());
      const isMember = !!(yield* select(recordedId));
      if (!endWaiting()) return;
      if (isMember) push('CommunityOverview', { category });
      else push('JoinCommunity');
    },

    *deeplinkToNewFeedDetail({ payload: { newsFeedId, communityId } }, { select }) {
      if ((yield* memberId()) && isSame(communityId, yield* select(recordedId))) {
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
      const outcome = yield* call(changeOnce<unknown>, {
        what: `hall ${uid} ${communityId} ${communityHall}`,
        send: () => updateCommunityHall({ uid, communityId, communityHall }),
        look: () => lookForJoined(uid, communityId, communityHall),
      });
      const isUpdated = outcome.is === 'done';
      yield* show({ updateHallStatus: isUpdated ? 'success' : 'error' });
      if (isUpdated) showCustomToast(tick(), t('community_update_hall_success'));
      else showCautionToast();
      yield* put(createAction('community/getCustomerCommunity')());
    }),
  },
});
