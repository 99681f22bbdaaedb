import { APIHelper, path } from '@/core/requests';
import { GROUP, HABITUAL, ONBOARDING, type ServerMission } from '@/missions/records/missions';
import type { MissionCategory, TriggerName } from '@/missions/records/triggers';

type Id = number | string | null | undefined;

type ListRequest = {
  uid: Id;
  category?: MissionCategory;
  /** Only the targets of one community. */
  communityOnly?: boolean;
  communityId?: Id;
};

const firstPage = 'page[number]=1&page[size]=100';
const byDates = 'end_date,-start_date,-creation_date';
const byStatus = 'mission_paticipation_status,expired';
const groupMissions = `filter[category_in]=${GROUP}&filter[community_only]=false&${firstPage}`;
const groupOrder = `sort=-group_progress,${byDates}`;

const queryOf = ({ category = ONBOARDING, communityOnly, communityId = null }: ListRequest): string => {
  if (category !== GROUP) {
    const order = category === HABITUAL ? `${byStatus},-customer_level` : byStatus;
    return `filter[category_in]=${category}&${firstPage}&sort=${order},${byDates}`;
  }
  if (!communityOnly) return `${groupMissions}&${groupOrder}`;
  const community = encodeURIComponent(String(communityId));
  return (
    `filter[category_in]=${GROUP}&filter[community_only]=true&filter[community]=${community}` +
    `&${firstPage}&${groupOrder}`
  );
};

const list = (address: string | null, query: string) =>
  APIHelper.getList<ServerMission>({ link: address && `${address}?${query}` });

export const getMissionsList = (request: ListRequest) =>
  list(path`/customers/${request.uid}/missions_v2`, queryOf(request));

/** The group missions of the sponsor's campaign. */
export const getBriselMissionsList = (uid: Id) => list(path`/customers/${uid}/kolv_plus_missions_v2`, groupMissions);
export const getGuestBriselMissionsList = () =>
  list('customers/kolv_plus_guest_missions_v2', `${groupMissions}&${groupOrder}`);

/** The four lists of the mission page in one response. */
export const getMissionBundle = (uid: Id) => APIHelper.get({ link: path`/customers/${uid}/mission_bundle` });
export const getMissionProgress = () => APIHelper.get({ link: '/customers/mission_progress' });

export const completeMission = (uid: Id, trigger: TriggerName) =>
  APIHelper.post({ link: path`/customers/${uid}/mission_complete`, input: { trigger_page: trigger } });
export const collectMission = (uid: Id, mission: Id) =>
  APIHelper.post({ link: path`/customers/${uid}/mission_collect`, input: { mission } });
export const joinGroupMission = (uid: Id, mission: Id) =>
  APIHelper.post({ link: path`/customers/${uid}/join_mission`, input: { mission } });
/** How much of each material the group has recycled. */
export const getGroupMissionDetail = (mission: Id) =>
  APIHelper.post({ link: path`/missions/${mission}/mission_transactions_composition` });
