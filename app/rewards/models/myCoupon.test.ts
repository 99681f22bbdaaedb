import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { getCardData, getCouponDetailData, USE_COUPON_STATUS, type ServerCoupon } from '@/rewards/records';

const { SUCCESS, FAILED, INVALID, NO_NETWORK } = USE_COUPON_STATUS;

const template = { id: 31, name: 'Coffee', formats: 'COUPON_CODE', translations: [] };
const coupon: ServerCoupon = { id: 5, code: 'LF5', template };
const usedAt = (used_at: string) => ({ ...coupon, used_at });
const usedBefore = usedAt('2026-01-01T10:00:00+08:00');

type FakeResponse = { status: number; data?: unknown } | undefined;
const ok = (data: unknown = {}): FakeResponse => ({ status: 200, data });
const refused = (detail: string): FakeResponse => ({ status: 400, data: { detail } });

/** `uses` are the responses to each use of the coupon, `after` the responses when its record is loaded afterwards. */
const openWallet = async (uses: FakeResponse[], after: (FakeResponse | 'used now')[]) => {
  let couponResponse: FakeResponse | 'used now' = ok(coupon);
  const sent = fakeServer(({ method, url }: Sent) => {
    if (method === 'POST') return uses.shift();
    if (url.includes('coupons?')) return ok([coupon]);
    return couponResponse === 'used now' ? ok(usedAt(new Date().toISOString())) : couponResponse;
  });
  const users = { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } };
  const app = startTestApp({ users } as never);
  // Links pass the id as a string.
  app.dispatch(createAction('myCoupon/prepareDetailData')({ couponID: '5' }));
  await wait();
  return {
    ...app,
    sent,
    use: async () => {
      couponResponse = after.shift();
      app.dispatch(createAction('myCoupon/useCoupon')({ couponID: '5', code: null }));
      await wait(5);
      const { useCouponStatus, detailDataMap } = app.state().myCoupon;
      const record = detailDataMap['5'];
      return [useCouponStatus, !record?.error && !!record?.base.usedAt];
    },
  };
};

test.each<
  [
    what: string,
    uses: FakeResponse[],
    after: (FakeResponse | 'used now')[],
    outcomes: [status: number, isUsed: boolean][],
  ]
>([
  ['is accepted', [ok()], ['used now'], [[SUCCESS, true]]],
  ['is accepted, but the coupon fails to reload', [ok()], [undefined], [[SUCCESS, true]]],
  ['is accepted, but the reloaded coupon is still unused', [ok()], [ok(coupon)], [[SUCCESS, true]]],
  ['has a wrong PIN', [refused('Invalid staff code.')], [ok(coupon)], [[INVALID, false]]],
  ['comes after a use on another phone', [refused('Coupon is used.')], [ok(usedBefore)], [[FAILED, true]]],
  ['is lost on its way to the server', [undefined], [ok(coupon)], [[FAILED, false]]],
  ['is processed, but its response is lost', [undefined], ['used now'], [[SUCCESS, true]]],
  ['is processed, but a gateway responds with an error', [{ status: 502 }], ['used now'], [[SUCCESS, true]]],
  [
    'is processed, but the connection is lost until the next try',
    [undefined],
    [undefined, 'used now'],
    [
      [NO_NETWORK, false],
      [SUCCESS, true],
    ],
  ],
])(
  'using a coupon sends one request and shows the right result if the request %s',
  async (_, uses, after, outcomes) => {
    const { use, sent } = await openWallet(uses, after);
    for (const outcome of outcomes) expect(await use()).toEqual(outcome);
    expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(1);
  },
);

test('a guest’s wallet is empty and sends no request', async () => {
  const sent = fakeServer(() => undefined);
  const { dispatch, state } = startTestApp();
  dispatch(createAction('myCoupon/refreshMyCoupon')());
  await wait();
  expect([sent, state().myCoupon.nextLink]).toEqual([[], '']);
});

test('a coupon that does not exist is not reported as a connection error', async () => {
  const { dispatch, state } = await openWallet([], []);
  fakeServer(({ url }) => (url.endsWith('/6') ? { status: 404 } : undefined));
  for (const couponID of [6, 7]) dispatch(createAction('myCoupon/prepareDetailData')({ couponID }));
  await wait();
  const { detailDataMap } = state().myCoupon;
  expect([detailDataMap[6]?.error, detailDataMap[7]?.error]).toEqual(['NOT_FOUND', 'NO_NETWORK']);
});

test('a coupon’s id cannot change the path of a request', async () => {
  const { dispatch, sent } = await openWallet([], []);
  sent.length = 0;
  dispatch(createAction('myCoupon/useCoupon')({ couponID: '../campaigns/1', code: null }));
  dispatch(createAction('myCoupon/prepareDetailData')({ couponID: '../campaigns/1' }));
  await wait();
  expect(sent).toEqual([]);
});

const now = Date.parse('2030-06-10T12:00:00+08:00');

test.each<[string, fields: Partial<ServerCoupon>, card: object]>([
  [
    'without an expiry date',
    {},
    { displayDate: 'Always valid', lessThan6Days: false, isNew: false, unavailable: false },
  ],
  ['on its last day', { expiry_date: '2030-06-10' }, { displayDate: 'Last day', lessThan6Days: true }],
  ['with 6 days left', { expiry_date: '2030-06-15' }, { displayDate: '6 Days Left', lessThan6Days: true }],
  ['with 7 days left', { expiry_date: '2030-06-16' }, { displayDate: '16 Jun 2030', lessThan6Days: true }],
  ['with 8 days left', { expiry_date: '2030-06-17' }, { displayDate: '17 Jun 2030', lessThan6Days: false }],
  [
    'that is not valid yet',
    { effective_date: '2030-06-12T00:00:00+08:00' },
    { displayDate: '12 Jun 2030', unavailable: true },
  ],
  ['earned less than a day ago', { date_of_earning: '2030-06-09T12:00:01+08:00' }, { isNew: true }],
  ['bought a day ago', { date_of_purchase: '2030-06-09T12:00:00+08:00' }, { isNew: false }],
])('the card of a coupon %s shows the right date and labels', (_, fields, card) => {
  expect(getCardData({ ...coupon, ...fields }, now)).toMatchObject(card);
});

test('a coupon’s page works without a store, a brand and translations', () => {
  expect(getCouponDetailData(coupon, now)).toMatchObject({
    base: { serialNumber: '31-0-0-5', name: 'Coffee', images: [], displayDate: null },
    store: { shown: false },
    brand: { shown: false },
    instruction: { shown: false, title: 'HOW TO USE' },
  });
  const store = { id: 3, name: 'Central shop', address: '1 Queen’s Road' };
  const brand = { id: 7, name: 'Bean', icon_url: 'b.png' };
  expect(getCouponDetailData({ ...coupon, store, template: { ...template, brand } }, now)).toMatchObject({
    base: { serialNumber: '31-7-3-5' },
    store: { shown: true, name: 'Central shop', address: '1 Queen’s Road' },
    brand: { shown: true, showTopDash: true, name: 'Bean' },
  });
});
