import { updateServerClock } from '@/core/serverClock';
import {
  baseAPIinstance,
  baseRefreshToken,
  currentSession,
  defaultTimeout,
  hasSignedOutSince,
  type ParsedResponse,
} from '@/core/tokens';
import type { HttpRequest } from '@/platform/http';

/** A response. `config.url` is the requested link: it tells the responses of `APIHelper.all` apart. */
export type ServerResponse<T = any> = ParsedResponse<T> & { config: { url: string } };
/**
 * A response of any status. Undefined if there is none to use: no connection, a timeout, a successful response that is
 * no JSON, or a logout in the meantime.
 */
export type ApiResponse<T = any> = ServerResponse<T> | undefined;

type Header = Record<string, string>;
/** If `link` is null, because `path` has rejected a part of it, the request fails without being sent. */
type Address = { link: string | null; header?: Header };
type Body = { input?: unknown };
type Settings = {
  config?: { baseURL?: string; timeout?: number };
  /** Returns the response even if the member signs out before it arrives. For requests about the phone itself. */
  isForPhone?: boolean;
};
/** A GET that succeeds with an empty body counts as failed, unless `mayBeEmpty` is set. */
type GetOptions = { mayBeEmpty?: boolean };

/**
 * Encodes the variable parts of an address: path`/messages/${id}`. The id may come from a link or a notification, so a
 * part such as "../users" gives null. Encoding it would not be enough: a proxy may decode "..%2Fusers" and follow it.
 */
export const path = (fixed: TemplateStringsArray, ...parts: (string | number | null | undefined)[]): string | null => {
  const texts = parts.map(String);
  if (texts.some((text) => /(^|[/\\])\.\.?([/\\]|$)/.test(text))) return null;
  return fixed.reduce((whole, piece, index) => whole + encodeURIComponent(texts[index - 1]) + piece);
};

// 10.0.2.2 is the computer on which an Android emulator runs.
const plainHosts = /^http:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?(\/|$)/;

/** Replaces http with https, except for a development server on this computer. */
export const withHttps = (link: string): string =>
  link.startsWith('http://') && !plainHosts.test(link) ? `https://${link.slice('http://'.length)}` : link;

async function send<T>(
  method: HttpRequest['method'],
  { link, input, header, config = {}, isForPhone = false }: Address & Body & Settings,
): Promise<ApiResponse<T>> {
  if (link === null) return undefined;
  const session = currentSession();
  const url = withHttps(link);
  const headers: Header = { ...baseAPIinstance.headers, 'Content-Type': 'application/json', ...header };
  const isForm = input instanceof FormData;
  // The platform sets a form's content type itself, because it contains the boundary between the parts.
  if (isForm || input === undefined) delete headers['Content-Type'];

  const controller = new AbortController();
  const aborted = new Promise<undefined>((resolve) =>
    controller.signal.addEventListener('abort', () => resolve(undefined)),
  );
  const timer = setTimeout(() => controller.abort(), defaultTimeout);
  const { baseURL = baseAPIinstance.baseURL, timeout = defaultTimeout } = config;
  const sent = baseRefreshToken({
    method,
    baseURL,
    url,
    headers,
    body: isForm || typeof input === 'string' ? input : JSON.stringify(input),
    timeoutMs: timeout,
    signal: controller.signal,
  });
  // The timeout covers everything, including a token refresh and the retry after it.
  const response = await Promise.race([sent, aborted]);
  clearTimeout(timer);
  // Only a success surely comes from our server. An error may come from a proxy, whose clock may be wrong.
  if (baseURL === baseAPIinstance.baseURL && response && response.status < 300)
    updateServerClock(response.headers.date);
  // Drop the response if the member has signed out in the meantime.
  return response && (isForPhone || !hasSignedOutSince(session)) ? { ...response, config: { url } } : undefined;
}

/**
 * Sends requests to the server: `APIHelper.get({ link: path`/stores/${id}` })`. No call throws: each returns a response
 * of any status, or undefined. Check it with `isSuccess`.
 */
export const APIHelper = {
  async get<T = any>({ mayBeEmpty = false, ...request }: Address & Settings & GetOptions): Promise<ApiResponse<T>> {
    const response = await send<T>('GET', request);
    const isEmpty = !!response && response.status < 300 && response.data === '';
    return isEmpty && !mayBeEmpty ? undefined : response;
  },
  /** A GET whose response must be a list. Any other successful response counts as failed. */
  async getList<T = any>(request: Address & Settings): Promise<ApiResponse<T[]>> {
    const response = await APIHelper.get<T[]>(request);
    const isNoList = !!response && response.status < 300 && !Array.isArray(response.data);
    return isNoList ? undefined : response;
  },
  post: <T = any>(request: Address & Body & Settings) => send<T>('POST', request),
  patch: <T = any>(request: Address & Body) => send<T>('PATCH', request),
  put: <T = any>(request: Address & Body) => send<T>('PUT', request),
  delete: <T = any>(request: Address) => send<T>('DELETE', request),

  /** Waits for all requests and returns the successful responses in their order, or a 404 if there are none. */
  async all<T = any>(calls: Promise<ApiResponse<T>>[]): Promise<ServerResponse<T>[] | { status: 404 }> {
    const responses: ApiResponse<T>[] = await Promise.all(calls).catch(() => []);
    const successful = responses.filter(
      (response): response is ServerResponse<T> => !!response && response.status < 300,
    );
    return successful.length > 0 ? successful : { status: 404 };
  },
};
