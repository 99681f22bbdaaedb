import type { ServerCampaign } from '@/campaigns/records/campaign';
import { APIHelper, path } from '@/core/requests';
import type { ServerMission } from '@/missions/records/missions';

type Id = number | string | null | undefined;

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
