import { phoneSetting } from '@/platform/bridge';

declare module '@/platform/bridge' {
  interface Controls {
    isIos: boolean;
  }
}

export const isIos: boolean = phoneSetting('isIos', false);
export const isAndroid: boolean = !isIos;
export const isBrowser: boolean = true;
