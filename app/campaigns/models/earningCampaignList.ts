import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';

type List = { storeDataKey: string; categoryId: number | string };
type Page = { storeDataKey: string; offers?: CampaignCardData[]; nextLink: string };

declare module '@/core/store' {
  interface RootState {
    /** The campaigns of each tab and the address of its next page, by the tab's key. */
    earningCampaignList: { offerDataMap: Record<string, CampaignCardData[]>; offerLinkMap: Record<string, string> };
  }
  interface Actions {
    'earningCampaignList/loadOfferList': List;
    'earningCampaignList/offerListLoadMore': List;
    'earningCampaignList/offerListRefreshWithAssemble': Page;
    'earningCampaignList/offerListLoadMoreWithAssemble': Page;
    'earningCampaignList/clearOfferPageData': undefined;
  }
}

export const earningCampaignList = defineModel('earningCampaignList', {
  state: { offerDataMap: {}, offerLinkMap: {} },
  reducers: { clearOfferPageData: () => ({ offerDataMap: {}, offerLinkMap: {} }) },
});
