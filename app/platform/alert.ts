import { Alert } from 'react-native';
import { dismissalOf, type AlertRequest } from '@/platform/alertRequest';
import { currentAppState, onAppStateChange } from '@/platform/appState';
import { isAndroid } from '@/platform/phone';

/** The phone's own alert, above everything. Android would lose one that comes while the member is in another app. */
export const showAlert = (request: AlertRequest): void => {
  if (isAndroid && currentAppState() !== 'active') {
    const stop = onAppStateChange(() => {
      stop();
      showAlert(request);
    });
    return;
  }
  const { title = '', message, buttons, cancelable = true } = request;
  Alert.alert(title, message, buttons, { cancelable, onDismiss: dismissalOf(request) });
};
