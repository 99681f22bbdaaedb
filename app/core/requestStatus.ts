import { readRecord } from '@/core/records';
import type { ApiResponse, ServerResponse } from '@/core/requests';
import { sagaEffects, type SagaGenerator } from '@/core/store';
import { showNoInternetToast, showServerErrorToast } from '@/core/toasts';
import { currentSession, hasSignedOutSince } from '@/core/tokens';
import { isOnline } from '@/platform/network';

export type Service<A extends unknown[] = any[], T = any> = (...args: A) => Promise<ApiResponse<T>>;
/** A service and the arguments for its call. */
export type Request<A extends unknown[] = any[], T = any> = readonly [Service<A, T>, ...A];

/** A callback of an effect: a plain function, or a generator, which then runs to its end. */
export type Handler<A extends unknown[]> = (...args: A) => void | SagaGenerator<void>;

export function* handle<A extends unknown[]>(handler: Handler<A> | undefined, ...args: A): SagaGenerator<void> {
  const steps = handler?.(...args);
  if (steps) yield* steps;
}

/** The state of a request: in flight, failed or successful. */
export type RequestStatus = 'loading' | 'loaded' | 'failed';

/**
 * Runs `request` and passes its status to `show`: first 'loading', then 'loaded' if it has returned true, else
 * 'failed'. The second call also comes if the request throws or the effect is cancelled, so that no loading indicator
 * stays for ever.
 */
export const trackRequest = (
  show: (status: RequestStatus) => SagaGenerator<void>,
  request: () => SagaGenerator<boolean>,
): SagaGenerator<void> =>
  // This needs `call`. With `yield*`, a cancelled effect would go on after this generator, because a `yield` in
  // `finally` turns the cancellation into a normal end.
  sagaEffects.call(function* (): SagaGenerator<void> {
    let status: RequestStatus = 'failed';
    yield* show('loading');
    try {
      if (yield* request()) status = 'loaded';
    } finally {
      yield* show(status);
    }
  });

/** The state of a request for a single record, which the server may have deleted: 'notFound'. */
export type RecordStatus = RequestStatus | 'notFound';

type Identified = { id?: number | string | null };
type RecordRequest<A extends unknown[], ServerRecord, T> = {
  /** The request. Its response is the record itself, or a list with only this record. */
  request: Request<A, ServerRecord | ServerRecord[]>;
  /** Converts the server's record to the app's. */
  parse: (record: ServerRecord) => T;
  /** Stores the record. */
  save: (record: T) => SagaGenerator<void>;
  /** Stores the state of the request. */
  show: (status: RecordStatus) => SagaGenerator<void>;
  /** Shows a toast if the request fails. */
  showsFailureToast?: boolean;
};

/** Loads a single record, such as the news that a link opens. An old link may lead to a record that is gone. */
export function* loadRecord<A extends unknown[], ServerRecord extends Identified, T>(
  recordRequest: RecordRequest<A, ServerRecord, T>,
): SagaGenerator<void> {
  const { request, parse, save, show, showsFailureToast } = recordRequest;
  const [service, ...args] = request;
  const session = currentSession();
  let isGone = false;
  yield* trackRequest(
    (status) => show(isGone ? 'notFound' : status),
    function* () {
      const response = (yield* sagaEffects.call(service, ...(args as A))) as ApiResponse<ServerRecord | ServerRecord[]>;
      const record = isSuccess(response) ? ([response.data].flat()[0] as ServerRecord | undefined) : undefined;
      isGone = response?.status === 404 || (isSuccess(response) && !record);
      const parsed = readRecord(record, parse);
      if (parsed) yield* save(parsed);
      else if (showsFailureToast && !isGone) showFailure(session);
      return !!parsed;
    },
  );
}

/** Sets a flag, runs the work and clears the flag again, even after an error. For loading indicators. */
export const withLoadingFlag = (
  setFlag: (isLoading: boolean) => SagaGenerator<void>,
  work: () => SagaGenerator<void>,
): SagaGenerator<void> =>
  trackRequest(
    (status) => setFlag(status === 'loading'),
    function* () {
      yield* work();
      return true;
    },
  );

/** Runs the steps and then calls `callback`, even if they fail or are cancelled by a newer run or a logout. */
export function* withFinally<T>(callback: (() => void) | undefined, steps: SagaGenerator<T>): SagaGenerator<T> {
  try {
    return yield* steps;
  } finally {
    callback?.();
  }
}

export const isSuccess = <T>(response: ApiResponse<T>): response is ServerResponse<T> =>
  !!response && response.status < 300;

/** Shows the toast for a failed request, unless the member who sent it (see `currentSession`) has signed out since. */
export const showFailure = (session: ReturnType<typeof currentSession>): void => {
  if (!hasSignedOutSince(session)) showServerErrorToast();
};

/**
 * Calls the service and passes its response to `onSuccess` or `onFailure`. Shows a toast after a failure, unless
 * `silent` is set. Returns whether the request has succeeded.
 */
export function* apiServerHandle<A extends unknown[], T>(
  [service, ...args]: Request<A, T>,
  onSuccess?: Handler<[ServerResponse<T>]>,
  onFailure?: Handler<[ApiResponse<T>]>,
  silent = false,
): SagaGenerator<boolean> {
  const session = currentSession();
  const response = (yield* sagaEffects.call(service, ...(args as A))) as ApiResponse<T>;
  if (isSuccess(response) && onSuccess) {
    yield* handle(onSuccess, response);
    return true;
  }
  yield* handle(onFailure, response);
  if (!silent) showFailure(session);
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
