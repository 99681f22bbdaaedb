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

/** In small steps: on a busy machine, what the app waits for is late as well. */
export const wait = async (ms = 0): Promise<void> => {
  for (let passed = 0; passed <= ms; passed += 1) await new Promise((resolve) => setTimeout(resolve, 1));
};

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** An access token as the sign-in server makes them. */
export const aToken = (sub: string): string => `${encode({ alg: 'none' })}.${encode({ sub, name: '小明' })}.x`;
