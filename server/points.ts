import { memberOf, page, type Api, type Ground } from './answers.ts';
import type { Member } from './members.ts';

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

export const points = (api: Api, { members }: Ground) => {
  const heavy = members.find(({ uid }) => uid === 'sso-heavy')!;
  const { points: balance, carbon } = structuredClone(heavy);
  for (let row = 999; row >= 0; row--) {
    addActivity(heavy, usualWeek[row % usualWeek.length], Date.now() - (row + 1) * 17 * 3_600_000);
  }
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
