import type { TextKey } from '@/localisation/i18n';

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

export type ParticipationReply = {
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

const used = 'qr code already used';
const expired = 'qr code already expired';
const invalid = 'qr code is invalid';

/** What a refused code is told in an alert; every other refusal is a toast. */
const qrCodeAlerts: { [detail: string]: TextKey | undefined } = {
  [used]: 'campaignDetail.qrCodeUsed',
  [expired]: 'campaignDetail.qrCodeExpired',
  [invalid]: 'campaignDetail.invalidQRCode',
};
/** In the order in which they count; the limits stand within longer texts. */
const refusals: [words: RegExp, toast: TextKey][] = [
  [/^Check-in location is not within designated radius\.$/, 'campaignDetail.invalidGPSLocation'],
  [/^Given qr code not valid\.$/, 'campaignDetail.invalidQRCode'],
  [/^Desired coupons are sold out\.$/, 'campaignDetail.couponOutOfStock'],
  [/Exceed campaign overall limit/, 'campaignDetail.campaignReachLimit'],
  [/Exceed campaign per head overall limit/, 'campaignDetail.individualReachLimit'],
];

/** Why the server lets nobody take part, by its own words. */
export const readRefusal = (detail = ''): { alert: TextKey } | { toast: TextKey } => {
  const alert = qrCodeAlerts[detail];
  return alert ? { alert } : { toast: refusals.find(([words]) => words.test(detail))?.[1] ?? 'error_try_again' };
};

// Programmes whose codes are worth points here.
const partners = { ZID: 'zid', REVORIR: 'revorir', VUZ: 'vuz' } as const;
export type Partner = keyof typeof partners;
export const isPartner = (type?: string | null): type is Partner => !!type && Object.hasOwn(partners, type);

/** The partner's word for a code that ran out is "invalid" in one programme, and "expired" in all. */
const isExpired = (partner: Partner, detail?: string) =>
  detail === expired || (partner === 'ZID' && detail === invalid);

export const getErrorDescription = (partner: Partner, detail?: string) =>
  `invalid_${partners[partner]}_description_${isExpired(partner, detail) ? 'expired' : 'used'}` as const;

/** The texts of the partner's error page, by their keys. */
export const partnerError = (partner: Partner, detail?: string) =>
  ({
    title: `invalid_${partners[partner]}_title`,
    description: getErrorDescription(partner, detail),
    buttonText: `invalid_${partners[partner]}_got_it`,
  }) as const;

/** How the analytics call that page; not every outcome has a name. */
export const partnerErrorScreen = (partner: Partner, detail?: string): string | undefined => {
  const hasExpired = isExpired(partner, detail);
  if (partner === 'ZID') return `zid/${hasExpired ? 'expired_redemption_link' : 'redeemed_invalid'}_prompt`;
  if (partner === 'REVORIR') return hasExpired ? undefined : 'aia_plus/redeemed_invalid_prompt';
  return detail === invalid ? 'vuz/redeemed_invalid_prompt' : undefined;
};
