import { fakeServer, type Sent } from '../../tools/fakeServer';
import { startTestApp, wait } from '../../tools/testApp';
import { refreshPushToken, requestPushPermission } from '@/core/push';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';
import * as phone from '@/platform/phone';
import * as push from '@/platform/push';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false }));

const press = async (text: string) => {
  shownAlerts
    .pop()
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();
  await wait();
};

const token = expect.stringContaining('push-');

let app: ReturnType<typeof startTestApp>;
let sent: Sent[];
/** The push tokens that the server has received since the last call. */
const tokens = () => sent.splice(0).flatMap(({ body }) => body?.push_notification_token ?? []);
/** Calls `requestPushPermission`. Its result is added to the returned list as soon as there is one. */
const request = async () => {
  const results: unknown[] = [];
  requestPushPermission().then((result) => results.push(result));
  await wait();
  return results;
};

beforeEach(() => {
  sent = fakeServer(() => ({ status: 200, data: {} }));
  app = startTestApp({ users: { appInstallationID: 55 }, settings: { pushNotifications: false } });
  shownAlerts.length = 0;
});
afterEach(() => jest.restoreAllMocks());

// The system only shows its dialog if the permission is 'denied', not if it is 'blocked'. 'alert' means that the app
// then shows its own alert.
test.each([
  [
    'the app shows its own alert after the member refuses push messages on Android',
    'Android',
    'denied',
    'Not now',
    'alert',
  ],
  ['the app shows its own alert if push messages are blocked on Android', 'Android', 'blocked', undefined, 'alert'],
  [
    'the app shows no alert of its own after the member refuses push messages on iOS',
    'iOS',
    'denied',
    'Never',
    'silent',
  ],
  ['the app shows its own alert if push messages are blocked on iOS', 'iOS', 'blocked', undefined, 'alert'],
] as const)('%s', async (_, system, state, button, outcome) => {
  jest.replaceProperty(phone, 'isIos', system === 'iOS');
  control('permissions', { push: state });
  const results = await request();
  if (button) await press(button);
  if (outcome === 'alert') {
    expect(results).toEqual([]);
    await press("Don't Allow");
  }
  expect([results, shownAlerts, tokens()]).toEqual([[false], [], []]);
});

test('a member who goes to the phone’s settings has neither allowed nor refused push messages', async () => {
  control('permissions', { push: 'blocked' });
  const results = await request();
  await press('Settings');
  expect(results).toEqual([undefined]);
});

test('allowing push messages sends the token', async () => {
  control('permissions', { push: 'denied' });
  const results = await request();
  await press('Yes');
  expect([results, tokens()]).toEqual([[true], [token]]);
  expect(app.state().settings.pushNotifications).toBe(true);
});

test('refreshPushToken returns false if the phone has no push token', async () => {
  control('permissions', { push: 'granted' });
  expect(await refreshPushToken()).toBe(true);
  await wait();
  expect(tokens()).toEqual([token]);
  jest.spyOn(push, 'getPushToken').mockRejectedValue(new Error('no push service'));
  expect([await refreshPushToken(), tokens()]).toEqual([false, []]);
});
