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

/** Hands an address to the system; fails when nothing there can open it. */
export const openAddress = async (address: string): Promise<void> => {
  if (!isSecondTap(address)) await Linking.openURL(address);
};
export const canOpenAddress = (address: string): Promise<boolean> => Linking.canOpenURL(address);
export const openPhoneSettings = (): Promise<void> => Linking.openSettings();
