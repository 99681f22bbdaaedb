import { ACTION_BUTTON_STATUS, type ActionButtonStatus } from '@/campaigns/records/actionBar';
import { placeName, type ServerCampaign } from '@/campaigns/records/campaign';
import {
  getFinalReward,
  isPartner,
  partnerError,
  partnerErrorScreen,
  readRefusal,
  type QrCodePayload,
  type Rewards,
} from '@/campaigns/records/participation';
import {
  getCampaignDetail,
  getZIDRewardInfo,
  participateCampaign,
  participateCampaignV2,
  participateSecurityQRCodeCampaign,
} from '@/campaigns/services';
import { logScreen } from '@/core/analytics';
import { currentPosition, takePosition } from '@/core/location';
import { lostTexts } from '@/core/lostAnswers';
import { navGoBack, navigate, type Routes } from '@/core/navigation';
import { isSuccess, networkAvailable } from '@/core/outcomes';
import { answerAfter } from '@/core/paging';
import { offerPhoneSettings } from '@/core/permissions';
import type { ApiResponse, Reply } from '@/core/requests';
import { createAction, latest, type Model, operations, type Step } from '@/core/store';
import { delay } from '@/core/time';
import { showCautionToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { askPermission } from '@/platform/permissions';

type Id = number | string;

declare module '@/core/store' {
  interface Actions {
    'campaignDetail/getZIDRewardInfo': QrCodePayload;
    'campaignDetail/verifyQrCode': QrCodePayload;
    'campaignDetail/continueCampaignParticipation': QrCodePayload & { longitude: number; latitude: number };
    'campaignDetail/verifyZID': Routes['ZIDContainer'] & { afterAction?: () => void };
    /** `shownBy` is the campaign whose button shows how it goes, where it is another one. */
    'campaignDetail/verifyGPS': { campaignID: Id; shownBy?: Id; latitude: number; longitude: number };
    'campaignDetail/participateCampaignFailed': {
      /** Whose button can be pressed again. */
      campaignID?: Id;
      response?: ApiResponse;
      /** Nobody knows whether it has counted. */
      isUnclear?: boolean;
      /** A receipt shows its own prompt in place of the toast. */
      type?: string;
    };
    'campaignDetail/clearFirstTryRewards': undefined;
  }
}

/** So long a member sees that something happens. */
const minimumMs = 1000;
const betweenPopupsMs = 400;

/** A code that comes before the tokens is kept: the start asks for it again. */
function* isReadyFor(step: 'getZIDRewardInfo' | 'verifyQrCode', payload: QrCodePayload): Step<boolean> {
  if (!(yield* operations.call(networkAvailable))) return false;
  const isReady = yield* operations.select((state) => state.startUp.loadedToken);
  yield* operations.put(createAction('campaignDetail/updateState')({ [step]: isReady ? null : payload }));
  return isReady;
}

function* refreshAccounts(): Step<void> {
  yield* operations.put(createAction('users/fetchPointAccount')());
  yield* operations.put(createAction('users/fetchCarbonAccount')());
  yield* operations.put(createAction('users/fetchKolvPlusPointAccount')());
}

const openRewards = (
  { points, carbon, coupons }: Rewards,
  texts: [title: string, content: string],
  next?: () => void,
) =>
  navigate('CustomRewardPopup', {
    title: texts[0],
    content: texts[1],
    point: points,
    carbon,
    coupon: coupons,
    firstButtonText: t('popup_collect'),
    firstButtonAction: () => {
      navGoBack();
      next?.();
    },
  });

/** First-try rewards come first; the ordinary ones follow on their button. */
const celebrate = (reply: Reply): void => {
  const result = getFinalReward(reply);
  const openOrdinary = (rewards: Rewards) =>
    openRewards(rewards, [t('popup_title'), t('qrcode_water_filling_popup_content')]);
  if ('rewards' in result) {
    openOrdinary(result.rewards);
    return;
  }
  const { rewards, ...first } = result.firstRewards;
  const hasMore = Object.values(rewards).some(Boolean);
  openRewards(
    first,
    [t('first_try_popup_title'), t('first_try_popup_content')],
    hasMore ? () => void setTimeout(() => openOrdinary(rewards), betweenPopupsMs) : undefined,
  );
};

type Participation = { service: typeof participateCampaign; fields?: object; startedAt?: number };

/** Numbers the codes that are followed. */
let follows = 0;
/** By code: up to which follow it has been answered. All of them, while it is being sent. */
const answered = new Map<string, number>();
/** Whether the code was sent since this follow began: once more, it would be refused as used over its own rewards. */
const isSpent = (payload: QrCodePayload, follow: number): boolean =>
  follow <= (answered.get(JSON.stringify(payload)) ?? 0);

function* send(payload: QrCodePayload, { service, fields, startedAt = Date.now() }: Participation): Step<ApiResponse> {
  const { userInfo, appInstallationID } = yield* operations.select((state) => state.users);
  const body = { app_installation: appInstallationID, campaign: payload.campaignID, ...fields, ...payload };
  const restMs = minimumMs - (Date.now() - startedAt);
  const code = JSON.stringify(payload);
  answered.set(code, Infinity);
  try {
    return yield* operations.call(() => answerAfter(restMs, () => service(userInfo.uid, body)));
  } finally {
    answered.set(code, follows);
  }
}

/** Sends what a code carries, and shows what it brought. */
function* claim(payload: QrCodePayload, how: Participation): Step<boolean> {
  const reply = yield* send(payload, how);
  if (!isSuccess(reply)) {
    yield* operations.put(createAction('campaignDetail/participateCampaignFailed')({ response: reply }));
    return false;
  }
  yield* refreshAccounts();
  celebrate(reply);
  return true;
}

const mayTakePosition = async (): Promise<boolean> => {
  const state = await askPermission('location').catch(() => undefined);
  if (state === 'blocked') await offerPhoneSettings('location');
  return state === 'granted';
};

/** Asks the member whether they are at the campaign's place; a yes takes part. */
function* confirmPlace(campaign: ServerCampaign, payload: QrCodePayload, follow: number): Step<void> {
  // A phone that has not looked for a while may need two tries.
  yield* operations.call(currentPosition);
  if (!(yield* operations.call(mayTakePosition))) return;
  const currentLocation = yield* operations.call(takePosition);
  if (!currentLocation || isSpent(payload, follow)) return;
  navigate('CheckLocationConfirmationPopup', {
    campaignID: payload.campaignID,
    location_name: placeName(campaign),
    currentLocation,
    payload,
  });
}

export const participationEffects = {
  /** Every campaign code starts here: those of partner programmes are told apart by the server alone. */
  getZIDRewardInfo: latest(function* ({ payload }, { call, put, select }) {
    const follow = ++follows;
    if (isSpent(payload, follow) || !(yield* isReadyFor('getZIDRewardInfo', payload))) return;
    const uid = yield* select((state) => state.users.userInfo.uid);
    const reply = yield* call(getZIDRewardInfo, uid, payload);
    if (isSuccess(reply) && isPartner(reply.data?.qrcode_type)) {
      navigate('ZIDContainer', { ...payload, ...reply.data });
    } else if (!isSpent(payload, follow)) yield* put(createAction('campaignDetail/verifyQrCode')(payload));
  }),

  verifyQrCode: latest(function* ({ payload }, { call }) {
    if (!(yield* isReadyFor('verifyQrCode', payload))) return;
    const startedAt = Date.now();
    const follow = ++follows;
    const campaign = yield* call(getCampaignDetail, payload.campaignID);
    if (campaign?.data?.location_check_enabled) {
      yield* confirmPlace(campaign.data, payload, follow);
      return;
    }
    if (isSpent(payload, follow)) return;
    const isDone = yield* claim(payload, {
      ...(payload.item_amount_map
        ? { service: participateCampaignV2, fields: { campaign_type: 'PHOTO_TAKING' } }
        : { service: participateCampaign }),
      startedAt,
    });
    if (isDone) logScreen('camera/qr_code/thank_you');
  }),

  continueCampaignParticipation: latest(function* ({ payload: { longitude, latitude, ...payload } }) {
    yield* claim(payload, { service: participateCampaign, fields: { longitude, latitude } });
  }),

  verifyZID: latest(function* ({ payload: { afterAction, ...code } }, { call, put, select }) {
    if (!(yield* call(networkAvailable))) {
      afterAction?.();
      return;
    }
    const { userInfo, appInstallationID } = yield* select((state) => state.users);
    const body = { app_installation: appInstallationID, campaign: code.campaignID, ...code };
    const reply = yield* call(participateSecurityQRCodeCampaign, userInfo.uid, body);
    const detail = reply?.data?.detail;
    afterAction?.();
    if (isSuccess(reply)) {
      for (const greenJourneyType of ['ALL', 'EARN'] as const) {
        yield* put(createAction('activityLogs/fetchUserActivityLogsV2')({ empty: true, greenJourneyType }));
      }
      navigate('MyLFPoints');
    } else if (isPartner(code.qrcode_type)) {
      logScreen(partnerErrorScreen(code.qrcode_type, detail));
      navigate('ZIDErrorPage', partnerError(code.qrcode_type, detail));
    }
  }),

  /** Several may run at once: none takes the answer of another away. */
  *verifyGPS({ payload: { campaignID, shownBy = campaignID, latitude, longitude } }, { call, put, select }) {
    const show = (status: ActionButtonStatus) =>
      put(createAction('campaignDetail/updateActionBarState')({ campaignID: shownBy, data: { status } }));
    if (!(yield* call(networkAvailable))) {
      yield* show(ACTION_BUTTON_STATUS.NORMAL);
      return;
    }
    yield* show(ACTION_BUTTON_STATUS.LOADING);
    const { userInfo, appInstallationID } = yield* select((state) => state.users);
    const body = {
      check_in_latitude: latitude.toFixed(6),
      check_in_longitude: longitude.toFixed(6),
      app_installation: appInstallationID,
      campaign: campaignID,
    };
    const response = yield* call(() => answerAfter(minimumMs, () => participateCampaign(userInfo.uid, body)));
    if (!isSuccess(response)) {
      yield* put(createAction('campaignDetail/participateCampaignFailed')({ campaignID: shownBy, response }));
      return;
    }
    const { rewards, transaction_offline_event_type: type } = response.data;
    const { nextRewards, ...shown } = yield* select((state) => state.campaignDetail);
    const next = { rewards, transaction: { type } };
    const isCollecting = !!(shown.rewards || shown.transaction?.type || shown.firstRewards);
    yield* put(
      createAction('campaignDetail/updateState')(isCollecting ? { nextRewards: [...nextRewards, next] } : next),
    );
    yield* show(ACTION_BUTTON_STATUS.TICK);
    yield* refreshAccounts();
  },

  participateCampaignFailed: latest(function* ({ payload }, { put, select }) {
    const { campaignID, response, isUnclear, type } = payload;
    // Only members take part: this one may have signed out meanwhile.
    const isMember = yield* select((state) => state.users.isLogin);
    // Without an answer the rewards may have been given all the same.
    if (isMember && (!response || response.status >= 500)) yield* refreshAccounts();
    const refusal = isUnclear ? { toast: lostTexts.unclear } : readRefusal(response?.data?.detail);
    if ('alert' in refusal) {
      showAlert({
        title: t('campaignDetail.invalidQRCodeTitle'),
        message: t(refusal.alert),
        buttons: [
          { text: t('campaignDetail.qrCodeTryAgain'), onPress: () => navigate('Scanner') },
          { text: t('campaignDetail.qrCodeTryAnother') },
        ],
        cancelable: false,
      });
    } else if (isMember && type !== 'GREEN_DINING') showCautionToast(refusal.toast);
    if (campaignID === undefined) return;
    const data = { status: ACTION_BUTTON_STATUS.NORMAL };
    yield* put(createAction('campaignDetail/updateActionBarState')({ campaignID, data }));
  }),

  /** The rewards behind those that were collected. */
  *resetReward(_, { call, put, select }) {
    const [next, ...nextRewards] = yield* select((state) => state.campaignDetail.nextRewards);
    if (!next) return;
    yield* put(createAction('campaignDetail/updateState')({ nextRewards }));
    yield* call(delay, betweenPopupsMs);
    yield* put(createAction('campaignDetail/updateState')(next));
  },

  /** Not cut off by a second run: the ordinary rewards would be lost. */
  *clearFirstTryRewards(_, { call, put, select }) {
    const first = yield* select((state) => state.campaignDetail.firstRewards);
    if (!first) return;
    yield* put(createAction('campaignDetail/updateState')({ firstRewards: null }));
    yield* call(delay, betweenPopupsMs);
    const { rewards, transaction } = first;
    yield* put(createAction('campaignDetail/updateState')({ rewards, transaction }));
  },
} satisfies Model<'campaignDetail'>['effects'];
