import {
  BARCODE,
  CAMPAIGN_TYPE_COUPON,
  CAMPAIGN_TYPE_EARNING,
  EARNING_RULE_ACTIVATION_CODE,
  EARNING_RULE_ACTIVE_TRACKING,
  EARNING_RULE_GENERAL_PURCHASE,
  EARNING_RULE_GPS,
  EARNING_RULE_HABIT,
  EARNING_RULE_QR_CODE,
  EARNING_RULE_REFER,
  EARNING_RULE_WATER_FILLING,
  PHOTO_TAKING,
  QR_CODE_RECYCLING_EXTRA_REWARDS,
  type CampaignType,
  type EarningRule,
  type ServerCampaign,
  type ServerEarningRule,
} from '@/campaigns/records/campaign';
import { getFormattedCarbon, type Carbon } from '@/core/carbon';
import { BARCODE_CAMPAIGN } from '@/core/configuration';
import { convertDateToStamp, type DateInput } from '@/core/dates';
import { locateStringNumber, numberFormatter } from '@/core/numbers';
import type { RootState } from '@/core/store';
import { translated } from '@/core/translations';
import { t, type TextKey } from '@/localisation/i18n';

export type AFCConfig = RootState['users']['AFCConfig'];

/** The states of the button on a campaign's page. */
export const ACTION_BUTTON_STATUS = {
  NORMAL: 0,
  LOADING: 1,
  TICK: 2,
  DISABLE: 3,
  /** The button opens the member's coupons. */
  MYCOUPON: 4,
  /** The campaign has not started yet. */
  UNAVAILABLE: 5,
  /** The coupon is free. */
  GET: 6,
} as const;
export type ActionButtonStatus = (typeof ACTION_BUTTON_STATUS)[keyof typeof ACTION_BUTTON_STATUS];

/** The data of a campaign's action bar: the rewards or the price, and the state of the button. */
export type ActionBarData = {
  campaignType?: CampaignType;
  earningRuleType?: EarningRule;
  // Only for habits, which reward repeating another campaign's action: the rule and the id of that campaign.
  habitTargetEarningType?: EarningRule;
  habitTargetCampaignID?: number;
  rewardType?: 'COUPON' | 'POINTS' | 'MULTI';
  status?: ActionButtonStatus;
  pointRewardText?: string;
  couponRewardText?: string;
  carbonRewardText?: string;
  rewardPoints?: string;
  rewardCoupon?: string | number;
  rewardCarbon?: Carbon;
  /** The reward is a minimum, which grows with the recorded items or the distance. */
  hasPlusSymbol?: boolean;
  actionButtonText?: string;
  discoverRewardCarbon?: boolean | number;
  discoverRewardPoints?: boolean;
  /** Timestamp in milliseconds. */
  startDate?: number | null;
  endDate?: number | null;
  pointsRequired?: number;
  requiredPoint?: number;
  discountRequiredPoints?: number | null;
  stock?: number | null;
  isRedeemableForYou?: boolean;
  isAFCCampaign?: boolean;
  /** For walks: kilometres per week, and the points for them. */
  minDistance?: number;
  maxDistance?: number;
  minDistancePoint?: number;
  overPerDistancePoint?: number;
};

/** The data of a coupon campaign that the redeem sheet needs. */
export type BuyCouponData = {
  campaignID: number;
  enableStoreSelection: boolean;
  title: string;
  /** The price of one coupon. */
  points: number;
  /** The number of coupons that each member may redeem. Null means no limit. */
  limit?: number | null;
  stock?: number | null;
  isDiscountUser?: boolean;
};

/** The button's text for each earning rule. Campaigns of the other rules have no button. */
export const actionTexts: { [Rule in EarningRule]?: TextKey } = {
  [EARNING_RULE_GPS]: 'campaignDetail.checkIn',
  [EARNING_RULE_QR_CODE]: 'campaignDetail.scanQrCode',
  [QR_CODE_RECYCLING_EXTRA_REWARDS]: 'campaignDetail.scanQrCode',
  [EARNING_RULE_WATER_FILLING]: 'campaignDetail.scanQrCode',
  [EARNING_RULE_REFER]: 'campaignDetail.referAFriend',
  [PHOTO_TAKING]: 'campaignDetail.photoTaking',
  [EARNING_RULE_GENERAL_PURCHASE]: 'campaignDetail.greenDining',
  [EARNING_RULE_ACTIVE_TRACKING]: 'stepCampaign.View Progress',
  [BARCODE]: 'campaignDetail.scanBarcode',
};

/** The button's text for a habit, by the rule of the action that it repeats. */
const habitTexts: typeof actionTexts = {
  ...actionTexts,
  [QR_CODE_RECYCLING_EXTRA_REWARDS]: 'campaignDetail.photoTaking',
  [EARNING_RULE_ACTIVE_TRACKING]: undefined,
  [BARCODE]: undefined,
};

export const checkIfStarted = (date: DateInput): boolean => !date || Date.now() >= new Date(date).getTime();

export const getDiscountRequiredPoints = (campaign?: ServerCampaign | null): number | null =>
  (campaign?.is_discount_user ? campaign.discount_required_points : null) ?? null;

/** Whether this is the campaign for railway rides. Only the settings of the rides contain its id. */
export const isRidesCampaign = ({ id }: ServerCampaign, rides?: AFCConfig): boolean =>
  !!rides?.AFCCampaignID && rides.AFCCampaignID === id;

const withPlus = (text: string | number | undefined): string | undefined => (text ? `${text}+` : undefined);

/** Returns "38g", or "38+g" if the reward can grow. */
const carbonText = (grams: number | null | undefined, grows = false): string | undefined => {
  if (!grams || grams < 0) return undefined;
  const { value, unit } = getFormattedCarbon(grams);
  // The unit of a very large saving has its own plus sign.
  return grows ? `${value}+${unit.replace('+', '')}` : `${value}${unit}`;
};

const couponStatus = (campaign: ServerCampaign): ActionButtonStatus => {
  const { is_redeemable_for_you: isForMember, coupon_campaign_type_coupon_stock: stock } = campaign;
  if (!isForMember || !stock) return ACTION_BUTTON_STATUS.DISABLE;
  if (!checkIfStarted(campaign.start_date)) return ACTION_BUTTON_STATUS.UNAVAILABLE;
  return campaign.coupon_campaign_type_required_points ? ACTION_BUTTON_STATUS.NORMAL : ACTION_BUTTON_STATUS.GET;
};

const datesOf = ({ start_date, end_date }: ServerCampaign) => ({
  startDate: convertDateToStamp(start_date),
  endDate: convertDateToStamp(end_date),
});

const statusByStartDate = ({ start_date }: ServerCampaign): ActionButtonStatus =>
  checkIfStarted(start_date) ? ACTION_BUTTON_STATUS.NORMAL : ACTION_BUTTON_STATUS.UNAVAILABLE;

const parseCouponCampaignData = (campaign: ServerCampaign): ActionBarData => ({
  campaignType: CAMPAIGN_TYPE_COUPON,
  pointsRequired: campaign.coupon_campaign_type_required_points ?? 0,
  requiredPoint: campaign.coupon_campaign_type_required_points ?? 0,
  discountRequiredPoints: getDiscountRequiredPoints(campaign),
  stock: campaign.coupon_campaign_type_coupon_stock,
  isRedeemableForYou: campaign.is_redeemable_for_you,
  status: couponStatus(campaign),
  ...datesOf(campaign),
});

const rewardTexts = (rule: ServerEarningRule, points: number | null | undefined): ActionBarData => {
  if (rule.type === EARNING_RULE_ACTIVE_TRACKING) {
    // The rewards for the shortest rewarded distance.
    const coupons = rule.active_tracking_type_coupon_reward_type_quantity_for_reach_minimum_distance;
    return {
      pointRewardText: withPlus(
        locateStringNumber(rule.active_tracking_type_points_reward_type_points_for_reach_minimum_distance),
      ),
      couponRewardText: withPlus(coupons && numberFormatter(coupons)),
      carbonRewardText: carbonText(rule.active_tracking_type_reward_carbon_for_reach_minimum_distance, true),
    };
  }
  const { number_of_coupons: coupons, number_of_carbon: carbon } = rule;
  const pointText = locateStringNumber(points) || undefined;
  if (canEarnMore(rule)) {
    return {
      pointRewardText: withPlus(pointText),
      couponRewardText: coupons == null ? undefined : `${coupons}+`,
      carbonRewardText: carbonText(carbon, true),
    };
  }
  return {
    pointRewardText: pointText,
    couponRewardText: coupons == null ? undefined : `X ${coupons}`,
    carbonRewardText: carbonText(carbon),
  };
};

const canEarnMore = ({ type }: ServerEarningRule): boolean =>
  type === PHOTO_TAKING || type === EARNING_RULE_GENERAL_PURCHASE;

const rewardTypeOf = (hasPoints: boolean, hasCoupons: boolean): ActionBarData['rewardType'] => {
  if (hasPoints) return hasCoupons ? 'MULTI' : 'POINTS';
  return hasCoupons ? 'COUPON' : undefined;
};

const parseEarning = (campaign: ServerCampaign, rule: ServerEarningRule): ActionBarData => {
  const { number_of_coupons: coupons, number_of_carbon: carbon } = rule;
  const points = rule.type === EARNING_RULE_ACTIVATION_CODE ? rule.reward_points : rule.number_of_points;
  const target = rule.habit_type_campaign_to_earn_rewards_type;
  const actionText = rule.type === EARNING_RULE_HABIT ? target && habitTexts[target] : actionTexts[rule.type];
  return {
    campaignType: CAMPAIGN_TYPE_EARNING,
    earningRuleType: rule.type,
    habitTargetEarningType: target,
    habitTargetCampaignID: rule.habit_type_campaign_to_earn_rewards,
    status: statusByStartDate(campaign),
    ...datesOf(campaign),
    ...rewardTexts(rule, points),
    rewardType: rewardTypeOf(points != null, coupons != null),
    rewardPoints: locateStringNumber(points) || undefined,
    rewardCoupon: coupons ? numberFormatter(coupons) : undefined,
    rewardCarbon: carbon ? getFormattedCarbon(carbon) : undefined,
    hasPlusSymbol: canEarnMore(rule) || rule.type === EARNING_RULE_ACTIVE_TRACKING,
    actionButtonText: actionText ? t(actionText) : '',
    discoverRewardCarbon: rule.reward_carbon,
    discoverRewardPoints: rule.reward_point,
    minDistance: rule.active_tracking_type_minimum_distance,
    maxDistance: rule.active_tracking_type_maximum_distance,
    minDistancePoint: rule.active_tracking_type_points_reward_type_points_for_reach_minimum_distance,
    overPerDistancePoint: rule.active_tracking_type_points_reward_type_points_for_over_minimum_distance,
  };
};

/** The server sends the barcode campaign as a plain message without rewards, so they are fixed here. */
const parseBarcode = (campaign: ServerCampaign): ActionBarData => ({
  campaignType: CAMPAIGN_TYPE_EARNING,
  earningRuleType: BARCODE,
  status: statusByStartDate(campaign),
  ...datesOf(campaign),
  rewardType: 'POINTS',
  pointRewardText: '5+',
  carbonRewardText: '4+g',
  rewardPoints: '5',
  rewardCarbon: { value: 4, unit: 'g' },
  hasPlusSymbol: true,
  actionButtonText: t('campaignDetail.scanBarcode'),
  discoverRewardCarbon: 38,
});

export const parseAFCCampaignData = ({ level1Points, level1CarbonSavings }: AFCConfig): ActionBarData => ({
  isAFCCampaign: true,
  pointRewardText: withPlus(locateStringNumber(level1Points)),
  carbonRewardText: carbonText(level1CarbonSavings, true),
  actionButtonText: t('campaignDetail.TramexRide'),
});

/** Cards do not pass `rides`, so they treat the railway rides campaign like any other campaign. */
export const parseActionBarData = (campaign: ServerCampaign, rides?: AFCConfig): ActionBarData => {
  if (rides && isRidesCampaign(campaign, rides)) return parseAFCCampaignData(rides);
  if (campaign.type === CAMPAIGN_TYPE_COUPON) return parseCouponCampaignData(campaign);
  if (campaign.type === CAMPAIGN_TYPE_EARNING) {
    const rule = campaign.earning_campaign_type_earning_rule;
    return rule ? parseEarning(campaign, rule) : {};
  }
  return String(campaign.id) === BARCODE_CAMPAIGN ? parseBarcode(campaign) : { status: ACTION_BUTTON_STATUS.NORMAL };
};

export const getBuyCouponData = (campaign: ServerCampaign): BuyCouponData => {
  const { id: campaignID, coupon_campaign_type_coupon_template: template } = campaign;
  if (!template) return { campaignID, enableStoreSelection: false, title: '', points: 0, limit: 1, stock: 0 };
  return {
    campaignID,
    enableStoreSelection: !!template.should_use_in_store,
    title: translated(template).name ?? template.name ?? '',
    points: getDiscountRequiredPoints(campaign) ?? campaign.coupon_campaign_type_required_points ?? 0,
    limit: campaign.coupon_campaign_type_per_head_limit,
    stock: campaign.coupon_campaign_type_coupon_stock,
    isDiscountUser: campaign.is_discount_user,
  };
};
