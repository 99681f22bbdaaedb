// By its path: under its usual name a test finds the browser's twin.
import { askPermission, readPermission } from './permissions';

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
  ['exact on an iPhone', { ...granted, ios: { accuracy: 'full' } }, 'granted', 'granted'],
  ['rough on an iPhone', { ...granted, ios: { accuracy: 'reduced' } }, 'denied', 'blocked'],
  ['rough on Android', { ...granted, android: { accuracy: 'coarse' } }, 'denied', 'blocked'],
  ['not asked for yet', { ...unasked, ios: { accuracy: 'reduced' } }, 'denied', 'denied'],
])('a position that is %s', async (_, answer, read, asked) => {
  mockAnswer = answer;
  expect([await readPermission('location'), await askPermission('location')]).toEqual([read, asked]);
});
