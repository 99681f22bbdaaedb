import * as Notifications from 'expo-notifications';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { getInitialMessage, onMessageOpened } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: () => undefined })),
  getLastNotificationResponse: jest.fn(),
}));

const fields = { url: 'leafora://myCoupon', inbox_message_id: '55' };
const android = { content: { data: { ...fields, 'google.sent_time': 7 } }, trigger: { type: 'push' } };
const iPhone = { content: { data: null }, trigger: { type: 'push', payload: { ...fields, aps: { alert: 'Hello' } } } };

test('a tap on a push message that starts the app counts once, even if it is reported twice', async () => {
  const opened = jest.fn();
  onMessageOpened(opened);
  const pressNotification = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls[0][0] as (
    tap: any,
  ) => void;
  const last = jest.mocked(Notifications.getLastNotificationResponse);
  const tap = (identifier: string, request: object): any => ({
    notification: { date: 1, request: { identifier, ...request } },
  });

  expect(await getInitialMessage()).toBeUndefined();
  last.mockReturnValue(tap('a', android));
  expect(await getInitialMessage()).toEqual(fields);
  pressNotification(tap('a', android));
  expect(opened).not.toHaveBeenCalled();

  pressNotification(tap('b', iPhone));
  last.mockReturnValue(tap('b', iPhone));
  expect(await getInitialMessage()).toBeUndefined();
  expect(opened.mock.calls).toEqual([[fields]]);
});
