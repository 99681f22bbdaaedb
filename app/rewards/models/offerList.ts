import {
  noTabLists,
  tabListEffects,
  tabListReducers,
  type TabList,
  type TabListsState,
  type TabPage,
} from '@/campaigns/records/tabLists';
import { getLatestOffer, getOfferWithCategory } from '@/campaigns/services';
import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** The coupon campaigns of each tab, by the tab's key. */
    offerList: TabListsState;
  }
  interface Actions {
    'offerList/loadOfferList': TabList;
    'offerList/offerListLoadMore': TabList;
    'offerList/offerListRefreshWithAssemble': TabPage;
    'offerList/clearOfferPageData': undefined;
  }
}

export const offerList = defineModel('offerList', {
  state: noTabLists,
  resetOn: 'users/logoutUser',
  reducers: tabListReducers,
  effects: tabListEffects('offerList', (categoryId, pageLink) =>
    categoryId === undefined ? getLatestOffer(pageLink) : getOfferWithCategory(categoryId, pageLink),
  ),
});
