import type { ServerCampaign } from '@/campaigns/records/campaign';
import type { ServerCommunity, ServerTotals } from '@/community/records/community';
import type { ServerMessage } from '@/community/records/messages';
import type { ServerNews } from '@/community/records/news';
import { APIHelper, path } from '@/core/requests';
import { languageHeader } from '@/core/services';
import type { ServerMission } from '@/missions/records/missions';

type Id = number | string | null | undefined;

// The server sends messages in the language that the request's header names.

export const getMessages = (userId: Id, pageLink?: string) =>
  APIHelper.getList<ServerMessage>({
    link: pageLink || path`/customers/${userId}/inbox_messages?page[number]=1&page[size]=50`,
    header: languageHeader(),
  });
export const getMessageDetail = (userId: Id, messageId: Id) =>
  APIHelper.get<ServerMessage | ServerMessage[]>({
    link: path`/customers/${userId}/inbox_messages/${messageId}`,
    header: languageHeader(),
  });
/** The member's message that belongs to a scheduled message. */
export const getScheduleMessageDetail = (userId: Id, scheduledMessageId: Id) =>
  APIHelper.getList<ServerMessage>({
    link: path`/customers/${userId}/inbox_messages?scheduled_message=${scheduledMessageId}`,
    header: languageHeader(),
  });
export const markMessageRead = (userId: Id, messageId: Id) =>
  APIHelper.patch({ link: path`/customers/${userId}/inbox_messages/${messageId}`, input: { is_read: true } });
export const deleteMessages = (userId: Id, messageIds: Id[]) =>
  APIHelper.post({ link: path`/customers/${userId}/inbox_messages_deletion`, input: { ids: messageIds } });

const firstPage = 'page[number]=1&page[size]=20';

/** The points and friends that the member's referral code has brought so far. */
export const getReferralStatus = () => APIHelper.get({ link: 'customers/referral_status' });
export const getReferralCampaigns = () =>
  APIHelper.getList<ServerCampaign>({
    link:
      `/campaigns?sort=-last_modified_date&${firstPage}` +
      '&filter[type_in]=EARNING_CAMPAIGN&filter[earning_rule_type_in]=MEMBER_REFERRAL',
  });
export const getReferralMissions = (uid: Id) => {
  const missions = path`/customers/${uid}/missions_v2`;
  return APIHelper.getList<ServerMission>({
    link:
      missions &&
      `${missions}?filter[category_in]=HABITUAL&filter[mission_earning_type_in]=MEMBER_REFERRAL&${firstPage}` +
        '&sort=mission_paticipation_status,expired,-customer_level,end_date,-start_date,-creation_date',
  });
};

type Membership = { uid: Id; communityId: Id; communityHall?: string };

export const getCommunity = (communityCode: string) =>
  APIHelper.post<{ community?: ServerCommunity }>({ link: path`/community?community_code=${communityCode}` });
export const joinCommunity = ({ uid, communityId, communityHall }: Membership) =>
  APIHelper.post<{ community?: ServerCommunity; detail?: string }>({
    link: path`/customers/${uid}/join_community`,
    input: { community: communityId, community_hall: communityHall },
  });
/** `isOverview` also requests the totals of all members. */
export const getCustomerCommunity = ({ uid, isOverview }: { uid: Id; isOverview: boolean }) => {
  const link = path`/customers/${uid}/get_community`;
  return APIHelper.post<{ community?: ServerCommunity | null } & ServerTotals>({
    link: link && isOverview ? `${link}?community_overview=True` : link,
  });
};
export const remindCommunity = ({ uid, communityId }: Membership) =>
  APIHelper.post({ link: path`/customers/${uid}/remind_community`, input: { community: communityId } });
export const updateCommunityHall = ({ uid, communityId, communityHall }: Membership) =>
  APIHelper.post({
    link: path`/customers/${uid}/update_community_hall`,
    input: { community: communityId, community_hall: communityHall },
  });

export const getNewsFeedList = ({ communityId, pageLink }: { communityId?: Id; pageLink?: string }) =>
  APIHelper.getList<ServerNews>({
    link:
      pageLink ||
      path`/community/news_feeds?filter[community_in]=${communityId}&filter[is_published]=true` +
        `&filter[display_in]=COMMUNITY,BOTH&${firstPage}`,
  });
export const getNewsFeedDetail = (id: Id) => APIHelper.get<ServerNews>({ link: path`/community/news_feeds/${id}` });
