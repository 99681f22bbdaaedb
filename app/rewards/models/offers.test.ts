import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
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
  const serve = () => fakeServer(() => ({ status: 200, data: categories }));
  let sent = serve();
  const { state, dispatch } = startTestApp();
  const titles = () => state().offerContainer.tabConfigList.map(({ tabRoute }) => tabRoute.title);
  dispatch(createAction('offerContainer/getOfferTabConfig')(undefined, categories));
  await wait();
  expect(titles()).toEqual(['Skincare', 'Latest', 'Activities', 'Products']);
  i18n.locale = 'zh-hk';
  dispatch(createAction('offerContainer/updateOfferTabConfigLanguage')());
  expect(titles()).toEqual(['Skincare', '最新', 'Activities', '產品']);
  expect(sent).toEqual([]);

  fakeServer(() => undefined);
  dispatch(createAction('offerContainer/getOfferTabConfig')());
  await wait();
  expect(titles()).toHaveLength(4);

  // New categories reload the tabs that were opened, except for one with several pages, to keep its scroll position.
  sent = serve();
  for (const [storeDataKey, count] of [
    ['Activities', 20],
    ['Products', 40],
  ] as const) {
    const offers = Array.from({ length: count }, (_, campaignId) => ({ campaignId }) as never);
    dispatch(createAction('offerList/offerListRefreshWithAssemble')({ storeDataKey, offers, nextLink: '' }));
  }
  dispatch(createAction('offerContainer/getOfferTabConfig')(undefined, categories));
  await wait(2000);
  expect(sent.map(({ url }) => url.split('?')[0])).toEqual(['/campaign_categories/3/campaigns']);
});
