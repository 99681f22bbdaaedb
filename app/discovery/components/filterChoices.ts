import { FilterType } from '@/discovery/records/stores';
import type { TextKey } from '@/localisation/i18n';

// The filters that the filter page offers for each kind of search.

/** `pictures` shows icons with names, `names` only names, and `joined` one row of connected buttons. */
type FilterLayout = 'pictures' | 'names' | 'joined';
export type Choice = 'subCategory' | 'brand' | 'district';
export type Section = {
  title: TextKey;
  choice: Choice;
  layout: FilterLayout;
  /**
   * The category of the catalogue that holds the items. Categories are found by name: this text in the member's
   * language, or "Activities" in every language.
   */
  category?: TextKey | 'Activities';
};

const common: Section = {
  title: 'discover.discover_common_recylables',
  choice: 'subCategory',
  layout: 'pictures',
  category: 'discover.discover_common_recylables',
};
const materials: Section = {
  title: 'discover.discover_recylable_materials',
  choice: 'subCategory',
  layout: 'names',
  category: 'discover.materials',
};
const activities: Section = {
  title: 'discover.discover_activity',
  choice: 'subCategory',
  layout: 'joined',
  category: 'Activities',
};
const greenShopping: Section = {
  title: 'discover.discover_filter_green_shopping',
  choice: 'subCategory',
  layout: 'pictures',
  category: 'discover.discover_filter_green_shopping',
};
const brand: Section = { title: 'discover.discover_filter_brand', choice: 'brand', layout: 'names' };
const district: Section = { title: 'discover.discover_filter_district', choice: 'district', layout: 'names' };

export const sections: Record<FilterType, Section[]> = {
  [FilterType.Activities]: [common, materials, brand, district],
  [FilterType.Brand]: [common, materials, activities, district],
  [FilterType.Recycling]: [common, materials, brand, district],
  [FilterType.GreenDining]: [brand, district],
  [FilterType.WaterFilling]: [district],
  [FilterType.PlantMilk]: [brand, district],
  [FilterType.GreenShopping]: [greenShopping, brand, district],
};

/** The searches that offer the filter for reverse vending machines, which take back bottles. */
export const searchesWithVendingMachines: readonly FilterType[] = [
  FilterType.Activities,
  FilterType.Brand,
  FilterType.Recycling,
];
