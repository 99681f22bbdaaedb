import { hearServerTime } from '@/core/serverClock';
import { baseAPIinstance, baseRefreshToken, currentSession, defaultTimeout, isOver, type Answer } from '@/core/tokens';
import type { HttpRequest } from '@/platform/http';

/** `config.url` is the link as it was asked for: one of a batch tells its reply by it. */
export type Reply<T = any> = Answer<T> & { config: { url: string } };
/** A reply of any status, or nothing when there was no answer. */
export type ApiResponse<T = any> = Reply<T> | undefined;

type Header = Record<string, string>;
/** `null` is an address that could not be built, see `path`: the request fails without being sent. */
type Address = { link: string | null; header?: Header };
type Body = { input?: unknown };
type Settings = {
  config?: { baseURL?: string; timeout?: number };
  /** The answer is the phone's and not the member's: it counts after a logout too. */
  isForPhone?: boolean;
};
/** A success without a body is no answer to a question; a request that changes something needs none. */
type Question = { mayBeEmpty?: boolean };

/**
 * An address with its variable parts encoded: ids come from links and notifications too. A part that would change the
 * path gives no address: a server on the way may decode "..%2F.." and follow it.
 */
export const path = (fixed: TemplateStringsArray, ...parts: (string | number | null | undefined)[]): string | null => {
  const texts = parts.map(String);
  if (texts.some((text) => /(^|[/\\])\.\.?([/\\]|$)/.test(text))) return null;
  return fixed.reduce((whole, piece, index) => whole + encodeURIComponent(texts[index - 1]) + piece);
};

const plainHosts = /^http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?(\/|$)/;

/** Everything but this machine's own servers is asked over https. */
export const secured = (link: string): string =>
  link.startsWith('http://') && !plainHosts.test(link) ? `https://${link.slice('http://'.length)}` : link;

async function send<T>(
  method: HttpRequest['method'],
  { link, input, header, config = {}, isForPhone = false }: Address & Body & Settings,
): Promise<ApiResponse<T>> {
  if (link === null) return undefined;
  const asked = currentSession();
  const url = secured(link);
  const headers: Header = { ...baseAPIinstance.headers, 'Content-Type': 'application/json', ...header };
  const isForm = input instanceof FormData;
  // The platform names a form's type itself: it tells where each part ends.
  if (isForm || input === undefined) delete headers['Content-Type'];

  const end = new AbortController();
  const late = new Promise<undefined>((resolve) => end.signal.addEventListener('abort', () => resolve(undefined)));
  const timer = setTimeout(() => end.abort(), defaultTimeout);
  const { baseURL = baseAPIinstance.baseURL, timeout = defaultTimeout } = config;
  const answer = baseRefreshToken({
    method,
    baseURL,
    url,
    headers,
    body: isForm || typeof input === 'string' ? input : JSON.stringify(input),
    timeoutMs: timeout,
    signal: end.signal,
  });
  // The limit covers the whole way: waiting for a token refresh and the second sending too.
  const reply = await Promise.race([answer, late]);
  clearTimeout(timer);
  // Anything else may be a café's router, with a clock of its own.
  if (baseURL === baseAPIinstance.baseURL && reply && reply.status < 300) hearServerTime(reply.headers.date);
  // The member has signed out meanwhile: the answer is for nobody.
  return reply && (isForPhone || !isOver(asked)) ? { ...reply, config: { url } } : undefined;
}

/** The app's one way to its server. A call never fails: it gives a reply of any status, or nothing. */
export const APIHelper = {
  async get<T = any>({ mayBeEmpty = false, ...request }: Address & Settings & Question): Promise<ApiResponse<T>> {
    const reply = await send<T>('GET', request);
    const isEmpty = !!reply && reply.status < 300 && reply.data === '';
    return isEmpty && !mayBeEmpty ? undefined : reply;
  },
  /** For what is answered by a list: anything else is no answer. */
  async getList<T = any>(request: Address & Settings): Promise<ApiResponse<T[]>> {
    const reply = await APIHelper.get<T[]>(request);
    const isNoList = !!reply && reply.status < 300 && !Array.isArray(reply.data);
    return isNoList ? undefined : reply;
  },
  post: <T = any>(request: Address & Body & Settings) => send<T>('POST', request),
  patch: <T = any>(request: Address & Body) => send<T>('PATCH', request),
  put: <T = any>(request: Address & Body) => send<T>('PUT', request),
  delete: <T = any>(request: Address) => send<T>('DELETE', request),

  /** The successful replies in their order, or a 404 when there is none. */
  async all<T = any>(calls: Promise<ApiResponse<T>>[]): Promise<Reply<T>[] | { status: 404 }> {
    const replies: ApiResponse<T>[] = await Promise.all(calls).catch(() => []);
    const good = replies.filter((reply): reply is Reply<T> => !!reply && reply.status < 300);
    return good.length > 0 ? good : { status: 404 };
  },
};
