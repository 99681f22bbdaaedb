import { checkPermission, requestPermission } from '@/core/push';
import type { Action } from '@/core/store';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';
import * as phone from '@/platform/phone';
import * as push from '@/platform/push';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false }));

const settle = () => new Promise((resolve) => setTimeout(resolve));
const press = async (text: string) => {
  shownAlerts
    .pop()
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();
  await settle();
};
const tokenActions = ['users/updateState', 'users/patchAppInstallation', 'settings/updateNotifications'];

let log: unknown[];
const dispatch = ({ type }: Action) => void log.push(type);
const ask = async (withAlert = true) => {
  requestPermission(
    dispatch,
    withAlert,
    () => log.push('done'),
    (isAllowed) => log.push(isAllowed),
    () => log.push('settings'),
  );
  await settle();
};

beforeEach(() => {
  log = [];
  shownAlerts.length = 0;
});
afterEach(() => jest.restoreAllMocks());

// The system's question shows only where it may still be asked; the app's own alert is the second.
test.each([
  ['Android', 'denied', 'Not now', true, 'alert'],
  ['Android', 'denied', 'Not now', false, 'silent'],
  ['Android', 'blocked', undefined, true, 'alert'],
  ['iOS', 'denied', 'Never', true, 'silent'],
  ['iOS', 'blocked', undefined, true, 'alert'],
  ['iOS', 'blocked', undefined, false, 'silent'],
] as const)('%s, %s, answer %s, alert %s: %s', async (system, state, answer, withAlert, outcome) => {
  jest.replaceProperty(phone, 'isIos', system === 'iOS');
  control('permissions', { push: state });
  await ask(withAlert);
  if (answer) await press(answer);
  if (outcome === 'alert') {
    expect(log).toEqual([]);
    await press("Don't Allow");
  }
  expect(shownAlerts).toEqual([]);
  expect(log).toEqual([false, 'done']);
});

test('who leaves for the settings gives no answer', async () => {
  control('permissions', { push: 'blocked' });
  await ask();
  await press('Settings');
  expect(log).toEqual(['settings']);
});

test('a yes sends the token', async () => {
  control('permissions', { push: 'denied' });
  await ask();
  await press('Yes');
  expect(log).toEqual([true, 'done', ...tokenActions]);
});

test('a check is positive only with a token', async () => {
  control('permissions', { push: 'granted' });
  const onResult = (isAllowed: boolean) => log.push(isAllowed);
  await checkPermission(dispatch, onResult);
  expect(log.splice(0)).toEqual([true, ...tokenActions]);
  jest.spyOn(push, 'readPushToken').mockRejectedValue(new Error('no push service'));
  await checkPermission(dispatch, onResult);
  expect(log).toEqual([false]);
});
