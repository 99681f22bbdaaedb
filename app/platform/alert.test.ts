import { Alert } from 'react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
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

test('an alert that is requested in the background shows when the member returns to the app', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  showAlert({ message: 'Sold out', buttons: [] });
  expect(alert).not.toHaveBeenCalled();
  mockState = 'active';
  mockReturn();
  expect(alert).toHaveBeenCalledTimes(1);
});
