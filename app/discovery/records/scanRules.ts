import type { CampaignCardData } from '@/campaigns/records/card';
import type { ScanType } from '@/core/features';
import { RECYCLEABLE_SUBCATEGORY } from '@/discovery/records/materials';
import { activityWithId, FilterType, type Activity, type Subcategory } from '@/discovery/records/stores';

/** Barcodes can be scanned anywhere, so a store's page does not offer them. */
type StoreScanType = Exclude<ScanType, 'BARCODE'>;

/** If a store offers several activities, the first matching row decides. */
const scanTypes: [activities: Activity[], filterTypes: FilterType[], scanType: StoreScanType][] = [
  [['recycling', 'waterFilling'], [FilterType.Recycling, FilterType.WaterFilling], 'RECYCLING'],
  [
    ['greenDining', 'plantMilk', 'greenShopping'],
    [FilterType.GreenDining, FilterType.PlantMilk, FilterType.GreenShopping],
    'GREEN_DINING',
  ],
];

/** The camera mode for a store. It follows from the kind of search, or else from what the store offers. */
export const getScanType = (filterType: FilterType, subcategories: readonly Subcategory[] = []): StoreScanType => {
  const offers = subcategories.map(({ id }) => activityWithId(id));
  const found =
    scanTypes.find(([, filterTypes]) => filterTypes.includes(filterType)) ??
    scanTypes.find(([activities]) => activities.some((activity) => offers.includes(activity)));
  return found?.[2] ?? 'RECYCLING';
};

/** Whether to show the camera button. A receipt needs a campaign at the store, a photo a material to record. */
export const getShowButton = (
  subcategories: readonly Subcategory[],
  scanType: StoreScanType,
  campaigns: readonly CampaignCardData[],
): boolean =>
  scanType === 'GREEN_DINING'
    ? campaigns.length > 0
    : subcategories.some(({ id }) => RECYCLEABLE_SUBCATEGORY.includes(id));
