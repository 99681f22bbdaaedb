import type { CampaignCategory } from '@/campaigns/records/campaign';
import { NetWorkAndDataState } from '@/core/outcomes';
import { defineModel } from '@/core/store';

type Tab = { title: string; display_priority: number; tabRoute: { key: string; title: string } };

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

export const tramexEarningCampaign = defineModel('tramexEarningCampaign', {
  state: { tabConfigList: [], rawConfigApiData: [], netWorkWithDataState: NetWorkAndDataState.netWorkWithData },
});
