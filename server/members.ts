import { daysFromNow } from './helpers.ts';
import type { Row } from './history.ts';
import type { Coupon } from './rewards.ts';

export type Customer = {
  id: number;
  membership_id: string;
  first_name: string;
  last_name: string;
  [field: string]: unknown;
};

export type Member = {
  /** The `sub` of the access token. The paths of the member's requests contain it. */
  uid: string;
  /** Describes a seeded member on the sign-in page. */
  introduction?: { en: string; 'zh-Hant': string };
  customer: Customer;
  points: {
    balance: number;
    total_points_earned: number;
    lfp_snapshot: { points: string; snapshot_at: string } | null;
  };
  /** In grams. */
  carbon: {
    total_carbon_saved: number;
    total_weekly_carbon_saved: number;
    previous_weekly_carbon_saved: number;
    weekly_carbon_saving_goal: number;
    percent_of_carbon_changed: number;
  };
  /** The member's points in the sponsor's own app. */
  sponsorPoints: number;
  /** The rows of the points history, with the newest first. */
  activities: Row[];
  /** The coupons, with the newest first. */
  coupons: Coupon[];
  /** The code with which the member has registered. It may give them coupons. */
  registrationCode?: string;
};

/** The app does not count steps from before the last sign-in, so the seeded members have signed in a week ago. */
const weekAgo = daysFromNow(-7);

const aCustomer = (fields: Customer): Customer => ({
  nickname: '',
  email_address: null,
  gender: 'NOT_DISCLOSED',
  date_of_birth: null,
  mobile_phone_number_country_code: '852',
  mobile_phone_number_subscriber_number: '51234567',
  address: null,
  district: null,
  company: null,
  creation_date: daysFromNow(0),
  referred_by_campaign: null,
  referrer: null,
  has_agreed_direct_marketing: false,
  account_type: null,
  total_weekly_steps: 0,
  last_valid_step_record: null,
  has_agreed_track_step_count_activity: false,
  octopus_id: null,
  is_reward_collected: false,
  current_month_distance: 0,
  community: null,
  join_community_date: null,
  agreed_terms_and_condition_date: null,
  has_viewed_linkage_page: false,
  has_agreed_skip_extra_points_reminder: false,
  is_kolv_plus_user: false,
  bound_kolvplus_at: null,
  unbound_kolvplus_at: null,
  last_signed_in_date: weekAgo,
  ...fields,
});

export const aMember = (uid: string, customer: Customer): Member => ({
  uid,
  customer: aCustomer(customer),
  points: { balance: 0, total_points_earned: 0, lfp_snapshot: null },
  carbon: {
    total_carbon_saved: 0,
    total_weekly_carbon_saved: 0,
    previous_weekly_carbon_saved: 0,
    weekly_carbon_saving_goal: 1000,
    percent_of_carbon_changed: 0,
  },
  sponsorPoints: 0,
  activities: [],
  coupons: [],
});

export const seededMembers = (): Member[] => [
  {
    ...aMember('sso-fresh', {
      id: 501,
      membership_id: 'LF00050101',
      first_name: 'Hei Tung',
      last_name: 'Lau',
      nickname: 'Hei Tung',
      email_address: 'heitung@example.com',
      account_type: 'PENGUIN_TEAM',
    }),
    introduction: { en: 'Joined today, nothing done yet', 'zh-Hant': '今日加入，未有任何紀錄' },
  },
  {
    ...aMember('sso-heavy', {
      id: 502,
      membership_id: 'LF00012345',
      first_name: 'Ada',
      last_name: 'Wong',
      email_address: 'ada@example.com',
      gender: 'FEMALE',
      date_of_birth: '1990-03-01',
      mobile_phone_number_subscriber_number: '91234567',
      address: 'Flat 12B, Lek Yuen Estate',
      district: 12,
      creation_date: '2023-06-01T09:30:00.000+08:00',
      has_agreed_direct_marketing: true,
      account_type: 'POLAR_BEAR_TEAM',
      community: 11,
      community_hall: 'Riverside Hall',
      join_community_date: '2026-03-05T15:00:00.000+08:00',
      total_weekly_steps: 42310,
      has_agreed_track_step_count_activity: true,
      octopus_id: '407362152',
      current_month_distance: 212345,
      agreed_terms_and_condition_date: '2024-02-10T10:00:00.000+08:00',
      has_viewed_linkage_page: true,
      is_kolv_plus_user: true,
      bound_kolvplus_at: '2026-10-12T10:00:00.000+08:00',
    }),
    introduction: { en: 'Member for three years, with full lists', 'zh-Hant': '環保三年，所有清單都滿滿' },
    points: {
      balance: 12500,
      total_points_earned: 48200,
      lfp_snapshot: { points: '120', snapshot_at: daysFromNow(-1) },
    },
    carbon: {
      total_carbon_saved: 123456,
      total_weekly_carbon_saved: 850,
      previous_weekly_carbon_saved: 400,
      weekly_carbon_saving_goal: 1000,
      percent_of_carbon_changed: 112.5,
    },
    sponsorPoints: 350,
  },
  {
    // The programme's server leaves out fields without a value, so this record has only some of them.
    ...aMember('sso-plain', { id: 503, membership_id: 'LF00020222', first_name: '大文', last_name: '陳' }),
    customer: {
      id: 503,
      membership_id: 'LF00020222',
      first_name: '大文',
      last_name: '陳',
      gender: 'PREFER_NOT_TO_SAY',
      mobile_phone_number_country_code: '852',
      mobile_phone_number_subscriber_number: '61234567',
      account_type: 'POLAR_BEAR_TEAM',
      creation_date: '2025-01-20T18:00:00.000+08:00',
      has_agreed_direct_marketing: false,
      last_signed_in_date: weekAgo,
    },
    introduction: { en: 'No birthday, e-mail or district', 'zh-Hant': '沒有生日、電郵和地區' },
    points: { balance: 80, total_points_earned: 80, lfp_snapshot: null },
  },
];
