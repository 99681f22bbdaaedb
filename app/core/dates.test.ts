import {
  convertDateToStamp,
  dateIsBeforeCampare,
  getActivityLogDateTime,
  getBaseFormattedDate,
  getCampaignDetailEndDate,
  getCampaignLeftDays,
  getCouponDetailExpireDate,
  getCouponListExpireDate,
  getCurrentDateFormatted,
  getCustomDateTimeFormatted,
  getDisplayMonth,
  getJoinCommunityDate,
  getLeftDays,
  getMissionTimeLabel,
  getMyAccountUserBirthday,
  getMyAccountUserBirthdayForUpdate,
  qrCodeDateAndTime,
  simpleDateFormat,
  timerQRCode,
} from '@/core/dates';
import { i18n } from '@/localisation/i18n';

// Local dates, so that the tests pass in every time zone. The current time is Wednesday 15 May 2024, 12:30:05.
const may = (day: number, hours = 0, minutes = 0, seconds = 0) => new Date(2024, 4, day, hours, minutes, seconds);
const now = may(15, 12, 30, 5).getTime();

beforeEach(() => {
  jest.useFakeTimers({ now });
  i18n.locale = 'en';
});

test.each([
  [null, null, null],
  ['no date', '', ''],
  [may(15, 0, 1), 'Today', '今天'],
  [may(14, 23, 59), 'Yesterday', '昨天'],
  [may(13, 23, 59), '13 May 2024', '2024年05月13日'],
  [may(16), '16 May 2024', '2024年05月16日'],
])('the date %p is shown as %p, and in Chinese as %p', (date, english, chinese) => {
  expect(getBaseFormattedDate(date)).toBe(english);
  i18n.locale = 'zh-hk';
  expect(getBaseFormattedDate(date, 'd MMM')).toBe(chinese);
});

test('each kind of date has its own format in both languages', () => {
  const date = new Date(2024, 0, 5, 9, 7, 3);
  const labels = () => [
    getCustomDateTimeFormatted(date),
    getDisplayMonth(date),
    getJoinCommunityDate(date),
    getMyAccountUserBirthday(date),
    getMyAccountUserBirthdayForUpdate(date),
  ];
  expect(labels()).toEqual(['5 Jan 2024 9:07:03', 'January 2024', '05 Jan 2024', 'Jan, 2024', '2024-01-05']);
  i18n.locale = 'zh-hk';
  expect(labels()).toEqual(['2024年01月05日 9:07:03', '2024年01月', '2024年01月05日', '2024年01月', '2024-01-05']);
});

test('a missing date is shown as the current time, an invalid one as an empty text', () => {
  expect(simpleDateFormat('M月d日')).toBe('5月15日');
  expect(simpleDateFormat('d MMM', '')).toBe('15 May');
  expect(simpleDateFormat('d MMM', 'no date')).toBe('');
  expect(getCurrentDateFormatted()).toBe('15 May, 2024, 12:30:05');
});

test('a date without a time is read as UTC, a time without an offset as local, a birthday as its day', () => {
  expect(convertDateToStamp('2024-05-19')).toBe(Date.UTC(2024, 4, 19));
  expect(convertDateToStamp('2024-05-19T08:00:00')).toBe(may(19, 8).getTime());
  expect(convertDateToStamp('')).toBeNull();
  expect(getMyAccountUserBirthdayForUpdate('1990-01-01')).toBe('1990-01-01');
});

test('days are counted by the calendar, not by 24 hours', () => {
  expect(getLeftDays(now, may(15, 23, 59))).toBe(0);
  expect(getLeftDays(now, may(16))).toBe(1);
  expect(getLeftDays(now, may(14, 23, 59))).toBe(-1);
  expect(getLeftDays(now, null)).toBeNull();
  expect(getLeftDays(now, 'no date')).toBe(0);
});

test('a missing or invalid date is not before any other date', () => {
  expect(dateIsBeforeCampare(may(1), may(2))).toBe(true);
  expect(dateIsBeforeCampare(may(2), may(2))).toBe(false);
  expect(dateIsBeforeCampare('no date', may(2))).toBe(false);
  expect(dateIsBeforeCampare(null, may(2))).toBe(false);
});

test.each([
  [may(15, 12, 30), '15 May 2024 - 0 minute ago'],
  [may(15, 12, 33), '15 May 2024 - 0 minute ago'],
  [may(15, 12, 29), '15 May 2024 - 1 minute ago'],
  [may(15, 11, 31), '15 May 2024 - 59 minutes ago'],
  [may(15, 11, 30), '15 May 2024 - 1 hour ago'],
  [may(14, 12, 31), '14 May 2024 - 23 hours ago'],
  [may(14, 12, 30), '14 May 2024 - 12:30'],
  [null, ''],
])('the time of an activity at %p is shown as %p', (date, label) => {
  expect(getActivityLogDateTime(date)).toBe(label);
});

test.each<[Date | null, ...(string | null)[]]>([
  // The end, and its texts on the campaign's card and page and on the coupon's card and page.
  [null, null, null, 'Always valid', null],
  [may(12, 9), 'Expired', 'Ended', '12 May 2024', 'Coupon Valid till 12 May 2024'],
  [may(15, 9), 'Expired', 'Ended', 'Today', 'Last day'],
  [may(15, 23), 'Last day', 'Last day', 'Last day', 'Last day'],
  [may(16), '2 days left', 'End in 2 days', '2 Days Left', 'Coupon expired in 2 days'],
  [may(20, 23), '6 days left', 'End in 6 days', '6 Days Left', 'Coupon expired in 6 days'],
  [may(21), '7 days left', 'Valid till 21 May 2024', '21 May 2024', 'Coupon Valid till 21 May 2024'],
  [may(22), null, 'Valid till 22 May 2024', '22 May 2024', 'Coupon Valid till 22 May 2024'],
])(
  'campaigns and coupons with the end date %p show the right time left',
  (end, campaignCard, campaignPage, couponCard, couponPage) => {
    expect(getCampaignLeftDays(end)).toBe(campaignCard);
    expect(getCampaignDetailEndDate(end)).toBe(campaignPage);
    expect(getCouponListExpireDate(now, end?.getTime())).toBe(couponCard);
    expect(getCouponDetailExpireDate(now, end?.getTime())).toBe(couponPage);
  },
);

test('a coupon campaign shows the last day of redemption', () => {
  expect(getCampaignDetailEndDate(may(25), true)).toBe('Coupon redemption until 25 May 2024');
});

test.each([
  [undefined, ''],
  [{ start_date: may(20) }, 'Always valid'],
  [{ start_date: may(20), end_date: may(30) }, 'From 20 May 2024'],
  [{ start_date: may(1), end_date: may(5) }, 'Ended on 05 May 2024'],
  [{ start_date: null, end_date: may(30) }, 'By 30 May 2024'],
])('a mission with the dates %j shows the label %p', (mission, label) => {
  expect(getMissionTimeLabel(mission)).toBe(label);
});

test('the clock beside a QR code updates every second until it is stopped', () => {
  expect(qrCodeDateAndTime('d MMM')).toEqual({ codeDate: '15 May', codeTime: '12:30:05' });
  const onTick = jest.fn();
  const { timerIntervalID, ...first } = timerQRCode(onTick);
  expect(first).toEqual({ codeDate: 'Today', codeTime: '12:30:05' });
  jest.advanceTimersByTime(2000);
  expect(onTick.mock.calls).toEqual([
    [{ codeDate: 'Today', codeTime: '12:30:06' }],
    [{ codeDate: 'Today', codeTime: '12:30:07' }],
  ]);
  clearInterval(timerIntervalID);
  jest.advanceTimersByTime(5000);
  expect(onTick).toHaveBeenCalledTimes(2);
});
