import { clearSheet, type RouteTable } from '@/core/routeOptions';
import type { LevelMissionRecord } from '@/missions/records/missions';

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
  MissionList: {},
  LevelMissionDetail: { options: clearSheet },
  GroupMissionDetail: { options: clearSheet },
  MissionCompletePopup: { options: clearSheet },
} satisfies RouteTable;
