import type { Language } from '@/localisation/i18n';
import { phoneLocale } from '@/platform/locale';

/** The member's choice, else the phone's language. */
export const getDefaultLanguage = (stored?: Language | null): Language =>
  stored ?? (phoneLocale().includes('en') ? 'en' : 'zh-hk');
