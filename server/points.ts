import {
  dateFromNow,
  daysFromNow,
  memberOf,
  page,
  photoAddress,
  refuse,
  type Api,
  type SharedState,
} from './helpers.ts';
import { missionTypeOf, piecesOf, recyclables, rowOf, type Entry, type Row } from './history.ts';
import type { Member } from './members.ts';
import { materialOf, stores } from './stores.ts';

const [bottles, cans] = [
  { ...materialOf(4), quantity: 3 },
  { ...materialOf(9), quantity: 2 },
];

/** Typical activities. They are repeated in the history of the member with a long history. */
const typicalWeek: Entry[] = [
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 10,
    carbon: 83,
    campaign: 601,
    content: { photo_taking_items: [bottles, cans] },
  },
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 20,
    carbon: 610,
    campaign: 705,
    info: { small_heading_en: 'Green lunch in Central', small_heading_tc: '中環素食午餐' },
    content: { transaction_type: 'OFFLINE_REWARD_CLAIM', general_purchase_sub_type: 'GREEN_DINING' },
  },
  {
    type: 'CUSTOMER_REWARD_EARNED',
    points: 5,
    carbon: 38,
    campaign: 704,
    info: { small_heading_en: '500 ml refilled at Sha Tin Town Hall', small_heading_tc: '於沙田大會堂斟水500毫升' },
  },
  {
    type: 'CUSTOMER_POINTS_USED',
    points: -30,
    campaign: 801,
    coupons: { quantity: 1 },
    content: { buy_coupon_count: 1 },
  },
];

const rewarded = 'CUSTOMER_REWARD_EARNED';
const [tea, water] = [
  { id: 4, name_en: 'Green tea', name_tc: '綠茶' },
  { id: 4, name_en: 'Sparkling water', name_tc: '有氣礦泉水' },
];

/** One history row of each rarer kind: its `activity_type`, `log_info` and `activity_content_object`. */
const rareKinds: [type: string, info: Row['log_info'], content?: Row['activity_content_object']][] = [
  [
    rewarded,
    { points: 100, bonus_points: 20, carbon: 1530, campaign_name_en: 'Bottle Day', campaign_name_tc: '膠樽日' },
    {
      campaign_type: 'EARNING_CAMPAIGN',
      campaign_earning_type: 'PHOTO_TAKING',
      receipt_image: '/media/campaign-recycling.png',
      photo_taking_items: [bottles, { ...materialOf(23), quantity: 200 }],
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
  [rewarded, { points: 80 }, { transaction_type: 'OCTOPUS_TRANSPORT', remarks: `35200,3,${dateFromNow(-31)}` }],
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
      ocl_transaction_creation_date: daysFromNow(-7),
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

const hourMs = 3_600_000;

export const points = (api: Api, { members }: SharedState) => {
  const heavy = members.find(({ uid }) => uid === 'sso-heavy')!;
  // Written without `addActivity`, because the seeded balances already include these rows.
  heavy.activities = [
    ...rareKinds.toReversed().map(([activity_type, log_info, content], i) => ({
      ...rowOf({ type: 'CUSTOMER_REWARD_EARNED', content }, Date.now() - (i + 1) * hourMs),
      activity_type,
      log_info,
    })),
    ...Array.from({ length: 1000 }, (_, i) =>
      rowOf(typicalWeek[i % typicalWeek.length], Date.now() - (i + 1) * 17 * hourMs),
    ),
  ];

  api.get('/point-accounts/:uid', (c) => c.json(memberOf(c).points));
  api.get('/point-accounts/:uid/point_statuses', (c) => {
    const today = dateFromNow(0);
    const year = Number(today.slice(0, 4));
    // Points expire at the end of a half-year.
    const halfYears = [`${year}-06-30`, `${year}-12-31`, `${year + 1}-06-30`, `${year + 1}-12-31`];
    const ends = halfYears.filter((end) => end >= today).slice(0, 3);
    const { balance } = memberOf(c).points;
    const share = Math.floor(balance / ends.length);
    const parts = ends.map((end, i) => ({
      id: i + 1,
      points: i ? share : balance - share * (ends.length - 1),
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
    const saved = { recycling: 0, green_dining: 0, green_shopping: 0, mobility: 0, others: 0 };
    for (const row of memberOf(c).activities) {
      if (row.activity_type === 'CUSTOMER_REWARD_EARNED') saved[constituentOf(row)] += row.log_info.carbon ?? 0;
    }
    return c.json(saved);
  });
  api.get('/customers/:uid/transactions_composition', (c) => {
    const { activities } = memberOf(c);
    const count = (id: number) => activities.reduce((sum, row) => sum + piecesOf(row, id), 0);
    const counts = Object.entries(recyclables).map(([name, id]) => [name, count(id)] as const);
    const total_recyclable = counts.reduce((sum, [, pieces]) => sum + pieces, 0);
    return c.json({ total_recyclable, ...Object.fromEntries(counts) });
  });
  api.get('/customers/:uid/transactions_green_meals', (c) => {
    const count = (missionType: string) =>
      memberOf(c).activities.filter((row) => missionTypeOf(row) === missionType).length;
    return c.json({ total_vegetarian_meals: count('GREEN_DINING'), total_plant_milk: count('GREEN_CAFE') });
  });
  api.get('/customers/:uid/transactions/recycling', (c) =>
    page(
      c,
      memberOf(c).activities.filter((row) => piecesOf(row)),
    ),
  );

  let claimId = 100;
  const claims = new Map<Member, { id: number; invoice_id: string }[]>();
  const claimsOf = (member: Member) => claims.get(member) ?? claims.set(member, []).get(member)!;
  const claimsPath = '/customers/:uid/transactions';
  api.get(claimsPath, (c) => page(c, claimsOf(memberOf(c))));
  api.post(claimsPath, async (c) => {
    const member = memberOf(c);
    const { store, receipt_image, credit_card_slip_image, ...claim } = await c.req.json();
    const claims = claimsOf(member);
    if (claims.some(({ invoice_id }) => invoice_id === claim.invoice_id)) {
      return c.json({ detail: 'The receipt has been claimed before.' }, 409);
    }
    const now = new Date().toISOString();
    claims.unshift({
      ...claim,
      id: ++claimId,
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
    const claims = claimsOf(memberOf(c));
    const index = claims.findIndex(({ id }) => id === Number(c.req.param('id')));
    if (index < 0) refuse(404, 'Not found.');
    claims.splice(index, 1);
    return c.json({});
  });

  api.get('/customers/:uid/activity_logs_v3', (c) => {
    const type = c.req.query('green_journey_type');
    const isRedeemed = (row: any) => row.activity_type === 'CUSTOMER_POINTS_USED';
    const rows = memberOf(c).activities;
    return page(c, type === 'ALL' ? rows : rows.filter((row) => isRedeemed(row) === (type === 'REDEEM')));
  });
  api.get('/customers/:uid/activity_logs', (c) => page(c, memberOf(c).activities));
};

const constituents = {
  PHOTO_TAKING: 'recycling',
  GREEN_DINING: 'green_dining',
  GREEN_CAFE: 'green_dining',
  GREEN_SHOPS: 'green_shopping',
  ACTIVE_TRACKING: 'mobility',
} as const;

/** The category of carbon saving to which a row belongs. */
const constituentOf = (row: Row) =>
  row.activity_content_object.transaction_type === 'OCTOPUS_TRANSPORT'
    ? 'mobility'
    : (constituents[missionTypeOf(row) as keyof typeof constituents] ?? 'others');
