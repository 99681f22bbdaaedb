import type { RouteName, Routes } from '@/core/navigation';

type Trigger = {
  /** Its picture, by its place in assets/images. */
  icon: string;
  /** The route whose arrival completes the mission. The others are completed by something that a member does. */
  page?: RouteName;
  /** Completing it by arriving there opens no popup. */
  hidePopup?: boolean;
  // Where the mission's button leads: a route, its tab, its parameters.
  defaultPage?: RouteName;
  defaultScreen?: NonNullable<Routes['MainNavigator']>['screen'];
  extraValue?: Routes['LocationFilterResult'];
};

const triggers = {
  MISSION_LIST: { icon: 'mission/new', page: 'MissionList', hidePopup: true },
  RECYCLING_GUIDE: { icon: 'mission/read', defaultPage: 'Scanner' },
  RECYCLING_TIPS: { icon: 'mission/readTips', page: 'LocationInstructions', defaultPage: 'LocationFilterResult' },
  STEPS: { icon: 'mission/steps', defaultPage: 'MainNavigator', defaultScreen: 'TramexHomeContainer' },
  LINK_OCTOPUS: { icon: 'mission/link_octopus', defaultPage: 'LinkMyOctopusV2' },
  READ_EARN_TOTURIAL: { icon: 'mission/earn', page: 'HowToEarnPoints', defaultPage: 'MyLFPoints' },
  FACEBOOK: { icon: 'mission/facebook', defaultPage: 'MainNavigator', defaultScreen: 'ProfileContainer' },
  VIEW_ACHIEVEMENTS: {
    icon: 'mission/view',
    page: 'MyAchievements',
    defaultPage: 'MainNavigator',
    defaultScreen: 'TramexHomeContainer',
  },
  REPORTING_LOCATION: {
    icon: 'mission/location',
    defaultPage: 'LocationFilterResult',
    extraValue: { seeNearby: true },
  },
  // No triggers, but the server names their pictures in the same way.
  PHOTO_TAKING: { icon: 'mission/Recycling' },
  GREEN_DINING: { icon: 'mission/GreenDining' },
  GREEN_SHOPS: { icon: 'mission/GreenShopping' },
  GREEN_CAFE: { icon: 'mission/PlantMilk' },
  GENERAL: { icon: 'mission/General_type' },
} satisfies Record<string, Trigger>;

export type TriggerName = keyof typeof triggers;

/** What completes a basic mission, by the name that the server knows. */
export const MissionTrigger: Record<TriggerName, Trigger> = triggers;

export type MissionCategory = 'GROUP' | 'HABITUAL' | 'ONBOARDING' | 'CAMPAIGN_LINKED';

/** The row of the mission list that holds each category. */
export const MISSION_ANCHOR_INDEX: Record<MissionCategory, number> = {
  GROUP: 3,
  HABITUAL: 4,
  ONBOARDING: 6,
  CAMPAIGN_LINKED: 7,
};

/** The missions' states on the server, from upcoming to collected. */
export type MissionStatus = 'COMMING' | 'PENDING' | 'READY_COLLECT' | 'COLLECTED';

type ServerLevel = {
  level_grade?: number;
  level_name?: string;
  number_of_points?: number;
  reward_coupon_quantity?: number;
  recycling_items?: number;
  joined_times?: number;
  translations?: Record<string, unknown>[];
};

/** One record for missions of every category; any field may be missing. */
export type ServerMission = {
  id?: number;
  category?: MissionCategory;
  name?: string;
  detail_section_title?: string;
  detail_section_content?: string;
  plain_description_content?: string;
  translations?: Record<string, unknown>[];
  mission_paticipation_status?: MissionStatus;
  reward_points?: number;
  reward_coupon_quantity?: number;
  link_to_campaign?: number;
  start_date?: string;
  end_date?: string;
  last_modified_date?: string;
  expired?: boolean;
  is_active?: boolean;
  icon_type?: string;
  trigger_page_type?: TriggerName;
  mission_earning_type?: string;
  campaign_earn_type?: string;
  habitual_progress_unit?: string;
  customer_level?: number;
  customer_record?: number;
  habitual_set_levels?: number;
  habitual_levels?: ServerLevel[];
  comingSoon?: boolean;
  has_joined_group?: boolean;
  community_only?: boolean;
  community?: number;
  secondary_type_limit?: number;
  individual_target?: number;
  total_target?: number;
  group_total_records?: number;
  joined_users?: number;
  mission_reminder_ineligible?: string;
  mission_reminder_eligible?: string;
  mission_reminder_complete?: string;
  mission_reminder_expired?: string;
};

/** A basic or featured mission. */
export type MissionRecord = ServerMission & {
  title?: string;
  descriptionTitle?: string;
  descriptionContent?: string;
  hasDescription: boolean;
  icon?: string;
  trigger?: TriggerName;
  point?: number;
  coupon?: number;
  buttonStatus?: MissionStatus;
  linkedCampaignId?: number;
  collectable: boolean;
  /** On the one basic mission that a new member is shown. */
  highLight?: boolean;
};

/** `levelName`, `points`, `coupon` and `goal` are the next level's. */
export type LevelMissionRecord = ServerMission & {
  type?: string;
  collectable: boolean;
  completed: boolean;
  tips?: string;
  title?: string;
  descriptionTitle?: string;
  descriptionContent?: string;
  hasDescription: boolean;
  linkedCampaignId?: number;
  buttonStatus?: MissionStatus;
  isActive?: boolean;
  level: number;
  levelName?: string;
  points?: number;
  coupon?: number;
  achieved: number;
  goal: number;
};

export type GroupMissionButton =
  'join' | 'joinDisabled' | 'share' | 'shareDisabled' | 'collect' | 'collectDisabled' | 'completed';

/** A mission of many members together, or a target of the member's community. */
export type GroupMissionRecord = ServerMission & {
  groupMissionId?: number;
  communityOnly?: boolean;
  type?: string;
  title?: string;
  descriptionContent?: string;
  /** The one kind of recycling that counts; every kind when there is none. */
  groupRecyclingItems?: number;
  linkedCampaignId?: number;
  totalTarget: number;
  totalRecords: number;
  joinedUsers: number;
  joinedGroup?: boolean;
  individualCompleted: boolean;
  totalCompleted: boolean;
  collectable: boolean;
  collected: boolean;
  isActive?: boolean;
  endDate?: string;
  reminderText?: string;
  buttonStatus: { value: GroupMissionButton; name: string; disabled?: boolean };
  point?: number;
  coupon?: number;
};

/** How many missions the member has, and how many of them are done. */
export type MissionProgress = {
  allMissionAmount: number;
  uncompleteMissionAmount: number;
  uncompleteMissionProportion: string;
  completeMissionAmount: number;
  completeMissionProportion: string;
  ongoing: number;
  habitualCollectedCount: number;
  habitualTotalCount: number;
  onboardingCollectedCount: number;
  onboardingTotalCount: number;
  campaignLinkedCollectedCount: number;
  campaignLinkedTotalCount: number;
  missionReadyCollect: number;
};

type FixedCard = { id: 'MY_MISSION' | `placeholder_${number}` };
export type HomeMission = FixedCard | MissionRecord | LevelMissionRecord | GroupMissionRecord;

/** The home tab's cards before any mission is known. The first leads to the mission list and ends every list of cards. */
export const DefaultHomeMissionListDisplay: HomeMission[] = [
  { id: 'MY_MISSION' },
  { id: 'placeholder_1' },
  { id: 'placeholder_2' },
  { id: 'placeholder_3' },
];
