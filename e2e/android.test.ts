import test from 'node:test';
import { waitUntil } from './phone.ts';
import { openEveryScreen } from './native/everyScreen.ts';
import { openNativePhone } from './native/phone.ts';

test('Android renders every screen for a member', () => openEveryScreen('android', 'sso-heavy'));
test('Android renders every screen for a guest, in Chinese', () => openEveryScreen('android'));

test('screens still open after Android has recreated the app’s window', async () => {
  const phone = await openNativePhone('android');
  phone.changeWindow();
  await phone.settled(12);
  await phone.controlPhone('open', { name: 'AppSetting' });
  await waitUntil(() => phone.place()?.startsWith('AppSetting'), 'the settings are open');
});
