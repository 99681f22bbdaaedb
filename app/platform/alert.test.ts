import { Alert } from 'react-native';
// By its path: under its usual name a test finds the browser's twin.
import { showAlert } from './alert';

let mockState = 'background';
let mockReturn: () => void;

jest.mock('@/platform/appState', () => ({
  currentAppState: () => mockState,
  onAppStateChange: (listener: () => void) => {
    mockReturn = listener;
    return () => undefined;
  },
}));

test('an alert waits for a member who is in another app', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  showAlert({ message: 'Sold out', buttons: [] });
  expect(alert).not.toHaveBeenCalled();
  mockState = 'active';
  mockReturn();
  expect(alert).toHaveBeenCalledTimes(1);
});
