import { GREEN_SHOPPING_CATEGORY_ID, PLANT_MILK_CATEGORY_ID } from '@/core/configuration';
import type { TextKey } from '@/localisation/i18n';

/** The kinds of search on the map. */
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

type ActivityEntry = {
  /** The server's subcategory id of the activity. */
  id?: number;
  text: TextKey;
  type: FilterType;
  image: number;
  /** The background of the activity's tile on the discover tab. */
  imageBackground: number;
};

export const Activities: Record<Activity, ActivityEntry> = {
  recycling: {
    id: 1,
    text: 'activity_recycle',
    type: FilterType.Recycling,
    image: require('@assets/images/discoverV2/storeRecycling.png'),
    imageBackground: require('@assets/images/discoverV2/recyclingImageBackground.png'),
  },
  greenDining: {
    id: 2,
    text: 'activity_green_dining',
    type: FilterType.GreenDining,
    image: require('@assets/images/discoverV2/storeGreenDining.png'),
    imageBackground: require('@assets/images/discoverV2/greenDiningImageBackground.png'),
  },
  waterFilling: {
    id: 3,
    text: 'activity_water_filling',
    type: FilterType.WaterFilling,
    image: require('@assets/images/discoverV2/storeWaterFilling.png'),
    imageBackground: require('@assets/images/discoverV2/waterFillingImageBackground.png'),
  },
  greenShopping: {
    id: GREEN_SHOPPING_CATEGORY_ID,
    text: 'activity_green_shopping',
    type: FilterType.GreenShopping,
    image: require('@assets/images/discoverV2/storeGreenShopping.png'),
    imageBackground: require('@assets/images/discoverV2/greenShoppingImageBackground.png'),
  },
  plantMilk: {
    id: PLANT_MILK_CATEGORY_ID,
    text: 'activity_plant_milk',
    type: FilterType.PlantMilk,
    image: require('@assets/images/discoverV2/storePlantMilk.png'),
    imageBackground: require('@assets/images/discoverV2/plantMilkImageBackground.png'),
  },
};

export const activityWithId = (id: unknown): Activity | undefined =>
  (Object.keys(Activities) as Activity[]).find((name) => id !== undefined && Activities[name].id === id);

/** The names of the activities in the analytics. Searches for all activities or for one partner have none. */
export const screenNames: { [Type in FilterType]?: string } = {
  [FilterType.Recycling]: 'recycling',
  [FilterType.GreenDining]: 'green_dining',
  [FilterType.WaterFilling]: 'water_filling',
  [FilterType.GreenShopping]: 'green_shopping',
  [FilterType.PlantMilk]: 'plant_milk',
};

/** The server's names of the activities that a partner can offer, in the order in which the app lists them. */
export const BrandActivityType = {
  RECYCLING: 'recycling',
  GREEN_DINING: 'greenDining',
  PLANT_MILK: 'plantMilk',
  GREEN_SHOPPING: 'greenShopping',
  WATER_FILLING: 'waterFilling',
} as const satisfies Record<string, Activity>;
export type BrandActivityType = keyof typeof BrandActivityType;
export const BrandActivityTypeList = Object.keys(BrandActivityType) as BrandActivityType[];

/** Something that a store collects or offers: an activity or a material. */
export type Subcategory = {
  id: number;
  name?: string;
  category?: number;
  categoryId?: number;
  displaypriority?: number;
};

const defaultRecycling: number = require('@assets/images/discoverV2/defaultRecycling.png');
const defaultGreenDining: number = require('@assets/images/discoverV2/defaultGreenDining.png');
const defaultWaterFilling: number = require('@assets/images/discoverV2/defaultWaterFilling.png');

const defaultPictures: { [Type in FilterType]?: number } = {
  [FilterType.PlantMilk]: Activities.plantMilk.imageBackground,
  [FilterType.GreenShopping]: Activities.greenShopping.imageBackground,
  [FilterType.GreenDining]: defaultGreenDining,
  [FilterType.WaterFilling]: defaultWaterFilling,
  [FilterType.Recycling]: defaultRecycling,
};

/** The picture of a store without a photo. It depends on the kind of search, or else on what the store offers. */
export const getDefaultStoreImage = (filterType: FilterType, subcategories: readonly Subcategory[] = []): number => {
  const offers = ({ id }: ActivityEntry) => subcategories.some((subcategory) => subcategory.id === id);
  const ownPicture = defaultPictures[filterType];
  if (ownPicture || offers(Activities.recycling)) return ownPicture ?? defaultRecycling;
  if (offers(Activities.greenDining)) return defaultGreenDining;
  return offers(Activities.waterFilling) ? defaultWaterFilling : defaultRecycling;
};

/** The ids that are selected on the filter page. */
export type StoreFilterSelection = {
  subCategory: number[];
  brand: number[];
  district: number[];
  searchForReverse: boolean;
};

/** The filters of a store search, as ids. `brand` is not sent, because the search has the partner's id already. */
export type StoreFilters = {
  brand?: number[];
  brands?: number[];
  subcategories?: number[];
  categoryID?: number[];
  districts?: number[];
  searchForReverse?: boolean;
};
