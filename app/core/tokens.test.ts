import { fakeServer, type Sent } from '../../tools/fakeServer';
import { APIHelper, path, withHttps } from '@/core/requests';
import { Storage } from '@/core/storage';
import {
  ACCESS_TOKEN,
  addAuthorization,
  getTokenBody,
  REFRESH_TOKEN,
  removeAuthorization,
  updateRefreshToken,
} from '@/core/tokens';
import { shownAlerts } from '@/platform/alert.web';

const expired = { status: 403, data: { detail: 'Invalid or expired authorization.' } };
const isTokenRequest = ({ url }: Sent) => url.endsWith('/oauth2/token');
const bearerOf = ({ headers }: Sent) => headers.Authorization;

const signIn = async () => {
  shownAlerts.length = 0;
  addAuthorization('old');
  await updateRefreshToken('r-1');
};
const storedTokens = async () => [await Storage.get(ACCESS_TOKEN), await Storage.get(REFRESH_TOKEN)];
const sendTenRequests = () =>
  Promise.all(Array.from({ length: 10 }, (_, index) => APIHelper.get({ link: `/thing/${index}` })));

beforeEach(signIn);

test('ten requests with an expired token share one refresh, and all succeed', async () => {
  const sent = fakeServer((request) => {
    if (isTokenRequest(request)) return { status: 200, data: { access_token: 'new', refresh_token: 'r-2' } };
    return bearerOf(request) === 'Bearer new' ? { status: 200, data: {} } : expired;
  });
  const responses = await sendTenRequests();
  expect(responses.map((response) => response?.status)).toEqual(Array(10).fill(200));
  expect(sent.filter(isTokenRequest)).toHaveLength(1);
  expect(sent.filter((request) => bearerOf(request) === 'Bearer new')).toHaveLength(10);
  expect(await storedTokens()).toEqual(['new', 'r-2']);
});

test.each([
  ['a refusal removes the tokens and shows one alert', { status: 400, data: {} }, ['', ''], 1],
  ['a server error keeps the tokens', { status: 500, data: {} }, ['old', 'r-1'], 0],
  ['no response keeps the tokens', undefined, ['old', 'r-1'], 0],
  ['a captive portal keeps the tokens', { status: 200, data: '<html>Welcome to our Wi-Fi</html>' }, ['old', 'r-1'], 0],
])('token refresh: %s', async (_, tokenResponse, tokens, alerts) => {
  const sent = fakeServer((request) => (isTokenRequest(request) ? tokenResponse : expired));
  const responses = await sendTenRequests();
  expect(responses.map((response) => response?.status)).toEqual(Array(10).fill(403));
  expect(sent.filter(isTokenRequest)).toHaveLength(1);
  expect(await storedTokens()).toEqual(tokens);
  expect(shownAlerts).toHaveLength(alerts);
});

test('a request is retried once, and returns its first response if it only waited for the refresh', async () => {
  fakeServer((request) => {
    if (isTokenRequest(request)) return { status: 200, data: { access_token: 'new', refresh_token: 'r-2' } };
    if (bearerOf(request) !== 'Bearer new') return expired;
    return request.url === '/first' ? expired : { status: 500 };
  });
  const [first, second] = await Promise.all([APIHelper.get({ link: '/first' }), APIHelper.get({ link: '/second' })]);
  expect([first?.status, second?.status]).toEqual([403, 403]);
});

test('a logout aborts a token refresh in flight and drops the responses of its session', async () => {
  let resolveRefresh: (response: { status: number; data: object }) => void = () => undefined;
  let resolveSlowRequest: (response: { status: number; data: object }) => void = () => undefined;
  fakeServer((request) => {
    if (isTokenRequest(request)) return new Promise((resolve) => (resolveRefresh = resolve));
    return request.url === '/slow' ? new Promise((resolve) => (resolveSlowRequest = resolve)) : expired;
  });
  const pending = Promise.all([APIHelper.get({ link: '/slow' }), APIHelper.get({ link: '/expired' })]);
  await new Promise((resolve) => setTimeout(resolve, 10));
  removeAuthorization();
  resolveRefresh({ status: 200, data: { access_token: 'new', refresh_token: 'r-2' } });
  resolveSlowRequest({ status: 200, data: { secret: true } });
  expect(await pending).toEqual([undefined, undefined]);
  expect(await storedTokens()).toEqual(['', '']);
});

test('a request times out after 20 seconds, even while it waits for a token refresh', async () => {
  jest.useFakeTimers();
  fakeServer((request) => (isTokenRequest(request) ? new Promise(() => undefined) : expired));
  const settled = jest.fn();
  APIHelper.get({ link: '/x' }).then(settled);
  await jest.advanceTimersByTimeAsync(19_999);
  expect(settled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledWith(undefined);
  jest.useRealTimers();
  removeAuthorization();
});

test('another server gets no access token, and its 403 starts no refresh', async () => {
  const sent = fakeServer(() => expired);
  expect((await APIHelper.get({ link: 'https://elsewhere.example/file.json' }))?.status).toBe(403);
  expect(sent.map(bearerOf)).toEqual([undefined]);
});

test('a request never throws: it returns any status, or undefined without a usable response', async () => {
  const responses = [
    undefined,
    { status: 401 },
    { status: 404 },
    { status: 500, data: '<html>' },
    { status: 200, data: '<html>' },
    { status: 204 },
  ];
  const outcomes = [];
  for (const response of responses) {
    fakeServer(() => response);
    outcomes.push((await APIHelper.post({ link: '/x', input: {} }))?.status);
  }
  expect(outcomes).toEqual([undefined, 401, 404, 500, undefined, 204]);
});

test('an amount that the server sends as a text becomes a number, and other texts stay', async () => {
  const texts = { name: '11.11', points: 'many', phone: '61234567', total_value: '88.50' };
  const sent = { ...texts, balance: '250', total_carbon_saved: '-12345.00', recycling: '0.00', total_target: '100.00' };
  fakeServer(() => ({ status: 200, data: sent }));
  const amounts = { balance: 250, total_carbon_saved: -12345, recycling: 0, total_target: 100 };
  expect((await APIHelper.get({ link: '/x' }))?.data).toEqual({ ...texts, ...amounts });
});

test('null is removed from lists, but kept as the value of a field', async () => {
  fakeServer(() => ({ status: 200, data: { rows: [null, { id: 1, tags: ['a', null], note: null }] } }));
  expect((await APIHelper.get({ link: '/x' }))?.data).toEqual({ rows: [{ id: 1, tags: ['a'], note: null }] });
});

test('APIHelper.all returns the successful responses, or a 404 if there are none', async () => {
  fakeServer(({ url }) => ({ status: Number(url), data: {} }));
  const all = (...links: string[]) => APIHelper.all(links.map((link) => APIHelper.get({ link })));
  expect(await all()).toEqual({ status: 404 });
  expect(await all('500', '404')).toEqual({ status: 404 });
  expect(await all('500', '200')).toMatchObject([{ status: 200, config: { url: '200' } }]);
});

test.each([
  ['http://127.0.0.1:4400/x', 'http://127.0.0.1:4400/x'],
  ['http://localhost', 'http://localhost'],
  ['http://127.0.0.100/x', 'https://127.0.0.100/x'],
  ['http://localhost.example/x', 'https://localhost.example/x'],
  ['HTTP://example.com', 'HTTP://example.com'],
  ['/customers', '/customers'],
])('a request to %s goes to %s', (link, sentAs) => expect(withHttps(link)).toBe(sentAs));

test('an id cannot change the path of a request', async () => {
  expect(path`/messages/${'7/a..b'}?type=${'a&b'}`).toBe('/messages/7%2Fa..b?type=a%26b');
  const sent = fakeServer(() => ({ status: 200 }));
  for (const id of ['..', '7/../../users', '..\\users', './7']) {
    expect(await APIHelper.delete({ link: path`/messages/${id}` })).toBeUndefined();
  }
  expect(sent).toEqual([]);
});

test('the body of a token request is form-encoded, with its fields in a fixed order', () => {
  expect(getTokenBody('refresh_token', { refresh_token: 'a+b/c' })).toMatch(
    /^grant_type=refresh_token&refresh_token=a%2Bb%2Fc&client_id=udkxjy-dqtsvlxf-yimoqw&redirect_uri=.*%3A%2F%2Fhome%2F&client_secret=/,
  );
});
