import { APIHelper, path } from '@/core/requests';
import { getCMSLanguage, i18n } from '@/localisation/i18n';

export const languageHeader = () => ({ 'Accept-Language': getCMSLanguage(i18n.locale) });

export const getHomeGreetingSection = () => APIHelper.get({ link: '/banner/greeting-section' });
export const getUserInfoBar = (uid?: string | null) =>
  APIHelper.get({ link: path`/customers/${uid}/information_bar_messages`, header: languageHeader(), mayBeEmpty: true });
export const getGuestInfoBar = () =>
  APIHelper.get({ link: '/guest_messages', header: languageHeader(), mayBeEmpty: true });

type MemberId = string | null | undefined;

const newestFirst = 'sort=-date_of_acquisition,expiry_date,-id';

/**
 * The queries of the tabs on the coupon page, from index 1 on. Index 0 lists all coupons that are neither used nor
 * expired, which no tab shows.
 */
export const TAB_INDEX_PARAMS_MAP = [
  `${newestFirst}&filter[is_used_or_expired]=false`,
  `${newestFirst}&filter[is_available]=true`,
  `${newestFirst}&filter[is_unavailable]=true`,
  'sort=-date_of_use_or_expiration,usage_record,-id&filter[is_used_or_expired]=true',
].map((query) => `?${query}&page[size]=20&page[number]=1`);

/** Loads the coupons of a tab. The index -1 stands for the list that no tab shows. */
export const getMyCoupon = (tabIndex: number, uid: MemberId, nextLink?: string | null) => {
  const list = path`/customers/${uid}/coupons`;
  return APIHelper.getList({ link: nextLink || (list && list + TAB_INDEX_PARAMS_MAP[tabIndex + 1]) });
};

/** The member's history of activities, newest first. */
export const getUserActivityLogsV3 = (uid: MemberId, pageLink: string | undefined, greenJourneyType: string) =>
  APIHelper.getList({
    link:
      pageLink ||
      path`/customers/${uid}/activity_logs_v3?page[number]=1&page[size]=20&green_journey_type=${greenJourneyType}`,
  });
