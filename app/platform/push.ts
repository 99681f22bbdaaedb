import * as Notifications from 'expo-notifications';
import { readPushData, type PushData } from '@/platform/pushData';

export type { PushData } from '@/platform/pushData';

/** Names this phone to the push service; fails when there is none. */
export const readPushToken = async (): Promise<string> => (await Notifications.getDevicePushTokenAsync()).data;

const dataOf = ({ request: { content, trigger } }: Notifications.Notification): PushData => {
  // An iPhone keeps the fields beside the content.
  const beside = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return readPushData({ ...beside, ...content.data });
};

let lastOpened = '';

/** The tap that starts the app comes as an event, as the last response, or as both. */
const isNewTap = ({ notification: { date, request } }: Notifications.NotificationResponse): boolean => {
  const tap = `${request.identifier} ${date}`;
  if (tap === lastOpened) return false;
  lastOpened = tap;
  return true;
};

/** A message that was tapped while the app was in the background. */
export const onMessageOpened = (listener: (data: PushData) => void): (() => void) => {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    if (isNewTap(response)) listener(dataOf(response.notification));
  });
  return () => subscription.remove();
};

/** The message whose tap started the app, if any. */
export const launchMessage = async (): Promise<PushData | undefined> => {
  const response = Notifications.getLastNotificationResponse();
  return response && isNewTap(response) ? dataOf(response.notification) : undefined;
};

/** A message that arrives while the app is open: the system then shows nothing, the app does. */
export const onMessage = (listener: (data: PushData) => void): (() => void) => {
  Notifications.setNotificationHandler(null);
  const subscription = Notifications.addNotificationReceivedListener((message) => listener(dataOf(message)));
  return () => subscription.remove();
};
