import type { Middleware } from 'redux';
import { createModelApp, type Action, type RootState } from '@/core/store';
import { models } from '@/shell/models';

/** Starts all models of the app on the real store. An error in an effect fails the running test. */
export const startTestApp = (state: { [N in keyof RootState]?: Partial<RootState[N]> } = {}) => {
  const actions: Action[] = [];
  const recordAction: Middleware = () => (next) => (action) => {
    actions.push(action as Action);
    return next(action);
  };
  const app = createModelApp({
    models,
    initialState: state as Record<string, object>,
    onAction: [recordAction],
    onError: (error) => console.error(error),
  });
  const store = app.getStore();
  return {
    app,
    state: store.getState,
    dispatch: (action: Action): void => void store.dispatch(action),
    /** The types of the actions since the last call. */
    newActions: () => actions.splice(0).map(({ type }) => type),
    actions,
  };
};

// Time passes only when a test calls `wait`. Delays in the app cost no time, and a busy machine makes nothing late.
// `queueMicrotask` stays real, because React renders in microtasks.
beforeEach(() => void jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => void jest.useRealTimers());

/** Lets this time pass. To make a mock response late, let it await `delay` from `app/core/time.ts`. */
export const wait = (ms = 0): Promise<void> => jest.advanceTimersByTimeAsync(ms);

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** An access token like those of the sign-in server, but without a signature. */
export const aToken = (sub: string): string => `${encode({ alg: 'none' })}.${encode({ sub, name: '小明' })}.x`;
