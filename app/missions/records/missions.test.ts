import {
  parseMission,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type ServerMission,
} from '@/missions/records/missions';

const translations = [{ language: 'en' }];

const group = (mission: ServerMission) =>
  parseMission({
    category: 'GROUP',
    translations,
    is_active: true,
    individual_target: 5,
    total_target: 100,
    mission_reminder_ineligible: 'more',
    mission_reminder_eligible: 'enough',
    mission_reminder_complete: 'done',
    mission_reminder_expired: 'over',
    ...mission,
  }) as GroupMissionRecord;

const reached = { customer_record: 5, group_total_records: 100 };

test.each<[string, button: string, reminder: string, ServerMission]>([
  ['that the member has not joined', 'join', 'more', {}],
  ['that has ended', 'joinDisabled', 'over', { is_active: false, expired: true }],
  [
    'that has not reached the group goal',
    'share',
    'enough',
    { has_joined_group: true, ...reached, group_total_records: 99 },
  ],
  [
    'that is inactive and has not reached the group goal',
    'shareDisabled',
    'enough',
    { has_joined_group: true, is_active: false, ...reached, group_total_records: 99 },
  ],
  [
    'that has reached only the group goal',
    'collectDisabled',
    'more',
    { has_joined_group: true, ...reached, customer_record: 4 },
  ],
  ['with both goals reached', 'collect', 'enough', { has_joined_group: true, ...reached }],
  ['with both goals reached by a member who has never joined', 'collect', 'enough', reached],
  [
    'whose reward has been collected',
    'completed',
    'done',
    { ...reached, expired: true, mission_paticipation_status: 'COLLECTED' },
  ],
  [
    'without counts and goals',
    'share',
    'more',
    { has_joined_group: true, customer_record: null, individual_target: null, total_target: null },
  ],
])('a group mission %s has the button "%s" and the text "%s"', (_, button, reminder, mission) => {
  const { buttonStatus, reminderText } = group(mission);
  expect([buttonStatus.value, reminderText]).toEqual([button, reminder]);
});

const levels = [
  { level_grade: 1, level_name: 'Sprout', number_of_points: 50, recycling_items: 5, translations },
  { level_grade: 2, level_name: 'Sapling', number_of_points: 80, joined_times: 10, translations },
  { level_grade: 3, level_name: 'Tree', number_of_points: 90, recycling_items: 20 },
];

test.each<[string, ServerMission, Partial<LevelMissionRecord>]>([
  ['the first level at the start', {}, { level: 0, levelName: 'Sprout', points: 50, goal: 5, achieved: 0 }],
  [
    'the second level after the first',
    { customer_level: 1, customer_record: 3 },
    { levelName: 'Sapling', goal: 10, achieved: 3 },
  ],
  [
    'no name and no reward for a level without translations',
    { customer_level: 2 },
    { levelName: undefined, points: undefined, goal: 20 },
  ],
  [
    'the last level again after it is reached',
    { customer_level: 2, habitual_set_levels: 2 },
    { levelName: 'Sapling', goal: 10 },
  ],
  [
    'no goal if the next level is missing in the server’s record',
    { customer_level: 3, habitual_set_levels: 5 },
    { levelName: undefined, goal: 0 },
  ],
])('a level mission shows %s', (_, mission, next) => {
  expect(
    parseMission({ category: 'HABITUAL', habitual_levels: structuredClone(levels), translations, ...mission }),
  ).toMatchObject(next);
});

test('a mission has its title in the member’s language, and no title without translations', () => {
  const mission = { name: 'Open', icon_type: 'GREEN_CAFE', plain_description_content: 'How' };
  expect(parseMission({ ...mission, translations })).toMatchObject({ title: 'Open', icon: expect.anything() });
  expect(parseMission({ ...mission, icon_type: 'NEW' })).toMatchObject({ title: undefined, icon: undefined });
  expect(parseMission({ ...mission, category: 'GROUP' })).toMatchObject({ descriptionContent: 'How' });
});
