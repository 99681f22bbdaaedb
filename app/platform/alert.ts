import { Alert } from 'react-native';
import { getDismissHandler, type AlertRequest } from '@/platform/alertRequest';
import { currentAppState, onAppStateChange } from '@/platform/appState';

/**
 * Shows the system's alert. Phones drop an alert that is requested while the app is in the background, so it waits until
 * the member returns.
 */
export const showAlert = (request: AlertRequest): void => {
  if (currentAppState() === 'background') {
    const stop = onAppStateChange(() => {
      stop();
      showAlert(request);
    });
    return;
  }
  const { title = '', message, buttons, cancelable = true } = request;
  Alert.alert(title, message, buttons, { cancelable, onDismiss: getDismissHandler(request) });
};
