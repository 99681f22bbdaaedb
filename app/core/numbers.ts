import { t } from '@/localisation/i18n';

/** 12345 becomes 12,345. For whole numbers: it groups the digits of a fraction too. */
export const numberWithCommas = (value: number | string): string => String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** An empty text for 0. */
export const locateStringNumber = (value?: number | string | null): string => (value ? numberWithCommas(value) : '');

/** Groups the whole part and leaves the fraction as it is: "-1234.50" becomes "-1,234.50". */
export const enLocaleNumberFormatter = (value?: number | string | null): string | 0 => {
  if (!value) return 0;
  const [whole, ...fraction] = String(value).split('.');
  const grouped = /^-?\d+$/.test(whole) ? numberWithCommas(whole) : whole || '0';
  return [grouped, ...fraction].join('.');
};

/** The short form of a count: 9,999, 10K, 1M, 2G. Below 1,000 the number itself. */
export const numberFormatter = (value: number): string | number => {
  if (value >= 1e9) return `${Math.floor(value / 1e9)}G`;
  if (value >= 1e6) return `${Math.floor(value / 1e6)}M`;
  if (value >= 10_000) return `${Math.floor(value / 1000)}K`;
  return value >= 1000 ? numberWithCommas(Math.floor(value)) : value;
};

// 2.3 * 100 is 229.99999999999997 and 0.069 * 1000 is 69.00000000000001: rounding down or up must not see that.
const inexactness = 1e-7;
const floor = (value: number) => Math.floor(value + inexactness);
const ceil = (value: number) => Math.ceil(value - inexactness);

/** The distance to a store, never rounded down. */
export const getDisplayDistance = (kilometres?: number | null): string | undefined => {
  if (kilometres == null) return undefined;
  return kilometres >= 1
    ? `${ceil(kilometres)}${t('stepCampaign.distanceKM')}`
    : `${ceil(kilometres * 1000)}${t('stepCampaign.distanceM')}`;
};

export type Distance = { value: string; suffix: 'stepCampaign.distanceKM' | 'stepCampaign.distanceM' };

/** A distance walked, cut to hundredths. As a record it keeps the unit's text key apart. */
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
/** The month's distance at which each ride level begins. */
export type LevelDistances = { [L in Level as `level${L}Distance`]?: number | null };

const levels: Level[] = [5, 4, 3, 2, 1];

/** 0 when the distance reaches no level; a level without a distance is never reached. */
export const getLevelFromDistance = (distances?: LevelDistances | null, distance?: number | null): Level | 0 =>
  levels.find((level) => (distance ?? NaN) >= (distances?.[`level${level}Distance`] ?? NaN)) ?? 0;

/** The ending of a counted thing: only English has one. */
export const isPlural = (language: string | null | undefined, countable: boolean, count: number | string): 's' | '' =>
  language === 'en' && countable && Number(count) > 1 ? 's' : '';

export const groupBy = <T>(list: readonly T[], field: keyof T): Record<string, T[]> => {
  // No prototype: a value may be called "constructor".
  const groups: Record<string, T[]> = Object.create(null);
  for (const item of list) (groups[String(item[field])] ??= []).push(item);
  return groups;
};

/** The last piece of the address's path: uploaded pictures are known to the server by it. */
export const getFileName = (address?: string | null): string | null => {
  if (!address) return null;
  const path = address.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '');
  return path.slice(path.lastIndexOf('/') + 1);
};
