import { MEMBER_REFERRAL, PHOTO_TAKING } from '@/campaigns/records/campaign';
import {
  HABITUAL,
  type AnyMission,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type MissionRecord,
} from '@/missions/records/missions';

const ratio = ({ achieved, goal }: LevelMissionRecord): number => (goal ? achieved / goal : 0);

/** The highest level first, and within a level whoever is nearest to its target. */
const byProgress = (a: LevelMissionRecord, b: LevelMissionRecord): number => b.level - a.level || ratio(b) - ratio(a);

const isNotStarted = ({ level, customer_record }: LevelMissionRecord): boolean => level === 0 && customer_record === 0;

/** What a newcomer has not begun stands behind, photo recycling and referrals first. */
const newcomersFirst = (missions: LevelMissionRecord[]): LevelMissionRecord[] => {
  const waiting = missions.filter(isNotStarted);
  const firsts = [PHOTO_TAKING, MEMBER_REFERRAL].flatMap(
    (type) => waiting.find(({ mission_earning_type }) => mission_earning_type === type) ?? [],
  );
  return [
    ...missions.filter((mission) => !isNotStarted(mission)),
    ...firsts,
    ...waiting.filter((mission) => !firsts.includes(mission)),
  ];
};

/** Ready to collect, under way, expired, finished. `isHabitual` also sorts what the member has not begun. */
export const reOrderMissions = (missions: LevelMissionRecord[] = [], isHabitual = false): LevelMissionRecord[] => {
  const ready = missions.filter(({ collectable }) => collectable);
  const finished = missions.filter(({ collectable, completed }) => !collectable && completed);
  const others = missions.filter(({ collectable, completed }) => !collectable && !completed);
  const underWay = others.filter(({ expired }) => !expired).sort(byProgress);
  return [
    ...ready.sort(byProgress),
    ...(isHabitual ? newcomersFirst(underWay) : underWay),
    ...others.filter(({ expired }) => expired),
    ...finished,
  ];
};

const groupRank = ({ buttonStatus, isActive }: GroupMissionRecord): number => {
  if (buttonStatus.value === 'collect') return 0;
  if (buttonStatus.value === 'completed') return 3;
  return isActive ? 1 : 2;
};

/** Ready to collect, active, over, finished. */
export const reOrderGroupMissions = (missions: GroupMissionRecord[] = []): GroupMissionRecord[] =>
  [...missions].sort((a, b) => groupRank(a) - groupRank(b));

type FixedCard = { id: 'MY_MISSION' | `placeholder_${number}` };
export type HomeMission = FixedCard | AnyMission;

/** Leads to the mission list and ends every list of cards. */
const myMission: FixedCard = { id: 'MY_MISSION' };

/** The home tab's cards before any mission is known. */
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

/** What a mission gives; of one with levels, what the next one gives. */
export const pointsOf = (mission: AnyMission): number =>
  (mission.category === HABITUAL ? mission.points : mission.point) ?? 0;
const changedAt = ({ last_modified_date }: AnyMission): number => Date.parse(last_modified_date ?? '') || 0;
const newestFirst = (a: AnyMission, b: AnyMission): number => changedAt(b) - changedAt(a);

const mostCards = 3;

/** The home tab's cards: what is ready to collect, one of the group missions under way, a level mission, the list. */
export const homeCards = ({ groupMissionList, habitualList, basicList, featureList }: Lists) => {
  const ready = [...groupMissionList, ...habitualList, ...basicList, ...featureList]
    .filter(({ collectable }) => collectable)
    .sort((a, b) => pointsOf(b) - pointsOf(a) || newestFirst(a, b))
    .slice(0, mostCards);
  const groups = groupMissionList
    .filter(({ id, collected, isActive }) => !collected && isActive && !ready.some((card) => card.id === id))
    .sort(newestFirst)
    .slice(0, mostCards);
  const level = habitualList.find(
    ({ completed, collectable, isActive, achieved }) => !completed && !collectable && isActive && achieved > 0,
  );
  return {
    groupCount: groups.length,
    /** `index` says which of the group missions has its turn. */
    withGroup: (index: number): HomeMission[] => [
      ...ready,
      ...groups.slice(index, index + 1),
      ...(level ? [level] : []),
      myMission,
    ],
  };
};
