import type { NewsFeed } from '@/community/records/news';
import { logContentItem, logScreen } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import { findRoute, isRouteFocused, navigate, removeRoute } from '@/core/navigation';
import { shareReferer } from '@/core/share';
import { createAction, dispatch, dispatchAndWait, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { openShareSheet } from '@/platform/shareSheet';

export const loadNews = () => dispatch(createAction('newsFeedModel/getNewsFeedList')());

const joiningPages = ['JoinCommunityPopup', 'CommunityTermsAndConditions', 'JoinCommunity'] as const;

/** Joins the community and waits for the response. The welcome popup opens wherever the member is by then. */
export const joinCommunity = async (communityHall?: string): Promise<void> => {
  await dispatchAndWait(createAction('community/joinCommunity')(communityHall ? { communityHall } : undefined));
  const { joinStatus, communityDetail } = readState().community;
  if (joinStatus === 'none') return;
  dispatch(createAction('community/updateState')({ joinStatus: 'none' }));
  if (isRouteFocused('JoinCommunityPopup')) navigate('MainNavigator', { screen: 'ProfileContainer' });
  else joiningPages.forEach((name) => removeRoute(findRoute(name)?.key));
  if (joinStatus === 'error') return;
  logScreen('community/joined_community_page');
  const { name, point, carbon, coupon } = communityDetail;
  navigate('CustomRewardPopup', {
    title: t('community_welcome_to', { community_name: name }),
    content: t('community_prompt_body'),
    point,
    carbon,
    coupon,
    firstButtonText: t(point || carbon || coupon ? 'community_prompt_collect' : 'community_prompt_ok'),
  });
};

/** Shares the member's referral code. Guests have none. */
export const referFriend = (isShareButton = false): void => {
  logContentItem('alert_prompt', 'my_account_refer_a_friend');
  if (isShareButton) logContentItem('user_click', 'friends_referral_share_button');
  const { memberShipID } = readState().users.userInfo;
  if (memberShipID) shareReferer(memberShipID);
};

/**
 * Shares a news item. The shared link contains the id of a community: `linkedCommunityId`, if a link with this id has
 * opened the item, or else the member's own community.
 */
export const shareNews = ({ id, name }: NewsFeed, linkedCommunityId?: number | string | null): void => {
  logContentItem('user_click', `newsfeed_${id}_share`);
  const communityId = linkedCommunityId ?? readState().users.userInfo.community;
  const communityParameter = communityId == null ? '' : `&communityId=${encodeURIComponent(communityId)}`;
  openShareSheet({
    title: 'Leafora news feed',
    message: `Leafora - ${name}. ${t('campaignDetail.checkItNow')} `,
    url: `${WEB_DOMAIN}/news_feeds/${id}?fromDeepLink=true${communityParameter}`,
  });
};
