import { createElement, type ComponentType } from 'react';
import { Provider, useSelector } from 'react-redux';
import { applyMiddleware, createStore, type Middleware, type Store, type StoreEnhancer } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import * as fx from 'redux-saga/effects';

// The app's store: a thin layer on redux and redux-saga.
//
// A model is one slice of the state, with the reducers and effects for its actions. An effect is a saga that an action
// starts, for example to send a request. Each model adds its types to `RootState` and `Actions` by declaration merging.
// TypeScript then checks every action name, payload and state field in the whole app, and models need not import each
// other.
//
//   declare module '@/core/store' {
//     interface RootState {
//       stamps: { count: number };
//     }
//     interface Actions {
//       'stamps/add': number; // The type of the payload.
//       'stamps/load': undefined;
//     }
//   }
//
//   export const stamps = defineModel('stamps', {
//     state: { count: 0 },
//     reducers: {
//       add: (state, { payload }) => ({ ...state, count: state.count + payload }),
//     },
//     effects: {
//       load: latest(function* (action, { call, put }) {
//         const response = yield* call(getStamps);
//         if (isSuccess(response)) yield* put(createAction('stamps/updateState')({ count: response.data.length }));
//       }),
//     },
//   });
//
//   dispatch(createAction('stamps/add')(1));
//   const count = useStore((state) => state.stamps.count);
//
// `app/shell/models.ts` lists all models.

// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Actions {}
/** The type of an action's `prefetch`, see `createAction`. Actions that are not listed here take none. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Prefetches {}

export type Namespace = keyof RootState & string;
type Merges = { [N in Namespace as `${N}/updateState`]: Partial<RootState[N]> };
export type AllActions = Actions & Merges;
export type ActionType = keyof AllActions & string;

type PrefetchOf<T> = T extends keyof Prefetches ? Prefetches[T] : undefined;

export type Action<P = unknown, D = unknown> = { type: string; payload: P; prefetch?: D };

type Args<P, D> = undefined extends P ? [payload?: P, prefetch?: D] : [payload: P, prefetch?: D];

/**
 * Creates an action: `createAction('stamps/add')(1)`. `prefetch` is data for the action's effect that another response
 * has already brought, so that the effect need not request it.
 */
export const createAction =
  <T extends ActionType>(type: T) =>
  (...[payload, prefetch]: Args<AllActions[T], PrefetchOf<T>>): Action<AllActions[T]> => {
    const action: Action<AllActions[T]> = { type, payload: payload as AllActions[T] };
    if (prefetch !== undefined) action.prefetch = prefetch;
    return action;
  };

/** A generator for `yield*`, which returns a `T`. A plain `yield`, as in other sagas, would return `any`. */
export type SagaGenerator<T> = Generator<unknown, T, any>;
type Result<R> = R extends SagaGenerator<infer T> ? T : Awaited<R>;

/** One run of an effect. It has ended when the effect has finished, failed or been cancelled. */
type Run = { ended: boolean; onEnd?: (() => void)[] };

const end = (run: Run) => {
  run.ended = true;
  run.onEnd?.forEach((resume) => resume());
};
const waitForEnd = (run: Run) => new Promise<void>((resolve) => (run.onEnd ??= []).push(resolve));

function* put(action: Action<any>): SagaGenerator<void> {
  yield fx.put(action);
}

/**
 * The second argument of each effect: redux-saga's effects with typed results. Call them with `yield*`, for example
 * `const response = yield* call(getStamps)`.
 */
export const sagaEffects = {
  /** Calls the function. Waits for its result if that is a promise or a generator. */
  *call<A extends unknown[], R>(work: (...args: A) => R, ...args: A): SagaGenerator<Result<R>> {
    return yield fx.call(work as any, ...(args as any));
  },
  /** Dispatches the action. Its reducer has run by the next line, but its effect may still be running. */
  put: Object.assign(put, {
    /** Dispatches the action and waits until its effect has ended. */
    *resolve(action: Action<any>): SagaGenerator<void> {
      const run: Run | undefined = yield fx.put(action);
      if (run && run.ended === false) yield waitForEnd(run);
    },
  }),
  *select<T>(read: (state: RootState) => T): SagaGenerator<T> {
    return yield fx.select(read as any);
  },
  /**
   * Runs the step, but cancels it when the promise resolves or the action is dispatched. A request that the step has
   * already sent is not aborted.
   */
  *until(end: Promise<unknown> | ActionType, step: SagaGenerator<unknown>): SagaGenerator<void> {
    yield fx.race([step, typeof end === 'string' ? fx.take(end) : end] as any);
  },
  /** Runs the steps in parallel and returns their results in order. */
  *all<S extends readonly SagaGenerator<any>[]>(
    steps: readonly [...S],
  ): SagaGenerator<{ [I in keyof S]: S[I] extends SagaGenerator<infer T> ? T : never }> {
    return yield fx.all(steps as any);
  },
};
export type SagaEffects = typeof sagaEffects;

type Effect<P, D = unknown> = (action: Action<P, D>, effects: SagaEffects) => SagaGenerator<void>;
/** What happens if an action comes while its effect still runs. Without a timing, both runs go on side by side. */
type Timing = 'latest' | 'single';
type TimedEffect<P, D = unknown> = { effect: Effect<P, D>; timing?: Timing; keyOf?: (payload: P) => unknown };
type AnyEffect<P, D> = Effect<P, D> | TimedEffect<P, D>;

/**
 * An effect whose new run cancels the one before, so that a slow, older response cannot replace a newer one. With
 * `keyOf`, it only cancels a run with the same key.
 */
export const latest = <P, D>(effect: Effect<P, D>, keyOf?: (payload: P) => unknown): TimedEffect<P, D> => ({
  effect,
  timing: 'latest',
  keyOf,
});
/** An effect that ignores further actions while it runs, so that a double tap sends only one request. */
export const single = <P, D>(effect: Effect<P, D>): TimedEffect<P, D> => ({ effect, timing: 'single' });

type OwnActions<N extends Namespace> = {
  [T in keyof Actions as T extends `${N}/${infer Name}` ? Name : never]: Actions[T];
};

export type Model<N extends Namespace> = {
  namespace: N;
  state: RootState[N];
  /** Every model also has the reducer `updateState`, which merges the payload into the slice. */
  reducers?: { [K in keyof OwnActions<N>]?: (state: RootState[N], action: Action<OwnActions<N>[K]>) => RootState[N] };
  effects?: { [K in keyof OwnActions<N>]?: AnyEffect<OwnActions<N>[K], PrefetchOf<`${N}/${K}`>> };
  /**
   * An action that resets the slice to its defaults and cancels the model's running effects. For data of the member,
   * this is the logout: `users/logoutUser`.
   */
  resetOn?: ActionType;
  /**
   * Limits `resetOn` to these fields, and lets the effects run on. For models that also hold settings of the phone,
   * which a logout must not change.
   */
  resetFields?: readonly (keyof RootState[N])[];
  /** Called once when the store is created, to add listeners. Listeners report their errors to `onError`. */
  subscriptions?: Record<
    string,
    (app: { dispatch: (action: Action) => void }, onError: (error: unknown) => void) => void
  >;
};
/** A model without its type parameter, for lists of models. */
export type AnyModel = {
  namespace: string;
  state: object;
  reducers?: Record<string, any>;
  effects?: Record<string, any>;
  resetOn?: ActionType;
  resetFields?: readonly PropertyKey[];
  subscriptions?: Record<string, any>;
};

/** Defines a model, as in the example at the top of this file. */
export const defineModel = <N extends Namespace>(namespace: N, model: Omit<Model<N>, 'namespace'>): Model<N> => ({
  namespace,
  ...model,
});

type Options = {
  models: readonly AnyModel[];
  /** Called with each error that an effect does not catch. */
  onError: (error: unknown) => void;
  /** Slices from the phone's storage. Their fields replace the models' defaults. */
  initialState?: Partial<Record<string, object>>;
  /** Redux middleware that runs before the reducers and effects, for example to log each action. */
  onAction?: Middleware[];
};

export type ModelApp = {
  getStore: () => Store<RootState, Action>;
  /** Wraps the root component in redux's `Provider`. */
  start: (root: ComponentType) => ComponentType;
};

let current: Store<RootState, Action> | undefined;

/** The current state, for code outside of components and effects. Components use `useStore`, effects `select`. */
export const readState = (): RootState => {
  if (!current) throw new Error('The store is read before the app has started');
  return current.getState();
};
export const dispatch = (action: Action): void => {
  current?.dispatch(action);
};

/** Dispatches the action. The promise resolves when the action's effect has ended, even if it has failed. */
export const dispatchAndWait = async (action: Action): Promise<void> => {
  const run = current?.dispatch(action) as unknown as Run | undefined;
  if (run?.ended === false) await waitForEnd(run);
};

type Reducer = (slice: any, action: Action) => any;

/**
 * Replaces a slice's defaults with the stored fields. If a default is a list or an object and the stored field is not,
 * the default stays: an older version of the app may have stored something else under that name.
 */
const restored = (defaults: object, stored: object = {}): object => {
  const getShape = (value: unknown) => (Array.isArray(value) ? 'list' : value && typeof value === 'object' && 'record');
  const fits = ([name, value]: [string, unknown]) => {
    const shape = getShape((defaults as Record<string, unknown>)[name]);
    return !shape || shape === getShape(value);
  };
  return { ...defaults, ...Object.fromEntries(Object.entries(stored).filter(fits)) };
};

const merge: Reducer = (slice, { payload }) => ({ ...slice, ...(payload as object) });

/** Creates the store from its models. `readState` and `dispatch` use the store that was created last. */
export function createModelApp({ models, onError, initialState = {}, onAction = [] }: Options): ModelApp {
  // The reducers for each action type. A dispatch looks them up, so it does not get slower with each model.
  const reducers = new Map<string, { namespace: string; reduce: Reducer }[]>();
  const reduceOn = (type: string, namespace: string, reduce: Reducer) =>
    reducers.set(type, [...(reducers.get(type) ?? []), { namespace, reduce }]);
  const starters = new Map<string, (action: Action) => Run | undefined>();
  const defaults: Record<string, unknown> = {};
  const saga = createSagaMiddleware({ onError });

  function* runEffect(effect: Effect<any>, action: Action, run: Run): SagaGenerator<void> {
    try {
      yield* effect(action, sagaEffects);
    } catch (error) {
      onError(error);
    } finally {
      end(run);
    }
  }

  const starter = (effect: Effect<any>, timing?: Timing, keyOf: (payload: any) => unknown = () => undefined) => {
    const newest = new Map<unknown, { task?: Task }>();
    let lastRun: Run | undefined;
    return (action: Action): Run | undefined => {
      if (timing === 'single' && lastRun?.ended === false) return lastRun;
      const run: Run = { ended: false };
      lastRun = run;
      if (timing !== 'latest') {
        saga.run(runEffect, effect, action, run);
        return run;
      }
      const key = keyOf(action.payload);
      newest.get(key)?.task?.cancel();
      const thisRun: { task?: Task } = {};
      newest.set(key, thisRun);
      const task = saga.run(runEffect, effect, action, run);
      // If the effect has dispatched its own action at once, a newer run has started already: cancel this one.
      if (newest.get(key) === thisRun) thisRun.task = task;
      else task.cancel();
      return run;
    };
  };

  for (const { namespace, state, reducers: modelReducers = {}, effects = {}, resetOn, resetFields } of models) {
    defaults[namespace] = restored(state, initialState[namespace]);
    if (resetOn) {
      const initialFields = resetFields && Object.fromEntries(resetFields.map((name) => [name, state[name as never]]));
      reduceOn(resetOn, namespace, (slice) => (initialFields ? { ...slice, ...initialFields } : state));
    }
    for (const [name, reduce] of Object.entries({ updateState: merge, ...modelReducers })) {
      reduceOn(`${namespace}/${name}`, namespace, reduce);
    }
    for (const [name, entry] of Object.entries(effects) as [string, Effect<any> | TimedEffect<any>][]) {
      const { effect, timing, keyOf }: TimedEffect<any> = typeof entry === 'function' ? { effect: entry } : entry;
      const isCancelledOnReset = resetOn && !resetFields;
      const cancellable: Effect<any> = isCancelledOnReset
        ? (...args) => sagaEffects.until(resetOn, effect(...args))
        : effect;
      starters.set(`${namespace}/${name}`, starter(cancellable, timing, keyOf));
    }
  }

  const reduceRoot = (state: any = defaults, action: any): any => {
    let next = state;
    for (const { namespace, reduce } of reducers.get(action.type) ?? []) {
      const slice = reduce(next[namespace], action);
      if (slice !== next[namespace]) next = { ...next, [namespace]: slice };
    }
    return next;
  };

  // The reducers run first, so that an effect sees the state that its own action has changed. `dispatch` returns the
  // effect's run instead of the action: `dispatchAndWait` and `put.resolve` wait for its end.
  const startEffects: Middleware = () => (next) => (action: any) => {
    const result = next(action);
    const start = starters.get(action.type);
    return start ? start(action) : result;
  };

  const store = createStore(
    reduceRoot,
    applyMiddleware(...onAction, startEffects, saga) as StoreEnhancer,
  ) as unknown as Store<RootState, Action>;
  current = store;

  for (const { subscriptions = {} } of models) {
    for (const subscribe of Object.values(subscriptions)) subscribe({ dispatch: store.dispatch }, onError);
  }

  return {
    getStore: () => store,
    start: (root) =>
      function StoredRoot() {
        // eslint-disable-next-line react/no-children-prop
        return createElement(Provider, { store, children: createElement(root) });
      },
  };
}

/**
 * Reads a part of the state. The component re-renders when that part changes. A selector that creates a new object or
 * list each time would re-render it after every action: pass `shallowEqual` as `isEqual` then.
 */
export const useStore = useSelector as <T>(read: (state: RootState) => T, isEqual?: (a: T, b: T) => boolean) => T;
