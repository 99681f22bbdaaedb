import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';

type CampaignAllListState = {
  onlyForYouAllList: CampaignCardData[];
  onlyForYouAllListUrl: string | null;
  specialFeaturedList: CampaignCardData[];
  specialFeaturedListUrl: string | null;
};

declare module '@/core/store' {
  interface RootState {
    campaignAllList: CampaignAllListState;
  }
  interface Actions {
    'campaignAllList/onlyForYouAllListRefresh': undefined;
    'campaignAllList/onlyForYouAllListLoadMore': undefined;
    'campaignAllList/specialFeaturedRefresh': undefined;
    'campaignAllList/specialFeaturedAllListLoadMore': undefined;
    'campaignAllList/clearData': undefined;
  }
}

const state: CampaignAllListState = {
  onlyForYouAllList: [],
  onlyForYouAllListUrl: null,
  specialFeaturedList: [],
  specialFeaturedListUrl: null,
};

export const campaignAllList = defineModel({
  namespace: 'campaignAllList',
  state,
  reducers: { clearData: () => state },
});
