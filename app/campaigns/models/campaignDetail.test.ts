import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import { checkIn, participate } from '@/campaigns/flows';
import { ACTION_BUTTON_STATUS } from '@/campaigns/records/actionBar';
import * as navigation from '@/core/navigation';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import { i18n } from '@/localisation/i18n';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';

const { NORMAL, LOADING, TICK } = ACTION_BUTTON_STATUS;

const campaign = {
  id: 7,
  type: 'EARNING_CAMPAIGN',
  name: 'Market',
  number_of_people_participate: 40,
  earning_campaign_type_earning_rule: {
    type: 'GPS_CHECK_IN',
    number_of_points: 20,
    habit_type_campaign_to_earn_rewards: null,
  },
  location: { name: 'Green Hall', translations: [{ language: 'zh-Hant', name: '綠堂' }] },
  translations: [{ language: 'zh-Hant', name: '農墟' }],
};
const reward = { rewards: { points: 20, carbon: 38 }, transaction_offline_event_type: 'APPROVED' };

type Responses = { [request: string]: object | undefined };
const refused = (detail: string) => ({ status: 400, data: { detail } });

/** Each key is a part of "METHOD url". All other requests get a 404, except for campaign 7. */
const serve = (responses: Responses = {}): Sent[] =>
  fakeServer(({ method, url }) => {
    const request = Object.keys(responses).find((part) => `${method} ${url}`.includes(part));
    const response = request && responses[request];
    if (response) return 'status' in response ? (response as { status: number }) : { status: 200, data: response };
    return url === '/campaigns/7' ? { status: 200, data: campaign } : { status: 404, data: {} };
  });
const records = 'campaign_participation_records';
const bodies = (sent: Sent[]) => sent.filter(({ url }) => url.includes(records)).map(({ body }) => body);

let members = 0;
const startApp = (loadedToken = true) =>
  startTestApp({
    startUp: { loadedToken },
    users: { isLogin: true, accessToken: 'x', appInstallationID: 55, userInfo: { uid: `m-${++members}` } },
  });
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

let toasts: string[];
let opened: [route: string, params?: any][];
let stopToasts: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  toasts = [];
  opened = [];
  shownAlerts.length = 0;
  stopToasts = onToast(({ text }) => void toasts.push(text));
  for (const method of ['navigate', 'push'] as const) {
    jest.spyOn(navigation, method).mockImplementation((...route: any) => void opened.push(route));
  }
  control('online', true);
  control('permissions', { location: 'granted' });
  control('position', { latitude: 22.3, longitude: 114.17 });
});
afterEach(() => {
  stopToasts();
  i18n.locale = 'en';
  jest.useRealTimers();
});

const get = createAction('campaignDetail/getCampaignDetail');

test('a campaign that was opened before is shown without a connection, in the current language', async () => {
  serve();
  const { state, dispatch } = startApp();
  dispatch(get({ campaignID: '7' }));
  await wait(900);
  expect(state().campaignDetail.campaigns[7]).toBeUndefined();
  await wait(200);
  const online = state().campaignDetail.campaigns[7]!;
  expect(online).toMatchObject({ isLoading: false, data: { basic: { name: 'Market' }, earning: { joined: 40 } } });

  control('online', false);
  i18n.locale = 'zh-hk';
  dispatch(get({ campaignID: 7 }));
  // A link can contain any text as an id, even the name of one of the model's fields.
  dispatch(get({ campaignID: 'rewards' }));
  await wait(0);
  expect(state().campaignDetail).toMatchObject({ rewards: null, campaigns: { rewards: { hasError: true } } });
  dispatch(get({ campaignID: 7 }));
  await wait(0);
  expect(state().campaignDetail.campaigns[7]).toMatchObject({
    isLoading: false,
    data: { basic: { name: '農墟' }, coupon: { lastUpdateTime: online.data!.coupon.lastUpdateTime } },
  });
  expect(toasts).toHaveLength(1);
});

test('the first run recognises the railway rides campaign and shows its number of participants', async () => {
  serve({
    '/afc/global-settings': { afc_campaign_id: 7, level_1_points: 5 },
    '/afc_participated_people': { afc_participated_people: 43210 },
  });
  const { state, dispatch } = startApp();
  dispatch(get({ campaignID: '7' }));
  await wait(1100);
  expect(state().campaignDetail.campaigns[7]).toMatchObject({
    actionBar: { isAFCCampaign: true, pointRewardText: '5+' },
    data: { earning: { isEarning: true, joined: 43210 } },
  });
});

const press = (text: string) =>
  shownAlerts
    .pop()
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();

const openDetail = async () => {
  const app = startApp();
  app.dispatch(get({ campaignID: 7 }));
  await wait(1100);
  return { ...app, status: () => app.state().campaignDetail.campaigns[7]?.actionBar?.status };
};

test('pressing the check-in button several times checks in once', async () => {
  const sent = serve({ [records]: reward });
  const { state, status, newActions, dispatch } = await openDetail();
  // This response arrives during the check-in, and must not reset the button.
  dispatch(get({ campaignID: 7 }));
  await wait(500);
  participate(7);
  participate(7);
  expect(status()).toBe(LOADING);
  await wait(600);
  participate(7);
  await wait(600);
  checkIn(7);
  await wait(5000);
  expect(bodies(sent)).toEqual([
    { check_in_latitude: '22.300000', check_in_longitude: '114.170000', app_installation: 55, campaign: 7 },
  ]);
  expect(status()).toBe(TICK);
  expect(state().campaignDetail).toMatchObject({ rewards: reward.rewards, transaction: { type: 'APPROVED' } });
  expect(newActions()).toEqual(expect.arrayContaining(['users/fetchPointAccount', 'users/fetchCarbonAccount']));
});

test('two check-ins at the same time both show their rewards, and a lost response reloads the points', async () => {
  serve({ [records]: reward });
  const { state, dispatch, newActions } = await openDetail();
  checkIn(7);
  checkIn(8);
  await wait(5000);
  const collect = createAction('campaignDetail/resetReward');
  const shownRewards = [];
  for (let i = 0; i < 3; i += 1) {
    shownRewards.push(state().campaignDetail.rewards);
    dispatch(collect());
    expect(state().campaignDetail.rewards).toBeNull();
    await wait(400);
  }
  expect(shownRewards).toEqual([reward.rewards, reward.rewards, null]);

  fakeServer(() => undefined);
  newActions();
  checkIn(9);
  await wait(5000);
  expect(newActions()).toContain('users/fetchPointAccount');
});

test('a habit checks in at its target campaign, and its own button shows the result', async () => {
  const sent = serve({ [records]: reward });
  const { status } = await openDetail();
  checkIn(7, 701);
  await wait(3000);
  expect([bodies(sent)[0].campaign, status()]).toEqual([701, TICK]);
});

const invalidPlace = 'Check-in location is not within designated radius.';
const longLimit = 'Sorry. Exceed campaign per head overall limit: 1.';
const tryAgain = 'Oops! Something went wrong, please try again later!';

test.each<[string, { permission?: 'denied' | 'blocked'; answer?: string; offline?: true; detail?: string }, string[]]>([
  ['needs a location permission that is refused', { permission: 'denied', answer: 'Not now' }, []],
  ['needs a location permission that is blocked', { permission: 'blocked', answer: 'Cancel' }, []],
  ['has no connection', { offline: true }, [expect.stringContaining('No Internet Connection')]],
  ['is at the wrong place', { detail: invalidPlace }, ['Invalid location, please check and try again later']],
  ['is over the limit', { detail: longLimit }, [expect.stringContaining('You’ve reached the limit for this reward')]],
  ['is refused without a reason', { detail: '' }, [tryAgain]],
])('after a check-in that %s, the button can be pressed again', async (_, situation, expected) => {
  const sent = serve({ [records]: refused(situation.detail ?? '') });
  const { status } = await openDetail();
  control('permissions', { location: situation.permission ?? 'granted' });
  control('online', !situation.offline);
  for (const round of [1, 2]) {
    checkIn(7);
    await wait(10);
    expect(status()).toBe(LOADING);
    press(situation.answer ?? '');
    await wait(3000);
    expect(status()).toBe(NORMAL);
    expect(toasts).toHaveLength(round * expected.length);
    expect(bodies(sent)).toHaveLength(situation.detail === undefined ? 0 : round);
  }
  if (expected.length) expect(toasts[0]).toEqual(expected[0]);
});

test('a check-in that fails after the member has signed out shows no toast', async () => {
  serve({ [records]: { status: 500 } });
  const { dispatch } = await openDetail();
  checkIn(7);
  await wait(1500);
  dispatch(createAction('users/logoutUser')());
  await wait(5000);
  expect(toasts).toEqual([]);
});

const scan = createAction('campaignDetail/getZIDRewardInfo');
const code = { campaignID: 7, qr_code: 'ABC' };
const withLocationCheck = { ...campaign, location_check_enabled: true };

test('a code that is opened before the tokens are loaded waits for them, and is sent once', async () => {
  const sent = serve({ [records]: reward });
  const { state, dispatch } = startApp(false);
  dispatch(scan(code));
  await wait(5000);
  expect(sent).toHaveLength(0);
  dispatch(createAction('startUp/startUp')());
  await wait(5000);
  expect(bodies(sent)).toEqual([{ app_installation: 55, campaign: 7, ...code }]);
  expect(opened).toMatchObject([['CustomRewardPopup', { point: 20, carbon: 38, firstButtonText: 'Collect' }]]);
  expect(state().campaignDetail).toMatchObject({ getZIDRewardInfo: null, verifyQrCode: null });
});

test('scanning the same code twice shows its rewards once', async () => {
  const sent = serve({ [records]: reward });
  const { dispatch } = startApp();
  dispatch(scan(code));
  await wait(300);
  dispatch(scan(code));
  await wait(5000);
  expect([bodies(sent).length, opened.length]).toEqual([1, 1]);
  dispatch(scan(code));
  await wait(1100);
  expect(bodies(sent)).toHaveLength(2);
});

test('scanning two codes in a row shows the rewards of both', async () => {
  const sent = serve({ [records]: reward });
  const { dispatch } = startApp();
  dispatch(scan(code));
  await wait(300);
  dispatch(scan({ ...code, qr_code: 'DEF' }));
  await wait(8000);
  expect([bodies(sent).length, opened.length]).toEqual([2, 2]);
});

test('a code that lists recycled items is sent to the endpoint for photos', async () => {
  const sent = serve({ [records]: reward });
  const codeWithItems = { ...code, item_amount_map: [{ name: 'cup', amount: '2' }] };
  startApp().dispatch(scan(codeWithItems));
  await wait(1100);
  expect(sent.find(({ url }) => url.endsWith('campaign_participation_records_v2'))?.body).toEqual({
    app_installation: 55,
    campaign: 7,
    campaign_type: 'PHOTO_TAKING',
    ...codeWithItems,
  });
});

test('first-try rewards are shown first, and the ordinary ones after them', async () => {
  serve({ [records]: { ...reward, first_try_rewards: { points: 100 } } });
  const { dispatch } = startApp();
  dispatch(scan(code));
  await wait(1100);
  expect(opened).toMatchObject([['CustomRewardPopup', { title: '🎉 First Try!', point: 100 }]]);
  opened[0][1].firstButtonAction();
  await wait(390);
  expect(opened).toHaveLength(1);
  await wait(10);
  expect(opened[1]).toMatchObject(['CustomRewardPopup', { title: '💯 Hurray!', point: 20 }]);
});

test('a campaign with a location check asks the member to confirm the place before it sends the code', async () => {
  const sent = serve({ [records]: reward, 'GET /campaigns/7': withLocationCheck });
  const { dispatch, state } = startApp();
  i18n.locale = 'zh-hk';
  control('permissions', { location: 'denied' });
  dispatch(scan(code));
  await wait(100);
  press('Yes');
  await wait(1100);
  expect(opened).toMatchObject([
    ['CheckLocationConfirmationPopup', { location_name: '綠堂', payload: code, currentLocation: { coords: {} } }],
  ]);
  expect([bodies(sent), state().location.lastLocation.coords]).toEqual([[], { latitude: 22.3, longitude: 114.17 }]);

  // Scanning the code again before the member has confirmed does not open a second question.
  dispatch(scan(code));
  const place = { longitude: 114.17, latitude: 22.3 };
  dispatch(createAction('campaignDetail/continueCampaignParticipation')({ ...code, ...place }));
  await wait(1100);
  expect(opened.map(([route]) => route)).toEqual(['CheckLocationConfirmationPopup', 'CustomRewardPopup']);
  expect(bodies(sent)).toEqual([{ app_installation: 55, campaign: 7, ...code, ...place }]);
});

test.each([
  ['Not now', []],
  ['Never', [['Cancel', 'Settings']]],
])('a code is not sent if the member answers "%s" to the request for their location', async (answer, alerts) => {
  const sent = serve({ [records]: reward, 'GET /campaigns/7': withLocationCheck });
  control('permissions', { location: 'denied' });
  startApp().dispatch(scan(code));
  await wait(100);
  press(answer);
  await wait(1100);
  expect([opened, bodies(sent)]).toEqual([[], []]);
  expect(shownAlerts.map(({ buttons }) => buttons.map(({ text }) => text))).toEqual(alerts);
});

test.each([
  ['qr code already used', 'This QR code has already been used.'],
  ['qr code already expired', 'Oops! Your QR code has expired.'],
  ['qr code is invalid', 'Invalid QR code, please check and try again later'],
])('the refusal "%s" shows an alert that leads back to the scanner', async (detail, message) => {
  serve({ [records]: refused(detail) });
  startApp().dispatch(scan(code));
  await wait(1100);
  expect([shownAlerts, toasts]).toMatchObject([[{ message, cancelable: false }], []]);
  press('Try again');
  expect(opened).toEqual([['Scanner']]);
});

test.each([
  ['ZID', 'qr code is invalid', 'invalid_zid_description_expired'],
  ['REVORIR', 'qr code is invalid', 'invalid_revorir_description_used'],
  ['VUZ', 'qr code already expired', 'invalid_vuz_description_expired'],
])(
  'a partner’s code of type %s needs a confirmation, and the refusal "%s" opens the error page',
  async (partner, detail, description) => {
    const info = { qrcode_type: partner, points: 1500 };
    serve({ security_qrcode_campaign_info: info, participation_security_qrcode: refused(detail) });
    const { dispatch } = startApp();
    dispatch(scan(code));
    await wait(0);
    expect(opened).toEqual([['ZIDContainer', { ...code, ...info }]]);
    const afterAction = jest.fn();
    dispatch(createAction('campaignDetail/verifyZID')({ ...code, ...info, afterAction }));
    await wait(0);
    expect(afterAction).toHaveBeenCalledTimes(1);
    expect(opened[1]).toMatchObject(['ZIDErrorPage', { description }]);
  },
);

const partnerCode = { ...code, qrcode_type: 'ZID', points: 1500 };

test.each([
  createAction('campaignDetail/verifyZID')(partnerCode),
  createAction('campaignDetail/participateCampaignTakingPhoto')({ subcategories: [], image: 'p1.jpeg' }),
])('signing out ends the loading state of a page that waits for $type', async ({ type, payload }) => {
  fakeServer(() => new Promise(() => undefined));
  const { dispatch } = startApp();
  const afterAction = jest.fn();
  dispatch({ type, payload: { ...payload, afterAction } });
  await wait(100);
  expect(afterAction).not.toHaveBeenCalled();
  dispatch(createAction('users/logoutUser')());
  expect(afterAction).toHaveBeenCalledTimes(1);
});

const checkInHere = { campaignID: 7, latitude: 22.3, longitude: 114.17 };

test.each([
  ['a code', scan(code), ['CustomRewardPopup']],
  ['a partner’s code', createAction('campaignDetail/verifyZID')(partnerCode), ['CustomRewardPopup']],
  ['a check-in', createAction('campaignDetail/verifyGPS')(checkInHere), []],
])('%s whose response is lost is not sent again: the next try shows its rewards', async (_, tryIt, pages) => {
  let history: object | undefined;
  const sent = fakeServer(({ url }) => {
    if (url.includes('activity_logs_v3')) return history && { status: 200, data: [history] };
    return /participation/.test(url) ? undefined : { status: 404 };
  });
  const { dispatch, newActions } = startApp();
  dispatch(tryIt);
  await wait(5000);
  expect([opened, toasts]).toEqual([[], ['Please check your internet connection and try again.']]);
  const log_info = { points: 20, carbon: 38, campaign_id: 7 };
  history = { id: 1, activity_time: new Date(Date.now() - 5000).toISOString(), log_info };
  newActions();
  dispatch(tryIt);
  await wait(5000);
  expect([opened.map(([route]) => route), toasts.length]).toEqual([pages, 1]);
  expect(newActions()).toContain('users/fetchPointAccount');
  expect(sent.filter(({ url }) => /participation/.test(url))).toHaveLength(1);
});

test('pressing "Collect" twice on first-try rewards does not lose the ordinary ones', async () => {
  const { dispatch, state } = startApp();
  const transaction = { type: 'APPROVED' as const };
  const firstRewards = { points: 100, rewards: reward.rewards, transaction };
  dispatch(createAction('campaignDetail/updateState')({ firstRewards }));
  dispatch(createAction('campaignDetail/clearFirstTryRewards')());
  dispatch(createAction('campaignDetail/clearFirstTryRewards')());
  expect(state().campaignDetail).toMatchObject({ firstRewards: null, rewards: null });
  await wait(400);
  expect(state().campaignDetail).toMatchObject({ rewards: reward.rewards, transaction });
});

test('several campaigns load at once; one that fails shows the data of an earlier visit, or an error', async () => {
  serve({
    'GET /campaigns/8': { ...campaign, id: 8 },
    'GET /campaigns/10': { ...campaign, id: undefined },
    'GET /campaigns/11': { ...campaign, translations: 'none' },
    'GET /campaigns/12': { status: 200 },
  });
  const { state, dispatch } = startApp();
  const entryOf = (id: number) => state().campaignDetail.campaigns[id];
  const ids = [7, 8, 9, 10, 11, 12];
  for (const campaignID of ids) dispatch(get({ campaignID }));
  await wait(1500);
  expect(ids.filter((id) => entryOf(id)?.data)).toEqual([7, 8]);
  expect(ids.filter((id) => entryOf(id)?.hasError)).toEqual([9, 10, 11, 12]);
  fakeServer(() => ({ status: 500 }));
  dispatch(get({ campaignID: 7 }));
  expect(entryOf(7)?.isLoading).toBe(true);
  await wait(1500);
  expect(entryOf(7)).toMatchObject({ isLoading: false, hasError: false, data: expect.anything() });
  dispatch(createAction('users/logoutUser')());
  expect(state().campaignDetail.campaigns).toEqual({});
});
