import {
  getAndUpdateGeo,
  getLocation,
  startLocationUpdates,
  stopLocationUpdates,
  checkAndRequestLocationPermission,
} from '@/core/location';
import { navigationRef } from '@/core/navigation';
import { delay } from '@/core/time';
import { t } from '@/localisation/i18n';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';
import * as phone from '@/platform/phone';
import * as position from '@/platform/position';
import type { Position, PositionRequest } from '@/platform/position';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false }));

type Answer = Position | 1 | 2 | 3;

/** What the phone's position service will say, and what happened in which order. */
let service: { watched?: Position; exact: Answer; exactAfterMs?: number; rough: Answer[] };
let log: string[];

const answerRequest = async ({ isExact, timeoutMs }: PositionRequest): Promise<Position> => {
  const answer = isExact ? service.exact : service.rough.shift()!;
  if (!isExact) log.push(`rough ${timeoutMs}`);
  else if (service.exactAfterMs) await delay(service.exactAfterMs);
  if (answer === 3) await delay(timeoutMs);
  if (typeof answer === 'number') throw { code: answer };
  return answer;
};

const here: Position = { coords: { latitude: 22.28, longitude: 114.16 }, timestamp: 0 };
const note = (word: string) => () => void log.push(word);
const noteError = ({ code }: any) => void log.push(`error ${code}`);
const ask = (onDenied?: (isUnavailable?: boolean) => void) =>
  void getLocation(note('found'), noteError, note('start'), onDenied, note('stored'));
const press = (text: string) =>
  shownAlerts
    .pop()
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  shownAlerts.length = 0;
  log = [];
  service = { exact: here, rough: [] };
  control('permissions', { location: 'granted' });
  jest.spyOn(position, 'readPosition').mockImplementation(answerRequest);
  jest.spyOn(position, 'watchPosition').mockImplementation((onPosition) => {
    if (service.watched) onPosition(service.watched);
    return () => undefined;
  });
});
afterEach(() => {
  stopLocationUpdates();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each<[string, Partial<typeof service>, string[]]>([
  ['the best of a second', { watched: here }, ['start', 'found', 'stored']],
  ['a rough one after it', { rough: [here] }, ['start', 'rough 3000', 'stored', 'found']],
  ['a second try', { exact: 3, rough: [3, here] }, ['rough 3000', 'rough 10000', 'stored', 'found']],
  ['an error in the end', { exact: 3, rough: [3, 3] }, ['rough 3000', 'rough 10000', 'error 3']],
  ['an error at once', { exact: 3, rough: [2] }, ['rough 3000', 'error 2']],
  ['a refusal by the phone', { exact: 1, rough: [1] }, ['denied true', 'rough 3000']],
  ['no start after the end', { watched: here, exactAfterMs: 2000 }, ['found', 'stored']],
])('a position request gives %s', async (_, says, expected) => {
  Object.assign(service, says);
  ask((isUnavailable) => log.push(`denied ${isUnavailable}`));
  await pass(20_000);
  expect(log).toEqual(expected);
});

test('an iPhone starts at once, without a probe', async () => {
  jest.replaceProperty(phone, 'isIos', true);
  Object.assign(service, { exact: 2, rough: [here] });
  ask();
  await pass(10);
  expect(log).toEqual(['start']);
  await pass(2000);
  expect(log).toEqual(['start', 'rough 3000', 'stored', 'found']);
});

test('a member who refuses is not asked again at once; one who refused for good is shown the way', async () => {
  control('permissions', { location: 'denied' });
  ask();
  await pass(10);
  press('Never');
  await pass(5000);
  expect([log, shownAlerts]).toEqual([[], []]);

  ask();
  await pass(10);
  expect(shownAlerts).toMatchObject([{ title: t('campaignDetail.locationPermissionTitle'), cancelable: false }]);
  expect(shownAlerts[0].buttons.map(({ text }) => text)).toEqual(['Cancel', 'Settings']);
});

test('phones without a position show one alert, until its button is pressed', async () => {
  Object.assign(service, { exact: 2, rough: [2, 2, 2, 2] });
  ask();
  ask();
  getAndUpdateGeo({});
  await pass(20_000);
  expect(shownAlerts).toHaveLength(1);
  expect(log.filter((word) => !word.startsWith('rough'))).toEqual([]);
  press('Cancel');
  getAndUpdateGeo({});
  await pass(20_000);
  expect(shownAlerts).toHaveLength(1);
  press('Cancel');
});

test('a recent position is kept, an older one is taken anew', async () => {
  service.watched = here;
  const renew = async (ageMs: number) => {
    getAndUpdateGeo({ lastLocation: { ...here, timestamp: Date.now() - ageMs }, onSuccess: note(`after ${ageMs}`) });
    await pass(1000);
  };
  await renew(59_999);
  await renew(60_000);
  expect(log).toEqual(['after 60000']);
});

test('the position stays fresh while the scanner is on top, and no longer', async () => {
  service.watched = here;
  const route = jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: '', name: 'Scanner' });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  startLocationUpdates(note('stored'));
  startLocationUpdates(note('twice'));
  await pass(21_000);
  expect(log).toEqual(['stored', 'stored']);
  route.mockReturnValue({ key: '', name: 'MainNavigator' });
  await pass(10_000);
  route.mockReturnValue({ key: '', name: 'Scanner' });
  await pass(30_000);
  expect(log).toHaveLength(2);
});

test.each([
  ['Yes', ['check denied', 'granted', 'result granted']],
  ['Not now', ['check denied', 'request denied', 'result denied']],
  ['Never', ['check denied', 'request blocked', 'result blocked']],
])('the answer "%s" to the system reaches its callback, then the common one', async (answer, expected) => {
  control('permissions', { location: 'denied' });
  checkAndRequestLocationPermission({
    onGranted: note('granted'),
    onCheckDenied: note('check denied'),
    onRequestDenied: note('request denied'),
    onRequestBlocked: note('request blocked'),
    onResult: (result) => log.push(`result ${result}`),
  });
  await pass(0);
  press(answer);
  await pass(0);
  expect(log).toEqual(expected);
});
