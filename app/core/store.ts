import { createElement, type ComponentType } from 'react';
import { Provider, useSelector } from 'react-redux';
import { applyMiddleware, createStore, type Middleware, type Store, type StoreEnhancer } from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import * as fx from 'redux-saga/effects';

// The model runtime. Each model adds its slice to `RootState` and its actions to `Actions`; from these
// two open types every action name, payload and state field is checked anywhere, without an import
// between models.

// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Actions {}

export type Namespace = keyof RootState & string;
type Merges = { [N in Namespace as `${N}/updateState`]: Partial<RootState[N]> };
export type AllActions = Actions & Merges;
export type ActionType = keyof AllActions & string;

export type Action<P = unknown> = { type: string; payload: P; prefetch?: any };

type Args<P> = undefined extends P ? [payload?: P, prefetch?: unknown] : [payload: P, prefetch?: unknown];

/** The one way to build an action. `prefetch` is data that a bundle reply already holds. */
export const createAction =
  <T extends ActionType>(type: T) =>
  (...[payload, prefetch]: Args<AllActions[T]>): Action<AllActions[T]> => {
    const action: Action<AllActions[T]> = { type, payload: payload as AllActions[T] };
    if (prefetch !== undefined) action.prefetch = prefetch;
    return action;
  };

/** What `yield*` gives back, typed. */
export type Step<T> = Generator<unknown, T, any>;
type Result<R> = R extends Step<infer T> ? T : Awaited<R>;

/** A started effect run. It ends when the effect has finished, failed or was replaced by a newer run. */
type Run = { ended: boolean; onEnd?: (() => void)[] };

const end = (run: Run) => {
  run.ended = true;
  run.onEnd?.forEach((resume) => resume());
};
const ended = (run: Run) => new Promise<void>((resolve) => (run.onEnd ??= []).push(resolve));

function* put(action: Action<any>): Step<void> {
  yield fx.put(action);
}

/** The steps of an effect. Each is used with `yield*`, which gives its result with its type. */
export const operations = {
  *call<A extends unknown[], R>(work: (...args: A) => R, ...args: A): Step<Result<R>> {
    return yield fx.call(work as any, ...(args as any));
  },
  /** Goes on at once; a reducer that the action names has been applied by then. */
  put: Object.assign(put, {
    /** Waits until the effect that the action starts has ended. */
    *resolve(action: Action<any>): Step<void> {
      const run: Run | undefined = yield fx.put(action);
      if (run && run.ended === false) yield ended(run);
    },
  }),
  *select<T>(read: (state: RootState) => T): Step<T> {
    return yield fx.select(read as any);
  },
  /** Waits for the step no longer than for the promise or the action. A request that the step has begun goes on. */
  *until(end: Promise<unknown> | ActionType, step: Step<unknown>): Step<void> {
    yield fx.race([step, typeof end === 'string' ? fx.take(end) : end] as any);
  },
  /** Runs the steps together and gives their results in order. */
  *all<S extends readonly Step<any>[]>(
    steps: readonly [...S],
  ): Step<{ [I in keyof S]: S[I] extends Step<infer T> ? T : never }> {
    return yield fx.all(steps as any);
  },
};
export type Operations = typeof operations;

type Effect<P> = (action: Action<P>, operations: Operations) => Step<void>;
type Timing = 'latest' | 'single';
type TimedEffect<P> = { effect: Effect<P>; timing?: Timing; keyOf?: (payload: P) => unknown };

/** A newer run ends the one under way, of the same key where there is one. Without a timing an effect runs each time. */
export const latest = <P>(effect: Effect<P>, keyOf?: (payload: P) => unknown): TimedEffect<P> => ({
  effect,
  timing: 'latest',
  keyOf,
});
/** An action that comes while a run is under way is dropped: a second press asks for nothing more. */
export const single = <P>(effect: Effect<P>): TimedEffect<P> => ({ effect, timing: 'single' });

type OwnActions<N extends Namespace> = {
  [T in keyof Actions as T extends `${N}/${infer Name}` ? Name : never]: Actions[T];
};

export type Model<N extends Namespace> = {
  namespace: N;
  state: RootState[N];
  /** `updateState`, which merges the payload into the slice, is there already. */
  reducers?: { [K in keyof OwnActions<N>]?: (state: RootState[N], action: Action<OwnActions<N>[K]>) => RootState[N] };
  effects?: { [K in keyof OwnActions<N>]?: Effect<OwnActions<N>[K]> | TimedEffect<OwnActions<N>[K]> };
  /**
   * Another model's action that puts the slice back to its defaults, and ends what the model has under way: a logout,
   * for what is the member's.
   */
  resetOn?: ActionType;
  /** Only these fields go back, and what is under way goes on: the rest of the model is the phone's. */
  resetFields?: readonly (keyof RootState[N])[];
  /** Run once when the store starts; what they throw goes to the error handler. */
  subscriptions?: Record<
    string,
    (app: { dispatch: (action: Action) => void }, onError: (error: unknown) => void) => void
  >;
};
/** A model among others, its types set aside. */
export type AnyModel = {
  namespace: string;
  state: object;
  reducers?: Record<string, any>;
  effects?: Record<string, any>;
  resetOn?: ActionType;
  resetFields?: readonly PropertyKey[];
  subscriptions?: Record<string, any>;
};

export const defineModel = <N extends Namespace>(namespace: N, model: Omit<Model<N>, 'namespace'>): Model<N> => ({
  namespace,
  ...model,
});

type Options = {
  models: readonly AnyModel[];
  /** Called with each exception that ends an effect run. */
  onError: (error: unknown) => void;
  /** Stored slices, laid over the models' defaults. */
  initialState?: Partial<Record<string, object>>;
  onAction?: Middleware[];
};

export type ModelApp = {
  getStore: () => Store<RootState, Action>;
  /** The component that draws `root` with the store within reach. */
  start: (root: ComponentType) => ComponentType;
};

let current: Store<RootState, Action> | undefined;

/** For listeners, flows and links: the running app's state as it is now. */
export const readState = (): RootState => {
  if (!current) throw new Error('The store is read before the app has started');
  return current.getState();
};
export const dispatch = (action: Action): void => {
  current?.dispatch(action);
};

/** As `dispatch`, and tells when the effect that the action starts has ended. */
export const finished = async (action: Action): Promise<void> => {
  const run = current?.dispatch(action) as unknown as Run | undefined;
  if (run?.ended === false) await ended(run);
};

type Reducer = (slice: any, action: Action) => any;

/** Stored fields over a slice's defaults. One that a damaged or older entry holds in another shape is left out. */
const restored = (defaults: object, stored: object = {}): object => {
  const isShape = (value: unknown) => (Array.isArray(value) ? 'list' : value && typeof value === 'object' && 'record');
  const fits = ([name, value]: [string, unknown]) => {
    const shape = isShape((defaults as Record<string, unknown>)[name]);
    return !shape || shape === isShape(value);
  };
  return { ...defaults, ...Object.fromEntries(Object.entries(stored).filter(fits)) };
};

const merge: Reducer = (slice, { payload }) => ({ ...slice, ...(payload as object) });

export function createModelApp({ models, onError, initialState = {}, onAction = [] }: Options): ModelApp {
  // Found by the action's whole name, so that a dispatch costs the same however many models there are.
  const reducers = new Map<string, { namespace: string; reduce: Reducer }[]>();
  const reduceOn = (type: string, namespace: string, reduce: Reducer) =>
    reducers.set(type, [...(reducers.get(type) ?? []), { namespace, reduce }]);
  const starters = new Map<string, (action: Action) => Run | undefined>();
  const defaults: Record<string, unknown> = {};
  const saga = createSagaMiddleware({ onError });

  function* perform(effect: Effect<any>, action: Action, run: Run): Step<void> {
    try {
      yield* effect(action, operations);
    } catch (error) {
      onError(error);
    } finally {
      end(run);
    }
  }

  const starter = (effect: Effect<any>, timing?: Timing, keyOf: (payload: any) => unknown = () => undefined) => {
    const newest = new Map<unknown, { task?: Task }>();
    let underWay: Run | undefined;
    return (action: Action): Run | undefined => {
      if (timing === 'single' && underWay?.ended === false) return underWay;
      const run: Run = { ended: false };
      underWay = run;
      if (timing !== 'latest') {
        saga.run(perform, effect, action, run);
        return run;
      }
      const key = keyOf(action.payload);
      newest.get(key)?.task?.cancel();
      const mine: { task?: Task } = {};
      newest.set(key, mine);
      const task = saga.run(perform, effect, action, run);
      // An effect may put its own action before it first waits: then that newer run is already under way.
      if (newest.get(key) === mine) mine.task = task;
      else task.cancel();
      return run;
    };
  };

  for (const { namespace, state, reducers: own = {}, effects = {}, resetOn, resetFields } of models) {
    defaults[namespace] = restored(state, initialState[namespace]);
    if (resetOn) {
      const anew = resetFields && Object.fromEntries(resetFields.map((name) => [name, state[name as never]]));
      reduceOn(resetOn, namespace, (slice) => (anew ? { ...slice, ...anew } : state));
    }
    for (const [name, reduce] of Object.entries({ updateState: merge, ...own })) {
      reduceOn(`${namespace}/${name}`, namespace, reduce);
    }
    for (const [name, entry] of Object.entries(effects) as [string, Effect<any> | TimedEffect<any>][]) {
      const { effect, timing, keyOf }: TimedEffect<any> = typeof entry === 'function' ? { effect: entry } : entry;
      const endsToo = resetOn && !resetFields;
      const whole: Effect<any> = endsToo ? (...all) => operations.until(resetOn, effect(...all)) : effect;
      starters.set(`${namespace}/${name}`, starter(whole, timing, keyOf));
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

  // Reducers first, as everywhere: an effect that reads the state sees what its own action changed.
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

/** Reads the piece of the state that a component draws. Give back the same object for the same state. */
export const useStore = useSelector as <T>(read: (state: RootState) => T, isEqual?: (a: T, b: T) => boolean) => T;
