import { isAxiosError, type AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { AUTH_SIGN_DOMAIN, CLIENT_SECRET, CMS_DOMAIN, SHARE_URL_SCHEMA } from '@/core/configuration';
import { Storage } from '@/core/keyValues';
import { navigate } from '@/core/navigation';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { createHttpClient } from '@/platform/http';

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

/**
 * A success whose body is no JSON is not from our server: a café's sign-in page, say. It counts as no answer, so that
 * it neither fills a screen with nonsense nor signs anybody out.
 */
const parseBody = (body: unknown, _headers: unknown, status?: number): unknown => {
  if (typeof body !== 'string' || body === '') return body;
  try {
    return JSON.parse(body);
  } catch (error) {
    if (status !== undefined && status < 300) throw error;
    return body;
  }
};

export const baseAPIinstance = createHttpClient({
  baseURL: CMS_DOMAIN,
  timeout: defaultTimeout,
  headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  transformResponse: parseBody,
});

// Token requests carry no bearer header and are never refreshed themselves.
const tokenClient = createHttpClient({ timeout: defaultTimeout, transformResponse: parseBody });

type Refresh = { queue: { release: (token: string) => void; fail: () => void }[] };
let running: Refresh | undefined;

// Counts the sign-outs: what was asked in an earlier session is nobody's business in this one.
let session = 0;

/** The member's session that a request is sent in; a guest's requests belong to none. */
export const currentSession = (): number | undefined =>
  baseAPIinstance.defaults.headers.common.Authorization ? session : undefined;
export const isOver = (asked: number | undefined): boolean => asked !== undefined && asked !== session;

const bearer = (token: string) => `Bearer ${token}`;

export const addAuthorization = (token?: string | null): void => {
  Storage.set(ACCESS_TOKEN, token || '');
  if (token) baseAPIinstance.defaults.headers.common.Authorization = bearer(token);
  else delete baseAPIinstance.defaults.headers.common.Authorization;
};

export const updateRefreshToken = (token?: string | null): Promise<void> => Storage.set(REFRESH_TOKEN, token || '');

const emptyTokens = (): void => {
  Storage.set(REFRESH_TOKEN, '');
  Storage.set(ACCESS_TOKEN, '');
};

/** Ends the member's session: a refresh under way is thrown away with it. */
export const removeAuthorization = (): void => {
  session += 1;
  const abandoned = running;
  running = undefined;
  abandoned?.queue.forEach(({ fail }) => fail());
  delete baseAPIinstance.defaults.headers.common.Authorization;
  emptyTokens();
};

const showLoginExpired = () =>
  showAlert({
    message: t('login_expired_title'),
    buttons: [{ text: t('login_expired_button'), onPress: () => navigate('Login') }],
  });

type Tokens = { access_token: string; refresh_token?: string };

/** New tokens, or nothing when there are none to be had. */
const fetchTokens = async (mine: Refresh): Promise<string | undefined> => {
  const held = await Storage.get(REFRESH_TOKEN).catch(() => undefined);
  if (running !== mine) return undefined;
  if (!held) {
    emptyTokens();
    return undefined;
  }
  let reply: AxiosResponse<Tokens>;
  try {
    reply = await tokenClient.post(
      `${AUTH_SIGN_DOMAIN}/oauth2/token`,
      getTokenBody('refresh_token', { refresh_token: String(held) }),
      { headers: { ...formHeader, Accept: 'application/json' } },
    );
  } catch (error) {
    if (running === mine && isAxiosError(error) && error.response?.status === 400) {
      showLoginExpired();
      emptyTokens();
    }
    return undefined;
  }
  const token = reply.data?.access_token;
  if (running !== mine || !token) return undefined;
  // The refresh token first: its listeners and the next refresh must see the newest one.
  const isWritten = await updateRefreshToken(reply.data.refresh_token).then(
    () => true,
    () => false,
  );
  if (running !== mine || !isWritten) return undefined;
  addAuthorization(token);
  return token;
};

type Marked = InternalAxiosRequestConfig & { isRepeated?: boolean; session?: number };

const sendAgain = (request: Marked, token: string): Promise<AxiosResponse> => {
  request.isRepeated = true;
  request.headers.Authorization = bearer(token);
  return baseAPIinstance.request(request);
};

const isExpired = (error: AxiosError<{ detail?: string }>): boolean =>
  error.response?.status === 403 && error.response.data?.detail === 'Invalid or expired authorization.';

const apiRoot = CMS_DOMAIN.replace(/\/*$/, '/');
/** The member's token is for our API: not for the sign-in server, the maintenance file or a foreign page link. */
const isForOurApi = (request: Marked): boolean => baseAPIinstance.getUri(request).startsWith(apiRoot);

const answerExpired = (error: AxiosError<{ detail?: string }>): Promise<AxiosResponse> => {
  const request = error.config as Marked | undefined;
  const isRenewable = !!request && !request.isRepeated && !isOver(request.session) && isForOurApi(request);
  if (!isRenewable || !isExpired(error)) return Promise.reject(error);
  const installed = baseAPIinstance.defaults.headers.common.Authorization;
  if (!running && installed && request.headers.Authorization !== installed) {
    // Sent before a refresh that has ended since: the new token is there already.
    request.headers.Authorization = installed as string;
    return baseAPIinstance.request(request);
  }
  if (running) {
    const { queue } = running;
    return new Promise((resolve, reject) =>
      queue.push({
        // A request that waited keeps its first failure when the second sending fails too.
        release: (token) => void sendAgain(request, token).then(resolve, () => reject(error)),
        fail: () => reject(error),
      }),
    );
  }
  const mine: Refresh = { queue: [] };
  running = mine;
  return fetchTokens(mine).then((token) => {
    if (running === mine) running = undefined;
    if (!token) {
      mine.queue.forEach(({ fail }) => fail());
      throw error;
    }
    const answer = sendAgain(request, token);
    mine.queue.forEach(({ release }) => release(token));
    return answer;
  });
};

/** Requests that meet an expired token wait for one refresh and are sent once more. */
export const baseRefreshToken = (): void => {
  baseAPIinstance.interceptors.request.use((request: Marked) => {
    request.session ??= currentSession();
    if (!isForOurApi(request)) request.headers.delete('Authorization');
    return request;
  });
  baseAPIinstance.interceptors.response.use(undefined, answerExpired);
};
