import { defineModel } from '@/core/store';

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

export const stores = defineModel({
  namespace: 'stores',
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
});
