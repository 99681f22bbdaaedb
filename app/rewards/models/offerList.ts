import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';

type List = { storeDataKey: string; categoryId: number | string };
type Page = { storeDataKey: string; offers?: CampaignCardData[]; nextLink: string };

declare module '@/core/store' {
  interface RootState {
    /** The coupon campaigns of each tab and the address of its next page, by the tab's key. */
    offerList: { offerDataMap: Record<string, CampaignCardData[]>; offerLinkMap: Record<string, string> };
  }
  interface Actions {
    'offerList/loadOfferList': List;
    'offerList/offerListLoadMore': List;
    'offerList/offerListRefreshWithAssemble': Page;
    'offerList/offerListLoadMoreWithAssemble': Page;
    'offerList/clearOfferPageData': undefined;
  }
}

export const offerList = defineModel('offerList', {
  state: { offerDataMap: {}, offerLinkMap: {} },
  reducers: { clearOfferPageData: () => ({ offerDataMap: {}, offerLinkMap: {} }) },
});
