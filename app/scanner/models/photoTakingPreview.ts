import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    photoTakingPreview: {
      /** How the search for the store stands at which the photo was taken. */
      getStoreStatus: 'STATUS_INITIAL' | 'STATUS_LOADING' | 'STATUS_ERROR';
      /** The open page's photo, once it is on its way: the page shows what it earns, wherever it lies by then. */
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
