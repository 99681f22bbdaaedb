import build from '../build.development.json' with { type: 'json' };
import { daysFromNow, inChinese } from './helpers.ts';
import { brands, stores } from './stores.ts';

// The seeded campaigns: one of every type, earning rule and state that looks different in the app.

type Pair = [english: string, chinese: string];
type Kind = 'EARNING_CAMPAIGN' | 'COUPON_CAMPAIGN' | 'GENERAL_MESSAGE_CAMPAIGN';

export type Rule = {
  type: string;
  number_of_points: number | null;
  number_of_coupons: number | null;
  number_of_carbon: number;
  photo_taking_type_per_head_per_day_total_quantity_limit?: number;
  [field: string]: unknown;
};

/** Fields that the mock server uses but does not send. */
type ServerOnlyFields = {
  categories?: number[];
  home?: 'EARN_SECTION' | 'REDEEM_SECTION';
  /** The campaign is in no list. The app opens it by its id. */
  unlisted?: boolean;
  /** The member must be here to take part. */
  place?: { latitude: number; longitude: number };
  /** How often a member can take part. */
  perMember?: number;
};

export type Campaign = ServerOnlyFields & { record: ReturnType<typeof makeRecord> };

export const categories = [
  { id: 1, type: 'EARNING_CAMPAIGN', name: 'Recycling', translations: inChinese({ name: '回收' }) },
  { id: 2, type: 'EARNING_CAMPAIGN', name: 'Walk and visit', translations: inChinese({ name: '步行與到訪' }) },
  { id: 3, type: 'BOTH', name: 'Green Dining', translations: inChinese({ name: '素食' }) },
  { id: 4, type: 'BOTH', name: 'Green Shopping', translations: inChinese({ name: '環保購物' }) },
  { id: 5, type: 'REWARD_CAMPAIGN', name: 'Plant Milk', translations: inChinese({ name: '植物奶' }) },
  { id: 6, type: 'REWARD_CAMPAIGN', name: 'Products', translations: inChinese({ name: '產品' }) },
  { id: 7, type: 'REWARD_CAMPAIGN', name: 'Activities', translations: inChinese({ name: '活動' }) },
  { id: 8, type: 'REWARD_CAMPAIGN', name: 'Skincare', translations: inChinese({ name: '護膚' }) },
].map((category, i) => ({ ...category, display_priority: i + 1, is_active: true }));

const terms: Pair = [
  '- Open to every Leafora member\n- Rewards reach your account within **three days**\n- Leafora may change the offer at any time',
  '- 所有 Leafora 會員均可參加\n- 獎賞將於**三日內**存入帳戶\n- Leafora 保留更改優惠的權利',
];

const paragraph: Pair = [
  'Rinse what you recycle and let it **dry**: a single greasy box can spoil a whole bag of clean paper. Flatten cartons, ' +
    'take off the caps and keep glass apart. The [recycling points](https://www.example.com/waste) near your home take ' +
    'most of it, and staff are there to help on weekends.',
  '回收前請沖洗並**晾乾**：一個油膩的盒子足以弄污整袋乾淨紙張。壓平紙盒、除去瓶蓋，玻璃請另外存放。住所附近的' +
    '[回收點](https://www.example.com/waste)接收大部分物品，週末更有職員協助。',
];
/** About 5,000 words, for testing that a long page stays fast. */
const longTerms = paragraph.map((text, language) =>
  Array.from({ length: 100 }, (_, i) => `### ${language ? `第${i + 1}條` : `Rule ${i + 1}`}\n\n${text}`).join('\n\n'),
) as Pair;

const instructions: Record<string, Pair> = {
  COUPON: [
    '1. Redeem the coupon with your points\n2. Show it at the counter\n3. The staff enters a code',
    '1. 以積分換領優惠券\n2. 於櫃位出示優惠券\n3. 由店員輸入密碼',
  ],
  QR_CODE_SCANNING: ['Scan the QR code at the counter.', '掃描櫃位的二維碼。'],
  GPS_CHECK_IN: ['Go there and press **Check-in**.', '到達現場後按**簽到**。'],
  MEMBER_REFERRAL: ['Share your referral code with a friend.', '與朋友分享你的推薦碼。'],
  PHOTO_TAKING: [
    '1. Rinse it\n2. Take a photo at the recycling point\n3. Recycle it',
    '1. 沖洗乾淨\n2. 在回收點拍照\n3. 放入回收箱',
  ],
  GENERAL_PURCHASE: ['Keep your receipt and take a photo of it.', '保留收據並拍照。'],
  WATER_FILLING: ['Fill your bottle and scan the code on the machine.', '斟水後掃描機上的二維碼。'],
  ACTIVE_TRACKING: ['Switch on step tracking and walk.', '開啟步數記錄，然後步行。'],
};

const makeRecord = (
  id: number,
  type: Kind,
  name: Pair,
  summary: Pair,
  picture: string,
  { details = terms, ...fields }: Fields & { details?: Pair },
) => {
  const rule = fields.earning_campaign_type_earning_rule as Rule | undefined;
  const howTo = instructions[type === 'COUPON_CAMPAIGN' ? 'COUPON' : (rule?.type ?? '')] ?? ['', ''];
  const tags: Pair =
    type === 'COUPON_CAMPAIGN' ? ['Reward,Easy', '獎賞,簡單'] : ['Green living,Hong Kong', '綠色生活,香港'];
  const texts = (language: 0 | 1) => ({
    name: name[language],
    short_description: summary[language],
    campaign_tag: tags[language],
    detail_section_title: '',
    detail_section_content: details[language],
    instruction_section_title: '',
    instruction_section_content: howTo[language],
  });
  return {
    id,
    type,
    ...texts(0),
    cover_photo_url: `/media/${picture}.png`,
    photos_url: [`/media/${picture}.png`, '/media/campaign-hong-kong.png'],
    start_date: daysFromNow(-60),
    end_date: daysFromNow(200) as string | null,
    display_start_date: daysFromNow(-60),
    display_end_date: null as string | null,
    last_modified_date: daysFromNow(-id / 100),
    display_priority: id,
    is_exclusive: false,
    is_featured: false,
    is_sponsored: false,
    is_supported: false,
    is_discount_user: false,
    discount_required_points: null as number | null,
    link_button_type: 'DETAIL_PAGE',
    ad_link: '',
    number_of_people_participate: (id * 37) % 2400,
    progress_of_people_participate: 0,
    location_check_enabled: false,
    location: null as { name: string; translations: { name: string }[] } | null,
    brands: [] as (typeof brands)[number][],
    ...fields,
    translations: inChinese(texts(1)),
  };
};
type Fields = Record<string, unknown>;

const ofBrands = (...ids: number[]) => ({ brands: brands.filter(({ id }) => ids.includes(id)) });

type Options = Fields & { serverOnly?: ServerOnlyFields; details?: Pair };

const campaign = (
  id: number,
  type: Kind,
  name: Pair,
  summary: Pair,
  picture: string,
  { serverOnly, ...fields }: Options,
): Campaign => ({
  ...serverOnly,
  record: makeRecord(id, type, name, summary, picture, fields),
});

const earning = (id: number, rule: Partial<Rule>, name: Pair, summary: Pair, picture: string, options: Options = {}) =>
  campaign(id, 'EARNING_CAMPAIGN', name, summary, picture, {
    earning_campaign_type_earning_rule: {
      number_of_points: null,
      number_of_coupons: null,
      number_of_carbon: 0,
      reward_point: true,
      reward_carbon: true,
      ...rule,
    },
    ...options,
  });

const message = (id: number, name: Pair, summary: Pair, picture: string, options: Options = {}) =>
  campaign(id, 'GENERAL_MESSAGE_CAMPAIGN', name, summary, picture, options);

type Coupon = { points: number; stock: number; limit?: number | null; stores?: number[]; isForMember?: boolean };

const coupon = (
  id: number,
  { points, stock, limit = null, stores: at, isForMember = true }: Coupon,
  name: Pair,
  brandIds: number[],
  picture: string,
  options: Options = {},
) =>
  campaign(id, 'COUPON_CAMPAIGN', name, ['Thank you for **living green**.', '多謝你**實踐綠色生活**。'], picture, {
    is_redeemable_for_you: isForMember,
    coupon_campaign_type_required_points: points,
    coupon_campaign_type_coupon_stock: stock,
    coupon_campaign_type_per_head_limit: limit,
    coupon_campaign_type_should_show_coupon_stock: true,
    coupon_stock_available: stock > 0,
    coupon_display_priority: id,
    coupon: { title: name[0] },
    coupon_campaign_type_coupon_template: {
      name: name[0],
      should_use_in_store: Boolean(at),
      applicable_stores: at ?? [],
      translations: inChinese({ name: name[1] }),
    },
    ...ofBrands(...brandIds),
    ...options,
  });

const central = { latitude: 22.2819, longitude: 114.1581 };
const shaTin = { latitude: 22.3814, longitude: 114.1889 };
const cafeStores = stores.filter(({ brand }) => brand.id === 12).map(({ id }) => id);

export const seededCampaigns = (): Campaign[] => [
  earning(
    601,
    {
      type: 'PHOTO_TAKING',
      number_of_points: 5,
      number_of_carbon: 38,
      photo_taking_type_per_head_per_day_total_quantity_limit: 15,
    },
    ['Snap and recycle', '影相回收'],
    ['Take a photo of what you recycle and **earn points** for each piece.', '為回收物拍照，每件都可**賺取積分**。'],
    'campaign-recycling',
    {
      is_featured: true,
      is_supported: true,
      ...ofBrands(1, 4, 5),
      serverOnly: { home: 'EARN_SECTION', categories: [1] },
    },
  ),
  earning(
    701,
    { type: 'GPS_CHECK_IN', number_of_points: 20, number_of_carbon: 38 },
    ['Visit the Central farmers’ market', '到訪中環農墟'],
    ['Say hello to the people who grow our food.', '認識種植本地食物的農夫。'],
    'campaign-market',
    { ...ofBrands(18), serverOnly: { home: 'EARN_SECTION', categories: [2], place: central, perMember: 1 } },
  ),
  earning(
    702,
    { type: 'QR_CODE_SCANNING', number_of_points: 10, number_of_carbon: 20 },
    ['Bring your own cup', '自備杯買咖啡'],
    ['One cup less in the bin.', '減少一隻即棄杯。'],
    'campaign-cup',
    { is_featured: true, is_sponsored: true, ...ofBrands(12), serverOnly: { home: 'EARN_SECTION', categories: [3] } },
  ),
  earning(
    703,
    { type: 'QR_CODE_SCANNING', number_of_points: 100, number_of_coupons: 1 },
    ['Clean the Shing Mun River', '城門河清潔日'],
    ['Two hours, one cleaner river. Gloves are there.', '兩小時讓河道更清潔，現場提供手套。'],
    'campaign-clean-up',
    {
      location_check_enabled: true,
      location: { name: 'Sha Tin Park', translations: inChinese({ name: '沙田公園' }) },
      serverOnly: { categories: [2], place: shaTin },
    },
  ),
  earning(
    704,
    { type: 'WATER_FILLING', number_of_points: 5, number_of_carbon: 83 },
    ['Refill your bottle', '自備水樽斟水'],
    ['More than 200 water machines all over Hong Kong.', '全港逾200部斟水機。'],
    'campaign-water',
    { ...ofBrands(2), serverOnly: { home: 'EARN_SECTION', categories: [1] } },
  ),
  earning(
    705,
    { type: 'GENERAL_PURCHASE', number_of_points: 20, number_of_carbon: 610 },
    ['Eat green, earn points', '素食賺分'],
    ['A green lunch saves more carbon than a week of short showers.', '一頓素食午餐，減碳勝過一星期縮短淋浴時間。'],
    'campaign-green-dining',
    { is_featured: true, ...ofBrands(13, 16, 19), serverOnly: { home: 'EARN_SECTION', categories: [3] } },
  ),
  earning(
    706,
    { type: 'MEMBER_REFERRAL', number_of_points: 200 },
    ['Go green with a friend', '與好友一起環保'],
    ['You both earn points when a friend joins.', '好友加入後，雙方均可賺取積分。'],
    'campaign-friends',
    { is_exclusive: true, serverOnly: { home: 'EARN_SECTION' } },
  ),
  earning(
    707,
    {
      type: 'HABIT',
      number_of_points: 50,
      habit_type_campaign_to_earn_rewards: 701,
      habit_type_campaign_to_earn_rewards_type: 'GPS_CHECK_IN',
    },
    ['Ten market visits', '十次農墟之旅'],
    ['Make it a habit and earn more.', '養成習慣，賺取更多。'],
    'campaign-market',
    { progress_of_people_participate: 0.45, serverOnly: { categories: [2] } },
  ),
  earning(
    708,
    {
      type: 'QR_CODE_RECYCLING_EXTRA_REWARDS',
      number_of_points: 5,
      photo_taking_type_per_head_per_day_total_quantity_limit: 25,
    },
    ['Our tower recycles more', '我們大廈回收更多'],
    ['Extra points for everyone who lives here.', '住戶可獲額外積分。'],
    'campaign-recycling',
    { location: { name: 'Tower A', translations: inChinese({ name: 'A座' }) }, serverOnly: { categories: [1] } },
  ),
  earning(
    31,
    {
      type: 'ACTIVE_TRACKING',
      number_of_points: 20,
      active_tracking_type_minimum_distance: 15,
      active_tracking_type_maximum_distance: 42,
      active_tracking_type_points_reward_type_points_for_reach_minimum_distance: 20,
      active_tracking_type_points_reward_type_points_for_over_minimum_distance: 1,
      active_tracking_type_coupon_reward_type_quantity_for_reach_minimum_distance: 0,
      active_tracking_type_reward_carbon_for_reach_minimum_distance: 38,
    },
    ['Walk your week', '步行一星期'],
    ['Every kilometre on foot counts.', '每步行一公里都有價值。'],
    'campaign-walk',
    { serverOnly: { home: 'EARN_SECTION', categories: [2] } },
  ),
  earning(
    709,
    { type: 'NEW_MEMBER', number_of_points: 100 },
    ['Welcome gift', '迎新獎賞'],
    ['For every new member.', '送給每位新會員。'],
    'campaign-gift',
  ),
  earning(
    710,
    { type: 'BIRTHDAY', number_of_coupons: 1 },
    ['Happy birthday', '生日快樂'],
    ['A coupon in the month of your birthday.', '生日月份可獲優惠券。'],
    'campaign-gift',
  ),
  earning(
    711,
    { type: 'FIRST_TRY', number_of_points: 100 },
    ['Your first recycling', '首次回收'],
    ['A warm welcome to recycling.', '歡迎加入回收行列。'],
    'campaign-recycling',
  ),
  earning(
    712,
    { type: 'CARBON_IMPROVE', number_of_points: 30 },
    ['Better than last week', '比上星期更好'],
    ['Save more carbon than the week before.', '比上星期減少更多碳排放。'],
    'campaign-walk',
  ),
  earning(
    713,
    { type: 'ACTIVATION_CODE', reward_points: 88 },
    ['Promotion code', '推廣代碼'],
    ['Look for codes at our booths.', '在我們的攤位尋找代碼。'],
    'campaign-gift',
  ),
  earning(
    714,
    { type: 'GPS_CHECK_IN', number_of_coupons: 1 },
    ['World Water Day', '世界水日'],
    ['It starts in five days. See you there!', '五日後開始，不見不散！'],
    'campaign-water',
    { start_date: daysFromNow(5), serverOnly: { categories: [2], place: shaTin } },
  ),
  earning(
    715,
    { type: 'GPS_CHECK_IN', number_of_coupons: 1 },
    ['Book swap in Sha Tin', '沙田換書日'],
    ['Bring one, take one.', '帶一本，換一本。'],
    'campaign-books',
    {
      end_date: daysFromNow(1),
      is_sponsored: true,
      ...ofBrands(15),
      serverOnly: { categories: [2, 4], place: shaTin, perMember: 1 },
    },
  ),
  earning(
    716,
    { type: 'GENERAL_PURCHASE', number_of_points: 40 },
    ['Mooncakes without plastic', '無膠月餅'],
    ['This campaign has ended.', '活動已結束。'],
    'campaign-green-dining',
    { end_date: daysFromNow(-1), serverOnly: { categories: [3] } },
  ),

  // The app knows these campaigns by their ids.
  message(
    30,
    ['Ride and earn', '乘車賺分'],
    ['Link your Octopus card and earn points for every kilometre.', '連結八達通，每公里都可賺分。'],
    'campaign-train',
    { serverOnly: { categories: [2] } },
  ),
  message(
    602,
    ['Scan and recycle', '掃描條碼回收'],
    ['Scan the barcode of your bottle before you recycle it.', '回收前掃描樽上條碼。'],
    'campaign-barcode',
    { is_featured: true, ...ofBrands(1, 5), serverOnly: { categories: [1] } },
  ),
  message(
    603,
    ['Why link my Octopus card?', '為何要連結八達通？'],
    ['So that your rides count.', '讓你的車程也計算在內。'],
    'campaign-train',
    { serverOnly: { unlisted: true } },
  ),
  message(
    604,
    ['A service says goodbye', '服務告別'],
    ['Thank you for using it. Here is what you can do instead.', '多謝使用，以下是其他選擇。'],
    'campaign-gift',
    { serverOnly: { unlisted: true } },
  ),
  ...(['ZID', 'REVORIR', 'VUZ'] as const).map((partner, i) =>
    earning(
      605 + i,
      { type: 'QR_CODE_SCANNING', number_of_points: 1500 },
      [`Points from ${partner}`, `${partner} 積分`],
      ['Turn your partner points into ours.', '把夥伴積分轉換為我們的積分。'],
      'campaign-gift',
      { serverOnly: { unlisted: true } },
    ),
  ),
  ...(
    [
      ['Barcode partners', '條碼回收夥伴', 'RECYCLING'],
      ['Green dining with Octopus', '八達通素食商戶', 'GREEN_DINING'],
      ['Green dining with a receipt', '收據素食商戶', 'GREEN_DINING'],
      ['Green shopping with Octopus', '八達通環保購物商戶', 'GREEN_SHOPPING'],
      ['Green shopping with a receipt', '收據環保購物商戶', 'GREEN_SHOPPING'],
      ['Plant milk with Octopus', '八達通植物奶商戶', 'PLANT_MILK'],
      ['Plant milk with a receipt', '收據植物奶商戶', 'PLANT_MILK'],
    ] as const
  ).map(([name, chineseName, activity], i) =>
    message(401 + i, [name, chineseName], ['These partners take part.', '參與的合作夥伴。'], 'campaign-partners', {
      brands: brands.filter((brand) => brand.activity_type[0] === activity),
      serverOnly: { unlisted: true },
    }),
  ),
  message(
    900,
    ['brisel® x Leafora', 'brisel® x Leafora'],
    ['One million bottles, together.', '一齊回收一百萬個膠樽。'],
    'campaign-brisel',
    {
      is_sponsored: true,
      is_featured: true,
      end_date: build.BRISEL_PHASE_WRAP_START,
      // Fixed dates, because the texts of this campaign mention them.
      display_end_date: build.BRISEL_PHASE_END,
      serverOnly: { home: 'EARN_SECTION' },
    },
  ),
  message(
    720,
    ['How Hong Kong sorts its waste', '香港如何分類廢物'],
    ['Opens our web site.', '前往我們的網站。'],
    'campaign-hong-kong',
    { link_button_type: 'DIRECTLY', ad_link: 'https://www.example.com/waste' },
  ),
  message(
    721,
    ['Ten tips for a green home', '綠色家居十招'],
    ['Small steps for every room.', '每個房間都有小改變。'],
    'campaign-home',
    { is_featured: true, ad_link: 'leafora://tips?category=4' },
  ),
  message(
    722,
    ['A hundred rules of recycling', '回收百條'],
    ['For those who want to know it all.', '給想知道一切的你。'],
    'campaign-recycling',
    { details: longTerms, serverOnly: { unlisted: true } },
  ),

  coupon(
    801,
    { points: 100, stock: 120, limit: 3 },
    ['HK$10 off an oat latte', '燕麥奶咖啡減$10'],
    [12],
    'coupon-coffee',
    { is_featured: true, serverOnly: { home: 'REDEEM_SECTION', categories: [5] } },
  ),
  coupon(802, { points: 800, stock: 40 }, ['Free lunch bowl', '免費素食午餐'], [13], 'coupon-lunch', {
    is_discount_user: true,
    discount_required_points: 650,
    serverOnly: { home: 'REDEEM_SECTION', categories: [3] },
  }),
  coupon(803, { points: 0, stock: 500, limit: 1 }, ['Free cotton bag', '免費棉布袋'], [17], 'coupon-bag', {
    serverOnly: { home: 'REDEEM_SECTION', categories: [4] },
  }),
  coupon(
    804,
    { points: 150, stock: 30, limit: 5, stores: cafeStores },
    ['Free latte, picked up at your cafe', '自取免費鮮奶咖啡'],
    [12],
    'coupon-coffee',
    { serverOnly: { home: 'REDEEM_SECTION', categories: [5] } },
  ),
  coupon(
    805,
    { points: 50, stock: 80, isForMember: false },
    ['For our ride champions', '乘車冠軍專享'],
    [3],
    'coupon-train',
    { is_exclusive: true, serverOnly: { categories: [4] } },
  ),
  coupon(806, { points: 60, stock: 0 }, ['Second book for free', '第二本書免費'], [15], 'coupon-books', {
    serverOnly: { categories: [4] },
  }),
  coupon(807, { points: 300, stock: 60 }, ['Dim sum for two', '二人素點心'], [16], 'coupon-lunch', {
    start_date: daysFromNow(3),
    serverOnly: { categories: [3] },
  }),
  coupon(808, { points: 200, stock: 2 }, ['A box of island vegetables', '島嶼蔬菜箱'], [18], 'coupon-vegetables', {
    end_date: daysFromNow(0.2),
    serverOnly: { categories: [4] },
  }),
  // Every partner has 29 coupons of different amounts: about 500 in all, in six categories.
  ...brands.flatMap(({ id, name, translations: [{ name: chineseName }] }, i) =>
    Array.from({ length: 29 }, (_, j) =>
      coupon(
        820 + i + j * 100,
        { points: 80 + 20 * (i + j), stock: 200 - i },
        [`HK$${10 + i + j} off at ${name}`, `${chineseName} $${10 + i + j} 優惠`],
        [id],
        'coupon-shopping',
        { serverOnly: { categories: [j ? 3 + ((i + j) % 6) : i % 2 ? 4 : 5] } },
      ),
    ),
  ),
];

const recordsById = new Map(seededCampaigns().map(({ record }) => [record.id, record]));

/** The seeded record of a campaign, for its name and other texts. */
export const campaignOf = (id: number): Campaign['record'] => recordsById.get(id)!;

export const ruleOf = (record: Campaign['record']): Rule | undefined =>
  (record as { earning_campaign_type_earning_rule?: Rule }).earning_campaign_type_earning_rule;

/** The stores in which the coupons of a campaign can be used. */
export const templateOf = (id: number): { should_use_in_store: boolean; applicable_stores: number[] } =>
  (campaignOf(id) as any).coupon_campaign_type_coupon_template;
