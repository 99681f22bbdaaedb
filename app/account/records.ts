import { jwtDecode } from 'jwt-decode';
import { getMyAccountUserBirthday } from '@/core/dates';

/** The server's customer record, as far as the app reads it. Any field may be missing. */
export type ServerCustomer = {
  id?: number;
  membership_id?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  nickname?: string | null;
  email_address?: string | null;
  gender?: string | null;
  date_of_birth?: string | null;
  mobile_phone_number_country_code?: string | null;
  mobile_phone_number_subscriber_number?: string | null;
  address?: string | null;
  district?: number | null;
  company?: string | null;
  creation_date?: string | null;
  referred_by_campaign?: unknown;
  referrer?: unknown;
  has_agreed_direct_marketing?: boolean;
  account_type?: string | null;
  total_weekly_steps?: number | null;
  last_valid_step_record?: { start_date: string; end_date: string } | null;
  has_agreed_track_step_count_activity?: boolean | null;
  octopus_id?: string | null;
  is_reward_collected?: boolean | null;
  /** In metres. */
  current_month_distance?: number | null;
  community?: number | null;
  join_community_date?: string | null;
  agreed_terms_and_condition_date?: string | null;
  has_viewed_linkage_page?: boolean;
  has_agreed_skip_extra_points_reminder?: boolean;
  is_kolv_plus_user?: boolean;
  bound_kolvplus_at?: string | null;
  unbound_kolvplus_at?: string | null;
  last_signed_in_date?: string | null;
};

export const assembleUserInfo = (customer: ServerCustomer) => ({
  id: customer.id,
  memberShipID: customer.membership_id,
  firstName: customer.first_name,
  lastName: customer.last_name,
  nickname: customer.nickname,
  emailAddress: customer.email_address,
  gender: customer.gender,
  birthday: customer.date_of_birth,
  countryCode: customer.mobile_phone_number_country_code,
  phoneNumber: customer.mobile_phone_number_subscriber_number,
  address: customer.address,
  districtId: customer.district,
  company: customer.company,
  creationDate: customer.creation_date,
  referredByCampaign: customer.referred_by_campaign,
  referrer: customer.referrer,
  directMarketing: customer.has_agreed_direct_marketing,
  accountType: customer.account_type,
  weeklySteps: customer.total_weekly_steps,
  lastValidRecord: customer.last_valid_step_record,
  trackingActivity: customer.has_agreed_track_step_count_activity,
  octopusID: customer.octopus_id,
  isRewardCollected: customer.is_reward_collected,
  /** In kilometres. */
  currentMonthDistance: customer.current_month_distance ? customer.current_month_distance / 1000 : (0 as number | null),
  community: customer.community,
  joinCommunityDate: customer.join_community_date,
  confirmTerms: customer.agreed_terms_and_condition_date,
  hasViewedOctopusPage: customer.has_viewed_linkage_page,
  hasAgreedSkipExtraPointsReminder: customer.has_agreed_skip_extra_points_reminder,
  isKolvPlusUser: customer.is_kolv_plus_user,
  boundKolvPlusAt: customer.bound_kolvplus_at,
  unboundKolvPlusAt: customer.unbound_kolvplus_at,
});

export type UserInfo = Partial<ReturnType<typeof assembleUserInfo>> & {
  /** The member's id in request paths. It comes from the access token. */
  uid?: string | null;
  loginDate?: string | null;
  isWillingToReceiveNotifications?: boolean;
};

export const emptyUserInfo: UserInfo = {
  uid: null,
  address: null,
  company: null,
  birthday: null,
  emailAddress: null,
  firstName: null,
  lastName: null,
  nickname: null,
  gender: null,
  countryCode: null,
  phoneNumber: null,
  referredByCampaign: null,
  referrer: null,
  memberShipID: null,
  accountType: null,
  loginDate: null,
  directMarketing: false,
  trackingActivity: null,
  creationDate: null,
  octopusID: null,
  isRewardCollected: null,
  currentMonthDistance: null,
  community: null,
  joinCommunityDate: null,
};

/** Returns null without a date, because the formatter would use today's date. */
export const birthdayText = (date: Date | string | null | undefined): string | null =>
  date ? getMyAccountUserBirthday(date) : null;

type Level = 1 | 2 | 3 | 4 | 5;
/** The distance that each level of the railway rides requires, and its rewards. */
export type AFCConfig = Partial<
  Record<`level${Level}${'Points' | 'CarbonSavings' | 'Distance'}`, number> & {
    level6ExtraPoints: number;
    level6ExtraCarbonSavings: number;
    level6ExtraDistance: number;
    AFCCampaignID: number;
  }
>;

export type ServerAFCConfig = Record<string, number | null>;

export const parseAFCConfig = (settings?: ServerAFCConfig | null): AFCConfig => {
  const settingOf = (name: string) => settings?.[name] ?? undefined;
  const config: Record<string, number | undefined> = {
    level6ExtraPoints: settingOf('level_6_extra_points'),
    level6ExtraCarbonSavings: settingOf('level_6_extra_carbon_savings'),
    level6ExtraDistance: settingOf('level_6_extra_distance'),
    AFCCampaignID: settingOf('afc_campaign_id'),
  };
  for (const level of [1, 2, 3, 4, 5]) {
    config[`level${level}Points`] = settingOf(`level_${level}_points`);
    config[`level${level}CarbonSavings`] = settingOf(`level_${level}_carbon_savings`);
    config[`level${level}Distance`] = settingOf(`level_${level}_distance`);
  }
  return config;
};

export type ServerPointAccount = {
  balance?: number | null;
  total_points_earned?: number | null;
  lfp_snapshot?: { points?: unknown; snapshot_at?: unknown } | null;
};

type CarbonFields = Record<
  | 'total_carbon_saved'
  | 'total_weekly_carbon_saved'
  | 'previous_weekly_carbon_saved'
  | 'weekly_carbon_saving_goal'
  | 'percent_of_carbon_changed',
  number
>;

/** In grams, except for `changedPercent`. */
export type CarbonInfo = {
  total: number;
  thisWeek: number;
  lastWeek: number;
  weeklyGoal: number;
  changedPercent: number;
};

/** A bundle response wraps the account in `data`. The request for the account alone returns it directly. */
export type ServerCarbonAccount = CarbonFields | { data: CarbonFields | null };

export const parseCarbonAccount = (response: ServerCarbonAccount): CarbonInfo | undefined => {
  const account = 'data' in response ? response.data : response;
  if (!account) return undefined;
  return {
    total: account.total_carbon_saved ?? 0,
    thisWeek: account.total_weekly_carbon_saved ?? 0,
    lastWeek: account.previous_weekly_carbon_saved ?? 0,
    weeklyGoal: account.weekly_carbon_saving_goal ?? 0,
    changedPercent: account.percent_of_carbon_changed ?? 0,
  };
};

/** The id of the member in an access token. Undefined if the token cannot be decoded. */
export const memberOf = (token?: string | null): string | undefined => {
  try {
    return jwtDecode(token ?? '').sub;
  } catch {
    return undefined;
  }
};
