import { isSuccess } from '@/core/outcomes';
import { createAction, defineModel, latest } from '@/core/store';
import { translated, type Translatable } from '@/core/translations';
import { getRegionDistricts, getRegions } from '@/discovery/services';

type Named = { id: number; name: string };
type Category = Named & { displayPriority: number; categoryId?: number };
type District = Named & { region: number };
type CombinedItem = Named & { categoryID: number; icon: string; displayPriority: number };

type StoresState = {
  storeCategories: Category[];
  subcategories: { categoryId: string; subcategories: Category[] }[];
  /** By the category's name in the member's language. */
  combinedCategories: Record<string, CombinedItem[]>;
  storeBrands: (Named & { description?: string })[];
  storeRegions: District[];
  storeDistricts: { region: string; district: District[] }[];
  /** Of all regions. */
  districts: District[];
  store: Record<string, object | undefined>;
  detailRefreshing: boolean;
  /** Where the coupons of a campaign can be collected, as the server sends them. */
  campaignStore: (Named & { address?: string; stock_count?: number; translations?: object[] })[];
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
    /** `afterAction` learns what can be recycled there, and waits: nothing when the store is not to be had. */
    'stores/getOneStore': {
      id: number;
      afterAction?: (materials: ({ value: number; label: string } | undefined)[]) => unknown;
    };
    'stores/assembleStore': { store: object };
    'stores/getCampaignStores': { id: number };
  }
}

/** Regions and districts alike, named in the member's language. */
const parseDistrict = (record: District & Translatable): District => {
  const { id, name, region } = { ...record, ...translated(record) };
  return { id, name, region };
};

export const stores = defineModel('stores', {
  state: {
    storeCategories: [],
    subcategories: [],
    combinedCategories: {},
    storeBrands: [],
    storeRegions: [],
    storeDistricts: [],
    districts: [],
    store: {},
    detailRefreshing: false,
    campaignStore: [],
  },
  effects: {
    getStoreRegions: latest(function* (_, { call, put }) {
      const regions = yield* call(getRegions);
      if (!isSuccess(regions)) return;
      const storeRegions: District[] = regions.data.map(parseDistrict);
      const replies = yield* call(
        getRegionDistricts,
        storeRegions.map(({ id }) => id),
      );
      if (!Array.isArray(replies)) return;
      const storeDistricts = replies.map(({ data, config }) => ({
        // A region whose request failed has no reply here, so each reply says itself whose it is.
        region: config.url?.split('/')[2] ?? '',
        district: data.map(parseDistrict) as District[],
      }));
      const districts = storeDistricts.flatMap(({ district }) => district);
      yield* put(createAction('stores/updateState')({ storeRegions, storeDistricts, districts }));
    }),
  },
});
