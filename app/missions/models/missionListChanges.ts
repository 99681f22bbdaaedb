import { changeOnce, showChangeFailure, type ChangeOutcome } from '@/core/changeOnce';
import { memberId } from '@/core/people';
import { readRecords } from '@/core/records';
import { isSuccess } from '@/core/requestStatus';
import { createAction, latest, sagaEffects, type Model, type RootState, type SagaGenerator } from '@/core/store';
import {
  afterCollection,
  afterJoining,
  type AnyMission,
  type MissionRewards,
  type ServerMission,
} from '@/missions/records/missions';
import type { TriggerName } from '@/missions/records/triggers';
import {
  collectMission,
  completeMission,
  getBriselMissionsList,
  getMissionsList,
  joinGroupMission,
} from '@/missions/services';

type Change = {
  id: number;
  /** The mission as its card shows it. If the response is lost, the server's record is compared with this one. */
  mission?: ServerMission;
};

declare module '@/core/store' {
  interface Actions {
    /** `afterAction` runs only if the server has accepted the mission as completed. */
    'missionList/completeMission': { trigger: TriggerName; afterAction?: () => void };
    'missionList/completeMissionStartup': undefined;
    'missionList/collectMission': Change & {
      /** The mission belongs to the sponsor's campaign. */
      isBrisel?: boolean;
      updateHomeMissionList?: boolean;
      successAction?: (rewards?: MissionRewards) => void;
    };
    'missionList/joinGroupMission': Change & { successAction?: () => void };
  }
}

/** The server's current record of the mission in an array, or an empty array. Undefined if the request fails. */
const lookUp = async (uid: string, { id, category, community_only, community }: ServerMission, isBrisel = false) => {
  const response = isBrisel
    ? await getBriselMissionsList(uid)
    : await getMissionsList({ uid, category, communityOnly: community_only, communityId: community });
  if (!isSuccess(response)) return undefined;
  return readRecords(response.data).filter((mission) => mission.id === id);
};

/** Builds the response that was lost, from the mission's records before and after the change. */
const toRewards = (before: Partial<AnyMission>, { mission_paticipation_status: status }: ServerMission) => ({
  rewards: {
    ...('points' in before && { points: before.points ?? 0, coupons: before.coupon ?? 0 }),
    reach_max_level: status === 'COLLECTED',
  } satisfies MissionRewards,
});

const isCollectedSince =
  (before: ServerMission) =>
  ({ mission_paticipation_status, customer_level }: ServerMission): boolean =>
    mission_paticipation_status === 'COLLECTED' || (customer_level ?? 0) > (before.customer_level ?? 0);

type UpdateMission = <M extends AnyMission>(mission: M) => M;

const updateInList = <M extends AnyMission>(list: M[], id: number, update: UpdateMission): M[] =>
  list.map((mission) => (mission.id === id ? update(mission) : mission));

/** The action that updates the mission in every list that contains it. */
const updateLists = (lists: RootState['missionList'], id: number, update: UpdateMission) => {
  const updateIn = <M extends AnyMission>(list: M[]): M[] => updateInList(list, id, update);
  return createAction('missionList/updateState')({
    basicList: updateIn(lists.basicList),
    featureList: updateIn(lists.featureList),
    habitualList: updateIn(lists.habitualList),
    groupMissionList: updateIn(lists.groupMissionList),
    communityTargetList: updateIn(lists.communityTargetList),
    briselMissionList: updateIn(lists.briselMissionList),
  });
};

type Answered<T> = Exclude<ChangeOutcome<T>, { is: 'failed' | 'unclear' }>;

/** Returns the server's answer to a change, which may be a refusal. Shows a toast unless the change was made. */
function* makeChange<T>(change: Parameters<typeof changeOnce<T>>[0]): SagaGenerator<Answered<T> | undefined> {
  const outcome = yield* sagaEffects.call(changeOnce<T>, change);
  if (outcome.is !== 'done') showChangeFailure(outcome.is === 'unclear' ? 'unclear' : 'failed');
  return outcome.is === 'done' || outcome.is === 'refused' ? outcome : undefined;
}

export const changeEffects = {
  *completeMission({ payload: { trigger, afterAction } }, { call, put, select }) {
    const uid = yield* memberId();
    if (!uid || !isSuccess(yield* call(completeMission, uid, trigger))) return;
    // `getFeaturedBasicMissionList` cancels an earlier request for the list, even one that was to update the home tab.
    // So always update the tab here. Cover the mission page only if it has no missions yet.
    const haveLoading = !(yield* select((state) => state.missionList.basicList.length));
    yield* put(createAction('missionList/getFeaturedBasicMissionList')({ haveLoading, updateHomeMissionList: true }));
    yield* put(createAction('missionList/getMissionProgress')());
    afterAction?.();
  },

  /**
   * Completes the missions for linking a card and for counting steps, if the member has already done so, for example on
   * another phone.
   */
  *completeMissionStartup(_, { put, select }) {
    yield* put.resolve(createAction('users/fetchUserInfo')());
    const { isLogin, userInfo } = yield* select((state) => state.users);
    if (!isLogin) return;
    if (userInfo.octopusID) yield* put(createAction('missionList/completeMission')({ trigger: 'LINK_OCTOPUS' }));
    if (userInfo.trackingActivity) yield* put(createAction('missionList/completeMission')({ trigger: 'STEPS' }));
  },

  collectMission: latest(
    function* ({ payload }, { put, select }) {
      const { id, mission = { id }, isBrisel, updateHomeMissionList, successAction } = payload;
      const uid = yield* memberId();
      if (!uid) return;
      const change = {
        id: `reward ${uid} ${id}`,
        // A redemption looks up its coupon in the wallet, where it could mistake the mission's coupon for its own. So
        // the two are sent one after the other.
        kind: 'coupon' in mission && mission.coupon ? `coupon ${uid}` : undefined,
        send: () => collectMission(uid, id),
        lookUp: async () =>
          (await lookUp(uid, mission, isBrisel))
            ?.filter(isCollectedSince(mission))
            .map((collected) => toRewards(mission, collected)),
      };
      const answer = yield* makeChange<{ rewards?: MissionRewards }>(change);
      if (!answer) return;
      // Remove the "Collect" button before the lists load. After a refusal, only the refreshed lists tell whether it
      // has been collected.
      const isDone = answer.is === 'done';
      if (isDone) {
        const { missionList, referral } = yield* select((state) => state);
        yield* put(updateLists(missionList, id, afterCollection));
        yield* put(
          createAction('referral/updateState')({ missions: updateInList(referral.missions, id, afterCollection) }),
        );
      }
      const homeCards = { updateHomeMissionList: updateHomeMissionList || !isDone };
      const accounts = [createAction('users/fetchPointAccount')(), createAction('users/fetchCarbonAccount')()];
      const refreshes = isBrisel
        ? [createAction('missionList/getBriselMissions')(), ...accounts]
        : [
            ...(isDone ? [createAction('missionList/removeCardFromDisplay')({ id })] : []),
            createAction('missionList/getFeaturedBasicMissionList')(homeCards),
            createAction('missionList/getMissionProgress')(),
            createAction('missionList/getHabitualMissions')(homeCards),
            createAction('missionList/getGroupMissions')(homeCards),
            createAction('missionList/getCommunityTarget')(),
            ...accounts,
            createAction('referral/getReferralMissions')(),
            createAction('users/fetchNpsStatus')(),
          ];
      for (const refresh of refreshes) yield* put(refresh);
      if (answer.is === 'done') successAction?.(answer.data?.rewards);
    },
    ({ id }) => id,
  ),

  joinGroupMission: latest(
    function* ({ payload: { id, mission = { id }, successAction } }, { put, select }) {
      const uid = yield* memberId();
      if (!uid) return;
      const change = {
        id: `joining ${uid} ${id}`,
        send: () => joinGroupMission(uid, id),
        lookUp: async () => (await lookUp(uid, mission))?.filter(({ has_joined_group }) => has_joined_group),
      };
      const answer = yield* makeChange<unknown>(change);
      if (!answer) return;
      // Remove the "Join" button now, because the lists may load late.
      if (answer.is === 'done') yield* put(updateLists(yield* select((state) => state.missionList), id, afterJoining));
      yield* put(createAction('missionList/getMissionProgress')());
      yield* put(createAction('missionList/getGroupMissions')());
      yield* put(createAction('missionList/getCommunityTarget')());
      if (answer.is === 'done') successAction?.();
    },
    ({ id }) => id,
  ),
} satisfies Model<'missionList'>['effects'];
