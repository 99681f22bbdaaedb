import type { TextKey } from '@/localisation/i18n';

/**
 * The data of a campaign's QR code or link, in the form that the server expects: all fields are strings except for the
 * first two.
 */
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

/** The rewards of a participation. Carbon is in grams. */
export type Rewards = { points?: number; carbon?: number; coupons?: number };

/** `type` says whether the server has approved the participation or will review it. */
export type Transaction = {
  type?: 'APPROVED' | 'WAITING_FOR_APPROVAL' | 'GREEN_DINING_WAITING_FOR_APPROVAL' | null;
};

/** The rewards for a first try. They are shown first, and contain the ordinary rewards that are shown after them. */
export type FirstRewards = Rewards & { rewards: Rewards; transaction: Transaction };

export type ParticipationResponse = {
  rewards?: Rewards | null;
  first_try_rewards?: Rewards | null;
  transaction_offline_event_type?: Transaction['type'];
};

/** Converts the server's response to the state that the reward popups read. */
export const getFinalReward = ({
  data,
}: {
  data: ParticipationResponse;
}): { rewards: Rewards; transaction: Transaction } | { firstRewards: FirstRewards } => {
  const { rewards, first_try_rewards: first, transaction_offline_event_type: type } = data;
  const ordinary = { rewards: rewards ?? {}, transaction: { type } };
  return first?.coupons || first?.points ? { firstRewards: { ...first, ...ordinary } } : ordinary;
};

const used = 'qr code already used';
const expired = 'qr code already expired';
const invalid = 'qr code is invalid';

/** The refusals of a QR code, which are shown in an alert. All other refusals are shown in a toast. */
const qrCodeAlerts: { [detail: string]: TextKey | undefined } = {
  [used]: 'campaignDetail.qrCodeUsed',
  [expired]: 'campaignDetail.qrCodeExpired',
  [invalid]: 'campaignDetail.invalidQRCode',
};
/** The first match counts. The texts about limits can be a part of a longer text. */
const refusals: [pattern: RegExp, toast: TextKey][] = [
  [/^Check-in location is not within designated radius\.$/, 'campaignDetail.invalidGPSLocation'],
  [/^Given qr code not valid\.$/, 'campaignDetail.invalidQRCode'],
  [/^Desired coupons are sold out\.$/, 'campaignDetail.couponOutOfStock'],
  [/Exceed campaign overall limit/, 'campaignDetail.campaignReachLimit'],
  [/Exceed campaign per head overall limit/, 'campaignDetail.individualReachLimit'],
];

/** Finds the message for the member by the server's error text. */
export const readRefusal = (detail = ''): { alert: TextKey } | { toast: TextKey } => {
  const alert = qrCodeAlerts[detail];
  return alert ? { alert } : { toast: refusals.find(([pattern]) => pattern.test(detail))?.[1] ?? 'error_try_again' };
};

// Partner programmes whose QR codes earn points in this app. The values are used in text keys.
const partners = { ZID: 'zid', REVORIR: 'revorir', VUZ: 'vuz' } as const;
export type Partner = keyof typeof partners;
export const isPartner = (type?: string | null): type is Partner => !!type && Object.hasOwn(partners, type);

/** All programmes report an expired code as "expired". ZID can also report it as "invalid". */
const isExpired = (partner: Partner, detail?: string) =>
  detail === expired || (partner === 'ZID' && detail === invalid);

export const getErrorDescription = (partner: Partner, detail?: string) =>
  `invalid_${partners[partner]}_description_${isExpired(partner, detail) ? 'expired' : 'used'}` as const;

/** The text keys of the partner's error page. */
export const partnerError = (partner: Partner, detail?: string) =>
  ({
    title: `invalid_${partners[partner]}_title`,
    description: getErrorDescription(partner, detail),
    buttonText: `invalid_${partners[partner]}_got_it`,
  }) as const;

/** The name of the error page in analytics. Some errors have none. */
export const partnerErrorScreen = (partner: Partner, detail?: string): string | undefined => {
  const hasExpired = isExpired(partner, detail);
  if (partner === 'ZID') return `zid/${hasExpired ? 'expired_redemption_link' : 'redeemed_invalid'}_prompt`;
  if (partner === 'REVORIR') return hasExpired ? undefined : 'aia_plus/redeemed_invalid_prompt';
  return detail === invalid ? 'vuz/redeemed_invalid_prompt' : undefined;
};
