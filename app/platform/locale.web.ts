import { phoneSetting } from '@/platform/bridge';

declare module '@/platform/bridge' {
  interface Controls {
    locale: string;
  }
}

// Like a phone, which starts its apps anew in another language: the frame's choice holds from the next start on.
export const phoneLanguages = (): string[] => {
  const chosen = phoneSetting('locale', '');
  return chosen ? [chosen] : [...(globalThis.navigator?.languages ?? [])];
};

export const phoneLocale = (): string => phoneLanguages()[0] ?? '';
