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
import { createAction, defineModel, latest, type RootState } from '@/core/store';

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
     * Reloads all pages that a tab has already loaded, and replaces them at once. The list does not get shorter, so the
     * member keeps their scroll position. Does nothing for a tab that has not been opened yet.
     */
    reloadShownOffers: latest(
      function* ({ payload: tab }, { call, put, select }) {
        const { storeDataKey } = tab;
        const categoryId = storeDataKey === latestTab.storeDataKey ? undefined : tab.categoryId;
        const selectOffers = (state: RootState) => state.offerList.offerDataMap[storeDataKey];
        const oldOffers = yield* select(selectOffers);
        const pageName = pageNameOf('offerList', tab);
        const hasError = yield* select((state) => state.pullrefreshandloadmore[`${pageName}HasError`]);
        if (!oldOffers && !hasError) return;
        if (!oldOffers?.length) {
          // An empty tab has no scroll position to keep, but it may show an error page. A normal refresh replaces that.
          yield* put(createAction('offerList/loadOfferList')(tab));
          return;
        }
        let offers: CampaignCardData[] = [];
        let nextLink = '';
        do {
          const response = yield* call(fetchOffers, categoryId, nextLink);
          if (!isSuccess(response)) return;
          const loadedCount = offers.length;
          offers = appendPage(offers, assembleCampaign(response.data), ({ campaignId }) => campaignId);
          // A page without new rewards ends the list. Otherwise a page that links to itself would load for ever.
          nextLink = offers.length > loadedCount ? getNextPageLink(response) : '';
        } while (nextLink && offers.length < oldOffers.length);
        if ((yield* select(selectOffers)) !== oldOffers) {
          // The member has loaded another page or refreshed the list in the meantime, so start again.
          yield* put(createAction('offerList/reloadShownOffers')(tab));
          return;
        }
        yield* put(createAction('offerList/offerListRefreshWithAssemble')({ storeDataKey, offers, nextLink }));
        yield* hasMoreData(pageName, nextLink);
      },
      ({ storeDataKey }) => storeDataKey,
    ),
  },
});
