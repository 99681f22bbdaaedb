import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import {
  getHomeFeaturedData,
  getHomeOnlyForYouData,
  getHomeWhatsNewListEarnSection,
  getHomeWhatsNewListRedeemSection,
  getSpecialFeaturedAllListData,
} from '@/campaigns/services';
import { getDataWithDelay, getNextPageLink, hasMoreData, loadNextPage, type PagedList } from '@/core/paging';
import { isSuccess, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects } from '@/core/store';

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

const featured: PagedList<CampaignCardData> = {
  pageName: 'HomeList',
  select: ({ campaignList: { homeFeatureList: rows, homeFeaturelUrl: nextLink } }) => ({ rows, nextLink }),
  fetchPage: getHomeFeaturedData,
  parse: assembleCampaign,
  getId: ({ campaignId }) => campaignId,
  save: (features, featuresLink) =>
    sagaEffects.put(createAction('campaignList/homeFeatureListRefreshWithAssemble')({ features, featuresLink })),
};

export const campaignList = defineModel('campaignList', {
  state: { ...noCampaigns, homeFeaturelUrl: null },
  resetOn: 'users/logoutUser',
  reducers: {
    clearList: (state) => ({ ...state, ...noCampaigns }),
    homeFeatureListRefreshWithAssemble: (state, { payload: { features, featuresLink } }) => ({
      ...state,
      homeFeatureList: features,
      homeFeaturelUrl: featuresLink,
    }),
  },
  effects: {
    *refreshAllList(_, { put }) {
      yield* put(createAction('campaignList/clearList')());
      yield* put(createAction('campaignList/homeFeatureListRefresh')());
      yield* put(createAction('campaignList/homeWhatsNewListRefresh')());
    },

    homeWhatsNewListRefresh: latest(function* (_, { all, call, put }) {
      const [earn, redeem] = yield* all([call(getHomeWhatsNewListEarnSection), call(getHomeWhatsNewListRedeemSection)]);
      yield* put(
        createAction('campaignList/updateState')({
          ...(isSuccess(earn) && { whatsNewEarnSection: assembleCampaign(earn.data) }),
          ...(isSuccess(redeem) && { whatsNewRedeemSection: assembleCampaign(redeem.data) }),
        }),
      );
    }),

    *homeFeatureListRefresh(_, { put }) {
      const response = yield* getDataWithDelay(getSpecialFeaturedAllListData, null);
      const featuresLink = isSuccess(response) ? getNextPageLink(response) : '';
      if (isSuccess(response)) {
        const features = assembleCampaign(response.data);
        yield* put(createAction('campaignList/homeFeatureListRefreshWithAssemble')({ features, featuresLink }));
      }
      yield* hasMoreData(featured.pageName, featuresLink);
    },

    homeFeatureListLoadMore: latest(() => loadNextPage(featured)),

    *homeOnlyForYouListRefresh(_, { put, select }) {
      if (!(yield* select((state) => state.users.isLogin))) return;
      const response = yield* getDataWithDelay(getHomeOnlyForYouData, undefined);
      if (!isSuccess(response)) return;
      const homeOnlyForYouList = assembleCampaign(response.data);
      yield* put(
        createAction('campaignList/updateState')({
          homeOnlyForYouList,
          homeOnlyForYouListOriginData: homeOnlyForYouList,
        }),
      );
    },

    refreshOnlyForYouListAndFeatures: latest((_, { all, put }) =>
      withLoadingFlag(
        (HomeListIsRefreshing) => put(createAction('pullrefreshandloadmore/updateState')({ HomeListIsRefreshing })),
        function* () {
          yield* all([
            put.resolve(createAction('campaignList/homeOnlyForYouListRefresh')()),
            put.resolve(createAction('campaignList/homeFeatureListRefresh')()),
          ]);
        },
      ),
    ),
  },
});
