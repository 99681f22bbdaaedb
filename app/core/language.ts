import type { Language } from '@/localisation/i18n';
import { phoneLocale } from '@/platform/locale';

/**
 * The language that the member has chosen, if the app supports it. Otherwise English on a phone in English, and Chinese
 * on all others.
 */
export const getDefaultLanguage = (stored?: string | null): Language => {
  if (stored === 'en' || stored === 'zh-hk') return stored;
  // Only the start counts: iOS may add other settings, as in "zh_TW@calendar=roc".
  return phoneLocale().startsWith('en') ? 'en' : 'zh-hk';
};
