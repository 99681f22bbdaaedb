import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { hasSearchFailed } from '@/discovery/models/discoverSearch';
import * as network from '@/platform/network';

const store = (id: number, fields: object = {}) => ({
  id,
  latitude: '22.28',
  longitude: '114.15',
  translations: [],
  ...fields,
});
const search = createAction('discover/getFilteredStores');
const link = (page: number) => ({ link: `</stores?page=${page}>; rel="next"` });

const member = { coords: { latitude: 22.2800001, longitude: 114.15 }, timestamp: 1 };
const besideMember = { latitude: 22.2800004, longitude: 114.15 };
const otherArea = { latitude: 22.3, longitude: 114.2 };

test.each([
  [
    'without a position sends the centre of the city',
    {},
    {},
    'latitude=22.3193&longitude=114.1694&user_latitude=22.3193&user_longitude=114.1694&page[number]=1&page[size]=20',
  ],
  [
    'right beside the member does not count as another area',
    { location: { lastLocation: member } },
    { location: besideMember },
    'latitude=22.2800004&longitude=114.15&user_latitude=22.2800001&user_longitude=114.15&page[number]=1&page[size]=20',
  ],
  [
    'in another area sends that area and every filter',
    { location: { lastLocation: member }, discover: { filterType: 'Water filling' as const } },
    {
      location: otherArea,
      filterKeys: {
        subcategories: [4, 4, 5],
        categoryID: [2, 3],
        brands: [12, 13],
        districts: [3],
        searchForReverse: true,
      },
    },
    'filter[subcategory]=3&latitude=22.3&longitude=114.2&user_latitude=22.2800001&user_longitude=114.15' +
      '&filter[is_arround_map_center]=true&filter[subcategories]=4,5&filter[category]=2,3&page[number]=1&page[size]=20' +
      '&filter[brands]=12,13&filter[districts]=3&filter[is_reverse_vending_machine]=true',
  ],
  [
    'for one partner sends only its id as the filter',
    {
      location: { lastLocation: { coords: besideMember } },
      discover: { brand: { id: 12 }, filterType: 'Brand' as const, filterKeys: { brand: [12] } },
    },
    { location: otherArea },
    'filter[brand]=12&latitude=22.3&longitude=114.2&user_latitude=22.3&user_longitude=114.2&page[number]=1&page[size]=20',
  ],
])('a search for stores %s', async (_, state, payload, query) => {
  const sent = fakeServer(() => ({ status: 200, data: [] }));
  startTestApp(state).dispatch(search(payload));
  await wait();
  expect(sent[0].url).toMatch(/^stores\?sort=user_distance,distance&/);
  expect(sent[0].url).toContain(`&${query}&device_identity=`);
});

describe('the store search', () => {
  const ids = ({ state }: ReturnType<typeof startTestApp>) => state().discover.filterMapStores.map(({ id }) => id);

  test('loads more pages at the end of the list, and ignores a late page of an earlier search', async () => {
    const responses: ((ids: number[], page?: number) => void)[] = [];
    fakeServer(
      () =>
        new Promise((resolve) =>
          responses.push((storeIds, page) =>
            resolve({ status: 200, data: storeIds.map((id) => store(id)), headers: page ? link(page) : {} }),
          ),
        ),
    );
    const app = startTestApp();
    const respond = async (storeIds: number[], page?: number) => {
      await wait(0);
      responses.shift()!(storeIds, page);
      await wait(1000);
    };
    const afterAction = jest.fn();
    app.dispatch(search({ location: otherArea, afterAction }));
    await respond([1, 2], 2);
    expect(afterAction).toHaveBeenCalledWith(2);
    app.dispatch(createAction('discover/getFilteredStoresMore')());
    await respond([2, 3], 3);
    expect(ids(app)).toEqual([1, 2, 3]);

    app.dispatch(createAction('discover/getFilteredStoresMore')());
    await wait(0);
    app.dispatch(search({ location: besideMember }));
    await wait(0);
    const respondLate = responses.shift()!;
    await respond([7], 2);
    app.dispatch(createAction('discover/getFilteredStoresMore')());
    await respond([8], 3);
    respondLate([4]);
    await wait(0);
    expect(ids(app)).toEqual([7, 8]);
    expect(app.state().discover).toMatchObject({ activityNewLoading: false, nextPageLink: '/stores?page=3' });
  });

  test.each([
    ['offline', undefined],
    ['answered with an error', { status: 500 }],
    ['answered with invalid data', { status: 200, data: {} }],
  ])('keeps the stores if the next search is %s, and reports a failure if there are none', async (cause, response) => {
    let isFailing = true;
    const online = jest.spyOn(network, 'isOnline').mockImplementation(async () => !isFailing || cause !== 'offline');
    fakeServer(() => (isFailing ? response : { status: 200, data: [store(1)] }));
    const app = startTestApp();
    const searchAt = async (location: object) => {
      const afterAction = jest.fn();
      app.dispatch(search({ location: location as typeof otherArea, afterAction }));
      await wait(1000);
      return { result: afterAction.mock.lastCall?.[0], hasFailed: hasSearchFailed(app.state()), ids: ids(app) };
    };
    expect(await searchAt(otherArea)).toEqual({ result: false, hasFailed: true, ids: [] });
    isFailing = false;
    expect(await searchAt(otherArea)).toEqual({ result: 1, hasFailed: false, ids: [1] });
    // This search is cancelled by the next one, which fails.
    app.dispatch(search({ location: besideMember }));
    isFailing = true;
    expect(await searchAt(besideMember)).toEqual({ result: false, hasFailed: false, ids: [1] });
    expect(app.state().discover).toMatchObject({
      searched: { centre: otherArea },
      storeLoading: false,
      activityNewLoading: false,
    });
    // Stores of another activity are not kept.
    app.dispatch(createAction('discover/updateState')({ filterType: 'Recycling' }));
    expect(await searchAt(otherArea)).toEqual({ result: false, hasFailed: true, ids: [] });
    online.mockRestore();
  });

  test('leaves no results behind when the member closes the page during a search', async () => {
    fakeServer(() => ({ status: 200, data: [store(1)] }));
    const app = startTestApp();
    app.dispatch(search({ location: otherArea }));
    await wait(10);
    expect(ids(app)).toEqual([1]);
    app.dispatch(createAction('discover/resetMapFilter')());
    await wait(2000);
    expect(app.state().discover).toMatchObject({ filterMapStores: [], activityNewLoading: true });
  });
});

test('a partner’s stores are requested again until there are some, and separately for a campaign’s page', async () => {
  let stores: object[] = [];
  const sent: Sent[] = fakeServer(() => ({ status: 200, data: stores }));
  const { dispatch, state } = startTestApp();
  const load = async (isBrandInfo = false) => {
    dispatch(createAction('discover/getBrandRelatedStores')({ brandId: 12, isBrandInfo }));
    await wait();
  };
  await load();
  expect(state().discover.brandHasRelatedStores).toBe(false);
  stores = [store(1)];
  await load();
  await load();
  expect(state().discover).toMatchObject({ brandHasRelatedStores: true, brandInfoHasRelatedStores: false });
  expect(sent).toHaveLength(2);
  await load(true);
  expect(state().discover.brandInfoHasRelatedStores).toBe(true);
});

test('opening the list of all partners does not cancel the request for those of the discover tab', async () => {
  fakeServer(({ url }) => ({ status: 200, data: [{ id: url.includes('display_priority') ? 1 : 2 }] }));
  const { dispatch, state } = startTestApp();
  dispatch(createAction('discover/getBrands')({ sort: 'display_priority' }));
  dispatch(createAction('discover/getBrands')({ listFilter: [] }));
  await wait(5);
  expect(state().discover.brandListDiscover).toMatchObject([{ id: 1 }]);
});
