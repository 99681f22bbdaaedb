import * as Notifications from 'expo-notifications';
import { readPushData, type PushData } from '@/platform/pushData';

export type { PushData } from '@/platform/pushData';

/** The token by which the push service reaches this phone. Rejects if the phone has no push service. */
export const getPushToken = async (): Promise<string> => (await Notifications.getDevicePushTokenAsync()).data;

const dataOf = ({ request: { content, trigger } }: Notifications.Notification): PushData => {
  // On iOS the data fields are in the trigger's `payload`, not in `content.data`.
  const iosData = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return readPushData({ ...iosData, ...content.data });
};

let lastOpened = '';

/** The tap that starts the app may be reported as an event, as the last response, or as both. It must count once. */
const isNewTap = ({ notification: { date, request } }: Notifications.NotificationResponse): boolean => {
  const tap = `${request.identifier} ${date}`;
  if (tap === lastOpened) return false;
  lastOpened = tap;
  return true;
};

/** Calls the listener when the member taps a push message and the app is already running. */
export const onMessageOpened = (listener: (data: PushData) => void): (() => void) => {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    if (isNewTap(response)) listener(dataOf(response.notification));
  });
  return () => subscription.remove();
};

/** The push message that has started the app by a tap, if any. */
export const getInitialMessage = async (): Promise<PushData | undefined> => {
  const response = Notifications.getLastNotificationResponse();
  return response && isNewTap(response) ? dataOf(response.notification) : undefined;
};

/**
 * Calls the listener when a push message arrives while the app is open. The system shows no notification then, so the
 * app shows its own banner.
 */
export const onMessage = (listener: (data: PushData) => void): (() => void) => {
  Notifications.setNotificationHandler(null);
  const subscription = Notifications.addNotificationReceivedListener((message) => listener(dataOf(message)));
  return () => subscription.remove();
};
