import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { NotificationSetting } from '@/account/components/NotificationSetting';
import * as push from '@/platform/push';
import { delay } from '@/core/time';

test('a late push token does not switch push messages on again after the member has switched them off', async () => {
  jest.spyOn(push, 'getPushToken').mockImplementation(() => delay(10).then(() => 'p'));
  const sent = fakeServer(() => ({ status: 200, data: {} }));
  const { app, state } = startTestApp({ settings: { pushNotifications: true }, users: { appInstallationID: 55 } });
  const Root = app.start(NotificationSetting);
  await render(<Root />);
  await fireEvent.press(screen.getByRole('switch'));
  await act(() => wait(30));
  expect(state().settings.pushNotifications).toBe(false);
  expect(sent.at(-1)!.body).toMatchObject({ is_willing_to_receive_notifications: false });
});
