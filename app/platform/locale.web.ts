import { phoneSetting } from '@/platform/bridge';

declare module '@/platform/bridge' {
  interface Controls {
    locale: string;
  }
}

// The phone simulator reloads the app when its language changes, because a phone restarts its apps then too.
export const phoneLanguages = (): string[] => {
  const chosen = phoneSetting('locale', '');
  return chosen ? [chosen] : [...(globalThis.navigator?.languages ?? [])];
};

export const phoneLocale = (): string => phoneLanguages()[0] ?? '';

export const hasDecimalComma = (): boolean => (1.5).toLocaleString(phoneLanguages()).includes(',');
