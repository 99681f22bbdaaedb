import type { ApiResponse, ServerResponse } from '@/core/requests';
import { handle, isSuccess, showFailure, type Handler, type Request, type Service } from '@/core/requestStatus';
import { createAction, sagaEffects, type RootState, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import { currentSession, hasSignedOutSince } from '@/core/tokens';

// Lists that load page by page while the member scrolls. A `PagedList` describes a list. `loadFirstPage` and
// `loadNextPage` load it, and keep its flags in the model `pullrefreshandloadmore`. The kit's `RefreshableList` reads
// the flags, for example to show a loading indicator.

const minimumLoadingMs = 1500;

/** The first address in a `Link` header, such as `</campaigns?page=2>; rel="next"`. Empty if there is none. */
export const subHeaderLink = (header?: string | null): string => /<([^>]*)>/.exec(header ?? '')?.[1] ?? '';

const otherPages = /<[^>]*>\s*;\s*rel="?(first|prev|last)/gi;

/**
 * The address of the page after this one. Empty if there is none: an empty page ends the list, whatever its header says.
 */
export const getNextPageLink = ({ data, headers }: ServerResponse): string =>
  data.length ? subHeaderLink(headers?.link?.replace(otherPages, '')) : '';

/**
 * Adds a page to the end of a list, without the rows that the list already has. The server repeats a row on the next
 * page if a new one has been added before it in the meantime.
 */
export const appendPage = <T>(list: readonly T[], page: readonly T[], getId: (item: T) => unknown): T[] => {
  const loadedIds = new Set(list.map(getId));
  return [...list, ...page.filter((item) => !loadedIds.has(getId(item)) && loadedIds.add(getId(item)))];
};

/**
 * Delays a quick response, so that the loading indicator does not just flash. Returns undefined if the member has
 * signed out in the meantime.
 */
export const withMinimumDuration = async <T>(
  minimumMs: number,
  request: () => Promise<ApiResponse<T>>,
): Promise<ApiResponse<T>> => {
  const session = currentSession();
  const startedAt = Date.now();
  const response = await request();
  const rest = minimumMs - (Date.now() - startedAt);
  if (rest > 0) await delay(rest);
  return hasSignedOutSince(session) ? undefined : response;
};

const setFlag = (pageName: string, flag: 'IsRefreshing' | 'IsLoadingMore' | 'HasMoreData', value: boolean) =>
  sagaEffects.put(createAction('pullrefreshandloadmore/updateState')({ [`${pageName}${flag}`]: value }));

export const hasMoreData = (pageName: string, nextLink: string): SagaGenerator<void> =>
  setFlag(pageName, 'HasMoreData', nextLink !== '');

/**
 * One object for each list. A refresh replaces it, so that a page which was requested before can be recognised and
 * dropped. `nextPage` is the request for the next page while it is in flight.
 */
const generations: Record<string, { nextPage?: Promise<ApiResponse> }> = {};

type PageHandler<T> = Handler<[response: ServerResponse<T>, nextLink: string]>;

/**
 * Loads the first page of a list. Call it from a `latest` effect, so that only the newest refresh counts. If it fails,
 * an empty list shows an error page. A list with rows keeps them and shows a toast.
 */
export function* refresh<A extends unknown[], T>(
  pageName: string,
  hasData: unknown,
  request: Request<A, T>,
  onSuccess: PageHandler<T>,
  onFailure?: Handler<[ApiResponse<T>]>,
): SagaGenerator<void> {
  yield* sagaEffects.put(createAction('pullrefreshandloadmore/startRefresh')({ pageName }));
  const session = currentSession();
  const [service, ...args] = request;
  const response = yield* sagaEffects.call(() =>
    withMinimumDuration(minimumLoadingMs, () => service(...(args as unknown as A))),
  );
  if (isSuccess(response)) {
    yield* setFlag(pageName, 'IsRefreshing', false);
    const nextLink = getNextPageLink(response);
    generations[pageName] = {};
    yield* hasMoreData(pageName, nextLink);
    yield* handle(onSuccess, response, nextLink);
    return;
  }
  if (hasData) showFailure(session);
  else yield* sagaEffects.put(createAction('pullrefreshandloadmore/refreshFailed')({ pageName }));
  yield* handle(onFailure, response);
}

/**
 * Calls a service, returns its response after at least `minimumMs`, and clears the list's loading flag. For models that
 * do their own paging.
 */
export function* getDataWithDelay<P, T>(
  service: Service<[P], T>,
  argument: P,
  pageName = '',
  isLoadMore = true,
  minimumMs = 1000,
): SagaGenerator<ApiResponse<T>> {
  const response = yield* sagaEffects.call(() => withMinimumDuration(minimumMs, () => service(argument)));
  if (pageName) yield* setFlag(pageName, isLoadMore ? 'IsLoadingMore' : 'IsRefreshing', false);
  return response as ApiResponse<T>;
}

/** Describes a list that loads page by page. On a screen with tabs, each tab is a list of its own. */
export type PagedList<T, Data = any> = {
  /** The name that `RefreshableList` gets too. It is the prefix of the list's flags: `MessageListIsRefreshing`. */
  pageName: string;
  /** Selects the loaded rows and the address of the next page. */
  select: (state: RootState) => { rows?: readonly T[] | null; nextLink?: string | null };
  /** Requests the page at the address, or the first page without one. */
  fetchPage: (pageLink?: string) => Promise<ApiResponse<Data>>;
  /** Converts a response to rows. */
  parse: (data: Data) => T[];
  getId: (row: T) => unknown;
  /** Stores all rows and the address of the next page, which is empty after the last one. */
  save: (rows: T[], nextLink: string) => SagaGenerator<void>;
  /** Shows a toast if a further page fails to load. */
  showsFailureToast?: boolean;
  /** Requests a failed page again when the member next scrolls to the end. */
  retriesFailedPage?: boolean;
};

/** Loads the first page, when the list opens and at each refresh. */
export function* loadFirstPage<T, Data>({
  pageName,
  select,
  fetchPage,
  parse,
  save,
}: PagedList<T, Data>): SagaGenerator<void> {
  const { rows, nextLink: oldNextLink } = yield* sagaEffects.select(select);
  // After a failed refresh, the old rows stay and can still be continued.
  const keepNextPage = () => (rows?.length ? hasMoreData(pageName, oldNextLink ?? '') : undefined);
  yield* refresh(
    pageName,
    rows?.length,
    [fetchPage],
    ({ data }, nextLink) => save(parse(data), nextLink),
    keepNextPage,
  );
}

/** Loads the next page. If that fails, the list ends there until it is refreshed, unless `retriesFailedPage` is set. */
export function* loadNextPage<T, Data>(list: PagedList<T, Data>): SagaGenerator<void> {
  const { pageName, select, fetchPage, parse, getId, save, showsFailureToast, retriesFailedPage } = list;
  const { nextLink: address } = yield* sagaEffects.select(select);
  if (!address) {
    yield* setFlag(pageName, 'IsLoadingMore', false);
    return;
  }
  const session = currentSession();
  const generation = (generations[pageName] ??= {});
  // If the member scrolls on while the page is still in flight, wait for it instead of requesting it again.
  const fetchOnce = (pageLink: string) =>
    (generation.nextPage ??= fetchPage(pageLink).finally(() => {
      generation.nextPage = undefined;
    }));
  const response = yield* getDataWithDelay(fetchOnce, address, pageName);
  // The list was refreshed in the meantime: after its new first page, this page would leave a gap.
  if (generations[pageName] !== generation) return;
  const { rows } = yield* sagaEffects.select(select);
  const addressAfterFailure = retriesFailedPage ? address : '';
  const nextLink = isSuccess(response) ? getNextPageLink(response) : addressAfterFailure;
  if (isSuccess(response)) yield* save(appendPage(rows ?? [], parse(response.data), getId), nextLink);
  else if (showsFailureToast) showFailure(session);
  yield* hasMoreData(pageName, nextLink);
}
