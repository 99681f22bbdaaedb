import {
  getMsUntilNextTransition,
  getServerOffsetMs,
  parseFeatureStatesResponse,
  TRANSITION_REFETCH_BUFFER_MS,
  type Features,
} from '@/core/features';
import { createAction, defineModel, latest } from '@/core/store';
import { delay } from '@/core/time';
import { getFeatureStates } from '@/shell/services';

declare module '@/core/store' {
  interface RootState {
    featureStates: {
      features: Features;
      serverTime: string | null;
      /** The server's clock minus the phone's. */
      serverOffsetMs: number;
      fetchedAt: number | null;
    };
  }
  interface Actions {
    'featureStates/fetchFeatureStates': undefined;
  }
}

const longestSleepMs = 60_000;

export const featureStates = defineModel('featureStates', {
  state: { features: {}, serverTime: null, serverOffsetMs: 0, fetchedAt: null },
  effects: {
    fetchFeatureStates: latest(function* (_, { call, put, select }) {
      const response = yield* call(getFeatureStates);
      const parsed = response?.status === 200 ? parseFeatureStatesResponse(response.data) : undefined;
      if (parsed) {
        const fetchedAt = Date.now();
        const serverOffsetMs = getServerOffsetMs(parsed.serverTime, fetchedAt);
        yield* put(createAction('featureStates/updateState')({ ...parsed, serverOffsetMs, fetchedAt }));
      }
      // Even if this request has failed, wait for the next change that an earlier response has announced.
      const { features, serverOffsetMs } = yield* select((state) => state.featureStates);
      const waitMs = getMsUntilNextTransition(features, serverOffsetMs);
      if (waitMs === undefined) return;
      const target = Date.now() + waitMs + TRANSITION_REFETCH_BUFFER_MS;
      // Waits in short steps, because a phone stops timers in the background and its clock may change.
      for (let left = target - Date.now(); left > 0; left = target - Date.now()) {
        yield* call(delay, Math.min(left, longestSleepMs));
      }
      yield* put(createAction('featureStates/fetchFeatureStates')());
    }),
  },
});
