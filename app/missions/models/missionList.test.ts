import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction, dispatchAndWait } from '@/core/store';
import { parseMission, parseMissions, type MissionRecord, type ServerMission } from '@/missions/records/missions';

const member = { users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } } } as never;
const ok = (data: unknown = {}) => ({ status: 200, data });
const translations = [{ language: 'en' }];
const categoryOf = ({ url }: Sent) => /category_in\]=(\w+)/.exec(url)?.[1];

const ids = (list: { id?: unknown }[]) => list.map(({ id }) => id);

test('a list that fails to load or cannot be read keeps its missions and reports the failure', async () => {
  const failures: (undefined | object)[] = [undefined, { status: 500 }, ok({}), ok('<html>')];
  let failure: (typeof failures)[number] | 'none' = 'none';
  fakeServer((request) =>
    failure === 'none' ? ok([null, { id: 1, category: categoryOf(request), translations }]) : (failure as never),
  );
  const { state, dispatch } = startTestApp(member);
  const load = async () => {
    dispatch(createAction('missionList/getFeaturedBasicMissionList')());
    dispatch(createAction('missionList/getHabitualMissions')({ haveLoading: true }));
    dispatch(createAction('missionList/getGroupMissions')());
    await wait();
    const { missionList } = state();
    expect(
      [missionList.basicList, missionList.featureList, missionList.habitualList, missionList.groupMissionList].map(ids),
    ).toEqual([[1], [1], [1], [1]]);
    expect([missionList.basicMissionLoading, missionList.habitualMissionLoading]).toEqual([false, false]);
    return [missionList.basicMissionStatus, missionList.habitualMissionStatus, missionList.groupMissionStatus];
  };
  expect(await load()).toEqual(['loaded', 'loaded', 'loaded']);
  for (failure of failures) expect(await load()).toEqual(['failed', 'failed', 'failed']);
  dispatch(createAction('users/logoutUser')());
  expect(state().missionList.basicList).toEqual([]);
});

test('a second request keeps the loading indicator on, and the response to the first one is dropped', async () => {
  const respond: ((data: object[]) => void)[] = [];
  fakeServer(() => new Promise((resolve) => respond.push((data) => resolve(ok(data)))));
  const { state, dispatch } = startTestApp(member);
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  await wait();
  const listAfterResponses = async (id: number, ...requests: number[]) => {
    requests.forEach((request) => respond[request]([{ id }]));
    await wait();
    return [ids(state().missionList.basicList), state().missionList.basicMissionLoading];
  };
  expect(await listAfterResponses(1, 0, 1)).toEqual([[], true]);
  expect(await listAfterResponses(2, 2, 3)).toEqual([[2], false]);
});

test('only the first mission that asks to open the mission page is highlighted', async () => {
  const opensMissionPage = { trigger_page_type: 'MISSION_LIST' };
  fakeServer(() => ok([{ id: 1 }, { id: 2, ...opensMissionPage }, { id: 3, ...opensMissionPage }]));
  const { state, dispatch } = startTestApp(member);
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  await wait();
  expect(state().missionList.basicList.map(({ highLight }) => !!highLight)).toEqual([false, true, false]);
});

test('a bundle fills the lists that it contains, but not those that a newer request has filled', async () => {
  let respondToBundle = (_: object) => undefined as void;
  const sent = fakeServer((request) => {
    if (!request.url.includes('mission_bundle')) return ok([{ id: 'new', category: categoryOf(request) }]);
    return new Promise((resolve) => {
      respondToBundle = (data) => resolve(ok(data));
    });
  });
  const { state, dispatch } = startTestApp(member);
  const bundle = { onboarding_missions: [{ id: 'old' }], habitual_missions: [{ id: 'old', category: 'HABITUAL' }] };

  dispatch(createAction('missionList/getMissionsBundle')());
  await wait();
  respondToBundle(bundle);
  await wait();
  const { missionList } = state();
  expect([missionList.basicList, missionList.featureList, missionList.habitualList].map(ids)).toEqual([
    ['old'],
    [],
    ['old'],
  ]);
  // The bundle had no group missions, so they are requested separately.
  expect(ids(missionList.groupMissionList)).toEqual(['new']);
  expect(sent).toHaveLength(2);

  dispatch(createAction('missionList/getMissionsBundle')());
  dispatch(createAction('missionList/getHabitualMissions')());
  await wait();
  respondToBundle(bundle);
  await wait();
  expect(ids(state().missionList.habitualList)).toEqual(['new']);
});

test.each([
  ['covers the mission page if they have not loaded yet', [], 'loading', true],
  ['does not cover the mission page if it already shows some', [{ id: 3 }], 'loading', false],
  ['does not cover the mission page if the server had none before', [], 'loaded', false],
])('a request for the group missions %s', async (_, groupMissionList, groupMissionStatus, isCovered) => {
  fakeServer(() => new Promise(() => undefined));
  const { state, dispatch } = startTestApp({
    ...(member as object),
    missionList: { groupMissionList, groupMissionStatus },
  } as never);
  dispatch(createAction('missionList/getGroupMissions')());
  await wait();
  expect(state().missionList.groupMissionLoading).toBe(isCovered);
});

type MissionFields = { category: string; [field: string]: unknown };
const ready = { id: 12, mission_paticipation_status: 'READY_COLLECT', reward_points: 80, translations };
const lastLevel = { reach_max_level: true };
const levels = [1, 2].map((level_grade) => ({ level_grade, number_of_points: level_grade * 10, translations }));

test.each<[string, 'collectMission' | 'joinGroupMission', MissionFields, change: object, expected: unknown[]]>([
  [
    'collecting a basic mission',
    'collectMission',
    { category: 'ONBOARDING' },
    { mission_paticipation_status: 'COLLECTED' },
    [lastLevel],
  ],
  [
    'collecting a group mission',
    'collectMission',
    { category: 'GROUP' },
    { mission_paticipation_status: 'COLLECTED' },
    [lastLevel],
  ],
  [
    'collecting a group mission of a community',
    'collectMission',
    { category: 'GROUP', community_only: true, community: 7 },
    { mission_paticipation_status: 'COLLECTED' },
    [lastLevel],
  ],
  [
    'collecting a level of a level mission',
    'collectMission',
    { category: 'HABITUAL', customer_level: 1, habitual_set_levels: 3, habitual_levels: levels },
    { customer_level: 2, mission_paticipation_status: 'PENDING' },
    [{ points: 20, coupons: 0, reach_max_level: false }],
  ],
  ['joining a group mission', 'joinGroupMission', { category: 'GROUP' }, { has_joined_group: true }, []],
])(
  '%s is sent once although its response is lost, and succeeds at the next try',
  async (_, name, fields, change, expected) => {
    let mission: object = { ...ready, ...fields };
    let isDown = false;
    const sent = fakeServer(({ url }) => {
      if (/mission_collect|join_mission/.test(url)) {
        isDown = true;
        mission = { ...mission, ...change };
      }
      if (isDown) return undefined;
      return url.includes(`category_in]=${fields.category}`) &&
        url.includes('community_only]=true') === !!fields.community_only
        ? ok([mission])
        : ok([]);
    });
    const card = parseMission({ ...ready, ...fields } as ServerMission);
    startTestApp(member);
    const [after, success] = [jest.fn(), jest.fn()];
    const press = async () => {
      const payload = { id: 12, mission: card, successAction: success };
      dispatchAndWait(createAction(`missionList/${name}`)(payload)).then(after);
      await wait(5);
      return [after.mock.calls.length, success.mock.calls.length];
    };
    expect(await press()).toEqual([1, 0]);
    isDown = false;
    expect(await press()).toEqual([2, 1]);
    expect(success).toHaveBeenCalledWith(...expected);
    expect(sent.filter(({ url }) => /mission_collect|join_mission/.test(url))).toHaveLength(1);
  },
);

test('a collected mission loses its "Collect" button even if the lists fail to refresh', async () => {
  fakeServer(({ url }) => (url.includes('mission_collect') ? ok({ rewards: { points: 80 } }) : { status: 500 }));
  const missions = parseMissions<MissionRecord>([ready as ServerMission], 'ONBOARDING');
  const { state, dispatch, newActions } = startTestApp({ ...(member as object), missionList: { basicList: missions } });
  const cards = () => ids(state().missionList.homeMissionListDisplay);
  const visitHome = () => dispatch(createAction('missionList/updateHomeMissionList')());
  visitHome();
  expect(cards()).toEqual([12, 'MY_MISSION']);
  const successAction = jest.fn();
  dispatch(createAction('missionList/collectMission')({ id: 12, mission: missions[0], successAction }));
  await wait(5);
  expect(successAction.mock.calls).toEqual([[{ points: 80 }]]);
  expect(newActions()).toEqual(
    expect.arrayContaining([
      'missionList/getCommunityTarget',
      'users/fetchPointAccount',
      'referral/getReferralMissions',
    ]),
  );
  visitHome();
  expect(cards()).toEqual(['MY_MISSION']);
});

test('a joined group mission loses its "Join" button even if the lists fail to refresh', async () => {
  fakeServer(({ url }) => (url.includes('join_mission') ? ok() : { status: 500 }));
  const mission = parseMission({ ...ready, category: 'GROUP' } as ServerMission);
  const { state, dispatch } = startTestApp({
    ...(member as object),
    missionList: { groupMissionList: [mission] },
  } as never);
  dispatch(createAction('missionList/joinGroupMission')({ id: 12, mission }));
  await wait(5);
  expect(state().missionList.groupMissionList).toMatchObject([{ id: 12, has_joined_group: true }]);
});

test('two rewards that are collected at the same time are both confirmed', async () => {
  fakeServer(() => ok());
  const { dispatch } = startTestApp(member);
  const onSuccess = jest.fn();
  for (const id of [1, 2]) {
    dispatch(createAction('missionList/collectMission')({ id, successAction: () => onSuccess(id) }));
  }
  await wait(5);
  expect(onSuccess.mock.calls).toEqual([[1], [2]]);
});

test('a mission counts as completed only if the server accepts it', async () => {
  fakeServer(({ url, body }) =>
    url.includes('mission_complete') ? { status: body.trigger_page === 'STEPS' ? 400 : 200, data: {} } : ok([]),
  );
  const { dispatch } = startTestApp(member);
  const completed = jest.fn();
  for (const trigger of ['STEPS', 'FACEBOOK'] as const) {
    dispatch(createAction('missionList/completeMission')({ trigger, afterAction: () => completed(trigger) }));
  }
  await wait();
  expect(completed.mock.calls).toEqual([['FACEBOOK']]);
});

test('when the app starts, it completes the missions for a linked card and for counting steps', async () => {
  const sent = fakeServer(({ url }) =>
    url.includes('customers/m1?id')
      ? ok({ id: 1, octopus_id: '1', has_agreed_track_step_count_activity: true })
      : ok([]),
  );
  const { dispatch } = startTestApp(member);
  dispatch(createAction('missionList/completeMissionStartup')());
  await wait(10);
  expect(sent.filter(({ url }) => url.includes('mission_complete')).map(({ body }) => body.trigger_page)).toEqual([
    'LINK_OCTOPUS',
    'STEPS',
  ]);
});

test('each visit of the home tab shows the next group mission, but a new list keeps the current one', () => {
  const groups = [1, 2, 3].map((id) => ({ id, isActive: true, last_modified_date: `2026-01-0${4 - id}` }));
  const { state, dispatch } = startTestApp({ missionList: { groupMissionList: groups } } as never);
  const shownIds = () => ids(state().missionList.homeMissionListDisplay);
  const visit = () => {
    dispatch(createAction('missionList/updateCardFromDisplay')({ isLogin: true }));
    return shownIds();
  };
  expect([visit(), visit(), visit()]).toEqual([
    [2, 'MY_MISSION'],
    [3, 'MY_MISSION'],
    [1, 'MY_MISSION'],
  ]);
  visit();
  dispatch(createAction('missionList/reorderHomeMissionList')());
  expect(shownIds()).toEqual([2, 'MY_MISSION']);
  dispatch(createAction('missionList/updateState')({ groupMissionList: groups.slice(2) as never }));
  dispatch(createAction('missionList/reorderHomeMissionList')());
  expect(shownIds()).toEqual([3, 'MY_MISSION']);
  dispatch(createAction('missionList/updateCardFromDisplay')({ isLogin: false }));
  expect(shownIds()).toEqual(['MY_MISSION', 'placeholder_1', 'placeholder_2', 'placeholder_3']);
});
