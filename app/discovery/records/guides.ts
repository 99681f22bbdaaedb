import {
  BARCODE_SCANNING_PARTNERS,
  GREEN_DINING_OCL_MERCHANTS,
  GREEN_DINING_RECEIPT_MERCHANTS,
  GREEN_SHOPPING_OCL_MERCHANTS,
  GREEN_SHOPPING_RECEIPT_MERCHANTS,
  PLANT_MILK_OCL_MERCHANTS,
  PLANT_MILK_RECEIPT_MERCHANTS,
} from '@/core/configuration';
import { readRecords } from '@/core/records';
import { translated, type Translatable } from '@/core/translations';
import { DARK_CYAN_5, SKY_5, TEAL_5, YELLOW_LIGHT } from '@/kit/look/colours';
import type { TextKey } from '@/localisation/i18n';

export type GuideType = 'photo_taking' | 'barcode' | 'green_dining' | 'plant_milk' | 'green_shopping';

/** One tab of a scan guide. `backgroundColor` is the background of its partners. */
export type GuideTab = { type: GuideType; name: TextKey; partnerTitle?: TextKey; backgroundColor?: string };

export const RECYCLING_GUIDE_TYPE: GuideTab[] = [
  { type: 'photo_taking', name: 'scan_guide_take_photo_type' },
  {
    type: 'barcode',
    name: 'scan_guide_scan_barcode',
    partnerTitle: 'partners_for_barcode',
    backgroundColor: YELLOW_LIGHT,
  },
];
export const RECEIPT_GUIDE_TYPE: GuideTab[] = [
  {
    type: 'green_dining',
    name: 'scan_green_dining',
    partnerTitle: 'partners_for_green_dining',
    backgroundColor: TEAL_5,
  },
  {
    type: 'green_shopping',
    name: 'scan_green_shopping',
    partnerTitle: 'partners_for_green_shopping',
    backgroundColor: SKY_5,
  },
  {
    type: 'plant_milk',
    name: 'scan_plant_milk',
    partnerTitle: 'partners_for_plant_milk',
    backgroundColor: DARK_CYAN_5,
  },
];

type PartnerType = 'receiptPartner' | 'oclPartner';
/** The tabs of a receipt guide's partners. */
export const PARTNER_TYPE: { id: number; type: PartnerType; name: TextKey }[] = [
  { id: 0, type: 'receiptPartner', name: 'receipt_merchants' },
];

/** The campaigns that list all partners of a guide. */
export const PARTNER_CAMPAIGN: Record<GuideType, { [Partner in PartnerType | 'partner']?: number }> = {
  barcode: { partner: BARCODE_SCANNING_PARTNERS },
  photo_taking: {},
  green_dining: { oclPartner: GREEN_DINING_OCL_MERCHANTS, receiptPartner: GREEN_DINING_RECEIPT_MERCHANTS },
  green_shopping: { oclPartner: GREEN_SHOPPING_OCL_MERCHANTS, receiptPartner: GREEN_SHOPPING_RECEIPT_MERCHANTS },
  plant_milk: { oclPartner: PLANT_MILK_OCL_MERCHANTS, receiptPartner: PLANT_MILK_RECEIPT_MERCHANTS },
};

/** `index` is the tab that is open at first. */
export type GuideContent = { type: GuideType; index: number; name: TextKey; image: number };

export const BarcodeGuideContent: GuideContent = {
  type: 'barcode',
  index: 1,
  name: 'scan_recycling',
  image: require('@assets/images/discoverV2/storeRecycling.png'),
};
export const PhotoTakingGuideContent: GuideContent = {
  type: 'photo_taking',
  index: 0,
  name: 'scan_recycling',
  image: require('@assets/images/discoverV2/storeRecycling.png'),
};
export const GreenDiningGuideContent: GuideContent = {
  type: 'green_dining',
  index: 0,
  name: 'scan_green_dining',
  image: require('@assets/images/discoverV2/storeGreenDining.png'),
};
export const PlantMilkGuideContent: GuideContent = {
  type: 'plant_milk',
  index: 2,
  name: 'scan_plant_milk',
  image: require('@assets/images/discoverV2/storePlantMilk.png'),
};
export const GreenShoppingGuideContent: GuideContent = {
  type: 'green_shopping',
  index: 1,
  name: 'scan_green_shopping',
  image: require('@assets/images/discoverV2/storeGreenShopping.png'),
};

/** The sections of the page that lists all guides, in this order. */
export const GUIDE_PREVIEW_TYPE: Record<
  'barcode' | 'photo_taking' | 'green_dining',
  { title: TextKey; image: number; content: GuideContent[] }
> = {
  barcode: {
    title: 'scan_barcode_button',
    image: require('@assets/images/scanner/scan_barcode_green.png'),
    content: [BarcodeGuideContent],
  },
  photo_taking: {
    title: 'scan_guide_title_take_photo',
    image: require('@assets/images/scanner/take_photo_green.png'),
    content: [PhotoTakingGuideContent],
  },
  green_dining: {
    title: 'scan_guide_title_capture_receipt',
    image: require('@assets/images/scanner/capture_receipt_green.png'),
    content: [GreenDiningGuideContent, PlantMilkGuideContent, GreenShoppingGuideContent],
  },
};

/** `width` and `height` are missing if the picture's size could not be read. */
export type GuideImage = { uri?: string; width?: number; height?: number };
export type GuideBrand = { id: number; name?: string; image?: string | null };

/** A guide's texts and pictures in the member's language, and its partners in pairs. */
export type GuideEntry = {
  firstTitle?: string;
  firstImage: GuideImage;
  secondTitle?: string;
  secondImage: GuideImage;
  receiptPartner: GuideBrand[][];
  oclPartner: GuideBrand[][];
};

export type ServerGuideTexts = {
  first_title?: string;
  first_image_url?: string | null;
  second_title?: string;
  second_image_url?: string | null;
};
type ServerBrand = Translatable & { id: number; name?: string; icon_url?: string | null };
export type ServerGuide = ServerGuideTexts & {
  type: string;
  translations?: (ServerGuideTexts & { language?: string })[];
  receipt_partner?: ServerBrand[] | null;
  ocl_partner?: ServerBrand[] | null;
};

/** Groups the partners in pairs, because their horizontal list has two rows. */
export const parseGuideBrand = (brands?: readonly ServerBrand[] | null): GuideBrand[][] => {
  const all = readRecords(brands, (brand) => {
    const { name, icon_url: image } = { ...brand, ...translated(brand) };
    return { id: brand.id, name, image };
  });
  return Array.from({ length: Math.ceil(all.length / 2) }, (_, pair) => all.slice(pair * 2, pair * 2 + 2));
};
