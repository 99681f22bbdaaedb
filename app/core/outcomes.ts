import { readRecord } from '@/core/records';
import type { ApiResponse, Reply } from '@/core/requests';
import { operations, type Step } from '@/core/store';
import { showNoInternetToast, showServerErrorToast } from '@/core/toasts';
import { currentSession, isOver } from '@/core/tokens';
import { isOnline } from '@/platform/network';

export type Service<A extends unknown[] = any[], T = any> = (...args: A) => Promise<ApiResponse<T>>;
/** A service with the arguments to call it with. */
export type Request<A extends unknown[] = any[], T = any> = readonly [Service<A, T>, ...A];

/** A handler may be a plain function or a routine of steps, which runs to its end. */
export type Handler<A extends unknown[]> = (...args: A) => void | Step<void>;

export function* handle<A extends unknown[]>(handler: Handler<A> | undefined, ...args: A): Step<void> {
  const steps = handler?.(...args);
  if (steps) yield* steps;
}

/** How a question to the server stands. */
export type Phase = 'awaited' | 'missing' | 'given';

/**
 * Shows that a question is awaited, then how it has ended: also when reading the answer throws, or the run is cancelled.
 * It runs by `call`, not by `yield*`: there a cancelled caller would go on behind it, once `finally` is done.
 */
export const tellPhase = (show: (phase: Phase) => Step<void>, ask: () => Step<boolean>): Step<void> =>
  operations.call(function* (): Step<void> {
    let phase: Phase = 'missing';
    yield* show('awaited');
    try {
      if (yield* ask()) phase = 'given';
    } finally {
      yield* show(phase);
    }
  });

/** What was asked for may also be there no more. */
export type Finding = Phase | 'gone';

type Identified = { id?: number | string | null };
type Question<A extends unknown[], Sent, T> = {
  /** The server gives it by itself, or as a list of one. */
  ask: Request<A, Sent | Sent[]>;
  read: (sent: Sent) => T;
  keep: (found: T) => Step<void>;
  show: (finding: Finding) => Step<void>;
  isFailureTold?: boolean;
};

/** Asks for one thing, to which an old link may lead. */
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

/** For a plain flag, which is up for as long as the work goes on, however that ends. */
export const raiseWhile = (raise: (isUp: boolean) => Step<void>, work: () => Step<void>): Step<void> =>
  tellPhase(
    (phase) => raise(phase === 'awaited'),
    function* () {
      yield* work();
      return true;
    },
  );

/** Runs the steps and then `goOn`, also when they fail or are cancelled by a newer run or a sign-out. */
export function* endWith<T>(goOn: (() => void) | undefined, steps: Step<T>): Step<T> {
  try {
    return yield* steps;
  } finally {
    goOn?.();
  }
}

export const isSuccess = <T>(reply: ApiResponse<T>): reply is Reply<T> => !!reply && reply.status < 300;

/** Says that a request has failed, unless the member who asked has signed out since. */
export const showFailure = (asked: ReturnType<typeof currentSession>): void => {
  if (!isOver(asked)) showServerErrorToast();
};

/**
 * Calls the service and hands its reply on; a failure shows the server-error toast unless told to be silent. Says
 * whether an answer has come.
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

export const networkAvailable = async (silent = false): Promise<boolean> => {
  const online = await isOnline();
  if (!online && !silent) showNoInternetToast();
  return online;
};

/** The state of a list page as to network and data; each value maps back to its name. */
export enum NetWorkAndDataState {
  noNetWorkWithNoData = 0,
  noNetWorkWithData = 1,
  netWorkWithData = 2,
  netWorkWithNoData = 3,
}

export const checkCurrentDataAndNetWorkState = async (isEmpty: boolean): Promise<NetWorkAndDataState> => {
  // A member who still sees the list is told why it is old; an empty page says so itself.
  const online = await networkAvailable(isEmpty);
  if (online) return isEmpty ? NetWorkAndDataState.netWorkWithNoData : NetWorkAndDataState.netWorkWithData;
  return isEmpty ? NetWorkAndDataState.noNetWorkWithNoData : NetWorkAndDataState.noNetWorkWithData;
};

export const checkNetWorkAndShowMessage = async (): Promise<void> => {
  await networkAvailable();
};
