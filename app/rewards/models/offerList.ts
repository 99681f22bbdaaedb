import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import {
  latestTab,
  noTabLists,
  pageNameOf,
  tabListEffects,
  tabListReducers,
  type TabList,
  type TabListsState,
  type TabPage,
} from '@/campaigns/records/tabLists';
import { getLatestOffer, getOfferWithCategory } from '@/campaigns/services';
import { appendPage, getNextPageLink, hasMoreData } from '@/core/paging';
import { isSuccess } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** The coupon campaigns of each tab, by the tab's key. */
    offerList: TabListsState;
  }
  interface Actions {
    'offerList/loadOfferList': TabList;
    'offerList/reloadShownOffers': TabList;
    'offerList/offerListLoadMore': TabList;
    'offerList/offerListRefreshWithAssemble': TabPage;
    'offerList/clearOfferPageData': undefined;
  }
}

const fetchOffers = (categoryId?: TabList['categoryId'], pageLink?: string) =>
  categoryId === undefined ? getLatestOffer(pageLink) : getOfferWithCategory(categoryId, pageLink);

export const offerList = defineModel('offerList', {
  state: noTabLists,
  resetOn: 'users/logoutUser',
  reducers: tabListReducers,
  effects: {
    ...tabListEffects('offerList', fetchOffers),

    /**
     * Loads as many pages as the tab shows, and replaces them all at once. The list does not get shorter, so the member
     * keeps their scroll position.
     */
    reloadShownOffers: latest(
      function* ({ payload: tab }, { call, put, select }) {
        const { storeDataKey } = tab;
        const categoryId = storeDataKey === latestTab.storeDataKey ? undefined : tab.categoryId;
        const shown = yield* select((state) => state.offerList.offerDataMap[storeDataKey]);
        let offers: CampaignCardData[] = [];
        let nextLink = '';
        do {
          const response = yield* call(fetchOffers, categoryId, nextLink);
          if (!isSuccess(response)) return;
          offers = appendPage(offers, assembleCampaign(response.data), ({ campaignId }) => campaignId);
          nextLink = getNextPageLink(response);
        } while (nextLink && offers.length < (shown?.length ?? 0));
        // The member has loaded another page or refreshed the list in the meantime.
        if ((yield* select((state) => state.offerList.offerDataMap[storeDataKey])) !== shown) return;
        yield* put(createAction('offerList/offerListRefreshWithAssemble')({ storeDataKey, offers, nextLink }));
        yield* hasMoreData(pageNameOf('offerList', tab), nextLink);
      },
      ({ storeDataKey }) => storeDataKey,
    ),
  },
});
