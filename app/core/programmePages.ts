import { FACEBOOK_ID, FB_LINK } from '@/core/configuration';
import { getCMSLanguage, i18n } from '@/localisation/i18n';
import { canOpenUrl, openUrl } from '@/platform/links';
import { isAndroid } from '@/platform/phone';

/** Opens the address if the phone has an app for it, and returns whether it did. Never throws. */
export const openIfPossible = async (address: string): Promise<boolean> => {
  try {
    if (!(await canOpenUrl(address))) return false;
    await openUrl(address);
    return true;
  } catch {
    return false;
  }
};

/** Opens the programme's Facebook page, in the Facebook app if the phone has it. */
export const facebookAction = async (): Promise<void> => {
  const isOpen = await openIfPossible(`fb://${isAndroid ? 'page' : 'profile'}/${FACEBOOK_ID}`);
  if (!isOpen) await openIfPossible(FB_LINK);
};

/** The address and the headers that load a page of the programme's website in the app's language. */
export const inAppLanguage = (link: string) => ({
  link: i18n.locale === 'en' ? link : `${link}?lang=zh`,
  headers: { 'Accept-Language': getCMSLanguage(i18n.locale) },
});
