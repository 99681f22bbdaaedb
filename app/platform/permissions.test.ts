// A relative import, because Jest maps `@/platform/…` to the web version.
import { getPermission, requestPermission } from './permissions';

let mockResponse: object;
jest.mock('expo-camera', () => ({}));
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockResponse,
  requestForegroundPermissionsAsync: async () => mockResponse,
}));

const granted = { status: 'granted', granted: true, canAskAgain: true };
const notRequested = { status: 'undetermined', granted: false, canAskAgain: true };

test.each([
  ['precise on iOS', 'granted', 'granted', { ...granted, ios: { accuracy: 'full' } }],
  ['approximate on iOS', 'denied', 'blocked', { ...granted, ios: { accuracy: 'reduced' } }],
  ['approximate on Android', 'denied', 'blocked', { ...granted, android: { accuracy: 'coarse' } }],
  ['not requested yet', 'denied', 'denied', { ...notRequested, ios: { accuracy: 'reduced' } }],
])(
  'a location permission that is %s counts as %s, and as %s after a request',
  async (_, state, stateAfterRequest, response) => {
    mockResponse = response;
    expect([await getPermission('location'), await requestPermission('location')]).toEqual([state, stateAfterRequest]);
  },
);
