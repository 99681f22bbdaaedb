import { ACTION_BUTTON_STATUS, getBuyCouponData, parseActionBarData } from '@/campaigns/records/actionBar';
import type { ServerCampaign, ServerEarningRule } from '@/campaigns/records/campaign';
import { parseCampaignDetail } from '@/campaigns/records/detail';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  BARCODE_CAMPAIGN: '602',
}));

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-20T12:00:00+08:00') }));
afterEach(() => void jest.useRealTimers());

const { NORMAL, DISABLE, UNAVAILABLE, GET } = ACTION_BUTTON_STATUS;
const [yesterday, tomorrow] = ['2026-05-19T12:00:00+08:00', '2026-05-21T12:00:00+08:00'];

const earning = (rule: Partial<ServerEarningRule>, fields: Partial<ServerCampaign> = {}): ServerCampaign => ({
  id: 7,
  type: 'EARNING_CAMPAIGN',
  earning_campaign_type_earning_rule: { type: 'QR_CODE_SCANNING', ...rule },
  ...fields,
});
const coupon = (points: number, stock: number, fields: Partial<ServerCampaign> = {}): ServerCampaign => ({
  id: 8,
  type: 'COUPON_CAMPAIGN',
  is_redeemable_for_you: true,
  start_date: yesterday,
  coupon_campaign_type_required_points: points,
  coupon_campaign_type_coupon_stock: stock,
  ...fields,
});
const reward = { number_of_points: 1234, number_of_coupons: 2, number_of_carbon: 2000 };

test.each<[string, ServerCampaign, object]>([
  ['a check-in', earning({ type: 'GPS_CHECK_IN', ...reward }), { status: NORMAL, actionButtonText: 'Check-in' }],
  [
    'a code with every kind of reward',
    earning(reward),
    { rewardType: 'MULTI', pointRewardText: '1,234', couponRewardText: 'X 2', carbonRewardText: '2kg' },
  ],
  [
    'a photo, which earns more for more items',
    earning({ type: 'PHOTO_TAKING', ...reward }),
    { pointRewardText: '1,234+', couponRewardText: '2+', carbonRewardText: '2+kg', actionButtonText: 'Take photo' },
  ],
  [
    'a walk, which earns more for a longer distance',
    earning({
      type: 'ACTIVE_TRACKING',
      ...reward,
      active_tracking_type_points_reward_type_points_for_reach_minimum_distance: 20,
      active_tracking_type_reward_carbon_for_reach_minimum_distance: 38,
    }),
    { pointRewardText: '20+', couponRewardText: undefined, carbonRewardText: '38+g', rewardPoints: '1,234' },
  ],
  [
    'a campaign that gives only coupons',
    earning({ number_of_points: null, number_of_coupons: 1 }),
    { rewardType: 'COUPON' },
  ],
  [
    'a campaign that gives nothing',
    earning({ number_of_points: 0, number_of_coupons: null }),
    { rewardType: 'POINTS', pointRewardText: undefined },
  ],
  ['a campaign that starts tomorrow', earning(reward, { start_date: tomorrow }), { status: UNAVAILABLE }],
  [
    'a habit of recycling',
    earning({ type: 'HABIT', habit_type_campaign_to_earn_rewards_type: 'QR_CODE_RECYCLING_EXTRA_REWARDS' }),
    { actionButtonText: 'Take photo' },
  ],
  [
    'a promotion code',
    earning({ type: 'ACTIVATION_CODE', reward_points: 88 }),
    { pointRewardText: '88', actionButtonText: '' },
  ],
  ['a coupon that costs points', coupon(500, 5), { status: NORMAL, requiredPoint: 500 }],
  ['a free coupon', coupon(0, 5), { status: GET }],
  ['a coupon that can be bought from tomorrow', coupon(500, 5, { start_date: tomorrow }), { status: UNAVAILABLE }],
  ['a coupon that is sold out', coupon(500, 0, { start_date: tomorrow }), { status: DISABLE }],
  ['a coupon that the member may not redeem', coupon(0, 5, { is_redeemable_for_you: false }), { status: DISABLE }],
  ['a plain message', { id: 9, type: 'GENERAL_MESSAGE_CAMPAIGN' }, { campaignType: undefined, status: NORMAL }],
  [
    'the barcode campaign, which the server stores as a message',
    { id: 602, type: 'GENERAL_MESSAGE_CAMPAIGN', start_date: tomorrow },
    { campaignType: 'EARNING_CAMPAIGN', earningRuleType: 'BARCODE', status: UNAVAILABLE, pointRewardText: '5+' },
  ],
  [
    'the railway rides campaign, whose id is in the configuration',
    { id: 30, type: 'GENERAL_MESSAGE_CAMPAIGN' },
    { isAFCCampaign: true, status: undefined, pointRewardText: '1,000+', carbonRewardText: '1.5+kg' },
  ],
])('the action bar shows the right rewards and button for %s', (_, campaign, expected) => {
  const rides = { AFCCampaignID: 30, level1Points: 1000, level1CarbonSavings: 1500 };
  const actionBar = parseActionBarData(campaign, rides);
  // Not `toMatchObject`, because it does not accept a missing field where `undefined` is expected.
  expect(actionBar).toEqual({ ...actionBar, ...expected });
});

test.each([
  ['below a plain message', 9, true],
  ['in the content above an action bar', 602, false],
])('the link of a campaign is shown %s', (_, id, isPinned) => {
  const campaign: ServerCampaign = { id, type: 'GENERAL_MESSAGE_CAMPAIGN' };
  const { adLink } = parseCampaignDetail(campaign, { actionBar: parseActionBarData(campaign) });
  expect(adLink.isPinned).toBe(isPinned);
});

test('a member with a discount pays less for a coupon; an empty translation falls back to the original name', () => {
  const template = { name: 'Free latte', should_use_in_store: true, translations: [{ language: 'en', name: '' }] };
  const offer = coupon(500, 5, { coupon_campaign_type_coupon_template: template, discount_required_points: 350 });
  expect(getBuyCouponData(offer)).toMatchObject({ points: 500, title: 'Free latte', enableStoreSelection: true });
  expect(getBuyCouponData({ ...offer, is_discount_user: true }).points).toBe(350);
});
