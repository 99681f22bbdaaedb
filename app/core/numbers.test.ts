import {
  allowOnlyNumber,
  enLocaleNumberFormatter,
  getDisplayDistance,
  getFileName,
  getHabitProgress,
  getLevelFromDistance,
  groupBy,
  isPlural,
  locateStringNumber,
  numberFormatter,
  numberWithCommas,
  stepDistance,
} from '@/core/numbers';
import { i18n } from '@/localisation/i18n';

let mockHasDecimalComma = false;
jest.mock('@/platform/locale', () => ({ phoneLanguages: () => [], hasDecimalComma: () => mockHasDecimalComma }));

beforeEach(() => {
  i18n.locale = 'en';
});

test.each([
  ['typed thousands', false, '1,', '1'],
  ['a decimal comma', true, '46,', '46.'],
  ['pasted thousands on a phone with a decimal comma', true, 'HK$1,234.50', '1234.50'],
])('reads %s', (_, hasDecimalComma, typed, number) => {
  mockHasDecimalComma = hasDecimalComma;
  expect(allowOnlyNumber(typed)).toBe(number);
});

test('digits are grouped by thousands', () => {
  expect([7, 999, 12345, -123456, 1234567].map(numberWithCommas)).toEqual([
    '7',
    '999',
    '12,345',
    '-123,456',
    '1,234,567',
  ]);
  expect([0, '', null, undefined, 1000].map(locateStringNumber)).toEqual(['', '', '', '', '1,000']);
});

test.each([
  [0, 0],
  ['', 0],
  [undefined, 0],
  ['0', '0'],
  [1234567, '1,234,567'],
  [1234.5678, '1,234.5678'],
  ['-1234.50', '-1,234.50'],
  ['.5', '0.5'],
  ['-', '-'],
  ['12a4567', '12a4567'],
])('the amount %p is shown as %p', (value, text) => {
  expect(enLocaleNumberFormatter(value)).toBe(text);
});

test.each([
  [999, 999],
  [1000, '1,000'],
  [9999, '9,999'],
  [10000, '10K'],
  [999999, '999K'],
  [1500000, '1M'],
  [2999999999, '2G'],
])('the count %p is shortened to %p', (value, text) => {
  expect(numberFormatter(value)).toBe(text);
});

test.each([
  [null, undefined],
  [0, '0m'],
  [0.069, '69m'],
  [0.3456, '346m'],
  [0.999, '999m'],
  [1, '1km'],
  [1.2, '2km'],
])('the distance to a store %p km away is shown as %p', (kilometres, text) => {
  expect(getDisplayDistance(kilometres)).toBe(text);
});

test('a walked distance is rounded down to two decimals, without floating-point errors', () => {
  expect(stepDistance(1.239)).toBe('1.23km');
  expect(stepDistance(1.5)).toBe('1.50km');
  expect(stepDistance(1.5, true)).toBe('1.5km');
  expect(stepDistance(2.3, false, true)).toEqual({ value: '2.30', suffix: 'stepCampaign.distanceKM' });
  expect(stepDistance(0.5, false, true)).toEqual({ value: '500.00', suffix: 'stepCampaign.distanceM' });
});

test('progress is shown as a whole percentage, at most 100%', () => {
  expect([undefined, 0.456, 0.29, 1, 1.7].map(getHabitProgress)).toEqual(['0%', '45%', '29%', '100%', '100%']);
});

test('a ride level is reached at its distance', () => {
  const distances = {
    level1Distance: 10,
    level2Distance: 20,
    level3Distance: 30,
    level4Distance: 40,
    level5Distance: 50,
  };
  expect([undefined, 5, 10, 35, 50].map((distance) => getLevelFromDistance(distances, distance))).toEqual([
    0, 0, 1, 3, 5,
  ]);
  expect(getLevelFromDistance({ level1Distance: 10, level5Distance: null }, 99)).toBe(1);
  expect(getLevelFromDistance(undefined, 99)).toBe(0);
});

test('only countable English nouns have a plural ending', () => {
  expect([isPlural('en', true, 2), isPlural('en', true, '32.8')]).toEqual(['s', 's']);
  expect([isPlural('en', true, 1), isPlural('en', false, 2), isPlural('zh-hk', true, 2)]).toEqual(['', '', '']);
});

test('groupBy keeps the order of the items, and a value may be called "constructor"', () => {
  const [a, b, c] = [{ kind: 'constructor' }, { kind: 'tin' }, { kind: 'constructor' }];
  expect({ ...groupBy([a, b, c], 'kind') }).toEqual({ constructor: [a, c], tin: [b] });
});

test.each([
  ['', null],
  ['https://files.example/receipts/7/a%20b.jpg?signature=x/y#z', 'a%20b.jpg'],
  ['https://files.example', ''],
  ['file:///data/cache/photo.png', 'photo.png'],
])('the file name in %p is %p', (address, name) => {
  expect(getFileName(address)).toBe(name);
});
