import { transparentSheet, type RouteTable } from '@/core/routeOptions';
import type { LevelMissionRecord } from '@/missions/records/missions';
import { GroupMissionDetail } from '@/missions/screens/GroupMissionDetail';
import { LevelMissionDetail } from '@/missions/screens/LevelMissionDetail';
import { MissionCompletePopup } from '@/missions/screens/MissionCompletePopup';
import { MissionList } from '@/missions/screens/MissionList';

declare module '@/core/navigation' {
  interface Routes {
    /** `skipInitialLoading`: the opener has just requested the missions. */
    MissionList: { from?: 'SignUpCongrats'; skipInitialLoading?: boolean; fromDeepLink?: boolean } | undefined;
    LevelMissionDetail: { mission: LevelMissionRecord };
    /** `communityOnly`: the mission is a target of the member's community. */
    GroupMissionDetail: { missionId: number; communityOnly?: boolean };
    MissionCompletePopup: undefined;
  }
}

export const missionRoutes = {
  MissionList: { screen: () => MissionList },
  LevelMissionDetail: { screen: () => LevelMissionDetail, options: transparentSheet },
  GroupMissionDetail: { screen: () => GroupMissionDetail, options: transparentSheet },
  MissionCompletePopup: { screen: () => MissionCompletePopup, options: transparentSheet },
} satisfies RouteTable;
