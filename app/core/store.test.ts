import { withLoadingFlag } from '@/core/requestStatus';
import { type Action, createAction, createModelApp, defineModel, latest, type SagaEffects, single } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    garden: { plants: string[]; log: string[] };
  }
  interface Actions {
    'garden/grow': string;
    'garden/water': { afterAction?: () => void } | undefined;
    'garden/slow': { name: string; ms: number };
    'garden/newest': { name: string; ms: number };
    'garden/waitForSlow': { name: string; ms: number };
    'garden/fail': undefined;
    'garden/prune': undefined;
  }
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const advance = (ms: number) => jest.advanceTimersByTimeAsync(ms);

const model = defineModel('garden', {
  state: { plants: [], log: [] },
  reducers: { grow: (state, { payload }) => ({ ...state, plants: [...state.plants, payload] }) },
  effects: {
    *water({ payload }, { put, select }) {
      yield* put(createAction('garden/grow')('fern'));
      const plants = yield* select((state) => state.garden.plants);
      yield* put(createAction('garden/updateState')({ log: [`saw ${plants.length}`] }));
      payload?.afterAction?.();
    },
    *slow({ payload }, { call, put }) {
      yield* call(wait, payload.ms);
      yield* put(createAction('garden/grow')(payload.name));
    },
    newest: latest(function* ({ payload }, { call, put }) {
      const show = (isLoading: boolean) => put(createAction('garden/updateState')({ log: isLoading ? ['waits'] : [] }));
      yield* withLoadingFlag(show, () => call(wait, payload.ms));
      yield* put(createAction('garden/grow')(payload.name));
    }),
    *waitForSlow({ payload }, { put, all, call }) {
      yield* put.resolve(createAction('garden/slow')(payload));
      const [a, b] = yield* all([call(wait, 1), call(() => 'both')]);
      yield* put(createAction('garden/updateState')({ log: [`${a} ${b}`] }));
    },

    *fail() {
      throw new Error('frost');
    },
    prune: single(function* (_, { call, put }) {
      yield* call(wait, 5);
      yield* put(createAction('garden/grow')('bonsai'));
    }),
  },
});

const fail = (error: unknown) => {
  throw error;
};

const startStore = () => {
  const errors: unknown[] = [];
  const store = createModelApp({ models: [model], onError: (error) => errors.push(error) }).getStore();
  return { errors, garden: () => store.getState().garden, dispatch: (action: Action) => store.dispatch(action) };
};

test('put runs the reducer before the effect goes on', () => {
  const { garden, dispatch } = startStore();
  const afterAction = jest.fn();
  dispatch(createAction('garden/water')({ afterAction }));
  expect(garden()).toEqual({ plants: ['fern'], log: ['saw 1'] });
  expect(afterAction).toHaveBeenCalledTimes(1);
});

test('an effect runs once for each action, and a `latest` effect cancels its older run', async () => {
  const { garden, dispatch } = startStore();
  dispatch(createAction('garden/slow')({ name: 'a', ms: 20 }));
  dispatch(createAction('garden/slow')({ name: 'b', ms: 5 }));
  dispatch(createAction('garden/newest')({ name: 'old', ms: 5 }));
  dispatch(createAction('garden/newest')({ name: 'new', ms: 10 }));
  await advance(50);
  expect(garden().plants).toEqual(['b', 'new', 'a']);
});

test('a `single` effect ignores actions while it runs, and accepts them again afterwards', async () => {
  const { garden, dispatch } = startStore();
  for (const ms of [0, 20, 20]) {
    await advance(ms);
    dispatch(createAction('garden/prune')());
    dispatch(createAction('garden/prune')());
  }
  expect(garden().plants).toEqual(['bonsai', 'bonsai']);
});

test('put.resolve waits for the effect of its action', async () => {
  const { garden, dispatch } = startStore();
  dispatch(createAction('garden/waitForSlow')({ name: 'moss', ms: 10 }));
  expect(garden().plants).toEqual([]);
  await advance(40);
  expect(garden()).toEqual({ plants: ['moss'], log: ['undefined both'] });
});

test('an error ends only the effect that throws it, and is reported once', async () => {
  const { errors, garden, dispatch } = startStore();
  dispatch(createAction('garden/slow')({ name: 'ivy', ms: 5 }));
  dispatch(createAction('garden/fail')());
  await advance(20);
  expect(errors).toEqual([new Error('frost')]);
  expect(garden().plants).toEqual(['ivy']);
});

// The first action has a reducer, the second one only an effect.
test.each([createAction('garden/grow')('elm'), createAction('garden/prune')()])(
  '$type as the `resetOn` action resets a slice, or only its `resetFields`',
  async (action) => {
    const slice = (namespace: string) => ({
      namespace,
      state: { tools: 0, place: '' },
      resetOn: action.type as 'garden/grow',
      effects: {
        *buy(_: Action, { call, put }: SagaEffects) {
          yield* call(wait, 5);
          yield* put({ type: `${namespace}/updateState`, payload: { tools: 9 } });
        },
      },
    });
    const initialSlice = { tools: 5, place: 'north' };
    const store = createModelApp({
      models: [model, slice('shed'), { ...slice('yard'), resetFields: ['tools'] }],
      initialState: { shed: initialSlice, yard: initialSlice },
      onError: fail,
    }).getStore();
    store.dispatch({ type: 'shed/buy', payload: undefined });
    store.dispatch({ type: 'yard/buy', payload: undefined });
    store.dispatch(action);
    expect(store.getState()).toMatchObject({
      garden: { plants: action.payload ? ['elm'] : [] },
      shed: { tools: 0, place: '' },
      yard: { tools: 0, place: 'north' },
    });
    await advance(10);
    // The reset has cancelled the effect of the first model; with `resetFields` the effect runs on.
    expect(store.getState()).toMatchObject({ shed: { tools: 0 }, yard: { tools: 9 } });
  },
);

test('TypeScript rejects a wrong action type, payload or field', () => {
  // @ts-expect-error a misspelt action
  createAction('garden/grwo');
  // @ts-expect-error a wrong payload
  createAction('garden/grow')(7);
  // @ts-expect-error an action that is not in `Prefetches`
  createAction('garden/grow')('elm', ['elm']);
  // @ts-expect-error a field that the slice does not have
  createAction('garden/updateState')({ plant: [] });
});
