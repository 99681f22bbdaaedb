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
  ['a QR code campaign opens the scanner', earning({ type: 'QR_CODE_SCANNING' }), {}, scanner('RECYCLING', true)],
  [
    'a QR code campaign with extra rewards opens the scanner',
    earning({ type: 'QR_CODE_RECYCLING_EXTRA_REWARDS' }),
    {},
    scanner('RECYCLING', true),
  ],
  ['a photo campaign opens the camera', earning({ type: 'PHOTO_TAKING' }), {}, scanner('RECYCLING')],
  ['a water filling campaign opens the camera', earning({ type: 'WATER_FILLING' }), {}, scanner('RECYCLING')],
  [
    'a receipt campaign opens the camera for receipts',
    earning({ type: 'GENERAL_PURCHASE' }),
    {},
    scanner('GREEN_DINING'),
  ],
  [
    'the barcode campaign opens the barcode scanner',
    { id: 602, type: 'GENERAL_MESSAGE_CAMPAIGN' },
    {},
    scanner('BARCODE'),
  ],
  ['a referral campaign opens the referral page', earning({ type: 'MEMBER_REFERRAL' }), {}, ['ReferralPage']],
  ['a walk campaign opens the step progress', earning({ type: 'ACTIVE_TRACKING' }), {}, ['StepProgress']],
  ['a habit of scanning QR codes opens the scanner', habit('QR_CODE_SCANNING'), {}, scanner('RECYCLING')],
  [
    'a habit of submitting receipts opens the camera for receipts',
    habit('GENERAL_PURCHASE'),
    {},
    scanner('GREEN_DINING'),
  ],
  ['a habit of referring friends opens the referral page', habit('MEMBER_REFERRAL'), {}, ['ReferralPage']],
  [
    'a campaign whose coupon was earned opens the wallet',
    earning({ type: 'GPS_CHECK_IN' }),
    { status: MYCOUPON },
    ['MyResouceModal', { index: 1 }],
  ],
  [
    'the railway rides campaign opens the rides page',
    earning({ type: 'PHOTO_TAKING' }),
    { isRides: true },
    ['TramexRides'],
  ],
  [
    'a coupon campaign opens the sheet to buy it',
    coupon,
    {},
    ['BuyCouponModal', { data: expect.objectContaining({ campaignID: 7 }) }],
  ],
  ['a coupon campaign opens the sign-in for a guest', coupon, { isGuest: true }, ['Login']],
  ['an ended campaign shows a toast', earning({ type: 'PHOTO_TAKING' }, { end_date: '2020-01-01' }), {}, ['toast']],
  [
    'an ended campaign opens the sign-in for a guest',
    { ...coupon, end_date: '2020-01-01' },
    { isGuest: true },
    ['Login'],
  ],
])('the button of %s', (_, fields, { isGuest, status, isRides }, expected) => {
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
