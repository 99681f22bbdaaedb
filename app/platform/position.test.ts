import { control } from '@/platform/bridge';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { getCurrentPosition, watchPosition } from './position';

let mockIsIos: boolean;
jest.mock('@/platform/phone', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: () => Promise.reject(new Error('No position')),
  watchPositionAsync: async (_: object, onPosition: (position: object) => void) => {
    onPosition({ coords: { latitude: 22.28, longitude: 114.15 }, timestamp: Date.now() - 60_000 });
    return { remove: () => undefined };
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
