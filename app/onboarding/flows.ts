import { logContentItem } from '@/core/analytics';
import { APPLE_STORE_URL, GOOGLE_STORE_URL } from '@/core/configuration';
import { openUrl } from '@/platform/links';
import { isIos } from '@/platform/phone';
import { requestStoreReview } from '@/platform/storeReview';

const applePage = `${APPLE_STORE_URL}?action=write-review`;
/** The address that opens the store's app, then the one of its web site. */
const storePages = isIos
  ? [applePage.replace('https:', 'itms-apps:'), applePage]
  : [GOOGLE_STORE_URL.replace('https://play.google.com/store/apps/', 'market://'), GOOGLE_STORE_URL];

export const rateInStore = async (): Promise<void> => {
  logContentItem('user_click', 'app_rating_leave_review');
  if (await requestStoreReview()) return;
  const [inApp, onSite] = storePages;
  await openUrl(inApp)
    .catch(() => openUrl(onSite))
    .catch(() => undefined); // The phone has neither the store's app nor a browser.
};
