import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

const member = { users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } } } as never;
/** With one that cannot be read among them. */
const rows = (...ids: number[]) => [null, ...ids.map((id) => ({ id, activity_type: 'CUSTOMER_REWARD_EARNED' }))];

test('pages follow each other; one that comes after the filter has changed has no place', async () => {
  let answerLate = () => undefined as void;
  fakeServer(({ url }) => {
    if (url === '/late') return new Promise((resolve) => (answerLate = () => resolve({ status: 200, data: rows(9) })));
    if (url === '/2') return { status: 200, data: rows(2, 3), headers: { link: '</late>; rel="next"' } };
    if (url.includes('REDEEM')) return { status: 200, data: rows(7) };
    return { status: 200, data: rows(1, 2), headers: { link: '</2>; rel="next"' } };
  });
  const { dispatch, state } = startTestApp(member);
  const ids = () => state().activityLogs.activityLogListV2.map(({ activityId }) => activityId);
  const fetchAll = createAction('activityLogs/fetchUserActivityLogsV2');
  const loadMore = createAction('activityLogs/userActivityLogsLoadMoreV2');

  dispatch(fetchAll({ greenJourneyType: 'ALL', empty: true }));
  await wait();
  dispatch(loadMore({ greenJourneyType: 'ALL' }));
  await wait();
  // Something new has moved the rows on: the second one comes twice, and shows once.
  expect(ids()).toEqual([1, 2, 3]);

  dispatch(loadMore({ greenJourneyType: 'ALL' }));
  dispatch(createAction('activityLogs/updateState')({ greenJourneyType: 'REDEEM' }));
  dispatch(fetchAll({ greenJourneyType: 'REDEEM', empty: true }));
  await wait();
  answerLate();
  await wait();
  expect(ids()).toEqual([7]);
  expect(state().activityLogs).toMatchObject({ loading: false, loadingMore: false });
});

test('a second page that comes after a refresh would leave a gap, and is dropped', async () => {
  let answerLate = () => undefined as void;
  const first = [rows(1), rows(5, 4)];
  fakeServer(({ url }) => {
    if (url === '/2') return new Promise((resolve) => (answerLate = () => resolve({ status: 200, data: rows(2) })));
    return { status: 200, data: first.shift(), headers: { link: '</2>; rel="next"' } };
  });
  const { dispatch, state } = startTestApp(member);
  const fetchAll = createAction('activityLogs/fetchUserActivityLogsV2')({ greenJourneyType: 'ALL', empty: true });
  dispatch(fetchAll);
  await wait();
  dispatch(createAction('activityLogs/userActivityLogsLoadMoreV2')({ greenJourneyType: 'ALL' }));
  dispatch(fetchAll);
  await wait();
  answerLate();
  await wait();
  expect(state().activityLogs.activityLogListV2.map(({ activityId }) => activityId)).toEqual([5, 4]);
});

test('what a saving is made of, and what was recycled and eaten', async () => {
  fakeServer(({ url }) => {
    if (url.includes('constituent')) return { status: 200, data: { recycling: 300, green_dining: 100 } };
    if (url.includes('composition')) return { status: 200, data: { total_recyclable: 5, aluminium_cans: 4 } };
    return { status: 200, data: { total_vegetarian_meals: 3, total_plant_milk: 1 } };
  });
  const { dispatch, state } = startTestApp(member);
  const ask = async () => {
    dispatch(createAction('activityLogs/fetchCarbonPercentageOfConstituent')());
    dispatch(createAction('activityLogs/fetchTransactionsComposition')());
    dispatch(createAction('activityLogs/fetchTransactionsGreenMeals')());
    await wait();
  };
  await ask();
  fakeServer(() => undefined);
  // What is known stays when no answer comes.
  await ask();
  const { recycleItems, ...sums } = state().activityLogs;
  expect(sums).toMatchObject({
    carbonPercentageOfConstituent: [75, 25, 0, 0, 0],
    sliceNumber: 2,
    emptyGreenActivities: false,
    greenActivitiesAnswer: 'given',
    totalRecycleItem: 5,
    totalGreenMeals: 4,
  });
  expect(recycleItems.map(({ number }) => number)).toEqual([0, 0, 4, 0, 0, 0]);
});
