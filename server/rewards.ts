import { dateFromNow, daysFromNow, memberOf, page, refuse, type Api, type SharedState } from './helpers.ts';
import { campaignOf, seededCampaigns, templateOf } from './campaignRecords.ts';
import { stores } from './stores.ts';
import type { Member } from './members.ts';

type Format = 'STORE_CODE' | 'COUPON_CODE' | 'COUPON_QR_CODE' | 'COUPON_CODE_IMAGE' | 'COUPON_TRAMEX_CODE';
type Use = { formats: Format; code?: string; image?: string; use_staff_code?: boolean };

/** How the coupons of each campaign are used. */
const uses: Record<number, Use | undefined> = {
  801: { formats: 'COUPON_QR_CODE' },
  802: { formats: 'COUPON_CODE' },
  803: { formats: 'COUPON_CODE_IMAGE', use_staff_code: true, image: 'coupon-code' },
  804: { formats: 'STORE_CODE', use_staff_code: true },
  805: { formats: 'COUPON_TRAMEX_CODE' },
  806: { formats: 'COUPON_CODE', code: 'https://www.example.com/redeem?code=' },
  807: { formats: 'STORE_CODE' },
};
const defaultUse: Use = { formats: 'COUPON_CODE_IMAGE', image: 'coupon-barcode' };

/** The PIN that the staff of every shop enters. */
const staffCode = '123456';
/** The names of the coupons that need the staff's PIN, each with the PIN. */
export const staffCodes = Object.entries(uses)
  .filter(([, use]) => use?.use_staff_code)
  .map(([id]) => [campaignOf(Number(id)).name, staffCode]);

/** Coupons of one campaign. `store` is set if they can be used only in that store. */
export type Prize = { quantity: number; campaign?: number; store?: number | null };

/** A reward gives coupons of this campaign, unless it names another one. */
const defaultCampaign = 801;

const makeCoupon = (id: number, { campaign = defaultCampaign, store }: Prize, isPaid: boolean) => {
  const { brands, ...texts } = campaignOf(campaign);
  const { code = '', image, ...use } = uses[campaign] ?? defaultUse;
  return {
    id,
    code: `${code}LF${(id * 7_919_191).toString(36).toUpperCase()}`,
    is_forced_inactive: false,
    effective_date: null as string | null,
    expiry_date: dateFromNow(60) as string | null,
    date_of_earning: isPaid ? null : daysFromNow(0),
    date_of_purchase: isPaid ? daysFromNow(0) : null,
    used_at: null as string | null,
    image_url: image ? `/media/${image}.png` : null,
    store: stores.find((candidate) => candidate.id === store) ?? null,
    template: {
      id: campaign,
      name: texts.name,
      cover_photo_url: texts.cover_photo_url,
      photos_url: texts.photos_url,
      instruction_section_title: texts.instruction_section_title,
      instruction_section_content: texts.instruction_section_content,
      detail_section_title: texts.detail_section_title,
      detail_section_content: texts.detail_section_content,
      translations: texts.translations,
      use_staff_code: false,
      ...use,
      brand: brands[0] ?? null,
    },
  };
};
export type Coupon = ReturnType<typeof makeCoupon>;

/** Adds coupons to the member's wallet. */
export const giveCoupons = (member: Member, prize: Prize, isPaid = false): void => {
  const firstId = 5001 + member.coupons.length;
  member.coupons.unshift(...Array.from({ length: prize.quantity }, (_, i) => makeCoupon(firstId + i, prize, isPaid)));
};

const dayMs = 86_400_000;

/**
 * A used coupon shows its code for a day. One without a code, which the staff confirms with a PIN, is used up at once.
 */
const isSpent = ({ used_at, template }: Coupon, now: number): boolean =>
  !!used_at && ((template.formats === 'STORE_CODE' && template.use_staff_code) || now - Date.parse(used_at) > dayMs);
const hasEnded = ({ expiry_date }: Coupon, now: number): boolean =>
  !!expiry_date && Date.parse(`${expiry_date}T23:59:59+08:00`) < now;
const hasBegun = ({ effective_date }: Coupon, now: number): boolean =>
  !effective_date || Date.parse(effective_date) <= now;

/** Gives the member one coupon of every kind and state, and a long list of others. */
const seedCoupons = (member: Member) => {
  const offers = seededCampaigns()
    .map(({ record }) => record)
    .filter(({ type }) => type === 'COUPON_CAMPAIGN');
  const give = (campaign: number, fields: Partial<Coupon> = {}) => {
    const [store = null] = templateOf(campaign).applicable_stores;
    giveCoupons(member, { campaign, quantity: 1, store }, true);
    Object.assign(member.coupons[0], { date_of_purchase: daysFromNow(member.coupons.length - 600), ...fields });
  };
  for (let i = 0; i < 470; i++) give(offers[i % offers.length].id, { expiry_date: dateFromNow(20 + i) });
  for (const id of [801, 802, 803, 804, 806]) {
    give(id, { used_at: daysFromNow(-5) });
    give(id, { expiry_date: dateFromNow(-3) });
  }
  give(806, { used_at: daysFromNow(-0.1), expiry_date: null });
  give(807, { effective_date: daysFromNow(3) });
  give(805, { effective_date: daysFromNow(30) });
  give(802, { is_forced_inactive: true });
  give(820);
  Object.assign(member.coupons[0].template, { brand: null, translations: [] });
  const isNew = { date_of_earning: daysFromNow(-0.2), date_of_purchase: null };
  const newestCoupon = { date_of_purchase: daysFromNow(-1) };
  for (const id of [805, 820, 806, 807]) give(id, newestCoupon);
  give(804, { ...isNew, expiry_date: null });
  give(803, isNew);
  give(802, { ...isNew, expiry_date: dateFromNow(5) });
  give(801, { ...isNew, expiry_date: dateFromNow(0) });
};

export const rewards = (api: Api, { members, now }: SharedState) => {
  seedCoupons(members.find(({ uid }) => uid === 'sso-heavy')!);

  const withStatus = (coupon: Coupon) => ({
    ...coupon,
    is_used: isSpent(coupon, now()),
    is_expired: hasEnded(coupon, now()),
  });
  const find = (member: Member, id?: string): Coupon =>
    member.coupons.find((coupon) => coupon.id === Number(id)) ?? refuse(404, 'Not found.');

  const filters: Record<string, (coupon: Coupon) => boolean> = {
    'filter[is_used_or_expired]': (coupon) => isSpent(coupon, now()) || hasEnded(coupon, now()),
    'filter[is_available]': (coupon) => !isSpent(coupon, now()) && !hasEnded(coupon, now()) && hasBegun(coupon, now()),
    'filter[is_unavailable]': (coupon) => !hasBegun(coupon, now()),
  };

  api.get('/customers/:uid/coupons', (c) => {
    const { coupons } = memberOf(c);
    const [name, matches] = Object.entries(filters).find(([filter]) => c.req.query(filter)) ?? [];
    const expected = c.req.query(name ?? '') === 'true';
    return page(c, coupons.filter((coupon) => !matches || matches(coupon) === expected).map(withStatus));
  });
  api.get('/customers/:uid/coupons/:id', (c) => c.json(withStatus(find(memberOf(c), c.req.param('id')))));

  api.post('/coupons/:id/usage_record_v2', async (c) => {
    const coupon = find(memberOf(c), c.req.param('id'));
    const { staff_code: entered } = await c.req.json();
    // A railway code can be shown again: the railway itself checks that it is used only once.
    if (coupon.used_at && coupon.template.formats !== 'COUPON_TRAMEX_CODE') refuse(400, 'Coupon is used.');
    if (hasEnded(coupon, now()) || !hasBegun(coupon, now())) refuse(400, 'Coupon is not valid.');
    if (coupon.template.use_staff_code && entered !== staffCode) refuse(400, 'Invalid staff code.');
    coupon.used_at = new Date(now()).toISOString();
    return c.json({});
  });
};
