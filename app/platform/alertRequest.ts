export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };
export type AlertRequest = {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Whether a tap outside the alert closes it (Android only). True by default. */
  cancelable?: boolean;
  /** Called when the alert closes without a button press. By default this calls the cancel button's `onPress`. */
  onDismiss?: () => void;
};

/**
 * Returns what to call when the alert closes without a button press. Android closes an open alert like this when the
 * next one is shown, and code that waits for an answer would wait for ever. So it counts as a press on the cancel
 * button, or on the only button if the alert is not cancelable.
 */
export const getDismissHandler = ({
  buttons,
  cancelable = true,
  onDismiss,
}: AlertRequest): (() => void) | undefined => {
  const requiredButton = !cancelable && buttons.length === 1 ? buttons[0] : undefined;
  return onDismiss ?? (buttons.find(({ style }) => style === 'cancel') ?? requiredButton)?.onPress;
};
