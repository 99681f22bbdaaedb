import { handle, isSuccess, showFailure, type Handler, type Request, type Service } from '@/core/outcomes';
import type { ApiResponse, Reply } from '@/core/requests';
import { createAction, operations, type Step } from '@/core/store';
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

type PageHandler<T> = Handler<[reply: Reply<T>, nextLink: string]>;

function* finishPage<T>(
  pageName: string,
  flag: 'IsRefreshing' | 'IsLoadingMore',
  reply: Reply<T>,
  onSuccess: PageHandler<T>,
): Step<void> {
  yield* setFlag(pageName, flag, false);
  const nextLink = subHeaderLink(reply.headers?.link);
  yield* hasMoreData(pageName, nextLink);
  yield* handle(onSuccess, reply, nextLink);
}

const askPage = <A extends unknown[], T>([service, ...args]: Request<A, T>) =>
  operations.call(() => answerAfter(pageMinimumMs, () => service(...(args as unknown as A)))) as Step<ApiResponse<T>>;

/** Loads a list's first page. A failure shows in the empty list itself, or as a toast over the rows that are there. */
export function* refresh<A extends unknown[], T>(
  pageName: string,
  hasData: unknown,
  request: Request<A, T>,
  onSuccess: PageHandler<T>,
  onFailure?: Handler<[ApiResponse<T>]>,
): Step<void> {
  yield* operations.put(createAction('pullrefreshandloadmore/startRefresh')({ pageName }));
  const asked = currentSession();
  const reply = yield* askPage(request);
  if (isSuccess(reply)) {
    yield* finishPage(pageName, 'IsRefreshing', reply, onSuccess);
    return;
  }
  if (hasData) showFailure(asked);
  else yield* operations.put(createAction('pullrefreshandloadmore/refreshFailed')({ pageName }));
  yield* handle(onFailure, reply);
}

/** Loads a list's next page. */
export function* loadmore<A extends unknown[], T>(
  pageName: string,
  request: Request<A, T>,
  onSuccess: PageHandler<T>,
): Step<void> {
  const asked = currentSession();
  const reply = yield* askPage(request);
  if (isSuccess(reply)) yield* finishPage(pageName, 'IsLoadingMore', reply, onSuccess);
  else showFailure(asked);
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
