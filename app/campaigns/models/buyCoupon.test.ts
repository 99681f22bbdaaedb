import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import { collectMilestone } from '@/campaigns/flows';
import { serverNow, updateServerClock } from '@/core/serverClock';
import { createAction } from '@/core/store';
import { i18n, t, type TextKey } from '@/localisation/i18n';
import { shownAlerts } from '@/platform/alert.web';

const redeem = createAction('buyCoupon/buyCoupon');
const order = { campaignID: 804, desiredStore: 501, desiredQuantity: 2 };
const refused = (detail: string) => ({ status: 400, data: { detail } });

beforeEach(() => {
  i18n.locale = 'en';
  shownAlerts.length = 0;
  jest.useFakeTimers();
});
afterEach(() => void jest.useRealTimers());

const date = 'Wed, 10 Jun 2026 02:00:00 GMT';
const bought = [{ id: 1, date_of_purchase: '2026-06-10T10:00:00+08:00' }];
const earned = [{ id: 1, date_of_earning: '2026-06-10T10:00:00+08:00' }];
const boughtBefore = [{ id: 1, date_of_purchase: '2026-06-10T09:59:58+08:00' }];

type Response = { status: number; data?: object } | undefined;
test.each<[string, Response, wallet: object[] | undefined, TextKey | undefined]>([
  ['is accepted', { status: 201, data: {} }, undefined, undefined],
  [
    'asks for more coupons than are left',
    refused('Desired coupons are not enough.'),
    undefined,
    'campaignDetail.couponNotEnough',
  ],
  ['is refused for another reason', refused('Limit: 1'), undefined, 'campaignDetail.couponReachLimit'],
  ['loses its response, and the wallet has the bought coupon', undefined, bought, undefined],
  ['loses its response, and the wallet has the coupon as an earned one', undefined, earned, undefined],
  ['fails on the server', { status: 500 }, boughtBefore, 'ticket_cannot_process_your_request'],
  ['gets no response, and the wallet cannot be loaded', undefined, undefined, 'seems_there_is_an_error_here'],
])(
  'two quick presses send one redemption, and show the right result if it %s',
  async (uid, response, wallet, message) => {
    const sent = fakeServer(({ method, url }) => {
      if (method === 'POST') return response;
      return url.includes('/coupons') && wallet ? { status: 200, data: wallet, headers: { date } } : { status: 404 };
    });
    const { state, dispatch, newActions } = startTestApp({ users: { isLogin: true, userInfo: { uid } as never } });
    // In real use, the app has learned the server's time from earlier responses.
    updateServerClock(date);
    dispatch(redeem(order));
    dispatch(redeem(order));
    await jest.advanceTimersByTimeAsync(900);
    expect(state().buyCoupon.confirmButtonStatus).toBe(1);
    await jest.advanceTimersByTimeAsync(200);
    expect(state().buyCoupon.confirmButtonStatus).toBe(message ? 0 : 2);
    expect(shownAlerts.map((alert) => alert.message)).toEqual(message ? [t(message)] : []);
    const redeemed = sent.filter(({ method }) => method === 'POST');
    expect(redeemed.map(({ body }) => [body.desired_coupon_store, body.desired_coupon_quantity])).toEqual([[501, 2]]);
    expect(newActions().includes('users/fetchPointAccount')).toBe(!message);
  },
);

test('a redemption that fails after its sheet has closed says which coupon it was', async () => {
  fakeServer(({ method }) => (method === 'POST' ? refused('Limit: 1') : { status: 404 }));
  const { dispatch } = startTestApp({
    users: { isLogin: true, userInfo: { uid: 'u3' } as never },
    campaignDetail: { campaigns: { 804: { buyCouponData: { title: 'A free coffee' } as never } } },
  });
  dispatch(redeem(order));
  await jest.advanceTimersByTimeAsync(1100);
  expect(shownAlerts).toMatchObject([{ title: 'A free coffee', message: t('campaignDetail.couponReachLimit') }]);
});

test('a redemption that fails after the member has signed out shows no alert', async () => {
  fakeServer(() => undefined);
  const { dispatch } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'u1' } as never } });
  dispatch(redeem(order));
  await jest.advanceTimersByTimeAsync(500);
  dispatch(createAction('users/logoutUser')());
  await jest.advanceTimersByTimeAsync(1000);
  expect(shownAlerts).toEqual([]);
});

test('a milestone’s coupon does not count as the coupon of a redemption that never reached the server', async () => {
  const wallet: object[] = [];
  let isOnline = false;
  const sent = fakeServer(({ method, url, body }) => {
    if (!isOnline) return undefined;
    if (method === 'POST') wallet.push({ id: wallet.length, date_of_earning: new Date(serverNow()).toISOString() });
    return { status: 200, data: url.includes('/coupons') ? wallet : (body ?? []) };
  });
  const userInfo = { uid: 'u4', isKolvPlusUser: true } as never;
  const { dispatch } = startTestApp({ users: { isLogin: true, userInfo } });
  dispatch(redeem(order));
  await jest.advanceTimersByTimeAsync(3000);
  isOnline = true;
  collectMilestone({ groupMissionId: 9001, coupon: 1, buttonStatus: { value: 'collect' } } as never, () => undefined);
  await jest.advanceTimersByTimeAsync(3000);
  dispatch(redeem(order));
  await jest.advanceTimersByTimeAsync(3000);
  const changes = sent.filter(({ method }) => method === 'POST').map(({ url }) => url.split('/').at(-1));
  expect(changes).toEqual(['campaign_participation_records', 'mission_collect', 'campaign_participation_records']);
});

test('closing the sheet does not cancel a redemption, nor does it block the redemption of another coupon', async () => {
  const sent = fakeServer(({ method }) => (method === 'POST' ? { status: 201, data: {} } : { status: 404 }));
  const { state, dispatch } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'u2' } as never } });
  dispatch(redeem(order));
  dispatch(createAction('buyCoupon/resetCouponModal')());
  dispatch(redeem(order));
  await jest.advanceTimersByTimeAsync(500);
  dispatch(createAction('buyCoupon/resetCouponModal')());
  dispatch(redeem({ ...order, campaignID: 801 }));
  await jest.advanceTimersByTimeAsync(600);
  const confirmed = { store: 501, count: 2 };
  expect(state().buyCoupon).toMatchObject({ confirmButtonStatus: 1, campaignID: 801, confirmed });
  await jest.advanceTimersByTimeAsync(2500);
  expect(state().buyCoupon).toMatchObject({ confirmButtonStatus: 2, campaignID: 801 });
  expect(sent.filter(({ method }) => method === 'POST').map(({ body }) => body.campaign)).toEqual([804, 801]);
});
