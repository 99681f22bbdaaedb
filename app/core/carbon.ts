import { enLocaleNumberFormatter } from '@/core/numbers';

/** Shown as the value with the unit right behind it. */
export type Carbon = { value: number; unit: 'g' } | { value: string; unit: 'kg' | '+kg' };

/** Cut to a tenth; a whole number from 100 on. */
export const largeNumberMetricValue = (value: number): string => {
  const tenths = Math.floor(value * 10) / 10;
  return String(value >= 100 ? Math.round(tenths) : tenths);
};

/** Above 9,999 kg it says "9999+kg", unless the place has room for large numbers. */
export const getFormattedCarbon = (sum: number, allowLargeNumber = false): Carbon => {
  // A computer makes 149.70000000000005 of 1000 - 850.3. Servers send some decimals as texts, which count too.
  const grams = Math.round(sum * 1e6) / 1e6;
  const size = Math.abs(grams);
  if (size < 1000) return { value: grams, unit: 'g' };
  if (size > 9_999_000 && !allowLargeNumber) return { value: '9999', unit: '+kg' };
  return { value: largeNumberMetricValue(grams / 1000), unit: 'kg' };
};

export type Metric = { value: string | number; extra: '' | '+' };

export const formatMetricValue = (units: number): Metric =>
  units > 9999 ? { value: 9999, extra: '+' } : { value: largeNumberMetricValue(units), extra: '' };

/** What a carbon saving amounts to in daily life. */
const equivalents = [
  { id: 'B', kgPerUnit: 0.2736 }, // A kilometre in a private car.
  { id: 'D', kgPerUnit: 23 }, // What a tree takes in within a year.
  { id: 'E', kgPerUnit: 70 }, // A flight from Hong Kong to Taipei.
] as const;

export type Equivalent = Metric & { id: (typeof equivalents)[number]['id'] };

/** Car, tree and flight, in this order; 0 for less than one of them. */
export const getActivityLogMetricsV2 = (grams: number): Equivalent[] =>
  equivalents.map(({ id, kgPerUnit }) => {
    const units = grams / 1000 / kgPerUnit;
    return { id, ...(units >= 1 ? formatMetricValue(units) : ({ value: 0, extra: '' } as const)) };
  });

/** 10,000 stays whole, 10,001 becomes 10k. */
export const formatRecyclableItems = (count?: number | null): string | 0 => {
  if (!count) return 0;
  return count > 10_000 ? `${enLocaleNumberFormatter(Math.floor(count / 1000))}k` : enLocaleNumberFormatter(count);
};
