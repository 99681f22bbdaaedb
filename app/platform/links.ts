import { Linking } from 'react-native';
import { isSecondTap } from '@/platform/secondTap';

/** The link that started the app, if any. */
export const launchLink = async (): Promise<string | null> => {
  try {
    return (await Linking.getInitialURL()) ?? null;
  } catch {
    return null;
  }
};

export const onLink = (listener: (link: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};

/**
 * Before iOS 17 an iPhone opens no address with a space or a Chinese letter. What is encoded already stays as it is, and a
 * telephone number has no spaces.
 */
const encoded = (address: string): string =>
  encodeURI(address.startsWith('tel:') ? address.replace(/\s/g, '') : address.trim()).replaceAll('%25', '%');

/** Hands an address to the system; fails when nothing there can open it. */
export const openAddress = async (address: string): Promise<void> => {
  if (!isSecondTap(address)) await Linking.openURL(encoded(address));
};
export const canOpenAddress = async (address: string): Promise<boolean> => Linking.canOpenURL(encoded(address));
export const openPhoneSettings = (): Promise<void> => Linking.openSettings();
