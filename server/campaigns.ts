import type { Context } from 'hono';
import { dateFromNow, memberOf, page, photoAddress, refuse, type Api, type SharedState } from './helpers.ts';
import { categories, ruleOf, seededCampaigns, type Campaign } from './campaignRecords.ts';
import { bonusRates } from './barcode.ts';
import { addActivity, piecesOf, type Row } from './history.ts';
import type { Member } from './members.ts';
import { collectionPointsNear, kilometresBetween, materialOf, nearKm, stores } from './stores.ts';

const refusedCodes: Record<string, string> = {
  OLD: 'qr code already expired',
  BAD: 'qr code is invalid',
  SOLD: 'Desired coupons are sold out.',
  FULL: 'Exceed campaign overall limit: 1000.',
};

const partnerCodes = { zidCode: 'ZID', revorirCode: 'REVORIR', vuzCode: 'VUZ' } as const;

/** Sorts by the `sort` parameter: "-is_featured,name" puts the featured campaigns first, and then sorts by name. */
const sortBy = (keys: string) => (a: any, b: any) => {
  for (const key of keys.split(',')) {
    const field = key.replace('-', '');
    const order = a[field] < b[field] ? -1 : a[field] > b[field] ? 1 : 0;
    if (order) return key.startsWith('-') ? -order : order;
  }
  return 0;
};

type Counted = { name: string; amount: string };
type Recycled = { subcategory: number; quantity: number };

export const campaigns = (api: Api, { now }: SharedState) => {
  const all = seededCampaigns();
  const usedCodes = new Set<string>();
  const participations = new Map<string, number>();

  const find = (id: unknown): Campaign =>
    all.find(({ record }) => record.id === Number(id)) ?? refuse(404, 'Not found.');

  const list = (c: Context, category?: number) => {
    const query = c.req.query();
    const types = query['filter[type_in]']?.split(',');
    const brand = Number(query['filter[brand]']);
    const rule = query['filter[earning_rule_type_in]'];
    const matching = all.filter(({ record, home, categories: own, unlisted }) => {
      const { display_start_date: from, display_end_date: until } = record;
      if (unlisted || now() < Date.parse(from) || (until && now() > Date.parse(until))) return false;
      return (
        (!types || types.includes(record.type)) &&
        (!rule || ruleOf(record)?.type === rule) &&
        (!brand || record.brands.some(({ id }) => id === brand)) &&
        (!category || own?.includes(category)) &&
        (!query['filter[home_section_in]'] || query['filter[home_section_in]'] === home) &&
        (!query['filter[is_featured]'] || record.is_featured) &&
        (!query['filter[is_only_for_you]'] || record.is_exclusive)
      );
    });
    return page(c, matching.map(({ record }) => record).sort(sortBy(query.sort ?? 'id')));
  };

  api.get('/campaigns', (c) => list(c));
  api.get('/campaign_categories/:id/campaigns', (c) => list(c, Number(c.req.param('id'))));
  api.get('/campaign_categories', (c) => {
    const types = c.req.query('filter[category_type_in]')?.split(',');
    return c.json(types ? categories.filter(({ type }) => types.includes(type)) : categories);
  });
  api.get('/campaigns/active_tracking', (c) => c.json({ campaign: find(31).record }));
  api.get('/campaigns/:id', (c) => c.json(find(c.req.param('id')).record));
  api.get('/afc_participated_people', (c) => c.json({ afc_participated_people: 43_210 }));

  api.get('/campaigns/:id/applicable_stores', (c) => {
    const template: any = couponOf(find(c.req.param('id'))).coupon_campaign_type_coupon_template;
    const applicable = stores.filter(({ id }) => template?.applicable_stores.includes(id));
    // Every third store is out of stock.
    return page(
      c,
      applicable.map((store, i) => ({ ...store, stock_count: i % 3 === 2 ? 0 : 5 })),
    );
  });

  /** Counts a participation. Refuses it if the member has reached the limit, in total or for the given day. */
  const countParticipation = (
    member: Member,
    { record, perMember }: Campaign,
    times = 1,
    limit = perMember ?? Infinity,
    day?: string,
  ) => {
    const key = [member.uid, record.id, day].join('/');
    const sum = (participations.get(key) ?? 0) + times;
    if (sum > limit) refuse(400, `Exceed campaign per head overall limit: ${limit}.`);
    participations.set(key, sum);
  };

  const checkLocation = ({ place }: Campaign, latitude: unknown, longitude: unknown) => {
    const position = { latitude: Number(latitude), longitude: Number(longitude) };
    if (place && !(kilometresBetween(place, position) <= nearKm)) {
      refuse(400, 'Check-in location is not within designated radius.');
    }
  };

  /** Refuses a code that was used before, or that starts with one of the `refusedCodes`. */
  const checkCode = (code: unknown): string => {
    if (!code || typeof code !== 'string') return refuse(400, 'Given qr code not valid.');
    const refused = Object.keys(refusedCodes).find((start) => code.startsWith(start));
    if (refused) refuse(400, refusedCodes[refused]);
    if (usedCodes.has(code)) refuse(400, 'qr code already used');
    return code;
  };

  const checkDates = ({ record: { start_date: start, end_date: end } }: Campaign) => {
    const isOver = end && Date.parse(end) < now();
    if (isOver || Date.parse(start) > now()) refuse(400, 'Customer is not eligible to this campaign.');
  };

  /** Gives the campaign's reward for each item. If `needsReview` is set, a person has to approve the record first. */
  const reward = (
    member: Member,
    { record }: Campaign,
    {
      pieces = 1,
      needsReview = false,
      content,
    }: { pieces?: number; needsReview?: boolean; content?: Row['activity_content_object'] } = {},
  ) => {
    const rule = ruleOf(record);
    if (!rule) return refuse(400, 'Customer is not eligible to this campaign.');
    const points = (rule.number_of_points ?? 0) * pieces;
    const carbon = rule.number_of_carbon * pieces;
    const coupons = rule.number_of_coupons ?? 0;
    addActivity(member, {
      type: needsReview ? 'CUSTOMER_REWARD_PENDING' : 'CUSTOMER_REWARD_EARNED',
      points,
      carbon,
      coupons: { quantity: coupons },
      campaign: record.id,
      content,
    });
    return {
      // The app's popup reads 0 coupons as "sold out", so a campaign without coupons must leave the field out.
      rewards: { points, carbon, ...(coupons && { coupons }) },
      first_try_rewards: null as object | null,
      transaction_offline_event_type: needsReview ? 'WAITING_FOR_APPROVAL' : 'APPROVED',
    };
  };

  const redeem = (member: Member, campaign: Campaign, quantity: number, storeId: number | null) => {
    const offer = couponOf(campaign);
    const { is_discount_user, discount_required_points } = campaign.record;
    const price = (is_discount_user && discount_required_points) || offer.coupon_campaign_type_required_points;
    if (!offer.is_redeemable_for_you) refuse(400, 'Customer is not eligible to this campaign.');
    if (!offer.coupon_campaign_type_coupon_stock) refuse(400, 'Desired coupons are sold out.');
    if (offer.coupon_campaign_type_coupon_stock < quantity) refuse(400, 'Desired coupons are not enough.');
    if (member.points.balance < price * quantity) refuse(400, 'Customer has not enough points.');
    countParticipation(member, campaign, quantity, offer.coupon_campaign_type_per_head_limit ?? undefined);
    offer.coupon_campaign_type_coupon_stock -= quantity;
    addActivity(member, {
      type: 'CUSTOMER_POINTS_USED',
      points: -price * quantity,
      coupons: { campaign: campaign.record.id, quantity, store: storeId },
      campaign: campaign.record.id,
      content: { buy_coupon_count: quantity, store: storeId },
    });
    return {};
  };

  api.post('/customers/:uid/campaign_participation_records', async (c) => {
    const member = memberOf(c);
    const body = await c.req.json();
    const campaign = find(body.campaign);
    checkDates(campaign);
    if ('desired_coupon_quantity' in body) {
      return c.json(redeem(member, campaign, body.desired_coupon_quantity, body.desired_coupon_store));
    }
    if ('check_in_latitude' in body) {
      checkLocation(campaign, body.check_in_latitude, body.check_in_longitude);
      countParticipation(member, campaign);
      return c.json(reward(member, campaign));
    }
    checkLocation(campaign, body.latitude, body.longitude);
    const code = checkCode(body.order_id ?? body.qr_code);
    countParticipation(member, campaign);
    usedCodes.add(code);
    return c.json(reward(member, campaign));
  });

  /**
   * The responses to earlier photos, by member, photo and items. The app repeats a photo only if it has lost the
   * response, so the photo counts once.
   */
  const photoResponses = new Map<string, object>();

  // Records recycled items, which the member has counted on a photo, or which a QR code contains.
  api.post('/customers/:uid/campaign_participation_records_v2', async (c) => {
    const member = memberOf(c);
    const { campaign: id = 601, qr_code, item_amount_map: counted, recycling_items = [], ...body } = await c.req.json();
    const photo = body.receipt_image && JSON.stringify([member.uid, body.receipt_image, recycling_items]);
    if (photoResponses.has(photo)) return c.json(photoResponses.get(photo)!);
    const campaign = find(id);
    checkDates(campaign);
    const code = counted && checkCode(qr_code);
    const items: { id?: number; name_en: string; name_tc: string; quantity: number }[] = counted
      ? counted.map(({ name, amount }: Counted) => ({ name_en: name, name_tc: name, quantity: Number(amount) }))
      : recycling_items.map(({ subcategory, quantity }: Recycled) => ({ ...materialOf(subcategory), quantity }));
    const pieces = items.reduce((sum, { quantity }) => sum + quantity, 0);
    const isFirst = !member.activities.some((row) => piecesOf(row));
    const limit = ruleOf(campaign.record)?.photo_taking_type_per_head_per_day_total_quantity_limit;
    countParticipation(member, campaign, pieces, limit ?? 15, dateFromNow(0));
    if (code) usedCodes.add(code);
    if (body.skip_extra_points_reminder) member.customer.has_agreed_skip_extra_points_reminder = true;
    const response = reward(member, campaign, {
      pieces,
      // A person reviews photos with many items.
      needsReview: pieces > 10,
      content: { photo_taking_items: items, receipt_image: photoAddress(body.receipt_image) },
    });
    if (isFirst) {
      response.first_try_rewards = { points: 100 };
      addActivity(member, { type: 'CUSTOMER_REWARD_EARNED', points: 100, campaign: 711 });
    }
    if (photo) photoResponses.set(photo, response);
    return c.json(response);
  });

  api.post('/customers/:uid/check_store', async (c) => {
    memberOf(c);
    const { store_id, ...place } = await c.req.json();
    const near = collectionPointsNear(place);
    const store = store_id ? near.find(({ id }) => id === store_id) : near[0];
    return c.json(store ? { store: store.id, campaign: find(601).record } : { store: null });
  });

  api.post('/customers/:uid/security_qrcode_campaign_info', async (c) => {
    memberOf(c);
    const body = await c.req.json();
    const partner = Object.entries(partnerCodes).find(([field]) => body[field]);
    if (!partner) return refuse(400, 'Given qr code not valid.');
    return c.json({ qrcode_type: partner[1], points: 1500, brand: '/media/brand-12.png' });
  });
  api.post('/customers/:uid/participation_security_qrcode', async (c) => {
    const member = memberOf(c);
    const body = await c.req.json();
    usedCodes.add(checkCode(body.zidCode ?? body.revorirCode ?? body.vuzCode));
    return c.json(reward(member, find(body.campaign)));
  });

  api.get('/customers/:uid/extra_rewards_campaign/:id', (c) => {
    memberOf(c);
    const { record } = find(c.req.param('id'));
    return c.json({ ...record, earning_rule_conversion_rate: bonusRates });
  });
};

type Offer = {
  is_redeemable_for_you: boolean;
  coupon_campaign_type_required_points: number;
  coupon_campaign_type_coupon_stock: number;
  coupon_campaign_type_per_head_limit: number | null;
  coupon_campaign_type_coupon_template: { applicable_stores: number[] };
};

/** The fields that only coupon campaigns have. */
const couponOf = ({ record }: Campaign): Offer =>
  record.type === 'COUPON_CAMPAIGN'
    ? (record as unknown as Offer)
    : refuse(400, 'Customer is not eligible to this campaign.');
