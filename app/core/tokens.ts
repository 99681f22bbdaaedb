import { AUTH_SIGN_DOMAIN, CLIENT_SECRET, CMS_DOMAIN, SHARE_URL_SCHEMA } from '@/core/configuration';
import { navigate } from '@/core/navigation';
import { Storage } from '@/core/storage';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { fullUrl, sendRequest, type HttpRequest, type HttpResponse } from '@/platform/http';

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

/** The defaults of each request to the API. While a member is signed in, the headers include their access token. */
export const baseAPIinstance = {
  baseURL: CMS_DOMAIN,
  headers: { Accept: 'application/json' } as Record<string, string>,
};

/** A response of any status, with its body parsed. */
export type ParsedResponse<T = any> = Omit<HttpResponse, 'body'> & { data: T };

/** The names of fields that contain an amount. `total_value` is a price, whose decimals must stay: "88.50". */
const amountNames =
  /points|balance|carbon|distance|percent|progress|quantity|stock|^total_(?!value$)|^number_of_|_target$|_total_records$|^(customer_record|recycling|green_dining|green_shopping|mobility|others)$/;
/** Finds a number that the server has sent as a text, such as `"total_carbon_saved": "12345.00"`. */
const numberAsText = /"(\w+)"\s*:\s*"(-?(?:0|[1-9]\d*)(?:\.\d+)?)"/g;

const withoutNull = (_: string, value: unknown) =>
  Array.isArray(value) ? value.filter((item) => item !== null) : value;

/**
 * Parses JSON. It removes each `null` from lists, and converts amounts that the server has sent as texts to numbers, so
 * that no caller needs to.
 */
const parseJson = (body: string) => {
  const json = body.replace(numberAsText, (field, name: string, value: string) =>
    amountNames.test(name) ? `"${name}":${value}` : field,
  );
  // `withoutNull` makes parsing several times slower, and most responses have no `null` in a list.
  return JSON.parse(json, /[[,]\s*null/.test(json) ? withoutNull : undefined);
};

/**
 * Sends the request once. A successful response that is no JSON does not come from our server, but for example from the
 * sign-in page of a public Wi-Fi: it counts as no response. A body of `null` counts as an empty one.
 */
const sendOnce = async (request: HttpRequest): Promise<ParsedResponse | undefined> => {
  const response = await sendRequest(request).catch(() => undefined);
  if (!response) return undefined;
  const { status, headers, body } = response;
  try {
    return { status, headers, data: (body && parseJson(withHttpsUrls(body))) ?? '' };
  } catch {
    return status < 300 ? undefined : { status, headers, data: body };
  }
};

/** A token refresh in flight, which resolves to the new access token. A logout aborts it. */
type Refresh = { token: Promise<string | undefined>; end: AbortController };
let running: Refresh | undefined;

// The number of the current session. Each logout raises it, so that responses to older requests can be dropped.
let sessionNumber = 0;

/**
 * The member's session. Read it before a request, and pass it to `hasSignedOutSince` after the response. Undefined for a
 * guest.
 */
export const currentSession = (): number | undefined =>
  baseAPIinstance.headers.Authorization ? sessionNumber : undefined;
/** Whether the member who sent the request has signed out since. */
export const hasSignedOutSince = (session: number | undefined): boolean =>
  session !== undefined && session !== sessionNumber;

const bearer = (token: string) => `Bearer ${token}`;

export const addAuthorization = (token?: string | null): void => {
  Storage.set(ACCESS_TOKEN, token || '');
  if (token) baseAPIinstance.headers.Authorization = bearer(token);
  else delete baseAPIinstance.headers.Authorization;
};

export const updateRefreshToken = (token?: string | null): Promise<void> => Storage.set(REFRESH_TOKEN, token || '');

/** An empty refresh token also signs the member out: the users model listens for it. */
const clearTokens = (): void => {
  Storage.set(REFRESH_TOKEN, '');
  Storage.set(ACCESS_TOKEN, '');
};

/** Ends the session: removes the tokens and aborts a token refresh in flight. */
export const removeAuthorization = (): void => {
  sessionNumber += 1;
  running?.end.abort();
  running = undefined;
  delete baseAPIinstance.headers.Authorization;
  clearTokens();
};

const showLoginExpired = () =>
  showAlert({
    message: t('login_expired_title'),
    buttons: [{ text: t('login_expired_button'), onPress: () => navigate('Login') }],
  });

/** Requests and stores new tokens. Returns the access token, or undefined if the refresh has failed. */
const fetchTokens = async (signal: AbortSignal): Promise<string | undefined> => {
  const refreshToken = await Storage.get(REFRESH_TOKEN).catch(() => undefined);
  if (signal.aborted) return undefined;
  if (!refreshToken) {
    clearTokens();
    return undefined;
  }
  const response: ParsedResponse<{ access_token?: string; refresh_token?: string }> | undefined = await sendOnce({
    method: 'POST',
    baseURL: AUTH_SIGN_DOMAIN,
    url: '/oauth2/token',
    headers: { ...formHeader, Accept: 'application/json' },
    body: getTokenBody('refresh_token', { refresh_token: String(refreshToken) }),
    timeoutMs: defaultTimeout,
    signal,
  });
  if (signal.aborted || !response) return undefined;
  if (response.status === 400) {
    showLoginExpired();
    clearTokens();
  }
  const token = response.status < 300 && response.data?.access_token;
  if (!token) return undefined;
  // The refresh token is stored first, because its listeners and the next refresh need the newest one.
  const isStored = await updateRefreshToken(response.data.refresh_token).then(
    () => true,
    () => false,
  );
  if (signal.aborted || !isStored) return undefined;
  addAuthorization(token);
  return token;
};

const startRefresh = (): Refresh => {
  const end = new AbortController();
  const thisRefresh: Refresh = { end, token: fetchTokens(end.signal) };
  running = thisRefresh;
  thisRefresh.token.finally(() => {
    if (running === thisRefresh) running = undefined;
  });
  return thisRefresh;
};

const apiRoot = CMS_DOMAIN.replace(/\/*$/, '/');

/** Our server's address, such as "https://api.example/". Undefined if the build uses plain http, as in development. */
const [serverRoot] = /^https:\/\/[^/]+\//.exec(apiRoot) ?? [];
/** Behind a proxy, the server writes its own addresses with `http:`. Phones would refuse to load such pictures. */
const withHttpsUrls = (body: string) =>
  serverRoot ? body.replaceAll(`"${serverRoot.replace('https', 'http')}`, `"${serverRoot}`) : body;

/** Only our API gets the access token: not the sign-in server, the maintenance file or another website. */
const isForOurApi = (request: HttpRequest): boolean => fullUrl(request).startsWith(apiRoot);

export const isExpired = (response: ParsedResponse | undefined): response is ParsedResponse =>
  response?.status === 403 && response.data?.detail === 'Invalid or expired authorization.';

/**
 * Sends a request. If the access token has expired, it refreshes the token and sends the request once more. Several
 * requests with an expired token share one refresh.
 */
export const baseRefreshToken = async (request: HttpRequest): Promise<ParsedResponse | undefined> => {
  const { Authorization, ...publicHeaders } = request.headers;
  if (!isForOurApi(request)) return sendOnce({ ...request, headers: publicHeaders });
  const sendWithToken = (authorization: string) => ({
    ...request,
    headers: { ...publicHeaders, Authorization: authorization },
  });
  const session = currentSession();
  const first = await sendOnce(request);
  if (!isExpired(first) || hasSignedOutSince(session)) return first;
  const latestAuthorization = baseAPIinstance.headers.Authorization;
  // Another request has refreshed the token while this one was in flight: send it again with the new token.
  if (!running && latestAuthorization && Authorization !== latestAuthorization)
    return baseRefreshToken(sendWithToken(latestAuthorization));
  const isFirst = !running;
  const token = await (running ?? startRefresh()).token;
  if (!token) return first;
  const second = await sendOnce(sendWithToken(bearer(token)));
  // A request that has waited for the refresh of another one returns its first response if the retry fails too.
  return isFirst || (second && second.status < 300) ? second : first;
};
