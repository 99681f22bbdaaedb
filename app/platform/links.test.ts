import { Linking } from 'react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { openUrl } from './links';

test.each([
  ['https://page.example/條款 1#3 ', 'https://page.example/%E6%A2%9D%E6%AC%BE%201#3'],
  ['mailto:a@b.example?subject=My account: LF1', 'mailto:a@b.example?subject=My%20account:%20LF1'],
  ['https://page.example/100% natural', 'https://page.example/100%25%20natural'],
  ['https://page.example/100%25/a%20b?c=1%2B1#d', 'https://page.example/100%25/a%20b?c=1%2B1#d'],
])('a URL is encoded once before iOS opens it: %s', async (address, opened) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openUrl(address);
  expect(open).toHaveBeenCalledWith(opened);
});
