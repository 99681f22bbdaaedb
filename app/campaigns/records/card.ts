import {
  getBuyCouponData,
  getDiscountRequiredPoints,
  parseActionBarData,
  type ActionBarData,
  type BuyCouponData,
} from '@/campaigns/records/actionBar';
import type { CampaignType, ServerCampaign } from '@/campaigns/records/campaign';
import { getCampaignLeftDays } from '@/core/dates';
import { readRecords } from '@/core/records';
import { translated } from '@/core/translations';
import { theme } from '@/kit/look/theme';
import { t } from '@/localisation/i18n';

/** The data of a campaign's card. Its texts stay in the language that was selected when it was created. */
export type CampaignCardData = {
  campaignId: number;
  type: CampaignType;
  campaignDescription?: string;
  campaignPhoto?: string;
  leftDays: string | null;
  doubleTagConfig: DoubleTag;
  discountTagConfig?: DiscountTag;
  linkButtonType?: ServerCampaign['link_button_type'];
  adLink?: string | null;
  brandName: string;
  /** The names of the active partners. */
  allBrandsNameDisplay: string;
  requiredPoints?: number | null;
  discountRequiredPoints?: number | null;
  buyCouponData: BuyCouponData;
  participatePeople?: number;
  isDisplaying: boolean;
  valueConfig: ActionBarData;
};

/** Up to two tags. A missing tag has an empty text. */
export type DoubleTag = {
  firstTagWording: string;
  firstTagcolor: string;
  firstTagTextColor: string;
  secondTagWording: string;
  secondTagColor: string;
  secondTagTextColor: string;
};
export type DiscountTag = { tagWording: string; tagColor: string; tagTextColor: string };

type Tagged = Partial<ServerCampaign> | null;

const firstTag = (campaign: Tagged = {}): [wording: string, colour: string] => {
  if (campaign?.is_exclusive) return [t('campaignDetail.onlyForYou'), theme.tagForYou];
  return campaign?.is_featured ? [t('campaignDetail.featured'), theme.tagFeatured] : ['', ''];
};
const secondTag = (campaign: Tagged = {}): [wording: string, colour: string, textColour: string] => {
  if (campaign?.is_sponsored) return [t('campaignDetail.sponsored'), theme.tagSponsored, theme.primaryFontColor];
  if (campaign?.is_supported) return [t('campaignDetail.supported'), theme.tagSupported, theme.secondTagFontColor];
  return ['', '', ''];
};

export const getDoubleTagConfig = (campaign?: Tagged): DoubleTag => {
  const [firstTagWording, firstTagcolor] = firstTag(campaign);
  const [secondTagWording, secondTagColor, secondTagTextColor] = secondTag(campaign);
  return {
    firstTagWording,
    firstTagcolor,
    firstTagTextColor: theme.tagFontColor,
    secondTagWording,
    secondTagColor,
    secondTagTextColor,
  };
};

export const getDiscountTagConfig = (campaign?: Tagged): DiscountTag | undefined =>
  campaign?.is_discount_user
    ? {
        tagWording: t('campaignDetail.discounted'),
        tagColor: theme.tagDiscounted,
        tagTextColor: theme.discountedTagFontColor,
      }
    : undefined;

/** Returns the tags that have a text. */
export const tagsOf = (pair?: Partial<DoubleTag> | null, discount?: DiscountTag | null) =>
  [
    { text: pair?.firstTagWording, background: pair?.firstTagcolor, color: theme.tagFontColor },
    { text: pair?.secondTagWording, background: pair?.secondTagColor, color: pair?.secondTagTextColor },
    { text: discount?.tagWording, background: discount?.tagColor, color: discount?.tagTextColor },
  ].filter(({ text }) => text);

/** The name of a single partner is translated. Several partners are listed with their original names. */
const namesOf = (campaign: ServerCampaign): Pick<CampaignCardData, 'brandName' | 'allBrandsNameDisplay'> => {
  const brands = readRecords(campaign.brands);
  const [many, none] = [t('discoverV2.multipleBrands'), t('discoverV2.Leafora')];
  const singleBrand = brands.length === 1 ? translated(brands[0]) : undefined;
  const active = brands.filter((brand) => !brand.is_forced_inactive);
  const activeNames = active.map(({ name }) => singleBrand?.name ?? name).join(', ');
  return {
    brandName: brands.length > 1 ? many : singleBrand ? (singleBrand.name ?? '') : none,
    allBrandsNameDisplay: active.length > 2 ? many : activeNames || none,
  };
};

/** Ignores a date that is missing or invalid. */
const isShownNow = ({ display_start_date: from, display_end_date: until }: ServerCampaign): boolean => {
  const now = Date.now();
  return !(now < Date.parse(from ?? '')) && !(now > Date.parse(until ?? ''));
};

export function getCampaign(campaign: ServerCampaign): CampaignCardData;
export function getCampaign(campaign?: ServerCampaign | null): Partial<CampaignCardData>;
export function getCampaign(campaign?: ServerCampaign | null): Partial<CampaignCardData> {
  if (!campaign) return {};
  const { name, cover_photo_url } = { ...campaign, ...translated(campaign) };
  return {
    campaignId: campaign.id,
    type: campaign.type,
    campaignDescription: name,
    campaignPhoto: cover_photo_url,
    leftDays: getCampaignLeftDays(campaign.end_date),
    doubleTagConfig: getDoubleTagConfig(campaign),
    discountTagConfig: getDiscountTagConfig(campaign),
    linkButtonType: campaign.link_button_type,
    adLink: campaign.ad_link,
    ...namesOf(campaign),
    requiredPoints: campaign.coupon_campaign_type_required_points,
    discountRequiredPoints: getDiscountRequiredPoints(campaign),
    buyCouponData: getBuyCouponData(campaign),
    participatePeople: campaign.number_of_people_participate,
    isDisplaying: isShownNow(campaign),
    valueConfig: parseActionBarData(campaign),
  };
}

export const assembleCampaign = (campaigns?: readonly ServerCampaign[] | null): CampaignCardData[] =>
  readRecords(campaigns, (campaign) => getCampaign(campaign));
