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
