import { getFileName } from '@/core/numbers';
import { isSuccess } from '@/core/outcomes';
import { readRecords } from '@/core/records';
import type { ApiResponse, Reply } from '@/core/requests';
import { getMyCoupon, getUserActivityLogsV3 } from '@/core/services';

// Where the server keeps what a member has earned, spent and sent in: there a change is found whose answer was lost.

type MemberId = string | null | undefined;

/** What a server has not done by then, it does no more. */
const latestMs = 120_000;
/** So much may be cut off a date without fractions of a second. */
const cutOffMs = (date: string): number => (/\.\d/.test(date) ? 0 : 1000);

/** Whether a date in an answer of now may be that of a try. The phone's clock may be wrong: the answer tells the server's. */
export const isOfTry = (triedAt: number, date: string | null | undefined, { headers }: Reply): boolean => {
  const now = Date.now();
  const aheadMs = (Date.parse(headers.date ?? '') || now) - now;
  const passedMs = Date.parse(date ?? '') - aheadMs - triedAt;
  return passedMs >= -cutOffMs(date ?? '') && passedMs < latestMs;
};

type Coupon = {
  id: number;
  date_of_earning?: string | null;
  date_of_purchase?: string | null;
  template?: { id?: number } | null;
};

/** The coupons that a try may have brought into the wallet, of one kind where that is known. */
export const getCouponsOfTry = async (
  uid: MemberId,
  triedAt: number,
  couponSetId?: number,
): Promise<Coupon[] | undefined> => {
  const reply: ApiResponse<Coupon[]> = await getMyCoupon(-1, uid);
  if (!isSuccess(reply)) return undefined;
  return readRecords(reply.data).filter(
    ({ date_of_earning, date_of_purchase, template }) =>
      isOfTry(triedAt, date_of_earning || date_of_purchase, reply) &&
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

/** A row of the history in the words of the answer that was lost. */
const toReply = ({ activity_type, log_info: info, activity_content_object: content }: HistoryRow) => {
  const { points = 0, bonus_points: bonus = 0, carbon, coupon } = info ?? {};
  const isWaiting = activity_type === 'CUSTOMER_REWARD_PENDING' || content?.status === 'WAITING_FOR_APPROVAL';
  return {
    rewards: { points: Number(points) + Number(bonus), carbon, coupons: coupon || undefined },
    transaction_offline_event_type: isWaiting ? ('WAITING_FOR_APPROVAL' as const) : ('APPROVED' as const),
  };
};
export type RecordedReply = ReturnType<typeof toReply>;

const findRecords = async (
  uid: MemberId,
  isIt: (row: HistoryRow, reply: Reply) => boolean,
): Promise<RecordedReply[] | undefined> => {
  const reply: ApiResponse<HistoryRow[]> = await getUserActivityLogsV3(uid, undefined, 'ALL');
  if (!isSuccess(reply)) return undefined;
  return readRecords(reply.data)
    .filter((row) => isIt(row, reply))
    .map(toReply);
};

/** What was recorded with this picture. */
export const getRecordsOfPicture = async (uid: MemberId, picture: string | null) =>
  findRecords(
    uid,
    ({ activity_content_object: content }) => !!picture && getFileName(content?.receipt_image) === picture,
  );

/** What a try has brought by this campaign. */
export const getRecordsOfCampaign = async (uid: MemberId, campaignId: number | string, triedAt: number) =>
  findRecords(
    uid,
    ({ activity_time, log_info: info, activity_content_object: content }, reply) =>
      String(content?.campaign_id || info?.campaign_id) === String(campaignId) &&
      isOfTry(triedAt, activity_time, reply),
  );

/** The monthly reward for railway rides that a try has brought. */
export const getRideRewardsOfTry = async (uid: MemberId, triedAt: number) =>
  findRecords(
    uid,
    ({ activity_time, activity_content_object: content }, reply) =>
      content?.transaction_type === 'OCTOPUS_TRANSPORT' && isOfTry(triedAt, activity_time, reply),
  );
