import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle, ImageStyle } from 'react-native';
import { t, type TextKey } from '@/localisation/i18n';
import { listeners } from '@/platform/listeners';

// The functions that show a toast, for use anywhere in the app. The kit's `ToastHost` renders the toasts.

export type ToastIcon = 'noInternet' | 'serverError' | 'caution' | ImageSourcePropType;
export type Toast = {
  text: string;
  durationMs: number;
  icon?: ToastIcon;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export const longToastMs = 3500;
const cautionToastMs = 4000;

const toastListeners = listeners<Toast>();
/** The toasts from before `ToastHost` has mounted, for example from the app's start. Undefined afterwards. */
let early: Toast[] | undefined = [];

export const onToast = (listener: (toast: Toast) => void): (() => void) => {
  const stop = toastListeners.add(listener);
  early?.forEach(toastListeners.notify);
  early = undefined;
  return stop;
};

const show = (fields: Omit<Toast, 'durationMs'>, durationMs?: number) => {
  const toast = { ...fields, durationMs: durationMs || longToastMs };
  if (early) early.push(toast);
  else toastListeners.notify(toast);
};

/** Shows a toast with any icon or none. */
export const showCustomToast = (
  icon: ToastIcon | undefined,
  text: string,
  durationMs?: number,
  iconStyle?: StyleProp<ImageStyle>,
  textStyle?: StyleProp<TextStyle>,
  containerStyle?: StyleProp<ViewStyle>,
): void => show({ icon, text, iconStyle, textStyle, containerStyle }, durationMs);

export const showNoInternetToast = (durationMs?: number): void =>
  show({ icon: 'noInternet', text: t('ticket_no_internet_connection') }, durationMs);

export const showServerErrorToast = (durationMs?: number): void =>
  show({ icon: 'serverError', text: t('ticket_cannot_process_your_request') }, durationMs);

/** Shows why a request has failed: a server error if there is a response, otherwise no connection. */
export const showRequestFailureToast = (response: unknown): void =>
  response ? showServerErrorToast() : showNoInternetToast();

/** Shows a warning. Takes the key of a text, unlike `showSimpleToast`. */
export const showCautionToast = (key: TextKey = 'error_try_again'): void =>
  show({ icon: 'caution', text: t(key) }, cautionToastMs);

/** Shows a text without an icon. */
export const showSimpleToast = (text: string, durationMs?: number): void => show({ text }, durationMs);
