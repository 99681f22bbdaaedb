import { handle, isSuccess, showFailure, type Handler, type Request, type Service } from '@/core/outcomes';
import type { ApiResponse, Reply } from '@/core/requests';
import { createAction, operations, type RootState, type Step } from '@/core/store';
import { delay } from '@/core/time';
import { currentSession, isOver } from '@/core/tokens';

const pageMinimumMs = 1500;

/** The next page's address: what stands between the first "<" and ">" of a `link` header. */
export const subHeaderLink = (header?: string | null): string => /<([^>]*)>/.exec(header ?? '')?.[1] ?? '';

/** The list with the new page behind it; what is there already is dropped, so that no row shows twice. */
export const appendPage = <T>(list: readonly T[], page: readonly T[], idOf: (item: T) => unknown): T[] => {
  const known = new Set(list.map(idOf));
  return [...list, ...page.filter((item) => !known.has(idOf(item)) && known.add(idOf(item)))];
};

/** Holds a quick answer back for a while, so that a loading state can be seen. After a logout there is no answer. */
export const answerAfter = async <T>(
  minimumMs: number,
  ask: () => Promise<ApiResponse<T>>,
): Promise<ApiResponse<T>> => {
  const asked = currentSession();
  const startedAt = Date.now();
  const reply = await ask();
  const rest = minimumMs - (Date.now() - startedAt);
  if (rest > 0) await delay(rest);
  return isOver(asked) ? undefined : reply;
};

const setFlag = (pageName: string, flag: 'IsRefreshing' | 'IsLoadingMore' | 'HasMoreData', value: boolean) =>
  operations.put(createAction('pullrefreshandloadmore/updateState')({ [`${pageName}${flag}`]: value }));

export const hasMoreData = (pageName: string, nextLink: string): Step<void> =>
  setFlag(pageName, 'HasMoreData', nextLink !== '');

/** Each list since its first page has come, with its next page while that is on its way. */
const openings: Record<string, { nextPage?: Promise<ApiResponse> }> = {};

type PageHandler<T> = Handler<[reply: Reply<T>, nextLink: string]>;

/**
 * Loads a list's first page; call it from an effect of which the latest run counts. A failure shows in the empty list
 * itself, or as a toast over the rows that are there.
 */
export function* refresh<A extends unknown[], T>(
  pageName: string,
  hasData: unknown,
  request: Request<A, T>,
  onSuccess: PageHandler<T>,
  onFailure?: Handler<[ApiResponse<T>]>,
): Step<void> {
  yield* operations.put(createAction('pullrefreshandloadmore/startRefresh')({ pageName }));
  const asked = currentSession();
  const [service, ...args] = request;
  const reply = yield* operations.call(() => answerAfter(pageMinimumMs, () => service(...(args as unknown as A))));
  if (isSuccess(reply)) {
    yield* setFlag(pageName, 'IsRefreshing', false);
    const nextLink = subHeaderLink(reply.headers?.link);
    openings[pageName] = {};
    yield* hasMoreData(pageName, nextLink);
    yield* handle(onSuccess, reply, nextLink);
    return;
  }
  if (hasData) showFailure(asked);
  else yield* operations.put(createAction('pullrefreshandloadmore/refreshFailed')({ pageName }));
  yield* handle(onFailure, reply);
}

/** For models that page by themselves: the reply, at least `minimumMs` after the call began. */
export function* getDataWithDelay<P, T>(
  service: Service<[P], T>,
  argument: P,
  pageName = '',
  isLoadMore = true,
  minimumMs = 1000,
): Step<ApiResponse<T>> {
  const reply = yield* operations.call(() => answerAfter(minimumMs, () => service(argument)));
  if (pageName) yield* setFlag(pageName, isLoadMore ? 'IsLoadingMore' : 'IsRefreshing', false);
  return reply as ApiResponse<T>;
}

/** A list that grows page by page; each tab of a page with tabs is one of its own. */
export type PagedList<T, Sent = any> = {
  /** The prefix of its flags, by which the kit's list knows it. */
  pageName: string;
  held: (state: RootState) => { rows?: readonly T[] | null; nextLink?: string | null };
  /** Asks for the first page, or for the one at the address. */
  ask: (pageLink?: string) => Promise<ApiResponse<Sent>>;
  read: (data: Sent) => T[];
  idOf: (row: T) => unknown;
  /** Stores all rows and the address of the page behind them, empty at the end. */
  keep: (rows: T[], nextLink: string) => Step<void>;
  /** Tells the member when a next page fails. */
  isFailureTold?: boolean;
  /** Asks for a page that failed once more when the member comes to the end again. */
  isTriedAgain?: boolean;
};

/** For the opening of a list and each refresh. */
export function* loadFirstPage<T, Sent>({ pageName, held, ask, read, keep }: PagedList<T, Sent>): Step<void> {
  const { rows, nextLink: heldLink } = yield* operations.select(held);
  // A list that could not be refreshed still goes on after its last row.
  const goOn = () => (rows?.length ? hasMoreData(pageName, heldLink ?? '') : undefined);
  yield* refresh(pageName, rows?.length, [ask], ({ data }, nextLink) => keep(read(data), nextLink), goOn);
}

/** A failure ends the list until its next refresh, unless it is tried again. */
export function* loadNextPage<T, Sent>(list: PagedList<T, Sent>): Step<void> {
  const { pageName, held, ask, read, idOf, keep, isFailureTold, isTriedAgain } = list;
  const { nextLink: address } = yield* operations.select(held);
  if (!address) {
    yield* setFlag(pageName, 'IsLoadingMore', false);
    return;
  }
  const asked = currentSession();
  const opening = (openings[pageName] ??= {});
  // Who scrolls on while a page is slow waits for it, and does not start it anew.
  const askOnce = (pageLink: string) =>
    (opening.nextPage ??= ask(pageLink).finally(() => {
      opening.nextPage = undefined;
    }));
  const reply = yield* getDataWithDelay(askOnce, address, pageName);
  // The list has begun anew meanwhile: this page would leave a gap before it.
  if (openings[pageName] !== opening) return;
  const { rows } = yield* operations.select(held);
  const addressAfterFailure = isTriedAgain ? address : '';
  const nextLink = isSuccess(reply) ? subHeaderLink(reply.headers?.link) : addressAfterFailure;
  if (isSuccess(reply)) yield* keep(appendPage(rows ?? [], read(reply.data), idOf), nextLink);
  else if (isFailureTold) showFailure(asked);
  yield* hasMoreData(pageName, nextLink);
}
