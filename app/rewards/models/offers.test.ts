import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { pageNameOf } from '@/campaigns/records/tabLists';
import { createAction } from '@/core/store';
import { i18n } from '@/localisation/i18n';

const category = (id: number, name: string, display_priority: number, chinese?: string, is_active = true) => ({
  id,
  name,
  display_priority,
  is_active,
  translations: chinese === undefined ? [] : [{ id: 90 + id, language: 'zh-Hant', name: chinese }],
});
const categories = [
  null as never,
  category(1, 'Products', 2, '產品'),
  category(2, 'Skincare', 0, ''),
  category(3, 'Activities', 1),
  category(4, 'Closed', 1, undefined, false),
];

test('tabs are sorted by priority, and change their language without a new request', async () => {
  i18n.locale = 'en';
  const sent = fakeServer(() => undefined);
  const { state, dispatch } = startTestApp();
  const titles = () => state().offerContainer.tabConfigList.map(({ tabRoute }) => tabRoute.title);
  dispatch(createAction('offerContainer/getOfferTabConfig')(undefined, categories));
  await wait();
  expect(titles()).toEqual(['Skincare', 'Latest', 'Activities', 'Products']);
  i18n.locale = 'zh-hk';
  dispatch(createAction('offerContainer/updateOfferTabConfigLanguage')());
  expect(titles()).toEqual(['Skincare', '最新', 'Activities', '產品']);
  expect(sent).toEqual([]);

  // A failed request keeps the tabs.
  dispatch(createAction('offerContainer/getOfferTabConfig')());
  await wait();
  expect(titles()).toHaveLength(4);
});

test('new categories reload all pages of an opened tab, so that the member keeps their scroll position', async () => {
  const pages = [[{ id: 1 }, { id: 2 }], [{ id: 2 }, { id: 3 }], [{ id: 4 }]];
  const sent = fakeServer(({ url }) => {
    const number = Number(/^\/page(\d)$/.exec(url)?.[1] ?? 1);
    return { status: 200, data: pages[number - 1], headers: { link: `</page${number + 1}>; rel="next"` } };
  });
  const { state, dispatch } = startTestApp();
  const show = (...ids: number[]) => {
    const offers = ids.map((campaignId) => ({ campaignId }) as never);
    dispatch(
      createAction('offerList/offerListRefreshWithAssemble')({ storeDataKey: 'Activities', offers, nextLink: '' }),
    );
  };
  const offerIds = () => state().offerList.offerDataMap.Activities!.map(({ campaignId }) => campaignId);
  show(5, 1, 2);
  dispatch(createAction('offerContainer/getOfferTabConfig')(undefined, categories));
  await wait();
  expect(sent.map(({ url }) => url.split('?')[0])).toEqual(['/campaign_categories/3/campaigns', '/page2']);
  expect([offerIds(), state().offerList.offerLinkMap.Activities]).toEqual([[1, 2, 3], '/page3']);

  // The member loads another page in the meantime.
  dispatch(createAction('offerContainer/getOfferTabConfig')(undefined, categories));
  show(5, 1, 2, 6);
  await wait();
  expect(offerIds()).toEqual([1, 2, 3, 4]);
});

test('a reload ends if the last page links to itself', async () => {
  const page = { status: 200, data: [{ id: 1 }], headers: { link: '</page1>; rel="next"' } };
  const sent = fakeServer(() => (sent.length < 50 ? page : undefined));
  const { dispatch } = startTestApp();
  const tab = { storeDataKey: 'Activities', categoryId: 3 };
  const offers = [{ campaignId: 1 }, { campaignId: 2 }] as never;
  dispatch(createAction('offerList/offerListRefreshWithAssemble')({ ...tab, offers, nextLink: '' }));
  dispatch(createAction('offerList/reloadShownOffers')(tab));
  await wait();
  expect(sent).toHaveLength(2);
});

test.each([
  ['that has never loaded', undefined],
  ['without rewards', []],
])('a reload replaces the error page of a tab %s', async (_, offers) => {
  fakeServer(() => ({ status: 200, data: [] }));
  const { state, dispatch } = startTestApp();
  const tab = { storeDataKey: 'Activities', categoryId: 3 };
  dispatch(createAction('offerList/offerListRefreshWithAssemble')({ ...tab, offers, nextLink: '' }));
  const pageName = pageNameOf('offerList', tab);
  dispatch(createAction('pullrefreshandloadmore/refreshFailed')({ pageName }));
  dispatch(createAction('offerList/reloadShownOffers')(tab));
  await wait(2000);
  expect(state().pullrefreshandloadmore).toMatchObject({ [`${pageName}HasError`]: false });
});
