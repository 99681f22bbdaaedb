import type { RouteName, Routes } from '@/core/navigation';

type Trigger = {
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
