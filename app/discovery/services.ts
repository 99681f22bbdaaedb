import { APIHelper, path } from '@/core/requests';

export const getRegions = () => APIHelper.get({ link: '/regions' });
/** One reply for each region. */
export const getRegionDistricts = (regionIds: number[]) =>
  APIHelper.all(regionIds.map((id) => APIHelper.get({ link: path`/regions/${id}/districts` })));
