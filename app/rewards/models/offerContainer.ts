import type { CampaignCategory } from '@/campaigns/records/campaign';
import { NetWorkAndDataState } from '@/core/outcomes';
import { defineModel } from '@/core/store';

/** `categoryName` is missing on the tab over all categories. */
type Tab = { display_priority: number; tabRoute: { key: string; title: string; categoryName?: string } };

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

export const offerContainer = defineModel('offerContainer', {
  state: { tabConfigList: [], rawConfigApiData: [], netWorkWithDataState: NetWorkAndDataState.netWorkWithData },
});
