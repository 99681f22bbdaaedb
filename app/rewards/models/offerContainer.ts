import type { CampaignCategory } from '@/campaigns/records/campaign';
import { latestTab, type TabList } from '@/campaigns/records/tabLists';
import { getOfferCategories } from '@/campaigns/services';
import { checkCurrentDataAndNetWorkState, isSuccess, NetWorkAndDataState } from '@/core/outcomes';
import { readRecords } from '@/core/records';
import { createAction, defineModel } from '@/core/store';
import { translated } from '@/core/translations';
import { t } from '@/localisation/i18n';

/** `categoryName` is missing on the tab over all categories. */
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
}

/** The active categories and, among them by its priority, the tab over all. None without a category. */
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

const showTabs = createAction('offerContainer/updateState');
const rowsOfPage = 20;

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
      // Whoever tries again after a failure sees that something is done.
      if (!prefetch) yield* put(showTabs({ netWorkWithDataState: NetWorkAndDataState.netWorkWithData }));
      const reply = prefetch ? undefined : yield* call(getOfferCategories);
      const answer: CampaignCategory[] | undefined = prefetch ?? (isSuccess(reply) ? reply.data : undefined);
      // What is there stays when no answer comes.
      if (!answer && (yield* select((state) => state.offerContainer.tabConfigList.length))) return;
      const configs = answer ?? [];
      // Without an answer nobody knows that there are no rewards.
      const netWorkWithDataState = answer
        ? yield* call(checkCurrentDataAndNetWorkState, !configs.length)
        : NetWorkAndDataState.noNetWorkWithNoData;
      yield* put(createAction('offerContainer/updateOfferTabConfig')({ configs, netWorkWithDataState }));
      // What has sold out since goes from the tabs that were opened. The home bundle brings the categories at each return
      // to the app: who has scrolled past the first page then keeps their place.
      const { offerContainer: tabs, offerList } = yield* select((state) => state);
      for (const { list } of tabs.tabConfigList) {
        const offers = offerList.offerDataMap[list.storeDataKey];
        const isFarDown = prefetch && offers && offers.length > rowsOfPage;
        if (offers && !isFarDown) yield* put(createAction('offerList/loadOfferList')(list));
      }
    },
  },
});
