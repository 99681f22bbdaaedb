import type { BarcodeBrand, NewBarcode, RegisteredProduct } from '@/barcode/records/products';

/** The details that the member enters for a product that is new to the programme. */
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

/** The details that the product database has in the app's language. The form does not ask for them. */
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
  const registered = getRegisteredDetails(product, isEnglish);
  const chosenBrand = draft.brand === otherBrand ? undefined : brands.find(({ value }) => value === draft.brand);
  const linkedBrand = product.linkedBrand ??
    (registered.brand ? undefined : chosenBrand) ?? { name: registered.brand || draft.brandName };
  const productNameEn = product.productName || draft.productNameEn;
  const productNameZh = product.productNameTc || draft.productNameZh;
  return {
    productNameEn,
    productNameZh,
    productName: isEnglish ? productNameEn : productNameZh,
    volume: registered.volume ?? draft.volume,
    volumeSuffix: registered.volume ? product.volumeConversion : draft.volumeSuffix,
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
