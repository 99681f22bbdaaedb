import { buildValues } from '@/platform/build';

// The values that differ between deployments, as each build supplies them (see `app.config.ts`). A missing value is no
// error: a text is then empty, a switch is off, and an id is undefined.

const text = (name: string, fallback = ''): string => buildValues[name] || fallback;
const isOn = (name: string): boolean => buildValues[name] === 'true';
const id = (name: string): number | undefined => {
  const number = parseInt(buildValues[name] ?? '', 10);
  return Number.isNaN(number) ? undefined : number;
};

export const CMS_DOMAIN = text('CMS_DOMAIN');
export const AUTH_SIGN_DOMAIN = text('AUTH_SIGN_DOMAIN');
export const MAINTENANCE_CONFIG_DOMAIN = text('MAINTENANCE_CONFIG_DOMAIN');
export const WEB_DOMAIN = text('WEB_DOMAIN');
export const BUCKET_URL = text('BUCKET_URL');

export const SHARE_URL_SCHEMA = text('SHARE_URL_SCHEMA');
export const MESSAGE_LINK = text('MESSAGE_LINK', 'leafora');
export const OPEN_IN_APP_HOST = text('OPEN_IN_APP_HOST');

export const INITIAL_SCREEN = text('INITIAL_SCREEN', 'IndexPage');

export const USE_MAINTENCE_CONFIG = isOn('USE_MAINTENCE_CONFIG');
export const USING_FAKE_API = isOn('USING_FAKE_API');

export const ERROR_REPORTER_ADDRESS = text('ERROR_REPORTER_ADDRESS');

/** The address of the map's style. If it is empty, the map uses the style of the programme's own server. */
export const MAP_STYLE_ADDRESS = text('MAP_STYLE_ADDRESS');

// Credentials. Never log or show them.
export const MAP_ACCESS_TOKEN = text('MAP_ACCESS_TOKEN');
export const CLIENT_SECRET = text('CLIENT_SECRET');

// Brands whose stores have their own pin on the map.
export const GREENCOMMUNITY = id('GREENCOMMUNITY');
export const URBANSJPRING = id('URBANSJPRING');
export const TRAMEX = id('TRAMEX');
export const MILMILL = id('MILMILL');
export const DRIKING = id('DRIKING');
export const VITASOY = id('VITASOY');
export const VITASOYX = id('VITASOYX');
export const VEGWAREX = id('VEGWAREX');

// Activities. Those that are missing here have the same id in all deployments.
export const GREEN_SHOPPING_CATEGORY_ID = id('GREEN_SHOPPING_CATEGORY_ID');
export const PLANT_MILK_CATEGORY_ID = id('PLANT_MILK_CATEGORY_ID');

// Store categories.
export const FOOD_AND_BEVERAGE = id('FOOD_AND_BEVERAGE');
export const GROCERISES_AND_HOUSEHOLD = id('GROCERISES_AND_HOUSEHOLD');
export const FASHION_AND_APPAREL = id('FASHION_AND_APPAREL');
export const BEAUTY_AND_PERSONAL_CARE = id('BEAUTY_AND_PERSONAL_CARE');

// Recycling materials. Those that are missing here have the same id in all deployments.
export const FLUORESCENT = id('FLUORESCENT');
export const PLASTIC_BAG = id('PLASTIC_BAG');
export const CARBON_BOX = id('CARBON_BOX');
export const FOOD_WASTE = id('FOOD_WASTE');
export const BEAUTY = id('BEAUTY');

// Campaigns whose detail pages list the partners that a guide shows.
export const BARCODE_SCANNING_PARTNERS = id('BARCODE_SCANNING_PARTNERS');
export const GREEN_DINING_OCL_MERCHANTS = id('GREEN_DINING_OCL_MERCHANTS');
export const GREEN_DINING_RECEIPT_MERCHANTS = id('GREEN_DINING_RECEIPT_MERCHANTS');
export const GREEN_SHOPPING_OCL_MERCHANTS = id('GREEN_SHOPPING_OCL_MERCHANTS');
export const GREEN_SHOPPING_RECEIPT_MERCHANTS = id('GREEN_SHOPPING_RECEIPT_MERCHANTS');
export const PLANT_MILK_OCL_MERCHANTS = id('PLANT_MILK_OCL_MERCHANTS');
export const PLANT_MILK_RECEIPT_MERCHANTS = id('PLANT_MILK_RECEIPT_MERCHANTS');

// Campaigns linked to the level and group missions.
export const MISSION_RECYCLING_CAMPAIGN = id('MISSION_RECYCLING_CAMPAIGN');
export const MISSION_GREEN_DINING_CAMPAIGN = id('MISSION_GREEN_DINING_CAMPAIGN');
export const MISSION_GREEN_SHOPPING_CAMPAIGN = id('MISSION_GREEN_SHOPPING_CAMPAIGN');
export const MISSION_PLANT_MILK_CAMPAIGN = id('MISSION_PLANT_MILK_CAMPAIGN');
export const MISSION_GENERAL_CAMPAIGN = id('MISSION_GENERAL_CAMPAIGN');
export const MISSION_QR_CODE_CAMPAIGN = id('MISSION_QR_CODE_CAMPAIGN');
export const MISSION_TRACKING_CAMPAIGN = id('MISSION_TRACKING_CAMPAIGN');
export const MISSION_REFERRAL_CAMPAIGN = id('MISSION_REFERRAL_CAMPAIGN');
export const GROUP_MISSION_RECYCLING_CAMPAIGN = id('GROUP_MISSION_RECYCLING_CAMPAIGN');
export const GROUP_MISSION_GREEN_DINING_CAMPAIGN = id('GROUP_MISSION_GREEN_DINING_CAMPAIGN');
export const GROUP_MISSION_GREEN_SHOPPING_CAMPAIGN = id('GROUP_MISSION_GREEN_SHOPPING_CAMPAIGN');
export const GROUP_MISSION_PLANT_MILK_CAMPAIGN = id('GROUP_MISSION_PLANT_MILK_CAMPAIGN');
export const GROUP_MISSION_GENERAL_CAMPAIGN = id('GROUP_MISSION_GENERAL_CAMPAIGN');
export const GROUP_MISSION_QR_CODE_CAMPAIGN = id('GROUP_MISSION_QR_CODE_CAMPAIGN');
export const GROUP_MISSION_TRACKING_CAMPAIGN = id('GROUP_MISSION_TRACKING_CAMPAIGN');
export const GROUP_MISSION_REFERRAL_CAMPAIGN = id('GROUP_MISSION_REFERRAL_CAMPAIGN');

// Other campaigns.
export const PHOTO_TAKING_CAMPAIGN = id('PHOTO_TAKING_CAMPAIGN');
export const BARCODE_CAMPAIGN = text('BARCODE_CAMPAIGN');
export const OCTOPUS_KNOW_MORE_CAMPAIGN = id('OCTOPUS_KNOW_MORE_CAMPAIGN');
export const RETIRED_FEATURE_CAMPAIGN = id('RETIRED_FEATURE_CAMPAIGN');
export const ZID_QRCODE_CAMPAIGN = id('ZID_QRCODE_CAMPAIGN');
export const REVORIR_QRCODE_CAMPAIGN = id('REVORIR_QRCODE_CAMPAIGN');
export const VUZ_QRCODE_CAMPAIGN = id('VUZ_QRCODE_CAMPAIGN');

// Communities of the universities.
export const CITY_UNIVERSITY = id('CITY_UNIVERSITY');
export const BAPTIST_UNIVERSITY = id('BAPTIST_UNIVERSITY');
export const LINGNAN_UNIVERSITY = id('LINGNAN_UNIVERSITY');
export const CHINESE_UNIVERSITY_OF_HONG_KONG = id('CHINESE_UNIVERSITY_OF_HONG_KONG');
export const THE_UNIVERSITY_OF_HONG_KONG = id('THE_UNIVERSITY_OF_HONG_KONG');
export const THE_HONG_KONG_UNIVERSITY_OF_SCIENCE_AND_TECHNOLOGY = id(
  'THE_HONG_KONG_UNIVERSITY_OF_SCIENCE_AND_TECHNOLOGY',
);
export const HONG_KONG_POLYTECHNIC_UNIVERSITY = id('HONG_KONG_POLYTECHNIC_UNIVERSITY');
export const EDUCATION_UNIVERSITY_OF_HONG_KONG = id('EDUCATION_UNIVERSITY_OF_HONG_KONG');

// The campaign co-organised with a drink brand.
export const BRISEL_CAMPAIGN = text('BRISEL_CAMPAIGN');
export const BRISEL_PHASE_ONE = text('BRISEL_PHASE_ONE');
export const BRISEL_PHASE_TWO = text('BRISEL_PHASE_TWO');
export const BRISEL_PHASE_WRAP_START = text('BRISEL_PHASE_WRAP_START');
export const BRISEL_PHASE_WRAP_END = text('BRISEL_PHASE_WRAP_END');
export const BRISEL_PHASE_END = text('BRISEL_PHASE_END');
export const BRISEL_PHASE_ONE_DEEPLINK = text('BRISEL_PHASE_ONE_DEEPLINK');
export const BRISEL_PHASE_TWO_DEEPLINK = text('BRISEL_PHASE_TWO_DEEPLINK');
export const BRISEL_VIDEO = text('BRISEL_VIDEO');

// Pages in the app stores.
export const APPLE_STORE_URL = text('APPLE_STORE_URL');
export const GOOGLE_STORE_URL = `https://play.google.com/store/apps/details?id=${text('ANDROID_PACKAGE')}`;
export const TRAMEX_MOBILE_APPLE_URL = text('TRAMEX_MOBILE_APPLE_URL');
export const TRAMEX_MOBILE_GOOGLE_URL = text('TRAMEX_MOBILE_GOOGLE_URL');

// The programme's customer support and social media.
export const CUSTOMER_SUPPORT_EMAIL = text('CUSTOMER_SUPPORT_EMAIL');
export const FAQ_LINK = text('FAQ_LINK');
export const FACEBOOK_ID = id('FACEBOOK_ID');
export const FB_LINK = text('FB_LINK');
export const IG_LINK = text('IG_LINK');
export const LI_LINK = text('LI_LINK');
export const YT_LINK = text('YT_LINK');

// Contact details of partners, for the texts of all languages.
export const ZID_PHONE = text('ZID_PHONE');
export const ZID_EMAIL = text('ZID_EMAIL');
export const VUZ_EMAIL = text('VUZ_EMAIL');
export const KOLV_PLUS_HOTLINE = text('KOLV_PLUS_HOTLINE');
export const KOLV_PLUS_TERMS = text('KOLV_PLUS_TERMS');

// The "O2O" mode no longer exists. It stays off, even if an older version of the app has stored that it is on.
export const getIsO2O = (): boolean => false;
export const setIsO2O = (_isO2O: boolean): void => undefined;
