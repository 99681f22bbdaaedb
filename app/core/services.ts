import { APIHelper, path } from '@/core/requests';
import { getCMSLanguage, i18n } from '@/localisation/i18n';

export const inLanguage = () => ({ 'Accept-Language': getCMSLanguage(i18n.locale) });

export const getHomeGreetingSection = () => APIHelper.get({ link: '/banner/greeting-section' });
export const getUserInfoBar = (uid?: string | null) =>
  APIHelper.get({ link: path`/customers/${uid}/information_bar_messages`, header: inLanguage(), mayBeEmpty: true });
export const getGuestInfoBar = () => APIHelper.get({ link: '/guest_messages', header: inLanguage(), mayBeEmpty: true });
