import { i18n } from '@/localisation/i18n';

// The values that the server uses for campaigns.

export const CAMPAIGN_TYPE_COUPON = 'COUPON_CAMPAIGN';
export const CAMPAIGN_TYPE_EARNING = 'EARNING_CAMPAIGN';
export const CAMPAIGN_TYPE_GENERAL_MESSAGE = 'GENERAL_MESSAGE_CAMPAIGN';
export type CampaignType =
  typeof CAMPAIGN_TYPE_COUPON | typeof CAMPAIGN_TYPE_EARNING | typeof CAMPAIGN_TYPE_GENERAL_MESSAGE;

// Earning rules: what a member has to do for the reward.
export const EARNING_RULE_QR_CODE = 'QR_CODE_SCANNING';
export const EARNING_RULE_GPS = 'GPS_CHECK_IN';
export const EARNING_RULE_REFER = 'MEMBER_REFERRAL';
export const PHOTO_TAKING = 'PHOTO_TAKING';
export const BARCODE = 'BARCODE';
export const QR_CODE_RECYCLING_EXTRA_REWARDS = 'QR_CODE_RECYCLING_EXTRA_REWARDS';
/** The member repeats the action of another campaign. */
export const EARNING_RULE_HABIT = 'HABIT';
export const EARNING_RULE_WATER_FILLING = 'WATER_FILLING';
/** The member takes a photo of the receipt. */
export const EARNING_RULE_GENERAL_PURCHASE = 'GENERAL_PURCHASE';
export const EARNING_RULE_ACTIVE_TRACKING = 'ACTIVE_TRACKING';
// These rules have no button in the app. The server grants their rewards, for example on the member's birthday.
export const EARNING_RULE_NEW_MEMBER = 'NEW_MEMBER';
export const EARNING_RULE_BIRTHDAY = 'BIRTHDAY';
export const EARNING_RULE_FIR_TRY = 'FIRST_TRY';
export const EARNING_RULE_CARBON_IMPROVE = 'CARBON_IMPROVE';
export const EARNING_RULE_ACTIVATION_CODE = 'ACTIVATION_CODE';
export type EarningRule =
  | typeof EARNING_RULE_QR_CODE
  | typeof EARNING_RULE_GPS
  | typeof EARNING_RULE_REFER
  | typeof PHOTO_TAKING
  | typeof BARCODE
  | typeof QR_CODE_RECYCLING_EXTRA_REWARDS
  | typeof EARNING_RULE_HABIT
  | typeof EARNING_RULE_WATER_FILLING
  | typeof EARNING_RULE_GENERAL_PURCHASE
  | typeof EARNING_RULE_ACTIVE_TRACKING
  | typeof EARNING_RULE_NEW_MEMBER
  | typeof EARNING_RULE_BIRTHDAY
  | typeof EARNING_RULE_FIR_TRY
  | typeof EARNING_RULE_CARBON_IMPROVE
  | typeof EARNING_RULE_ACTIVATION_CODE;

// The actions that missions count. Three of the earning rules have a second name here.
export const QR_CODE_SCANNING = EARNING_RULE_QR_CODE;
export const MEMBER_REFERRAL = EARNING_RULE_REFER;
export const ACTIVE_TRACKING = EARNING_RULE_ACTIVE_TRACKING;
export const GREEN_CAFE = 'GREEN_CAFE';
export const GREEN_SHOPS = 'GREEN_SHOPS';
export const GREEN_DINING = 'GREEN_DINING';
export const GENERAL = 'GENERAL';
export const NEW_BARCODE = 'NEW_BARCODE';

export const REWARD_CAMPAIGN_CATEGORY = 'REWARD_CAMPAIGN';
export const EARNING_CAMPAIGN_CATEGORY = 'EARNING_CAMPAIGN';
export const BOTH_CAMPAIGN_CATEGORY = 'BOTH';

/** The pages of stores and brands list only the earning campaigns with these rules. */
export const CAMPAIGN_DISPLAY_TYPE: readonly (EarningRule | undefined)[] = [
  PHOTO_TAKING,
  EARNING_RULE_WATER_FILLING,
  EARNING_RULE_GENERAL_PURCHASE,
  EARNING_RULE_QR_CODE,
];

/** Whether a press on a campaign's card opens its link directly or its detail page. */
export const CAMPAIGN_LINK_BUTTON_TYPE = { directly: 'DIRECTLY', detailPage: 'DETAIL_PAGE' } as const;

type Translation<Texts> = Partial<Texts> & { id?: number; language: string };
type Translated<Texts> = Partial<Texts> & { translations?: Translation<Texts>[] | null };

export type ServerEarningRule = {
  type: EarningRule;
  // Null means that the campaign does not offer this kind of reward. 0 still counts as offered.
  number_of_points?: number | null;
  number_of_coupons?: number | null;
  /** In grams. */
  number_of_carbon?: number | null;
  /** The points of an activation code, which has no `number_of_points`. */
  reward_points?: number | null;
  reward_point?: boolean;
  reward_carbon?: boolean;
  habit_type_campaign_to_earn_rewards?: number;
  habit_type_campaign_to_earn_rewards_type?: EarningRule;
  // For walks. Distances are in kilometres per week.
  active_tracking_type_minimum_distance?: number;
  active_tracking_type_maximum_distance?: number;
  active_tracking_type_points_reward_type_points_for_reach_minimum_distance?: number;
  active_tracking_type_points_reward_type_points_for_over_minimum_distance?: number;
  active_tracking_type_coupon_reward_type_quantity_for_reach_minimum_distance?: number;
  active_tracking_type_reward_carbon_for_reach_minimum_distance?: number;
  photo_taking_type_per_head_per_day_total_quantity_limit?: number;
};

export type ServerBrand = Translated<{ name: string; description: string }> & {
  id: number;
  icon_url?: string | null;
  is_forced_inactive?: boolean;
};

type Texts = {
  name: string;
  cover_photo_url: string;
  photos_url: string[];
  /** Tags, separated by commas. */
  campaign_tag: string;
  // In markdown.
  short_description: string;
  detail_section_title: string;
  detail_section_content: string;
  instruction_section_title: string;
  instruction_section_content: string;
};

/** A campaign as the server sends it. */
export type ServerCampaign = Translated<Texts> & {
  id: number;
  type: CampaignType;
  start_date?: string | null;
  end_date?: string | null;
  display_start_date?: string | null;
  display_end_date?: string | null;
  is_exclusive?: boolean;
  is_featured?: boolean;
  is_sponsored?: boolean;
  is_supported?: boolean;
  is_discount_user?: boolean;
  discount_required_points?: number | null;
  link_button_type?: 'DIRECTLY' | 'DETAIL_PAGE';
  ad_link?: string | null;
  number_of_people_participate?: number;
  /** The member's progress in a habit, from 0 to 1. */
  progress_of_people_participate?: number;
  location_check_enabled?: boolean;
  location?: Translated<{ name: string }> | null;
  brands?: ServerBrand[] | null;
  earning_campaign_type_earning_rule?: ServerEarningRule | null;
  is_redeemable_for_you?: boolean;
  coupon_campaign_type_required_points?: number | null;
  coupon_campaign_type_coupon_stock?: number | null;
  coupon_campaign_type_per_head_limit?: number | null;
  coupon_campaign_type_should_show_coupon_stock?: boolean;
  coupon?: { title?: string } | null;
  coupon_campaign_type_coupon_template?:
    (Translated<{ name: string }> & { should_use_in_store?: boolean; applicable_stores?: number[] }) | null;
};

/** A category of campaigns. Each is a tab on the rewards page, on the page of earning campaigns, or on both. */
export type CampaignCategory = {
  id: number;
  name: string;
  display_priority: number;
  is_active?: boolean;
  translations?: { language: string; name?: string }[];
};

/** The name of the campaign's location in the member's language. */
export const placeName = ({ location }: Pick<ServerCampaign, 'location'>): string =>
  (i18n.locale !== 'en' && location?.translations?.[0]?.name) || location?.name || '';
