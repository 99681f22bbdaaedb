import { phoneCall, shareReferer } from '@/core/share';
import { openUrl } from '@/platform/links';
import { openShareSheet } from '@/platform/shareSheet';

jest.mock('@/core/configuration', () => ({ OPEN_IN_APP_HOST: 'open.example' }));
jest.mock('@/platform/shareSheet', () => ({ openShareSheet: jest.fn() }));
jest.mock('@/platform/links', () => ({ openUrl: jest.fn() }));

test('an invitation contains the referral code and a link with this code', async () => {
  await shareReferer('LF 12&3');
  const [{ title, message }] = jest.mocked(openShareSheet).mock.calls[0];
  expect(title).toBe('Leafora');
  expect(message).toContain('LF 12&3');
  expect(message).toContain('https://open.example/home/?referCode=LF%2012%263');
});

test('a call on a device that cannot make calls fails silently', async () => {
  jest.mocked(openUrl).mockRejectedValue(new Error('no phone'));
  await expect(phoneCall('+852 2345 6789')).resolves.toBeUndefined();
  expect(openUrl).toHaveBeenCalledWith('tel:+852 2345 6789');
});
