import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { i18n, t } from '@/localisation/i18n';

// Formats dates for the screens, in the app's language and the phone's time zone. No function throws: an invalid date
// gives an empty text.

/** Parses a text like `new Date()`: a date alone is in UTC, a date and time without an offset in local time. */
export type DateInput = Date | number | string | null | undefined;

const isEmpty = (date: DateInput): date is null | undefined | '' | 0 => date == null || date === '' || date === 0;

const inLanguage = (english: string, chinese: string): string => (i18n.locale === 'en' ? english : chinese);
const chineseDay = 'yyyy年MM月dd日';
const dayPattern = () => inLanguage('dd MMM yyyy', chineseDay);

/** Formats the date, or the current time if there is none. */
export const simpleDateFormat = (pattern: string, date?: DateInput): string => {
  try {
    return format(isEmpty(date) ? Date.now() : date, pattern);
  } catch {
    return '';
  }
};

export const getCurrentDate = (): number => Date.now();

export const convertDateToStamp = (date: DateInput): number | null => (isEmpty(date) ? null : new Date(date).getTime());

const calendarDays = (from: Date | number | string, to: Date | number | string): number =>
  differenceInCalendarDays(to, from) || 0;

/** The number of calendar days until `to`: any time tomorrow is 1, yesterday is -1. */
export const getLeftDays = (from: Date | number | string, to: DateInput): number | null =>
  to == null ? null : calendarDays(from, to);

const hongKongOffsetMinutes = 480;

/**
 * Moves a time so that the phone, in any time zone, shows it as a clock in Hong Kong does. A coupon that is valid until
 * 5 May there is then valid until 5 May for a member abroad too.
 */
export const hongKongTime = (date: DateInput): number | null => {
  const time = convertDateToStamp(date);
  return time && time + (hongKongOffsetMinutes + new Date(time).getTimezoneOffset()) * 60_000;
};

export const dateIsBeforeCampare = (a: DateInput, b: DateInput): boolean =>
  (convertDateToStamp(a) ?? NaN) < (convertDateToStamp(b) ?? NaN);

/** "Today", "Yesterday" or the date. `pattern` only applies to English. */
export const getBaseFormattedDate = (date: DateInput, pattern = 'd MMM yyyy'): string | null => {
  if (isEmpty(date)) return null;
  const daysAgo = differenceInCalendarDays(Date.now(), date);
  if (daysAgo === 0) return t('activityLog.log_toady');
  if (daysAgo === 1) return t('activityLog.log_yesterday');
  return simpleDateFormat(inLanguage(pattern, chineseDay), date);
};

export const getMessageTime = (date: DateInput): string | null => getBaseFormattedDate(date);
export const getActivityLogDate = (date: DateInput): string | null => getBaseFormattedDate(date);
export const getCouponEffectiveDate = (date: DateInput): string | null => getBaseFormattedDate(date);
export const getReceiptDate = (date: DateInput): string | null => getBaseFormattedDate(date);

export const getCustomDateTimeFormatted = (date?: DateInput, pattern?: string): string =>
  simpleDateFormat(pattern ?? inLanguage('d MMM yyyy H:mm:ss', `${chineseDay} H:mm:ss`), date);

export const getCurrentDateFormatted = (pattern = 'd MMM, yyyy, H:mm:ss'): string => simpleDateFormat(pattern);

export const getDisplayMonth = (date?: DateInput): string =>
  simpleDateFormat(inLanguage('MMMM yyyy', 'yyyy年MM月'), date);

export const getJoinCommunityDate = (date?: DateInput): string => simpleDateFormat(dayPattern(), date);
export const getKolvPlusJoinDate = (date?: DateInput): string => simpleDateFormat(dayPattern(), date);

/** A birthday is the same day in every time zone. Read as UTC, it would be the day before on a phone in America. */
const birthday = (date: DateInput): DateInput =>
  typeof date === 'string' && /^\d{4}-\d\d-\d\d$/.test(date) ? `${date}T00:00` : date;

export const getMyAccountUserBirthday = (date?: DateInput): string =>
  simpleDateFormat(inLanguage('MMM, yyyy', 'yyyy年MM月'), birthday(date));

export const getMyAccountUserBirthdayForUpdate = (date?: DateInput): string =>
  simpleDateFormat('yyyy-MM-dd', birthday(date));

/** The date, followed by "5 minutes ago" within the last 24 hours and by the time of day before that. */
export const getActivityLogDateTime = (date: DateInput): string => {
  const time = convertDateToStamp(date);
  if (!time) return '';
  // A new activity may seem to be in the future, if the phone's clock is behind the server's.
  const minutes = Math.max(0, Math.floor((Date.now() - time) / 60_000));
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return simpleDateFormat(`${dayPattern()} - HH:mm`, time);
  const ago = hours
    ? `${hours}${t(hours === 1 ? 'hourAgo' : 'hoursAgo')}`
    : `${minutes}${t(minutes <= 1 ? 'minuteAgo' : 'minutesAgo')}`;
  return `${simpleDateFormat(dayPattern(), time)} - ${ago}`;
};

export const getCampaignDetailEndDate = (endDate: DateInput, isCoupon = false): string | null => {
  const end = convertDateToStamp(endDate);
  if (!end) return null;
  const now = Date.now();
  const days = calendarDays(now, end);
  if (days >= 6) {
    const key = isCoupon ? 'campaignDetail.couponDetailEndDate' : 'campaignDetail.detailEndDate';
    return t(key, { date: getBaseFormattedDate(end) });
  }
  if (end <= now) return t('campaignDetail.end');
  return days === 0 ? t('home_last_day') : t('campaignDetail.detailDaysLeft', { days: days + 1 });
};

/** The time left, for example "2 days left". Null if there is no end, or if it is a week or more away. */
export const getLeftDate = (now: number, end?: number | null): string | null => {
  if (!end) return null;
  if (now >= end) return t('campaign_expired');
  const days = calendarDays(now, end);
  if (days >= 7) return null;
  return days === 0 ? t('home_last_day') : t('home_last_days', { remaining_days: days + 1 });
};

export const getCampaignLeftDays = (endDate: DateInput): string | null =>
  getLeftDate(Date.now(), convertDateToStamp(endDate));

export const getCouponListExpireDate = (now: number, end?: number | null): string | null => {
  if (!end) return t('campaign_always_valid');
  const days = calendarDays(now, end);
  if (now > end || days >= 6) return getBaseFormattedDate(end);
  return days === 0 ? t('home_last_day') : t('coupon.daysLeft', { days: days + 1 });
};

export const getCouponDetailExpireDate = (now: number, end?: number | null): string | null => {
  if (!end) return null;
  const days = calendarDays(now, end);
  if (days === 0) return t('home_last_day');
  // The coupon may have expired since it was loaded: show the date then, and not "-2 Days Left".
  if (days < 0 || days >= 6) return t('coupon.detailExpireDate', { date: getBaseFormattedDate(end) });
  return t('coupon.detailDaysLeft', { days: days + 1 });
};

type Mission = { start_date?: DateInput; end_date?: DateInput };

export const getMissionTimeLabel = (mission?: Mission | null): string => {
  if (!mission) return '';
  const { start_date: start, end_date: end } = mission;
  if (!end) return t('campaign_always_valid');
  const now = Date.now();
  if (dateIsBeforeCampare(now, start)) {
    return t('mission.missionStartDate', { time: simpleDateFormat(dayPattern(), start) });
  }
  const key = dateIsBeforeCampare(end, now) ? 'mission.missionEnded' : 'mission.missionValid';
  return t(key, { time: simpleDateFormat(dayPattern(), end) });
};

export type QRClock = { codeDate: string; codeTime: string };

/** The date and time beside a QR code. The running clock proves that the code is no screenshot. */
export const qrCodeDateAndTime = (pattern?: string): QRClock => ({
  codeDate: pattern ? simpleDateFormat(pattern) : t('activityLog.log_toady'),
  codeTime: simpleDateFormat('HH:mm:ss'),
});

/** Updates the clock every second, until the caller stops it with `clearInterval(timerIntervalID)`. */
export const timerQRCode = (
  onTick: (clock: QRClock) => void,
  pattern?: string,
): QRClock & { timerIntervalID: ReturnType<typeof setInterval> } => ({
  ...qrCodeDateAndTime(pattern),
  timerIntervalID: setInterval(() => onTick(qrCodeDateAndTime(pattern)), 1000),
});
