import { defineModel } from '@/core/store';

type Key =
  | 'GETTING_STARTED'
  | 'HOW_TO_EARN_LF_POINTS'
  | 'TAKE_PHOTO_RECYCLING'
  | 'SCAN_BARCODE_RECYCLING'
  | 'LINK_YOUR_OCTOPUS'
  | 'GUIDE_TO_SUBMIT_ACTION'
  | 'TRAMEX_RIDE_PROGRESS'
  | 'STEPS_PROGRESS'
  | 'MY_COUPON'
  | 'RECYCLING_TIPS'
  | 'EXPLORE_GO_GREEN_MAP';

/** A shortcut, as the server sends it. */
type WhatToDoNextItem = {
  id: number;
  key: Key;
  is_pinned?: boolean;
  have_viewed?: boolean;
  cover_photo?: string;
  custom_image_large_device_urls?: string[];
  translations?: { custom_image_large_device_urls?: string[] }[];
};

declare module '@/core/store' {
  interface RootState {
    whatToDoNext: { whatToDoNext: WhatToDoNextItem[] };
  }
  interface Actions {
    'whatToDoNext/getWhatToDoNext': { afterAction?: () => void } | undefined;
    'whatToDoNext/viewWhatToDoNext': { id: number };
    'whatToDoNext/customWhatToDoNext': { ids: number[]; afterAction?: () => void; errorAfterAction?: () => void };
    'whatToDoNext/updateWhatToDoNext': { whatToDoNext?: WhatToDoNextItem[] };
  }
}

export const whatToDoNext = defineModel('whatToDoNext', { state: { whatToDoNext: [] } });
