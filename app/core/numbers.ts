import { t } from '@/localisation/i18n';
import { hasDecimalComma } from '@/platform/locale';

/** Keeps the digits and decimal points of a typed number. A decimal comma becomes a point. */
export const allowOnlyNumber = (text: string): string =>
  (hasDecimalComma() ? text.replace(/,(?=\d{0,2}$)/, '.') : text).replace(/[^\d.]/g, '');

/** 12345 becomes "12,345". Only for whole numbers, because it would also group the digits of a fraction. */
export const numberWithCommas = (value: number | string): string => String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** Like `numberWithCommas`, but returns an empty text for 0 or a missing value. */
export const locateStringNumber = (value?: number | string | null): string => (value ? numberWithCommas(value) : '');

/** Groups the digits before the decimal point only: "-1234.50" becomes "-1,234.50". */
export const enLocaleNumberFormatter = (value?: number | string | null): string | 0 => {
  if (!value) return 0;
  const [whole, ...fraction] = String(value).split('.');
  const grouped = /^-?\d+$/.test(whole) ? numberWithCommas(whole) : whole || '0';
  return [grouped, ...fraction].join('.');
};

/** Shortens a count: 9,999, then 10K, 1M or 2G. A count below 1,000 stays a number. */
export const numberFormatter = (value: number): string | number => {
  if (value >= 1e9) return `${Math.floor(value / 1e9)}G`;
  if (value >= 1e6) return `${Math.floor(value / 1e6)}M`;
  if (value >= 10_000) return `${Math.floor(value / 1000)}K`;
  return value >= 1000 ? numberWithCommas(Math.floor(value)) : value;
};

// Corrects floating-point errors before rounding: 2.3 * 100 is 229.99999999999997, which must not become 229, and
// 0.069 * 1000 is 69.00000000000001, which must not become 70.
const roundingMargin = 1e-7;
const floor = (value: number) => Math.floor(value + roundingMargin);
const ceil = (value: number) => Math.ceil(value - roundingMargin);

/** The distance to a store, rounded up to whole metres or kilometres. */
export const getDisplayDistance = (kilometres?: number | null): string | undefined => {
  if (kilometres == null) return undefined;
  return kilometres >= 1
    ? `${ceil(kilometres)}${t('stepCampaign.distanceKM')}`
    : `${ceil(kilometres * 1000)}${t('stepCampaign.distanceM')}`;
};

export type Distance = { value: string; suffix: 'stepCampaign.distanceKM' | 'stepCampaign.distanceM' };

/**
 * A walked distance, rounded down to two decimals. `noFixed` drops zeros at the end: 1.5km in place of 1.50km.
 * `asRecord` returns the number and the text key of its unit separately.
 */
export function stepDistance(kilometres: number, noFixed?: boolean, asRecord?: false): string;
export function stepDistance(kilometres: number, noFixed: boolean | undefined, asRecord: true): Distance;
export function stepDistance(kilometres: number, noFixed = false, asRecord = false): string | Distance {
  const isFar = kilometres >= 1;
  const amount = floor((isFar ? kilometres : kilometres * 1000) * 100) / 100;
  const suffix = isFar ? 'stepCampaign.distanceKM' : 'stepCampaign.distanceM';
  if (asRecord) return { value: amount.toFixed(2), suffix };
  return `${noFixed ? amount : amount.toFixed(2)}${t(suffix)}`;
}

export const getHabitProgress = (ratio?: number | null): string => `${floor(Math.min(ratio ?? 0, 1) * 100)}%`;

type Level = 1 | 2 | 3 | 4 | 5;
/** The distance that a member must ride in a month to reach each level. */
export type LevelDistances = { [L in Level as `level${L}Distance`]?: number | null };

const levels: Level[] = [5, 4, 3, 2, 1];

/** The highest level that the distance reaches, or 0. A level without a distance cannot be reached. */
export const getLevelFromDistance = (distances?: LevelDistances | null, distance?: number | null): Level | 0 =>
  levels.find((level) => (distance ?? NaN) >= (distances?.[`level${level}Distance`] ?? NaN)) ?? 0;

/** The plural ending of a noun after a number. Only English has one. */
export const isPlural = (language: string | null | undefined, countable: boolean, count: number | string): 's' | '' =>
  language === 'en' && countable && Number(count) > 1 ? 's' : '';

export const groupBy = <T>(list: readonly T[], field: keyof T): Record<string, T[]> => {
  // An object without a prototype, because a value may be called "constructor".
  const groups: Record<string, T[]> = Object.create(null);
  for (const item of list) (groups[String(item[field])] ??= []).push(item);
  return groups;
};

/** The last part of an address's path. The server identifies uploaded pictures by this name. */
export const getFileName = (address?: string | null): string | null => {
  if (!address) return null;
  const path = address.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '');
  return path.slice(path.lastIndexOf('/') + 1);
};
