import { Share } from 'react-native';
import * as phone from '@/platform/phone';
// The phone's form: the alias leads to the browser's.
import { openShareSheet } from './shareSheet';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false }));

const offer = { title: 'An offer', message: 'Check it out now: ', url: 'https://leafora.example/campaign/7' };

test('the link reaches the receiver on both kinds of phone, and a failure stays silent', async () => {
  const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('no sheet'));
  await openShareSheet(offer);
  expect(share.mock.calls[0][0]).toMatchObject({ message: 'Check it out now: https://leafora.example/campaign/7' });

  jest.replaceProperty(phone, 'isIos', true);
  await openShareSheet(offer);
  expect(share.mock.calls[1][0]).toMatchObject({ message: offer.message, url: offer.url });
});
