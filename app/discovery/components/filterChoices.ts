import { FilterType } from '@/discovery/records/stores';
import type { TextKey } from '@/localisation/i18n';

// What the filter page offers for each kind of search.

/** As pictures with their names, as names alone, or as one row of joined parts. */
type FilterLook = 'pictures' | 'names' | 'joined';
export type Choice = 'subCategory' | 'brand' | 'district';
export type Section = {
  title: TextKey;
  choice: Choice;
  look: FilterLook;
  /** The store category that holds the items: the catalogue calls it by this text, one in every language alike. */
  category?: TextKey | 'Activities';
};

const common: Section = {
  title: 'discover.discover_common_recylables',
  choice: 'subCategory',
  look: 'pictures',
  category: 'discover.discover_common_recylables',
};
const materials: Section = {
  title: 'discover.discover_recylable_materials',
  choice: 'subCategory',
  look: 'names',
  category: 'discover.materials',
};
const activities: Section = {
  title: 'discover.discover_activity',
  choice: 'subCategory',
  look: 'joined',
  category: 'Activities',
};
const greenShopping: Section = {
  title: 'discover.discover_filter_green_shopping',
  choice: 'subCategory',
  look: 'pictures',
  category: 'discover.discover_filter_green_shopping',
};
const brand: Section = { title: 'discover.discover_filter_brand', choice: 'brand', look: 'names' };
const district: Section = { title: 'discover.discover_filter_district', choice: 'district', look: 'names' };

export const sections: Record<FilterType, Section[]> = {
  [FilterType.Activities]: [common, materials, brand, district],
  [FilterType.Brand]: [common, materials, activities, district],
  [FilterType.Recycling]: [common, materials, brand, district],
  [FilterType.GreenDining]: [brand, district],
  [FilterType.WaterFilling]: [district],
  [FilterType.PlantMilk]: [brand, district],
  [FilterType.GreenShopping]: [greenShopping, brand, district],
};

/** Where bottles may be taken back by a machine. */
export const hasMachines: readonly FilterType[] = [FilterType.Activities, FilterType.Brand, FilterType.Recycling];
