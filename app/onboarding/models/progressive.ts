import { endWaiting, navigate, push } from '@/core/navigation';
import { isSuccess } from '@/core/outcomes';
import { createAction, defineModel, latest, single } from '@/core/store';
import { delay } from '@/core/time';
import { showLostToast, showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import {
  getScrollToIndex,
  parseLifetimePoints,
  parseProgressive,
  partToInviteTo,
  type Profile,
  type ServerProfile,
} from '@/onboarding/records/profile';
import { getLifetimePoints, updateProgressive } from '@/onboarding/services';

export type ProgressiveState = Profile & {
  /** An invitation is due, and for which part. */
  showOpenProfilingPopup: boolean;
  isPartTwo: boolean;
  /** The page on which the questions go on. */
  shouldScrollToIndex: number | null;
};

declare module '@/core/store' {
  interface RootState {
    /** The questions about the member, in two parts. */
    progressive: ProgressiveState;
  }
  interface Actions {
    /** Decides, once in a run, whether to invite the member. */
    'progressive/startUp': undefined;
    /**
     * Without answers it reads them. `fromProfiling` also finds where the questions go on. Whoever waits for
     * `successAction` is told of a failure.
     */
    'progressive/updateProgressiveData':
      | (Partial<Omit<ServerProfile, 'part2_complete'>> & { fromProfiling?: boolean; successAction?: () => void })
      | undefined;
    /** For links, which may lead to a part that the member has answered already. */
    'progressive/openPart': { isPartTwo: boolean };
    'progressive/getLifetimePointsData': undefined;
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

/** How long the invitation waits for the member's points, which another request brings. */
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
      const reply = yield* call(updateProgressive, { uid: userInfo.uid, params });
      if (!isSuccess(reply)) {
        if (successAction) showLostToast(reply);
        return;
      }
      const shouldScrollToIndex = params.fromProfiling ? getScrollToIndex(reply.data) : null;
      yield* put(update({ ...parseProgressive(reply.data), shouldScrollToIndex }));
      successAction?.();
    },

    openPart: single(function* ({ payload: { isPartTwo } }, { put, select }) {
      const read = createAction('progressive/updateProgressiveData')({ show_dot: false, fromProfiling: true });
      if ((yield* select(({ progressive: profile }) => profile.partOneComplete)) === null) {
        // A link that starts the app comes before the answers.
        navigate('LoadingPage');
        yield* put.resolve(read);
        if (!endWaiting()) return;
      } else yield* put(read);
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
      const reply = yield* call(getLifetimePoints);
      if (isSuccess(reply)) yield* put(update(parseLifetimePoints(reply.data)));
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
