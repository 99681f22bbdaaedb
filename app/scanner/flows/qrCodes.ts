import type { QrCodePayload } from '@/campaigns/records/participation';
import { parseUrl, type ParsedUrl } from '@/core/address';
import { REVORIR_QRCODE_CAMPAIGN, VUZ_QRCODE_CAMPAIGN, ZID_QRCODE_CAMPAIGN } from '@/core/configuration';
import { urlBelongsToApp } from '@/core/links';
import { createAction, dispatch } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';

/** Campaigns of partner programmes. Their QR codes have parameters of their own. */
export const isQRCodeCampaign = (id: number): boolean =>
  [ZID_QRCODE_CAMPAIGN, REVORIR_QRCODE_CAMPAIGN, VUZ_QRCODE_CAMPAIGN].includes(id);

const getIdAfter = (path: string, prefix: string): number | undefined => {
  const rest = path.replace(prefix, '');
  return path.includes(prefix) && /^\d+$/.test(rest) ? Number(rest) || undefined : undefined;
};

const campaignsOf = ({ path }: ParsedUrl) => ({
  extraRewards: getIdAfter(path, '/extra-rewards-campaign/'),
  campaignID: getIdAfter(path, '/campaign/'),
});

/** Whether this is a campaign code of the programme itself, such as those on its machines and in its buildings. */
export const isOwnCampaignCode = (text: string): boolean => {
  const address = parseUrl(text);
  return !!address && urlBelongsToApp(text.trim()) && Object.values(campaignsOf(address)).some(Boolean);
};

const readItems = (items = '', amounts = ''): Partial<QrCodePayload> => {
  const [names, counts] = [items.split('|'), amounts.split('|')];
  if (!items || !amounts || names.length !== counts.length) return {};
  return { item_amount_map: names.map((name, index) => ({ name, amount: counts[index] })), items, amounts };
};

/** Reads the parameters of a campaign's QR code. Missing and empty ones are left out. */
export const readQrCode = (campaignID: number, { query }: ParsedUrl): QrCodePayload => {
  const isPartner = isQRCodeCampaign(campaignID);
  const [code, machine, amount] = [query('detail.code'), query('meta.machine_id'), query('detail.amount')];
  const payload = {
    campaignID,
    zidCode: isPartner && query('zid.code'),
    revorirCode: isPartner && query('aia.plus.code'),
    vuzCode: isPartner && query('vuz.code'),
    machine_id: machine,
    water_volume: machine && amount,
    qr_code: code,
    amount: code && amount,
    order_id: query('order.id'),
    random: query('r'),
    ts: query('ts'),
    sign: query('sign'),
    store: query('store'),
    ...readItems(query('detail.items'), query('detail.amounts')),
  };
  return Object.fromEntries(Object.entries(payload).filter(([, value]) => value)) as QrCodePayload;
};

type Callbacks = {
  onFailure?: () => void;
  onSecondFailure?: () => void;
  /** Tells whether the member has moved on since the camera read the code. A late response is then ignored. */
  isOver?: () => boolean;
  isDeepLink?: boolean;
};

const retryPauseMs = 100;

const openExtraRewards = (campaignId: number, callbacks: Callbacks) => {
  const { onFailure, onSecondFailure, isOver, isDeepLink = false } = callbacks;
  const lookUp = (onLookUpFailure: () => void) =>
    dispatch(
      createAction('extraRewardsCampaign/getExtraRewardCampaignInfo')({
        campaignId,
        isDeepLink,
        onFailure: onLookUpFailure,
      }),
    );
  const fail = () => {
    if (isOver?.()) return;
    showSimpleToast(t('campaignDetail.invalidQRCode'));
    onFailure?.();
    onSecondFailure?.();
  };
  // A failed lookup is repeated once.
  lookUp(() => void setTimeout(() => isOver?.() || lookUp(fail), retryPauseMs));
};

/** Follows a campaign's QR code. It comes from the camera, which passes callbacks, or from a link. */
export const qrCodeDeeplink = (url: string, callbacks: Callbacks = {}): void => {
  const address = parseUrl(url);
  if (!address) {
    showSimpleToast(t('campaignDetail.invalidQRCode'));
    return;
  }
  const { extraRewards, campaignID } = campaignsOf(address);
  if (extraRewards) {
    openExtraRewards(extraRewards, callbacks);
    return;
  }
  // Partner codes are only given out as links. One that is held in front of the camera is a copy, and is refused.
  if (!campaignID || (callbacks.onFailure && isQRCodeCampaign(campaignID))) {
    showSimpleToast(t('campaignDetail.invalidQRCode'));
    callbacks.onFailure?.();
    return;
  }
  if (isQRCodeCampaign(campaignID)) dispatch(createAction('splashAd/updateState')({ skipSplashAd: true }));
  dispatch(createAction('campaignDetail/getZIDRewardInfo')(readQrCode(campaignID, address)));
};
