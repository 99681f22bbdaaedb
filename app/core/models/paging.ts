import { defineModel } from '@/core/store';

type Flag = 'IsRefreshing' | 'IsLoadingMore' | 'HasMoreData' | 'HasError' | 'FooterRefOnFinish';
/** For each paged list P its flags `PIsRefreshing`, `PHasMoreData` ...; absent reads as false. */
export type PagingState = { [flag: `${string}${Flag}`]: boolean | undefined };

declare module '@/core/store' {
  interface RootState {
    pullrefreshandloadmore: PagingState;
  }
  interface Actions {
    'pullrefreshandloadmore/startRefresh': { pageName: string };
    'pullrefreshandloadmore/refreshFailed': { pageName: string };
  }
}

export const paging = defineModel('pullrefreshandloadmore', {
  state: {},
  reducers: {
    startRefresh: (state, { payload: { pageName } }) => ({
      ...state,
      [`${pageName}IsRefreshing`]: true,
      // A page in its error state can be scrolled on again; a running refresh takes that back.
      [`${pageName}HasMoreData`]: state[`${pageName}HasError`],
      [`${pageName}HasError`]: false,
    }),
    refreshFailed: (state, { payload: { pageName } }) => ({
      ...state,
      [`${pageName}IsRefreshing`]: false,
      [`${pageName}HasMoreData`]: false,
      [`${pageName}HasError`]: true,
    }),
  },
});
