import { Alert } from 'react-native';
import { dismissalOf, type AlertRequest } from '@/platform/alertRequest';

/** The phone's own alert, above everything. */
export const showAlert = (request: AlertRequest): void => {
  const { title = '', message, buttons, cancelable = true } = request;
  Alert.alert(title, message, buttons, { cancelable, onDismiss: dismissalOf(request) });
};
