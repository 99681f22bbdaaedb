import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };
export type AlertRequest = {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Whether a tap beside the alert closes it (Android). */
  cancelable?: boolean;
  /** That tap. */
  onDismiss?: () => void;
};

/** The phone's own alert, above everything. */
export const showAlert = ({ title = '', message, buttons, cancelable = true, onDismiss }: AlertRequest): void =>
  Alert.alert(title, message, buttons, { cancelable, onDismiss });
