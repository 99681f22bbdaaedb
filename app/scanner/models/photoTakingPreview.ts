import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    photoTakingPreview: {
      /** The search for the photo's collection point. `STATUS_INITIAL` also means that it was found. */
      getStoreStatus: 'STATUS_INITIAL' | 'STATUS_LOADING' | 'STATUS_ERROR';
      /** The photo's URL, once it is submitted. Its rewards then show, even if another page covers this one. */
      sentPhoto: string | null;
    };
  }
  interface Actions {
    'photoTakingPreview/close': undefined;
  }
}

const state = { getStoreStatus: 'STATUS_INITIAL', sentPhoto: null } as const;

export const photoTakingPreview = defineModel('photoTakingPreview', {
  state,
  resetOn: 'users/logoutUser',
  reducers: { close: () => state },
});
