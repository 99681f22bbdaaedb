import type { TextKey } from '@/localisation/i18n';

export type ScannerActivity = 'recycling' | 'greenDining' | 'plantMilk' | 'greenShopping';

/** The labels over the camera that tell what can be recorded. */
export const SCANNER_RELATED_ACTIVITIES: Record<
  ScannerActivity,
  { type: ScannerActivity; image: number; text: TextKey }
> = {
  recycling: {
    type: 'recycling',
    image: require('@assets/images/scanner/activity_recycling.png'),
    text: 'scan_recycling',
  },
  greenDining: {
    type: 'greenDining',
    image: require('@assets/images/scanner/activity_greenDining.png'),
    text: 'scan_green_dining',
  },
  plantMilk: {
    type: 'plantMilk',
    image: require('@assets/images/scanner/activity_plantMilk.png'),
    text: 'scan_plant_milk',
  },
  greenShopping: {
    type: 'greenShopping',
    image: require('@assets/images/scanner/activity_greenShopping.png'),
    text: 'scan_green_shopping',
  },
};
