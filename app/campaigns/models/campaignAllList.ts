import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getOnlyForYouAllListData, getSpecialFeaturedAllListData } from '@/campaigns/services';
import { checkNetWorkAndShowMessage } from '@/core/outcomes';
import { appendPage, getDataWithDelay, hasMoreData, refresh, subHeaderLink } from '@/core/paging';
import { createAction, defineModel, latest, operations, type Step } from '@/core/store';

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

type List = {
  pageName: string;
  field: 'onlyForYouAllList' | 'specialFeaturedList';
  service: typeof getOnlyForYouAllListData;
};
const onlyForYou: List = {
  pageName: 'OnlyForYouAllList',
  field: 'onlyForYouAllList',
  service: getOnlyForYouAllListData,
};
const featured: List = {
  pageName: 'SpecialFeaturedList',
  field: 'specialFeaturedList',
  service: getSpecialFeaturedAllListData,
};

const keep = ({ field }: List, campaigns: CampaignCardData[], nextLink: string): Step<void> =>
  operations.put(createAction('campaignAllList/updateState')({ [field]: campaigns, [`${field}Url`]: nextLink }));

function* loadFirst(list: List): Step<void> {
  const held = yield* operations.select((root) => root.campaignAllList[list.field]);
  yield* refresh(list.pageName, held.length > 0, [list.service], (reply, nextLink) =>
    keep(list, assembleCampaign(reply.data), nextLink),
  );
}

function* loadNext(list: List): Step<void> {
  yield* operations.call(checkNetWorkAndShowMessage);
  const link = yield* operations.select((root) => root.campaignAllList[`${list.field}Url`]);
  const reply = yield* getDataWithDelay(list.service, link, list.pageName);
  const nextLink = reply?.status === 200 ? subHeaderLink(reply.headers.link) : '';
  if (reply?.status === 200) {
    const held = yield* operations.select((root) => root.campaignAllList[list.field]);
    yield* keep(
      list,
      appendPage(held, assembleCampaign(reply.data), ({ campaignId }) => campaignId),
      nextLink,
    );
  }
  yield* hasMoreData(list.pageName, nextLink);
}

export const campaignAllList = defineModel('campaignAllList', {
  state,
  reducers: { clearData: () => state },
  effects: {
    onlyForYouAllListRefresh: () => loadFirst(onlyForYou),
    specialFeaturedRefresh: () => loadFirst(featured),
    onlyForYouAllListLoadMore: latest(() => loadNext(onlyForYou)),
    specialFeaturedAllListLoadMore: latest(() => loadNext(featured)),
  },
});
