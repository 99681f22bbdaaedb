import type { Language } from '@/localisation/i18n';
import { phoneLocale } from '@/platform/locale';

/** The member's choice, else the phone's language. A stored language that the app does not have is no choice. */
export const getDefaultLanguage = (stored?: string | null): Language => {
  if (stored === 'en' || stored === 'zh-hk') return stored;
  // An iPhone adds the member's other settings: "zh_TW@calendar=roc".
  return phoneLocale().startsWith('en') ? 'en' : 'zh-hk';
};
