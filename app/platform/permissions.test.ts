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
  ['precise on iOS', 'granted', 'granted', { ...granted, ios: { accuracy: 'full' } }],
  ['approximate on iOS', 'denied', 'blocked', { ...granted, ios: { accuracy: 'reduced' } }],
  ['approximate on Android', 'denied', 'blocked', { ...granted, android: { accuracy: 'coarse' } }],
  ['not requested yet', 'denied', 'denied', { ...unasked, ios: { accuracy: 'reduced' } }],
])('a location permission that is %s reads as %s, and as %s after a request', async (_, read, asked, answer) => {
  mockAnswer = answer;
  expect([await getPermission('location'), await requestPermission('location')]).toEqual([read, asked]);
});
