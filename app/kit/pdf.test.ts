import { handlePdfWebViewLoadError, isLikelyPdfDocumentUrl, tryOpenPdfFromWebViewMessage } from '@/kit/pdf';
import { openUrl } from '@/platform/links';

jest.mock('@/platform/links', () => ({ openUrl: jest.fn(async () => undefined) }));

const opened = () => jest.mocked(openUrl).mock.calls.map(([address]) => address);
const messageFor = (address: string) => `__RN_OPEN_PDF__:${encodeURIComponent(address)}`;

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(openUrl).mockClear();
});

test.each([
  [' https://a.hk/terms.PDF ', true],
  ['https://a.hk/terms.pdf?v=2', true],
  ['https://a.hk/terms.pdf#page=3', true],
  ['https://a.hk/open?id=terms.pdf', true],
  ['https://a.hk/open?file=terms.pdf&page=3', true],
  ['https://a.hk/open?page=3&doc=terms%2Epdf%20', true],
  ['https://a.hk/open?id=terms.pdf&page=3', false],
  ['https://a.hk/terms.pdfx', false],
  ['https://a.hk/pdf', false],
  ['', false],
  [undefined, false],
])('the address "%s" counts as a PDF document: %s', (address, isPdf) => {
  expect(isLikelyPdfDocumentUrl(address)).toBe(isPdf);
});

test('a PDF document opens once, even if the page reports the tap twice', () => {
  for (const name of ['terms', 'terms', 'privacy']) {
    expect(tryOpenPdfFromWebViewMessage(messageFor(`https://a.hk/${name}.pdf`))).toBe(true);
  }
  jest.runAllTimers();
  expect(opened()).toEqual(['https://a.hk/terms.pdf', 'https://a.hk/privacy.pdf']);
});

test('a message from a page opens only PDF documents on the web', () => {
  tryOpenPdfFromWebViewMessage(messageFor('intent://settings/x.pdf'));
  jest.runAllTimers();
  expect(opened()).toEqual([]);
  expect(tryOpenPdfFromWebViewMessage('__RN_OPEN_PDF__:%')).toBe(false);
  expect(tryOpenPdfFromWebViewMessage(messageFor('https://a.hk/page'))).toBe(false);
});

test('a load error without a PDF address is handled only while a document is about to open', () => {
  const event = { nativeEvent: { url: 'https://a.hk/page', description: 'net::ERR_INVALID_ARGUMENT' } };
  const isHandled = () => handlePdfWebViewLoadError(event, null, { getFallbackUrl: () => '' });
  expect(isHandled()).toBe(false);
  tryOpenPdfFromWebViewMessage(messageFor('https://a.hk/new.pdf'));
  expect(isHandled()).toBe(true);
  jest.runAllTimers();
  expect(isHandled()).toBe(false);
});
