import type { BarcodeBrand, NewBarcode, RegisteredProduct } from '@/barcode/records/products';

/** What the member enters for a product that is new to the programme. */
export type Draft = {
  productType?: number;
  /** The `value` of the chosen entry in the list of brands. */
  brand?: number | string;
  /** The typed name of a brand that is not in the list. */
  brandName?: string;
  productNameEn?: string;
  productNameZh?: string;
  volume?: string;
  volumeSuffix?: string;
};

export const otherBrand = 'Others';

/** What the product database knows in the app's language. The form does not ask for it. */
export const getRegisteredDetails = (product: RegisteredProduct, isEnglish: boolean) => ({
  brand: product.linkedBrand?.name || (isEnglish ? product.brandName : product.brandNameTc),
  productName: isEnglish ? product.productName : product.productNameTc,
  volume: product.volumeQuantity && product.volumeConversion ? product.volumeQuantity : undefined,
});

/** Combines the details from the product database with those that the member has entered. The database comes first. */
export const completeDraft = (
  draft: Draft,
  product: RegisteredProduct,
  { brands, isEnglish }: { brands: BarcodeBrand[]; isEnglish: boolean },
): Omit<NewBarcode, 'code' | 'productType'> => {
  const known = getRegisteredDetails(product, isEnglish);
  const picked = draft.brand === otherBrand ? undefined : brands.find(({ value }) => value === draft.brand);
  const linkedBrand = product.linkedBrand ??
    (known.brand ? undefined : picked) ?? { name: known.brand || draft.brandName };
  const productNameEn = product.productName || draft.productNameEn;
  const productNameZh = product.productNameTc || draft.productNameZh;
  return {
    productNameEn,
    productNameZh,
    productName: isEnglish ? productNameEn : productNameZh,
    volume: known.volume ?? draft.volume,
    volumeSuffix: known.volume ? product.volumeConversion : draft.volumeSuffix,
    linkedBrand,
    brandName: linkedBrand.name,
    brandMapped: product.brandMapped,
    productNameMapped: product.productNameMapped,
    productNameTcMapped: product.productNameTcMapped,
    volumeMapped: product.volumeMapped,
  };
};

/** Grams and millilitres have to be whole numbers. */
export const isVolumeValid = (volume = '', unit: string | undefined): boolean =>
  unit === 'G' || unit === 'ML' ? /^(0|[1-9]\d*)$/.test(volume) : !isNaN(Number(volume));

const longestName = 36;

/** Keeps letters of any script, digits and spaces. */
export const allowOnlyNumberAndCharacter = (text: string): string =>
  text.replace(/[!-/:-@[-`{-~‘’“”，。]/g, '').slice(0, longestName);
export const allowOnlyNumber = (text: string): string => text.replace(/[^\d.]/g, '');
