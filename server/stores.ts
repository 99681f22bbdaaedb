import { inChinese } from './helpers.ts';
import { districts, pointAlong } from './places.ts';

// The partners of the programme, and their stores and collection points all over the city.

type ActivityType = 'RECYCLING' | 'GREEN_DINING' | 'WATER_FILLING' | 'GREEN_SHOPPING' | 'PLANT_MILK';

const alsoOffer: Record<number, ActivityType[] | undefined> = {
  1: ['WATER_FILLING'],
  12: ['GREEN_DINING', 'WATER_FILLING'],
  13: ['PLANT_MILK'],
  14: ['RECYCLING'],
  19: ['PLANT_MILK'],
};

// The app has a map pin for each of the first eight, which it knows by these ids.
export const brands = (
  [
    [
      1,
      'Green Community',
      '綠色社區',
      'RECYCLING',
      'A recycling point in every neighbourhood.',
      '每個社區都有回收點。',
    ],
    [
      2,
      'Spring Corner',
      '清泉角',
      'WATER_FILLING',
      'Filtered water for your own bottle.',
      '自備水樽，隨時補充過濾水。',
    ],
    [3, 'Tramex', 'Tramex', 'RECYCLING', 'Recycle on your way, at the station.', '在車站順路回收。'],
    [4, 'Carton Mill', '紙盒工坊', 'RECYCLING', 'Drink cartons become paper again.', '讓飲品紙盒重生。'],
    [5, 'Bottle Return', '還樽站', 'RECYCLING', 'Machines that take your plastic bottles.', '膠樽回收機。'],
    [6, 'Bean & Co', '豆豆坊', 'PLANT_MILK', 'Soya milk, made fresh each morning.', '每朝新鮮製造的豆奶。'],
    [7, 'Bean & Co Returns', '豆豆坊回收', 'RECYCLING', 'Bring back your soya milk cartons.', '回收豆奶紙盒。'],
    [8, 'Leafware', '葉餐具', 'RECYCLING', 'Takeaway boxes made of plants.', '植物製的外賣餐盒。'],
    [
      12,
      'Cafe Leaf',
      '葉子咖啡',
      'PLANT_MILK',
      'Coffee with **oat and soya milk** at no extra cost.',
      '燕麥奶和豆奶咖啡，**不另收費**。',
    ],
    [13, 'Green Bowl', '綠碗', 'GREEN_DINING', 'Lunch bowls from local farms.', '本地農場直送的素食午餐。'],
    [
      14,
      'Naked Pantry',
      '裸買雜貨',
      'GREEN_SHOPPING',
      'Rice, nuts and soap without packaging.',
      '無包裝的米、果仁和肥皂。',
    ],
    [15, 'Second Shelf', '二手書架', 'GREEN_SHOPPING', 'Books that are read more than once.', '讓好書一讀再讀。'],
    [16, 'Lotus Kitchen', '蓮香素食', 'GREEN_DINING', 'Cantonese dim sum, all vegetarian.', '全素廣東點心。'],
    [17, 'Bamboo & Cotton', '竹棉生活', 'GREEN_SHOPPING', 'Clothes that last.', '耐穿的環保衣物。'],
    [18, 'Island Greens', '島嶼農莊', 'GREEN_SHOPPING', 'Vegetables grown in Hong Kong.', '香港種植的蔬菜。'],
    [19, 'Harbour Vegan', '海港純素', 'GREEN_DINING', 'Burgers without the beef.', '無牛的漢堡。'],
    [20, 'Fresh Press', '鮮榨站', 'PLANT_MILK', 'Nut milk and juices, in glass bottles.', '玻璃樽裝果仁奶和果汁。'],
  ] as const
).map(([id, name, chineseName, activity, description, chineseDescription]) => ({
  id,
  name,
  description,
  icon_url: `/media/brand-${id}.png`,
  cover_photo_url: `/media/activity-${activity.toLowerCase().replaceAll('_', '-')}.png`,
  brand_page_link: `https://www.example.com/brands/${id}`,
  brand_tag: 'Hong Kong,Green',
  activity_type: [activity, ...(alsoOffer[id] ?? [])],
  is_forced_inactive: false,
  translations: inChinese({ name: chineseName, description: chineseDescription, brand_tag: '香港,環保' }),
}));

/** The subcategory ids of the activities. The app has 36 and 37 in its build keys, and the others in its code. */
const activityIds: Record<ActivityType, number> = {
  RECYCLING: 1,
  GREEN_DINING: 2,
  WATER_FILLING: 3,
  GREEN_SHOPPING: 36,
  PLANT_MILK: 37,
};

const createSubcategories = (category: number, rows: [id: number, name: string, chineseName: string][]) =>
  rows.map(([id, name, chineseName], i) => ({
    id,
    category,
    display_priority: i + 1,
    name,
    translations: inChinese({ name: chineseName }),
  }));

const activities = createSubcategories(1, [
  [1, 'Recycling', '回收'],
  [2, 'Green Dining', '素食'],
  [3, 'Water Filling', '斟水'],
  [36, 'Green Shopping', '環保購物'],
  [37, 'Plant Milk', '植物奶'],
]);
const common = createSubcategories(2, [
  [4, 'Beverage Plastic Bottles', '飲品膠樽'],
  [5, 'Personal Care Plastic Bottles', '個人護理膠樽'],
  [9, 'Aluminium Cans', '鋁罐'],
  [7, 'Beverage Cartons', '飲品紙盒'],
  [10, 'Glass Bottles', '玻璃樽'],
  [6, 'Takeaway Containers', '外賣餐盒'],
  [8, 'Newspaper, Books and Magazines', '報紙書刊'],
  [12, 'Rechargeable Batteries', '充電池'],
  [35, 'Beauty Containers', '美容產品容器'],
]);
const others = createSubcategories(3, [
  [13, 'Plastic (Type 1 PET)', '1號塑膠 (PET)'],
  [14, 'Plastic (Type 2 HDPE)', '2號塑膠 (HDPE)'],
  [20, 'Plastic (Type 1-7)', '1-7號塑膠'],
  [22, 'Metals', '金屬'],
  [23, 'Paper', '廢紙'],
  [24, 'Glass', '玻璃'],
  [26, 'Small Electrical Appliances', '小型電器'],
  [27, 'Used Clothes', '舊衣'],
  [31, 'Fluorescent Lamps and Tubes', '慳電膽及光管'],
  [34, 'Food Waste', '廚餘'],
]);
const goods = createSubcategories(4, [
  [41, 'Food and Beverage', '食品及飲品'],
  [42, 'Groceries and Household', '雜貨及家居用品'],
  [43, 'Fashion and Apparel', '時裝及服飾'],
  [44, 'Beauty and Personal Care', '美容及個人護理'],
]);

/** The app's filter finds these categories by their English names. */
export const categories = (
  [
    [2, 'Common Recyclables', '常見回收物品', common],
    [3, 'Materials', '物料', others],
    [1, 'Activities', 'Activities', activities],
    [4, 'Green Shopping', '環保購物', goods],
  ] as const
).map(([id, name, chineseName, subcategories], i) => ({
  id,
  category: null,
  display_priority: i + 1,
  name,
  subcategories,
  translations: inChinese({ name: chineseName }),
}));

/** The subcategories that each partner collects or sells, by brand id. */
const offers: Record<number, number[] | undefined> = {
  1: [4, 5, 9, 7, 10, 6, 8, 12, 13, 22, 23, 27],
  3: [4, 9, 7, 12],
  4: [7, 8, 23],
  5: [4],
  7: [7],
  8: [6, 20, 34],
  14: [10, 24, 41, 42],
  15: [8, 42],
  17: [27, 43],
  18: [41],
};
const materials = [...common, ...others, ...goods];

/** A material, as the rows of the history contain it. */
export const materialOf = (id: number): { id: number; name_en: string; name_tc: string } => {
  const { name = '', translations = [{ name: '' }] } = materials.find((material) => material.id === id) ?? {};
  return { id, name_en: name, name_tc: translations[0].name };
};

const collectedBy = (id: number) => materials.filter((material) => offers[id]?.includes(material.id));

/** Each street has six places for stores. The first partners get those in the middle. */
const fromTheMiddle = [3, 2, 4, 1, 5, 0];

/** Every partner has one store in each district. */
export const stores = districts.flatMap((district, d) =>
  brands.map((brand, b) => {
    const { streets } = district;
    const street = streets[b % streets.length];
    const position = fromTheMiddle[Math.floor(b / streets.length)];
    const number = 8 + 14 * position + 2 * (d % 5);
    const [longitude, latitude] = pointAlong(street.points, (position + 0.5) / fromTheMiddle.length);
    const isRecycling = brand.activity_type[0] === 'RECYCLING';
    const offered = new Set(brand.activity_type.map((type) => activityIds[type]));
    return {
      id: 501 + d * brands.length + b,
      name: `${brand.name} ${district.name}`,
      address: `${number} ${street.name}, ${district.name}`,
      description: 'Open **daily** from 9 am to 8 pm',
      photo_url: b % 5 === 4 ? null : brand.cover_photo_url,
      use_default_photo: false,
      // A few stores are temporarily closed.
      is_available: !(d % 6 === 5 && b === 3),
      is_public: isRecycling ? b !== 7 : null,
      latitude: latitude.toFixed(6),
      longitude: longitude.toFixed(6),
      district: district.id,
      phone_number_country_code: '852',
      phone_number_subscriber_number: `2${1234500 + b}`,
      email_address: b % 3 ? null : 'store@leafora.example',
      subcategories: [...activities.filter(({ id }) => offered.has(id)), ...collectedBy(brand.id)],
      brand,
      translations: inChinese({
        name: `${brand.translations[0].name}${district.chineseName}店`,
        address: `${district.chineseName}${street.chineseName}${number}號`,
        description: '**每日**上午9時至晚上8時開放',
      }),
    };
  }),
);

type Place = { latitude: string | number; longitude: string | number };

export const kilometresBetween = (a: Place, b: Place): number => {
  const radians = (degrees: string | number) => (Number(degrees) * Math.PI) / 180;
  const [latitude, otherLatitude] = [radians(a.latitude), radians(b.latitude)];
  // An approximation that is exact enough within one city.
  const east = (radians(b.longitude) - radians(a.longitude)) * Math.cos((latitude + otherLatitude) / 2);
  return 6371 * Math.hypot(east, otherLatitude - latitude);
};

export const nearKm = 0.5;

/** The public collection points near a place. */
export const collectionPointsNear = (place: Partial<Place>) =>
  stores.filter((store) => store.is_public && kilometresBetween(store, place as Place) <= nearKm);

/** Up to eight of these stores, with 5, 0 or 1 coupons in stock. */
export const storesWithStock = (ids: number[]) =>
  stores
    .filter(({ id }) => ids.includes(id))
    .slice(0, 8)
    .map((store, i) => ({ ...store, stock_count: [5, 0, 1][i % 3] }));
