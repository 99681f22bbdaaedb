import { daysFromNow, inChinese } from './helpers.ts';
import type { Member } from './members.ts';

// The seeded inbox messages, communities and news, in English and Chinese.

/**
 * `bar` is the text in the home tab's information bar. Null shows `content` there. Messages without `bar` are only in the
 * inbox.
 */
type Texts = { title: string; content: string; bar?: string | null };
type Message = {
  id: number;
  received_date: string;
  url: string | null;
  is_read?: true;
  en: Texts;
  'zh-Hant': Texts;
};

/** Only for the member with a long history, who has won a coupon. */
const couponIsWaiting: Message = {
  id: 55,
  received_date: daysFromNow(-0.1),
  url: 'leafora://myCoupon',
  en: {
    title: 'Your coupon is waiting',
    content:
      'A free oat latte is yours until the end of the month. **Collect** it [in your coupons](leafora://myCoupon).',
    bar: 'A free oat latte is waiting in your coupons',
  },
  'zh-Hant': {
    title: '你的優惠券已準備好',
    content: '你可於本月底前換領燕麥奶咖啡一杯，立即到[我的優惠券](leafora://myCoupon)**領取**。',
    bar: '燕麥奶咖啡優惠券已存入你的帳戶',
  },
};

export const messages: Message[] = [
  {
    id: 54,
    received_date: daysFromNow(-1),
    url: 'leafora://exploreRecycling',
    en: {
      title: 'New recycling machines in Sha Tin',
      content:
        'Three new machines take your plastic bottles:\n\n- New Town Plaza\n- Sha Tin Town Hall\n- Citylink Plaza',
      bar: null,
    },
    'zh-Hant': {
      title: '沙田新增入樽機',
      content: '三部新入樽機現已投入服務：\n\n- 新城市廣場\n- 沙田大會堂\n- 連城廣場',
      bar: null,
    },
  },
  {
    id: 53,
    received_date: daysFromNow(-9),
    url: null,
    en: { title: 'Welcome to Leafora', content: 'Every green step counts. Thank you for walking with us!', bar: null },
    'zh-Hant': { title: '歡迎加入 Leafora', content: '每一步綠色行動都有意義，感謝你與我們同行！', bar: null },
  },
  {
    id: 52,
    received_date: daysFromNow(-12),
    url: null,
    en: { title: 'Any questions?', content: 'Our team has the answers. [Ask us](leafora://faq)' },
    'zh-Hant': { title: '有問題嗎？', content: '我們的團隊樂意解答。[聯絡我們](leafora://faq)' },
  },
  {
    id: 51,
    received_date: daysFromNow(-14),
    url: 'leafora://exploreRecycling',
    en: {
      title: 'How to recycle<br>a drink carton',
      content: 'Rinse it, flatten it, and bring it to a machine near you. [Open the guide](leafora://guide)',
    },
    'zh-Hant': {
      title: '如何回收<br>飲品紙盒',
      content: '沖洗、壓平，然後帶到就近的回收機。[打開指南](leafora://guide)',
    },
  },
  {
    id: 50,
    received_date: daysFromNow(-15),
    url: null,
    en: {
      title: 'Scan and refill',
      content: 'Each refill counts. Find the code on the machine. [Scan](leafora://scanner)',
    },
    'zh-Hant': { title: '掃碼斟水', content: '每次斟水都有回報，機身印有二維碼。[掃描](leafora://scanner)' },
  },
  {
    id: 49,
    received_date: daysFromNow(-16),
    url: null,
    en: { title: 'Level 2 reached', content: 'You have reached the next level.' },
    'zh-Hant': { title: 'Level 2', content: '你已升上新等級。' },
  },
];

/** A tip for every second day of almost three years, for the member with a long history. */
const greenTips = Array.from({ length: 500 }, (_, index): Message => ({
  id: 1000 + index,
  received_date: daysFromNow(-20 - 2 * index),
  url: null,
  is_read: true,
  en: {
    title: `Green tip ${500 - index}`,
    content: 'Bring your own bottle, box and bag: three small things that save a kilogram of waste each month.',
  },
  'zh-Hant': { title: `環保貼士 ${500 - index}`, content: '自備水樽、餐盒和購物袋，每月可減少一公斤廢物。' },
}));

export const welcomeId = 53;

/** The member's messages. A new member gets the welcome message, and none of the older ones. */
export const messagesFor = ({ uid, customer }: Member): Message[] => {
  const joinedAt = Date.parse(customer.creation_date as string);
  const joined = new Date(joinedAt).toISOString();
  const sent = messages.flatMap((message) => {
    if (Date.parse(message.received_date) >= joinedAt) return message;
    return message.id === welcomeId ? { ...message, received_date: joined } : [];
  });
  return uid === 'sso-heavy' ? [couponIsWaiting, ...sent, ...greenTips] : sent;
};

type Pair = [en: string, zh: string];
export type Community = {
  id: number;
  /** The code with which a member joins. */
  code: string;
  name: Pair;
  terms: Pair;
  logo: string;
  rewards: { reward_points: number; carbon_saving_quantity: number; reward_coupon_quantity: number };
  isFull?: true;
  totals: object;
};

const clauses = Array.from({ length: 12 }, (_, index) => index + 1);
const longTerms: Pair = [
  `# Terms\n\n${clauses.map((n) => `${n}. Members of the community share what they save, recycle and eat green. Only totals are shown, never what one member has done.`).join('\n')}`,
  `# 條款\n\n${clauses.map((n) => `${n}. 社區成員共同累積減碳、回收及素食紀錄。頁面只會顯示總數，不會顯示個別成員的紀錄。`).join('\n')}`,
];

/** The first one is a university, whose members also choose a hall. Its id is one of the build keys. */
export const communities: Community[] = [
  {
    id: 11,
    code: 'SHINGMUN',
    name: ['Shing Mun University', '城門大學'],
    terms: longTerms,
    logo: 'community-university',
    rewards: { reward_points: 50, carbon_saving_quantity: 0, reward_coupon_quantity: 1 },
    totals: {
      total_customer_joined: 1234,
      total_carbon_saved: 12345678,
      recyclable_items: {
        total_recyclable: 12345,
        beverage_plastic_bottles: 6240,
        personal_care_plastic_bottles: 1105,
        aluminium_cans: 2718,
        beverage_cartons: 1402,
        glass_bottles: 612,
        takeaway_containers: 268,
      },
      green_meals: { total_vegetarian_meals: 2310, total_plant_milk: 1172 },
    },
  },
  {
    id: 21,
    code: 'HARBOUR1',
    name: ['Harbour Green Club', '海港綠色會'],
    terms: ['Be kind to the harbour.', '愛護海港。'],
    logo: 'community-club',
    rewards: { reward_points: 0, carbon_saving_quantity: 0, reward_coupon_quantity: 0 },
    totals: { total_customer_joined: 1, total_carbon_saved: 0 },
  },
  {
    id: 22,
    code: 'FULL0000',
    name: ['Full House', '滿座社區'],
    terms: ['There is no room left.', '名額已滿。'],
    logo: 'community-club',
    rewards: { reward_points: 0, carbon_saving_quantity: 0, reward_coupon_quantity: 0 },
    isFull: true,
    totals: {},
  },
];

const stories: { name: Pair; text: Pair; tag: Pair; picture: string }[] = [
  {
    name: ['Bring your own cup to the canteen', '自備杯子到飯堂'],
    text: [
      'The canteen takes a dollar off each drink ![A cup](/media/campaign-cup.png) that goes into your own cup.\n\n**From Monday on.**',
      '自備杯子到飯堂買飲品，![杯子](/media/campaign-cup.png)每杯可減一元。\n\n**下星期一開始。**',
    ],
    tag: ['Campus,Coffee,Reuse,Canteen,Saving', '校園,咖啡,重用'],
    picture: 'campaign-cup',
  },
  {
    name: ['Clean the shore with us', '一起清潔海岸'],
    text: ['We meet at nine and bring the gloves.', '早上九時集合，手套由我們準備。'],
    tag: ['Shore', '海岸'],
    picture: 'campaign-clean-up',
  },
  {
    name: ['A market without packaging', '無包裝市集'],
    text: ['Rice, soap and nuts by weight.', '米、肥皂和果仁，按重量購買。'],
    tag: ['Market,Reuse', '市集,重用'],
    picture: 'campaign-market',
  },
];

export const news = Array.from({ length: 25 }, (_, index) => {
  const { name, text, tag, picture } = stories[index % stories.length];
  const record = (language: 0 | 1) => ({ name: name[language], description: text[language], tag: tag[language] });
  return {
    id: 300 - index,
    community: 11,
    publication_date: daysFromNow(-2 - 7 * index),
    ...record(0),
    cover_photo_url: `/media/${picture}.png`,
    detail_photo_1_url: index ? null : '/media/campaign-friends.png',
    translations: [{ id: index, language: 'en', ...record(0) }, ...inChinese(record(1))],
  };
});
