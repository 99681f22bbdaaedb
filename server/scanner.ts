import type { Context } from 'hono';
import { dateFromNow, memberOf, photoAddress, refuse, type Api, type SharedState } from './helpers.ts';
import { campaignOf, templateOf } from './campaignRecords.ts';
import { addActivity } from './history.ts';
import type { Member } from './members.ts';
import { brands, storesWithStock } from './stores.ts';

type RegistrationCode = { description: string; refusal?: string; coupon: number; quantity: number };

/** Codes that a new member can enter in place of another member's referral code. */
export const registrationCodes: Record<string, RegistrationCode> = {
  'GREEN-LUNCH': { description: 'coupon for a lunch', coupon: 802, quantity: 1 },
  // The member chooses the café in which the coupons can be used.
  'GREEN-LATTE': { description: 'coupons for two lattes', coupon: 804, quantity: 2 },
  'GREEN-GONE': { description: 'out of stock', refusal: 'coupon out of stock', coupon: 804, quantity: 1 },
  'GREEN-OLD': { description: 'expired', refusal: 'Registration code does not exist', coupon: 804, quantity: 1 },
};

const maxReceiptsPerDay = 5;
/** The kind of purchase on a partner's receipt, by the partner's first activity. */
const purchases: Record<string, string | undefined> = {
  GREEN_DINING: 'GREEN_DINING',
  PLANT_MILK: 'GREEN_CAFE',
  GREEN_SHOPPING: 'GREEN_SHOPS',
};
const partners = brands.filter(({ activity_type: [activity] }) => purchases[activity]);

/** The data that the server reads from photos of receipts. Each photo gets the next of these results. */
const receipts = [
  { amount: '88.5', merchant: 'Green Bowl', detected_result: [{ campaign: 705, skus: ['BOWL-1'] }] },
  { amount: 46, merchant: null, detected_result: [{ skus: ['SOYA-1'] }, { campaign: 705 }] },
  { merchant: 'Naked Pantry' },
];

const hourMs = 3_600_000;

export const scanner = (api: Api, { now }: SharedState) => {
  const photos = new Map<string, ArrayBuffer>();

  /** Stores an uploaded photo and returns its path. */
  const savePhoto = async (c: Context, folder: string): Promise<string> => {
    const { image } = await c.req.parseBody();
    if (!(image instanceof File)) return refuse(400, 'No image was sent.');
    const name = `${photos.size + 1}.jpeg`;
    photos.set(name, await image.arrayBuffer());
    return `/api/${folder}/${name}`;
  };
  for (const folder of ['receipt-images', 'files']) {
    api.post(`/${folder}`, async (c) => {
      memberOf(c);
      return c.json({ image: await savePhoto(c, folder) });
    });
    api.get(`/${folder}/:name`, (c) => {
      const photo = photos.get(c.req.param('name'));
      return photo ? c.body(photo, 200, { 'content-type': 'image/jpeg' }) : c.notFound();
    });
  }

  /** The number of receipts that were submitted, by member and day. */
  const submitted = new Map<string, number>();
  const todayKeyOf = ({ uid }: Member) => `${uid}/${dateFromNow(0)}`;
  const mustBeBelowLimit = (member: Member, refusal: string) => {
    if ((submitted.get(todayKeyOf(member)) ?? 0) >= maxReceiptsPerDay) refuse(400, refusal);
  };
  let receiptsRead = 0;

  api.post('/customers/:uid/get_receipt_info', async (c) => {
    const member = memberOf(c);
    const receipt_image = await savePhoto(c, 'receipt-images');
    mustBeBelowLimit(member, 'user has submitted receipt over daily limit');
    const order_time = new Date(now() - 2 * hourMs).toISOString();
    return c.json({ order_time, ...receipts[receiptsRead++ % receipts.length], receipt_image });
  });
  api.post('/customers/:uid/get_merchant_names', (c) => {
    memberOf(c);
    const names = partners.map(({ name }) => name);
    return c.json({ merchants: c.req.query('order_by') === 'name' ? names.sort() : names });
  });
  api.post('/customers/:uid/submit_receipt', async (c) => {
    const member = memberOf(c);
    const { merchant, amount, receipt_image } = await c.req.json();
    mustBeBelowLimit(member, 'exceed daily limit');
    const partner = partners.find(({ name }) => name === merchant);
    if (!partner || !(amount > 0) || !photos.has(receipt_image)) return refuse(400, 'The receipt is not valid.');
    submitted.set(todayKeyOf(member), (submitted.get(todayKeyOf(member)) ?? 0) + 1);
    addActivity(member, {
      type: 'CUSTOMER_REWARD_PENDING',
      points: 20,
      carbon: 610,
      campaign: 705,
      info: { small_heading_en: partner.name, small_heading_tc: partner.translations[0].name },
      content: {
        transaction_type: 'OFFLINE_REWARD_CLAIM',
        general_purchase_sub_type: purchases[partner.activity_type[0]],
        receipt_image: photoAddress(receipt_image),
      },
    });
    return c.json({});
  });

  const redeemed = new Set<Member>();
  /** The registration code of a member who has not collected its coupons yet. */
  const unusedCodeOf = (member: Member): RegistrationCode | undefined =>
    redeemed.has(member) ? undefined : registrationCodes[member.registrationCode ?? ''];

  api.post('/customers/:uid/check_registration_code_coupon', (c) => {
    const member = memberOf(c);
    const code = unusedCodeOf(member);
    if (!code) return c.json({});
    if (code.refusal) refuse(400, code.refusal);
    const { id, name, cover_photo_url, translations } = campaignOf(code.coupon);
    const { should_use_in_store } = templateOf(id);
    return c.json({
      rewardSingleCodeUsageRecordId: member.customer.id,
      couponQuantity: code.quantity,
      couponSet: { id, name, cover_photo_url, should_use_in_store, translations },
    });
  });
  api.get('/customers/:uid/reward_code_coupon_set_applicable_stores', (c) => {
    const code = unusedCodeOf(memberOf(c));
    return c.json(code ? storesWithStock(templateOf(code.coupon).applicable_stores) : []);
  });
  api.post('/customers/:uid/reward_code_redeem_coupons', async (c) => {
    const member = memberOf(c);
    const { coupon, quantity } = unusedCodeOf(member) ?? refuse(400, 'coupon out of stock');
    const { store } = await c.req.json();
    if (templateOf(coupon).should_use_in_store && !store) refuse(400, 'A store must be chosen.');
    redeemed.add(member);
    const {
      name,
      translations,
      brands: [brand],
    } = campaignOf(coupon);
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      coupons: { campaign: coupon, quantity, store },
      content: {
        transaction_type: 'REWARD_CODE',
        reward_code_code: member.registrationCode,
        reward_code_coupon_en: name,
        reward_code_coupon_tc: translations[0].name,
        reward_code_brand_en: brand.name,
        reward_code_brand_tc: brand.translations[0].name,
      },
    });
    return c.json({});
  });
};
