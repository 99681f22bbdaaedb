import type { BarcodeBrand, NewBarcode, RegisteredProduct } from '@/barcode/records/products';

/** What the member types and picks for a product that the programme does not know. */
export type Draft = {
  productType?: number;
  /** The value of an entry of the brand list. */
  brand?: number | string;
  /** For a brand that is not in the list. */
  brandName?: string;
  productNameEn?: string;
  productNameZh?: string;
  volume?: string;
  volumeSuffix?: string;
};

export const otherBrand = 'Others';

/** What the public register knows in the member's language: the member is not asked for it. */
export const knownOf = (product: RegisteredProduct, isEnglish: boolean) => ({
  brand: product.linkedBrand?.name || (isEnglish ? product.brandName : product.brandNameTc),
  productName: isEnglish ? product.productName : product.productNameTc,
  volume: product.volumeQuantity && product.volumeConversion ? product.volumeQuantity : undefined,
});

/** The member's words, behind those of the register. */
export const completeDraft = (
  draft: Draft,
  product: RegisteredProduct,
  { brands, isEnglish }: { brands: BarcodeBrand[]; isEnglish: boolean },
): Omit<NewBarcode, 'code' | 'productType'> => {
  const known = knownOf(product, isEnglish);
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

/** Grams and millilitres are whole. */
export const isVolumeValid = (volume: string | undefined, unit: string | undefined): boolean =>
  (unit !== 'G' && unit !== 'ML') || /^(0|[1-9]\d*)$/.test(volume ?? '');

const longestName = 36;

/** A brand's name has letters of any script, figures and blanks. */
export const allowOnlyNumberAndCharacter = (text: string): string =>
  text.replace(/[!-/:-@[-`{-~‘’“”，。]/g, '').slice(0, longestName);
export const allowOnlyNumber = (text: string): string => text.replace(/[^\d.]/g, '');
