import { createAction } from '@/core/store';
import { getScrollToIndex, isOfferKnown, isProfileOffered, parseProgressive } from '@/onboarding/records/profile';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';

const partOne = {
  green_actions: 'Recycling',
  interest_features: 'Learn about my Carbon Savings',
  where_hear_lf: 'OTHERS',
  others_specify: 'A poster',
  home_district: 11,
  work_district: 12,
};
const partTwo = {
  reward_types: 'Electronics',
  green_info_types: 'Low-carbon meal recipes',
  total_monthly_spending: '$0 - $5000',
  vegetarian_types: 'Vegan',
  survey_participants: false,
};
const member = { isLogin: true, userInfo: { uid: 'sso-1' } };

test.each([
  ['without a record, the questionnaire starts at the first question', undefined, 0],
  ['without any answer, the questionnaire starts at the first question', {}, 0],
  ['a member who chose "Others" without a text resumes at that question', { ...partOne, others_specify: '' }, 2],
  ['a member who chose only one of two districts resumes at that question', { ...partOne, work_district: 0 }, 3],
  ['a member who has answered the first part starts with the second', partOne, 0],
  [
    'a member who has answered all but the last question resumes there',
    { ...partOne, ...partTwo, survey_participants: null },
    4,
  ],
  ['the questionnaire is complete even if the last answer is "No"', { ...partOne, ...partTwo }, null],
])('%s', (_, record, page) => {
  expect(getScrollToIndex(record)).toBe(page);
});

const points = { part1_lifetime_points: 500, part2_lifetime_points: 3000 };
const neverShown = { part1_popup: false, part2_popup: false, part2_complete: false };
const [invitedToPartOne, invitedToPartTwo, notInvited] = [
  { showOpenProfilingPopup: true, isPartTwo: false },
  { showOpenProfilingPopup: true, isPartTwo: true },
  { showOpenProfilingPopup: false, isPartTwo: false },
];

test.each([
  ['with enough points is invited to the first part', 500, neverShown, points, invitedToPartOne],
  ['with too few points is not invited', 499, neverShown, points, notInvited],
  ['who was invited before is not invited again', 500, { ...neverShown, part1_popup: true }, points, notInvited],
  [
    'is not invited if the server does not tell whether they were invited before',
    500,
    { ...neverShown, part1_popup: null },
    points,
    notInvited,
  ],
  [
    'who has answered the first part is invited to the second',
    3000,
    { ...partOne, ...neverShown },
    points,
    invitedToPartTwo,
  ],
  [
    'who has answered both parts is not invited',
    3000,
    { ...partOne, ...neverShown, part2_complete: true },
    points,
    notInvited,
  ],
  [
    'is not invited to a part that requires 0 points',
    500,
    neverShown,
    { ...points, part1_lifetime_points: 0 },
    notInvited,
  ],
])('a member %s, even if the required points load late', async (_, earned, record, lifetime, expected) => {
  fakeServer(() => ({ status: 200, data: record }));
  const app = startTestApp({ users: member });
  app.dispatch(createAction('progressive/startUp')());
  await wait(20);
  expect(app.state().progressive).toMatchObject(notInvited);
  app.dispatch(createAction('users/updateState')({ totalPointsEarned: earned }));
  const prefetch = { progressive_profiling_lifetime_points: lifetime };
  app.dispatch(createAction('progressive/getLifetimePointsData')(undefined, prefetch));
  await wait(260);
  expect(app.state().progressive).toMatchObject(expected);
});

test('saving an answer updates the record and the page to resume at, and a failed save changes nothing', async () => {
  let status = 200;
  const sent = fakeServer(() => ({ status, data: { green_actions: 'Recycling' } }));
  const app = startTestApp({ users: member });
  const save = createAction('progressive/updateProgressiveData');
  app.dispatch(save({ show_dot: false, fromProfiling: true }));
  await wait(20);
  expect(sent[0]).toMatchObject({ method: 'PUT', body: { show_dot: false, fromProfiling: true } });
  expect(app.state().progressive).toMatchObject({ greenActions: 'Recycling', shouldScrollToIndex: 1 });

  status = 500;
  const successAction = jest.fn();
  app.dispatch(save({ green_actions: 'Plant Milk', successAction }));
  await wait(20);
  expect(successAction).not.toHaveBeenCalled();
  expect(app.state().progressive).toMatchObject({ greenActions: 'Recycling', shouldScrollToIndex: 1 });

  app.dispatch(createAction('users/updateState')({ isLogin: false }));
  app.dispatch(save());
  await wait(20);
  expect(sent).toHaveLength(2);
});

test.each([
  [
    'does not offer the questionnaire to a member who joined before 21 May 2023',
    { part1_popup: false },
    '2023-05-20T12:00:00Z',
    9000,
    false,
  ],
  [
    'offers the questionnaire to a member who joined later, even without points',
    { part1_popup: false },
    '2023-05-22T12:00:00Z',
    0,
    true,
  ],
  [
    'offers the questionnaire to a member who joined earlier but was invited',
    { part1_popup: true },
    '2021-01-01T00:00:00Z',
    500,
    true,
  ],
  [
    'offers the second part to a member who was invited to it',
    { ...partOne, ...neverShown, part2_popup: true },
    '2024-01-01',
    3000,
    true,
  ],
  [
    'does not offer the second part to a member who was not invited to it',
    { ...partOne, ...neverShown },
    '2024-01-01',
    3000,
    false,
  ],
])('the profile tab %s', (_, record, creationDate, totalPointsEarned, isOffered) => {
  const profile = { ...parseProgressive(record), partOneLifetimePoints: 500, partTwoLifetimePoints: 3000 };
  expect(isProfileOffered(profile, { totalPointsEarned, userInfo: { creationDate } })).toBe(isOffered);
});

test('the profile tab keeps no empty space for a member without points who has answered the first part', () => {
  const record = { ...partOne, ...neverShown, part1_popup: true };
  const profile = { ...parseProgressive(record), partOneLifetimePoints: 500, partTwoLifetimePoints: 3000 };
  expect(isOfferKnown(profile, { totalPointsEarned: 0, userInfo: { id: 7 } })).toBe(true);
});
