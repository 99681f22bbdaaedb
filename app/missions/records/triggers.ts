import type { RouteName, Routes } from '@/core/navigation';

type Trigger = {
  /** Opening this route completes the mission. Missions without it are completed by an action of the member. */
  page?: RouteName;
  /** Opening the route completes the mission without showing a popup. */
  hidePopup?: boolean;
  // What the mission's button opens: a route, with a tab or with parameters.
  defaultPage?: RouteName;
  defaultScreen?: NonNullable<Routes['MainNavigator']>['screen'];
  extraValue?: Routes['LocationFilterResult'];
};

const triggers = {
  MISSION_LIST: { page: 'MissionList', hidePopup: true },
  RECYCLING_GUIDE: { defaultPage: 'Scanner' },
  RECYCLING_TIPS: { page: 'LocationInstructions', defaultPage: 'LocationFilterResult' },
  STEPS: { defaultPage: 'MainNavigator', defaultScreen: 'TramexHomeContainer' },
  LINK_OCTOPUS: { defaultPage: 'LinkMyOctopusV2' },
  READ_EARN_TOTURIAL: { page: 'HowToEarnPoints', defaultPage: 'MyLFPoints' },
  FACEBOOK: { defaultPage: 'MainNavigator', defaultScreen: 'ProfileContainer' },
  VIEW_ACHIEVEMENTS: { page: 'MyAchievements', defaultPage: 'MainNavigator', defaultScreen: 'TramexHomeContainer' },
  REPORTING_LOCATION: { defaultPage: 'LocationFilterResult', extraValue: { seeNearby: true } },
} satisfies Record<string, Trigger>;

export type TriggerName = keyof typeof triggers;

/** How each basic mission is completed, by the server's name for it. */
export const MissionTrigger: Record<TriggerName, Trigger> = triggers;

export type MissionCategory = 'GROUP' | 'HABITUAL' | 'ONBOARDING' | 'CAMPAIGN_LINKED';

/** The row of the mission page that shows each category. Keep it in line with `BaseMissionList`. */
export const MISSION_ANCHOR_INDEX: Record<MissionCategory, number> = {
  GROUP: 3,
  HABITUAL: 4,
  ONBOARDING: 6,
  CAMPAIGN_LINKED: 7,
};
