import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { i18n, t } from '@/localisation/i18n';

// Dates as the member reads them, in the phone's time zone. No function here throws: a date that cannot be read gives an
// empty text.

/** A text from the server counts as UTC when it is a date alone, and as the phone's time when it has no offset. */
export type DateInput = Date | number | string | null | undefined;

const isEmpty = (date: DateInput): date is null | undefined | '' | 0 => date == null || date === '' || date === 0;

const inLanguage = (english: string, chinese: string): string => (i18n.locale === 'en' ? english : chinese);
const chineseDay = 'yyyy年MM月dd日';
const dayPattern = () => inLanguage('dd MMM yyyy', chineseDay);

/** An empty date means now. */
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

/** Any time tomorrow is one day away; negative once past. */
export const getLeftDays = (from: Date | number | string, to: DateInput): number | null =>
  to == null ? null : calendarDays(from, to);

const hongKongAheadOfUtc = 480;

/** The moment as the clocks in Hong Kong show it: what ends there on a day ends on that day for members abroad too. */
export const hongKongTime = (date: DateInput): number | null => {
  const time = convertDateToStamp(date);
  return time && time + (hongKongAheadOfUtc + new Date(time).getTimezoneOffset()) * 60_000;
};

export const dateIsBeforeCampare = (a: DateInput, b: DateInput): boolean =>
  (convertDateToStamp(a) ?? NaN) < (convertDateToStamp(b) ?? NaN);

/** "Today", "Yesterday" or the date. The caller's pattern is for English only. */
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

/** A birthday is the same day everywhere: read as UTC, it would move back a day on a phone in America. */
const birthday = (date: DateInput): DateInput =>
  typeof date === 'string' && /^\d{4}-\d\d-\d\d$/.test(date) ? `${date}T00:00` : date;

export const getMyAccountUserBirthday = (date?: DateInput): string =>
  simpleDateFormat(inLanguage('MMM, yyyy', 'yyyy年MM月'), birthday(date));

export const getMyAccountUserBirthdayForUpdate = (date?: DateInput): string =>
  simpleDateFormat('yyyy-MM-dd', birthday(date));

/** How long ago within the last day, then the time itself. */
export const getActivityLogDateTime = (date: DateInput): string => {
  const time = convertDateToStamp(date);
  if (!time) return '';
  // The phone's clock may be behind the server's.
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

/** Nothing while the end is a week or more away. */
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
  // A stored coupon can have run out since it was fetched: no "-2 Days Left".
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

/** The line beside a QR code, which shows that the screen is no picture of one. */
export const qrCodeDateAndTime = (pattern?: string): QRClock => ({
  codeDate: pattern ? simpleDateFormat(pattern) : t('activityLog.log_toady'),
  codeTime: simpleDateFormat('HH:mm:ss'),
});

/** The caller ends the clock with `timerIntervalID`. */
export const timerQRCode = (
  onTick: (clock: QRClock) => void,
  pattern?: string,
): QRClock & { timerIntervalID: ReturnType<typeof setInterval> } => ({
  ...qrCodeDateAndTime(pattern),
  timerIntervalID: setInterval(() => onTick(qrCodeDateAndTime(pattern)), 1000),
});
