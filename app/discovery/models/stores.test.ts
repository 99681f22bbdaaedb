import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

const chinese = (name: string) => [{ id: 9, language: 'zh-Hant', name }];
const bottles = { id: 4, category: 2, display_priority: 1, name: 'Bottles', translations: chinese('膠樽') };

test('the catalogue is sorted by priority, and a failed request leaves out only its own part', async () => {
  fakeServer(({ url }) => {
    if (url.startsWith('/store_categories?')) {
      const category = { display_priority: 1, translations: [], subcategories: [bottles] };
      return {
        status: 200,
        data: [
          { ...category, id: 2, name: 'Common Recyclables' },
          { ...category, id: 3, name: 'Materials', display_priority: 5, subcategories: [] },
        ],
      };
    }
    // The request for the subcategories of category 3 fails.
    if (url.startsWith('/store_categories/2/')) return { status: 200, data: [bottles] };
    return { status: 500 };
  });
  const { dispatch, state } = startTestApp();
  dispatch(createAction('stores/storeInitData')());
  await wait(20);
  const { storeCategories, subcategories, combinedCategories } = state().stores;
  expect(storeCategories.map(({ id }) => id)).toEqual([3, 2]);
  expect(subcategories).toMatchObject([{ categoryId: '2', subcategories: [{ id: 4, name: 'Bottles' }] }]);
  expect(combinedCategories['Common Recyclables']).toMatchObject([
    { id: 2000, categoryID: 2, name: 'All' },
    { id: 4, categoryID: 2, name: 'Bottles' },
  ]);
});

test('if the districts of a region cannot be loaded, the old list stays', async () => {
  let failingRegion = '';
  fakeServer(({ url }) => {
    const [, region] = /^\/regions\/(\d)\/districts$/.exec(url) ?? [];
    if (region === failingRegion) return undefined;
    return { status: 200, data: region ? [{ id: Number(region) * 10, name: region }] : [{ id: 1 }, { id: 2 }] };
  });
  const { dispatch, state } = startTestApp();
  const load = async () => {
    dispatch(createAction('stores/getStoreRegions')());
    await wait(20);
    return state().stores.districts.map(({ id }) => id);
  };
  failingRegion = '2';
  expect(await load()).toEqual([]);
  failingRegion = '';
  expect(await load()).toEqual([10, 20]);
  failingRegion = '1';
  expect(await load()).toEqual([10, 20]);
});

test('loading a store returns the materials that it takes, or none if the request fails', async () => {
  const plastic = { id: 13, category: 3, name: 'PET', translations: [] };
  fakeServer(({ url }) =>
    url === '/stores/501' ? { status: 200, data: { id: 501, subcategories: [1, plastic, bottles] } } : { status: 404 },
  );
  const { dispatch, state } = startTestApp();
  const load = async (id: number) => {
    const afterAction = jest.fn();
    dispatch(createAction('stores/getOneStore')({ id, afterAction }));
    await wait(5);
    return afterAction.mock.lastCall?.[0];
  };
  const none = undefined;
  expect(await load(501)).toEqual([{ value: 4, label: 'Bottles' }, none, none, none, none, none]);
  expect(await load(502)).toEqual([]);
  expect(state().stores).toMatchObject({ store: { 501: { id: 501 }, 502: {} }, detailRefreshing: false });
});
