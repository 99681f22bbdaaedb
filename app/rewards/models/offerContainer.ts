import type { CampaignCategory } from '@/campaigns/records/campaign';
import { latestTab, type TabList } from '@/campaigns/records/tabLists';
import { getOfferCategories } from '@/campaigns/services';
import { readRecords } from '@/core/records';
import { checkCurrentDataAndNetWorkState, isSuccess, NetWorkAndDataState } from '@/core/requestStatus';
import { createAction, defineModel } from '@/core/store';
import { translated } from '@/core/translations';
import { t } from '@/localisation/i18n';

/** The tab for all categories has no `categoryName`. */
type Tab = {
  display_priority: number;
  tabRoute: { key: string; title: string; categoryName?: string };
  list: TabList;
};

declare module '@/core/store' {
  interface RootState {
    offerContainer: {
      tabConfigList: Tab[];
      rawConfigApiData: CampaignCategory[];
      netWorkWithDataState: NetWorkAndDataState;
    };
  }
  interface Actions {
    'offerContainer/getOfferTabConfig': undefined;
    'offerContainer/updateOfferTabConfig':
      { configs: CampaignCategory[]; netWorkWithDataState: NetWorkAndDataState } | undefined;
    'offerContainer/updateOfferTabConfigLanguage': undefined;
  }
  interface Prefetches {
    'offerContainer/getOfferTabConfig': CampaignCategory[];
  }
}

/** The tabs of the categories and the tab for all of them, sorted by priority. Empty if there are no categories. */
const tabsOf = (categories: CampaignCategory[]): Tab[] => {
  if (!categories.length) return [];
  const tabs = categories.map((category): Tab => {
    const { id, name, display_priority } = category;
    const title = translated(category).name ?? name;
    return {
      display_priority,
      tabRoute: { key: title, title, categoryName: name },
      list: { storeDataKey: name, categoryId: id },
    };
  });
  const title = t('offer.latest');
  const latest = { display_priority: 0, tabRoute: { key: title, title }, list: latestTab };
  return [...tabs, latest].sort((a, b) => a.display_priority - b.display_priority);
};

const updateState = createAction('offerContainer/updateState');

export const offerContainer = defineModel('offerContainer', {
  state: { tabConfigList: [], rawConfigApiData: [], netWorkWithDataState: NetWorkAndDataState.netWorkWithData },
  reducers: {
    updateOfferTabConfig: (state, { payload }) => {
      if (!payload) return state;
      const rawConfigApiData = readRecords(payload.configs).filter(({ is_active }) => is_active);
      const { netWorkWithDataState } = payload;
      return { rawConfigApiData, tabConfigList: tabsOf(rawConfigApiData), netWorkWithDataState };
    },
    updateOfferTabConfigLanguage: (state) => ({ ...state, tabConfigList: tabsOf(state.rawConfigApiData) }),
  },
  effects: {
    *getOfferTabConfig({ prefetch }, { call, put, select }) {
      // Replaces the error page with the loading indicator when the member tries again.
      if (!prefetch) yield* put(updateState({ netWorkWithDataState: NetWorkAndDataState.netWorkWithData }));
      const response = prefetch ? undefined : yield* call(getOfferCategories);
      const categories: CampaignCategory[] | undefined = prefetch ?? (isSuccess(response) ? response.data : undefined);
      // If the request fails, keep the existing tabs.
      if (!categories && (yield* select((state) => state.offerContainer.tabConfigList.length))) return;
      const configs = categories ?? [];
      // Without a response, it is unknown whether there are any rewards.
      const netWorkWithDataState = categories
        ? yield* call(checkCurrentDataAndNetWorkState, !configs.length)
        : NetWorkAndDataState.noNetWorkWithNoData;
      yield* put(createAction('offerContainer/updateOfferTabConfig')({ configs, netWorkWithDataState }));
      // Reload the tabs that were opened before, because rewards may have sold out. The home data brings `prefetch` each
      // time the member returns to the app, so this must not change their scroll position.
      const tabs = yield* select((state) => state.offerContainer.tabConfigList);
      for (const { list } of tabs) yield* put(createAction('offerList/reloadShownOffers')(list));
    },
  },
});
