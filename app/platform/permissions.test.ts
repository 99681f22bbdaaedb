// A relative import, because Jest maps `@/platform/…` to the web version.
import { getPermission, requestPermission } from './permissions';

let mockAnswer: object;
jest.mock('expo-camera', () => ({}));
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockAnswer,
  requestForegroundPermissionsAsync: async () => mockAnswer,
}));

const granted = { status: 'granted', granted: true, canAskAgain: true };
const unasked = { status: 'undetermined', granted: false, canAskAgain: true };

test.each([
  ['precise on iOS', { ...granted, ios: { accuracy: 'full' } }, 'granted', 'granted'],
  ['approximate on iOS', { ...granted, ios: { accuracy: 'reduced' } }, 'denied', 'blocked'],
  ['approximate on Android', { ...granted, android: { accuracy: 'coarse' } }, 'denied', 'blocked'],
  ['not requested yet', { ...unasked, ios: { accuracy: 'reduced' } }, 'denied', 'denied'],
])('a location permission that is %s, %j, reads as %s, and as %s after a request', async (_, answer, read, asked) => {
  mockAnswer = answer;
  expect([await getPermission('location'), await requestPermission('location')]).toEqual([read, asked]);
});
