import { memberId } from '@/core/people';
import type { ApiResponse } from '@/core/requests';
import { isSuccess, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';
import { changeEffects } from '@/missions/models/missionListChanges';
import { parseComposition, type Composition } from '@/missions/records/earningTypes';
import {
  CAMPAIGN_LINKED,
  GROUP,
  HABITUAL,
  ONBOARDING,
  parseMissionProgress,
  parseMissions,
  type AnyMission,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type MissionProgress,
  type MissionRecord,
  type ServerMission,
} from '@/missions/records/missions';
import {
  DefaultHomeMissionListDisplay,
  homeCards,
  reOrderGroupMissions,
  reOrderMissions,
  type HomeMission,
} from '@/missions/records/order';
import type { MissionCategory } from '@/missions/records/triggers';
import {
  getBriselMissionsList,
  getGroupMissionDetail,
  getGuestBriselMissionsList,
  getMissionBundle,
  getMissionProgress,
  getMissionsList,
} from '@/missions/services';

type MissionListState = {
  basicList: MissionRecord[];
  featureList: MissionRecord[];
  habitualList: LevelMissionRecord[];
  groupMissionList: GroupMissionRecord[];
  communityTargetList: GroupMissionRecord[];
  briselMissionList: GroupMissionRecord[];
  missionProgress: Partial<MissionProgress>;
  /** What the group has recycled, for the group mission that is open. */
  groupTransactionComposition: Composition;
  /** The row to which the mission page scrolls next. Null if there is none. */
  scrollToAnchor?: number | null;
  homeMissionListDisplay: HomeMission[];
  /** The index of the group mission that the home tab shows. The next visit shows the next one. */
  homeMissionListDisplayIndex: number;
  basicMissionLoading: boolean;
  habitualMissionLoading: boolean;
  groupMissionLoading: boolean;
  briselMissionLoading: boolean;
  // The state of the latest request for each list.
  basicMissionStatus: RequestStatus;
  habitualMissionStatus: RequestStatus;
  groupMissionStatus: RequestStatus;
  communityTargetStatus: RequestStatus;
  briselMissionStatus: RequestStatus;
  /** The id of the mission whose "collect" or "join" request is in flight. */
  pendingMissionId: number | null;
};

/**
 * `haveLoading` covers the mission page with a loading indicator until the response arrives. Its default is true only if
 * the list has not loaded yet, see `isMissing`.
 */
type Refresh = { haveLoading?: boolean; updateHomeMissionList?: boolean } | undefined;

declare module '@/core/store' {
  interface RootState {
    missionList: MissionListState;
  }
  interface Actions {
    /** Here the default of `haveLoading` is always true. */
    'missionList/getFeaturedBasicMissionList': Refresh;
    'missionList/getHabitualMissions': Refresh;
    'missionList/getGroupMissions': Refresh;
    'missionList/getMissionsBundle': undefined;
    'missionList/getBriselMissions': { haveLoading?: boolean } | undefined;
    'missionList/getCommunityTarget': undefined;
    'missionList/getMissionProgress': undefined;
    'missionList/getGroupMissionDetail': { id: number };
    'missionList/getHomeMissionList': undefined;
    'missionList/updateHomeMissionList': undefined;
    'missionList/reorderHomeMissionList': undefined;
    'missionList/updateCardFromDisplay': { isLogin: boolean };
    'missionList/removeCardFromDisplay': { id: number | string };
  }
  /** The lists from the bundle response, which may still be in flight. */
  interface Prefetches {
    'missionList/getFeaturedBasicMissionList': Partial<Record<MissionCategory, Promise<ListResponse>>>;
    'missionList/getHabitualMissions': Promise<ListResponse>;
    'missionList/getGroupMissions': Promise<ListResponse>;
  }
}

const noCards = { homeMissionListDisplay: DefaultHomeMissionListDisplay, homeMissionListDisplayIndex: 0 };

const updateState = (fields: Partial<MissionListState>) =>
  sagaEffects.put(createAction('missionList/updateState')(fields));

type ListResponse = ApiResponse<ServerMission[]>;

const readList = <M extends AnyMission>(response: ListResponse, category: M['category']): M[] | undefined =>
  isSuccess(response) && Array.isArray(response.data) ? parseMissions<M>(response.data, category) : undefined;

/**
 * Whether a list has not loaded yet. Its request then covers the mission page. Otherwise the new list would push down
 * the section to which the page has scrolled.
 */
const isMissing = (missions: AnyMission[], status: RequestStatus): boolean => !missions.length && status !== 'loaded';

/** Loads a list. After a failure, the previous missions stay. */
function* load<M extends AnyMission>(
  category: M['category'],
  request: () => Promise<ListResponse>,
  toStatusFields: (status: RequestStatus) => Partial<MissionListState>,
  toListFields: (missions: M[]) => Partial<MissionListState>,
): SagaGenerator<void> {
  yield* trackRequest(
    (status) => updateState(toStatusFields(status)),
    function* () {
      const missions = readList<M>(yield* sagaEffects.call(request), category);
      if (missions) yield* updateState(toListFields(missions));
      return !!missions;
    },
  );
}

/** Highlights the first mission that asks to open the mission page. */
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
    basicMissionStatus: 'loading',
    habitualMissionStatus: 'loading',
    groupMissionStatus: 'loading',
    communityTargetStatus: 'loading',
    briselMissionStatus: 'loading',
    pendingMissionId: null,
  },
  resetOn: 'users/logoutUser',
  reducers: {
    /** Rebuilds the home tab's cards, with the same group mission as before. */
    reorderHomeMissionList: (state) => {
      const { groupCount, withGroup } = homeCards(state);
      const index = state.homeMissionListDisplayIndex < groupCount ? state.homeMissionListDisplayIndex : 0;
      return { ...state, homeMissionListDisplay: withGroup(index), homeMissionListDisplayIndex: index };
    },
    /** Rebuilds the home tab's cards, with the next group mission. */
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
  },
  effects: {
    ...changeEffects,

    getFeaturedBasicMissionList: latest(function* ({ payload = {}, prefetch }, { all, call, put }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { haveLoading = true, updateHomeMissionList } = payload;
      const request = (category: MissionCategory): Promise<ListResponse> =>
        prefetch?.[category] ?? getMissionsList({ uid, category });
      yield* trackRequest(
        (basicMissionStatus) =>
          updateState({ basicMissionStatus, basicMissionLoading: haveLoading && basicMissionStatus === 'loading' }),
        function* () {
          const [basic, featured] = yield* all([call(request, ONBOARDING), call(request, CAMPAIGN_LINKED)]);
          const basicList = readList<MissionRecord>(basic, ONBOARDING);
          const featureList = readList<MissionRecord>(featured, CAMPAIGN_LINKED);
          if (basicList) yield* updateState({ basicList: withHighlight(basicList) });
          if (featureList) yield* updateState({ featureList });
          return !!basicList && !!featureList;
        },
      );
      if (updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
    }),

    getHabitualMissions: latest(function* ({ payload = {}, prefetch }, { put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { habitualList, habitualMissionStatus } = yield* select((state) => state.missionList);
      const { haveLoading = isMissing(habitualList, habitualMissionStatus), updateHomeMissionList } = payload;
      yield* load<LevelMissionRecord>(
        HABITUAL,
        () => prefetch ?? getMissionsList({ uid, category: HABITUAL }),
        (status) => ({
          habitualMissionStatus: status,
          habitualMissionLoading: haveLoading && status === 'loading',
        }),
        (missions) => ({ habitualList: reOrderMissions(missions, true) }),
      );
      if (updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
    }),

    getGroupMissions: latest(function* ({ payload = {}, prefetch }, { put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const { groupMissionList, groupMissionStatus } = yield* select((state) => state.missionList);
      const { haveLoading = isMissing(groupMissionList, groupMissionStatus), updateHomeMissionList } = payload;
      yield* load<GroupMissionRecord>(
        GROUP,
        () => prefetch ?? getMissionsList({ uid, category: GROUP }),
        (status) => ({ groupMissionStatus: status, groupMissionLoading: haveLoading && status === 'loading' }),
        (missions) => ({ groupMissionList: reOrderGroupMissions(missions) }),
      );
      if (updateHomeMissionList) yield* put(createAction('missionList/getHomeMissionList')());
    }),

    *getMissionsBundle(_, { put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const bundle = getMissionBundle(uid);
      const listOf = async (name: string, category?: MissionCategory): Promise<ListResponse> => {
        const response = await bundle;
        if (!isSuccess(response)) return response;
        const data: ServerMission[] | undefined = response.data[name];
        return data || !category ? { ...response, data: data ?? [] } : getMissionsList({ uid, category });
      };
      const { basicList, basicMissionStatus } = yield* select((state) => state.missionList);
      const haveLoading = isMissing(basicList, basicMissionStatus);
      // Each list gets its part of the bundle as `prefetch`. A newer request for the list replaces that part.
      const basic = { ONBOARDING: listOf('onboarding_missions'), CAMPAIGN_LINKED: listOf('campaign_linked_missions') };
      yield* put(createAction('missionList/getFeaturedBasicMissionList')({ haveLoading }, basic));
      yield* put(createAction('missionList/getHabitualMissions')({}, listOf('habitual_missions', HABITUAL)));
      yield* put(createAction('missionList/getGroupMissions')({}, listOf('group_missions', GROUP)));
    },

    getBriselMissions: latest(function* ({ payload: { haveLoading = false } = {} }) {
      const uid = yield* memberId();
      yield* load<GroupMissionRecord>(
        GROUP,
        () => (uid ? getBriselMissionsList(uid) : getGuestBriselMissionsList()),
        (status) => ({ briselMissionStatus: status, briselMissionLoading: haveLoading && status === 'loading' }),
        (briselMissionList) => ({ briselMissionList }),
      );
    }),

    getCommunityTarget: latest(function* (_, { select }) {
      const uid = yield* memberId();
      const communityId = yield* select((state) => state.community.communityDetail.id);
      if (!uid || !communityId) return;
      yield* load<GroupMissionRecord>(
        GROUP,
        () => getMissionsList({ uid, category: GROUP, communityOnly: true, communityId }),
        (communityTargetStatus) => ({ communityTargetStatus }),
        (missions) => ({ communityTargetList: reOrderGroupMissions(missions) }),
      );
    }),

    getMissionProgress: latest(function* (_, { call }) {
      if (!(yield* memberId())) return;
      const response = yield* call(getMissionProgress);
      if (isSuccess(response)) yield* updateState({ missionProgress: parseMissionProgress(response.data) });
    }),

    *getHomeMissionList(_, { put }) {
      yield* put(createAction('missionList/reorderHomeMissionList')());
    },

    *updateHomeMissionList(_, { put, select }) {
      const isLogin = yield* select((state) => state.users.isLogin);
      yield* put(createAction('missionList/updateCardFromDisplay')({ isLogin }));
    },

    getGroupMissionDetail: latest(function* ({ payload: { id } }, { call }) {
      if (!(yield* memberId())) return;
      const response = yield* call(getGroupMissionDetail, id);
      if (isSuccess(response)) yield* updateState({ groupTransactionComposition: parseComposition(response.data) });
    }),
  },
});
