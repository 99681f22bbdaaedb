import { logContentItem } from '@/core/analytics';
import { navigate, navReplace } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import type { WhatToDoNextItem, WhatToDoNextKey } from '@/home/models/whatToDoNext';

const destinations: Record<WhatToDoNextKey, () => void> = {
  GETTING_STARTED: () => navigate('GettingStarted'),
  HOW_TO_EARN_LF_POINTS: () => navigate('HowToEarnPoints'),
  TAKE_PHOTO_RECYCLING: () => navigate('Scanner', { scanType: 'RECYCLING', fromWhatToDoNext: true }),
  SCAN_BARCODE_RECYCLING: () => navigate('Scanner', { scanType: 'BARCODE', fromWhatToDoNext: true }),
  LINK_YOUR_OCTOPUS: () => navigate('LinkMyOctopusV2'),
  GUIDE_TO_SUBMIT_ACTION: () => navigate('GuidePreviewV2'),
  TRAMEX_RIDE_PROGRESS: () => navigate('TramexRides'),
  STEPS_PROGRESS: () => navigate('StepProgress'),
  MY_COUPON: () => navigate('MyResouceModal', { index: 1 }),
  RECYCLING_TIPS: () => navigate('LocationInstructions'),
  // Opens the map first, so that going back from the results leads there.
  EXPLORE_GO_GREEN_MAP: () => {
    navReplace('MainNavigator', { screen: 'MapContainer' });
    navigate('LocationFilterResult', { seeNearby: true });
  },
};

const analyticsNames: { [K in WhatToDoNextKey]?: string } = {
  STEPS_PROGRESS: 'steps',
  TRAMEX_RIDE_PROGRESS: 'tramex_rides',
};
export const getGAItemId = (key: WhatToDoNextKey): string => analyticsNames[key] ?? key.toLowerCase();

/** The part that the shortcut's text keys have in common. */
export const textNameOf = (key: WhatToDoNextKey) => key.toLowerCase() as Lowercase<WhatToDoNextKey>;

export const openShortcut = ({ id, key }: WhatToDoNextItem): void => {
  logContentItem('user_click', `${getGAItemId(key)}_bubble_click`);
  // The server may know more shortcuts than this version of the app.
  destinations[key]?.();
  // "Getting started" counts as seen only after its last picture.
  if (key !== 'GETTING_STARTED') dispatch(createAction('whatToDoNext/viewWhatToDoNext')({ id }));
};
