/** A brand to choose for a new barcode; headings of the list are entries that cannot be chosen. */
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

/** What the public register of products knows of a code. */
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
  // Handed back to the server as they came.
  volumeMapped?: unknown;
  productNameMapped?: unknown;
  productNameTcMapped?: unknown;
  brandMapped?: unknown;
};

/** A product that the programme does not know yet, as the member describes it. */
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
  brandName?: string | null;
  linkedBrand?: Partial<BarcodeBrand>;
};

/** A scanned product; one that the programme does not know has no `id`. */
export type ScannedItem = Partial<NewBarcode> & {
  id?: number;
  codes?: string[];
  points?: number;
  coupon?: unknown;
  couponQuantity?: number;
  brandId?: number;
  brandDescription?: string;
  brandIcon?: string;
  productImage?: string | null;
  isSponsored?: boolean;
  sponsoredBrandName?: string;
  productTypeName?: string;
  productTypeImage?: number;
  recyclingPoints?: number;
  /** Grams. */
  recyclingCarbon?: number;
  campaignId?: number;
  storeId?: number;
};

export type BarcodeCoupon = {
  barcodeRecordId: number;
  barcodeId: number;
  couponSetId: number;
  image?: string;
  name?: string;
  quantity: number;
  shouldUseInStore: boolean;
};

export type ApplicableStore = { id: number; name?: string; image?: string | null; stock?: number };

/** What a member chooses for a product that the programme does not know: a whole record, or the barcode alone. */
export type SubmitType = 'reward' | 'noReward';
