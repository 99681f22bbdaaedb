import type { TextKey } from '@/localisation/i18n';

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
