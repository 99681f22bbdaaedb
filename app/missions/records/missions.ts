import { readRecords } from '@/core/records';
import { getTranslationData, translated } from '@/core/translations';
import type { TextKey } from '@/localisation/i18n';
import type { MissionCategory, TriggerName } from '@/missions/records/triggers';

export const ONBOARDING = 'ONBOARDING';
export const CAMPAIGN_LINKED = 'CAMPAIGN_LINKED';
/** Missions with levels. Each level has its own target and reward. */
export const HABITUAL = 'HABITUAL';
export const GROUP = 'GROUP';

/** A mission's state on the server, in the order of its life: upcoming, ongoing, ready to collect, collected. */
export type MissionStatus = 'COMMING' | 'PENDING' | 'READY_COLLECT' | 'COLLECTED';

type Translations = Record<string, unknown>[] | null;

type ServerLevel = {
  level_grade?: number;
  level_name?: string;
  number_of_points?: number | null;
  reward_coupon_quantity?: number | null;
  recycling_items?: number | null;
  joined_times?: number | null;
  translations?: Translations;
};

/** The server's record of a mission of any category. Any field may be missing. */
export type ServerMission = {
  id?: number;
  category?: MissionCategory;
  name?: string;
  detail_section_title?: string;
  detail_section_content?: string;
  plain_description_content?: string;
  translations?: Translations;
  mission_paticipation_status?: MissionStatus;
  reward_points?: number | null;
  reward_coupon_quantity?: number | null;
  link_to_campaign?: number | null;
  start_date?: string | null;
  end_date?: string | null;
  last_modified_date?: string;
  expired?: boolean;
  is_active?: boolean;
  icon_type?: string;
  trigger_page_type?: TriggerName;
  mission_earning_type?: string | null;
  campaign_earn_type?: string | null;
  habitual_progress_unit?: string;
  customer_level?: number | null;
  customer_record?: number | null;
  habitual_set_levels?: number;
  habitual_levels?: ServerLevel[] | null;
  comingSoon?: boolean;
  has_joined_group?: boolean;
  community_only?: boolean;
  community?: number | null;
  secondary_type_limit?: number | null;
  individual_target?: number | null;
  total_target?: number | null;
  group_total_records?: number | null;
  joined_users?: number | null;
  mission_reminder_ineligible?: string;
  mission_reminder_eligible?: string;
  mission_reminder_complete?: string;
  mission_reminder_expired?: string;
};

/** The text and look of a mission's button. */
export type MissionButtonState = { name: TextKey | ''; disabled?: boolean; isOutlined?: boolean };

/** The buttons of basic, featured and level missions. A collected mission has no button. */
export const MissionButtonStatus: Record<MissionStatus, MissionButtonState> = {
  COMMING: { name: 'mission.coming', disabled: true },
  PENDING: { name: 'mission.go' },
  READY_COLLECT: { name: 'mission.collect', isOutlined: true },
  COLLECTED: { name: '' },
};

export type GroupMissionButton =
  'join' | 'joinDisabled' | 'share' | 'shareDisabled' | 'collect' | 'collectDisabled' | 'completed';

/** The buttons of group missions and community targets. */
export const groupMissionButtonStatus: Record<GroupMissionButton, MissionButtonState & { value: GroupMissionButton }> =
  {
    join: { value: 'join', name: 'mission.Join' },
    joinDisabled: { value: 'joinDisabled', name: 'mission.Join', disabled: true },
    share: { value: 'share', name: 'mission.Share', isOutlined: true },
    shareDisabled: { value: 'shareDisabled', name: 'mission.Share', isOutlined: true, disabled: true },
    collect: { value: 'collect', name: 'mission.Collect', isOutlined: true },
    collectDisabled: { value: 'collectDisabled', name: 'mission.Collect', isOutlined: true, disabled: true },
    completed: { value: 'completed', name: '' },
  };

/** The icons of basic and featured missions, by the server's name for them. */
const icons: Record<string, number | undefined> = {
  MISSION_LIST: require('@assets/images/mission/new.png'),
  RECYCLING_GUIDE: require('@assets/images/mission/read.png'),
  RECYCLING_TIPS: require('@assets/images/mission/readTips.png'),
  STEPS: require('@assets/images/mission/steps.png'),
  LINK_OCTOPUS: require('@assets/images/mission/link_octopus.png'),
  READ_EARN_TOTURIAL: require('@assets/images/mission/earn.png'),
  FACEBOOK: require('@assets/images/mission/facebook.png'),
  VIEW_ACHIEVEMENTS: require('@assets/images/mission/view.png'),
  REPORTING_LOCATION: require('@assets/images/mission/location.png'),
  PHOTO_TAKING: require('@assets/images/myAchievements/recycling.png'),
  GREEN_DINING: require('@assets/images/myAchievements/green_dining.png'),
  GREEN_SHOPS: require('@assets/images/myAchievements/green_shopping.png'),
  GREEN_CAFE: require('@assets/images/mission/plant_milk.png'),
  GENERAL: require('@assets/images/mission/general.png'),
};

type Described = {
  title?: string;
  descriptionTitle?: string;
  descriptionContent?: string;
  hasDescription: boolean;
};

/** A basic or featured mission. */
export type MissionRecord = ServerMission &
  Described & {
    category?: typeof ONBOARDING | typeof CAMPAIGN_LINKED;
    icon?: number;
    trigger?: TriggerName;
    point?: number | null;
    coupon?: number | null;
    buttonStatus?: MissionStatus;
    linkedCampaignId?: number | null;
    collectable: boolean;
    /** True for the one basic mission that is highlighted for a new member. */
    highLight?: boolean;
  };

/** `levelName`, `points`, `coupon` and `goal` belong to the next level. */
export type LevelMissionRecord = ServerMission &
  Described & {
    category: typeof HABITUAL;
    type?: string | null;
    collectable: boolean;
    completed: boolean;
    tips?: string;
    linkedCampaignId?: number | null;
    buttonStatus?: MissionStatus;
    isActive?: boolean;
    level: number;
    levelName?: string;
    points?: number | null;
    coupon?: number | null;
    achieved: number;
    goal: number;
  };

/** A mission that members complete together, or a target of the member's community. */
export type GroupMissionRecord = ServerMission & {
  category: typeof GROUP;
  groupMissionId?: number;
  communityOnly?: boolean;
  type?: string | null;
  title?: string;
  descriptionContent?: string;
  /** The id of the only material that counts. Without it, every material counts. */
  groupRecyclingItems?: number | null;
  linkedCampaignId?: number | null;
  totalTarget: number;
  totalRecords: number;
  joinedUsers: number;
  joinedGroup?: boolean;
  individualCompleted: boolean;
  totalCompleted: boolean;
  collectable: boolean;
  collected: boolean;
  isActive?: boolean;
  endDate?: string | null;
  reminderText?: string;
  buttonStatus: (typeof groupMissionButtonStatus)[GroupMissionButton];
  point?: number | null;
  coupon?: number | null;
};

/** Its `category` tells the types apart. */
export type AnyMission = MissionRecord | LevelMissionRecord | GroupMissionRecord;

const described = (texts: Partial<ServerMission>, fallback?: string): Described => {
  const descriptionTitle = texts.detail_section_title;
  const descriptionContent = texts.detail_section_content || fallback;
  return {
    title: texts.name,
    descriptionTitle,
    descriptionContent,
    hasDescription: !!descriptionTitle || !!descriptionContent,
  };
};

const parseBasicMission = (mission: ServerMission): Omit<MissionRecord, 'category'> => {
  const texts = getTranslationData(mission);
  return {
    ...mission,
    ...described(texts),
    icon: icons[mission.icon_type ?? ''],
    trigger: mission.trigger_page_type,
    point: mission.reward_points,
    coupon: mission.reward_coupon_quantity,
    buttonStatus: mission.mission_paticipation_status ?? undefined,
    linkedCampaignId: mission.link_to_campaign,
    collectable: mission.mission_paticipation_status === 'READY_COLLECT',
  };
};

const earningTypeOf = (mission: ServerMission) => mission.mission_earning_type || mission.campaign_earn_type;

const parseLevelMission = (mission: ServerMission): LevelMissionRecord => {
  const texts = getTranslationData(mission);
  const level = mission.customer_level ?? 0;
  // After the last level there is no next one, so the last one is shown.
  const nextLevel = mission.habitual_set_levels === level ? level : level + 1;
  const next = mission.habitual_levels?.find(({ level_grade }) => level_grade === nextLevel);
  // Unlike `getTranslationData`, `translated` does not change the level, which may be in the store.
  const nextTexts = translated(next);
  return {
    ...mission,
    ...described(texts, texts.plain_description_content),
    category: HABITUAL,
    type: earningTypeOf(mission),
    collectable: mission.mission_paticipation_status === 'READY_COLLECT',
    completed: mission.mission_paticipation_status === 'COLLECTED',
    tips: mission.habitual_progress_unit,
    linkedCampaignId: mission.link_to_campaign,
    buttonStatus: mission.mission_paticipation_status ?? undefined,
    isActive: mission.is_active,
    level,
    levelName: nextTexts.level_name,
    points: nextTexts.number_of_points,
    coupon: nextTexts.reward_coupon_quantity,
    achieved: mission.customer_record ?? 0,
    goal: next?.recycling_items || next?.joined_times || 0,
  };
};

/** False if the count or the target is missing. */
const reaches = (count?: number | null, target?: number | null): boolean =>
  count != null && target != null && count >= target;

const parseGroupMission = (mission: ServerMission): GroupMissionRecord => {
  const texts = getTranslationData(mission);
  const individualCompleted = reaches(mission.customer_record, mission.individual_target);
  const totalCompleted = reaches(mission.group_total_records, mission.total_target);
  const collected = mission.mission_paticipation_status === 'COLLECTED';

  const reminder = () => {
    if (collected) return texts.mission_reminder_complete;
    if (mission.expired) return texts.mission_reminder_expired;
    return individualCompleted ? texts.mission_reminder_eligible : texts.mission_reminder_ineligible;
  };
  const button = (): GroupMissionButton => {
    if (collected) return 'completed';
    if (totalCompleted && individualCompleted) return 'collect';
    if (!mission.has_joined_group) return mission.is_active ? 'join' : 'joinDisabled';
    if (totalCompleted) return 'collectDisabled';
    return mission.is_active ? 'share' : 'shareDisabled';
  };

  return {
    ...mission,
    category: GROUP,
    groupMissionId: mission.id,
    communityOnly: mission.community_only,
    type: earningTypeOf(mission),
    title: texts.name,
    descriptionContent: mission.plain_description_content,
    groupRecyclingItems: mission.secondary_type_limit,
    linkedCampaignId: mission.link_to_campaign,
    totalTarget: mission.total_target ?? 0,
    totalRecords: mission.group_total_records ?? 0,
    joinedUsers: mission.joined_users ?? 0,
    joinedGroup: mission.has_joined_group,
    individualCompleted,
    totalCompleted,
    collectable: mission.mission_paticipation_status === 'READY_COLLECT',
    collected,
    isActive: mission.is_active,
    endDate: mission.end_date,
    reminderText: reminder(),
    buttonStatus: groupMissionButtonStatus[button()],
    point: mission.reward_points,
    coupon: mission.reward_coupon_quantity,
  };
};

export const parseMission = (mission?: ServerMission | null): AnyMission => {
  const record = mission ?? {};
  const { category } = record;
  if (category === HABITUAL) return parseLevelMission(record);
  return category === GROUP ? parseGroupMission(record) : { ...parseBasicMission(record), category };
};

/** Reads a list of missions of one category. The caller passes the category, because a record may lack it. */
export const parseMissions = <M extends AnyMission>(
  missions: ServerMission[] | null | undefined,
  category: M['category'],
): M[] => readRecords(missions, (mission) => parseMission({ ...mission, category })) as M[];

/** The mission after its reward has been collected. It is shown until the server's new record has loaded. */
export const afterCollection = <M extends AnyMission>(mission: M): M => {
  const { category, customer_level, habitual_set_levels }: ServerMission = mission;
  const level = (customer_level ?? 0) + 1;
  const isCompleted = category !== HABITUAL || level === habitual_set_levels;
  const mission_paticipation_status: MissionStatus = isCompleted ? 'COLLECTED' : 'PENDING';
  const next = category === HABITUAL && { customer_level: level, customer_record: 0 };
  return parseMission({ ...mission, ...next, mission_paticipation_status }) as M;
};

/** The group mission after the member has joined it. It is shown until the server's new record has loaded. */
export const afterJoining = <M extends AnyMission>(mission: M): M =>
  parseMission({ ...mission, has_joined_group: true }) as M;

/** The rewards of a collected mission. */
export type MissionRewards = { points?: number; coupons?: number; reach_max_level?: boolean };

/** How many missions the member has, and how many of them are completed. */
export type MissionProgress = ReturnType<typeof parseMissionProgress>;

type ServerProgress = {
  [
    count in
      | 'total_count'
      | 'uncollect_count'
      | 'collected_count'
      | 'ongoing'
      | 'habitual_collected_count'
      | 'habitual_total_count'
      | 'onboarding_collected_count'
      | 'onboarding_total_count'
      | 'campaign_linked_collected_count'
      | 'campaign_linked_total_count'
      | 'mission_ready_collect'
  ]?: number;
};

export const parseMissionProgress = (counts: ServerProgress) => ({
  allMissionAmount: counts.total_count,
  uncompleteMissionAmount: counts.uncollect_count,
  uncompleteMissionProportion: `(${counts.uncollect_count}/${counts.total_count})`,
  completeMissionAmount: counts.collected_count,
  completeMissionProportion: `(${counts.collected_count}/${counts.total_count})`,
  ongoing: counts.ongoing,
  habitualCollectedCount: counts.habitual_collected_count,
  habitualTotalCount: counts.habitual_total_count,
  onboardingCollectedCount: counts.onboarding_collected_count,
  onboardingTotalCount: counts.onboarding_total_count,
  campaignLinkedCollectedCount: counts.campaign_linked_collected_count,
  campaignLinkedTotalCount: counts.campaign_linked_total_count,
  missionReadyCollect: counts.mission_ready_collect,
});
