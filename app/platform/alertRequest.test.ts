import { getDismissHandler, type AlertRequest } from '@/platform/alertRequest';

const cancel = { text: 'Cancel', style: 'cancel', onPress: () => 'cancel' } as const;
const send = { text: 'Send', onPress: () => 'send' };
test.each<[string, string | undefined, AlertRequest]>([
  ['an alert with a cancel button', 'cancel', { buttons: [cancel, send], cancelable: false }],
  ['an alert with two buttons, none of them to cancel', undefined, { buttons: [send, { text: 'Stay' }] }],
  ['an alert with a single button that must be pressed', 'send', { buttons: [send], cancelable: false }],
  ['an alert with a single button that may be ignored', undefined, { buttons: [send] }],
])('when the system closes %s, this button is pressed: %s', (_, button, request) =>
  expect(getDismissHandler(request)?.()).toBe(button),
);
