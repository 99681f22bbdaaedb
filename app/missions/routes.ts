import type { LevelMissionRecord } from '@/missions/records';
import { clearSheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    /** `skipInitialLoading`: the opener has just asked for the missions. */
    MissionList: { from?: 'SignUpCongrats'; skipInitialLoading?: boolean; fromDeepLink?: boolean } | undefined;
    LevelMissionDetail: { mission: LevelMissionRecord };
    /** `communityOnly`: the mission is a target of the member's community. */
    GroupMissionDetail: { missionId: number; communityOnly?: boolean };
    MissionCompletePopup: undefined;
  }
}

export const missionRoutes = {
  MissionList: { screen: unbuilt },
  LevelMissionDetail: { screen: unbuilt, options: clearSheet },
  GroupMissionDetail: { screen: unbuilt, options: clearSheet },
  MissionCompletePopup: { screen: unbuilt, options: clearSheet },
} satisfies RouteTable;
