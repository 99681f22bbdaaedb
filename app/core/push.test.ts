import { fakeServer, type Sent } from '../../tools/fakeServer';
import { startTestApp, wait } from '../../tools/testApp';
import { askForPush, renewPush } from '@/core/push';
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
/** The tokens that the server was told. */
const tokens = () => sent.splice(0).flatMap(({ body }) => body?.push_notification_token ?? []);
/** The answers so far. */
const ask = async () => {
  const answers: unknown[] = [];
  askForPush().then((answer) => answers.push(answer));
  await wait();
  return answers;
};

beforeEach(() => {
  sent = fakeServer(() => ({ status: 200, data: {} }));
  app = startTestApp({ users: { appInstallationID: 55 }, settings: { pushNotifications: false } });
  shownAlerts.length = 0;
});
afterEach(() => jest.restoreAllMocks());

// The system's question shows only where it may still be asked; the app's own alert is the second.
test.each([
  ['Android', 'denied', 'Not now', 'alert'],
  ['Android', 'blocked', undefined, 'alert'],
  ['iOS', 'denied', 'Never', 'silent'],
  ['iOS', 'blocked', undefined, 'alert'],
] as const)('%s, %s, answer %s: %s', async (system, state, answer, outcome) => {
  jest.replaceProperty(phone, 'isIos', system === 'iOS');
  control('permissions', { push: state });
  const answers = await ask();
  if (answer) await press(answer);
  if (outcome === 'alert') {
    expect(answers).toEqual([]);
    await press("Don't Allow");
  }
  expect([answers, shownAlerts, tokens()]).toEqual([[false], [], []]);
});

test('who leaves for the settings has not answered', async () => {
  control('permissions', { push: 'blocked' });
  const answers = await ask();
  await press('Settings');
  expect(answers).toEqual([undefined]);
});

test('a yes sends the token', async () => {
  control('permissions', { push: 'denied' });
  const answers = await ask();
  await press('Yes');
  expect([answers, tokens()]).toEqual([[true], [token]]);
  expect(app.state().settings.pushNotifications).toBe(true);
});

test('messages reach only a phone with a token', async () => {
  control('permissions', { push: 'granted' });
  expect(await renewPush()).toBe(true);
  await wait();
  expect(tokens()).toEqual([token]);
  jest.spyOn(push, 'readPushToken').mockRejectedValue(new Error('no push service'));
  expect([await renewPush(), tokens()]).toEqual([false, []]);
});
