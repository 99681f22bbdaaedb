/** @jest-environment node */
import { makeServer } from './main.ts';

let handleRequest: ReturnType<typeof makeServer>;
beforeEach(() => {
  handleRequest = makeServer();
});
const send = async (path: string, init?: RequestInit) => handleRequest(new Request(`http://127.0.0.1${path}`, init));

const redirectUri = 'leafora://home/';

const codeFor = async (uid: string): Promise<string> => {
  const body = JSON.stringify({ uid, redirectUri, state: '17' });
  const response = await send(`/auth/sign-in`, { method: 'POST', body });
  const { address: redirect } = await response.json();
  expect(redirect).toMatch(/^leafora:\/\/home\/\?code=.+&state=17$/);
  return new URL(redirect).searchParams.get('code')!;
};
const requestTokens = (fields: Record<string, string>) =>
  send(`/auth/oauth2/token`, { method: 'POST', body: new URLSearchParams({ redirect_uri: redirectUri, ...fields }) });
const controlServer = (message: object) => send(`/control`, { method: 'POST', body: JSON.stringify(message) });

const get = (path: string, token?: string) =>
  send(`/api${path}`, { headers: token ? { authorization: `Bearer ${token}` } : {} });

test('sign-in codes and refresh tokens work only once, and revoking a token ends its session', async () => {
  const code = await codeFor('sso-heavy');
  const first = await (await requestTokens({ grant_type: 'authorization_code', code })).json();
  expect((await requestTokens({ grant_type: 'authorization_code', code })).status).toBe(400);
  expect(JSON.parse(Buffer.from(first.access_token.split('.')[1], 'base64url').toString())).toMatchObject({
    sub: 'sso-heavy',
  });
  expect(await (await get('/customers/sso-heavy', first.access_token)).json()).toMatchObject({ id: 502 });
  expect((await get('/customers/sso-fresh', first.access_token)).status).toBe(403);

  await controlServer({ expireTokens: true });
  const refused = await get('/customers/sso-heavy', first.access_token);
  expect([refused.status, await refused.json()]).toEqual([403, { detail: 'Invalid or expired authorization.' }]);

  const refresh = { grant_type: 'refresh_token', refresh_token: first.refresh_token };
  const second = await (await requestTokens(refresh)).json();
  expect((await requestTokens(refresh)).status).toBe(400);
  expect((await get('/customers/sso-heavy', second.access_token)).status).toBe(200);

  await send(`/auth/oauth2/revoke`, { method: 'POST', body: new URLSearchParams({ token: second.refresh_token }) });
  expect((await get('/customers/sso-heavy', second.access_token)).status).toBe(403);
  expect((await requestTokens({ grant_type: 'refresh_token', refresh_token: second.refresh_token })).status).toBe(400);
});

test('a member who has registered stays signed in when the server restarts', async () => {
  const registration = { firstName: 'Siu Ming', lastName: 'Ho', phone: '61234567', email: '', referralCode: '' };
  const body = JSON.stringify({ registration, redirectUri, state: '17' });
  const { address } = await (await send('/auth/sign-in', { method: 'POST', body })).json();
  const code = new URL(address).searchParams.get('code')!;
  const { refresh_token } = await (await requestTokens({ grant_type: 'authorization_code', code })).json();

  handleRequest = makeServer();
  // The restart reloads the app. If that interrupts a refresh, the app sends the same refresh token again.
  await requestTokens({ grant_type: 'refresh_token', refresh_token });
  const { access_token: token } = await (await requestTokens({ grant_type: 'refresh_token', refresh_token })).json();
  const { sub } = JSON.parse(Buffer.from(token.split('.')[1], 'base64url').toString());
  expect(await (await get(`/customers/${sub}`, token)).json()).toMatchObject({ first_name: 'Siu Ming' });
});

test('a fake response replaces as many responses as requested, and a reset removes it', async () => {
  await controlServer({
    responses: [
      { to: 'GET /api/feature-states', status: 500, times: 1 },
      { to: '/app-latest', body: 'html' },
    ],
  });
  expect((await get('/feature-states')).status).toBe(500);
  expect((await get('/feature-states')).status).toBe(200);
  expect(await (await get('/app-latest-version')).text()).toContain('<html>');
  const { requests } = await (await send(`/control`)).json();
  expect(requests.map(({ request, status }: any) => [request, status])).toEqual([
    ['GET /api/feature-states', 500],
    ['GET /api/feature-states', 200],
    ['GET /api/app-latest-version', 200],
  ]);
  await controlServer({ reset: true, versions: { iOS: '9.0.0', Android: '9.0.1' } });
  expect(await (await get('/app-latest-version')).json()).toEqual({ app_version: { iOS: '9.0.0', Android: '9.0.1' } });
});

test('invalid and repeated participations are refused, and only the accepted ones earn points', async () => {
  const { access_token: token } = await (
    await requestTokens({ grant_type: 'authorization_code', code: await codeFor('sso-fresh') })
  ).json();
  /** Returns the reason of a refusal. Undefined if the server accepts the request. */
  const participate = async (campaign: number, fields: object): Promise<string | undefined> => {
    const path = 'item_amount_map' in fields ? 'campaign_participation_records_v2' : 'campaign_participation_records';
    const response = await send(`/api/customers/sso-fresh/${path}`, {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify({ campaign, ...fields }),
    });
    return (await response.json()).detail;
  };
  const at = (latitude: string) => ({ check_in_latitude: latitude, check_in_longitude: '114.158100' });
  expect(await participate(701, at('22.400000'))).toBe('Check-in location is not within designated radius.');
  expect(await participate(701, at('22.281900'))).toBeUndefined();
  expect(await participate(701, at('22.281900'))).toContain('Exceed campaign per head overall limit');
  expect(await participate(714, at('22.381400'))).toBe('Customer is not eligible to this campaign.');
  expect(await participate(702, { qr_code: 'CUP-1' })).toBeUndefined();
  expect(await participate(702, { qr_code: 'CUP-1' })).toBe('qr code already used');
  expect(await participate(702, { qr_code: 'OLD-1' })).toBe('qr code already expired');
  // Campaign 601 counts 15 items on each day. The refusal does not use up the code, so it works again tomorrow.
  const box = (amount: string) => ({ qr_code: 'BOX-1', item_amount_map: [{ name: 'cup', amount }] });
  expect(await participate(601, box('16'))).toContain('Exceed campaign per head overall limit');
  expect(await participate(601, box('1'))).toBeUndefined();
  expect(await participate(601, box('1'))).toBe('qr code already used');
  // 20 + 10 + 5, and 100 for the first recycling.
  expect(await (await get('/point-accounts/sso-fresh', token)).json()).toMatchObject({ balance: 135 });
});

test('each reward is given once, even if the request is repeated', async () => {
  const code = await codeFor('sso-fresh');
  const { access_token: token } = await (await requestTokens({ grant_type: 'authorization_code', code })).json();
  const post = (path: string, body: object) =>
    send(`/api/customers/sso-fresh/${path}`, {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify(body),
    });
  const pointsAndCoupons = async () => {
    const [{ balance }, coupons] = await Promise.all(
      ['/point-accounts/sso-fresh', '/customers/sso-fresh/coupons'].map(async (path) =>
        (await get(path, token)).json(),
      ),
    );
    return [balance, coupons.length];
  };
  // The second request is that of an app that has lost the first response.
  for (const community of [11, 11]) {
    expect((await post('join_community', { community })).status).toBe(200);
    expect(await pointsAndCoupons()).toEqual([50, 1]);
  }
  await post('mission_complete', { trigger_page: 'LINK_OCTOPUS' });
  expect([
    await post('mission_collect', { mission: 8009 }),
    await post('mission_collect', { mission: 8009 }),
  ]).toMatchObject([{ status: 200 }, { status: 400 }]);
  expect(await pointsAndCoupons()).toEqual([100, 2]);

  // Extra rewards need no collection point: 2 points for the bottle, 3 for its barcode, 5 from the building.
  const barcode_items = [{ id: 901, code: '4891028164395', quantity: 1, product_type: 4 }];
  const record = { receipt_image: '1.jpeg', store: null, bonus_campaign: 708, barcode_items };
  for (const response of [await post('submit_barcodes', record), await post('submit_barcodes', record)]) {
    expect(response.status).toBe(200);
  }
  expect(await pointsAndCoupons()).toEqual([110, 2]);
});
