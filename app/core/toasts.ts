import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle, ImageStyle } from 'react-native';
import { t, type TextKey } from '@/localisation/i18n';
import { listeners } from '@/platform/listeners';

// What shows a toast is called from everywhere; the overlay in the kit draws it.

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

const shown = listeners<Toast>();
// The start may have something to say before there is a screen to say it on.
let early: Toast[] | undefined = [];

export const onToast = (listener: (toast: Toast) => void): (() => void) => {
  const stop = shown.add(listener);
  early?.forEach(shown.tell);
  early = undefined;
  return stop;
};

const show = (fields: Omit<Toast, 'durationMs'>, durationMs?: number) => {
  const toast = { ...fields, durationMs: durationMs || longToastMs };
  if (early) early.push(toast);
  else shown.tell(toast);
};

/** A toast with any icon; the text is shown as it is. */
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

/** For a request that has failed: without any answer it is the line that has. */
export const showLostToast = (reply: unknown): void => (reply ? showServerErrorToast() : showNoInternetToast());

/** Takes a text key, unlike the plain toast. */
export const showCautionToast = (key: TextKey = 'error_try_again'): void =>
  show({ icon: 'caution', text: t(key) }, cautionToastMs);

/** Takes the final text. */
export const showSimpleToast = (text: string, durationMs?: number): void => show({ text }, durationMs);
