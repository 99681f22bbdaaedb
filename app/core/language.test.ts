import { getDefaultLanguage } from '@/core/language';
import { phoneLocale } from '@/platform/locale';

jest.mock('@/platform/locale', () => ({ phoneLocale: jest.fn(), phoneLanguages: () => [] }));

test.each([
  [undefined, 'en_HK', 'en'],
  [null, 'zh_HK_#Hant', 'zh-hk'],
  [null, 'zh_TW@calendar=roc', 'zh-hk'],
  [null, 'fr-FR', 'zh-hk'],
  ['fr', 'en_HK', 'en'],
  ['zh-hk', 'en_HK', 'zh-hk'],
] as const)('with the stored language %p, a phone in %p shows the app in %p', (stored, locale, language) => {
  jest.mocked(phoneLocale).mockReturnValue(locale);
  expect(getDefaultLanguage(stored)).toBe(language);
});
