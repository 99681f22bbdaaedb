import { GREEN_SHOPPING_CATEGORY_ID, PLANT_MILK_CATEGORY_ID } from '@/core/configuration';
import type { TextKey } from '@/localisation/i18n';

/** What a search of the map looks for. */
export const FilterType = {
  Activities: 'Activities',
  Brand: 'Brand',
  Recycling: 'Recycling',
  GreenDining: 'Green dining',
  WaterFilling: 'Water filling',
  GreenShopping: 'Green shopping',
  PlantMilk: 'Plant milk',
} as const;
export type FilterType = (typeof FilterType)[keyof typeof FilterType];

export type Activity = 'recycling' | 'greenDining' | 'waterFilling' | 'greenShopping' | 'plantMilk';

/** The green activities, by the ids that the server gives them. */
export const Activities: Record<Activity, { id?: number; text: TextKey; type: FilterType }> = {
  recycling: { id: 1, text: 'activity_recycle', type: FilterType.Recycling },
  greenDining: { id: 2, text: 'activity_green_dining', type: FilterType.GreenDining },
  waterFilling: { id: 3, text: 'activity_water_filling', type: FilterType.WaterFilling },
  greenShopping: { id: GREEN_SHOPPING_CATEGORY_ID, text: 'activity_green_shopping', type: FilterType.GreenShopping },
  plantMilk: { id: PLANT_MILK_CATEGORY_ID, text: 'activity_plant_milk', type: FilterType.PlantMilk },
};

/** A kind of thing that a store collects or offers. */
export type Subcategory = {
  id: number;
  name?: string;
  category?: number;
  categoryId?: number;
  displaypriority?: number;
};

/** Ids of what the filter page has chosen. */
export type StoreFilterSelection = {
  subCategory: number[];
  brand: number[];
  district: number[];
  searchForReverse: boolean;
};

/** What a search of the map keeps to, by ids. `brand` belongs to the search for one brand. */
export type StoreFilters = {
  brand?: number[];
  brands?: number[];
  subcategories?: number[];
  categoryID?: number[];
  districts?: number[];
  searchForReverse?: boolean;
};

export type DiscoverBrand = {
  id: number;
  name?: string;
  /** In markdown. */
  description?: string;
  image?: string | null;
  activityType: string[];
  pageLink?: string | null;
  tag: string[];
  coverPhoto?: string | null;
};

/** A store or collection point, as far as the map and the lists need it. */
export type StoreItem = {
  id: number;
  name?: string;
  address?: string;
  latitude: number;
  longitude: number;
  /** Ready to be shown. */
  displayDistance?: string;
  subcategories: Subcategory[];
};

export type GuideType = 'photo_taking' | 'barcode' | 'green_dining' | 'plant_milk' | 'green_shopping';

/** `index` is the tab at which the guide's pages open; `image` a place in assets/images. */
export type GuideContent = { type: GuideType; index: number; name: TextKey; image: string };

export const BarcodeGuideContent: GuideContent = {
  type: 'barcode',
  index: 1,
  name: 'scan_recycling',
  image: 'discoverV2/storeRecycling',
};
export const PhotoTakingGuideContent: GuideContent = {
  type: 'photo_taking',
  index: 0,
  name: 'scan_recycling',
  image: 'discoverV2/storeRecycling',
};
export const GreenDiningGuideContent: GuideContent = {
  type: 'green_dining',
  index: 0,
  name: 'scan_green_dining',
  image: 'discoverV2/storeGreenDining',
};
export const PlantMilkGuideContent: GuideContent = {
  type: 'plant_milk',
  index: 2,
  name: 'scan_plant_milk',
  image: 'discoverV2/storePlantMilk',
};
export const GreenShoppingGuideContent: GuideContent = {
  type: 'green_shopping',
  index: 1,
  name: 'scan_green_shopping',
  image: 'discoverV2/storeGreenShopping',
};

/** The index of the scan guides: one section for each way of recording, in this order. */
export const GUIDE_PREVIEW_TYPE: Record<
  'barcode' | 'photo_taking' | 'green_dining',
  { title: TextKey; image: string; content: GuideContent[] }
> = {
  barcode: { title: 'scan_barcode_button', image: 'scanner/scan_barcode_green', content: [BarcodeGuideContent] },
  photo_taking: {
    title: 'scan_guide_title_take_photo',
    image: 'scanner/take_photo_green',
    content: [PhotoTakingGuideContent],
  },
  green_dining: {
    title: 'scan_guide_title_capture_receipt',
    image: 'scanner/capture_receipt_green',
    content: [GreenDiningGuideContent, PlantMilkGuideContent, GreenShoppingGuideContent],
  },
};

export type GuideImage = { uri?: string; width?: number; height?: number };
export type GuideBrand = { id: number; name: string; image?: string | null };

/** A guide's own texts and pictures, and its partners in rows of two. */
export type GuideEntry = {
  firstTitle?: string;
  firstImage: GuideImage;
  secondTitle?: string;
  secondImage: GuideImage;
  receiptPartner: GuideBrand[][];
  oclPartner: GuideBrand[][];
};
