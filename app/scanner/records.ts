import type { TextKey } from '@/localisation/i18n';

/** The camera's modes. A QR code is read in the recycling mode, with a flag of its own. */
export const SCAN_TYPE = { RECYCLING: 'RECYCLING', BARCODE: 'BARCODE', GREEN_DINING: 'GREEN_DINING' } as const;
export type ScanType = keyof typeof SCAN_TYPE;

type ProductType = {
  id: number;
  title: TextKey;
  guideTitle: TextKey;
  /** Pictures are named by their place in assets/images. */
  image: string;
  /** Stands in for a scanned product that has no photo. */
  productImage: string;
};

const productType = <Name extends string>(id: number, name: Name) => ({
  id,
  title: `my_achievements_${name}` as const,
  guideTitle: `my_achievements_${name}` as const,
  image: `myAchievements/${name}`,
  productImage: `scanner/${name}`,
});

/** What can be recycled for a reward, by the id that products, stores and rewards share. */
export const productTypes: Record<number, ProductType | undefined> = {
  4: productType(4, 'beverage_plastic_bottles'),
  5: { ...productType(5, 'personal_care_plastic_bottles'), guideTitle: 'guide_personal_care_plastic_bottles' },
  6: { ...productType(6, 'takeaway_containers'), productImage: '' },
  7: productType(7, 'beverage_cartons'),
  9: productType(9, 'aluminium_cans'),
  10: productType(10, 'glass_bottles'),
};
