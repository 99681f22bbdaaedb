// A relative import, because Jest maps `@/platform/…` to the web version.
import { watchPosition } from './position';

let mockIsIos: boolean;
jest.mock('@/platform/phone', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('expo-location', () => ({
  Accuracy: {},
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
