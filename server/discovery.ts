import { inChinese, page, refuse, type Api, type Ground } from './answers.ts';

const regions = [
  { id: 1, name: 'Hong Kong Island', translations: inChinese({ name: '香港島' }) },
  { id: 2, name: 'Kowloon', translations: inChinese({ name: '九龍' }) },
  { id: 3, name: 'New Territories', translations: inChinese({ name: '新界' }) },
];

// Each with the street and the place of its stores.
const districts = (
  [
    [1, 'Central and Western', '中西區', 'Queen’s Road Central', '皇后大道中', 22.2819, 114.1581],
    [1, 'Wan Chai', '灣仔', 'Yee Wo Street', '怡和街', 22.2803, 114.1849],
    [1, 'Eastern', '東區', 'King’s Road', '英皇道', 22.2868, 114.2174],
    [1, 'Southern', '南區', 'Aberdeen Main Road', '香港仔大道', 22.2476, 114.157],
    [2, 'Yau Tsim Mong', '油尖旺', 'Nathan Road', '彌敦道', 22.3193, 114.1694],
    [2, 'Sham Shui Po', '深水埗', 'Cheung Sha Wan Road', '長沙灣道', 22.3303, 114.1622],
    [2, 'Kowloon City', '九龍城', 'Ma Tau Chung Road', '馬頭涌道', 22.3282, 114.1916],
    [2, 'Wong Tai Sin', '黃大仙', 'Lung Cheung Road', '龍翔道', 22.342, 114.1937],
    [2, 'Kwun Tong', '觀塘', 'Hoi Yuen Road', '開源道', 22.3114, 114.2257],
    [3, 'Kwai Tsing', '葵青', 'Hing Fong Road', '興芳路', 22.3569, 114.1275],
    [3, 'Tsuen Wan', '荃灣', 'Sha Tsui Road', '沙咀道', 22.371, 114.1137],
    [3, 'Sha Tin', '沙田', 'Sha Tin Centre Street', '沙田正街', 22.3814, 114.1889],
    [3, 'Tuen Mun', '屯門', 'Tuen Mun Heung Sze Wui Road', '屯門鄉事會路', 22.3908, 113.9725],
    [3, 'Yuen Long', '元朗', 'Castle Peak Road', '青山公路', 22.4445, 114.0222],
    [3, 'North', '北區', 'San Fung Avenue', '新豐路', 22.5014, 114.128],
    [3, 'Tai Po', '大埔', 'On Cheung Road', '安祥路', 22.4513, 114.1703],
    [3, 'Sai Kung', '西貢', 'Man Nin Street', '萬年街', 22.3813, 114.2707],
    [3, 'Islands', '離島', 'Tat Tung Road', '達東路', 22.289, 113.942],
  ] as const
).map(([region, name, chineseName, street, chineseStreet, latitude, longitude], i) => ({
  record: { id: i + 1, name, region, translations: inChinese({ name: chineseName }) },
  ...{ street, chineseStreet, latitude, longitude },
}));

// The first eight have a map pin of their own; the app knows them by these ids.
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
  activity_type: [activity],
  is_forced_inactive: false,
  translations: inChinese({ name: chineseName, description: chineseDescription, brand_tag: '香港,環保' }),
}));

const materials = (
  [
    [4, 'Beverage Plastic Bottles', '飲品膠樽'],
    [5, 'Personal Care Plastic Bottles', '個人護理膠樽'],
    [9, 'Aluminium Cans', '鋁罐'],
    [7, 'Beverage Cartons', '飲品紙盒'],
    [10, 'Glass Bottles', '玻璃樽'],
    [6, 'Takeaway Containers', '外賣餐盒'],
  ] as const
).map(([id, name, chineseName], i) => ({
  ...{ id, category: 2, display_priority: i + 1, name },
  translations: inChinese({ name: chineseName }),
}));

const activityIds = { RECYCLING: 1, GREEN_DINING: 2, WATER_FILLING: 3, GREEN_SHOPPING: 5, PLANT_MILK: 6 };

/** Every brand has one store in each district, a few steps from the next. */
export const stores = districts.flatMap((district, d) =>
  brands.map((brand, b) => {
    const [activity] = brand.activity_type;
    const number = 10 + 2 * b;
    return {
      id: 501 + d * brands.length + b,
      name: `${brand.name} ${district.record.name}`,
      address: `${number} ${district.street}, ${district.record.name}`,
      description: 'Open **daily** from 9 am to 8 pm',
      photo_url: brand.cover_photo_url,
      use_default_photo: false,
      is_available: true,
      is_public: activity === 'RECYCLING',
      latitude: (district.latitude + b * 0.0004).toFixed(6),
      longitude: (district.longitude + (b % 4) * 0.0005).toFixed(6),
      district: district.record.id,
      phone_number_country_code: '852',
      phone_number_subscriber_number: `2${1234500 + b}`,
      email_address: null,
      subcategories: [activityIds[activity], ...(activity === 'RECYCLING' ? materials : [])],
      brand,
      campaigns: [],
      translations: inChinese({
        name: `${brand.translations[0].name}${district.record.translations[0].name}店`,
        address: `${district.record.translations[0].name}${district.chineseStreet}${number}號`,
        description: '**每日**上午9時至晚上8時開放',
      }),
    };
  }),
);

type Place = { latitude: string | number; longitude: string | number };

export const kilometresBetween = (a: Place, b: Place): number => {
  const radians = (degrees: string | number) => (Number(degrees) * Math.PI) / 180;
  const [latitude, otherLatitude] = [radians(a.latitude), radians(b.latitude)];
  // Exact enough for one city.
  const east = (radians(b.longitude) - radians(a.longitude)) * Math.cos((latitude + otherLatitude) / 2);
  return 6371 * Math.hypot(east, otherLatitude - latitude);
};

export const nearKm = 0.5;

/** Where the member can recycle without another step. */
export const collectionPointsNear = (place: Partial<Place>) =>
  stores.filter((store) => store.is_public && kilometresBetween(store, place as Place) <= nearKm);

export const discovery = (api: Api, _ground: Ground) => {
  api.get('/regions', (c) => c.json(regions));
  api.get('/regions/:id/districts', (c) => {
    const inRegion = districts.map(({ record }) => record).filter(({ region }) => region === Number(c.req.param('id')));
    return inRegion.length ? c.json(inRegion) : refuse(404, 'Not found.');
  });

  api.get('/brands', (c) => {
    const activities = c.req.query('filter[activity_types]')?.split(',');
    return page(c, activities ? brands.filter((brand) => activities.includes(brand.activity_type[0])) : brands);
  });
  api.get('/brands/:id', (c) => {
    const brand = brands.find(({ id }) => id === Number(c.req.param('id')));
    return brand ? c.json(brand) : refuse(404, 'Not found.');
  });

  api.get('/stores', (c) => {
    const { latitude, longitude, user_latitude = latitude, user_longitude = longitude } = c.req.query();
    const brand = Number(c.req.query('filter[brand]'));
    const found = stores.filter((store) => !brand || store.brand.id === brand);
    if (!latitude) return page(c, found);
    const placed = found.map((store) => ({
      ...store,
      distance: kilometresBetween(store, { latitude, longitude }),
      user_distance: kilometresBetween(store, { latitude: user_latitude, longitude: user_longitude }),
    }));
    return page(
      c,
      placed.sort((a, b) => a.distance - b.distance),
    );
  });
  api.get('/stores/:id', (c) => {
    const store = stores.find(({ id }) => id === Number(c.req.param('id')));
    return store ? c.json(store) : refuse(404, 'Not found.');
  });
};
