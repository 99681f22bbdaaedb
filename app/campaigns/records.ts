/** What a campaign's QR code or link carries, as the server wants it back: every field but these two is text. */
export type QrCodePayload = {
  campaignID: number;
  item_amount_map?: { name: string; amount: string }[];
  zidCode?: string;
  revorirCode?: string;
  vuzCode?: string;
  machine_id?: string;
  water_volume?: string;
  qr_code?: string;
  amount?: string;
  order_id?: string;
  random?: string;
  ts?: string;
  sign?: string;
  store?: string;
  items?: string;
  amounts?: string;
};

/** What the redeem sheet needs to know of a coupon campaign. */
export type BuyCouponData = {
  campaignID: number;
  enableStoreSelection: boolean;
  title: string;
  /** For one coupon. */
  points: number;
  /** Coupons that a member may redeem; null for any number. */
  limit?: number | null;
  stock?: number;
  isDiscountUser?: boolean;
};

export type CampaignType = 'COUPON_CAMPAIGN' | 'EARNING_CAMPAIGN' | 'GENERAL_MESSAGE_CAMPAIGN';

/** What a member earns or pays, in texts and figures, and the state of the button below it. */
export type ActionBarData = {
  campaignType?: CampaignType;
  earningRuleType?: string;
  habitTargetEarningType?: string;
  habitTargetCampaignID?: number;
  rewardType?: 'COUPON' | 'POINTS' | 'MULTI';
  status?: number;
  pointRewardText?: string;
  couponRewardText?: string;
  carbonRewardText?: string;
  rewardPoints?: string;
  rewardCoupon?: string | number;
  rewardCarbon?: { value: string | number; unit: string };
  hasPlusSymbol?: boolean;
  actionButtonText?: string;
  discoverRewardCarbon?: unknown;
  discoverRewardPoints?: unknown;
  /** Milliseconds. */
  startDate?: number;
  endDate?: number;
  pointsRequired?: number;
  requiredPoint?: number;
  discountRequiredPoints?: number | null;
  stock?: number;
  isRedeemableForYou?: boolean;
  isAFCCampaign?: boolean;
  /** Kilometres a week, and the points for them. */
  minDistance?: number;
  maxDistance?: number;
  minDistancePoint?: number;
  overPerDistancePoint?: number;
};

/** A campaign as cards and lists show it. */
export type CampaignCardData = {
  campaignId: number;
  type: CampaignType;
  campaignDescription?: string;
  campaignPhoto?: string;
  leftDays?: string;
  doubleTagConfig: {
    firstTagWording: string;
    firstTagcolor: string;
    firstTagTextColor: string;
    secondTagWording: string;
    secondTagColor: string;
    secondTagTextColor: string;
  };
  discountTagConfig?: { tagWording: string; tagColor: string; tagTextColor: string };
  linkButtonType?: 'DIRECTLY' | 'DETAIL_PAGE';
  adLink?: string;
  brandName: string;
  allBrandsNameDisplay: string;
  requiredPoints?: number;
  discountRequiredPoints?: number | null;
  buyCouponData: BuyCouponData;
  participatePeople?: number;
  isDisplaying: boolean;
  valueConfig: ActionBarData;
};

/** A group of campaigns on the server; each is a tab of the rewards or of the earning campaigns. */
export type CampaignCategory = {
  id: number;
  name: string;
  display_priority: number;
  is_active?: boolean;
  translations?: { language: string; name?: string }[];
};

/** What a participation brought; carbon in grams. */
export type Rewards = { points?: number; carbon?: number; coupons?: number };
