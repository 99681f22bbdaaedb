import type { InboxMessage, MessageRequest } from '@/community/records/messages';
import { CommunityOverview } from '@/community/screens/CommunityOverview';
import { CommunityTermsAndConditions } from '@/community/screens/CommunityTermsAndConditions';
import { JoinCommunity } from '@/community/screens/JoinCommunity';
import { JoinCommunityPopup } from '@/community/screens/JoinCommunityPopup';
import { MessageDetail } from '@/community/screens/MessageDetail';
import { MessageListContainer } from '@/community/screens/MessageListContainer';
import { NewsFeedDetail } from '@/community/screens/NewsFeedDetail';
import { ReferralPage } from '@/community/screens/ReferralPage';
import { lockedTransparentSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    MessageListContainer: undefined;
    /** The message itself, or the ids by which a link requests it. */
    MessageDetail: { message?: InboxMessage; request?: MessageRequest };
    ReferralPage: undefined;
    JoinCommunity: undefined;
    CommunityTermsAndConditions: undefined;
    /** `isUpdate` changes the hall of a member. With `forceUpdate`, cancelling also closes the community's page. */
    JoinCommunityPopup: { isUpdate?: boolean; forceUpdate?: boolean } | undefined;
    /** `category` is the section to scroll to. `deeplinkNewFeedId` opens a news item on top of the page. */
    CommunityOverview:
      | {
          category?: string | null;
          deeplinkNewFeedId?: number | string;
          deeplinkCommunityId?: number | string | null;
          fromDeepLink?: boolean;
        }
      | undefined;
    /** Ids from links are strings. */
    NewsFeedDetail: { newsFeedId: number | string; communityId?: number | string | null; fromDeepLink?: boolean };
  }
}

export const communityRoutes = {
  MessageDetail: { screen: () => MessageDetail },
  MessageListContainer: { screen: () => MessageListContainer },
  JoinCommunity: { screen: () => JoinCommunity },
  CommunityTermsAndConditions: { screen: () => CommunityTermsAndConditions },
  JoinCommunityPopup: { screen: () => JoinCommunityPopup, options: lockedTransparentSheet },
  CommunityOverview: { screen: () => CommunityOverview },
  NewsFeedDetail: { screen: () => NewsFeedDetail },
  ReferralPage: { screen: () => ReferralPage },
} satisfies RouteTable;
