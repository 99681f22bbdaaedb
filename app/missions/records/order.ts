import { MEMBER_REFERRAL, PHOTO_TAKING } from '@/campaigns/records/campaign';
import {
  HABITUAL,
  type AnyMission,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type MissionRecord,
} from '@/missions/records/missions';

const ratio = ({ achieved, goal }: LevelMissionRecord): number => (goal ? achieved / goal : 0);

/** The highest level comes first, then the mission nearest to its target. */
const byProgress = (a: LevelMissionRecord, b: LevelMissionRecord): number => b.level - a.level || ratio(b) - ratio(a);

const isNotStarted = ({ level, customer_record }: LevelMissionRecord): boolean => level === 0 && customer_record === 0;

/**
 * Moves the missions that the member has not started to the end. Among these, one for photo recycling and one for a
 * referral come first.
 */
const unstartedLast = (missions: LevelMissionRecord[]): LevelMissionRecord[] => {
  const waiting = missions.filter(isNotStarted);
  const firstMissions = [PHOTO_TAKING, MEMBER_REFERRAL].flatMap(
    (type) => waiting.find(({ mission_earning_type }) => mission_earning_type === type) ?? [],
  );
  return [
    ...missions.filter((mission) => !isNotStarted(mission)),
    ...firstMissions,
    ...waiting.filter((mission) => !firstMissions.includes(mission)),
  ];
};

/**
 * In this order: ready to collect, ongoing, expired, completed. With `isHabitual`, missions that the member has not
 * started come after the other ongoing ones.
 */
export const reOrderMissions = (missions: LevelMissionRecord[] = [], isHabitual = false): LevelMissionRecord[] => {
  const ready = missions.filter(({ collectable }) => collectable);
  const finished = missions.filter(({ collectable, completed }) => !collectable && completed);
  const others = missions.filter(({ collectable, completed }) => !collectable && !completed);
  const ongoing = others.filter(({ expired }) => !expired).sort(byProgress);
  return [
    ...ready.sort(byProgress),
    ...(isHabitual ? unstartedLast(ongoing) : ongoing),
    ...others.filter(({ expired }) => expired),
    ...finished,
  ];
};

const groupRank = ({ buttonStatus, isActive }: GroupMissionRecord): number => {
  if (buttonStatus.value === 'collect') return 0;
  if (buttonStatus.value === 'completed') return 3;
  return isActive ? 1 : 2;
};

/** In this order: ready to collect, active, no longer active, collected. */
export const reOrderGroupMissions = (missions: GroupMissionRecord[] = []): GroupMissionRecord[] =>
  [...missions].sort((a, b) => groupRank(a) - groupRank(b));

type FixedCard = { id: 'MY_MISSION' | `placeholder_${number}` };
export type HomeMission = FixedCard | AnyMission;

/** The card that opens the mission page. */
const myMission: FixedCard = { id: 'MY_MISSION' };

/** The home tab's cards before any missions have loaded. */
export const DefaultHomeMissionListDisplay: HomeMission[] = [
  myMission,
  { id: 'placeholder_1' },
  { id: 'placeholder_2' },
  { id: 'placeholder_3' },
];

type Lists = {
  groupMissionList: GroupMissionRecord[];
  habitualList: LevelMissionRecord[];
  basicList: MissionRecord[];
  featureList: MissionRecord[];
};

/** The points for the mission. For a level mission, the points for its next level. */
export const pointsOf = (mission: AnyMission): number =>
  (mission.category === HABITUAL ? mission.points : mission.point) ?? 0;
const changedAt = ({ last_modified_date }: AnyMission): number => Date.parse(last_modified_date ?? '') || 0;
const newestFirst = (a: AnyMission, b: AnyMission): number => changedAt(b) - changedAt(a);

const maxCards = 3;

/** The home tab's cards: rewards to collect, one group mission, one level mission and the link to the mission page. */
export const homeCards = ({ groupMissionList, habitualList, basicList, featureList }: Lists) => {
  const ready = [...groupMissionList, ...habitualList, ...basicList, ...featureList]
    .filter(({ collectable }) => collectable)
    .sort((a, b) => pointsOf(b) - pointsOf(a) || newestFirst(a, b))
    .slice(0, maxCards);
  const groups = groupMissionList
    .filter(({ id, collected, isActive }) => !collected && isActive && !ready.some((card) => card.id === id))
    .sort(newestFirst)
    .slice(0, maxCards);
  const level = habitualList.find(
    ({ completed, collectable, isActive, achieved }) => !completed && !collectable && isActive && achieved > 0,
  );
  return {
    groupCount: groups.length,
    /** `index` selects the group mission to show. */
    withGroup: (index: number): HomeMission[] => [
      ...ready,
      ...groups.slice(index, index + 1),
      ...(level ? [level] : []),
      myMission,
    ],
  };
};
