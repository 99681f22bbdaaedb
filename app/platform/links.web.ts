import { showAlert } from '@/platform/alert';
import { phoneSetting, registerControl, report } from '@/platform/bridge';
import { listeners } from '@/platform/listeners';
import { isSecondTap } from '@/platform/secondTap';

declare module '@/platform/bridge' {
  interface Controls {
    link: string;
    /** The link that starts the app. The phone simulator sets it and reloads the app. */
    initialUrl: string | null;
  }
  interface Reports {
    opened: string;
  }
}

const links = listeners<string>();
registerControl('link', links.notify);

export const getInitialUrl = async (): Promise<string | null> => phoneSetting('initialUrl', null);
export const onLink = links.add;

export const canOpenUrl = async (address: string): Promise<boolean> => /^(https?|mailto|tel):/.test(address);

export const openUrl = async (address: string): Promise<void> => {
  if (isSecondTap(address)) return;
  report('opened', address);
  if (!(await canOpenUrl(address))) throw new Error('A browser cannot open this kind of URL');
  if (address.startsWith('http')) window.open(address, '_blank', 'noopener');
  else showAlert({ title: 'The phone opens', message: address, buttons: [{ text: 'OK' }] });
};
export const openPhoneSettings = async (): Promise<void> => report('opened', 'the app’s page in the phone’s settings');
