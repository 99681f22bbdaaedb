import type { CampaignCardData } from '@/campaigns/records/card';
import type { ScanType } from '@/core/features';
import { RECYCLEABLE_SUBCATEGORY } from '@/discovery/records/materials';
import { activityWithId, FilterType, type Activity, type Subcategory } from '@/discovery/records/stores';

/** Barcodes are read anywhere. */
type StoreScanType = Exclude<ScanType, 'BARCODE'>;

/** In the order in which a store's own activities are asked. */
const scanTypes: [activities: Activity[], filterTypes: FilterType[], scanType: StoreScanType][] = [
  [['recycling', 'waterFilling'], [FilterType.Recycling, FilterType.WaterFilling], 'RECYCLING'],
  [
    ['greenDining', 'plantMilk', 'greenShopping'],
    [FilterType.GreenDining, FilterType.PlantMilk, FilterType.GreenShopping],
    'GREEN_DINING',
  ],
];

/** How the camera opens for a store: by what was looked for, else by what the store offers. */
export const getScanType = (filterType: FilterType, subcategories: readonly Subcategory[] = []): StoreScanType => {
  const offers = subcategories.map(({ id }) => activityWithId(id));
  const found =
    scanTypes.find(([, filterTypes]) => filterTypes.includes(filterType)) ??
    scanTypes.find(([activities]) => activities.some((activity) => offers.includes(activity)));
  return found?.[2] ?? 'RECYCLING';
};

/** A receipt counts for a campaign only, a photo wherever something is recycled that counts. */
export const getShowButton = (
  subcategories: readonly Subcategory[],
  scanType: StoreScanType,
  campaigns: readonly CampaignCardData[],
): boolean =>
  scanType === 'GREEN_DINING'
    ? campaigns.length > 0
    : subcategories.some(({ id }) => RECYCLEABLE_SUBCATEGORY.includes(id));
