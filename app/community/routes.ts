import type { InboxMessage, MessageRequest } from '@/community/records/messages';
import { CommunityOverview } from '@/community/screens/CommunityOverview';
import { CommunityTermsAndConditions } from '@/community/screens/CommunityTermsAndConditions';
import { JoinCommunity } from '@/community/screens/JoinCommunity';
import { JoinCommunityPopup } from '@/community/screens/JoinCommunityPopup';
import { MessageDetail } from '@/community/screens/MessageDetail';
import { MessageListContainer } from '@/community/screens/MessageListContainer';
import { NewsFeedDetail } from '@/community/screens/NewsFeedDetail';
import { ReferralPage } from '@/community/screens/ReferralPage';
import { fixedClearSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    MessageListContainer: undefined;
    /** The message, or what a link knows of it. */
    MessageDetail: { message?: InboxMessage; request?: MessageRequest };
    ReferralPage: undefined;
    JoinCommunity: undefined;
    CommunityTermsAndConditions: undefined;
    /** `isUpdate` changes the hall of a member; `forceUpdate` does not let it be put off. */
    JoinCommunityPopup: { isUpdate?: boolean; forceUpdate?: boolean } | undefined;
    /** `category` is the section to scroll to; the ids open a news item on top. */
    CommunityOverview:
      | {
          category?: string | null;
          deeplinkNewFeedId?: number | string;
          deeplinkCommunityId?: number | string | null;
          fromDeepLink?: boolean;
        }
      | undefined;
    /** Links give the ids as texts. */
    NewsFeedDetail: { newsFeedId: number | string; communityId?: number | string | null; fromDeepLink?: boolean };
  }
}

export const communityRoutes = {
  MessageDetail: { screen: () => MessageDetail },
  MessageListContainer: { screen: () => MessageListContainer },
  JoinCommunity: { screen: () => JoinCommunity },
  CommunityTermsAndConditions: { screen: () => CommunityTermsAndConditions },
  JoinCommunityPopup: { screen: () => JoinCommunityPopup, options: fixedClearSheet },
  CommunityOverview: { screen: () => CommunityOverview },
  NewsFeedDetail: { screen: () => NewsFeedDetail },
  ReferralPage: { screen: () => ReferralPage },
} satisfies RouteTable;
