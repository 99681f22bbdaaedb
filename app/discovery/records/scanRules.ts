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

/** The camera mode for a store. It depends on the kind of search, or else on what the store offers. */
export const getScanType = (filterType: FilterType, subcategories: readonly Subcategory[] = []): StoreScanType => {
  const offers = subcategories.map(({ id }) => activityWithId(id));
  const rule =
    scanTypes.find(([, filterTypes]) => filterTypes.includes(filterType)) ??
    scanTypes.find(([activities]) => activities.some((activity) => offers.includes(activity)));
  return rule?.[2] ?? 'RECYCLING';
};

/**
 * Whether a store's page shows the camera button. For receipts, the store must have a campaign. For photos, it must take
 * a material that a photo can record.
 */
export const getShowButton = (
  subcategories: readonly Subcategory[],
  scanType: StoreScanType,
  campaigns: readonly CampaignCardData[],
): boolean =>
  scanType === 'GREEN_DINING'
    ? campaigns.length > 0
    : subcategories.some(({ id }) => RECYCLEABLE_SUBCATEGORY.includes(id));
