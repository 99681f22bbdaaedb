import { inChinese, memberOf, photoAddress, refuse, type Api } from './helpers.ts';
import { campaignOf, templateOf } from './campaignRecords.ts';
import { addActivity, type Row } from './history.ts';
import type { Member } from './members.ts';
import { giveCoupons } from './rewards.ts';
import { brands as partners, collectionPointsNear, storesWithStock } from './stores.ts';

const scanCampaign = 602;

/** The reward for one item of each kind. */
const recyclingItems = [
  { recycling_item: 4, reward_points: 2, carbon_saving_quantity: 38 },
  { recycling_item: 5, reward_points: 2, carbon_saving_quantity: 52 },
  { recycling_item: 9, reward_points: 2, carbon_saving_quantity: 40 },
  { recycling_item: 7, reward_points: 1, carbon_saving_quantity: 25 },
  { recycling_item: 10, reward_points: 3, carbon_saving_quantity: 120 },
];

/** Extra points for the residents of a building. */
export const bonusRates = [{ recycling_item: 4, reward_points: 5 }];

const makers = (
  [
    [101, 'Harbour Soda', '海港汽水'],
    [102, 'Soft Hands', '柔手'],
    [103, 'Peak Water', '山頂清泉'],
  ] as const
).map(([id, name, chineseName]) => ({
  id,
  name,
  description: '',
  icon_url: '',
  barcode_partner: false,
  translations: inChinese({ name: chineseName }),
}));
/** Brands of products that the programme knows. Partners of the programme also have their own page in the app. */
const barcodeBrands = [
  ...partners.filter(({ id }) => [6, 12, 20].includes(id)).map((brand) => ({ ...brand, barcode_partner: true })),
  ...makers,
];
const brandOf = (id: number) => barcodeBrands.find((brand) => brand.id === id);

type Details = { points?: number; photo?: string; sponsor?: number; coupon?: number };

/** Each product with its barcodes. */
const products = (
  [
    [['4891028164395'], 4, 101, 'Lime Sparkling Water', '青檸味有氣水', 500, 'ML', 'sparkling-water', { points: 3 }],
    [['4890008100156', '4897001100046'], 9, 101, 'Cola', '可樂', 330.4, 'ML', 'cola', {}],
    [['4892214250038'], 7, 6, 'Fresh Soya Milk', '鮮豆奶', 236, 'ML', 'soya-milk', { points: 1, coupon: 804 }],
    [['4897001100015'], 10, 20, 'Almond Milk', '杏仁奶', 0.75, 'L', null, { sponsor: 12, coupon: 802 }],
    [['4897001100022'], 5, 102, 'Hand Soap with Green Tea', '綠茶洗手液', 300, 'ML', null, {}],
    [['4897001100039'], 4, 103, 'Spring Water', '礦泉水', 1.5, 'L', null, {}],
  ] satisfies [string[], number, number, string, string, number, string, string | null, Details][]
).map(([codes, product_type, brand, name, chineseName, volume_quantity, volume_conversion, photo, details], i) => {
  const { points = 0, coupon, sponsor }: Details = details;
  return {
    id: 901 + i,
    codes,
    points,
    product_type,
    volume_quantity,
    volume_conversion,
    photo_url: photo && `/media/product-${photo}.png`,
    product_name: name,
    linked_coupon_set: coupon ?? null,
    coupon_quantity: coupon ? 1 : 0,
    link_brand: brandOf(brand),
    sponsor_brand: sponsor ? brandOf(sponsor) : null,
    translations: inChinese({ product_name: chineseName }),
  };
});
const productOf = (code: string) => products.find(({ codes }) => codes.includes(code));

/** Products that only the public barcode register knows, not the programme. All other barcodes are unknown to both. */
const register: Record<string, object | undefined> = {
  '4897002200011': {
    brand_name: 'PEAK WATER',
    brand_name_tc: '山頂清泉',
    product_name: 'LEMON WATER',
    product_name_tc: '檸檬水',
    volume_quantity: 500,
    volume_conversion: 'ML',
    volume_mapped: true,
    product_name_mapped: true,
    product_name_tc_mapped: true,
    brand_mapped: false,
  },
  '4897002200028': { brands: [brandOf(6)], brand_name: 'BEAN & CO', brand_name_tc: '豆豆坊' },
};

const underReview = 'The new barcode has been scanned';

type Item = { code: string; quantity: number; product_type: number; id?: number };

export const barcode = (api: Api) => {
  /** Barcodes that members have submitted, and nobody has reviewed yet. */
  const submitted = new Set(['4897003300017']);

  api.post('/customers/:uid/check_gs1hk_barcode', async (c) => {
    memberOf(c);
    const { code } = await c.req.json();
    if (submitted.has(code)) refuse(400, underReview);
    return c.json({ is_new_barcode: !productOf(code), brands: [], ...register[code] });
  });

  api.post('/customers/:uid/check_barcode', async (c) => {
    memberOf(c);
    const { code, ...place } = await c.req.json();
    if (submitted.has(code)) refuse(400, underReview);
    const [store] = collectionPointsNear(place);
    return c.json({
      barcode: productOf(code),
      recycling_items: recyclingItems,
      store_subcategories: [{ id: 1 }],
      ...(store && { campaign: scanCampaign, store: store.id }),
    });
  });

  /** Coupons that the members can still collect, by id, with the history row to which they belong. */
  const wonCoupons = new Map<number, { member: Member; campaign: number; quantity: number; row: Row }>();
  let wonId = 7000;

  /** Offers the member a coupon for each product that has one. The app collects it with a separate request. */
  const winCoupons = (member: Member, items: Item[], row: Row) =>
    items.flatMap(({ code }) => {
      const product = productOf(code);
      if (!product?.linked_coupon_set) return [];
      const { id, name, cover_photo_url, translations } = campaignOf(product.linked_coupon_set);
      const { should_use_in_store } = templateOf(id);
      wonCoupons.set(++wonId, { member, campaign: id, quantity: product.coupon_quantity, row });
      return {
        id: wonId,
        barcode: product.id,
        quantity: product.coupon_quantity,
        coupon_set: { id, name, cover_photo_url, should_use_in_store, translations },
      };
    });

  /**
   * The responses to earlier records, by member, photo and products. The app repeats a record only if it has lost the
   * response, so the record counts once.
   */
  const earlierResponses = new Map<string, object>();

  api.post('/customers/:uid/submit_barcodes', async (c) => {
    const member = memberOf(c);
    const {
      new_barcode_only,
      barcode_items: items,
      receipt_image,
      store,
      bonus_campaign: bonus,
      ...body
    } = await c.req.json();
    if (new_barcode_only) {
      const [{ code }] = items;
      if (submitted.has(code)) refuse(400, 'new barcode already submitted');
      if (productOf(code)) refuse(400, 'barcode already existed');
      submitted.add(code);
      return c.json({});
    }
    // If uploading the photo has failed, the record contains the photo itself.
    const photo = receipt_image ?? body.receipt_image_payload;
    const record = JSON.stringify([member.uid, photo, items]);
    if (earlierResponses.has(record)) return c.json(earlierResponses.get(record)!);

    const pieces = items.reduce((sum: number, { quantity }: Item) => sum + quantity, 0);
    const isComplete = photo && (store || bonus) && pieces;
    if (!isComplete || pieces > 25 || items.length > 5) refuse(400, 'The record is not valid.');
    if (body.skip_extra_points_reminder) member.customer.has_agreed_skip_extra_points_reminder = true;
    const sumOf = (worth: (item: Item) => number | undefined) =>
      items.reduce((sum: number, item: Item) => sum + (worth(item) ?? 0) * item.quantity, 0);
    const rewardOf = (item: Item) => recyclingItems.find(({ recycling_item }) => recycling_item === item.product_type);
    // A person reviews new products, and records with many items.
    const needsReview = pieces > 10 || items.some(({ id }: Item) => !id);
    items.filter(({ id }: Item) => !id).forEach(({ code }: Item) => submitted.add(code));
    const bonusOf = (item: Item) => bonusRates.find(({ recycling_item }) => recycling_item === item.product_type);
    const row = addActivity(member, {
      type: needsReview ? 'CUSTOMER_REWARD_PENDING' : 'CUSTOMER_REWARD_EARNED',
      points: sumOf(
        (item) =>
          (rewardOf(item)?.reward_points ?? 0) +
          (productOf(item.code)?.points ?? 0) +
          (bonus ? (bonusOf(item)?.reward_points ?? 0) : 0),
      ),
      carbon: sumOf((item) => rewardOf(item)?.carbon_saving_quantity),
      campaign: scanCampaign,
      content: {
        transaction_type: 'BARCODE',
        receipt_image: photoAddress(receipt_image),
        barcode_items: items.map(({ code, quantity, product_type: id, product_name, product_name_zh }: any) => {
          const product = productOf(code);
          const name_en = product?.product_name ?? product_name;
          return { id, name_en, name_tc: product?.translations[0].product_name ?? product_name_zh, quantity };
        }),
      },
    });
    const response = {
      transaction_offline_event_type: needsReview ? 'WAITING_FOR_APPROVAL' : 'APPROVED',
      barcode_coupons: winCoupons(member, items, row),
    };
    earlierResponses.set(record, response);
    return c.json(response);
  });

  api.get('/brands', (c, next) => {
    if (!c.req.query('show_in_barcode')) return next();
    const isByName = c.req.query('order_by') === 'name';
    const sorted = [...barcodeBrands].sort((a, b) => (isByName ? a.name.localeCompare(b.name) : a.id - b.id));
    return Promise.resolve(c.json(sorted));
  });

  api.get('/customers/:uid/barcode_applicable_stores', (c) => {
    memberOf(c);
    return c.json(storesWithStock(templateOf(Number(c.req.query('coupon_set'))).applicable_stores));
  });

  api.post('/customers/:uid/barcode_coupon_redemption', async (c) => {
    const member = memberOf(c);
    const { barcode_redeem_id: id, coupon_template_id, store } = await c.req.json();
    const prize = wonCoupons.get(id);
    if (prize?.member !== member || prize.campaign !== coupon_template_id) {
      return refuse(400, 'reach per head overall limit');
    }
    const { row, campaign, quantity } = prize;
    if (templateOf(campaign).should_use_in_store && !store) refuse(400, 'A store must be chosen.');
    wonCoupons.delete(id);
    giveCoupons(member, { campaign, quantity, store });
    row.log_info.coupon = (row.log_info.coupon ?? 0) + quantity;
    return c.json({});
  });
};
