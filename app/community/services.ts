import type { ServerCampaign } from '@/campaigns/records/campaign';
import type { ServerMessage } from '@/community/records/messages';
import { APIHelper, path } from '@/core/requests';
import { inLanguage } from '@/core/services';
import type { ServerMission } from '@/missions/records/missions';

type Id = number | string | null | undefined;

// Messages come in the language that the request asks for.

export const getMessages = (userId: Id, pageLink?: string) =>
  APIHelper.get<ServerMessage[]>({
    link: pageLink || path`/customers/${userId}/inbox_messages?page[number]=1&page[size]=50`,
    header: inLanguage(),
  });
export const getMessageDetail = (userId: Id, messageId: Id) =>
  APIHelper.get<ServerMessage | ServerMessage[]>({
    link: path`/customers/${userId}/inbox_messages/${messageId}`,
    header: inLanguage(),
  });
/** A mailing's message to the member. */
export const getScheduleMessageDetail = (userId: Id, scheduledMessageId: Id) =>
  APIHelper.get<ServerMessage[]>({
    link: path`/customers/${userId}/inbox_messages?scheduled_message=${scheduledMessageId}`,
    header: inLanguage(),
  });
export const markMessageRead = (userId: Id, messageId: Id) =>
  APIHelper.patch({ link: path`/customers/${userId}/inbox_messages/${messageId}`, input: { is_read: true } });
export const deleteMessages = (userId: Id, messageIds: Id[]) =>
  APIHelper.post({ link: path`/customers/${userId}/inbox_messages_deletion`, input: { ids: messageIds } });

const firstPage = 'page[number]=1&page[size]=20';

/** What the member's code has brought so far. */
export const getReferralStatus = () => APIHelper.get({ link: 'customers/referral_status' });
export const getReferralCampaigns = () =>
  APIHelper.get<ServerCampaign[]>({
    link:
      `/campaigns?sort=-last_modified_date&${firstPage}` +
      '&filter[type_in]=EARNING_CAMPAIGN&filter[earning_rule_type_in]=MEMBER_REFERRAL',
  });
export const getReferralMissions = (uid: Id) => {
  const missions = path`/customers/${uid}/missions_v2`;
  return APIHelper.get<ServerMission[]>({
    link:
      missions &&
      `${missions}?filter[category_in]=HABITUAL&filter[mission_earning_type_in]=MEMBER_REFERRAL&${firstPage}` +
        '&sort=mission_paticipation_status,expired,-customer_level,end_date,-start_date,-creation_date',
  });
};
