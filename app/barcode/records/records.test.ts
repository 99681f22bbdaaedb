import {
  allowOnlyNumberAndCharacter,
  completeDraft,
  getRegisteredDetails,
  isVolumeValid,
} from '@/barcode/records/newBarcode';
import { parseBrands, type ListedItem } from '@/barcode/records/products';
import { countAllRewards } from '@/barcode/records/rewards';

const row: ListedItem = { id: 1, productType: 9, points: 1, quantity: 3 };
const items = [{ recycling_item: 9, reward_points: 2, carbon_saving_quantity: 10 }];
const bonusRates = [{ recycling_item: 9, reward_points: 1 }];
test.each([
  ['takes all materials', [{ id: 1 }], 12, 30],
  ['takes the material of the product', [{ id: 9 }], 12, 30],
  ['takes only other materials', [{ id: 4 }], 3, 0],
])('counts the rewards at a store that %s', (_, subcategories, points, carbon) =>
  expect(countAllRewards([row], { items, subcategories, bonusRates })).toEqual({ points, carbon }),
);

test('lists partner brands first, then other brands, then an entry for a brand that the member types', () => {
  const brand = (id: number, barcode_partner: boolean) => ({ id, barcode_partner, name: `${id}`, translations: [] });
  const labels = parseBrands([brand(1, false), brand(2, true), brand(3, false)]).map(({ label }) => label);
  expect(labels).toEqual(['Partner', '2', 'Non-Partner', '1', '3', 'Others']);
  expect(parseBrands([])).toHaveLength(3);
});

const options = { brands: [{ value: 40, id: 40, name: 'Peak', label: 'Peak' }], isEnglish: true };
test.each([
  ['a brand from the list', { brand: 40 }, {}, { linkedBrand: { id: 40 }, brandName: 'Peak' }],
  [
    'a brand that the member has typed',
    { brand: 'Others', brandName: 'AB Co' },
    {},
    { linkedBrand: { name: 'AB Co' }, brandName: 'AB Co' },
  ],
  ['the brand name of the product database', { brand: 40 }, { brandName: 'LEAFY' }, { linkedBrand: { name: 'LEAFY' } }],
  [
    'the details of the product database',
    { volume: '1', volumeSuffix: 'L', productNameZh: '茶' },
    {
      productName: 'TEA',
      volumeQuantity: 500,
      volumeConversion: 'ML',
      linkedBrand: { value: 3, id: 3, name: 'Leafy' },
    },
    { productName: 'TEA', productNameZh: '茶', volume: 500, volumeSuffix: 'ML', linkedBrand: { id: 3 } },
  ],
])('completes a new barcode with %s', (_, draft, product, expected) =>
  expect(completeDraft(draft, product, options)).toMatchObject(expected),
);

test('in Chinese, details that are registered only in English count as unknown', () => {
  const product = { brandName: 'LEAFY', productName: 'TEA', volumeQuantity: 0, volumeConversion: 'ML' };
  expect(getRegisteredDetails(product, true)).toEqual({ brand: 'LEAFY', productName: 'TEA', volume: undefined });
  expect(getRegisteredDetails(product, false)).toEqual({ brand: undefined, productName: undefined, volume: undefined });
});

test.each([
  ['500', 'ML', true],
  ['0500', 'ML', false],
  ['500.', 'ML', false],
  ['500.5', 'G', false],
  ['1.5', 'L', true],
  ['1.2.3', 'L', false],
])('a volume of %s %s is valid: %s', (volume, unit, isValid) => expect(isVolumeValid(volume, unit)).toBe(isValid));

test('a typed brand name keeps letters of any script, digits and spaces, up to 36 characters', () =>
  expect(allowOnlyNumberAndCharacter(`A&B Co.，茶 7${'x'.repeat(40)}`)).toBe(`AB Co茶 7${'x'.repeat(28)}`));
