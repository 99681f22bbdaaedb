import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';

type CampaignListState = {
  whatsNewEarnSection: CampaignCardData[];
  whatsNewRedeemSection: CampaignCardData[];
  homeFeatureList: CampaignCardData[];
  homeFeaturelUrl: string | null;
  homeOnlyForYouList: CampaignCardData[];
  homeOnlyForYouListOriginData: CampaignCardData[];
};
type Page = { features: CampaignCardData[]; featuresLink: string };

declare module '@/core/store' {
  interface RootState {
    campaignList: CampaignListState;
  }
  interface Actions {
    'campaignList/refreshAllList': undefined;
    'campaignList/homeWhatsNewListRefresh': undefined;
    'campaignList/homeFeatureListRefresh': undefined;
    'campaignList/homeFeatureListRefreshWithAssemble': Page;
    'campaignList/homeFeatureListLoadMore': undefined;
    'campaignList/homeFeatureListLoadMoreWithAssemble': Page;
    'campaignList/homeOnlyForYouListRefresh': undefined;
    'campaignList/refreshOnlyForYouListAndFeatures': undefined;
    'campaignList/clearList': undefined;
  }
}

const noCampaigns = {
  whatsNewEarnSection: [],
  whatsNewRedeemSection: [],
  homeFeatureList: [],
  homeOnlyForYouList: [],
  homeOnlyForYouListOriginData: [],
};

export const campaignList = defineModel({
  namespace: 'campaignList',
  state: { ...noCampaigns, homeFeaturelUrl: null },
  reducers: { clearList: (state) => ({ ...state, ...noCampaigns }) },
});
