import { memberOf, page, photoAddress, refuse, type Api, type Ground } from './answers.ts';
import type { Member } from './members.ts';
import { stores } from './stores.ts';

type Names = {
  mission_level_name_en?: string;
  mission_level_name_tc?: string;
  small_heading_en?: string;
  small_heading_tc?: string;
  campaign_name_en?: string;
  campaign_name_tc?: string;
};
type Entry = {
  type: 'CUSTOMER_REWARD_EARNED' | 'CUSTOMER_REWARD_PENDING' | 'CUSTOMER_POINTS_USED';
  points?: number;
  carbon?: number;
  info?: Names & { related_transaction_type?: string; coupon?: number; campaign_id?: number; campaign_type?: string };
  content?: object;
};

let activityId = 900;

/** Writes down what a member did. Points and carbon savings count at once, unless they wait for an approval. */
export const addActivity = (
  member: Member,
  { type, points = 0, carbon = 0, info, content }: Entry,
  time = Date.now(),
): void => {
  member.activities.unshift({
    id: ++activityId,
    activity_type: type,
    activity_time: new Date(time).toISOString(),
    log_info: { points, bonus_points: 0, carbon, coupon: 0, ...info },
    activity_content_object: { ...content },
  });
  if (type === 'CUSTOMER_REWARD_PENDING') return;
  member.points.balance += points;
  if (points > 0) member.points.total_points_earned += points;
  member.carbon.total_carbon_saved += carbon;
  member.carbon.total_weekly_carbon_saved += carbon;
};

const bottles = { id: 4, name_en: 'Beverage plastic bottles', name_tc: '飲品膠樽', quantity: 3 };
const cans = { id: 9, name_en: 'Aluminium cans', name_tc: '鋁罐', quantity: 2 };

/** A week of a busy member; the heavy member's history repeats it. */
const usualWeek: Entry[] = [
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 10,
    carbon: 83,
    info: {
      related_transaction_type: 'RECYCLING',
      campaign_id: 601,
      campaign_type: 'PHOTO_TAKING',
      campaign_name_en: 'Snap and recycle',
      campaign_name_tc: '影相回收',
    },
    content: { transaction_type: 'RECYCLING', status: 'APPROVED', photo_taking_items: [bottles, cans] },
  },
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 20,
    carbon: 610,
    info: {
      related_transaction_type: 'GREEN_DINING',
      campaign_name_en: 'Eat green, earn points',
      campaign_name_tc: '素食賺分',
      small_heading_en: 'Green lunch in Central',
      small_heading_tc: '中環素食午餐',
    },
    content: { status: 'APPROVED', general_purchase_sub_type: 'GREEN_DINING' },
  },
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 5,
    carbon: 38,
    info: {
      related_transaction_type: 'WATER_FILLING',
      campaign_name_en: 'Refill your bottle',
      campaign_name_tc: '自備水樽斟水',
      small_heading_en: '500 ml refilled at Sha Tin Town Hall',
      small_heading_tc: '於沙田大會堂斟水500毫升',
    },
  },
  {
    type: 'CUSTOMER_POINTS_USED',
    points: -30,
    info: {
      campaign_type: 'COUPON_CAMPAIGN',
      coupon: 1,
      campaign_name_en: 'HK$10 off an oat latte',
      campaign_name_tc: '燕麥奶咖啡減$10',
    },
    content: { campaign_type: 'COUPON_CAMPAIGN', buy_coupon_count: 1 },
  },
];

const rewarded = 'CUSTOMER_REWARD_EARNED';
const [tea, water] = [
  { name_en: 'Green tea', name_tc: '綠茶' },
  { name_en: 'Sparkling water', name_tc: '有氣礦泉水' },
];

/** The rarer kinds of record, each once: the type, what it brought, and what the server knows of it. */
const rareKinds: [type: string, info: object, content?: object][] = [
  [
    rewarded,
    { points: 100, bonus_points: 20, carbon: 1530, campaign_name_en: 'Bottle Day', campaign_name_tc: '膠樽日' },
    {
      campaign_type: 'EARNING_CAMPAIGN',
      campaign_earning_type: 'PHOTO_TAKING',
      receipt_image: '/media/campaign-recycling.png',
      photo_taking_items: [bottles, { id: 23, name_en: 'Paper', name_tc: '紙張', quantity: 200 }],
    },
  ],
  [
    'CUSTOMER_REWARD_PENDING',
    { points: 0 },
    {
      transaction_type: 'OFFLINE_REWARD_CLAIM',
      status: 'WAITING_FOR_APPROVAL',
      general_purchase_sub_type: 'GREEN_CAFE',
      receipt_image: '/media/receipt.png',
    },
  ],
  [
    'NEW_BARCODE',
    { points: 0 },
    {
      status: 'REJECTED',
      product_image: '/media/product-soya-milk.png',
      barcode_items: [tea],
      rejected_reason_en: 'The barcode is blurred.',
      rejected_reason_tc: '條碼模糊不清。',
    },
  ],
  [
    rewarded,
    { points: 5, carbon: 38, coupon: 1 },
    {
      transaction_type: 'BARCODE',
      barcode_items: [
        { ...tea, quantity: 2 },
        { ...water, quantity: 1 },
      ],
    },
  ],
  [rewarded, { points: 80 }, { transaction_type: 'OCTOPUS_TRANSPORT', remarks: '35200,3,2026-11-01' }],
  [
    rewarded,
    { points: 50, mission_level_name_en: 'Recycler level 2', mission_level_name_tc: '回收二級' },
    {
      transaction_type: 'MISSION',
      mission_category: 'HABITUAL',
      mission_earning_type: 'PHOTO_TAKING',
      mission_level: 2,
    },
  ],
  [
    rewarded,
    { points: 50 },
    {
      transaction_type: 'MISSION',
      mission_community_name: 'Harbour University',
      mission_community_name_en: 'Harbour University',
      mission_community_name_tc: '海港大學',
      mission_earning_type: 'ACTIVE_TRACKING',
    },
  ],
  [
    rewarded,
    { points: 10, name_en: 'Harbour University', name_tc: '海港大學' },
    { transaction_type: 'COMMUNITY', status: 'APPROVED' },
  ],
  [
    rewarded,
    { points: 12 },
    {
      transaction_type: 'OFFLINE_REWARD_CLAIM',
      is_octopus_transaction: true,
      general_purchase_sub_type: 'GREEN_SHOPS',
      merchant_name: 'Naked Pantry',
      ocl_transaction_creation_date: '2026-12-01T12:00:00+08:00',
    },
  ],
  [
    rewarded,
    { points: 0, coupon: 1 },
    {
      transaction_type: 'REWARD_CODE',
      reward_code_code: 'GREEN-LATTE',
      reward_code_coupon_en: 'Free latte',
      reward_code_coupon_tc: '免費鮮奶咖啡',
      reward_code_brand_en: 'Cafe Leaf',
      reward_code_brand_tc: '葉子咖啡',
    },
  ],
  ['CUSTOMER_POINTS_EXPIRED', { points: -20 }],
  [
    'CUSTOMER_POINTS_ADMIN_ADDED',
    { related_transaction_type: 'OTHERS', points: 50, small_heading_en: 'Correction', small_heading_tc: '更正' },
  ],
  [
    rewarded,
    { points: 30, campaign_name_en: 'Walk your week', campaign_name_tc: '步行一星期' },
    { campaign_type: 'EARNING_CAMPAIGN', campaign_earning_type: 'ACTIVE_TRACKING' },
  ],
  [
    'CUSTOMER_REWARD_RECALL',
    { points: -100, carbon: -500 },
    {
      campaign_type: 'EARNING_CAMPAIGN',
      campaign_earning_type: 'BIRTHDAY',
      recalled_reason_en: 'Given twice',
      recalled_reason_tc: '重複發放',
    },
  ],
];

export const points = (api: Api, { members }: Ground) => {
  const heavy = members.find(({ uid }) => uid === 'sso-heavy')!;
  const { points: balance, carbon } = structuredClone(heavy);
  for (let row = 999; row >= 0; row--) {
    addActivity(heavy, usualWeek[row % usualWeek.length], Date.now() - (row + 1) * 17 * 3_600_000);
  }
  rareKinds.forEach(([activity_type, log_info, activity_content_object = {}], i) => {
    const activity_time = new Date(Date.now() - (rareKinds.length - i) * 3_600_000).toISOString();
    heavy.activities.unshift({ id: ++activityId, activity_type, activity_time, log_info, activity_content_object });
  });
  // The accounts stand as they were seeded: the past is in them already.
  Object.assign(heavy, { points: balance, carbon });

  api.get('/point-accounts/:uid', (c) => c.json(memberOf(c).points));
  api.get('/point-accounts/:uid/point_statuses', (c) => {
    const year = new Date().getFullYear();
    // Points run out at the end of the half year after the one in which they were earned.
    const ends = [`${year}-06-30`, `${year}-12-31`, `${year + 1}-06-30`];
    const { balance: left } = memberOf(c).points;
    const share = Math.floor(left / ends.length);
    const parts = ends.map((end, i) => ({
      id: i + 1,
      points: i ? share : left - share * (ends.length - 1),
      expiration_date: `${end}T23:59:59+08:00`,
    }));
    return page(
      c,
      parts.filter((part) => part.points > 0),
    );
  });
  api.get('/kolv-plus-point-accounts/:uid', (c) => c.json({ total_points: memberOf(c).sponsorPoints }));
  api.get('/carbon-accounts/:uid', (c) => c.json(memberOf(c).carbon));

  api.get('/customers/:uid/carbon_percentage_of_constituent_v2', (c) => {
    const total = memberOf(c).carbon.total_carbon_saved;
    const part = (share: number) => Math.round(total * share);
    return c.json({
      recycling: part(0.45),
      green_dining: part(0.3),
      green_shopping: part(0.1),
      mobility: part(0.1),
      others: part(0.05),
    });
  });
  api.get('/customers/:uid/transactions_composition', (c) => {
    const bottlesAndCans = recyclings(memberOf(c)).length;
    return c.json({
      total_recyclable: bottlesAndCans * 5,
      beverage_plastic_bottles: bottlesAndCans * 3,
      personal_care_plastic_bottles: 0,
      aluminium_cans: bottlesAndCans * 2,
      beverage_cartons: 0,
      glass_bottles: 0,
      takeaway_containers: 0,
    });
  });
  api.get('/customers/:uid/transactions_green_meals', (c) =>
    c.json({ total_vegetarian_meals: typed(memberOf(c), 'GREEN_DINING').length, total_plant_milk: 0 }),
  );
  api.get('/customers/:uid/transactions/recycling', (c) => page(c, recyclings(memberOf(c))));

  const claims = new Map<Member, { id: number; invoice_id: string }[]>();
  const claimsOf = (member: Member) => claims.get(member) ?? claims.set(member, []).get(member)!;
  const claimsPath = '/customers/:uid/transactions';
  api.get(claimsPath, (c) => page(c, claimsOf(memberOf(c))));
  api.post(claimsPath, async (c) => {
    const member = memberOf(c);
    const { store, receipt_image, credit_card_slip_image, ...claim } = await c.req.json();
    const held = claimsOf(member);
    if (held.some(({ invoice_id }) => invoice_id === claim.invoice_id)) {
      return c.json({ detail: 'The receipt has been claimed before.' }, 409);
    }
    const now = new Date().toISOString();
    held.unshift({
      ...claim,
      id: ++activityId,
      customer: { membership_id: member.customer.membership_id },
      offline_event_type: 'WAITING_FOR_APPROVAL',
      store: stores.find(({ id }) => id === store),
      creation_date: now,
      last_modified_date: now,
      rewards: null,
      receipt_image_url: photoAddress(receipt_image),
      credit_card_slip_image_url: photoAddress(credit_card_slip_image),
    });
    return c.json({}, 201);
  });
  api.get(`${claimsPath}/:id`, (c) =>
    c.json(claimsOf(memberOf(c)).find(({ id }) => id === Number(c.req.param('id'))) ?? refuse(404, 'Not found.')),
  );
  api.delete(`${claimsPath}/:id`, (c) => {
    const held = claimsOf(memberOf(c));
    const place = held.findIndex(({ id }) => id === Number(c.req.param('id')));
    if (place < 0) refuse(404, 'Not found.');
    held.splice(place, 1);
    return c.json({});
  });

  api.get('/customers/:uid/activity_logs_v3', (c) => {
    const wanted = c.req.query('green_journey_type');
    const isRedeemed = (row: any) => row.activity_type === 'CUSTOMER_POINTS_USED';
    const rows = memberOf(c).activities;
    return page(c, wanted === 'ALL' ? rows : rows.filter((row) => isRedeemed(row) === (wanted === 'REDEEM')));
  });
  api.get('/customers/:uid/activity_logs', (c) => page(c, memberOf(c).activities));
};

const typed = ({ activities }: Member, type: string) =>
  activities.filter((row: any) => row.log_info.related_transaction_type === type);
const recyclings = (member: Member) => typed(member, 'RECYCLING');
