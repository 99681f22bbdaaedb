import { isSuccess } from '@/core/outcomes';
import type { ApiResponse } from '@/core/requests';
import { createAction, defineModel, latest, operations, type Step } from '@/core/store';
import {
  CAMPAIGN_LINKED,
  GROUP,
  HABITUAL,
  ONBOARDING,
  parseMissionProgress,
  parseMissions,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type MissionProgress,
  type MissionRecord,
  type MissionRewards,
  type ServerMission,
} from '@/missions/records/missions';
import {
  DefaultHomeMissionListDisplay,
  homeCards,
  reOrderGroupMissions,
  reOrderMissions,
  type HomeMission,
} from '@/missions/records/order';
import type { TriggerName } from '@/missions/records/triggers';
import { parseComposition, type Composition } from '@/missions/records/types';
import {
  collectMission,
  completeMission,
  getBriselMissionsList,
  getGroupMissionDetail,
  getGuestBriselMissionsList,
  getMissionBundle,
  getMissionProgress,
  getMissionsList,
  joinGroupMission,
} from '@/missions/services';

type MissionListState = {
  basicList: MissionRecord[];
  featureList: MissionRecord[];
  habitualList: LevelMissionRecord[];
  groupMissionList: GroupMissionRecord[];
  communityTargetList: GroupMissionRecord[];
  briselMissionList: GroupMissionRecord[];
  missionProgress: Partial<MissionProgress>;
  /** Of the open group mission. */
  groupTransactionComposition: Composition;
  /** The row that the mission list goes to when it opens. */
  scrollToAnchor?: number | null;
  homeMissionListDisplay: HomeMission[];
  /** Which of the group missions under way has its turn among them. */
  homeMissionListDisplayIndex: number;
  basicMissionLoading: boolean;
  habitualMissionLoading: boolean;
  groupMissionLoading: boolean;
  briselMissionLoading: boolean;
  // The newest request for them has failed.
  basicMissionFailed: boolean;
  habitualMissionFailed: boolean;
  groupMissionFailed: boolean;
  communityTargetFailed: boolean;
  briselMissionFailed: boolean;
  /** Its collection or joining waits for the answer. */
  askedMission: number | null;
};

/** `haveLoading` covers the mission list meanwhile. */
type Refresh = { haveLoading?: boolean; updateHomeMissionList?: boolean } | undefined;
/** `afterAction` runs once, however the request ends; `successAction` after a success. */
type Callbacks = { afterAction?: () => void; successAction?: () => void };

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
    'missionList/collectMission': {
      id: number;
      isBrisel?: boolean;
      updateHomeMissionList?: boolean;
      afterAction?: () => void;
      successAction?: (rewards?: MissionRewards) => void;
    };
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

const show = (fields: Partial<MissionListState>) => operations.put(createAction('missionList/updateState')(fields));

/** Missions are the member's: a guest's effects end at once. */
function* memberId(): Step<string | null | undefined> {
  const { isLogin, userInfo } = yield* operations.select((state) => state.users);
  return isLogin ? userInfo.uid : undefined;
}

/** The button that waits for the answer works again also when a newer run has ended this one. */
function* answered(request: () => Promise<ApiResponse>, afterAction?: () => void): Step<ApiResponse> {
  try {
    return yield* operations.call(request);
  } finally {
    afterAction?.();
  }
}

// Answers may arrive in another order than they were asked for: an older one must not bring a collected reward back.
const basicRuns = { asked: 0, shown: 0 };
const listRuns = { habitual: 0, group: 0 };

/** A refusal changes what the member sees too: the answer to an earlier try was lost, and its reward is there. */
const hasChanged = (reply: ApiResponse): boolean => !!reply && reply.status < 500;

/** The list that a bundle has brought, or the answer to a request of its own; nothing after a failure. */
function* listOf<M extends LevelMissionRecord | GroupMissionRecord>(
  category: typeof HABITUAL | typeof GROUP,
  uid: string,
  prefetch?: ServerMission[],
): Step<M[] | undefined> {
  if (prefetch) return parseMissions<M>(prefetch);
  const reply = yield* operations.call(getMissionsList, { uid, category });
  return isSuccess(reply) ? parseMissions<M>(reply.data) : undefined;
}

const withHighlight = (missions: MissionRecord[]): MissionRecord[] => {
  const first = missions.find(({ trigger }) => trigger === 'MISSION_LIST');
  return missions.map((mission) => (mission === first ? { ...mission, highLight: true } : mission));
};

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
    basicMissionFailed: false,
    habitualMissionFailed: false,
    groupMissionFailed: false,
    communityTargetFailed: false,
    briselMissionFailed: false,
    askedMission: null,
  },
  resetOn: 'users/logoutUser',
  reducers: {
    /** The cards anew; the group mission that has its turn keeps it. */
    reorderHomeMissionList: (state) => {
      const { groupCount, withGroup } = homeCards(state);
      const index = state.homeMissionListDisplayIndex < groupCount ? state.homeMissionListDisplayIndex : 0;
      return { ...state, homeMissionListDisplay: withGroup(index), homeMissionListDisplayIndex: index };
    },
    /** The cards anew, with the next group mission. */
    updateCardFromDisplay: (state, { payload: { isLogin } }) => {
      if (!isLogin) return { ...state, ...noCards };
      const { groupCount, withGroup } = homeCards(state);
      const index = groupCount ? (state.homeMissionListDisplayIndex + 1) % groupCount : 0;
      return { ...state, homeMissionListDisplay: withGroup(index), homeMissionListDisplayIndex: index };
    },
    removeCardFromDisplay: (state, { payload }) => ({
      ...state,
      homeMissionListDisplay: state.homeMissionListDisplay.filter(({ id }) => String(id) !== String(payload.id)),
    }),
    clearHomeMissionList: (state) => ({ ...state, ...noCards }),
  },
  effects: {
    *getFeaturedBasicMissionList({ payload, prefetch }, { all, call, put }) {
      const uid = yield* memberId();
      if (!uid) return;
      const run = ++basicRuns.asked;
      yield* show({ basicMissionLoading: true });
      let basicList: MissionRecord[] | undefined;
      let featureList: MissionRecord[] | undefined;
      if (prefetch) {
        basicList = parseMissions<MissionRecord>(prefetch.onboarding);
        featureList = parseMissions<MissionRecord>(prefetch.linked);
      } else {
        const [basic, featured] = yield* all([
          call(getMissionsList, { uid, category: ONBOARDING }),
          call(getMissionsList, { uid, category: CAMPAIGN_LINKED }),
        ]);
        if (isSuccess(basic)) basicList = parseMissions<MissionRecord>(basic.data);
        if (isSuccess(featured)) featureList = parseMissions<MissionRecord>(featured.data);
      }
      if (run > basicRuns.shown) {
        basicRuns.shown = run;
        if (basicList) yield* show({ basicList: withHighlight(basicList) });
        if (featureList) yield* show({ featureList });
      }
      if (payload?.updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
      // The mission page completes a mission as it opens: it stays covered until that is on show too.
      if (run < basicRuns.asked) return;
      yield* show({ basicMissionLoading: false, basicMissionFailed: !basicList || !featureList });
    },

    getHabitualMissions: latest(function* ({ payload = {}, prefetch }, { put }) {
      const uid = yield* memberId();
      if (!uid) return;
      listRuns.habitual += 1;
      if (payload.haveLoading) yield* show({ habitualMissionLoading: true });
      const missions = yield* listOf<LevelMissionRecord>(HABITUAL, uid, prefetch);
      yield* show({ habitualList: reOrderMissions(missions, true), habitualMissionFailed: !missions });
      if (payload.updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
      yield* show({ habitualMissionLoading: false });
    }),

    getGroupMissions: latest(function* ({ payload = {}, prefetch }, { put }) {
      const uid = yield* memberId();
      if (!uid) return;
      listRuns.group += 1;
      if (payload.haveLoading) yield* show({ groupMissionLoading: true });
      const missions = yield* listOf<GroupMissionRecord>(GROUP, uid, prefetch);
      yield* show({ groupMissionList: reOrderGroupMissions(missions), groupMissionFailed: !missions });
      if (payload.updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
      yield* show({ groupMissionLoading: false });
    }),

    getMissionsBundle: latest(function* (_, { call, put }) {
      const uid = yield* memberId();
      if (!uid) return;
      const [basicAsked, { habitual, group }] = [basicRuns.asked, { ...listRuns }];
      const reply = yield* call(getMissionBundle, uid);
      if (!isSuccess(reply)) return;
      const { onboarding_missions, campaign_linked_missions, habitual_missions, group_missions } = reply.data;
      const covered = { haveLoading: true };
      // A list that was asked for since is newer than the bundle's.
      if (basicRuns.asked === basicAsked) {
        const lists = { onboarding: onboarding_missions, linked: campaign_linked_missions };
        yield* put(createAction('missionList/getFeaturedBasicMissionList')(undefined, lists));
      }
      if (listRuns.habitual === habitual) {
        yield* put(createAction('missionList/getHabitualMissions')(covered, habitual_missions));
      }
      if (listRuns.group === group) yield* put(createAction('missionList/getGroupMissions')(covered, group_missions));
    }),

    getBriselMissions: latest(function* ({ payload }, { call }) {
      yield* show({ briselMissionLoading: !!payload?.haveLoading, briselMissionFailed: false });
      const uid = yield* memberId();
      const reply = yield* uid ? call(getBriselMissionsList, uid) : call(getGuestBriselMissionsList);
      if (isSuccess(reply)) yield* show({ briselMissionList: parseMissions<GroupMissionRecord>(reply.data) });
      yield* show({ briselMissionLoading: false, briselMissionFailed: !isSuccess(reply) });
    }),

    getCommunityTarget: latest(function* (_, { call, select }) {
      const uid = yield* memberId();
      const communityId = yield* select((state) => state.community.communityDetail.id);
      if (!uid || !communityId) return;
      yield* show({ communityTargetFailed: false });
      const reply = yield* call(getMissionsList, { uid, category: GROUP, communityOnly: true, communityId });
      yield* show({ communityTargetFailed: !isSuccess(reply) });
      if (!isSuccess(reply)) return;
      yield* show({ communityTargetList: reOrderGroupMissions(parseMissions<GroupMissionRecord>(reply.data)) });
    }),

    getMissionProgress: latest(function* (_, { call }) {
      if (!(yield* memberId())) return;
      const reply = yield* call(getMissionProgress);
      if (isSuccess(reply)) yield* show({ missionProgress: parseMissionProgress(reply.data) });
    }),

    *getHomeMissionList(_, { put }) {
      yield* put(createAction('missionList/reorderHomeMissionList')());
    },

    *updateHomeMissionList(_, { put, select }) {
      const isLogin = yield* select((state) => state.users.isLogin);
      yield* put(createAction('missionList/updateCardFromDisplay')({ isLogin }));
    },

    *completeMission({ payload: { trigger, afterAction } }, { call, put }) {
      const uid = yield* memberId();
      if (!uid || !isSuccess(yield* call(completeMission, uid, trigger))) return;
      yield* put(createAction('missionList/getFeaturedBasicMissionList')());
      yield* put(createAction('missionList/getMissionProgress')());
      afterAction?.();
    },

    /** What a member has switched on elsewhere, or before there were missions, counts too. */
    *completeMissionStartup(_, { put, select }) {
      yield* put.resolve(createAction('users/fetchUserInfo')());
      const { isLogin, userInfo } = yield* select((state) => state.users);
      if (!isLogin) return;
      if (userInfo.octopusID) yield* put(createAction('missionList/completeMission')({ trigger: 'LINK_OCTOPUS' }));
      if (userInfo.trackingActivity) yield* put(createAction('missionList/completeMission')({ trigger: 'STEPS' }));
    },

    collectMission: latest(function* ({ payload }, { put }) {
      const { id, isBrisel = false, updateHomeMissionList = false, afterAction, successAction } = payload;
      const uid = yield* memberId();
      if (!uid) return;
      const reply = yield* answered(() => collectMission(uid, id), afterAction);
      if (!hasChanged(reply)) return;
      const accounts = [createAction('users/fetchPointAccount')(), createAction('users/fetchCarbonAccount')()];
      const refreshes = isBrisel
        ? [createAction('missionList/getBriselMissions')(), ...accounts]
        : [
            createAction('missionList/removeCardFromDisplay')({ id }),
            createAction('missionList/getFeaturedBasicMissionList')({ updateHomeMissionList }),
            createAction('missionList/getMissionProgress')(),
            createAction('missionList/getHabitualMissions')({ updateHomeMissionList }),
            createAction('missionList/getGroupMissions')({ updateHomeMissionList }),
            createAction('missionList/getCommunityTarget')(),
            ...accounts,
            createAction('referral/getReferralMissions')(),
            createAction('users/fetchNpsStatus')(),
          ];
      for (const refresh of refreshes) yield* put(refresh);
      if (isSuccess(reply)) successAction?.(reply.data?.rewards);
    }),

    joinGroupMission: latest(function* ({ payload: { id, afterAction, successAction } }, { put }) {
      const uid = yield* memberId();
      if (!uid) return;
      const reply = yield* answered(() => joinGroupMission(uid, id), afterAction);
      if (!hasChanged(reply)) return;
      yield* put(createAction('missionList/getMissionProgress')());
      yield* put(createAction('missionList/getGroupMissions')());
      yield* put(createAction('missionList/getCommunityTarget')());
      if (isSuccess(reply)) successAction?.();
    }),

    getGroupMissionDetail: latest(function* ({ payload: { id, afterAction, successAction } }) {
      if (!(yield* memberId())) return;
      const reply = yield* answered(() => getGroupMissionDetail(id), afterAction);
      if (!isSuccess(reply)) return;
      yield* show({ groupTransactionComposition: parseComposition(reply.data) });
      successAction?.();
    }),
  },
});
