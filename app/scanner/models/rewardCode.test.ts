import { waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import * as navigation from '@/core/navigation';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';

const wonCoupons = {
  rewardSingleCodeUsageRecordId: 9,
  couponQuantity: 2,
  couponSet: { id: 33, name: 'Tea', translations: [] },
};
const check = createAction('rewardCode/checkRegistrationCodeCoupon')();
const choose = createAction('rewardCode/getRewardCodeCouponApplicableStores')();
const refused = (detail: string) => ({ status: 400, data: { detail } });
const store = (id: number, stock_count: number) => ({ id, name: `Shop ${id}`, stock_count, translations: [] });

const show = (name: string) =>
  jest.spyOn(navigation.navigationRef, 'getCurrentRoute').mockReturnValue({ key: name, name });

let opened: string[];
let toasts: string[];
let stopToasts: () => void;
beforeEach(() => {
  opened = [];
  toasts = [];
  stopToasts = onToast(({ text }) => void toasts.push(text));
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation.navigationRef, 'getRootState').mockReturnValue({ routes: [] } as never);
  show('RegistrationCodeRewardPopup');
  jest.spyOn(navigation, 'navigate').mockImplementation((name) => void opened.push(name));
  jest.spyOn(navigation, 'push').mockImplementation((name) => void opened.push(name));
  jest.spyOn(navigation, 'navigationReset').mockImplementation(() => void opened.push('reset'));
});
afterEach(() => stopToasts());

let members = 0;
const open = (responses: Record<string, { status: number; data?: unknown }>) => {
  const sent = fakeServer(
    ({ url }) => responses[Object.keys(responses).find((urlPart) => url.includes(urlPart)) ?? ''],
  );
  return { sent, ...startTestApp({ users: { accessToken: 'x', userInfo: { uid: `m-${++members}` } } }) };
};

const expired = 'Oops! This code has just expired. Thank you for signing up.';

test.each([
  ['brings a coupon opens its popup', { status: 200, data: wonCoupons }, 'RegistrationCodeRewardPopup', []],
  ['brings no coupon opens the welcome page', { status: 200, data: {} }, 'SignUpCongrats', []],
  [
    'does not exist opens the welcome page and shows a toast',
    refused('Registration code does not exist'),
    'SignUpCongrats',
    [expired],
  ],
  [
    'is refused for an unknown reason opens the welcome page',
    refused('Registration code does not exist.'),
    'SignUpCongrats',
    [],
  ],
  ['gets no response opens the welcome page', undefined, 'SignUpCongrats', []],
])('after the sign-up, a registration code that %s', async (_, response, route, expectedToasts) => {
  const { state, dispatch } = open({ check_registration: response as { status: number } });
  dispatch(check);
  expect(state().rewardCode.checkingRegistrationCodeCoupon).toBe(true);
  await waitFor(() => expect(state().rewardCode.checkingRegistrationCodeCoupon).toBe(false));
  expect([opened, toasts]).toEqual([[route], expectedToasts]);
});

test.each([
  [
    'a coupon of several stores lets the member choose one',
    [store(1, 0), store(2, 5)],
    ['RegistrationCodeSelectStore'],
    [],
  ],
  ['a coupon that no store has in stock opens the welcome page', [store(1, 0), store(2, 0)], ['reset'], []],
  ['a coupon of a single store redeems it there', [store(7, 1)], ['reset'], [7]],
])('collecting %s', async (_, stores, routes, redeemedAt) => {
  const { sent, dispatch } = open({
    applicable_stores: { status: 200, data: stores },
    redeem: { status: 200, data: {} },
  });
  dispatch(choose);
  await waitFor(() => expect(opened).toEqual(routes));
  expect(sent.filter(({ url }) => url.includes('redeem')).map(({ body }) => body.store)).toEqual(redeemedAt);
});

test.each([
  ['can still be collected if there was no response', undefined, true],
  ['can still be collected if the server failed', { status: 502 }, true],
  ['cannot be collected if the server refused it', refused('No'), false],
])('after a failed attempt, a coupon %s', async (_, response, canCollectLater) => {
  const { state, dispatch } = open({ redeem: response as { status: number } });
  dispatch(createAction('rewardCode/redeemCoupon')());
  const routes = ['reset', ...(canCollectLater ? ['RegistrationCodeRewardPopup'] : [])];
  await waitFor(() => expect([opened, toasts.length]).toEqual([routes, 1]));
  expect(state().rewardCode.canCollectLater).toBe(canCollectLater);
});

test('two presses on collect redeem the coupon once', async () => {
  const { sent, dispatch } = open({ redeem: { status: 200, data: {} } });
  dispatch(createAction('rewardCode/redeemCoupon')());
  dispatch(createAction('rewardCode/redeemCoupon')());
  await waitFor(() => expect([opened, toasts.length]).toEqual([['reset'], 1]));
  expect(sent.map(({ body }) => body.store)).toEqual([null]);
});

test('after a failed check the next start asks for coupons again, and offers them only on the home tab', async () => {
  const first = open({});
  first.dispatch(check);
  await waitFor(() => expect(opened).toEqual(['SignUpCongrats']));
  const { isCouponDue } = first.state().rewardCode;
  for (const [name, routes] of [
    ['CouponDetail', ['SignUpCongrats']],
    ['TramexHomeContainer', ['SignUpCongrats', 'RegistrationCodeRewardPopup']],
  ] as const) {
    show(name);
    fakeServer(({ url }) => (url.includes('check_registration') ? { status: 200, data: wonCoupons } : { status: 404 }));
    const { state, dispatch } = startTestApp({ users: { userInfo: { uid: 'm-1' } }, rewardCode: { isCouponDue } });
    dispatch(createAction('startUp/startUp')());
    await waitFor(() => expect(state().rewardCode).toMatchObject({ couponQuantity: 2, isCouponDue: true }));
    expect(opened).toEqual(routes);
  }
  first.dispatch(createAction('rewardCode/redeemCoupon')());
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(opened).toHaveLength(2);
});
