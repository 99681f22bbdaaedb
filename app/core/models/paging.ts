import { defineModel } from '@/core/store';

type Flag = 'IsRefreshing' | 'IsLoadingMore' | 'HasMoreData' | 'HasError' | 'FooterRefOnFinish';
/**
 * The flags of all paged lists, such as `MessageListIsRefreshing` for the list `MessageList`. Undefined means false.
 */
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
      // A refresh dispatches this action twice, first from the list component and then from its effect. After an error,
      // `HasMoreData` is true only between the two.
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
