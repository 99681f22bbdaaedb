import { readRecord, readRecords } from '@/core/records';
import type { ServerResponse } from '@/core/requests';
import { isSuccess, networkAvailable, trackRequest, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import { translated, type Translatable } from '@/core/translations';
import { allCommon, materialPicture } from '@/discovery/records/materialPictures';
import { getRecycleSubCategories, type SubcategoryOption } from '@/discovery/records/materials';
import { getSubcategories, type ServerStore } from '@/discovery/records/storeItems';
import type { Subcategory } from '@/discovery/records/stores';
import {
  getAllBrands,
  getCampaignStores,
  getRegionDistricts,
  getRegions,
  getStoreCategories,
  getStoreDetail,
  getStoreSubcategories,
} from '@/discovery/services';
import { t } from '@/localisation/i18n';

type Named = { id: number; name: string };
type Category = Named & { displayPriority: number; categoryId?: number | null };
type District = Named & { region: number };
type CombinedItem = Named & { categoryID: number; icon?: number; displayPriority: number };

/** A store with its texts in the member's language. */
type StoreRecord = {
  id: number;
  brandId?: number;
  name?: string | null;
  address?: string | null;
  description?: string | null;
  photoUrl?: string | null;
  latitude: number | string;
  longitude: number | string;
  subcategories: Subcategory[];
  emailAddress?: string | null;
  phoneNumberCountryCode?: string | null;
  subscriberNumber?: string | null;
};

type StoresState = {
  /** Whether categories, brands and districts are loading. True before the first request too. */
  isCatalogueLoading: boolean;
  storeCategories: Category[];
  subcategories: { categoryId: string; subcategories: Category[] }[];
  /** The keys are the categories' names in the member's language. */
  combinedCategories: Record<string, CombinedItem[]>;
  storeBrands: (Named & { description?: string })[];
  storeRegions: District[];
  storeDistricts: { region: string; district: District[] }[];
  /** The districts of all regions in one list. */
  districts: District[];
  /** The stores by their id. A store that could not be loaded is an empty object. */
  store: Record<string, Partial<StoreRecord> | undefined>;
  detailRefreshing: boolean;
  /** The stores where a campaign's coupons can be collected, as the server sends them. Undefined until loaded. */
  campaignStore?: (Named & { address?: string; stock_count?: number; translations?: object[] })[];
  campaignStoreHasError: boolean;
};

declare module '@/core/store' {
  interface RootState {
    stores: StoresState;
  }
  interface Actions {
    'stores/storeInitData': undefined;
    'stores/getStoreCategories': undefined;
    'stores/getBrands': undefined;
    'stores/getStoreRegions': undefined;
    /**
     * `afterAction` receives the materials that the store takes, or an empty array if the store could not be loaded.
     * The effect waits for it to finish.
     */
    'stores/getOneStore': { id: number; afterAction?: (materials: (SubcategoryOption | undefined)[]) => unknown };
    'stores/getCampaignStores': { id: number };
  }
}

type ServerCategory = Named &
  Translatable & { display_priority: number; category?: number | null; subcategories: ServerCategory[] };

/** The record with its texts in the member's language, if it has a translation. */
const withTranslation = <T extends Translatable>(record: T): T => ({ ...record, ...translated(record) });

/** Reads categories or subcategories, and sorts them by priority. */
const parseCategories = (records: ServerCategory[]): Category[] =>
  readRecords(records, (record) => {
    const { id, name, display_priority: displayPriority, category: categoryId } = withTranslation(record);
    return { id, name, displayPriority, categoryId };
  }).sort((a, b) => b.displayPriority - a.displayPriority);

/** The filter choices of one category: an entry "All", then its subcategories. */
const parseFilterChoices = (record: ServerCategory): { name: string; items: CombinedItem[] } => {
  const { id: categoryID, name } = withTranslation(record);
  const isCommon = name === t('discover.discover_common_recylables');
  const all = { id: categoryID * 1000, categoryID, name: 'All', displayPriority: 0 };
  const items = readRecords(record.subcategories, (subcategory) => {
    const { id, name: itemName, display_priority: displayPriority } = withTranslation(subcategory);
    return { id, categoryID, icon: materialPicture(id), name: itemName, displayPriority };
  });
  return { name, items: [{ ...all, icon: isCommon ? materialPicture(allCommon) : undefined }, ...items] };
};

/** Reads a region or a district. */
const parseDistrict = (record: District & Translatable): District => {
  const { id, name, region } = withTranslation(record);
  return { id, name, region };
};

/**
 * Finds the category's or region's id in the URL of the request. The position in the list of responses does not tell
 * it, because failed requests are left out.
 */
const getParentId = ({ config }: ServerResponse): string => config.url.split('/')[2] ?? '';

const assembleStore = (record: ServerStore): StoreRecord => {
  const store = withTranslation(record);
  return {
    id: store.id,
    brandId: store.brand?.id,
    name: store.name,
    address: store.address,
    description: store.description,
    photoUrl: store.photo_url,
    latitude: store.latitude,
    longitude: store.longitude,
    subcategories: getSubcategories(store.subcategories),
    emailAddress: store.email_address,
    phoneNumberCountryCode: store.phone_number_country_code,
    subscriberNumber: store.phone_number_subscriber_number,
  };
};

const update = createAction('stores/updateState');

export const stores = defineModel('stores', {
  state: {
    isCatalogueLoading: true,
    storeCategories: [],
    subcategories: [],
    combinedCategories: {},
    storeBrands: [],
    storeRegions: [],
    storeDistricts: [],
    districts: [],
    store: {},
    detailRefreshing: false,
    campaignStoreHasError: false,
  },
  effects: {
    storeInitData: latest(function* (_, { all, put }) {
      yield* withLoadingFlag(
        (isCatalogueLoading) => put(update({ isCatalogueLoading })),
        function* () {
          const actions = ['stores/getStoreCategories', 'stores/getBrands', 'stores/getStoreRegions'] as const;
          yield* all(actions.map((name) => put.resolve(createAction(name)())));
        },
      );
    }),

    getStoreCategories: latest(function* (_, { call, put }) {
      const response = yield* call(getStoreCategories);
      if (!isSuccess(response)) return;
      const storeCategories = parseCategories(response.data);
      const combined = readRecords(response.data as ServerCategory[], parseFilterChoices);
      const combinedCategories = Object.fromEntries(combined.map(({ name, items }) => [name, items]));
      yield* put(update({ storeCategories, combinedCategories }));
      const responses = yield* call(
        getStoreSubcategories,
        storeCategories.map(({ id }) => id),
      );
      const subcategories = Array.isArray(responses)
        ? responses.map((batch) => ({ categoryId: getParentId(batch), subcategories: parseCategories(batch.data) }))
        : [];
      yield* put(update({ subcategories }));
    }),

    getBrands: latest(function* (_, { call, put }) {
      const response = yield* call(getAllBrands);
      if (!isSuccess(response)) return;
      const storeBrands = readRecords(response.data, (record) => {
        const { id, name, description } = withTranslation(record);
        return { id, name: name ?? '', description: description ?? undefined };
      });
      yield* put(update({ storeBrands }));
    }),

    getStoreRegions: latest(function* (_, { call, put }) {
      const regions = yield* call(getRegions);
      if (!isSuccess(regions)) return;
      const storeRegions = readRecords(regions.data, parseDistrict);
      const responses = yield* call(
        getRegionDistricts,
        storeRegions.map(({ id }) => id),
      );
      // If a region's districts are missing, keep the old list. With an incomplete one, some members could not choose
      // where they live.
      if (!Array.isArray(responses) || responses.length < storeRegions.length) return;
      const storeDistricts = responses.map((response) => ({
        region: getParentId(response),
        district: readRecords(response.data, parseDistrict),
      }));
      const districts = storeDistricts.flatMap(({ district }) => district);
      yield* put(update({ storeRegions, storeDistricts, districts }));
    }),

    getOneStore: latest(function* ({ payload: { id, afterAction } }, { call, put, select }) {
      const hasBeenRequested = yield* select((state) => !!state.stores.store[id]);
      if (!(yield* call(networkAvailable, hasBeenRequested))) return;
      yield* withLoadingFlag(
        (detailRefreshing) => put(update({ detailRefreshing })),
        function* () {
          const response = yield* call(getStoreDetail, id);
          const store = isSuccess(response) ? readRecord(response.data, assembleStore) : undefined;
          if (afterAction) yield* call(afterAction, store ? getRecycleSubCategories(store.subcategories) : []);
          const loadedStores = yield* select((state) => state.stores.store);
          yield* put(update({ store: { ...loadedStores, [id]: store ?? {} } }));
        },
      );
    }),

    // After a failure, `campaignStore` still holds the stores of the previous campaign.
    getCampaignStores: latest(function* ({ payload: { id } }, { call, put }) {
      yield* trackRequest(
        (status) => put(update({ campaignStoreHasError: status === 'failed' })),
        function* () {
          const response = yield* call(getCampaignStores, id);
          if (!isSuccess(response)) return false;
          yield* put(update({ campaignStore: readRecords(response.data) }));
          return true;
        },
      );
    }),
  },
});
