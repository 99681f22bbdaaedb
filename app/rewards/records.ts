import {
  convertDateToStamp,
  getCouponDetailExpireDate,
  getCouponEffectiveDate,
  getCouponListExpireDate,
  getLeftDays,
  hongKongTime,
} from '@/core/dates';
import { translatedOrOriginal, type Translatable } from '@/core/translations';
import { t } from '@/localisation/i18n';

/** The result of using a coupon. `TYPING` means that there is no result to show. */
export const USE_COUPON_STATUS = { TYPING: 0, SUCCESS: 1, FAILED: 2, NO_NETWORK: 3, INVALID: 4 } as const;
export type UseCouponStatus = (typeof USE_COUPON_STATUS)[keyof typeof USE_COUPON_STATUS];

/** The member shows the coupon's serial number to the shop's staff. */
export const COUPON_FORMAT_STORE_CODE = 'STORE_CODE';
/** A code, or a link to the page where the coupon is redeemed. It is shown after the member has used the coupon. */
export const COUPON_FORMAT_COUPON_CODE = 'COUPON_CODE';
export const COUPON_FORMAT_COUPON_QR_CODE = 'COUPON_QR_CODE';
/** An image of a code. It is shown after the coupon was used. */
export const COUPON_FORMAT_CODE_IMAGE = 'COUPON_CODE_IMAGE';
/** The coupon is redeemed in the railway's own app. */
export const COUPON_FORMAT_TRAMEX_MOBILE_CODE = 'COUPON_TRAMEX_CODE';

export type CouponId = number | string;
/** Compares the ids as strings, because links pass them as strings. */
export const isSameCoupon = (a?: CouponId | null, b?: CouponId | null): boolean => String(a) === String(b);

type Named = Translatable & { id?: number; name?: string | null };
type Template = Named & {
  cover_photo_url?: string | null;
  photos_url?: string[] | null;
  formats?: string;
  use_staff_code?: boolean;
  instruction_section_title?: string | null;
  instruction_section_content?: string | null;
  detail_section_title?: string | null;
  detail_section_content?: string | null;
  brand?: (Named & { icon_url?: string | null; description?: string | null }) | null;
};
export type ServerCoupon = {
  id: number;
  code?: string | null;
  is_used?: boolean;
  is_expired?: boolean;
  is_forced_inactive?: boolean;
  effective_date?: string | null;
  /** A date without a time. The coupon expires at the end of this day in Hong Kong. */
  expiry_date?: string | null;
  date_of_earning?: string | null;
  date_of_purchase?: string | null;
  used_at?: string | null;
  image_url?: string | null;
  store?: (Named & { address?: string | null }) | null;
  template?: Template | null;
};

/** The end of the expiry day. `hongKongTime` makes phones in other time zones show the same date. */
const expiryOf = ({ expiry_date: day }: ServerCoupon): number | null => hongKongTime(day && `${day}T23:59:59+08:00`);

const dayMs = 86_400_000;

export const getCardData = (coupon: ServerCoupon, now: number) => {
  const { id, is_used: isUsed = false, is_expired: isExpired = false, template } = coupon;
  const { name, cover_photo_url: coverPhotoUrl } = translatedOrOriginal(template);
  const earned = convertDateToStamp(coupon.date_of_earning || coupon.date_of_purchase);
  const start = convertDateToStamp(coupon.effective_date);
  const end = expiryOf(coupon);
  const unavailable = start !== null && now < start;
  const today = hongKongTime(now)!;
  return {
    id,
    coverPhotoUrl,
    name,
    brandIconUrl: template?.brand?.icon_url,
    isNew: earned !== null && now - earned < dayMs,
    isUsed,
    unavailable,
    displayDate: unavailable ? getCouponEffectiveDate(hongKongTime(start)) : getCouponListExpireDate(today, end),
    /** Also true if the coupon expires exactly 6 days from today. */
    lessThan6Days: end !== null && getLeftDays(today, end)! <= 6,
    isExpired,
  };
};
export type CouponCardData = ReturnType<typeof getCardData>;

/** A coupon in the member's list: the server's record and the data of its card. */
export type CouponEntry = { original: ServerCoupon; card: CouponCardData };

export const toEntry = (coupon: ServerCoupon): CouponEntry => ({
  original: coupon,
  card: getCardData(coupon, Date.now()),
});

const textSection = (title: string, content: string | null | undefined, mdTestID: string) => ({
  shown: !!content,
  title,
  content,
  mdTestID,
});

export const getCouponDetailData = (coupon: ServerCoupon, now: number) => {
  const { id, store } = coupon;
  const template: Template = coupon.template ?? {};
  const { brand } = template;
  const texts = translatedOrOriginal(template);
  const storeTexts = translatedOrOriginal(store);
  const brandTexts = translatedOrOriginal(brand);
  return {
    id,
    base: {
      images: texts.photos_url ?? [],
      name: texts.name,
      format: template.formats,
      code: coupon.code,
      useStoreCode: template.use_staff_code ?? false,
      usedImage: coupon.image_url,
      usedAt: coupon.used_at,
      serialNumber: [template.id, brand?.id ?? 0, store?.id ?? 0, id].join('-'),
      isUsed: coupon.is_used ?? false,
      isExpired: coupon.is_expired ?? false,
      displayDate: getCouponDetailExpireDate(hongKongTime(now)!, expiryOf(coupon)),
    },
    store: { shown: !!store, id: storeTexts.id, name: storeTexts.name, address: storeTexts.address },
    brand: {
      shown: !!brand,
      showTopDash: !!store,
      iconUrl: brand?.icon_url,
      name: brandTexts.name,
      description: brandTexts.description,
    },
    instruction: textSection(
      texts.instruction_section_title || t('campaignDetail.howToUse'),
      texts.instruction_section_content,
      'coupon_instruction',
    ),
    detail: textSection(
      texts.detail_section_title || t('campaignDetail.details'),
      texts.detail_section_content,
      'coupon_detail',
    ),
  };
};
/** The data of a coupon's page. */
export type CouponDetailData = ReturnType<typeof getCouponDetailData>;

/** The data of a coupon's page, or the reason why it could not be loaded. */
export type CouponDetail =
  (CouponDetailData & { error?: undefined }) | { id: CouponId; error: 'NO_NETWORK' | 'NOT_FOUND' };
