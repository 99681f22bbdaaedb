import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import { getBrandRelatedCampaigns } from '@/campaigns/services';
import {
  apiServerHandle,
  loadRecord,
  NetWorkAndDataState,
  networkAvailable,
  trackRequest,
  withLoadingFlag,
} from '@/core/requestStatus';
import { loadNextPage, refresh, type PagedList } from '@/core/paging';
import { createAction, latest, sagaEffects, type Model } from '@/core/store';
import { showServerErrorToast } from '@/core/toasts';
import {
  assembleBrandList,
  getBrandItem,
  isEarnedAtPartners,
  type DiscoverBrand,
} from '@/discovery/records/storeItems';
import type { BrandActivityType } from '@/discovery/records/stores';
import { getAllDiscoverBrands, getBrandDetail, getStoreWithFilter } from '@/discovery/services';
import { isOnline } from '@/platform/network';

declare module '@/core/store' {
  interface Actions {
    /** `sort: 'display_priority'` loads the partners of the discover tab, anything else the list of all partners. */
    'discover/getBrands': { sort?: string; listFilter?: BrandActivityType[] };
    'discover/getBrandsMore': undefined;
    'discover/getBrandDetail': { brandId: number };
    /** `isBrandInfo`: the request comes from a campaign's page, not from the partner's own page. */
    'discover/getBrandRelatedStores': { brandId: number; isBrandInfo?: boolean };
    'discover/getBrandRelatedCampaigns': { brandId: number; campaignType: string };
  }
}

const { netWorkWithData, netWorkWithNoData, noNetWorkWithNoData } = NetWorkAndDataState;
const update = createAction('discover/updateState');

const allBrands: PagedList<DiscoverBrand> = {
  pageName: 'BrandList',
  select: ({ discover }) => ({ rows: discover.brandList, nextLink: discover.brandNextLink }),
  fetchPage: (pageLink) => getAllDiscoverBrands({ pageLink }),
  parse: assembleBrandList,
  getId: ({ id }) => id,
  save: (brandList, brandNextLink) => {
    const brandListNetWorkWithDataState = brandList.length ? netWorkWithData : netWorkWithNoData;
    return sagaEffects.put(update({ brandList, brandNextLink, brandListNetWorkWithDataState }));
  },
  showsFailureToast: true,
};

const setFooter = (BrandListFooterRefOnFinish: boolean) =>
  sagaEffects.put(createAction('pullrefreshandloadmore/updateState')({ BrandListFooterRefOnFinish }));

const isForDiscoverTab = (sort?: string) => sort === 'display_priority';

export const brandEffects = {
  getBrands: latest(
    function* ({ payload: { sort, listFilter } }, { call, put }) {
      if (isForDiscoverTab(sort)) {
        yield* apiServerHandle([getAllDiscoverBrands, { sort }], ({ data }) =>
          put(update({ brandListDiscover: assembleBrandList(data) })),
        );
        return;
      }
      const brandListNetWorkWithDataState = (yield* call(isOnline)) ? netWorkWithData : noNetWorkWithNoData;
      yield* put(update({ brandListNetWorkWithDataState, brandList: [] }));
      yield* setFooter(false);
      yield* withLoadingFlag(
        (brandListLoading) => put(update({ brandListLoading })),
        () =>
          refresh(
            allBrands.pageName,
            false,
            [getAllDiscoverBrands, { sort, activityTypeFilter: listFilter?.join(',') }],
            function* ({ data }, nextLink) {
              yield* allBrands.save(assembleBrandList(data), nextLink);
              yield* setFooter(true);
            },
            () => showServerErrorToast(),
          ),
      );
    },
    // The discover tab and the list of all partners load independently, so one request does not cancel the other.
    ({ sort }) => isForDiscoverTab(sort),
  ),

  getBrandsMore: latest(function* (_, { call }) {
    if (yield* call(networkAvailable)) yield* loadNextPage(allBrands);
  }),

  getBrandDetail: latest(function* ({ payload: { brandId } }, { put }) {
    yield* loadRecord({
      request: [getBrandDetail, brandId],
      parse: getBrandItem,
      save: (brandDetail) => put(update({ brandDetail })),
      show: (brandDetailStatus) => put(update({ brandDetailStatus })),
      showsFailureToast: true,
    });
  }),

  // Requests the stores only once until the page closes, and a failure counts as "no stores" until then. Only after an
  // empty response, the next visit of the page requests them again.
  getBrandRelatedStores: latest(function* ({ payload: { brandId, isBrandInfo = false } }, { put, select }) {
    const { brandInfoRelatedId, brandRelatedId } = yield* select(({ discover }) => discover);
    if (brandId === (isBrandInfo ? brandInfoRelatedId : brandRelatedId)) return;
    const saveResult = (hasStores: boolean) =>
      put(
        update(
          isBrandInfo
            ? { brandInfoHasRelatedStores: hasStores, brandInfoRelatedId: brandId }
            : { brandHasRelatedStores: hasStores, brandRelatedId: brandId },
        ),
      );
    yield* apiServerHandle(
      [getStoreWithFilter, { topBrandId: brandId }],
      function* ({ data }) {
        if (data.length) yield* saveResult(true);
      },
      () => saveResult(false),
    );
  }),

  getBrandRelatedCampaigns: latest(function* ({ payload: { brandId, campaignType } }, { put, select }) {
    const state = yield* select(({ discover }) => discover);
    const brandCampaignsOf = `${brandId} ${campaignType}`;
    // Kept to show them again if the request fails.
    const earlierCampaigns = state.brandCampaignsOf === brandCampaignsOf ? state.brandRelatedCampaigns : [];
    yield* put(update({ brandRelatedCampaigns: [], brandCampaignsOf }));
    yield* trackRequest(
      (status) =>
        put(
          update({
            brandRelatedCampaignsLoading: status === 'loading',
            hasBrandCampaignsFailed: status === 'failed' && !earlierCampaigns.length,
            ...(status === 'failed' && { brandRelatedCampaigns: earlierCampaigns }),
          }),
        ),
      () =>
        apiServerHandle([getBrandRelatedCampaigns, brandId, campaignType], ({ data }) => {
          const isShown = (campaign: CampaignCardData) =>
            isEarnedAtPartners(campaign) || (campaign.isDisplaying && campaign.type === CAMPAIGN_TYPE_COUPON);
          return put(update({ brandRelatedCampaigns: assembleCampaign(data).filter(isShown) }));
        }),
    );
  }),
} satisfies Model<'discover'>['effects'];
