import { CAMPAIGN_TYPE_EARNING } from '@/campaigns/records/campaign';
import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getCampaignDetail } from '@/campaigns/services';
import { lastPosition } from '@/core/location';
import { withMinimumDuration } from '@/core/paging';
import { readRecords } from '@/core/records';
import {
  apiServerHandle,
  isSuccess,
  loadRecord,
  NetWorkAndDataState,
  networkAvailable,
  type RecordStatus,
} from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import { brandEffects } from '@/discovery/models/discoverBrands';
import { initialSearch, searchEffects, type SearchState } from '@/discovery/models/discoverSearch';
import { assembleMapStores, getOneStore, type DiscoverBrand, type StoreItem } from '@/discovery/records/storeItems';
import { getStoreDetail, getStoreWithFilter } from '@/discovery/services';

type Place = { latitude: number; longitude: number };

type DiscoverState = SearchState & {
  storeDetail: Partial<StoreItem>;
  /** True before the first request too. */
  storeDetailIsLoading: boolean;
  isStoreGone: boolean;
  brandList: DiscoverBrand[];
  brandNextLink: string;
  /** True before the first request too. */
  brandListLoading: boolean;
  brandListNetWorkWithDataState: NetWorkAndDataState;
  brandListDiscover: DiscoverBrand[];
  brandDetail: Partial<DiscoverBrand>;
  brandDetailStatus: RecordStatus;
  brandRelatedCampaigns: CampaignCardData[];
  brandRelatedCampaignsLoading: boolean;
  hasBrandCampaignsFailed: boolean;
  /** The partner's id and the campaign type to which `brandRelatedCampaigns` belong. */
  brandCampaignsOf?: string;
  // Whether a partner has stores, and for which partner this was checked last. The partner's page and a campaign's page
  // each have their own pair of fields.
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
    'discover/resetMapFilter': undefined;
    'discover/getStoreDetail': { storeId: number };
    'discover/resetStoreDetail': undefined;
    'discover/resetBrandList': undefined;
    'discover/resetBrandDetail': undefined;
    'discover/getNearByStores': { location: Place };
    'discover/getNearByCampaigns': { location: Place };
    'discover/resetDiscover': undefined;
  }
}

const initialBrandList = {
  brandList: [],
  brandNextLink: '',
  brandListLoading: true,
  brandListNetWorkWithDataState: NetWorkAndDataState.netWorkWithData,
};
const initialStoreDetail = { storeDetail: {}, storeDetailIsLoading: true, isStoreGone: false };
const initialBrandDetail = {
  brandDetail: {},
  brandDetailStatus: 'loading' as const,
  brandRelatedCampaigns: [],
  hasBrandCampaignsFailed: false,
  brandRelatedId: null,
  brandHasRelatedStores: false,
};

const state: DiscoverState = {
  ...initialSearch,
  ...initialBrandList,
  ...initialBrandDetail,
  ...initialStoreDetail,
  brandListDiscover: [],
  brandRelatedCampaignsLoading: false,
  brandInfoRelatedId: null,
  brandInfoHasRelatedStores: false,
  discoverStores: [],
  nearByCampaigns: [],
  locationPermissionGrant: false,
};

const update = createAction('discover/updateState');

/** The loading indicator shows at least this long. */
const minimumMs = 1000;

export const discover = defineModel('discover', {
  state,
  resetOn: 'users/logoutUser',
  resetFields: ['brandRelatedCampaigns', 'nearByCampaigns'],
  reducers: {
    resetMapFilter: (slice) => ({ ...slice, ...initialSearch }),
    resetStoreDetail: (slice) => ({ ...slice, ...initialStoreDetail }),
    resetBrandList: (slice) => ({ ...slice, ...initialBrandList }),
    // Leaves `brandRelatedCampaignsLoading` alone, because the next partner's campaigns may already be loading.
    resetBrandDetail: (slice) => ({ ...slice, ...initialBrandDetail }),
    resetDiscover: () => state,
  },
  effects: {
    getStoreDetail: latest(function* ({ payload: { storeId } }, { call, put }) {
      const show = (status: RecordStatus) =>
        put(update({ storeDetailIsLoading: status === 'loading', isStoreGone: status === 'notFound' }));
      if (!(yield* call(networkAvailable))) {
        yield* show('failed');
        return;
      }
      const { coords } = lastPosition();
      const request = () => withMinimumDuration(minimumMs, () => getStoreDetail(storeId, coords));
      yield* loadRecord({
        request: [request],
        parse: getOneStore,
        save: (storeDetail) => put(update({ storeDetail })),
        show,
        showsFailureToast: true,
      });
    }),

    getNearByStores: latest(function* ({ payload: { location } }, { call, put }) {
      if (!(yield* call(networkAvailable))) return;
      const { coords } = lastPosition();
      const search = { centre: location, userLocation: coords, isNearBy: true, hideCampaigns: true };
      yield* apiServerHandle([getStoreWithFilter, search], ({ data }) =>
        put(update({ discoverStores: assembleMapStores(data) })),
      );
    }),

    getNearByCampaigns: latest(function* ({ payload: { location } }, { all, call, put }) {
      if (!(yield* call(networkAvailable))) return;
      yield* apiServerHandle([getStoreWithFilter, { centre: location, isNearBy: true }], function* ({ data }) {
        const campaigns = data.flatMap((store) => readRecords(store?.campaigns));
        const ids = new Set(campaigns.filter(({ type }) => type === CAMPAIGN_TYPE_EARNING).map(({ id }) => id));
        const responses = yield* all([...ids].map((id) => call(getCampaignDetail, id)));
        const nearByCampaigns = assembleCampaign(responses.filter(isSuccess).map((response) => response.data));
        yield* put(update({ nearByCampaigns: nearByCampaigns.filter(({ isDisplaying }) => isDisplaying) }));
      });
    }),

    ...searchEffects,
    ...brandEffects,
  },
});
