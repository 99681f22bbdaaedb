import { applyMiddleware, combineReducers, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { createModelApp, type AnyModel } from '../app/core/store.ts';
import { fiveRuns, type Measurement } from './figures.ts';

// Compares the model runtime (`app/core/store.ts`) with plain redux and redux-saga stores of the same size.

const models = Array.from({ length: 37 }, (_, i) => `model${i}`);
const names = ['one', 'two', 'three', 'four', 'five', 'six'];
const typesOf = (kind: string) => models.flatMap((model) => names.map((name) => `${model}/${kind}-${name}`));

type Slice = { count: number };
type State = Record<string, Slice>;
const initialSlice: Slice = { count: 0 };
const add = (slice: Slice, { payload }: { payload: number }) => ({ ...slice, count: slice.count + payload });
const double = async (value: number) => value * 2;

const throwOn = (error: unknown) => {
  throw error;
};

const modelStore = () => {
  const createModel = (namespace: string): AnyModel => ({
    namespace,
    state: initialSlice,
    reducers: Object.fromEntries(names.map((name) => [`add-${name}`, add])),
    effects: Object.fromEntries(
      names.map((name) => [
        `run-${name}`,
        function* ({ payload }: any, { call, put, select }: any) {
          const count = yield* select((state: State) => state[namespace].count);
          const value = yield* call(double, payload);
          yield* put({ type: `${namespace}/add-${name}`, payload: value - count });
        },
      ]),
    ),
  });
  return createModelApp({ models: models.map(createModel), onError: throwOn }).getStore();
};

const plainReducer = () =>
  combineReducers(
    Object.fromEntries(
      models.map((model) => {
        const actionTypes = new Set(names.map((name) => `${model}/add-${name}`));
        return [
          model,
          (slice = initialSlice, action: any) => (actionTypes.has(action.type) ? add(slice, action) : slice),
        ];
      }),
    ),
  );

const plainSaga = () => {
  const saga = createSagaMiddleware({ onError: throwOn });
  const store = createStore(plainReducer(), applyMiddleware(saga));
  const watch = (model: string, name: string) =>
    takeEvery(`${model}/run-${name}`, function* ({ payload }: any): Generator<any, void, any> {
      const count = yield select((state) => state[model].count);
      const value = yield call(double, payload);
      yield put({ type: `${model}/add-${name}`, payload: value - count });
    });
  saga.run(function* () {
    yield all(models.flatMap((model) => names.map((name) => watch(model, name))));
  });
  return store;
};

type Store = { dispatch: (action: any) => unknown; getState: () => any };

/** Milliseconds for a number of dispatches, including their effects. */
const time = async (store: Store, kind: 'add' | 'run', times: number): Promise<number> => {
  const actions = typesOf(kind).map((type) => ({ type, payload: 1 }));
  const startedAt = performance.now();
  for (let i = 0; i < times; i++) {
    store.dispatch(actions[i % actions.length]);
    // Each effect awaits a promise. This pause lets the pending effects finish.
    if (kind === 'run' && i % 100 === 99) await new Promise(setImmediate);
  }
  return performance.now() - startedAt;
};

const compare = async (createOwn: () => Store, createPlain: () => Store, kind: 'add' | 'run', times: number) => {
  const [own, plain] = [createOwn(), createPlain()];
  // One run without measuring, because the JavaScript engine optimises code that runs often.
  await time(own, kind, times);
  await time(plain, kind, times);
  return fiveRuns(async () => (await time(own, kind, times)) / (await time(plain, kind, times)));
};

export const measureRuntime = async (): Promise<Measurement[]> => [
  {
    what: 'dispatch to a reducer, 37 models, relative to plain redux',
    runs: await compare(modelStore, () => createStore(plainReducer()), 'add', 200_000),
    limit: 1.5,
    unit: 'times',
  },
  {
    what: 'run of an effect, 37 models, relative to plain redux-saga',
    runs: await compare(modelStore, plainSaga, 'run', 20_000),
    limit: 1.5,
    unit: 'times',
  },
];
