import { getDismissHandler, type AlertRequest } from '@/platform/alertRequest';

const cancel = { text: 'Cancel', style: 'cancel', onPress: () => 'cancel' } as const;
const send = { text: 'Send', onPress: () => 'send' };
test.each<[string, AlertRequest, string | undefined]>([
  ['an alert with a cancel button', { buttons: [cancel, send], cancelable: false }, 'cancel'],
  ['an alert with two buttons, none of them to cancel', { buttons: [send, { text: 'Stay' }] }, undefined],
  ['an alert with a single button that must be pressed', { buttons: [send], cancelable: false }, 'send'],
  ['an alert with a single button that may be ignored', { buttons: [send] }, undefined],
])('%s (%j) answers "%s" when the system closes it', (_, request, answer) =>
  expect(getDismissHandler(request)?.()).toBe(answer),
);
