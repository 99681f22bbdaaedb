import type { NewsFeed } from '@/community/records/news';
import { logContentItem } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import { shareReferer } from '@/core/share';
import { createAction, dispatch, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { openShareSheet } from '@/platform/shareSheet';

export const loadNews = () => dispatch(createAction('newsFeedModel/getNewsFeedList')());

/** Shares the member's code with a friend. A guest has none. */
export const referFriend = (isByCodeRow = false): void => {
  logContentItem('alert_prompt', 'my_account_refer_a_friend');
  if (isByCodeRow) logContentItem('user_click', 'friends_referral_share_button');
  const { memberShipID } = readState().users.userInfo;
  if (memberShipID) shareReferer(memberShipID);
};

/** Shares a news item. Its link names the community of the link that led here, or else the member's. */
export const shareNews = ({ id, name }: NewsFeed, from?: number | string | null): void => {
  logContentItem('user_click', `newsfeed_${id}_share`);
  const communityId = from ?? readState().users.userInfo.community;
  const community = communityId == null ? '' : `&communityId=${encodeURIComponent(communityId)}`;
  openShareSheet({
    title: 'Leafora news feed',
    message: `Leafora - ${name}. ${t('campaignDetail.checkItNow')} `,
    url: `${WEB_DOMAIN}/news_feeds/${id}?fromDeepLink=true${community}`,
  });
};
