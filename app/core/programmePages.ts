import { FACEBOOK_ID, FB_LINK } from '@/core/configuration';
import { getCMSLanguage, i18n } from '@/localisation/i18n';
import { canOpenAddress, openAddress } from '@/platform/links';
import { isAndroid } from '@/platform/phone';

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

/** How a page of the programme's web site is asked for in the app's language. */
export const inAppLanguage = (link: string) => ({
  link: i18n.locale === 'en' ? link : `${link}?lang=zh`,
  headers: { 'Accept-Language': getCMSLanguage(i18n.locale) },
});
