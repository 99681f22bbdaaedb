import type { CampaignCardData } from '@/campaigns/records/card';
import { NetWorkAndDataState } from '@/core/outcomes';
import { defineModel } from '@/core/store';
import { FilterType, type DiscoverBrand, type StoreFilters, type StoreItem } from '@/discovery/records/stores';

type Position = { latitude: number; longitude: number };

type DiscoverState = {
  // The search of the map.
  filterMapStores: StoreItem[];
  /** Null while a search runs. */
  nextPageLink: string | null;
  filterType: FilterType;
  brand: Partial<DiscoverBrand>;
  filterKeys: StoreFilters;
  storeLoading: boolean;
  activityNewLoading: boolean;
  storeDetail: Partial<StoreItem>;
  storeDetailIsLoading: boolean;
  brandList: DiscoverBrand[];
  brandNextLink: string;
  brandListLoading: boolean;
  brandListNetWorkWithDataState: NetWorkAndDataState;
  brandListDiscover: DiscoverBrand[];
  brandDetail: Partial<DiscoverBrand>;
  brandRelatedCampaigns: CampaignCardData[];
  brandRelatedCampaignsLoading: boolean;
  // The brand whose stores were looked for last, and whether it has any: for its own page, and for a campaign's.
  brandRelatedId: number | null;
  brandHasRelatedStores: boolean;
  brandInfoRelatedId: number | null;
  brandInfoHasRelatedStores: boolean;
  discoverStores: StoreItem[];
  nearByCampaigns: CampaignCardData[];
  locationPermissionGrant: boolean;
};

declare module '@/core/store' {
  interface RootState {
    discover: DiscoverState;
  }
  interface Actions {
    /** `afterAction` learns how many stores were found; false when the search failed. */
    'discover/getFilteredStores': {
      filterType?: FilterType;
      brand?: Partial<DiscoverBrand>;
      location?: Position;
      filterKeys?: StoreFilters;
      afterAction?: (count: number | false, info?: { netWorkError: boolean }) => void;
    };
    'discover/getFilteredStoresMore': undefined;
    'discover/filterStores': Partial<
      Pick<DiscoverState, 'filterMapStores' | 'filterKeys' | 'filterType' | 'brand' | 'nextPageLink'>
    >;
    'discover/filterStoresMore': { data: object[]; nextPageLink: string };
    'discover/resetMapFilter': undefined;
    'discover/getStoreDetail': { storeId: number };
    'discover/assembleStoreDetail': { data: object };
    'discover/resetStoreDetail': undefined;
    'discover/getBrands': { sort?: string; listFilter?: string[] };
    'discover/getBrandsMore': undefined;
    'discover/assembleBrandListMore': { data: object[]; brandNextLink: string };
    'discover/resetBrandList': undefined;
    'discover/getBrandDetail': { brandId: number };
    /** `isBrandInfo`: asked by a campaign's brand block. */
    'discover/getBrandRelatedStores': { brandId: number; isBrandInfo?: boolean };
    'discover/getBrandRelatedCampaigns': { brandId: number; campaignType: string };
    'discover/resetBrandDetail': undefined;
    'discover/getNearByStores': { location: Position };
    'discover/getNearByCampaigns': { location: Position };
    'discover/assembleNearByStores': { data: object[] };
    'discover/resetDiscover': undefined;
  }
}

const noSearch = {
  filterMapStores: [],
  nextPageLink: '',
  filterType: FilterType.Activities,
  brand: {},
  filterKeys: { brand: [], districts: [], subcategories: [], searchForReverse: false },
  storeLoading: false,
  activityNewLoading: true,
};
const noBrands = {
  brandList: [],
  brandNextLink: '',
  brandListLoading: false,
  brandListNetWorkWithDataState: NetWorkAndDataState.netWorkWithData,
};
const noBrand = {
  brandDetail: {},
  brandRelatedCampaigns: [],
  brandRelatedCampaignsLoading: false,
  brandRelatedId: null,
  brandHasRelatedStores: false,
};

const state: DiscoverState = {
  ...noSearch,
  ...noBrands,
  ...noBrand,
  storeDetail: {},
  storeDetailIsLoading: false,
  brandListDiscover: [],
  brandInfoRelatedId: null,
  brandInfoHasRelatedStores: false,
  discoverStores: [],
  nearByCampaigns: [],
  locationPermissionGrant: false,
};

export const discover = defineModel('discover', {
  state,
  reducers: {
    resetMapFilter: (slice) => ({ ...slice, ...noSearch }),
    resetStoreDetail: (slice) => ({ ...slice, storeDetail: {} }),
    resetBrandList: (slice) => ({ ...slice, ...noBrands }),
    resetBrandDetail: (slice) => ({ ...slice, ...noBrand }),
    resetDiscover: () => state,
  },
});
