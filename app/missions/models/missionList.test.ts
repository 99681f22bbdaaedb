import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

const member = { users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } } } as never;
const ok = (data: unknown = {}) => ({ status: 200, data });
const translations = [{ language: 'en' }];
const categoryOf = ({ url }: Sent) => /category_in\]=(\w+)/.exec(url)?.[1];

const ids = (list: { id?: unknown }[]) => list.map(({ id }) => id);

test('a list that fails: the basic missions stay, the levels and groups go', async () => {
  let isDown = false;
  fakeServer((request) => (isDown ? { status: 500 } : ok([{ id: 1, category: categoryOf(request), translations }])));
  const { state, dispatch } = startTestApp(member);
  const load = async () => {
    dispatch(createAction('missionList/getFeaturedBasicMissionList')());
    dispatch(createAction('missionList/getHabitualMissions')({ haveLoading: true }));
    dispatch(createAction('missionList/getGroupMissions')());
    await wait();
    const { basicList, featureList, habitualList, groupMissionList } = state().missionList;
    return [basicList, featureList, habitualList, groupMissionList].map(ids);
  };
  expect(await load()).toEqual([[1], [1], [1], [1]]);
  isDown = true;
  expect(await load()).toEqual([[1], [1], [], []]);
  expect(state().missionList.habitualMissionLoading).toBe(false);
  dispatch(createAction('users/logoutUser')());
  expect(state().missionList.basicList).toEqual([]);
});

test('the page is covered until the newest list is there', async () => {
  const answers: ((data: object[]) => void)[] = [];
  fakeServer(() => new Promise((resolve) => answers.push((data) => resolve(ok(data)))));
  const { state, dispatch } = startTestApp(member);
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  await wait();
  const shown = async (id: number, ...requests: number[]) => {
    requests.forEach((request) => answers[request]([{ id }]));
    await wait();
    return [ids(state().missionList.basicList), state().missionList.basicMissionLoading];
  };
  expect(await shown(1, 0, 1)).toEqual([[1], true]);
  expect(await shown(2, 2, 3)).toEqual([[2], false]);
});

test('only the first mission that opens the list is shown to a newcomer', async () => {
  const opens = { trigger_page_type: 'MISSION_LIST' };
  fakeServer(() => ok([{ id: 1 }, { id: 2, ...opens }, { id: 3, ...opens }]));
  const { state, dispatch } = startTestApp(member);
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  await wait();
  expect(state().missionList.basicList.map(({ highLight }) => !!highLight)).toEqual([false, true, false]);
});

test('a bundle fills the lists that it brings; what was asked for since is newer', async () => {
  let answerBundle = (_: object) => undefined as void;
  const sent = fakeServer((request) => {
    if (!request.url.includes('mission_bundle')) return ok([{ id: 'new', category: categoryOf(request) }]);
    return new Promise((resolve) => {
      answerBundle = (data) => resolve(ok(data));
    });
  });
  const { state, dispatch } = startTestApp(member);
  const bundle = { onboarding_missions: [{ id: 'old' }], habitual_missions: [{ id: 'old', category: 'HABITUAL' }] };

  dispatch(createAction('missionList/getMissionsBundle')());
  await wait();
  answerBundle(bundle);
  await wait();
  const { missionList } = state();
  expect([missionList.basicList, missionList.featureList, missionList.habitualList].map(ids)).toEqual([
    ['old'],
    [],
    ['old'],
  ]);
  // The groups were missing: they are asked for.
  expect(ids(missionList.groupMissionList)).toEqual(['new']);
  expect(sent).toHaveLength(2);

  dispatch(createAction('missionList/getMissionsBundle')());
  dispatch(createAction('missionList/getHabitualMissions')());
  await wait();
  answerBundle(bundle);
  await wait();
  expect(ids(state().missionList.habitualList)).toEqual(['new']);
});

test('a collection: the button always works again, the reward is told once, and what it changed comes anew', async () => {
  const answers: ({ status: number; data?: unknown } | undefined)[] = [
    undefined,
    { status: 400 },
    ok({ rewards: { points: 80 } }),
  ];
  fakeServer(({ url }) => (url.includes('mission_collect') ? answers.shift() : { status: 500 }));
  const { state, dispatch, taken } = startTestApp({
    ...(member as object),
    missionList: { homeMissionListDisplay: [{ id: 12 }, { id: 'MY_MISSION' }] },
  } as never);
  const [after, success] = [jest.fn(), jest.fn()];
  const collect = async () => {
    taken();
    dispatch(createAction('missionList/collectMission')({ id: 12, afterAction: after, successAction: success }));
    await wait();
    return taken();
  };
  const anew = ['missionList/getCommunityTarget', 'users/fetchPointAccount', 'referral/getReferralMissions'];
  expect(await collect()).toEqual(['missionList/collectMission']);
  // Refused: it had been collected, and only the answer was lost.
  expect(await collect()).toEqual(expect.arrayContaining(anew));
  expect([after.mock.calls.length, success.mock.calls.length]).toEqual([2, 0]);
  expect(await collect()).toEqual(expect.arrayContaining(anew));
  expect(success.mock.calls).toEqual([[{ points: 80 }]]);
  expect(ids(state().missionList.homeMissionListDisplay)).toEqual(['MY_MISSION']);
});

test('a run that a newer one replaces gives its button back too', async () => {
  fakeServer(() => ok());
  const { dispatch } = startTestApp(member);
  const [first, second, joined] = [jest.fn(), jest.fn(), jest.fn()];
  dispatch(createAction('missionList/joinGroupMission')({ id: 1, afterAction: first, successAction: joined }));
  dispatch(createAction('missionList/joinGroupMission')({ id: 2, afterAction: second, successAction: joined }));
  await wait();
  expect([first, second, joined].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});

test('a trigger counts when the server takes it; what was switched on elsewhere is told at the start', async () => {
  const sent = fakeServer(({ url, body }) => {
    if (url.includes('mission_complete')) return { status: body.trigger_page === 'STEPS' ? 400 : 200, data: {} };
    return url.includes('customers/m1?id')
      ? ok({ id: 1, octopus_id: '1', has_agreed_track_step_count_activity: true })
      : ok([]);
  });
  const { dispatch } = startTestApp(member);
  const completed = jest.fn();
  for (const trigger of ['STEPS', 'FACEBOOK'] as const) {
    dispatch(createAction('missionList/completeMission')({ trigger, afterAction: () => completed(trigger) }));
  }
  await wait();
  expect(completed.mock.calls).toEqual([['FACEBOOK']]);
  sent.length = 0;
  dispatch(createAction('missionList/completeMissionStartup')());
  await wait(10);
  expect(sent.filter(({ url }) => url.includes('mission_complete')).map(({ body }) => body.trigger_page)).toEqual([
    'LINK_OCTOPUS',
    'STEPS',
  ]);
});

test('each visit of the home tab shows the next group mission; a new list keeps the one that has its turn', () => {
  const groups = [1, 2, 3].map((id) => ({ id, isActive: true, last_modified_date: `2026-01-0${4 - id}` }));
  const { state, dispatch } = startTestApp({ missionList: { groupMissionList: groups } } as never);
  const shown = () => ids(state().missionList.homeMissionListDisplay);
  const visit = () => {
    dispatch(createAction('missionList/updateCardFromDisplay')({ isLogin: true }));
    return shown();
  };
  expect([visit(), visit(), visit()]).toEqual([
    [2, 'MY_MISSION'],
    [3, 'MY_MISSION'],
    [1, 'MY_MISSION'],
  ]);
  visit();
  dispatch(createAction('missionList/reorderHomeMissionList')());
  expect(shown()).toEqual([2, 'MY_MISSION']);
  dispatch(createAction('missionList/updateState')({ groupMissionList: groups.slice(2) as never }));
  dispatch(createAction('missionList/reorderHomeMissionList')());
  expect(shown()).toEqual([3, 'MY_MISSION']);
  dispatch(createAction('missionList/updateCardFromDisplay')({ isLogin: false }));
  expect(shown()).toEqual(['MY_MISSION', 'placeholder_1', 'placeholder_2', 'placeholder_3']);
});
