import { closeLoadingPage, navigate, push } from '@/core/navigation';
import { isSuccess } from '@/core/requestStatus';
import { createAction, defineModel, latest, single } from '@/core/store';
import { delay } from '@/core/time';
import { showRequestFailureToast, showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import {
  getScrollToIndex,
  parseLifetimePoints,
  parseProgressive,
  partToInviteTo,
  type Profile,
  type ServerLifetimePoints,
  type ServerProfile,
} from '@/onboarding/records/profile';
import { getLifetimePoints, updateProgressive } from '@/onboarding/services';

export type ProgressiveState = Profile & {
  /** The member is to be invited to the questionnaire. `isPartTwo` says to which part. */
  showOpenProfilingPopup: boolean;
  isPartTwo: boolean;
  /** The page at which the questionnaire resumes. */
  shouldScrollToIndex: number | null;
};

declare module '@/core/store' {
  interface RootState {
    /** The questionnaire about the member, which has two parts. */
    progressive: ProgressiveState;
  }
  interface Actions {
    /** Decides at the start of the app whether to invite the member to the questionnaire. */
    'progressive/startUp': undefined;
    /**
     * Saves the given answers, if there are any, and loads the whole record. `fromProfiling` also finds the page at
     * which the questionnaire resumes. A failure shows a toast only if there is a `successAction`.
     */
    'progressive/updateProgressiveData':
      | (Partial<Omit<ServerProfile, 'part2_complete'>> & { fromProfiling?: boolean; successAction?: () => void })
      | undefined;
    /** Opens a part of the questionnaire from a link. If the member has already answered it, a toast says so. */
    'progressive/openPart': { isPartTwo: boolean };
    'progressive/getLifetimePointsData': undefined;
  }
  interface Prefetches {
    'progressive/getLifetimePointsData': ServerLifetimePoints;
  }
}

const state: ProgressiveState = {
  ...parseProgressive(null),
  partOneComplete: null,
  partOneLifetimePoints: null,
  partTwoLifetimePoints: null,
  showOpenProfilingPopup: false,
  isPartTwo: false,
  shouldScrollToIndex: null,
};

const update = createAction('progressive/updateState');

/** How long the invitation waits for the points that each part requires, which another request loads. */
const pointsWaitMs = 20_000;
const pauseMs = 250;

export const progressive = defineModel('progressive', {
  state,
  resetOn: 'users/logoutUser',
  effects: {
    *updateProgressiveData({ payload }, { call, put, select }) {
      const { isLogin, userInfo } = yield* select(({ users }) => users);
      if (!isLogin) return;
      const { successAction, ...params } = payload ?? {};
      const response = yield* call(updateProgressive, { uid: userInfo.uid, params });
      if (!isSuccess(response)) {
        if (successAction) showRequestFailureToast(response);
        return;
      }
      const shouldScrollToIndex = params.fromProfiling ? getScrollToIndex(response.data) : null;
      yield* put(update({ ...parseProgressive(response.data), shouldScrollToIndex }));
      successAction?.();
    },

    openPart: single(function* ({ payload: { isPartTwo } }, { put, select }) {
      const loadAnswers = createAction('progressive/updateProgressiveData')({ show_dot: false, fromProfiling: true });
      if ((yield* select(({ progressive: profile }) => profile.partOneComplete)) === null) {
        // The link has started the app, so the answers have not loaded yet.
        navigate('LoadingPage');
        yield* put.resolve(loadAnswers);
        if (!closeLoadingPage()) return;
      } else yield* put(loadAnswers);
      const { partOneComplete, partTwoComplete } = yield* select((all) => all.progressive);
      if (isPartTwo ? partTwoComplete : partOneComplete) showSimpleToast(t('progressive.has_completed_progressive'));
      else push('Profilling', { isPartTwo });
    }),

    getLifetimePointsData: latest(function* ({ prefetch }, { call, put, select }) {
      if (!(yield* select(({ users }) => users.isLogin))) return;
      if (prefetch) {
        yield* put(update(parseLifetimePoints(prefetch)));
        return;
      }
      const response = yield* call(getLifetimePoints);
      if (isSuccess(response)) yield* put(update(parseLifetimePoints(response.data)));
    }),

    *startUp(_, { call, put, select }) {
      const { isLogin, userInfo } = yield* select(({ users }) => users);
      if (!isLogin) return;
      yield* put.resolve(createAction('progressive/updateProgressiveData')());
      for (let waited = 0; waited < pointsWaitMs; waited += pauseMs) {
        const { partOneLifetimePoints, partTwoLifetimePoints } = yield* select((all) => all.progressive);
        if (partOneLifetimePoints || partTwoLifetimePoints) break;
        yield* call(delay, pauseMs);
      }
      const { users, progressive: profile } = yield* select((all) => all);
      if (!users.isLogin || users.userInfo.uid !== userInfo.uid) return;
      const part = partToInviteTo(profile, users);
      if (part) yield* put(update({ showOpenProfilingPopup: true, isPartTwo: part === 2 }));
    },
  },
});
