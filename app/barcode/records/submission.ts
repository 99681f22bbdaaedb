import { rounded, type ListedItem, type NewBarcode } from '@/barcode/records/products';
import { getFileName } from '@/core/numbers';
import { readRecords } from '@/core/records';
import { translated, type Translatable } from '@/core/translations';

export type BarcodeCoupon = {
  barcodeRecordId: number;
  barcodeId: number;
  couponSetId: number;
  image?: string;
  name?: string;
  quantity: number;
  /** The coupon is for one store, which the member chooses. */
  shouldUseInStore: boolean;
};

export type ApplicableStore = { id: number; name?: string; image?: string | null; stock?: number };

export type ServerSubmission = {
  barcode_coupons?: {
    id: number;
    barcode: number;
    quantity: number;
    coupon_set: Translatable & { id: number; name?: string; cover_photo_url?: string; should_use_in_store: boolean };
  }[];
  transaction_offline_event_type?: string;
};

export type ServerApplicableStore = Translatable & {
  id: number;
  name?: string;
  photo_url?: string | null;
  stock_count?: number;
};

export const parseBarcodeCoupons = (coupons: ServerSubmission['barcode_coupons']): BarcodeCoupon[] =>
  readRecords(coupons, ({ id, barcode, quantity, coupon_set: set }) => {
    const { name, cover_photo_url: image } = translated(set);
    return {
      barcodeRecordId: id,
      barcodeId: barcode,
      couponSetId: set.id,
      image,
      name,
      quantity,
      shouldUseInStore: set.should_use_in_store,
    };
  });

export const parseStores = (stores?: ServerApplicableStore[]): ApplicableStore[] =>
  readRecords(stores, (store) => ({
    id: store.id,
    name: translated(store).name,
    image: store.photo_url,
    stock: store.stock_count,
  }));

/** Whether the store has more coupons in stock than the member has won. At least one has to be left there. */
export const canServe = ({ stock = 0 }: ApplicableStore, quantity: number): boolean => stock > quantity;

const countedUnits = ['G', 'ML', 'PCS'];

const assembleItem = (item: ListedItem) => ({
  id: item.id,
  code: item.code,
  quantity: item.quantity,
  subcategory: item.productType,
  product_type: item.productType,
  product_image: item.id ? item.productImage : getFileName(item.productImage),
  product_name: item.productNameEn,
  product_name_zh: item.productNameZh,
  volume_quantity: rounded(item.volume, countedUnits.includes(item.volumeSuffix!) ? 0 : 3),
  volume_conversion: item.volumeSuffix,
  linked_brand: item.linkedBrand?.id ?? null,
  brand_name: item.linkedBrand?.id ? null : item.brandName,
  brand_mapped: item.brandMapped,
  product_name_mapped: item.productNameMapped,
  product_name_tc_mapped: item.productNameTcMapped,
  volume_mapped: item.volumeMapped,
});

type Submission = {
  list: ListedItem[];
  position?: { latitude: number; longitude: number };
  store?: number | null;
  campaign?: number | null;
  bonusCampaign?: number;
  /** The URL of the group photo. `photoContent` is the same photo as base64. */
  photo?: string | null;
  photoContent: string | null;
  hasAgreedToSkipReminder: boolean;
};

export const assembleSubmitBarcode = ({ list, position, photo, photoContent, ...submission }: Submission) => ({
  latitude: position?.latitude || null,
  longitude: position?.longitude || null,
  store: submission.store,
  campaign: submission.campaign,
  bonus_campaign: submission.bonusCampaign,
  receipt_image: getFileName(photo),
  receipt_image_payload: photoContent,
  barcode_items: list.map(assembleItem),
  skip_extra_points_reminder: submission.hasAgreedToSkipReminder || undefined,
});

/** A list of scanned products, with the request body that submits it. */
export type SentList = { list: ListedItem[]; body: ReturnType<typeof assembleSubmitBarcode> };

const contentOf = ({ body: { receipt_image, receipt_image_payload, barcode_items } }: SentList) =>
  JSON.stringify([receipt_image, receipt_image_payload, barcode_items]);
export const isSameList = (first: SentList, second: SentList): boolean => contentOf(first) === contentOf(second);

export const shareProducts = (first: SentList, second: SentList): boolean =>
  first.list.some(({ code }) => second.list.some((item) => item.code === code));

/** The request for a new barcode alone, without a record of recycled products. */
export const assembleNewBarcode = (item: NewBarcode, productImage?: string) => ({
  new_barcode_only: true,
  barcode_items: [assembleItem({ ...item, productImage, quantity: 1 })],
});
