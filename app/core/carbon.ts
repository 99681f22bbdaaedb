import { enLocaleNumberFormatter } from '@/core/numbers';

/** A carbon saving for display: the value, directly followed by the unit. */
export type Carbon = { value: number; unit: 'g' } | { value: string; unit: 'kg' | '+kg' };

/** Rounds down to one decimal. From 100 on, it returns a whole number. */
export const largeNumberMetricValue = (value: number): string => {
  const tenths = Math.floor(value * 10) / 10;
  return String(value >= 100 ? Math.round(tenths) : tenths);
};

/** Formats a saving in grams. Above 9,999 kg it returns "9999+kg", unless `allowLargeNumber` is set. */
export const getFormattedCarbon = (sum: number, allowLargeNumber = false): Carbon => {
  // Removes floating-point errors: 1000 - 850.3 is 149.70000000000005. Also converts a text to a number, because older
  // versions of the app stored the server's texts.
  const grams = Math.round(sum * 1e6) / 1e6;
  const size = Math.abs(grams);
  if (size < 1000) return { value: grams, unit: 'g' };
  if (size > 9_999_000 && !allowLargeNumber) return { value: '9999', unit: '+kg' };
  return { value: largeNumberMetricValue(grams / 1000), unit: 'kg' };
};

export type Metric = { value: string | number; extra: '' | '+' };

export const formatMetricValue = (units: number): Metric =>
  units > 9999 ? { value: 9999, extra: '+' } : { value: largeNumberMetricValue(units), extra: '' };

/** Examples from daily life that a carbon saving is compared with. */
const equivalents = [
  { id: 'B', kgPerUnit: 0.2736 }, // A kilometre in a private car.
  { id: 'D', kgPerUnit: 23 }, // What a tree absorbs in a year.
  { id: 'E', kgPerUnit: 70 }, // A flight from Hong Kong to Taipei.
] as const;

export type Equivalent = Metric & { id: (typeof equivalents)[number]['id'] };

/** Converts a saving to car kilometres, tree years and flights, in this order. Less than one is 0. */
export const getActivityLogMetricsV2 = (grams: number): Equivalent[] =>
  equivalents.map(({ id, kgPerUnit }) => {
    const units = grams / 1000 / kgPerUnit;
    return { id, ...(units >= 1 ? formatMetricValue(units) : ({ value: 0, extra: '' } as const)) };
  });

/** Shortens counts above 10,000: 10,001 becomes "10k". */
export const formatRecyclableItems = (count?: number | null): string | 0 => {
  if (!count) return 0;
  return count > 10_000 ? `${enLocaleNumberFormatter(Math.floor(count / 1000))}k` : enLocaleNumberFormatter(count);
};
