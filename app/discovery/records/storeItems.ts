import {
  CAMPAIGN_DISPLAY_TYPE,
  CAMPAIGN_TYPE_EARNING,
  CAMPAIGN_TYPE_GENERAL_MESSAGE,
  type ServerCampaign,
} from '@/campaigns/records/campaign';
import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getDisplayDistance } from '@/core/numbers';
import { readRecords } from '@/core/records';
import { translated, type Translatable } from '@/core/translations';
import { getInstructionSubCategories, type SubcategoryOption } from '@/discovery/records/materials';
import {
  activityWithId,
  BrandActivityTypeList,
  type Activity,
  type BrandActivityType,
  type Subcategory,
} from '@/discovery/records/stores';
import { t } from '@/localisation/i18n';

type Maybe<T> = { [Field in keyof T]?: T[Field] | null };

export type ServerBrand = Translatable & { id: number } & Maybe<{
    name: string;
    description: string;
    icon_url: string;
    cover_photo_url: string;
    brand_page_link: string;
    /** Tags, separated by commas. */
    brand_tag: string;
    activity_type: string[];
  }>;

type ServerSubcategory = Translatable & { id: number; name?: string; category?: number; display_priority?: number };

export type ServerStore = Translatable & {
  id: number;
  longitude: number | string;
  latitude: number | string;
} & Maybe<{
    name: string;
    address: string;
    description: string;
    photo_url: string;
    use_default_photo: boolean;
    is_available: boolean;
    is_public: boolean;
    /** In kilometres: `user_distance` from the member, `distance` from the centre of the map. */
    user_distance: number;
    distance: number;
    /** Only ids in a list of stores, full records in the response for one store. */
    subcategories: (number | ServerSubcategory)[];
    brand: ServerBrand;
    campaigns: ServerCampaign[];
    phone_number_country_code: string;
    phone_number_subscriber_number: string;
    email_address: string;
  }>;

export type DiscoverBrand = {
  id: number;
  name?: string | null;
  /** In markdown. */
  description?: string | null;
  image?: string | null;
  activityType: BrandActivityType[];
  pageLink?: string | null;
  tag: string[];
  coverPhoto?: string | null;
};

export const getBrandItem = (record: ServerBrand): DiscoverBrand => {
  const { name, description, brand_tag: tags } = translated(record);
  return {
    id: record.id,
    name,
    description,
    image: record.icon_url,
    activityType: BrandActivityTypeList.filter((type) => record.activity_type?.includes(type)),
    pageLink: record.brand_page_link,
    tag: tags ? tags.split(',') : [],
    coverPhoto: record.cover_photo_url,
  };
};

export const assembleBrandList = (records?: readonly ServerBrand[] | null): DiscoverBrand[] =>
  readRecords(records, getBrandItem);

/**
 * Whether a store's or partner's page shows the campaign: a message, or an earning rule for something done there.
 * Referrals, for example, are left out.
 */
export const isEarnedAtPartners = ({ type, isDisplaying, valueConfig }: CampaignCardData): boolean =>
  isDisplaying &&
  (type === CAMPAIGN_TYPE_GENERAL_MESSAGE ||
    (type === CAMPAIGN_TYPE_EARNING && CAMPAIGN_DISPLAY_TYPE.includes(valueConfig.earningRuleType)));

export const getSubcategories = (records?: ServerStore['subcategories']): Subcategory[] =>
  (records ?? []).map((record) => {
    if (typeof record === 'number') return { id: record };
    const { name, category } = { ...record, ...translated(record) };
    return { id: record.id, name, category, categoryId: category, displaypriority: record.display_priority };
  });

/** A store or collection point, as the map, the lists and its own page show it. */
export type StoreItem = {
  id: number;
  name?: string | null;
  address?: string | null;
  /** In markdown. */
  description?: string | null;
  icon?: string | null;
  useDefaultPhoto?: boolean | null;
  isAvailable?: boolean | null;
  isPublic?: boolean | null;
  latitude: number;
  longitude: number;
  /** With its unit, such as "235m". */
  displayDistance?: string;
  subcategories: Subcategory[];
  subcategoriesDisplay: SubcategoryOption[];
  activityTypeDisplay: Activity[];
  /** -1 if the store belongs to no brand. */
  storeBrandID: number;
  displayCampaigns: CampaignCardData[];
  showRewardText: string;
  showPointsRewardIcon: boolean;
  showCarbonRewardIcon: boolean;
  discoverRewardPoints: boolean;
  discoverRewardCarbon: boolean;
  subscriberNumber?: string | null;
  phoneNumberCountryCode?: string | null;
  emailAddress?: string | null;
};

const rewardText = (hasPoints: boolean, hasCarbon: boolean): string => {
  if (hasPoints) return t(hasCarbon ? 'discover.discover_earn_both' : 'discover.discover_earn_lf_points');
  return hasCarbon ? t('discover.discover_earn_carbon_savings') : '';
};

export const getOneStore = (record: ServerStore): StoreItem => {
  const { name, address, description, campaigns, subcategories: offered } = translated(record);
  const subcategories = getSubcategories(offered);
  const displayCampaigns = assembleCampaign(campaigns).filter(isEarnedAtPartners);
  const someEarns = (field: keyof CampaignCardData['valueConfig']) =>
    displayCampaigns.some(({ valueConfig }) => !!valueConfig[field]);
  const [showPointsRewardIcon, showCarbonRewardIcon] = [someEarns('pointRewardText'), someEarns('carbonRewardText')];
  return {
    id: record.id,
    name,
    address,
    description,
    icon: record.photo_url,
    useDefaultPhoto: record.use_default_photo,
    isAvailable: record.is_available,
    isPublic: record.is_public,
    latitude: Number(record.latitude),
    longitude: Number(record.longitude),
    displayDistance: getDisplayDistance(record.user_distance || record.distance),
    subcategories,
    subcategoriesDisplay: getInstructionSubCategories(subcategories),
    activityTypeDisplay: (offered ?? []).flatMap((id) => activityWithId(id) ?? []),
    storeBrandID: record.brand?.id || -1,
    displayCampaigns,
    showRewardText: rewardText(showPointsRewardIcon, showCarbonRewardIcon),
    showPointsRewardIcon,
    showCarbonRewardIcon,
    discoverRewardPoints: someEarns('discoverRewardPoints'),
    discoverRewardCarbon: someEarns('discoverRewardCarbon'),
    subscriberNumber: record.phone_number_subscriber_number,
    phoneNumberCountryCode: record.phone_number_country_code,
    emailAddress: record.email_address,
  };
};

export const assembleMapStores = (records?: readonly ServerStore[] | null): StoreItem[] =>
  readRecords(records, getOneStore);
