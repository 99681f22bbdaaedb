import { parseAddress } from '@/core/address';
import { FACEBOOK_ID, FB_LINK, SHARE_URL_SCHEMA, WEB_DOMAIN } from '@/core/configuration';
import { navigate } from '@/core/navigation';
import { getCMSLanguage, i18n } from '@/localisation/i18n';
import { canOpenAddress, openAddress } from '@/platform/links';
import { isAndroid } from '@/platform/phone';
import { randomDigits } from '@/platform/random';

/** Opens the address when the phone can; a phone that cannot tell counts as one that cannot. */
export const openIfPossible = async (address: string): Promise<boolean> => {
  try {
    if (!(await canOpenAddress(address))) return false;
    await openAddress(address);
    return true;
  } catch {
    return false;
  }
};

/** The programme's Facebook page, in its own app where there is one. */
export const facebookAction = async (): Promise<void> => {
  const isOpen = await openIfPossible(`fb://${isAndroid ? 'page' : 'profile'}/${FACEBOOK_ID}`);
  if (!isOpen) await openIfPossible(FB_LINK);
};

export const messengerAction = async (): Promise<void> => {
  if (!(await openIfPossible(`fb-messenger://user-thread/${FACEBOOK_ID}`))) await facebookAction();
};

/** How a page of the programme's web site is asked for in the app's language. */
export const inAppLanguage = (link: string) => ({
  link: i18n.locale === 'en' ? link : `${link}?lang=zh`,
  headers: { 'Accept-Language': getCMSLanguage(i18n.locale) },
});

export const openProgrammePage = (page: 'terms-and-conditions' | 'privacy-policy'): void =>
  navigate('CustomWebView', inAppLanguage(`${WEB_DOMAIN}/${page}`));

const storeHosts = ['apps.apple.com', 'itunes.apple.com', 'play.google.com'];

/** What a step of the sign-in page to an address means. */
export type SignInStep = { kind: 'load' } | { kind: 'open' } | { kind: 'signIn'; code: string } | { kind: 'refuse' };

/**
 * `sentState` went to the sign-in server with the page and comes back with the code. A code that carries another one
 * belongs to somebody else's sign-in.
 */
export const readSignInStep = (address: string, sentState: string): SignInStep => {
  const isOwn = [`${SHARE_URL_SCHEMA}://`, 'leafora://'].some((start) => start !== '://' && address.startsWith(start));
  const parsed = parseAddress(address);
  if (!isOwn) {
    const isStore = parsed?.protocol === 'https:' && storeHosts.includes(parsed.host.toLowerCase());
    return { kind: isStore || address.startsWith('intent://') ? 'open' : 'load' };
  }
  const code = parsed?.query('code');
  if (!code) return { kind: 'open' };
  const state = parsed?.query('state');
  return state !== undefined && state !== sentState ? { kind: 'refuse' } : { kind: 'signIn', code };
};

/** Only a code that carries the page's own state may come from outside it. */
export const readSignInLink = (link: string, sentState: string): string | undefined => {
  const address = parseAddress(link);
  return address?.query('state') === sentState ? address.query('code') || undefined : undefined;
};

/** The time, and something that nobody can guess. */
export const newSignInState = (): string => `${Date.now()}${randomDigits(16)}`;
