import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** How the search for the store stands at which the photo was taken. */
    photoTakingPreview: { getStoreStatus: 'STATUS_INITIAL' | 'STATUS_LOADING' | 'STATUS_ERROR' };
  }
}

export const photoTakingPreview = defineModel('photoTakingPreview', {
  state: { getStoreStatus: 'STATUS_INITIAL' },
});
