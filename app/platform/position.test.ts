import { control } from '@/platform/bridge';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { getCurrentPosition, watchPosition } from './position';

let mockIsIos: boolean;
let mockError = new Error('No position');
let mockIsLocationOn = true;
jest.mock('@/platform/phone', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: () => Promise.reject(mockError),
  getLastKnownPositionAsync: async () => null,
  hasServicesEnabledAsync: async () => mockIsLocationOn,
  watchPositionAsync: async (_: object, onPosition: (position: object) => void) => {
    onPosition({ coords: { latitude: 22.28, longitude: 114.15 }, timestamp: Date.now() - 60_000 });
    return { remove: () => undefined };
  },
}));
const mockFound = { coordinates: { latitude: 22.3, longitude: 114.2 }, timestamp: 5 };
jest.mock('expo-location/next', () => ({
  LocationProfile: {},
  Location: {
    getPosition: async () => mockFound,
    watchPosition: ({ onPosition }: { onPosition: (position: object) => void }) => {
      onPosition(mockFound);
      return { dispose: () => undefined };
    },
  },
}));

test.each([
  ['reported on Android', false, 1],
  ['ignored on iOS', true, 0],
])('a position that is a minute old is %s', (_, isIos, times) => {
  mockIsIos = isIos;
  const onPosition = jest.fn();
  watchPosition(onPosition);
  expect(onPosition).toHaveBeenCalledTimes(times);
});

test('a request that fails in the background does not count as a phone without a position', async () => {
  const request = { maximumAgeMs: 0, timeoutMs: 1000 };
  await expect(getCurrentPosition(request)).rejects.toEqual({ code: 2 });
  control('appState', 'background');
  await expect(getCurrentPosition(request)).rejects.toEqual({ code: 3 });
});

test('a phone without Google services finds its position too, unless its location is off', async () => {
  control('appState', 'active');
  mockIsIos = false;
  mockError = new Error('Location request has been rejected: LocationServices.API is not available on this device');
  const request = { maximumAgeMs: 30_000, timeoutMs: 1000 };
  mockIsLocationOn = false;
  await expect(getCurrentPosition(request)).rejects.toEqual({ code: 2 });
  mockIsLocationOn = true;
  const position = { coords: mockFound.coordinates, timestamp: 5 };
  expect(await getCurrentPosition(request)).toEqual(position);
  const onPosition = jest.fn();
  watchPosition(onPosition);
  expect(onPosition).toHaveBeenCalledWith(position);
});
