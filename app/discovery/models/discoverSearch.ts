import { defaultLocation, lastPosition } from '@/core/location';
import { isSuccess, networkAvailable, raiseWhile, showFailure } from '@/core/outcomes';
import { appendPage, subHeaderLink } from '@/core/paging';
import { createAction, latest, operations, single, type Model, type RootState, type Step } from '@/core/store';
import { delay } from '@/core/time';
import { currentSession } from '@/core/tokens';
import { assembleMapStores, type DiscoverBrand, type StoreItem } from '@/discovery/records/storeItems';
import { Activities, FilterType, type StoreFilters } from '@/discovery/records/stores';
import { getStoreWithFilter } from '@/discovery/services';

// The search of the map. A page sets what is looked for and opens the results; they ask for the stores, and again when
// another page has changed the wish. Everything that a page has to know about the search stands here.

type Place = { latitude: number; longitude: number };

/** What the stores were looked for last. */
type Question = {
  centre: Place;
  /** Nobody knew where the member is: their own place takes over as soon as it is known. */
  isGuess: boolean;
  wish: string;
};

export type SearchState = {
  filterType: FilterType;
  brand: Partial<DiscoverBrand>;
  filterKeys: StoreFilters;
  searched?: Question;
  filterMapStores: StoreItem[];
  /** Null until the server has answered. */
  nextPageLink: string | null;
  storeLoading: boolean;
  /** Also before the first search. */
  activityNewLoading: boolean;
};

declare module '@/core/store' {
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
  }
}

export const noSearch: SearchState = {
  filterType: FilterType.Activities,
  brand: {},
  filterKeys: { brand: [], districts: [], subcategories: [], searchForReverse: false },
  searched: undefined,
  filterMapStores: [],
  nextPageLink: '',
  storeLoading: false,
  activityNewLoading: true,
};

const wishOf = ({ filterType, brand }: Pick<SearchState, 'filterType' | 'brand'>) => `${filterType} ${brand.id}`;

/** Whether the stores are those of another wish. */
export const isOutdated = ({ discover }: RootState): boolean =>
  !!discover.searched && discover.searched.wish !== wishOf(discover);

export const hasSearchFailed = ({ discover }: RootState): boolean =>
  !discover.activityNewLoading && discover.nextPageLink === null;

/** So long a member sees that something is looked for. */
const minimumMs = 1000;

/** The server knows the five activities as kinds of stores. */
const activityIdOf = (filterType: FilterType) => Object.values(Activities).find(({ type }) => type === filterType)?.id;

const update = createAction('discover/updateState');

function* loadNextStores(): Step<void> {
  const { nextPageLink, searched } = yield* operations.select(({ discover }) => discover);
  if (!nextPageLink) return;
  const reply = yield* operations.call(getStoreWithFilter, { nextPageLink });
  const held = yield* operations.select(({ discover }) => discover);
  // The member has left the results meanwhile.
  if (!isSuccess(reply) || held.searched !== searched) return;
  const filterMapStores = appendPage(held.filterMapStores, assembleMapStores(reply.data), ({ id }) => id);
  yield* operations.put(update({ filterMapStores, nextPageLink: subHeaderLink(reply.headers.link) }));
}

export const searchEffects = {
  getFilteredStores: latest(function* ({ payload }, { call, put, select }) {
    const { location, afterAction, ...wanted } = payload;
    const before = yield* select(({ discover }) => discover);
    const { filterType = before.filterType, brand = before.brand, filterKeys = before.filterKeys } = wanted;
    const { coords: member } = lastPosition();
    const centre = location ?? member ?? defaultLocation;
    const searched = { centre, isGuess: location === defaultLocation, wish: wishOf({ filterType, brand }) };

    /** Nothing more once the member has left the results. */
    const show = function* (fields: Partial<SearchState>) {
      const isOver = yield* select(({ discover }) => discover.searched !== searched);
      if (!isOver) yield* put(update(fields));
    };
    const nothing = { searched, filterMapStores: [], nextPageLink: null };
    // Where no answer comes, the stores that were found for the same wish stay.
    const isKept = before.searched?.wish === searched.wish && before.nextPageLink !== null;
    const { filterMapStores, nextPageLink } = before;
    const kept = isKept ? { searched: before.searched, filterMapStores, nextPageLink } : nothing;

    let found: StoreItem[] | undefined;
    yield* raiseWhile(
      (isUp) =>
        isUp
          ? put(update({ searched, filterType, brand }))
          : show({ ...(!found && kept), storeLoading: false, activityNewLoading: false }),
      function* () {
        if (!(yield* call(networkAvailable))) {
          afterAction?.(false, { netWorkError: true });
          return;
        }
        const asked = currentSession();
        const startedAt = Date.now();
        yield* show({ ...nothing, storeLoading: true, activityNewLoading: true });
        const { brands, subcategories, categoryID: category, districts, searchForReverse } = filterKeys;
        const reply = yield* call(getStoreWithFilter, {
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
        if (!isSuccess(reply)) {
          afterAction?.(false);
          showFailure(asked);
          return;
        }
        found = assembleMapStores(reply.data);
        yield* show({ filterKeys, filterMapStores: found, nextPageLink: subHeaderLink(reply.headers.link) });
        yield* call(delay, startedAt + minimumMs - Date.now());
        afterAction?.(found.length);
      },
    );
  }),

  // A failure keeps the address: the end of the list asks again. It also does while a page is on its way, which another
  // search ends.
  getFilteredStoresMore: single((_, { until }) => until('discover/getFilteredStores', loadNextStores())),
} satisfies Model<'discover'>['effects'];
