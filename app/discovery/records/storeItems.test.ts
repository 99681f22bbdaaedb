import { getShowButton, getScanType } from '@/discovery/records/scanRules';
import { getBrandItem, getOneStore } from '@/discovery/records/storeItems';

const campaign = (type: string, rule?: object, fields: object = {}) =>
  ({ id: 1, type, translations: [], earning_campaign_type_earning_rule: rule, ...fields }) as never;
const photo = { type: 'PHOTO_TAKING', number_of_points: 5, number_of_carbon: 38, reward_point: true };
const referral = { type: 'MEMBER_REFERRAL', number_of_points: 200 };

const store = { id: 501, latitude: '22.28', longitude: '114.15', translations: [] };

test.each([
  ['from the member, if it is known', { user_distance: 0.2341, distance: 5 }, '235m'],
  ['from the centre of the map, if the one from the member is 0', { user_distance: 0, distance: 1.2 }, '2km'],
  ['only if the server sends one', {}, undefined],
])('a store shows its distance %s', (_, fields, displayDistance) => {
  expect(getOneStore({ ...store, ...fields })).toMatchObject({ displayDistance, storeBrandID: -1 });
});

test('a store shows its current campaigns, and its activities even if the server sends only their ids', () => {
  const upcoming = campaign('EARNING_CAMPAIGN', photo, { display_start_date: '2999-01-01T00:00:00Z' });
  const bottles = { id: 4, category: 2, name: 'Bottles', translations: [] };
  expect(
    getOneStore({
      ...store,
      subcategories: [3, 1, bottles, 99],
      campaigns: [campaign('EARNING_CAMPAIGN', photo), campaign('EARNING_CAMPAIGN', referral), upcoming],
    }),
  ).toMatchObject({
    activityTypeDisplay: ['waterFilling', 'recycling'],
    subcategoriesDisplay: [{ value: 4, label: 'Bottles' }],
    displayCampaigns: [{ campaignId: 1 }],
    showRewardText: 'Earn VI Vovavu & Carbon Savings',
    discoverRewardPoints: true,
    discoverRewardCarbon: false,
  });
});

test('a partner’s activities have the app’s order, and unknown ones are left out', () => {
  const activity_type = ['WATER_FILLING', 'FLYING', 'RECYCLING'];
  const { activityType, tag } = getBrandItem({ id: 7, activity_type, brand_tag: 'Vegan, Local', translations: [] });
  expect([activityType, tag]).toEqual([
    ['RECYCLING', 'WATER_FILLING'],
    ['Vegan', ' Local'],
  ]);
});

test.each([
  ['Activities', [1, 2], 'RECYCLING', [], false],
  ['Activities', [2], 'GREEN_DINING', [], false],
  ['Brand', [2, 4], 'GREEN_DINING', [campaign('EARNING_CAMPAIGN')], true],
  ['Brand', [], 'RECYCLING', [campaign('EARNING_CAMPAIGN')], false],
  ['Water filling', [3, 4], 'RECYCLING', [], true],
  ['Plant milk', [1, 4], 'GREEN_DINING', [], false],
] as const)(
  'a store that was found by "%s" and has the subcategories %j uses the camera mode %s',
  (filterType, ids, scanType, campaigns, isShown) => {
    const subcategories = ids.map((id) => ({ id }));
    expect(getScanType(filterType, subcategories)).toBe(scanType);
    expect(getShowButton(subcategories, scanType, campaigns)).toBe(isShown);
  },
);
