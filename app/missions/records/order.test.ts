import { parseMissions, type GroupMissionRecord, type LevelMissionRecord, type MissionRecord } from './missions';
import { homeCards, reOrderMissions } from './order';

const level = (id: number, fields: Partial<LevelMissionRecord> = {}) =>
  ({ id, level: 0, achieved: 0, goal: 10, customer_record: 0, isActive: true, ...fields }) as LevelMissionRecord;
const ids = (list: { id?: unknown }[]) => list.map(({ id }) => id);

test('level missions are sorted by state, level and progress; unstarted ones begin with photo recycling', () => {
  const started = { customer_record: 3 };
  const missions = [
    level(1, { completed: true, level: 9 }),
    level(2, { expired: true, level: 8 }),
    level(3, { mission_earning_type: 'GENERAL' }),
    level(4, { mission_earning_type: 'MEMBER_REFERRAL' }),
    level(5, { mission_earning_type: 'PHOTO_TAKING' }),
    level(6, { mission_earning_type: 'PHOTO_TAKING' }),
    level(7, { ...started, achieved: 3 }),
    level(8, { ...started, achieved: 30, goal: 50 }),
    level(9, { ...started, achieved: 3, goal: 0 }),
    level(10, { level: 2 }),
    level(11, { collectable: true }),
  ];
  expect(ids(reOrderMissions(missions, true))).toEqual([11, 10, 8, 7, 9, 5, 4, 3, 6, 2, 1]);
  expect(ids(reOrderMissions(missions))).toEqual([11, 10, 8, 7, 3, 4, 5, 6, 9, 2, 1]);
});

test('the home tab shows rewards to collect, one group mission, one level mission and the link to all', () => {
  const ready = (id: number, reward_points: number | null, last_modified_date: string) => ({
    id,
    reward_points,
    last_modified_date,
    mission_paticipation_status: 'READY_COLLECT' as const,
  });
  const group = (id: number, day: number) => ({
    id,
    category: 'GROUP' as const,
    is_active: true,
    last_modified_date: `2026-01-0${day}`,
  });
  const { groupCount, withGroup } = homeCards({
    basicList: parseMissions<MissionRecord>(
      [
        ready(1, 50, '2026-01-01'),
        ready(2, 200, '2026-01-01'),
        ready(3, 200, '2026-01-02'),
        ready(4, null, '2026-01-03'),
      ],
      'ONBOARDING',
    ),
    featureList: [],
    groupMissionList: parseMissions<GroupMissionRecord>(
      [
        { ...group(5, 9), mission_paticipation_status: 'COLLECTED' },
        group(6, 1),
        group(7, 2),
        { ...group(8, 3), is_active: false },
      ],
      'GROUP',
    ),
    habitualList: [level(9), level(10, { achieved: 1 }), level(11, { achieved: 5 })],
  });
  expect(groupCount).toBe(2);
  expect(ids(withGroup(0))).toEqual([3, 2, 1, 7, 10, 'MY_MISSION']);
  expect(ids(withGroup(1))).toEqual([3, 2, 1, 6, 10, 'MY_MISSION']);
});
