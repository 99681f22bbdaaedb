import { defineModel } from '@/core/store';
import {
  DefaultHomeMissionListDisplay,
  type GroupMissionRecord,
  type HomeMission,
  type LevelMissionRecord,
  type MissionProgress,
  type MissionRecord,
  type TriggerName,
} from '@/missions/records';

type MissionListState = {
  basicList: MissionRecord[];
  featureList: MissionRecord[];
  habitualList: LevelMissionRecord[];
  groupMissionList: GroupMissionRecord[];
  communityTargetList: GroupMissionRecord[];
  briselMissionList: GroupMissionRecord[];
  missionProgress: Partial<MissionProgress>;
  /** What the open group mission has recycled, by kind. */
  groupTransactionComposition: { id: number; value?: number }[];
  /** The row that the mission list goes to when it opens. */
  scrollToAnchor?: number | null;
  homeMissionListDisplay: HomeMission[];
  homeMissionListDisplayIndex: number;
  basicMissionLoading: boolean;
  habitualMissionLoading: boolean;
  groupMissionLoading: boolean;
  briselMissionLoading: boolean;
};

type Refresh = { haveLoading?: boolean; updateHomeMissionList?: boolean } | undefined;
type Callbacks = { afterAction?: () => void; successAction?: (rewards?: unknown) => void };

declare module '@/core/store' {
  interface RootState {
    missionList: MissionListState;
  }
  interface Actions {
    'missionList/getFeaturedBasicMissionList': { updateHomeMissionList?: boolean } | undefined;
    'missionList/getHabitualMissions': Refresh;
    'missionList/getGroupMissions': Refresh;
    'missionList/getMissionsBundle': undefined;
    'missionList/getBriselMissions': { haveLoading?: boolean } | undefined;
    'missionList/getCommunityTarget': undefined;
    'missionList/getMissionProgress': undefined;
    'missionList/getGroupMissionDetail': { id: number } & Callbacks;
    'missionList/joinGroupMission': { id: number } & Callbacks;
    'missionList/collectMission': { id: number; isBrisel?: boolean; updateHomeMissionList?: boolean } & Callbacks;
    /** `afterAction` runs only when the server has taken the mission as completed. */
    'missionList/completeMission': { trigger: TriggerName; afterAction?: () => void };
    'missionList/completeMissionStartup': undefined;
    'missionList/getHomeMissionList': undefined;
    'missionList/updateHomeMissionList': undefined;
    'missionList/reorderHomeMissionList': undefined;
    'missionList/updateCardFromDisplay': { isLogin: boolean };
    'missionList/removeCardFromDisplay': { id: number | string };
    'missionList/clearHomeMissionList': undefined;
  }
}

const noCards = { homeMissionListDisplay: DefaultHomeMissionListDisplay, homeMissionListDisplayIndex: 0 };

export const missionList = defineModel('missionList', {
  state: {
    ...noCards,
    basicList: [],
    featureList: [],
    habitualList: [],
    groupMissionList: [],
    communityTargetList: [],
    briselMissionList: [],
    missionProgress: {},
    groupTransactionComposition: [],
    scrollToAnchor: null,
    basicMissionLoading: false,
    habitualMissionLoading: false,
    groupMissionLoading: false,
    briselMissionLoading: false,
  },
  reducers: { clearHomeMissionList: (state) => ({ ...state, ...noCards }) },
});
