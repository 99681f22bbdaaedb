import type { TextKey } from '@/localisation/i18n';

type ProductType = {
  id: number;
  /** The names in the lists of all materials. */
  nameEN: string;
  nameZH: string;
  /** The key of its count in the app's own records. */
  name: string;
  /** The key of its count in the server's records. */
  countName: string;
  title: TextKey;
  /** Replaces `title` in the narrow columns of the guides, with a line break in Chinese. */
  guideTitle?: TextKey;
  image: number;
  /** The placeholder for a scanned product without a photo. Missing if products of this type have no barcode. */
  productImage?: number;
};

/** The materials that earn a reward, in the order in which every list shows them. */
export const productTypeList: readonly ProductType[] = [
  {
    id: 4,
    nameEN: 'Beverage Plastic Bottles',
    nameZH: '飲品膠樽',
    name: 'beveragePlasticBottles',
    countName: 'beverage_plastic_bottles',
    title: 'my_achievements_beverage_plastic_bottles',
    image: require('@assets/images/recyclables/beverage_plastic_bottles.png'),
    productImage: require('@assets/images/recyclables/product_beverage_plastic_bottles.png'),
  },
  {
    id: 5,
    nameEN: 'Personal Care Plastic Bottles',
    nameZH: '個人護理產品膠樽',
    name: 'personalCarePlasticBottles',
    countName: 'personal_care_plastic_bottles',
    title: 'my_achievements_personal_care_plastic_bottles',
    guideTitle: 'guide_personal_care_plastic_bottles',
    image: require('@assets/images/recyclables/personal_care_plastic_bottles.png'),
    productImage: require('@assets/images/recyclables/product_personal_care_plastic_bottles.png'),
  },
  {
    id: 9,
    nameEN: 'Aluminium Cans',
    nameZH: '鋁罐',
    name: 'aluminiumCans',
    countName: 'aluminium_cans',
    title: 'my_achievements_aluminium_cans',
    image: require('@assets/images/recyclables/aluminium_cans.png'),
    productImage: require('@assets/images/recyclables/product_aluminium_cans.png'),
  },
  {
    id: 7,
    nameEN: 'Beverage Cartons',
    nameZH: '紙包飲品包裝盒',
    name: 'beverageCartons',
    countName: 'beverage_cartons',
    title: 'my_achievements_beverage_cartons',
    image: require('@assets/images/recyclables/beverage_cartons.png'),
    productImage: require('@assets/images/recyclables/product_beverage_cartons.png'),
  },
  {
    id: 10,
    nameEN: 'Glass Bottles',
    nameZH: '玻璃樽',
    name: 'glassBottles',
    countName: 'glass_bottles',
    title: 'my_achievements_glass_bottles',
    image: require('@assets/images/recyclables/glass_bottles.png'),
    productImage: require('@assets/images/recyclables/product_glass_bottles.png'),
  },
  {
    id: 6,
    nameEN: 'Takeaway Containers',
    nameZH: '外賣膠盒',
    name: 'takeAway',
    countName: 'takeaway_containers',
    title: 'my_achievements_takeaway_containers',
    image: require('@assets/images/recyclables/takeaway_containers.png'),
  },
];

/** The same materials by their id, which products, stores and rewards refer to. */
export const productTypes: Record<number, ProductType | undefined> = Object.fromEntries(
  productTypeList.map((type) => [type.id, type]),
);

/** The text for each unit of a product's volume, by the server's name of the unit. */
export const parseVolumeSuffix: Record<string, TextKey | undefined> = {
  ML: 'mL',
  L: 'L',
  G: 'g',
  KG: 'kg',
  PCS: 'pcs',
};
export const volumeSuffixList = Object.entries(parseVolumeSuffix).map(([value, label]) => ({ label, value }));
