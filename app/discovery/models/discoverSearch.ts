import { defaultLocation, lastPosition } from '@/core/location';
import { appendPage, getNextPageLink } from '@/core/paging';
import { isSuccess, networkAvailable, showFailure, withLoadingFlag } from '@/core/requestStatus';
import {
  createAction,
  latest,
  sagaEffects,
  single,
  type Model,
  type RootState,
  type SagaGenerator,
} from '@/core/store';
import { delay } from '@/core/time';
import { currentSession } from '@/core/tokens';
import { assembleMapStores, type DiscoverBrand, type StoreItem } from '@/discovery/records/storeItems';
import { Activities, FilterType, type StoreFilters } from '@/discovery/records/stores';
import { getStoreWithFilter } from '@/discovery/services';

// The store search behind the map. A page sets the activity, partner or filters in the state and opens
// `LocationFilterResult`, which then requests the stores. It searches again when another page has changed the activity
// or partner.

type Place = { latitude: number; longitude: number };

/** The place, activity and partner of the last search. */
type LastSearch = {
  centre: Place;
  /**
   * True if the map searched around the city's centre because the member's position was unknown. The search runs again
   * as soon as the position is known.
   */
  isGuess: boolean;
  searchKey: string;
};

export type SearchState = {
  filterType: FilterType;
  brand: Partial<DiscoverBrand>;
  filterKeys: StoreFilters;
  searched?: LastSearch;
  filterMapStores: StoreItem[];
  /**
   * The address of the next page. Empty after the last page. Null while a search runs, and after a failed search if there
   * are no older stores to show.
   */
  nextPageLink: string | null;
  storeLoading: boolean;
  /** True before the first search too. */
  activityNewLoading: boolean;
};

declare module '@/core/store' {
  interface Actions {
    /** `afterAction` receives the number of stores on the first page, or false if the search has failed. */
    'discover/getFilteredStores': {
      filterType?: FilterType;
      brand?: Partial<DiscoverBrand>;
      location?: Place;
      filterKeys?: StoreFilters;
      afterAction?: (count: number | false, info?: { netWorkError: boolean }) => void;
    };
    'discover/getFilteredStoresMore': undefined;
  }
}

export const initialSearch: SearchState = {
  filterType: FilterType.Activities,
  brand: {},
  filterKeys: { brand: [], districts: [], subcategories: [], searchForReverse: false },
  searched: undefined,
  filterMapStores: [],
  nextPageLink: '',
  storeLoading: false,
  activityNewLoading: true,
};

const getSearchKey = ({ filterType, brand }: Pick<SearchState, 'filterType' | 'brand'>) => `${filterType} ${brand.id}`;

/** Whether the stores belong to another activity or partner than the one that is set now. */
export const isOutdated = ({ discover }: RootState): boolean =>
  !!discover.searched && discover.searched.searchKey !== getSearchKey(discover);

export const hasSearchFailed = ({ discover }: RootState): boolean =>
  !discover.activityNewLoading && discover.nextPageLink === null;

/** The loading indicator shows at least this long. */
const minimumMs = 1000;

/** The server's subcategory id of the activity. The other kinds of search have none. */
const activityIdOf = (filterType: FilterType) => Object.values(Activities).find(({ type }) => type === filterType)?.id;

const update = createAction('discover/updateState');

function* loadNextStores(): SagaGenerator<void> {
  const { nextPageLink, searched } = yield* sagaEffects.select(({ discover }) => discover);
  if (!nextPageLink) return;
  const response = yield* sagaEffects.call(getStoreWithFilter, { nextPageLink });
  const state = yield* sagaEffects.select(({ discover }) => discover);
  // Also drop a page that arrives after the member has left the results.
  if (!isSuccess(response) || state.searched !== searched) return;
  const filterMapStores = appendPage(state.filterMapStores, assembleMapStores(response.data), ({ id }) => id);
  yield* sagaEffects.put(update({ filterMapStores, nextPageLink: getNextPageLink(response) }));
}

export const searchEffects = {
  getFilteredStores: latest(function* ({ payload }, { call, put, select }) {
    const { location, afterAction } = payload;
    const previous = yield* select(({ discover }) => discover);
    const { filterType = previous.filterType, brand = previous.brand, filterKeys = previous.filterKeys } = payload;
    const { coords: member } = lastPosition();
    const centre = location ?? member ?? defaultLocation;
    const searched = { centre, isGuess: location === defaultLocation, searchKey: getSearchKey({ filterType, brand }) };

    /** Updates the state, unless the member has left the results in the meantime. */
    const updateResults = function* (fields: Partial<SearchState>) {
      const hasLeftResults = yield* select(({ discover }) => discover.searched !== searched);
      if (!hasLeftResults) yield* put(update(fields));
    };
    const noStores = { searched, filterMapStores: [], nextPageLink: null };
    // If the search fails, the previous stores stay, provided that they belong to the same activity and partner.
    const canKeepStores = previous.searched?.searchKey === searched.searchKey && previous.nextPageLink !== null;
    const { filterMapStores, nextPageLink } = previous;
    const storesAfterFailure = canKeepStores
      ? { searched: previous.searched, filterMapStores, nextPageLink }
      : noStores;

    let foundStores: StoreItem[] | undefined;
    yield* withLoadingFlag(
      (isLoading) =>
        isLoading
          ? put(update({ searched, filterType, brand }))
          : updateResults({ ...(!foundStores && storesAfterFailure), storeLoading: false, activityNewLoading: false }),
      function* () {
        if (!(yield* call(networkAvailable))) {
          afterAction?.(false, { netWorkError: true });
          return;
        }
        const session = currentSession();
        const startedAt = Date.now();
        yield* updateResults({ ...noStores, storeLoading: true, activityNewLoading: true });
        const { brands, subcategories, categoryID: category, districts, searchForReverse } = filterKeys;
        const response = yield* call(getStoreWithFilter, {
          centre,
          userLocation: member,
          pageNumber: 1,
          topBrandId: brand.id,
          subcategory: activityIdOf(filterType),
          subcategories: [...new Set(subcategories)],
          category,
          brands,
          districts,
          searchForReverse,
        });
        if (!isSuccess(response)) {
          afterAction?.(false);
          showFailure(session);
          return;
        }
        foundStores = assembleMapStores(response.data);
        yield* updateResults({ filterKeys, filterMapStores: foundStores, nextPageLink: getNextPageLink(response) });
        yield* call(delay, startedAt + minimumMs - Date.now());
        afterAction?.(foundStores.length);
      },
    );
  }),

  // If a page fails to load, `nextPageLink` stays, so the end of the list requests it again. `single` ignores further
  // actions while a page is loading, and `until` stops waiting for that page if a new search begins.
  getFilteredStoresMore: single((_, { until }) => until('discover/getFilteredStores', loadNextStores())),
} satisfies Model<'discover'>['effects'];
