import { AUTH_SIGN_DOMAIN, CLIENT_SECRET, CMS_DOMAIN, SHARE_URL_SCHEMA } from '@/core/configuration';
import { Storage } from '@/core/keyValues';
import { navigate } from '@/core/navigation';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { exchange, wholeAddress, type HttpAnswer, type HttpRequest } from '@/platform/http';

export { CLIENT_SECRET };
export const ACCESS_TOKEN = 'ACCESS_TOKEN';
export const REFRESH_TOKEN = 'REFRESH_TOKEN';
export const IS_LOGIN = 'IS_LOGIN';

export const CLIENT_ID = 'udkxjy-dqtsvlxf-yimoqw';
export const DEFAULT_LOGIN_DIRECT_PAGE = `${SHARE_URL_SCHEMA}://home/`;
export const tokenCommonBody = {
  client_id: CLIENT_ID,
  redirect_uri: DEFAULT_LOGIN_DIRECT_PAGE,
  client_secret: CLIENT_SECRET,
};

export const defaultTimeout = 20_000;
export const formHeader = { 'Content-Type': 'application/x-www-form-urlencoded' };

export const formEncoded = (fields: Record<string, string | number | boolean>): string =>
  Object.entries(fields)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

export const getTokenBody = (grantType: string, fields: Record<string, string>): string =>
  formEncoded({ grant_type: grantType, ...fields, ...tokenCommonBody });

/** What each request to the API takes along; the member's token too, while there is one. */
export const baseAPIinstance = {
  baseURL: CMS_DOMAIN,
  headers: { Accept: 'application/json' } as Record<string, string>,
};

/** An answer of any status, its body read. */
export type Answer<T = any> = Omit<HttpAnswer, 'body'> & { data: T };

const withoutNull = (_: string, part: unknown) => (Array.isArray(part) ? part.filter((one) => one !== null) : part);

/** A `null` in a list stands for no record: it goes, so that no reader has to look for it. */
const read = (body: string) => JSON.parse(body, /[[,]\s*null/.test(body) ? withoutNull : undefined);

/**
 * A success whose body is no JSON is not from our server: a café's sign-in page, say. It counts as no answer, so that
 * it neither fills a screen with nonsense nor signs anybody out. A body of `null` says as little as an empty one.
 */
const ask = async (request: HttpRequest): Promise<Answer | undefined> => {
  const answer = await exchange(request).catch(() => undefined);
  if (!answer) return undefined;
  const { status, headers, body } = answer;
  try {
    return { status, headers, data: (body && read(body)) ?? '' };
  } catch {
    return status < 300 ? undefined : { status, headers, data: body };
  }
};

/** Aborted when the session ends meanwhile. */
type Refresh = { token: Promise<string | undefined>; end: AbortController };
let running: Refresh | undefined;

// Counts the sign-outs: what was asked in an earlier session is nobody's business in this one.
let session = 0;

/** The member's session that a request is sent in; a guest's requests belong to none. */
export const currentSession = (): number | undefined => (baseAPIinstance.headers.Authorization ? session : undefined);
export const isOver = (asked: number | undefined): boolean => asked !== undefined && asked !== session;

const bearer = (token: string) => `Bearer ${token}`;

export const addAuthorization = (token?: string | null): void => {
  Storage.set(ACCESS_TOKEN, token || '');
  if (token) baseAPIinstance.headers.Authorization = bearer(token);
  else delete baseAPIinstance.headers.Authorization;
};

export const updateRefreshToken = (token?: string | null): Promise<void> => Storage.set(REFRESH_TOKEN, token || '');

const emptyTokens = (): void => {
  Storage.set(REFRESH_TOKEN, '');
  Storage.set(ACCESS_TOKEN, '');
};

/** Ends the member's session: a refresh under way is thrown away with it. */
export const removeAuthorization = (): void => {
  session += 1;
  running?.end.abort();
  running = undefined;
  delete baseAPIinstance.headers.Authorization;
  emptyTokens();
};

const showLoginExpired = () =>
  showAlert({
    message: t('login_expired_title'),
    buttons: [{ text: t('login_expired_button'), onPress: () => navigate('Login') }],
  });

/** New tokens, or nothing when there are none to be had. */
const fetchTokens = async (signal: AbortSignal): Promise<string | undefined> => {
  const held = await Storage.get(REFRESH_TOKEN).catch(() => undefined);
  if (signal.aborted) return undefined;
  if (!held) {
    emptyTokens();
    return undefined;
  }
  const answer: Answer<{ access_token?: string; refresh_token?: string }> | undefined = await ask({
    method: 'POST',
    baseURL: AUTH_SIGN_DOMAIN,
    url: '/oauth2/token',
    headers: { ...formHeader, Accept: 'application/json' },
    body: getTokenBody('refresh_token', { refresh_token: String(held) }),
    timeoutMs: defaultTimeout,
    signal,
  });
  if (signal.aborted || !answer) return undefined;
  if (answer.status === 400) {
    showLoginExpired();
    emptyTokens();
  }
  const token = answer.status < 300 && answer.data?.access_token;
  if (!token) return undefined;
  // The refresh token first: its listeners and the next refresh must see the newest one.
  const isWritten = await updateRefreshToken(answer.data.refresh_token).then(
    () => true,
    () => false,
  );
  if (signal.aborted || !isWritten) return undefined;
  addAuthorization(token);
  return token;
};

const startRefresh = (): Refresh => {
  const end = new AbortController();
  const mine: Refresh = { end, token: fetchTokens(end.signal) };
  running = mine;
  mine.token.finally(() => {
    if (running === mine) running = undefined;
  });
  return mine;
};

const apiRoot = CMS_DOMAIN.replace(/\/*$/, '/');
/** The member's token is for our API: not for the sign-in server, the maintenance file or a foreign page link. */
const isForOurApi = (request: HttpRequest): boolean => wholeAddress(request).startsWith(apiRoot);

export const isExpired = (answer: Answer | undefined): answer is Answer =>
  answer?.status === 403 && answer.data?.detail === 'Invalid or expired authorization.';

/** Sends a request. One that meets an expired token waits for one refresh and is sent once more. */
export const baseRefreshToken = async (request: HttpRequest): Promise<Answer | undefined> => {
  const { Authorization, ...publicHeaders } = request.headers;
  if (!isForOurApi(request)) return ask({ ...request, headers: publicHeaders });
  const sendWith = (authorization: string) => ({
    ...request,
    headers: { ...publicHeaders, Authorization: authorization },
  });
  const asked = currentSession();
  const first = await ask(request);
  if (!isExpired(first) || isOver(asked)) return first;
  const installed = baseAPIinstance.headers.Authorization;
  // Sent before a refresh that has ended since: the new token is there already.
  if (!running && installed && Authorization !== installed) return baseRefreshToken(sendWith(installed));
  const isFirst = !running;
  const token = await (running ?? startRefresh()).token;
  if (!token) return first;
  const second = await ask(sendWith(bearer(token)));
  // A request that waited keeps its first failure when the second sending fails too.
  return isFirst || (second && second.status < 300) ? second : first;
};
