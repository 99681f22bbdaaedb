import { recyclingReward, type BonusRate, type RecyclingItem } from '@/barcode/records/rewards';
import { readRecords } from '@/core/records';
import { parseVolumeSuffix, productTypes } from '@/core/recyclables';
import { translated, type Translatable } from '@/core/translations';
import { t } from '@/localisation/i18n';

/** An entry in the list of brands for a new barcode. Headings are disabled entries. */
export type BarcodeBrand = {
  value: number | string;
  label?: string;
  disabled?: boolean;
  id?: number;
  name?: string;
  description?: string;
  iconUrl?: string;
  isPartner?: boolean;
};

/** The details that the public product database has for a barcode. */
export type RegisteredProduct = {
  isNewBarcode?: boolean;
  linkedBrand?: BarcodeBrand;
  brandName?: string;
  brandNameTc?: string;
  productName?: string;
  productNameTc?: string;
  volumeQuantity?: number;
  volumeConversion?: string;
  volumeConversionDisplay?: string | null;
  // Sent back to the server unchanged.
  volumeMapped?: unknown;
  productNameMapped?: unknown;
  productNameTcMapped?: unknown;
  brandMapped?: unknown;
};

/** A product that is new to the programme, as the member describes it. */
export type NewBarcode = Pick<
  RegisteredProduct,
  'volumeMapped' | 'productNameMapped' | 'productNameTcMapped' | 'brandMapped'
> & {
  code: string;
  productType: number;
  productName?: string;
  productNameEn?: string;
  productNameZh?: string;
  volume?: number | string;
  volumeSuffix?: string;
  brandName?: string;
  linkedBrand?: Partial<BarcodeBrand>;
};

/** A scanned product. It has no `id` if it is new to the programme. */
export type ScannedItem = Partial<NewBarcode> & {
  id?: number;
  codes?: string[];
  /** The points for scanning this product, on top of those for recycling it. */
  points?: number;
  coupon?: unknown;
  couponQuantity?: number;
  brandId?: number;
  brandDescription?: string;
  brandIcon?: string;
  productImage?: string | null;
  isSponsored?: boolean;
  sponsoredBrandName?: string;
  productTypeName?: NonNullable<(typeof productTypes)[number]>['title'];
  productTypeImage?: number;
  recyclingPoints?: number;
  /** In grams. */
  recyclingCarbon?: number;
  campaignId?: number;
  storeId?: number;
};
export type ListedItem = ScannedItem & { quantity: number };

/** How the member submits a new product: with a record that earns rewards, or its barcode alone. */
export type SubmitType = 'reward' | 'noReward';

type ServerBrand = Translatable & {
  id?: number;
  name?: string;
  description?: string;
  icon_url?: string;
  barcode_partner?: boolean;
};

export type ServerRegisteredProduct = {
  is_new_barcode?: boolean;
  brands?: ServerBrand[];
  brand_name?: string;
  brand_name_tc?: string;
  product_name?: string;
  product_name_tc?: string;
  volume_quantity?: number;
  volume_conversion?: string;
  volume_mapped?: unknown;
  product_name_mapped?: unknown;
  product_name_tc_mapped?: unknown;
  brand_mapped?: unknown;
};

/** The server's data of the product, and the collection point where the member stands. */
export type ServerStoreCheck = {
  barcode?:
    | (Translatable & {
        id?: number;
        codes?: string[];
        points?: number;
        product_type?: number;
        product_name?: string;
        photo_url?: string | null;
        volume_quantity?: number;
        volume_conversion?: string;
        linked_coupon_set?: unknown;
        coupon_quantity?: number;
        link_brand?: ServerBrand | null;
        sponsor_brand?: ServerBrand | null;
      })
    | null;
  recycling_items?: RecyclingItem[];
  store_subcategories?: { id: number }[];
  campaign?: number;
  store?: number;
};

const textsOf = (brand?: ServerBrand | null) => {
  const { name, description, icon_url: iconUrl } = translated(brand);
  return { name, description, iconUrl };
};

const parseBrandList = (brand: ServerBrand): BarcodeBrand => {
  const texts = textsOf(brand);
  return { ...brand, ...texts, value: brand.id!, label: texts.name, isPartner: brand.barcode_partner };
};

/** Partners come first. The last entry is for a brand that the member types. */
export const parseBrands = (brands?: ServerBrand[]): BarcodeBrand[] => {
  const all = readRecords(brands, parseBrandList);
  return [
    { label: t('barcode_partner'), value: 'Partner', disabled: true },
    ...all.filter(({ isPartner }) => isPartner),
    { label: t('barcode_non_partner'), value: 'Non-Partner', disabled: true },
    ...all.filter(({ isPartner }) => !isPartner),
    { label: t('barcode_others'), value: 'Others' },
  ];
};

export const parseGs1hkBarcode = (product: ServerRegisteredProduct): RegisteredProduct => ({
  isNewBarcode: product.is_new_barcode,
  linkedBrand: readRecords(product.brands, parseBrandList)[0],
  brandName: product.brand_name,
  brandNameTc: product.brand_name_tc,
  productName: product.product_name,
  productNameTc: product.product_name_tc,
  volumeQuantity: product.volume_quantity,
  volumeConversion: product.volume_conversion,
  volumeConversionDisplay: product.volume_conversion ? parseVolumeSuffix[product.volume_conversion] : null,
  volumeMapped: product.volume_mapped,
  productNameMapped: product.product_name_mapped,
  productNameTcMapped: product.product_name_tc_mapped,
  brandMapped: product.brand_mapped,
});

/** Moves the decimal point in the text, because 1.0005 * 1000 is 1000.4999999999999. Anything but a number gives 0. */
export const rounded = (value: number | string | undefined, decimals: number): number =>
  Math.round(Number(`${value}e${decimals}`)) / 10 ** decimals || 0;

export const parseBarcode = (
  {
    barcode: serverBarcode,
    recycling_items: items,
    store_subcategories: subcategories,
    campaign,
    store,
  }: ServerStoreCheck,
  code: string,
  bonusRates?: BonusRate[],
): ScannedItem => {
  const barcode = serverBarcode ?? {};
  const brand = translated(barcode.link_brand);
  const type = productTypes[barcode.product_type!];
  const unit = barcode.volume_conversion ?? '';
  const reward = recyclingReward(barcode.product_type, { items, subcategories, bonusRates });
  return {
    id: barcode.id,
    code,
    codes: barcode.codes ?? [],
    points: barcode.points,
    coupon: barcode.linked_coupon_set,
    couponQuantity: barcode.coupon_quantity,
    brandId: brand.id,
    brandName: brand.name,
    brandDescription: brand.description,
    brandIcon: brand.icon_url,
    linkedBrand: { ...barcode.link_brand, ...textsOf(barcode.link_brand), isPartner: brand.barcode_partner },
    productName: translated(barcode).product_name,
    productImage: barcode.photo_url,
    isSponsored: !!barcode.sponsor_brand?.id,
    sponsoredBrandName: translated(barcode.sponsor_brand).name,
    productType: barcode.product_type,
    productTypeName: type?.title,
    productTypeImage: type?.image,
    volume: rounded(barcode.volume_quantity, unit === 'G' || unit === 'ML' ? 0 : 3),
    volumeSuffix: parseVolumeSuffix[unit],
    recyclingPoints: reward.points,
    recyclingCarbon: reward.carbon,
    campaignId: campaign,
    storeId: store,
  };
};
