import { CAMPAIGN_TYPE_EARNING } from '@/campaigns/records/campaign';
import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getCampaignDetail } from '@/campaigns/services';
import { defaultLocation, lastPosition } from '@/core/location';
import { apiServerHandle, isSuccess, NetWorkAndDataState, networkAvailable, showFailure } from '@/core/outcomes';
import { answerAfter, appendPage, subHeaderLink } from '@/core/paging';
import { readRecord } from '@/core/records';
import { createAction, defineModel, latest } from '@/core/store';
import { delay } from '@/core/time';
import { currentSession } from '@/core/tokens';
import { brandEffects } from '@/discovery/models/discoverBrands';
import { assembleMapStores, getOneStore, type DiscoverBrand, type StoreItem } from '@/discovery/records/storeItems';
import { Activities, FilterType, type StoreFilters } from '@/discovery/records/stores';
import { getStoreDetail, getStoreWithFilter } from '@/discovery/services';

type Place = { latitude: number; longitude: number };

type DiscoverState = {
  // The search of the map.
  filterMapStores: StoreItem[];
  /** Null while a search runs. */
  nextPageLink: string | null;
  filterType: FilterType;
  brand: Partial<DiscoverBrand>;
  filterKeys: StoreFilters;
  storeLoading: boolean;
  /** The list waits for its stores; the map may show them already. */
  activityNewLoading: boolean;
  storeDetail: Partial<StoreItem>;
  /** Also before it is asked for. */
  storeDetailIsLoading: boolean;
  brandList: DiscoverBrand[];
  brandNextLink: string;
  /** Also before they are asked for. */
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
      location?: Place;
      filterKeys?: StoreFilters;
      afterAction?: (count: number | false, info?: { netWorkError: boolean }) => void;
    };
    'discover/getFilteredStoresMore': undefined;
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
  brandListLoading: true,
  brandListNetWorkWithDataState: NetWorkAndDataState.netWorkWithData,
};
const noStore = { storeDetail: {}, storeDetailIsLoading: true };
const noBrand = { brandDetail: {}, brandRelatedCampaigns: [], brandRelatedId: null, brandHasRelatedStores: false };

const state: DiscoverState = {
  ...noSearch,
  ...noBrands,
  ...noBrand,
  ...noStore,
  brandListDiscover: [],
  brandRelatedCampaignsLoading: false,
  brandInfoRelatedId: null,
  brandInfoHasRelatedStores: false,
  discoverStores: [],
  nearByCampaigns: [],
  locationPermissionGrant: false,
};

const update = createAction('discover/updateState');

/** So long a member sees that something is looked for. */
const minimumMs = 1000;

/** The server knows the five activities as kinds of stores. */
const activityIdOf = (filterType: FilterType) => Object.values(Activities).find(({ type }) => type === filterType)?.id;

export const discover = defineModel('discover', {
  state,
  reducers: {
    resetMapFilter: (slice) => ({ ...slice, ...noSearch }),
    resetStoreDetail: (slice) => ({ ...slice, ...noStore }),
    resetBrandList: (slice) => ({ ...slice, ...noBrands }),
    // The campaigns may be loading for the next brand by now.
    resetBrandDetail: (slice) => ({ ...slice, ...noBrand }),
    resetDiscover: () => state,
  },
  effects: {
    getFilteredStores: latest(function* ({ payload }, { call, put, select }) {
      const { location: centre, afterAction, ...wanted } = payload;
      if (!(yield* call(networkAvailable))) {
        afterAction?.(false, { netWorkError: true });
        return;
      }
      const asked = currentSession();
      const startedAt = Date.now();
      const { filterType: wantedType, brand: wantedBrand } = wanted;
      yield* put(
        update({
          storeLoading: true,
          nextPageLink: null,
          filterMapStores: [],
          ...(centre && { activityNewLoading: true }),
          ...(wantedType && { filterType: wantedType }),
          ...(wantedType === FilterType.Brand && wantedBrand && { brand: wantedBrand }),
        }),
      );
      const held = yield* select((root) => root.discover);
      const { coords: member } = lastPosition();
      const { brands, subcategories, categoryID, districts, searchForReverse } = wanted.filterKeys ?? held.filterKeys;
      const reply = yield* call(getStoreWithFilter, {
        centre: centre ?? member ?? defaultLocation,
        userLocation: member,
        pageNumber: 1,
        topBrandId: (wantedBrand ?? held.brand).id,
        subcategory: activityIdOf(held.filterType),
        subcategories: [...new Set(subcategories)],
        category: categoryID,
        brands,
        districts,
        searchForReverse,
      });

      // A member who has left the results meanwhile finds none of them at the next visit.
      const isOver = () => select((root) => !root.discover.storeLoading);
      if (yield* isOver()) return;
      if (isSuccess(reply)) {
        const filterMapStores = assembleMapStores(reply.data);
        yield* put(update({ ...wanted, filterMapStores, nextPageLink: subHeaderLink(reply.headers.link) }));
        yield* call(delay, startedAt + minimumMs - Date.now());
        if (yield* isOver()) return;
        afterAction?.(filterMapStores.length);
      } else {
        afterAction?.(false);
        showFailure(asked);
      }
      yield* put(update({ storeLoading: false, activityNewLoading: false }));
    }),

    // A failure keeps the address: the end of the list asks again.
    getFilteredStoresMore: latest(function* (_, { call, put, select }) {
      const { nextPageLink } = yield* select((root) => root.discover);
      if (!nextPageLink) return;
      const reply = yield* call(getStoreWithFilter, { nextPageLink });
      const held = yield* select((root) => root.discover);
      // Another search has begun meanwhile.
      if (!isSuccess(reply) || held.nextPageLink !== nextPageLink) return;
      const filterMapStores = appendPage(held.filterMapStores, assembleMapStores(reply.data), ({ id }) => id);
      yield* put(update({ filterMapStores, nextPageLink: subHeaderLink(reply.headers.link) }));
    }),

    getStoreDetail: latest(function* ({ payload: { storeId } }, { call, put }) {
      yield* put(update({ storeDetailIsLoading: true }));
      if (yield* call(networkAvailable)) {
        const { coords } = lastPosition();
        const ask = () => answerAfter(minimumMs, () => getStoreDetail(storeId, coords));
        yield* apiServerHandle([ask], function* ({ data }) {
          const storeDetail = readRecord(data, getOneStore);
          if (storeDetail) yield* put(update({ storeDetail }));
        });
      }
      yield* put(update({ storeDetailIsLoading: false }));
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
        const campaigns = data.flatMap((store) => store.campaigns ?? []);
        const ids = new Set(campaigns.filter(({ type }) => type === CAMPAIGN_TYPE_EARNING).map(({ id }) => id));
        const replies = yield* all([...ids].map((id) => call(getCampaignDetail, id)));
        const nearByCampaigns = assembleCampaign(replies.filter(isSuccess).map((reply) => reply.data));
        yield* put(update({ nearByCampaigns: nearByCampaigns.filter(({ isDisplaying }) => isDisplaying) }));
      });
    }),

    ...brandEffects,
  },
});
