import {
  getDiscountRequiredPoints,
  isRidesCampaign,
  type ActionBarData,
  type AFCConfig,
} from '@/campaigns/records/actionBar';
import {
  CAMPAIGN_TYPE_COUPON,
  CAMPAIGN_TYPE_EARNING,
  CAMPAIGN_TYPE_GENERAL_MESSAGE,
  EARNING_RULE_HABIT,
  type ServerBrand,
  type ServerCampaign,
} from '@/campaigns/records/campaign';
import { getDiscountTagConfig, getDoubleTagConfig } from '@/campaigns/records/card';
import { getCampaignDetailEndDate, getCurrentDateFormatted } from '@/core/dates';
import { readRecords } from '@/core/records';
import { translated } from '@/core/translations';
import { t } from '@/localisation/i18n';

export type BrandBlock = {
  shown: boolean;
  iconUrl: string | null;
  name?: string;
  description?: string | null;
  allBrands: { id: number; name?: string; description?: string; icon?: string | null }[];
};

/** The active partners. `name`, `description` and `iconUrl` are those of the last one. */
export const getBrand = (brands?: ServerBrand[] | null): BrandBlock => {
  const allBrands = readRecords(
    brands?.filter((brand) => !brand.is_forced_inactive),
    (brand) => {
      const { name, description } = translated(brand);
      return { id: brand.id, name, description, icon: brand.icon_url };
    },
  );
  const last = allBrands.at(-1);
  if (!last) return { shown: false, iconUrl: null, name: '', description: null, allBrands };
  return { shown: !!last.icon, iconUrl: last.icon ?? null, name: last.name, description: last.description, allBrands };
};

const instructionsTitle = ({ type }: ServerCampaign): string | null => {
  if (type === CAMPAIGN_TYPE_COUPON) return t('campaignDetail.howToUse');
  return type === CAMPAIGN_TYPE_EARNING ? t('campaignDetail.howToEarn') : null;
};

type Context = {
  rides?: AFCConfig;
  actionBar?: ActionBarData;
  /** The time of the stock figure. Defaults to now. */
  lastUpdateTime?: string;
};

/** Creates the data of the detail screen, with one object for each section. */
export const parseCampaignDetail = (
  campaign: ServerCampaign,
  { rides, actionBar = {}, lastUpdateTime = getCurrentDateFormatted() }: Context = {},
) => {
  const texts = translated(campaign);
  const isAFCCampaign = isRidesCampaign(campaign, rides);
  const isCoupon = campaign.type === CAMPAIGN_TYPE_COUPON;
  const endDate = getCampaignDetailEndDate(campaign.end_date, isCoupon);
  const [description, instructions] = [texts.detail_section_content, texts.instruction_section_content];
  return {
    campaignType: campaign.type,
    isAFCCampaign,
    images: {
      images: texts.photos_url ?? [],
      showProgress: campaign.earning_campaign_type_earning_rule?.type === EARNING_RULE_HABIT,
      habitProgress: campaign.progress_of_people_participate,
    },
    basic: {
      hideEndDateForce: isAFCCampaign,
      endDate,
      isFeatured: campaign.is_featured,
      isOnlyForYou: campaign.is_exclusive,
      isSponsored: campaign.is_sponsored,
      isSupported: campaign.is_supported,
      doubleTagConfig: getDoubleTagConfig(campaign),
      discountTagConfig: getDiscountTagConfig(campaign),
      name: texts.name,
      tag: texts.campaign_tag ? texts.campaign_tag.split(',') : [],
      brand: getBrand(campaign.brands),
      summary: texts.short_description,
    },
    description: {
      shown: !!description,
      title: texts.detail_section_title || t('campaignDetail.details'),
      content: description,
      showTopDiver: !!description && !!instructions,
      mdTestID: 'campaign_detail',
    },
    instructions: {
      shown: !!instructions,
      title: texts.instruction_section_title || instructionsTitle(campaign),
      content: instructions,
      showBottomDivder: false,
      mdTestID: 'campaign_instruction',
    },
    coupon: {
      isCoupon,
      requiredPoints: campaign.coupon_campaign_type_required_points,
      leftStock: campaign.coupon_campaign_type_coupon_stock,
      showStock: campaign.coupon_campaign_type_should_show_coupon_stock,
      lastUpdateTime,
      stores: campaign.coupon_campaign_type_coupon_template?.applicable_stores ?? [],
      title: campaign.coupon?.title,
      discountRequiredPoints: getDiscountRequiredPoints(campaign),
      smallSize: false,
    },
    earning: {
      isEarning: campaign.type === CAMPAIGN_TYPE_EARNING || isAFCCampaign,
      carbonRewardText: actionBar.carbonRewardText,
      joined: campaign.number_of_people_participate,
      endDate,
    },
    adLink: {
      campaignId: campaign.id,
      adLink: campaign.ad_link,
      linkButtonType: campaign.link_button_type,
      /** Pins the link to the bottom of the page, if there is no action bar. */
      isPinned: campaign.type === CAMPAIGN_TYPE_GENERAL_MESSAGE && !actionBar.actionButtonText,
    },
  };
};
export type CampaignDetailData = ReturnType<typeof parseCampaignDetail>;
