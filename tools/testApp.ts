import type { Middleware } from 'redux';
import { createModelApp, type Action, type RootState } from '@/core/store';
import { models } from '@/shell/models';

/** The whole app's models on their real store. An error in an effect fails the test that runs by then. */
export const startTestApp = (state: { [N in keyof RootState]?: Partial<RootState[N]> } = {}) => {
  const actions: Action[] = [];
  const note: Middleware = () => (next) => (action) => {
    actions.push(action as Action);
    return next(action);
  };
  const app = createModelApp({
    models,
    initialState: state as Record<string, object>,
    onAction: [note],
    onError: (error) => console.error(error),
  });
  const store = app.getStore();
  return {
    app,
    state: store.getState,
    dispatch: (action: Action): void => void store.dispatch(action),
    /** The names of the actions since the last question. */
    taken: () => actions.splice(0).map(({ type }) => type),
    actions,
  };
};

// Time passes only where a test says so: the app's pauses cost none, and on a busy machine nothing comes late. React draws
// in microtasks, which take no time.
beforeEach(() => void jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => void jest.useRealTimers());

/** Lets so much of it pass. What a test has come late waits by `delay`. */
export const wait = (ms = 0): Promise<void> => jest.advanceTimersByTimeAsync(ms);

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** An access token as the sign-in server makes them. */
export const aToken = (sub: string): string => `${encode({ alg: 'none' })}.${encode({ sub, name: '小明' })}.x`;
