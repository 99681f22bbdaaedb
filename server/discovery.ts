import { inChinese, memberOf, page, refuse, type Api } from './helpers.ts';
import { seededCampaigns } from './campaignRecords.ts';
import { feedbackPage } from './feedbackPage.ts';
import { sendFile } from './files.ts';
import { mapStyle } from './map.ts';
import { districts } from './places.ts';
import { brands, categories, kilometresBetween, stores } from './stores.ts';

const regions = [
  { id: 1, name: 'Hong Kong Island', translations: inChinese({ name: '香港島' }) },
  { id: 2, name: 'Kowloon', translations: inChinese({ name: '九龍' }) },
  { id: 3, name: 'New Territories', translations: inChinese({ name: '新界' }) },
];

/** The campaign that rewards each activity. */
const campaignByActivity = {
  RECYCLING: 601,
  WATER_FILLING: 704,
  GREEN_DINING: 705,
  GREEN_SHOPPING: 705,
  PLANT_MILK: 705,
};
/** The brand whose machines take back bottles. */
const bottleReturnBrand = 5;
const nearbyKm = 2;

export const discovery = (api: Api) => {
  const campaigns = seededCampaigns().flatMap(({ record, unlisted }) =>
    unlisted || record.type === 'COUPON_CAMPAIGN' ? [] : record,
  );
  const campaignsAt = (brand: (typeof brands)[number]) => {
    const rewarding = new Set(brand.activity_type.map((type) => campaignByActivity[type]));
    return campaigns.filter(
      ({ id, brands: partners }) => rewarding.has(id) || partners.some((partner) => partner.id === brand.id),
    );
  };

  api.get('/regions', (c) => c.json(regions));
  api.get('/regions/:id/districts', (c) => {
    const region = Number(c.req.param('id'));
    const inRegion = districts
      .filter((district) => district.region === region)
      .map(({ id, name, chineseName }) => ({ id, name, region, translations: inChinese({ name: chineseName }) }));
    return inRegion.length ? c.json(inRegion) : refuse(404, 'Not found.');
  });

  api.get('/store_categories', (c) => c.json(categories));
  api.get('/store_categories/:id/store_subcategories', (c) => {
    const category = categories.find(({ id }) => id === Number(c.req.param('id')));
    return category ? c.json(category.subcategories) : refuse(404, 'Not found.');
  });

  api.get('/brands', (c) => {
    const activityTypes = c.req.query('filter[activity_types]')?.split(',');
    return page(
      c,
      activityTypes
        ? brands.filter(({ activity_type }) => activity_type.some((type) => activityTypes.includes(type)))
        : brands,
    );
  });
  api.get('/brands/:id', (c) => {
    const brand = brands.find(({ id }) => id === Number(c.req.param('id')));
    return brand ? c.json(brand) : refuse(404, 'Not found.');
  });

  api.get('/stores', (c) => {
    const query = c.req.query();
    const ids = (name: string) => query[`filter[${name}]`]?.split(',').map(Number);
    const { latitude, longitude, user_latitude = latitude, user_longitude = longitude } = query;
    const matches = (filter: number[] | undefined, storeIds: (number | null)[]) =>
      !filter || storeIds.some((id) => filter.includes(id!));
    const matchingStores = stores
      .filter(({ brand, district, subcategories }) => {
        const offered = subcategories.map(({ id }) => id);
        return (
          matches(ids('subcategory'), offered) &&
          matches(ids('subcategories'), offered) &&
          matches(
            ids('category'),
            subcategories.map(({ category }) => category),
          ) &&
          matches(ids('brand') ?? ids('brands'), [brand.id]) &&
          matches(ids('districts'), [district]) &&
          (!query['filter[is_reverse_vending_machine]'] || brand.id === bottleReturnBrand)
        );
      })
      // In a list of stores, each store has only the ids of its subcategories.
      .map(({ subcategories, ...store }) => ({
        ...store,
        subcategories: subcategories.map(({ id }) => id),
        campaigns: query.show_campaigns === 'false' ? [] : campaignsAt(store.brand),
      }));
    if (!latitude) return page(c, matchingStores);
    const storesWithDistance = matchingStores.map((store) => ({
      ...store,
      distance: kilometresBetween(store, { latitude, longitude }),
      user_distance: kilometresBetween(store, { latitude: user_latitude, longitude: user_longitude }),
    }));
    return page(
      c,
      storesWithDistance
        .filter(({ distance }) => !query['filter[is_nearby]'] || distance < nearbyKm)
        .sort((a, b) => a.distance - b.distance),
    );
  });
  api.get('/stores/:id', (c) => {
    const store = stores.find(({ id }) => id === Number(c.req.param('id')));
    return store ? c.json({ ...store, campaigns: campaignsAt(store.brand) }) : refuse(404, 'Not found.');
  });

  api.get('/customers/feedback', (c) => {
    memberOf(c);
    return c.html(feedbackPage(c.req.header('accept-language') !== 'en'));
  });

  api.get('/map-style', (c) => c.json(mapStyle(c.req.query('language') === 'en', new URL(c.req.url).origin)));
  api.get('/map-fonts/:name', (c) => sendFile(c, 'assets/fonts', c.req.param('name')) ?? c.notFound());
};
