import { assembleCampaign } from '@/campaigns/records/card';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import { getBrandRelatedCampaigns } from '@/campaigns/services';
import { apiServerHandle, NetWorkAndDataState, networkAvailable } from '@/core/outcomes';
import { loadNextPage, refresh, type PagedList } from '@/core/paging';
import { readRecord } from '@/core/records';
import { createAction, latest, operations, type Model } from '@/core/store';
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
    /** "display_priority" fills the row of the discover tab, everything else the list of all brands. */
    'discover/getBrands': { sort?: string; listFilter?: BrandActivityType[] };
    'discover/getBrandsMore': undefined;
    'discover/getBrandDetail': { brandId: number };
    /** `isBrandInfo`: asked by a campaign's brand block. */
    'discover/getBrandRelatedStores': { brandId: number; isBrandInfo?: boolean };
    'discover/getBrandRelatedCampaigns': { brandId: number; campaignType: string };
  }
}

const update = createAction('discover/updateState');

const allBrands: PagedList<DiscoverBrand> = {
  pageName: 'BrandList',
  held: ({ discover }) => ({ rows: discover.brandList, nextLink: discover.brandNextLink }),
  ask: (pageLink) => getAllDiscoverBrands({ pageLink }),
  read: assembleBrandList,
  idOf: ({ id }) => id,
  keep: (brandList, brandNextLink) => operations.put(update({ brandList, brandNextLink })),
  isFailureTold: true,
};

const setFooter = (BrandListFooterRefOnFinish: boolean) =>
  operations.put(createAction('pullrefreshandloadmore/updateState')({ BrandListFooterRefOnFinish }));

export const brandEffects = {
  getBrands: latest(function* ({ payload: { sort, listFilter } }, { call, put }) {
    if (sort === 'display_priority') {
      yield* apiServerHandle([getAllDiscoverBrands, { sort }], ({ data }) =>
        put(update({ brandListDiscover: assembleBrandList(data) })),
      );
      return;
    }
    const { netWorkWithData, netWorkWithNoData, noNetWorkWithNoData } = NetWorkAndDataState;
    const brandListNetWorkWithDataState = (yield* call(isOnline)) ? netWorkWithData : noNetWorkWithNoData;
    yield* put(update({ brandListNetWorkWithDataState, brandList: [], brandListLoading: true }));
    yield* setFooter(false);
    yield* refresh(
      allBrands.pageName,
      false,
      [getAllDiscoverBrands, { sort, activityTypeFilter: listFilter?.join(',') }],
      function* ({ data }, brandNextLink) {
        const brandList = assembleBrandList(data);
        yield* put(
          update({
            brandList,
            brandNextLink,
            brandListLoading: false,
            brandListNetWorkWithDataState: brandList.length ? netWorkWithData : netWorkWithNoData,
          }),
        );
        yield* setFooter(true);
      },
      function* () {
        showServerErrorToast();
        yield* put(update({ brandListLoading: false }));
      },
    );
  }),

  getBrandsMore: latest(function* (_, { call }) {
    if (yield* call(networkAvailable)) yield* loadNextPage(allBrands);
  }),

  getBrandDetail: latest(function* ({ payload: { brandId } }, { put }) {
    yield* apiServerHandle([getBrandDetail, brandId], function* ({ data }) {
      const brandDetail = readRecord(data, getBrandItem);
      if (brandDetail) yield* put(update({ brandDetail }));
    });
  }),

  // An answer is kept until the page that asked closes, except that there are no stores: the next visit asks again.
  getBrandRelatedStores: latest(function* ({ payload: { brandId, isBrandInfo = false } }, { put, select }) {
    const { brandInfoRelatedId, brandRelatedId } = yield* select(({ discover }) => discover);
    if (brandId === (isBrandInfo ? brandInfoRelatedId : brandRelatedId)) return;
    const keep = (hasStores: boolean) =>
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
        if (data.length) yield* keep(true);
      },
      () => keep(false),
    );
  }),

  getBrandRelatedCampaigns: latest(function* ({ payload: { brandId, campaignType } }, { put }) {
    yield* put(update({ brandRelatedCampaigns: [], brandRelatedCampaignsLoading: true }));
    yield* apiServerHandle([getBrandRelatedCampaigns, brandId, campaignType], ({ data }) => {
      const campaigns = assembleCampaign(data).filter(
        (campaign) => isEarnedAtPartners(campaign) || (campaign.isDisplaying && campaign.type === CAMPAIGN_TYPE_COUPON),
      );
      return put(update({ brandRelatedCampaigns: campaigns }));
    });
    yield* put(update({ brandRelatedCampaignsLoading: false }));
  }),
} satisfies Model<'discover'>['effects'];
