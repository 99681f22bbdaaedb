/** What a campaign's QR code or link carries, as the server wants it back: every field but these two is text. */
export type QrCodePayload = {
  campaignID: number;
  item_amount_map?: { name: string; amount: string }[];
  zidCode?: string;
  revorirCode?: string;
  vuzCode?: string;
  machine_id?: string;
  water_volume?: string;
  qr_code?: string;
  amount?: string;
  order_id?: string;
  random?: string;
  ts?: string;
  sign?: string;
  store?: string;
  items?: string;
  amounts?: string;
};

/** What a participation brought; carbon in grams. */
export type Rewards = { points?: number; carbon?: number; coupons?: number };

/** `type` is what the server makes of it: approved, or waiting for a review. */
export type Transaction = {
  type?: 'APPROVED' | 'WAITING_FOR_APPROVAL' | 'GREEN_DINING_WAITING_FOR_APPROVAL' | null;
};

/** Shown first; they carry the ordinary rewards that follow. */
export type FirstRewards = Rewards & { rewards: Rewards; transaction: Transaction };

type ParticipationReply = {
  rewards?: Rewards | null;
  first_try_rewards?: Rewards | null;
  transaction_offline_event_type?: Transaction['type'];
};

/** The rewards in the form in which the collect popups wait for them. */
export const getFinalReward = ({
  data,
}: {
  data: ParticipationReply;
}): { rewards: Rewards; transaction: Transaction } | { firstRewards: FirstRewards } => {
  const { rewards, first_try_rewards: first, transaction_offline_event_type: type } = data;
  const ordinary = { rewards: rewards ?? {}, transaction: { type } };
  return first?.coupons || first?.points ? { firstRewards: { ...first, ...ordinary } } : ordinary;
};
