import {
  ACTIVE_TRACKING,
  GENERAL,
  GREEN_CAFE,
  GREEN_DINING,
  GREEN_SHOPS,
  MEMBER_REFERRAL,
  PHOTO_TAKING,
  QR_CODE_RECYCLING_EXTRA_REWARDS,
  QR_CODE_SCANNING,
} from '@/campaigns/records/campaign';
import {
  GROUP_MISSION_GENERAL_CAMPAIGN,
  GROUP_MISSION_GREEN_DINING_CAMPAIGN,
  GROUP_MISSION_GREEN_SHOPPING_CAMPAIGN,
  GROUP_MISSION_PLANT_MILK_CAMPAIGN,
  GROUP_MISSION_QR_CODE_CAMPAIGN,
  GROUP_MISSION_RECYCLING_CAMPAIGN,
  GROUP_MISSION_REFERRAL_CAMPAIGN,
  GROUP_MISSION_TRACKING_CAMPAIGN,
  MISSION_GENERAL_CAMPAIGN,
  MISSION_GREEN_DINING_CAMPAIGN,
  MISSION_GREEN_SHOPPING_CAMPAIGN,
  MISSION_PLANT_MILK_CAMPAIGN,
  MISSION_QR_CODE_CAMPAIGN,
  MISSION_RECYCLING_CAMPAIGN,
  MISSION_REFERRAL_CAMPAIGN,
  MISSION_TRACKING_CAMPAIGN,
} from '@/core/configuration';
import { productTypeList } from '@/core/recyclables';
import { BACKGROUND_WHITE, DARK_CYAN_5, FOREST_5, MUSTARD_5, SKY_5, TEAL_5 } from '@/kit/look/colours';
import type { TextKey } from '@/localisation/i18n';

// Icons, colours and campaigns of missions, by what a mission counts.

export type CountedItem = {
  title: TextKey;
  image: number;
  /** The id of a recycled material, which products, stores and rewards share. */
  id?: number;
  uncountable?: boolean;
};

/** The materials that a recycling mission counts. */
export const RECYCLING_ITEMS = productTypeList;

/** How much of each material a group has recycled. */
export type Composition = { id: number; value?: number }[];

export const parseComposition = (counts: { [kind: string]: number | undefined }): Composition =>
  RECYCLING_ITEMS.map(({ id, countName }) => ({ id, value: counts[countName] }));

type LevelType = {
  backgroundColor: string;
  icon: number;
  /** The campaign that "Learn more" opens if the mission itself names none. */
  campaignId?: number;
};

type GroupType = LevelType & {
  image: number;
  /** The colour of the progress bar's track, if it is not the usual one. */
  goalBarColor?: string;
  /** The title of the breakdown of what the group has done. */
  title: TextKey | '';
  items: readonly CountedItem[];
};

const recycling = {
  backgroundColor: MUSTARD_5,
  icon: require('@assets/images/myAchievements/recycling.png') as number,
};
const dining = { backgroundColor: TEAL_5, icon: require('@assets/images/myAchievements/green_dining.png') as number };
const shopping = {
  backgroundColor: SKY_5,
  icon: require('@assets/images/myAchievements/green_shopping.png') as number,
};
const milk = { backgroundColor: DARK_CYAN_5, icon: require('@assets/images/mission/plant_milk.png') as number };
const general = { backgroundColor: FOREST_5, icon: require('@assets/images/mission/general.png') as number };

/** The look and campaign of a level mission, by what it counts. */
export const levelMissionType: Record<string, LevelType | undefined> = {
  [PHOTO_TAKING]: { ...recycling, campaignId: MISSION_RECYCLING_CAMPAIGN },
  [QR_CODE_RECYCLING_EXTRA_REWARDS]: { ...recycling, campaignId: MISSION_RECYCLING_CAMPAIGN },
  [GREEN_DINING]: { ...dining, campaignId: MISSION_GREEN_DINING_CAMPAIGN },
  [GREEN_SHOPS]: { ...shopping, campaignId: MISSION_GREEN_SHOPPING_CAMPAIGN },
  [GREEN_CAFE]: { ...milk, campaignId: MISSION_PLANT_MILK_CAMPAIGN },
  [GENERAL]: { ...general, campaignId: MISSION_GENERAL_CAMPAIGN },
  [QR_CODE_SCANNING]: { ...general, campaignId: MISSION_QR_CODE_CAMPAIGN },
  [MEMBER_REFERRAL]: { ...general, campaignId: MISSION_REFERRAL_CAMPAIGN },
  [ACTIVE_TRACKING]: { ...general, campaignId: MISSION_TRACKING_CAMPAIGN },
};

const recyclingGroup: GroupType = {
  ...recycling,
  campaignId: GROUP_MISSION_RECYCLING_CAMPAIGN,
  image: require('@assets/images/mission/groupMissionRecycling.png'),
  title: "mission.We've recycled",
  items: RECYCLING_ITEMS,
};
const generalGroup: GroupType = {
  ...general,
  image: require('@assets/images/mission/groupMissionGeneral.png'),
  goalBarColor: BACKGROUND_WHITE,
  title: '',
  items: [],
};

/** The look and campaign of a group mission, by what it counts. */
export const groupMissionType: Record<string, GroupType | undefined> = {
  [PHOTO_TAKING]: recyclingGroup,
  [QR_CODE_RECYCLING_EXTRA_REWARDS]: recyclingGroup,
  [GREEN_DINING]: {
    ...dining,
    campaignId: GROUP_MISSION_GREEN_DINING_CAMPAIGN,
    image: require('@assets/images/mission/groupMissionGreenDining.png'),
    title: "mission.We've had green meals for",
    items: [{ title: 'my_achievements_vegetarian_meal', image: dining.icon, uncountable: true }],
  },
  [GREEN_SHOPS]: {
    ...shopping,
    campaignId: GROUP_MISSION_GREEN_SHOPPING_CAMPAIGN,
    image: require('@assets/images/mission/groupMissionGreenShopping.png'),
    title: "mission.We've had green shopping for",
    items: [{ title: 'my_achievements_green_shopping', image: shopping.icon, uncountable: true }],
  },
  [GREEN_CAFE]: {
    ...milk,
    campaignId: GROUP_MISSION_PLANT_MILK_CAMPAIGN,
    image: require('@assets/images/mission/groupMissionPlantMilk.png'),
    goalBarColor: BACKGROUND_WHITE,
    title: "mission.We've had plant milk for",
    items: [{ title: 'my_achievements_plant_milk', image: milk.icon, uncountable: true }],
  },
  [GENERAL]: { ...generalGroup, campaignId: GROUP_MISSION_GENERAL_CAMPAIGN },
  [QR_CODE_SCANNING]: { ...generalGroup, campaignId: GROUP_MISSION_QR_CODE_CAMPAIGN },
  [MEMBER_REFERRAL]: { ...generalGroup, campaignId: GROUP_MISSION_REFERRAL_CAMPAIGN },
  [ACTIVE_TRACKING]: { ...generalGroup, campaignId: GROUP_MISSION_TRACKING_CAMPAIGN },
};
