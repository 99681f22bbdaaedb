import { Share } from 'react-native';
import * as phone from '@/platform/phone';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { openShareSheet } from './shareSheet';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false }));

const offer = { title: 'An offer', message: 'Check it out now: ', url: 'https://leafora.example/campaign/7' };

test('the link is shared on Android and on iOS, and a failure is ignored', async () => {
  const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('no sheet'));
  await openShareSheet(offer);
  expect(share.mock.calls[0][0]).toMatchObject({ message: 'Check it out now: https://leafora.example/campaign/7' });

  jest.replaceProperty(phone, 'isIos', true);
  await openShareSheet(offer);
  expect(share.mock.calls[1][0]).toMatchObject({ message: offer.message, url: offer.url });
});
