import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

const member = { users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } } } as never;
/** A page of records, which starts with an invalid one. */
const rows = (...ids: number[]) => [null, ...ids.map((id) => ({ id, activity_type: 'CUSTOMER_REWARD_EARNED' }))];

test('pages are appended, but a page that arrives after the filter has changed is dropped', async () => {
  let resolveRequest = () => undefined as void;
  fakeServer(({ url }) => {
    if (url === '/late')
      return new Promise((resolve) => (resolveRequest = () => resolve({ status: 200, data: rows(9) })));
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
  // A new record has moved the others down, so both pages contain record 2. It is shown once.
  expect(ids()).toEqual([1, 2, 3]);

  dispatch(loadMore({ greenJourneyType: 'ALL' }));
  dispatch(createAction('activityLogs/updateState')({ greenJourneyType: 'REDEEM' }));
  dispatch(fetchAll({ greenJourneyType: 'REDEEM', empty: true }));
  await wait();
  resolveRequest();
  await wait();
  expect(ids()).toEqual([7]);
  expect(state().activityLogs).toMatchObject({ loading: false, loadingMore: false });
});

test('a second page that arrives after a refresh is dropped, because it would leave a gap', async () => {
  let resolveRequest = () => undefined as void;
  const first = [rows(1), rows(5, 4)];
  fakeServer(({ url }) => {
    if (url === '/2') return new Promise((resolve) => (resolveRequest = () => resolve({ status: 200, data: rows(2) })));
    return { status: 200, data: first.shift(), headers: { link: '</2>; rel="next"' } };
  });
  const { dispatch, state } = startTestApp(member);
  const fetchAll = createAction('activityLogs/fetchUserActivityLogsV2')({ greenJourneyType: 'ALL', empty: true });
  dispatch(fetchAll);
  await wait();
  dispatch(createAction('activityLogs/userActivityLogsLoadMoreV2')({ greenJourneyType: 'ALL' }));
  dispatch(fetchAll);
  await wait();
  resolveRequest();
  await wait();
  expect(state().activityLogs.activityLogListV2.map(({ activityId }) => activityId)).toEqual([5, 4]);
});

test('the achievements are calculated from the server’s figures, and stay if a later request fails', async () => {
  fakeServer(({ url }) => {
    if (url.includes('constituent')) return { status: 200, data: { recycling: 300, green_dining: 100 } };
    if (url.includes('composition')) return { status: 200, data: { total_recyclable: 5, aluminium_cans: 4 } };
    return { status: 200, data: { total_vegetarian_meals: '3.00', total_plant_milk: '1.00' } };
  });
  const { dispatch, state } = startTestApp(member);
  const loadAchievements = async () => {
    dispatch(createAction('activityLogs/fetchCarbonPercentageOfConstituent')());
    dispatch(createAction('activityLogs/fetchTransactionsComposition')());
    dispatch(createAction('activityLogs/fetchTransactionsGreenMeals')());
    await wait();
  };
  await loadAchievements();
  fakeServer(() => undefined);
  // Without a response, the figures stay.
  await loadAchievements();
  const { recycleItems, ...sums } = state().activityLogs;
  expect(sums).toMatchObject({
    carbonPercentageOfConstituent: [75, 25, 0, 0, 0],
    sliceNumber: 2,
    emptyGreenActivities: false,
    greenActivitiesStatus: 'loaded',
    totalRecycleItem: 5,
    totalGreenMeals: 4,
  });
  expect(recycleItems.map(({ number }) => number)).toEqual([0, 0, 4, 0, 0, 0]);
});
