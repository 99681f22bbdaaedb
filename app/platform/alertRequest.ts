export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };
export type AlertRequest = {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Whether a tap beside the alert closes it (Android). */
  cancelable?: boolean;
  /** In place of the cancel button's answer, where the alert goes without one. */
  onDismiss?: () => void;
};

/**
 * Android takes an open alert away when the next one comes, and tells no button of it: whoever waits for an answer gets
 * that of the cancel button, or of the only one where there has to be an answer.
 */
export const dismissalOf = ({ buttons, cancelable = true, onDismiss }: AlertRequest): (() => void) | undefined => {
  const onlyOne = !cancelable && buttons.length === 1 ? buttons[0] : undefined;
  return onDismiss ?? (buttons.find(({ style }) => style === 'cancel') ?? onlyOne)?.onPress;
};
