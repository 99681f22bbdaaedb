import { APIHelper, path } from '@/core/requests';
import type { ServerGuide } from '@/discovery/records/guides';
import type { ServerBrand, ServerStore } from '@/discovery/records/storeItems';
import { deviceId } from '@/platform/device';

type Place = { latitude?: number; longitude?: number };

type StoreSearch = {
  /** The address of the next page, from the previous response. It already contains all other parameters. */
  nextPageLink?: string | null;
  /** The centre of the map. */
  centre?: Place;
  /** The member's position. */
  userLocation?: Place;
  /** The activity's id. */
  subcategory?: number;
  topBrandId?: number;
  subcategories?: readonly number[];
  category?: readonly number[];
  pageNumber?: number;
  brands?: readonly number[];
  districts?: readonly number[];
  hideCampaigns?: boolean;
  isNearBy?: boolean;
  searchForReverse?: boolean;
};

const idsFilter = (name: string, ids: readonly number[] = []) => ids.length > 0 && `filter[${name}]=${ids}`;

const locationQuery = ({ latitude, longitude }: Place = {}, member: Place = {}) => {
  if (!latitude || !longitude) return [];
  const [memberLatitude, memberLongitude] = [member.latitude ?? latitude, member.longitude ?? longitude];
  const isAwayFromMember =
    memberLatitude.toFixed(6) !== latitude.toFixed(6) || memberLongitude.toFixed(6) !== longitude.toFixed(6);
  return [
    `latitude=${latitude}&longitude=${longitude}`,
    `user_latitude=${memberLatitude}&user_longitude=${memberLongitude}`,
    isAwayFromMember && 'filter[is_arround_map_center]=true',
  ];
};

/** Searches for stores, the nearest first. */
export const getStoreWithFilter = async (search: StoreSearch) => {
  if (search.nextPageLink) return APIHelper.getList<ServerStore>({ link: search.nextPageLink });
  const parameters = [
    'sort=user_distance,distance',
    search.subcategory !== undefined && `filter[subcategory]=${search.subcategory}`,
    search.topBrandId !== undefined && `filter[brand]=${encodeURIComponent(search.topBrandId)}`,
    ...locationQuery(search.centre, search.userLocation),
    idsFilter('subcategories', search.subcategories),
    idsFilter('category', search.category),
    search.pageNumber && `page[number]=${search.pageNumber}&page[size]=20`,
    idsFilter('brands', search.brands),
    idsFilter('districts', search.districts),
    search.hideCampaigns && 'show_campaigns=false',
    search.isNearBy && 'filter[is_nearby]=true',
    search.searchForReverse && 'filter[is_reverse_vending_machine]=true',
    `device_identity=${await deviceId()}`,
  ];
  return APIHelper.getList<ServerStore>({ link: `stores?${parameters.filter(Boolean).join('&')}` });
};

export const getStoreDetail = (id: number, { latitude, longitude }: Place = {}) => {
  const address = path`/stores/${id}`;
  const member = latitude && longitude ? `?latitude=${latitude}&longitude=${longitude}` : '';
  return APIHelper.get<ServerStore>({ link: address && address + member });
};

type BrandPage = { pageLink?: string; sort?: string; activityTypeFilter?: string };
export const getAllDiscoverBrands = ({ pageLink, sort = 'name', activityTypeFilter }: BrandPage) => {
  const filter = activityTypeFilter ? `&filter[activity_types]=${activityTypeFilter}` : '';
  return APIHelper.getList<ServerBrand>({
    link: pageLink || `/brands?sort=${sort}${filter}&page[number]=1&page[size]=20`,
  });
};
export const getBrandDetail = (id: number) => APIHelper.get<ServerBrand>({ link: path`/brands/${id}` });

// The catalogue of choices for forms and filters.
export const getStoreCategories = () => APIHelper.getList({ link: '/store_categories?sort=display_priority,-id' });
/** Returns a response for each category whose request succeeds. */
export const getStoreSubcategories = (categoryIds: number[]) =>
  APIHelper.all(
    categoryIds.map((id) => {
      const category = path`/store_categories/${id}/store_subcategories`;
      return APIHelper.getList({ link: category && `${category}?sort=display_priority` });
    }),
  );
export const getAllBrands = () =>
  APIHelper.getList<ServerBrand>({ link: '/brands?page[number]=1&page[size]=10000&sort=-id' });
export const getRegions = () => APIHelper.getList({ link: '/regions' });
/** Returns a response for each region whose request succeeds. */
export const getRegionDistricts = (regionIds: number[]) =>
  APIHelper.all(regionIds.map((id) => APIHelper.getList({ link: path`/regions/${id}/districts` })));
/** The stores where a campaign's coupons can be collected. */
export const getCampaignStores = (campaignId: number) => {
  const stores = path`/campaigns/${campaignId}/applicable_stores`;
  return APIHelper.getList({ link: stores && `${stores}?page[size]=30` });
};

/** The scan guides, each with its partners. */
export const getGuidesList = (sortField: 'name' | 'id') =>
  APIHelper.getList<ServerGuide>({ link: `/banner/green-dining-guide-v3?order_by=${sortField}` });
export const getBarcodePartnerBrand = (sortField: 'name' | 'id') =>
  APIHelper.getList({ link: `/brands?barcode_partner=true&order_by=${sortField}` });
