import {
  noTabLists,
  tabListEffects,
  tabListReducers,
  type TabList,
  type TabListsState,
  type TabPage,
} from '@/campaigns/records/tabLists';
import { getEarningCampaign } from '@/campaigns/services';
import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** The campaigns of each tab, by the tab's key. */
    earningCampaignList: TabListsState;
  }
  interface Actions {
    'earningCampaignList/loadOfferList': TabList;
    'earningCampaignList/offerListLoadMore': TabList;
    'earningCampaignList/offerListRefreshWithAssemble': TabPage;
    'earningCampaignList/clearOfferPageData': undefined;
  }
}

export const earningCampaignList = defineModel('earningCampaignList', {
  state: noTabLists,
  resetOn: 'users/logoutUser',
  reducers: tabListReducers,
  effects: tabListEffects('earningCampaignList', getEarningCampaign),
});
