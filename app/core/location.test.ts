import { startTestApp } from '../../tools/testApp';
import {
  currentPosition,
  findPosition,
  refreshPosition,
  startLocationUpdates,
  stopLocationUpdates,
} from '@/core/location';
import { navigationRef } from '@/core/navigation';
import { createAction } from '@/core/store';
import { delay } from '@/core/time';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';
import * as position from '@/platform/position';
import type { Position, PositionRequest } from '@/platform/position';

/** A position or the code of a `PositionError`: 1 is refused, 2 is not available, 3 is a timeout. */
type PositionOrError = Position | 1 | 2 | 3;

/** The results of the phone's location service. */
let service: { watched?: Position; exact: PositionOrError; exactAfterMs?: number; rough: PositionOrError[] };
/** The requests for a rough position, and the results of `findPosition`. */
let log: string[];

const getPosition = async ({ isExact, timeoutMs }: PositionRequest): Promise<Position> => {
  const result = isExact ? service.exact : service.rough.shift()!;
  if (!isExact) log.push(`rough ${timeoutMs}`);
  else if (service.exactAfterMs) await delay(service.exactAfterMs);
  if (result === 3) await delay(timeoutMs);
  if (typeof result === 'number') throw { code: result };
  return result;
};

const here: Position = { coords: { latitude: 22.28, longitude: 114.16 }, timestamp: 1 };
let app: ReturnType<typeof startTestApp>;
const stored = () => app.state().location.lastLocation;
const search = () => void findPosition().then(({ missing }) => log.push(missing ?? 'found'));
const press = (text: string) =>
  shownAlerts
    .pop()
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  shownAlerts.length = 0;
  log = [];
  app = startTestApp();
  service = { exact: here, rough: [] };
  control('permissions', { location: 'granted' });
  jest.spyOn(position, 'getCurrentPosition').mockImplementation(getPosition);
  jest.spyOn(position, 'watchPosition').mockImplementation((onPosition) => {
    if (service.watched) onPosition(service.watched);
    return () => undefined;
  });
});
afterEach(() => {
  stopLocationUpdates();
  jest.restoreAllMocks();
});

test.each<[string, Partial<typeof service>, string[]]>([
  ['the exact position of the first second', { watched: here }, ['found']],
  ['a rough position if there is no exact one', { rough: [here] }, ['rough 3000', 'found']],
  ['a rough position after a timeout', { exact: 3, rough: [3, here] }, ['rough 3000', 'rough 10000', 'found']],
  ['notFound after two timeouts', { exact: 3, rough: [3, 3] }, ['rough 3000', 'rough 10000', 'notFound']],
  ['notFound after another error', { exact: 3, rough: [2] }, ['rough 3000', 'notFound']],
  ['unavailable if the phone refuses', { exact: 1, rough: [1] }, ['rough 3000', 'unavailable']],
])('a search for the position gives %s', async (_, behaviour, expected) => {
  Object.assign(service, behaviour);
  search();
  await wait(20_000);
  expect(log).toEqual(expected);
  expect(stored()).toEqual(expected.includes('found') ? here : {});
});

test('findPosition returns `refused` directly after a refusal, and `blocked` from then on', async () => {
  control('permissions', { location: 'denied' });
  search();
  await wait(10);
  press('Never');
  await wait(10);
  search();
  await wait(10);
  expect([log, shownAlerts]).toEqual([['refused', 'blocked'], []]);
});

test('a phone without a position shows only one alert at a time', async () => {
  Object.assign(service, { exact: 2, rough: [2, 2, 2, 2] });
  search();
  search();
  refreshPosition();
  await wait(20_000);
  expect(shownAlerts).toHaveLength(1);
  expect(log.filter((entry) => !entry.startsWith('rough'))).toEqual(['unavailable', 'unavailable']);
  press('Settings');
  await wait(0);
  refreshPosition();
  await wait(20_000);
  expect(shownAlerts).toHaveLength(1);
  press('Cancel');
});

test('a recent position is kept, and an older one is replaced if the phone has a new one', async () => {
  const aged = (ageMs: number) => ({ ...here, timestamp: Date.now() - ageMs });
  const save = (location: Position) => app.dispatch(createAction('location/updateLastLocation')({ location }));
  service.watched = here;
  const recent = aged(59_000);
  save(recent);
  refreshPosition();
  await wait(1000);
  expect(stored()).toBe(recent);
  refreshPosition();
  await wait(1000);
  expect(stored()).toBe(here);

  const old = aged(80_000);
  save(old);
  service.rough = [2, { ...here, timestamp: 2 }];
  expect(await currentPosition()).toBe(old);
  expect(await currentPosition()).toMatchObject({ timestamp: 2 });
});

test('the position is updated only while the scanner is on top', async () => {
  service.watched = here;
  const route = jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: '', name: 'Scanner' });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  startLocationUpdates();
  startLocationUpdates();
  await wait(21_000);
  expect(app.newActions()).toEqual(['location/updateLastLocation', 'location/updateLastLocation']);
  route.mockReturnValue({ key: '', name: 'MainNavigator' });
  await wait(10_000);
  route.mockReturnValue({ key: '', name: 'Scanner' });
  await wait(30_000);
  expect(app.newActions()).toEqual([]);
});
