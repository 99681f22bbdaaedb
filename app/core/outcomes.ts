import { readRecord } from '@/core/records';
import type { ApiResponse, Reply } from '@/core/requests';
import { operations, type Step } from '@/core/store';
import { showNoInternetToast, showServerErrorToast } from '@/core/toasts';
import { currentSession, isOver } from '@/core/tokens';
import { isOnline } from '@/platform/network';

export type Service<A extends unknown[] = any[], T = any> = (...args: A) => Promise<ApiResponse<T>>;
/** A service and the arguments for its call. */
export type Request<A extends unknown[] = any[], T = any> = readonly [Service<A, T>, ...A];

/** A callback of an effect: a plain function, or a generator, which then runs to its end. */
export type Handler<A extends unknown[]> = (...args: A) => void | Step<void>;

export function* handle<A extends unknown[]>(handler: Handler<A> | undefined, ...args: A): Step<void> {
  const steps = handler?.(...args);
  if (steps) yield* steps;
}

/** The state of a request: in flight, failed or successful. */
export type Phase = 'awaited' | 'missing' | 'given';

/**
 * Runs `ask` and passes its state to `show`: first 'awaited', then 'given' if `ask` has returned true, else 'missing'.
 * The second call also comes if `ask` throws or the effect is cancelled, so that no loading indicator stays for ever.
 */
export const tellPhase = (show: (phase: Phase) => Step<void>, ask: () => Step<boolean>): Step<void> =>
  // This needs `call`. With `yield*`, a cancelled effect would go on after this generator, because a `yield` in
  // `finally` turns the cancellation into a normal end.
  operations.call(function* (): Step<void> {
    let phase: Phase = 'missing';
    yield* show('awaited');
    try {
      if (yield* ask()) phase = 'given';
    } finally {
      yield* show(phase);
    }
  });

/** The state of a request for a single record, which the server may have deleted: 'gone'. */
export type Finding = Phase | 'gone';

type Identified = { id?: number | string | null };
type Question<A extends unknown[], Sent, T> = {
  /** The request. Its response is the record itself, or a list with only this record. */
  ask: Request<A, Sent | Sent[]>;
  /** Converts the server's record to the app's. */
  read: (sent: Sent) => T;
  /** Stores the record. */
  keep: (found: T) => Step<void>;
  /** Stores the state of the request. */
  show: (finding: Finding) => Step<void>;
  /** Shows a toast if the request fails. */
  isFailureTold?: boolean;
};

/** Loads a single record, such as the news that a link opens. An old link may lead to a record that is gone. */
export function* findOne<A extends unknown[], Sent extends Identified, T>(question: Question<A, Sent, T>): Step<void> {
  const { ask, read, keep, show, isFailureTold } = question;
  const [service, ...args] = ask;
  const asked = currentSession();
  let isGone = false;
  yield* tellPhase(
    (phase) => show(isGone ? 'gone' : phase),
    function* () {
      const reply = (yield* operations.call(service, ...(args as A))) as ApiResponse<Sent | Sent[]>;
      const sent = isSuccess(reply) ? ([reply.data].flat()[0] as Sent | undefined) : undefined;
      isGone = reply?.status === 404 || (isSuccess(reply) && !sent);
      const found = readRecord(sent, read);
      if (found) yield* keep(found);
      else if (isFailureTold && !isGone) showFailure(asked);
      return !!found;
    },
  );
}

/** Sets a flag, runs the work and clears the flag again, even after an error. For loading indicators. */
export const raiseWhile = (raise: (isUp: boolean) => Step<void>, work: () => Step<void>): Step<void> =>
  tellPhase(
    (phase) => raise(phase === 'awaited'),
    function* () {
      yield* work();
      return true;
    },
  );

/** Runs the steps and then calls `goOn`, even if they fail or are cancelled by a newer run or a logout. */
export function* endWith<T>(goOn: (() => void) | undefined, steps: Step<T>): Step<T> {
  try {
    return yield* steps;
  } finally {
    goOn?.();
  }
}

export const isSuccess = <T>(reply: ApiResponse<T>): reply is Reply<T> => !!reply && reply.status < 300;

/** Shows the toast for a failed request, unless the member who sent it (see `currentSession`) has signed out since. */
export const showFailure = (asked: ReturnType<typeof currentSession>): void => {
  if (!isOver(asked)) showServerErrorToast();
};

/**
 * Calls the service and passes its response to `onSuccess` or `onFailure`. Shows a toast after a failure, unless
 * `silent` is set. Returns whether the request has succeeded.
 */
export function* apiServerHandle<A extends unknown[], T>(
  [service, ...args]: Request<A, T>,
  onSuccess?: Handler<[Reply<T>]>,
  onFailure?: Handler<[ApiResponse<T>]>,
  silent = false,
): Step<boolean> {
  const asked = currentSession();
  const reply = (yield* operations.call(service, ...(args as A))) as ApiResponse<T>;
  if (isSuccess(reply) && onSuccess) {
    yield* handle(onSuccess, reply);
    return true;
  }
  yield* handle(onFailure, reply);
  if (!silent) showFailure(asked);
  return false;
}

/** Whether the phone is online. If not, a toast says so, unless `silent` is set. */
export const networkAvailable = async (silent = false): Promise<boolean> => {
  const online = await isOnline();
  if (!online && !silent) showNoInternetToast();
  return online;
};

/** Whether the phone is online, and whether a list page has data to show. */
export enum NetWorkAndDataState {
  noNetWorkWithNoData = 0,
  noNetWorkWithData = 1,
  netWorkWithData = 2,
  netWorkWithNoData = 3,
}

export const checkCurrentDataAndNetWorkState = async (isEmpty: boolean): Promise<NetWorkAndDataState> => {
  // Offline, an empty page shows the problem itself. A list with old rows needs a toast.
  const online = await networkAvailable(isEmpty);
  if (online) return isEmpty ? NetWorkAndDataState.netWorkWithNoData : NetWorkAndDataState.netWorkWithData;
  return isEmpty ? NetWorkAndDataState.noNetWorkWithNoData : NetWorkAndDataState.noNetWorkWithData;
};

export const checkNetWorkAndShowMessage = async (): Promise<void> => {
  await networkAvailable();
};
