import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { loadFirstPage, loadNextPage, type PagedList } from '@/core/paging';
import { checkNetWorkAndShowMessage } from '@/core/requestStatus';
import { createAction, latest, sagaEffects, type Action } from '@/core/store';

// The lists of campaigns under category tabs: earning campaigns on their own page, and coupons on the rewards tab. Each
// category is a separate paged list with its own key. The reducers and effects are here because models of two features
// share them, and models do not import each other.

export type TabList = { storeDataKey: string; categoryId: number | string };
export type TabPage = { storeDataKey: string; offers?: CampaignCardData[]; nextLink: string };
export type TabListsState = {
  /** Undefined until the tab has received its first response. */
  offerDataMap: Record<string, CampaignCardData[] | undefined>;
  offerLinkMap: Record<string, string | undefined>;
};
export type TabListsName = 'offerList' | 'earningCampaignList';

/** The tab that lists the campaigns of all categories. */
export const latestTab: TabList = { storeDataKey: 'Latest', categoryId: 'Latest' };

const pagePrefixes = { offerList: 'offer', earningCampaignList: 'earning' } as const;
export const pageNameOf = (model: TabListsName, { storeDataKey }: TabList): string =>
  pagePrefixes[model] + storeDataKey;

export const noTabLists: TabListsState = { offerDataMap: {}, offerLinkMap: {} };

export const tabListReducers = {
  offerListRefreshWithAssemble: (state: TabListsState, { payload }: { payload: TabPage }): TabListsState => ({
    offerDataMap: { ...state.offerDataMap, [payload.storeDataKey]: payload.offers },
    offerLinkMap: { ...state.offerLinkMap, [payload.storeDataKey]: payload.nextLink },
  }),
  clearOfferPageData: () => noTabLists,
};

const keyOf = ({ storeDataKey }: TabList) => storeDataKey;

/** `getPage` requests a page. For the tab that lists all campaigns, it is called without a category. */
export const tabListEffects = (
  model: TabListsName,
  getPage: (
    categoryId: TabList['categoryId'] | undefined,
    pageLink?: string,
  ) => ReturnType<PagedList<object>['fetchPage']>,
) => {
  const listOf = (tab: TabList): PagedList<CampaignCardData> => ({
    pageName: pageNameOf(model, tab),
    select: (state) => ({
      rows: state[model].offerDataMap[tab.storeDataKey],
      nextLink: state[model].offerLinkMap[tab.storeDataKey],
    }),
    fetchPage: (pageLink) =>
      getPage(tab.storeDataKey === latestTab.storeDataKey ? undefined : tab.categoryId, pageLink),
    parse: assembleCampaign,
    getId: ({ campaignId }) => campaignId,
    save: (offers, nextLink) =>
      sagaEffects.put(
        createAction(`${model}/offerListRefreshWithAssemble`)({ offers, storeDataKey: tab.storeDataKey, nextLink }),
      ),
  });
  return {
    loadOfferList: latest(({ payload }: Action<TabList>) => loadFirstPage(listOf(payload)), keyOf),
    offerListLoadMore: latest(function* ({ payload }: Action<TabList>) {
      yield* sagaEffects.call(checkNetWorkAndShowMessage);
      yield* loadNextPage(listOf(payload));
    }, keyOf),
  };
};
