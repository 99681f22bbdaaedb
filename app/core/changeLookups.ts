import type { Try } from '@/core/models/openTries';
import { getFileName } from '@/core/numbers';
import { readRecords } from '@/core/records';
import type { ApiResponse } from '@/core/requests';
import { isSuccess } from '@/core/requestStatus';
import { getMyCoupon, getUserActivityLogsV3 } from '@/core/services';

// The lookups for `changeOnce`. They search the member's coupons and history for a change whose response was lost.

type MemberId = string | null | undefined;

/** A record that was made longer than this after the start of a try does not come from it. */
const longestTryMs = 120_000;
/** A date without fractions of a second is rounded down, so it may be up to a second too early. */
const roundedOffMs = (date: string): number => (/\.\d/.test(date) ? 0 : 1000);

/** Whether a record with this date can come from the try. */
export const isFromTry = ({ began, ended = Infinity }: Try, date: string | null | undefined): boolean => {
  const at = Date.parse(date ?? '');
  const roundedOff = roundedOffMs(date ?? '');
  return at >= began - roundedOff && at < Math.min(began + longestTryMs, ended - roundedOff);
};

type Coupon = {
  id: number;
  date_of_earning?: string | null;
  date_of_purchase?: string | null;
  template?: { id?: number } | null;
};

/** The member's coupons that can come from the try. With `couponSetId`, only those of that set. */
export const getCouponsOfTry = async (
  uid: MemberId,
  tried: Try,
  couponSetId?: number,
): Promise<Coupon[] | undefined> => {
  const response: ApiResponse<Coupon[]> = await getMyCoupon(-1, uid);
  if (!isSuccess(response)) return undefined;
  return readRecords(response.data).filter(
    ({ date_of_earning, date_of_purchase, template }) =>
      isFromTry(tried, date_of_earning || date_of_purchase) &&
      (couponSetId === undefined || template?.id === couponSetId),
  );
};

type HistoryRow = {
  id: number;
  activity_type?: string;
  activity_time?: string;
  log_info?: Record<string, any> | null;
  activity_content_object?: Record<string, any> | null;
};

/** Converts a row of the history to the response that was lost. */
const toResponse = ({ activity_type, log_info: info, activity_content_object: content }: HistoryRow) => {
  const { points = 0, bonus_points: bonus = 0, carbon, coupon } = info ?? {};
  const isWaiting = activity_type === 'CUSTOMER_REWARD_PENDING' || content?.status === 'WAITING_FOR_APPROVAL';
  return {
    rewards: { points: Number(points) + Number(bonus), carbon, coupons: coupon || undefined },
    transaction_offline_event_type: isWaiting ? ('WAITING_FOR_APPROVAL' as const) : ('APPROVED' as const),
  };
};
export type RecordedResponse = ReturnType<typeof toResponse> & {
  first_try_rewards?: { points: number; coupons?: number };
};

const isFirstTryReward = ({ log_info: info, activity_content_object: content }: HistoryRow): boolean =>
  (content?.campaign_earning_type || info?.campaign_earning_type) === 'FIRST_TRY';

/** With `tried`, the records include the reward for the member's first try, which has a row of its own. */
const findRecords = async (
  uid: MemberId,
  matches: (row: HistoryRow) => boolean,
  tried?: Try,
): Promise<RecordedResponse[] | undefined> => {
  const response: ApiResponse<HistoryRow[]> = await getUserActivityLogsV3(uid, undefined, 'ALL');
  if (!isSuccess(response)) return undefined;
  const rows = readRecords(response.data);
  const records = rows.filter(matches).map(toResponse);
  const firstTry = tried && rows.find((row) => isFirstTryReward(row) && isFromTry(tried, row.activity_time));
  if (!firstTry) return records;
  const { points, coupons } = toResponse(firstTry).rewards;
  return records.map((record) => ({ ...record, first_try_rewards: { points, coupons } }));
};

/** Finds what was recorded with this picture, by its file name. */
export const getRecordsOfPicture = async (uid: MemberId, picture: string | null, tried?: Try) =>
  findRecords(
    uid,
    ({ activity_content_object: content }) => !!picture && getFileName(content?.receipt_image) === picture,
    tried,
  );

/** Finds what the try has earned in this campaign. */
export const getRecordsOfCampaign = async (uid: MemberId, campaignId: number | string, tried: Try) =>
  findRecords(
    uid,
    ({ activity_time, log_info: info, activity_content_object: content }) =>
      String(content?.campaign_id || info?.campaign_id) === String(campaignId) && isFromTry(tried, activity_time),
    tried,
  );

/** Finds the monthly reward for railway rides that the try has collected. */
export const getRideRewardsOfTry = async (uid: MemberId, tried: Try) =>
  findRecords(
    uid,
    ({ activity_time, activity_content_object: content }) =>
      content?.transaction_type === 'OCTOPUS_TRANSPORT' && isFromTry(tried, activity_time),
  );
