import type { ServerCampaign } from '@/campaigns/records/campaign';
import { getCampaign } from '@/campaigns/records/card';
import { i18n } from '@/localisation/i18n';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-20T12:00:00') }));
afterEach(() => {
  jest.useRealTimers();
  i18n.locale = 'en';
});

const brand = (name: string, chinese: string, is_forced_inactive = false) => ({
  id: 1,
  name,
  is_forced_inactive,
  translations: [{ language: 'zh-Hant', name: chinese }],
});
const [cafe, shop] = [brand('Cafe', '咖啡'), brand('Shop', '商店')];
const closed = brand('Closed', '已關', true);

test.each<[string, Partial<ServerCampaign>, object]>([
  ['ends today', { end_date: '2026-05-20T23:59:59' }, { leftDays: 'Last day' }],
  ['has ended', { end_date: '2026-05-20T11:00:00' }, { leftDays: 'Expired' }],
  ['ends in six days', { end_date: '2026-05-26T00:00:00' }, { leftDays: '7 days left' }],
  ['ends in seven days', { end_date: '2026-05-27T00:00:00' }, { leftDays: null }],
  ['is displayed until now', { display_end_date: '2026-05-20T12:00:00' }, { isDisplaying: true }],
  ['is not displayed yet', { display_start_date: '2026-05-20T12:00:01' }, { isDisplaying: false }],
  ['has one partner', { brands: [cafe] }, { brandName: 'Cafe', allBrandsNameDisplay: 'Cafe' }],
  [
    'has one active and one inactive partner',
    { brands: [cafe, closed] },
    { brandName: 'Multiple partners', allBrandsNameDisplay: 'Cafe' },
  ],
  [
    'has two partners',
    { brands: [cafe, shop] },
    { brandName: 'Multiple partners', allBrandsNameDisplay: 'Cafe, Shop' },
  ],
  ['has three partners', { brands: [cafe, shop, cafe] }, { allBrandsNameDisplay: 'Multiple partners' }],
  ['has only an inactive partner', { brands: [closed] }, { brandName: 'Closed', allBrandsNameDisplay: 'Leafora' }],
  ['has no list of partners', { brands: null }, { brandName: 'Leafora', allBrandsNameDisplay: 'Leafora' }],
])('a campaign that %s has the right data on its card', (_, campaign, card) => {
  expect(getCampaign({ id: 7, type: 'EARNING_CAMPAIGN', ...campaign })).toMatchObject(card);
});

test('a card is in the member’s language, and creating it does not change the server’s record', () => {
  i18n.locale = 'zh-hk';
  const campaign: ServerCampaign = {
    id: 7,
    type: 'EARNING_CAMPAIGN',
    name: 'Recycle',
    cover_photo_url: 'en.jpg',
    brands: [cafe],
    translations: [
      { language: 'zh-Hant', name: '回收', cover_photo_url: '' },
      { language: 'en', name: 'Recycle!' },
    ],
  };
  const asSent = structuredClone(campaign);
  expect(getCampaign(campaign)).toMatchObject({
    campaignDescription: '回收',
    campaignPhoto: 'en.jpg',
    brandName: '咖啡',
  });
  expect(campaign).toEqual(asSent);
});
