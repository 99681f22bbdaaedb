import { readRecords } from '@/core/records';
import { isSuccess, showFailure } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import { currentSession } from '@/core/tokens';
import { getWhatToDoNext, postCustomWhatToDoNext, postViewWhatToDoNext } from '@/home/services';

export type WhatToDoNextKey =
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
export type WhatToDoNextItem = {
  id: number;
  key: WhatToDoNextKey;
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
    'whatToDoNext/getWhatToDoNext': undefined;
    'whatToDoNext/viewWhatToDoNext': { id: number };
    /** `afterAction` runs after the server has saved the new order. */
    'whatToDoNext/customWhatToDoNext': { ids: number[]; afterAction?: () => void };
    'whatToDoNext/updateWhatToDoNext': { whatToDoNext?: WhatToDoNextItem[] };
  }
  interface Prefetches {
    'whatToDoNext/getWhatToDoNext': WhatToDoNextItem[] | null;
  }
}

/** A member always has all shortcuts. A list of another length is ignored. */
const membersCount = 11;

export const whatToDoNext = defineModel('whatToDoNext', {
  state: { whatToDoNext: [] },
  reducers: {
    updateWhatToDoNext: (state, { payload }) => ({ ...state, ...payload }),
    viewWhatToDoNext: (state, { payload: { id } }) => ({
      whatToDoNext: state.whatToDoNext.map((item) => (item.id === id ? { ...item, have_viewed: true } : item)),
    }),
  },
  effects: {
    getWhatToDoNext: latest(function* ({ prefetch }, { call, put, select }) {
      const isLogin = yield* select((state) => state.users.isLogin);
      let shortcuts = prefetch;
      if (!shortcuts) {
        const response = yield* call(getWhatToDoNext);
        if (isSuccess(response)) shortcuts = response.data;
      }
      if (isLogin && shortcuts?.length !== membersCount) return;
      if (shortcuts) {
        // Without a key, the app knows neither the shortcut's name nor what it opens.
        const readable = readRecords(shortcuts).filter(({ key }) => key);
        yield* put(createAction('whatToDoNext/updateState')({ whatToDoNext: readable }));
      }
    }),

    /** The reducer has already marked the shortcut as seen. This tells the server. */
    *viewWhatToDoNext({ payload: { id } }, { call, put, select }) {
      const { isLogin, userInfo } = yield* select((state) => state.users);
      if (!isLogin) return;
      const response = yield* call(postViewWhatToDoNext, { uid: userInfo.uid, input: { id } });
      if (isSuccess(response)) yield* put(createAction('whatToDoNext/getWhatToDoNext')());
    },

    customWhatToDoNext: latest(function* ({ payload: { ids, afterAction } }, { call, put, select }) {
      const session = currentSession();
      const uid = yield* select((state) => state.users.userInfo.uid);
      if (isSuccess(yield* call(postCustomWhatToDoNext, { uid, input: { ids } }))) {
        // Applies the new order here too, because loading the list again may fail.
        const { whatToDoNext: shortcuts } = yield* select((state) => state.whatToDoNext);
        const ordered = [...shortcuts].sort((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id));
        yield* put(createAction('whatToDoNext/updateState')({ whatToDoNext: ordered }));
        yield* put(createAction('whatToDoNext/getWhatToDoNext')());
        afterAction?.();
      } else showFailure(session);
    }),
  },
});
