import { Linking } from 'react-native';
import { isSecondTap } from '@/platform/secondTap';

/** The link that started the app, if any. */
export const getInitialUrl = async (): Promise<string | null> => {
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

/** The percent sign of a part that was encoded before, such as `%20`. */
const doublyEncoded = /%25(?=[\da-f]{2})/gi;

/**
 * Encodes spaces and Chinese characters, because iOS before 17 cannot open a URL that contains them. Parts that are
 * already encoded stay as they are. A telephone number loses its spaces.
 */
const encoded = (address: string): string =>
  encodeURI(address.startsWith('tel:') ? address.replace(/\s/g, '') : address.trim()).replace(doublyEncoded, '%');

/** Opens the URL outside the app. Rejects if no app can open it. */
export const openUrl = async (address: string): Promise<void> => {
  if (!isSecondTap(address)) await Linking.openURL(encoded(address));
};
export const canOpenUrl = async (address: string): Promise<boolean> => Linking.canOpenURL(encoded(address));
export const openPhoneSettings = (): Promise<void> => Linking.openSettings();
