import { startTestApp } from '../../tools/testApp';
import { participate } from '@/campaigns/flows';
import { ACTION_BUTTON_STATUS, getBuyCouponData, parseActionBarData } from '@/campaigns/records/actionBar';
import type { ServerCampaign, ServerEarningRule } from '@/campaigns/records/campaign';
import { parseCampaignDetail } from '@/campaigns/records/detail';
import * as navigation from '@/core/navigation';
import { onToast } from '@/core/toasts';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  BARCODE_CAMPAIGN: '602',
}));

const earning = (rule: Partial<ServerEarningRule>, more: object = {}): Partial<ServerCampaign> => ({
  type: 'EARNING_CAMPAIGN',
  earning_campaign_type_earning_rule: { type: 'HABIT', ...rule },
  ...more,
});
const habit = (target: ServerEarningRule['type']) => earning({ habit_type_campaign_to_earn_rewards_type: target });
const coupon = { type: 'COUPON_CAMPAIGN', is_redeemable_for_you: true } as const;
const scanner = (scanType: string, isQrReceiptScanner = false) => ['Scanner', { scanType, isQrReceiptScanner }];

const { MYCOUPON } = ACTION_BUTTON_STATUS;
type Situation = { isGuest?: true; status?: typeof MYCOUPON; isRides?: true };

test.each<[string, Partial<ServerCampaign>, Situation, unknown[]]>([
  ['a code', earning({ type: 'QR_CODE_SCANNING' }), {}, scanner('RECYCLING', true)],
  ['a code with extra rewards', earning({ type: 'QR_CODE_RECYCLING_EXTRA_REWARDS' }), {}, scanner('RECYCLING', true)],
  ['a photo', earning({ type: 'PHOTO_TAKING' }), {}, scanner('RECYCLING')],
  ['water', earning({ type: 'WATER_FILLING' }), {}, scanner('RECYCLING')],
  ['a receipt', earning({ type: 'GENERAL_PURCHASE' }), {}, scanner('GREEN_DINING')],
  ['the barcode message', { id: 602, type: 'GENERAL_MESSAGE_CAMPAIGN' }, {}, scanner('BARCODE')],
  ['a referral', earning({ type: 'MEMBER_REFERRAL' }), {}, ['ReferralPage']],
  ['a walk', earning({ type: 'ACTIVE_TRACKING' }), {}, ['StepProgress']],
  ['a habit of codes', habit('QR_CODE_SCANNING'), {}, scanner('RECYCLING')],
  ['a habit of receipts', habit('GENERAL_PURCHASE'), {}, scanner('GREEN_DINING')],
  ['a habit of referrals', habit('MEMBER_REFERRAL'), {}, ['ReferralPage']],
  ['an earned coupon', earning({ type: 'GPS_CHECK_IN' }), { status: MYCOUPON }, ['MyResouceModal', { index: 1 }]],
  ['the rides', earning({ type: 'PHOTO_TAKING' }), { isRides: true }, ['TramexRides']],
  ['a coupon', coupon, {}, ['BuyCouponModal', { data: expect.objectContaining({ campaignID: 7 }) }]],
  ['a coupon, for a guest', coupon, { isGuest: true }, ['Login']],
  ['an ended campaign', earning({ type: 'PHOTO_TAKING' }, { end_date: '2020-01-01' }), {}, ['toast']],
  ['an ended campaign, for a guest', { ...coupon, end_date: '2020-01-01' }, { isGuest: true }, ['Login']],
])('the button of %s opens the right screen or shows a toast', (_, fields, { isGuest, status, isRides }, expected) => {
  const opened: unknown[][] = [];
  jest.spyOn(navigation, 'navigate').mockImplementation((...route: any) => void opened.push(route));
  const stopToasts = onToast(() => void opened.push(['toast']));
  const campaign = { id: 7, translations: [], ...fields } as ServerCampaign;
  const rides = isRides && { AFCCampaignID: 7 };
  const actionBar = { ...parseActionBarData(campaign, rides), ...(status && { status }) };
  const entry = {
    data: parseCampaignDetail(campaign, { rides }),
    actionBar,
    buyCouponData: getBuyCouponData(campaign),
  };
  startTestApp({ users: { isLogin: !isGuest }, campaignDetail: { campaigns: { [campaign.id]: entry } } });
  participate(campaign.id);
  expect(opened).toEqual([expected]);
  stopToasts();
});
