import { OPEN_IN_APP_HOST } from '@/core/configuration';
import { t } from '@/localisation/i18n';
import { openUrl } from '@/platform/links';
import { openShareSheet } from '@/platform/shareSheet';

/** Invites a friend with the member's referral code. */
export const shareReferer = (code: string): Promise<void> => {
  const link = `https://${OPEN_IN_APP_HOST}/home/?referCode=${encodeURIComponent(code)}`;
  return openShareSheet({ title: 'Leafora', message: t('referMessage', { link, code }) });
};

/** Opens the number in the phone app. Does nothing on a device that cannot make calls. */
export const phoneCall = (number: string | number): Promise<void> => openUrl(`tel:${number}`).catch(() => undefined);
