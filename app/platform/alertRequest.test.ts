import { dismissalOf, type AlertRequest } from '@/platform/alertRequest';

const cancel = { text: 'Cancel', style: 'cancel', onPress: () => 'cancel' } as const;
const send = { text: 'Send', onPress: () => 'send' };
test.each<[string, AlertRequest, string | undefined]>([
  ['a question', { buttons: [cancel, send], cancelable: false }, 'cancel'],
  ['a question without a way out', { buttons: [send, { text: 'Stay' }] }, undefined],
  ['a word that has to be answered', { buttons: [send], cancelable: false }, 'send'],
  ['a word that may be passed over', { buttons: [send] }, undefined],
])('%s that the phone takes away answers %j with %s', (_, request, answer) =>
  expect(dismissalOf(request)?.()).toBe(answer),
);
