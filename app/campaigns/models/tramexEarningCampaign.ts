import type { CampaignCategory } from '@/campaigns/records/campaign';
import { latestTab, type TabList } from '@/campaigns/records/tabLists';
import { getEarningTabs } from '@/campaigns/services';
import { readRecords } from '@/core/records';
import { checkCurrentDataAndNetWorkState, isSuccess, NetWorkAndDataState } from '@/core/requestStatus';
import { createAction, defineModel } from '@/core/store';
import { translated } from '@/core/translations';
import { t } from '@/localisation/i18n';

type Tab = { title: string; display_priority: number; tabRoute: { key: string; title: string }; list: TabList };

declare module '@/core/store' {
  interface RootState {
    tramexEarningCampaign: {
      tabConfigList: Tab[];
      rawConfigApiData: CampaignCategory[];
      netWorkWithDataState: NetWorkAndDataState;
    };
  }
  interface Actions {
    'tramexEarningCampaign/getTabConfig': undefined;
    'tramexEarningCampaign/updateTabConfig':
      { configs: CampaignCategory[]; netWorkWithDataState: NetWorkAndDataState } | undefined;
  }
}

/** The tab for all categories comes first. The others keep the server's order. */
const tabsOf = (categories: CampaignCategory[]): Tab[] => {
  const latest = t('offer.latest');
  return [
    { title: 'Latest', display_priority: 0, tabRoute: { key: latest, title: latest }, list: latestTab },
    ...categories.map((category) => {
      const { id, display_priority } = category;
      const title = translated(category).name ?? category.name;
      return {
        title,
        display_priority,
        tabRoute: { key: title, title },
        list: { storeDataKey: title, categoryId: id },
      };
    }),
  ];
};

const showTabs = createAction('tramexEarningCampaign/updateState');

export const tramexEarningCampaign = defineModel('tramexEarningCampaign', {
  state: { tabConfigList: [], rawConfigApiData: [], netWorkWithDataState: NetWorkAndDataState.netWorkWithData },
  reducers: {
    updateTabConfig: (state, { payload }) =>
      payload
        ? {
            tabConfigList: tabsOf(payload.configs),
            rawConfigApiData: payload.configs,
            netWorkWithDataState: payload.netWorkWithDataState,
          }
        : state,
  },
  effects: {
    *getTabConfig(_, { call, put, select }) {
      // Replaces the error page with the loading indicator when the member tries again.
      yield* put(showTabs({ netWorkWithDataState: NetWorkAndDataState.netWorkWithData }));
      const response = yield* call(getEarningTabs);
      const hasLoaded = isSuccess(response);
      // If the request fails, keep the tabs of an earlier visit.
      if (!hasLoaded && (yield* select((state) => state.tramexEarningCampaign.tabConfigList.length))) return;
      const configs = readRecords<CampaignCategory>(hasLoaded ? response.data : []);
      // Without a response, it is unknown whether there are any campaigns.
      const netWorkWithDataState = hasLoaded
        ? yield* call(checkCurrentDataAndNetWorkState, !configs.length)
        : NetWorkAndDataState.noNetWorkWithNoData;
      yield* put(createAction('tramexEarningCampaign/updateTabConfig')({ configs, netWorkWithDataState }));
    },
  },
});
