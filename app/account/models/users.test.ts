import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { aToken, startTestApp, wait } from '../../../tools/testApp';
import { Storage } from '@/core/storage';
import * as navigation from '@/core/navigation';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import { addAuthorization, removeAuthorization } from '@/core/tokens';
import { delay } from '@/core/time';
import * as device from '@/platform/device';

const record = { id: 7, membership_id: 'LF1', first_name: 'Ming', last_name: 'Chan', current_month_distance: 12345 };

const server = (responses: Record<string, unknown> = {}) =>
  fakeServer(({ method, url }: Sent) => {
    const match = Object.entries(responses).find(([start]) => `${method} ${url}`.includes(start));
    if (match) return match[1] as never;
    if (url.includes('/oauth2/token'))
      return { status: 200, data: { access_token: aToken('m-1'), refresh_token: 'r-1' } };
    if (/^\/customers\/m-1\?/.test(url)) return { status: 200, data: record };
    if (method === 'POST' && url === '/app_installations') return { status: 200, data: { id: 55 } };
    return { status: 404, data: {} };
  });

const lines = (sent: Sent[]) => sent.map(({ method, url }) => `${method} ${url.replace(/\?.*/, '')}`);

beforeEach(async () => {
  await Storage.set('IS_LOGIN', false);
  removeAuthorization();
});

test('signing in loads the member’s data, and links the phone to the member once', async () => {
  const sent = server();
  const { state, dispatch, newActions } = startTestApp({ users: { appInstallationID: 55 } });
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(10);
  expect(state().users).toMatchObject({
    isLogin: true,
    displayName: 'Ming',
    userInfo: { uid: 'm-1', currentMonthDistance: 12.345 },
  });
  const actions = newActions();
  const start = actions.indexOf('users/loginUser') + 1;
  expect(
    actions
      .slice(start)
      .filter(
        (type) =>
          !/updateState|setNewUser|Refresh$|clearList|refreshPointStatus|registerApp|HomeMissionList$/.test(type),
      ),
  ).toEqual([
    'users/fetchUserInfo',
    'splashAd/getSplashAd',
    'users/fetchPointAccount',
    'users/fetchCarbonAccount',
    'users/fetchPointStatus',
    'users/fetchKolvPlusPointAccount',
    'users/fetchFirstTryStatus',
    'users/fetchAFCConfig',
    'inboxMessages/refreshMessages',
    'progressive/updateProgressiveData',
    'progressive/getLifetimePointsData',
    'campaignList/refreshAllList',
    'whatToDoNext/getWhatToDoNext',
    'settings/getHomeInfoBar',
    'missionList/getFeaturedBasicMissionList',
    'missionList/getHabitualMissions',
    'missionList/getGroupMissions',
  ]);
  expect(sent.find(({ method }) => method === 'PATCH')?.body).toMatchObject({ customer: 7 });
  expect(lines(sent).filter((line) => line.endsWith('log_login'))).toHaveLength(1);
});

test('a sign-in is logged once, even if newer requests for the member’s record replace the first one', async () => {
  const sent = server();
  const { dispatch } = startTestApp({ users: { appInstallationID: 55 } });
  dispatch(createAction('users/login')({ code: 'c' }));
  for (let round = 0; round < 4; round++) {
    await wait(1);
    dispatch(createAction('users/fetchUserInfo')());
  }
  await wait(20);
  expect(lines(sent).filter((line) => line.endsWith('log_login'))).toHaveLength(1);
});

test('a sign-in is logged even if the member’s record fails to load, and the phone is linked later', async () => {
  const recordResponse = { status: 500, data: {} };
  const sent = server({ 'GET /customers/m-1?': recordResponse });
  const { dispatch } = startTestApp({ users: { appInstallationID: 55 } });
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(10);
  Object.assign(recordResponse, { status: 200, data: record });
  for (let round = 0; round < 2; round++) {
    dispatch(createAction('users/fetchUserInfo')());
    await wait(10);
  }
  expect(lines(sent).filter((line) => line.endsWith('log_login'))).toHaveLength(1);
  const updates = sent.filter(({ method, url }) => method === 'PATCH' && url.startsWith('/app_installations'));
  expect(updates.map(({ body }) => (body as { customer?: number }).customer)).toEqual([undefined, 7]);
});

test('the phone is linked to the member when their record first loads, even after a restart of the app', async () => {
  const sent = server();
  const { dispatch } = startTestApp({ users: { isLogin: true, appInstallationID: 55, userInfo: { uid: 'm-1' } } });
  dispatch(createAction('users/fetchUserInfo')());
  await wait(10);
  expect(sent.find(({ method }) => method === 'PATCH')?.body).toMatchObject({ customer: 7 });
});

test('a member’s record that loads during the logout does not link the phone to the member again', async () => {
  const sent = server({
    'GET /customers/m-1?': delay(20).then(() => ({ status: 200, data: record })),
    '/oauth2/revoke': delay(40).then(() => ({ status: 200 })),
  });
  const { dispatch } = startTestApp({ users: { appInstallationID: 55 } });
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(10);
  dispatch(createAction('users/logout')());
  await wait(50);
  const updates = sent.filter(({ method, url }) => method === 'PATCH' && url.startsWith('/app_installations'));
  expect(updates.map(({ body }) => (body as { customer?: number | null }).customer)).toEqual([null, null]);
});

test.each([
  ['a code that was used before', { status: 400, data: {} }],
  ['a token that cannot be read', { status: 200, data: { access_token: 'x', refresh_token: 'r' } }],
  ['no response', undefined],
])('with %s, nobody is signed in and no token is stored', async (_, response) => {
  fakeServer(() => response);
  const { state, dispatch } = startTestApp();
  const failureAction = jest.fn();
  dispatch(createAction('users/login')({ code: 'c', failureAction }));
  await wait(5);
  expect(state().users.isLogin).toBe(false);
  expect([await Storage.get('IS_LOGIN'), await Storage.get('ACCESS_TOKEN')]).toEqual([false, '']);
  expect(failureAction).toHaveBeenCalledTimes(1);
});

test('logging out unlinks the phone, revokes the newest token and keeps only the data of the phone', async () => {
  server();
  const { state, dispatch, newActions } = startTestApp({ users: { appInstallationID: 55, pushToken: 'p' } });
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(10);
  await Storage.set('REFRESH_TOKEN', 'r-newest');
  newActions();
  const sent = server();
  dispatch(createAction('users/logout')());
  dispatch(createAction('users/logout')());
  await wait(20);
  expect(lines(sent).slice(0, 2)).toEqual(['PATCH /app_installations/55', 'POST /oauth2/revoke']);
  expect(sent[0].body).toMatchObject({ customer: null });
  expect(sent[1].body).toMatch(/^token=r-newest&/);
  expect(state().users).toMatchObject({
    isLogin: false,
    appInstallationID: 55,
    pushToken: 'p',
    accessToken: null,
    userInfo: { uid: null },
  });
  expect(newActions().filter((type) => type === 'users/logoutUser')).toHaveLength(1);
  expect(await Storage.get('IS_LOGIN')).toBe(false);
});

test('a member who signs in while a logout is still in progress stays signed in', async () => {
  server({ '/oauth2/revoke': delay(30).then(() => ({ status: 200 })) });
  const { state, dispatch } = startTestApp({ users: { appInstallationID: 55, isLogin: true, refreshToken: 'r-0' } });
  dispatch(createAction('users/logout')());
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(150);
  expect(state().users).toMatchObject({ isLogin: true, userInfo: { uid: 'm-1' } });
  expect([await Storage.get('IS_LOGIN'), await Storage.get('REFRESH_TOKEN')]).toEqual([true, 'r-1']);
});

test('a failed request shows no toast if the member has signed out in the meantime', async () => {
  const toasts: string[] = [];
  const stop = onToast(({ text }) => toasts.push(text));
  server({ 'GET /afc/unbind-octopus-id': delay(20).then(() => ({ status: 500 })) });
  const { dispatch } = startTestApp();
  for (const signsOut of [false, true]) {
    addAuthorization('a');
    dispatch(createAction('users/unlinkOctopusID')());
    if (signsOut) removeAuthorization();
    await wait(30);
  }
  stop();
  expect(toasts).toHaveLength(1);
});

test('accepting the Octopus terms succeeds even if the response is lost', async () => {
  fakeServer(({ method }) =>
    method === 'POST'
      ? undefined
      : { status: 200, data: { ...record, agreed_terms_and_condition_date: new Date().toISOString() } },
  );
  const { dispatch } = startTestApp({ users: { userInfo: { uid: 'm-1' } } });
  const successAction = jest.fn();
  dispatch(createAction('users/linkOctopusID')({ successAction }));
  await wait(10);
  expect(successAction).toHaveBeenCalledTimes(1);
});

test('a consent that fails to save goes back to its old value, and an e-mail in use shows an error', async () => {
  const emailTakenResponse = { status: 400, data: { email_address: ['具有 email address 的 customer 已存在。'] } };
  fakeServer(({ body }) => (body?.email_address ? emailTakenResponse : { status: 500 }));
  const { state, dispatch } = startTestApp({
    users: { isLogin: true, userInfo: { uid: 'm-1', directMarketing: false } },
  });
  dispatch(createAction('users/changeDirectMarketing')());
  expect(state().users.userInfo.directMarketing).toBe(true);
  await wait(5);
  expect(state().users.userInfo.directMarketing).toBe(false);
  dispatch(createAction('users/changeDirectMarketing')());
  dispatch(createAction('users/changeDirectMarketing')());
  await wait(5);
  expect(state().users.userInfo.directMarketing).toBe(false);
  const toasts: string[] = [];
  const stop = onToast(({ text }) => toasts.push(text));
  dispatch(createAction('users/updateUserInfo')({ params: { email_address: 'a@b.c' } }));
  await wait(5);
  stop();
  expect(state().userInfoTemp.emailAddress).toMatchObject({ value: 'a@b.c', error: true });
  // The form is closed, so a toast has to tell the member that the address was not saved.
  expect(toasts).toEqual([state().userInfoTemp.emailAddress.errorMessage]);
});

test('the personal details form follows the member’s record, and saving does not undo a change in flight', async () => {
  const sent = fakeServer(() => delay(20).then(() => ({ status: 500 })));
  const { state, dispatch } = startTestApp({
    users: { isLogin: true, userInfo: { uid: 'm-1', emailAddress: 'a@b.c' } },
  });
  const district = { address: 'Sha Tin', district: 12 };
  dispatch(createAction('userInfoTemp/fill')());
  dispatch(createAction('userInfoTemp/updateState')({ district: { value: 'Sha Tin', id: 12 } }));
  dispatch(createAction('users/updateState')({ userInfo: { ...state().users.userInfo, emailAddress: 'new@b.c' } }));
  dispatch(createAction('userInfoTemp/fill')());
  for (let press = 0; press < 2; press++) dispatch(createAction('userInfoTemp/validateAndUpdateUserInfo')());
  await wait(40);
  expect(sent.map(({ body }) => body)).toEqual([{ ...district, email_address: 'new@b.c' }, district]);
});

test('a stale response does not undo a change to the member’s record', async () => {
  fakeServer(({ method }) =>
    method === 'GET'
      ? delay(20).then(() => ({ status: 200, data: record }))
      : { status: 200, data: { ...record, first_name: 'Mei' } },
  );
  const { state, dispatch } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'm-1' } } });
  dispatch(createAction('users/fetchUserInfo')());
  dispatch(createAction('users/updateUserInfo')({ params: {} }));
  await wait(40);
  expect(state().users.userInfo.firstName).toBe('Mei');
});

test('a stale response does not flip back a switch that the member has just changed', async () => {
  const response = (has_agreed_direct_marketing: boolean) => ({
    status: 200,
    data: { ...record, has_agreed_direct_marketing },
  });
  fakeServer(({ method }) => (method === 'GET' ? response(false) : delay(20).then(() => response(true))));
  const { state, dispatch } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'm-1' } } });
  dispatch(createAction('users/fetchUserInfo')());
  dispatch(createAction('users/changeDirectMarketing')());
  for (const ms of [10, 30]) {
    await wait(ms);
    expect(state().users.userInfo).toMatchObject({ firstName: 'Ming', directMarketing: true });
  }
});

test('logging out without a connection takes five seconds, and the phone keeps its registration', async () => {
  let register: (response: object) => void = () => undefined;
  const never = new Promise<undefined>(() => undefined);
  const sent = fakeServer(({ url }) =>
    url === '/app_installations' ? new Promise((resolve) => (register = resolve as typeof register)) : never,
  );
  const { state, dispatch } = startTestApp({ users: { isLogin: true, refreshToken: 'r-0', userInfo: { uid: 'm-1' } } });
  addAuthorization('a');
  dispatch(createAction('users/patchAppInstallation')({ language: 'en' }));
  dispatch(createAction('users/logout')());
  await wait(5000);
  expect(state().users.isLogin).toBe(false);
  expect(lines(sent)).toContainEqual(expect.stringContaining('/oauth2/revoke'));
  register({ status: 200, data: { id: 55, last_signed_in_date: '2026-01-01' } });
  await wait(0);
  expect(state().users).toMatchObject({ appInstallationID: 55, userInfo: { loginDate: null } });
});

test('updates that wait for the registration of the phone are sent even if it fails', async () => {
  const responses = [{ status: 500 }, { status: 200, data: { id: 55 } }, { status: 200, data: {} }];
  const sent = fakeServer(() => responses.shift());
  const { dispatch } = startTestApp({ users: { userInfo: { id: 7 } } });
  dispatch(createAction('users/patchAppInstallation')({ language: 'en' }));
  dispatch(createAction('users/registerApp')());
  dispatch(createAction('users/patchAppInstallation')({ push_notification_token: 'p' }));
  await wait(10);
  expect(lines(sent)).toEqual(['POST /app_installations', 'POST /app_installations', 'PATCH /app_installations/55']);
  expect(sent.slice(1).map(({ body }) => body)).toMatchObject([{ customer: 7 }, { push_notification_token: 'p' }]);
});

test('a phone is registered once, and updates in the meantime are sent afterwards', async () => {
  const sent = server();
  const { state, dispatch } = startTestApp();
  dispatch(createAction('users/patchAppInstallation')({ language: 'en' }));
  dispatch(createAction('users/patchAppInstallation')({ push_notification_token: 'p' }));
  await wait(10);
  expect(lines(sent)).toEqual(['POST /app_installations', 'PATCH /app_installations/55']);
  expect(sent[1].body).toMatchObject({ push_notification_token: 'p' });
  expect(state().users.appInstallationID).toBe(55);
});

test('if the device id cannot be read, the next update registers the phone', async () => {
  const sent = server();
  const errors = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const id = jest.spyOn(device, 'deviceId').mockRejectedValueOnce(new Error('busy'));
  const { state, dispatch } = startTestApp();
  dispatch(createAction('users/patchAppInstallation')({ language: 'en' }));
  await wait(5);
  expect(errors).toHaveBeenCalledTimes(1);
  errors.mockRestore();
  dispatch(createAction('users/patchAppInstallation')({ language: 'en' }));
  await wait(5);
  expect(lines(sent)).toEqual(['POST /app_installations']);
  expect(state().users.appInstallationID).toBe(55);
  id.mockRestore();
});

test('a reward waits at most two seconds for the rating, and not at all if a newer request cancels its own', async () => {
  const responses: (undefined | object)[] = [{ popup_status: true }, undefined];
  fakeServer(async () => {
    const data = responses.shift();
    if (!data) await new Promise((resolve) => setTimeout(resolve, 8000));
    return { status: 200, data: data ?? { popup_status: true } };
  });
  const { state, dispatch } = startTestApp({ users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm-1' } } });
  const afterAction = jest.fn();
  const fetchStatus = () => dispatch(createAction('users/fetchNpsStatus')({ afterAction }));
  fetchStatus();
  await wait(0);
  expect(afterAction.mock.calls).toEqual([[true, undefined]]);
  fetchStatus();
  fetchStatus();
  expect(afterAction).toHaveBeenCalledTimes(2);
  await wait(2000);
  expect(afterAction).toHaveBeenCalledTimes(3);
  await wait(18_000);
  expect([afterAction.mock.calls.length, state().users.showGroupMissionNpsRating]).toEqual([3, true]);
});

test('a ride reward whose response is lost is collected once, and the right points are shown', async () => {
  const opened = jest.spyOn(navigation, 'push').mockImplementation(() => undefined);
  const rows: object[] = [];
  const sent = fakeServer(({ url }) => {
    if (url.includes('activity_logs')) return { status: 200, data: rows };
    if (!url.includes('collect-points')) return { status: 404 };
    rows.push({
      id: 1,
      activity_time: new Date().toISOString(),
      log_info: { points: 50, carbon: 300 },
      activity_content_object: { transaction_type: 'OCTOPUS_TRANSPORT' },
    });
    return undefined;
  });
  const { dispatch } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'm-1' } } });
  dispatch(createAction('users/collectRewards')());
  await wait(5);
  expect(opened.mock.calls).toEqual([
    ['CollectRewards', { afcTotalPoints: 50, afcTotalCarbonSave: 300, showRating: false }],
  ]);
  expect(lines(sent).filter((line) => line.includes('collect-points'))).toHaveLength(1);
});
