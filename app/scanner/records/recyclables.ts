import type { TextKey } from '@/localisation/i18n';

type ProductType = {
  id: number;
  title: TextKey;
  /** On the guides' pages, where the names stand in narrow columns. */
  guideTitle: TextKey;
  image: number;
  /** Stands in for a scanned product that has no photo. */
  productImage?: number;
};

const kind = <Name extends string>(id: number, name: Name, image: number, productImage?: number) => {
  const title = `my_achievements_${name}` as const;
  return { id, title, guideTitle: title, image, productImage };
};

/** What can be recycled for a reward, in the order in which it is shown. */
export const productTypeList: ProductType[] = [
  kind(
    4,
    'beverage_plastic_bottles',
    require('@assets/images/recyclables/beverage_plastic_bottles.png'),
    require('@assets/images/recyclables/product_beverage_plastic_bottles.png'),
  ),
  {
    ...kind(
      5,
      'personal_care_plastic_bottles',
      require('@assets/images/recyclables/personal_care_plastic_bottles.png'),
      require('@assets/images/recyclables/product_personal_care_plastic_bottles.png'),
    ),
    guideTitle: 'guide_personal_care_plastic_bottles',
  },
  kind(
    9,
    'aluminium_cans',
    require('@assets/images/recyclables/aluminium_cans.png'),
    require('@assets/images/recyclables/product_aluminium_cans.png'),
  ),
  kind(
    7,
    'beverage_cartons',
    require('@assets/images/recyclables/beverage_cartons.png'),
    require('@assets/images/recyclables/product_beverage_cartons.png'),
  ),
  kind(
    10,
    'glass_bottles',
    require('@assets/images/recyclables/glass_bottles.png'),
    require('@assets/images/recyclables/product_glass_bottles.png'),
  ),
  kind(6, 'takeaway_containers', require('@assets/images/recyclables/takeaway_containers.png')),
];

/** By the id that products, stores and rewards share. */
export const productTypes: Record<number, ProductType | undefined> = Object.fromEntries(
  productTypeList.map((type) => [type.id, type]),
);

/** How a product's volume is written, by the server's name for its unit. */
export const parseVolumeSuffix: Record<string, TextKey | undefined> = {
  ML: 'mL',
  L: 'L',
  G: 'g',
  KG: 'kg',
  PCS: 'pcs',
};
export const volumeSuffixList = Object.entries(parseVolumeSuffix).map(([value, label]) => ({ label, value }));
