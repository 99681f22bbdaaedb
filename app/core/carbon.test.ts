import { formatRecyclableItems, getActivityLogMetricsV2, getFormattedCarbon } from '@/core/carbon';

test.each([
  [0, 0, 'g'],
  [999.5, 999.5, 'g'],
  [1000 - 850.3, 149.7, 'g'],
  [3 * 1100.1 - 0.3, '3.3', 'kg'],
  ['12345.00' as never, '12.3', 'kg'],
  [-999, -999, 'g'],
  [1000, '1', 'kg'],
  [1230, '1.2', 'kg'],
  [2300, '2.3', 'kg'],
  [-1500, '-1.5', 'kg'],
  [99_999, '99.9', 'kg'],
  [100_450, '100', 'kg'],
  [100_550, '101', 'kg'],
  [-150_060, '-150.1', 'kg'],
  [9_999_000, '9999', 'kg'],
  [9_999_001, '9999', '+kg'],
  [-12_000_000, '9999', '+kg'],
])('%p g is shown as %p %s', (grams, value, unit) => {
  expect(getFormattedCarbon(grams)).toEqual({ value, unit });
});

test('with allowLargeNumber, amounts above 9,999 kg are shown in full', () => {
  expect(getFormattedCarbon(12_345_678, true)).toEqual({ value: '12346', unit: 'kg' });
});

test.each([
  [0, [0, 0, 0], ''],
  [273, [0, 0, 0], ''],
  [274, ['1', 0, 0], ''],
  [2_300_000, ['8406', '100', '32.8'], ''],
  [700_000_000, [9999, 9999, 9999], '+'],
])('%p g equal %j car kilometres, tree years and flights', (grams, [car, tree, flight], extra) => {
  expect(getActivityLogMetricsV2(grams)).toEqual([
    { id: 'B', value: car, extra },
    { id: 'D', value: tree, extra },
    { id: 'E', value: flight, extra },
  ]);
});

test('large counts of recycled items are shortened', () => {
  expect([null, 0, 9999, 10_000, 10_001, 12_345_678].map(formatRecyclableItems)).toEqual([
    0,
    0,
    '9,999',
    '10,000',
    '10k',
    '12,345k',
  ]);
});
