import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getOnlyForYouAllListData, getSpecialFeaturedAllListData } from '@/campaigns/services';
import { loadFirstPage, loadNextPage, type PagedList } from '@/core/paging';
import { checkNetWorkAndShowMessage } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';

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

const listOf = (
  pageName: string,
  field: 'onlyForYouAllList' | 'specialFeaturedList',
  getPage: typeof getOnlyForYouAllListData,
): PagedList<CampaignCardData> => ({
  pageName,
  select: ({ campaignAllList: slice }) => ({ rows: slice[field], nextLink: slice[`${field}Url`] }),
  fetchPage: getPage,
  parse: assembleCampaign,
  getId: ({ campaignId }) => campaignId,
  save: (rows, nextLink) =>
    sagaEffects.put(createAction('campaignAllList/updateState')({ [field]: rows, [`${field}Url`]: nextLink })),
});
const onlyForYou = listOf('OnlyForYouAllList', 'onlyForYouAllList', getOnlyForYouAllListData);
const featured = listOf('SpecialFeaturedList', 'specialFeaturedList', getSpecialFeaturedAllListData);

function* loadNext(list: PagedList<CampaignCardData>): SagaGenerator<void> {
  yield* sagaEffects.call(checkNetWorkAndShowMessage);
  yield* loadNextPage(list);
}

export const campaignAllList = defineModel('campaignAllList', {
  state,
  resetOn: 'users/logoutUser',
  reducers: { clearData: () => state },
  effects: {
    onlyForYouAllListRefresh: latest(() => loadFirstPage(onlyForYou)),
    specialFeaturedRefresh: latest(() => loadFirstPage(featured)),
    onlyForYouAllListLoadMore: latest(() => loadNext(onlyForYou)),
    specialFeaturedAllListLoadMore: latest(() => loadNext(featured)),
  },
});
