import { getReceiptDate } from '@/core/dates';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { translatedOrOriginal, type Translatable } from '@/core/translations';
import { t, type TextKey } from '@/localisation/i18n';

type Named = Translatable & { name?: string | null };
type Rewards = { value: number | string; campaign?: number }[] | null;

/** A member's claim for the points and coupons that a receipt earns. */
export type ServerClaim = {
  id: number;
  customer?: { membership_id?: string } | null;
  offline_event_type?: string;
  store: Named & { id?: number; brand?: (Named & { icon_url?: string | null }) | null };
  invoice_id?: string;
  date?: string;
  creation_date?: string;
  last_modified_date?: string;
  total_value?: number | string | null;
  rewards?: { points_rewards?: Rewards; coupons_rewards?: Rewards } | null;
  receipt_image_url?: string | null;
  credit_card_slip_image_url?: string | null;
};
export type ServerStore = Named & { id: number };

export const ClaimType: Record<string, TextKey | undefined> = {
  APPROVED: 'record.record_approval',
  REJECTED: 'record.record_rejected',
  RECALLED: 'record.record_rejected',
  WAITING_FOR_APPROVAL: 'record.record_pending',
};

/** The sum of the rewards and the campaigns that gave them. Undefined if there are no rewards. */
export const getReward = (rewards?: Rewards) => {
  const sum = rewards?.reduce((total, { value }) => total + Number(value), 0);
  if (!rewards || !sum) return undefined;
  return { count: enLocaleNumberFormatter(sum), campaignList: rewards.map(({ campaign }) => campaign) };
};

export const getSingleClaim = (claim: ServerClaim) => {
  const { store, rewards } = claim;
  const status = ClaimType[claim.offline_event_type ?? ''];
  return {
    id: claim.id,
    memberId: claim.customer?.membership_id,
    status,
    recordStatusName: status && t(status),
    tenant: translatedOrOriginal(store).name,
    receiptNumber: claim.invoice_id,
    receiptDate: getReceiptDate(claim.date),
    createDate: getReceiptDate(claim.creation_date),
    receiptAmount: `HK$ ${enLocaleNumberFormatter(claim.total_value)}`,
    pointsRewards: getReward(rewards?.points_rewards),
    couponRewards: getReward(rewards?.coupons_rewards),
    receiptImage: claim.receipt_image_url ?? '',
    creditImage: claim.credit_card_slip_image_url ?? '',
    updateDate: getReceiptDate(claim.last_modified_date),
    brandImage: store.brand?.icon_url,
    brandTitle: translatedOrOriginal(store.brand).name,
  };
};
export type ClaimRecord = ReturnType<typeof getSingleClaim>;

export const getSingleStore = (store: ServerStore) => ({ id: store.id, name: translatedOrOriginal(store).name ?? '' });
export type ClaimStore = ReturnType<typeof getSingleStore>;
