import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import {
  getHomeFeaturedData,
  getHomeOnlyForYouData,
  getHomeWhatsNewListEarnSection,
  getHomeWhatsNewListRedeemSection,
  getSpecialFeaturedAllListData,
} from '@/campaigns/services';
import { isSuccess, raiseWhile } from '@/core/outcomes';
import { getDataWithDelay, hasMoreData, loadNextPage, nextPageOf, type PagedList } from '@/core/paging';
import { createAction, defineModel, latest, operations } from '@/core/store';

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
  held: ({ campaignList: { homeFeatureList: rows, homeFeaturelUrl: nextLink } }) => ({ rows, nextLink }),
  ask: getHomeFeaturedData,
  read: assembleCampaign,
  idOf: ({ campaignId }) => campaignId,
  keep: (features, featuresLink) =>
    operations.put(createAction('campaignList/homeFeatureListRefreshWithAssemble')({ features, featuresLink })),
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
      const reply = yield* getDataWithDelay(getSpecialFeaturedAllListData, null);
      const featuresLink = isSuccess(reply) ? nextPageOf(reply) : '';
      if (isSuccess(reply)) {
        const features = assembleCampaign(reply.data);
        yield* put(createAction('campaignList/homeFeatureListRefreshWithAssemble')({ features, featuresLink }));
      }
      yield* hasMoreData(featured.pageName, featuresLink);
    },

    homeFeatureListLoadMore: latest(() => loadNextPage(featured)),

    *homeOnlyForYouListRefresh(_, { put, select }) {
      if (!(yield* select((state) => state.users.isLogin))) return;
      const reply = yield* getDataWithDelay(getHomeOnlyForYouData, undefined);
      if (!isSuccess(reply)) return;
      const homeOnlyForYouList = assembleCampaign(reply.data);
      yield* put(
        createAction('campaignList/updateState')({
          homeOnlyForYouList,
          homeOnlyForYouListOriginData: homeOnlyForYouList,
        }),
      );
    },

    refreshOnlyForYouListAndFeatures: latest((_, { all, put }) =>
      raiseWhile(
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
