import { ACTION_BUTTON_STATUS, type ActionButtonStatus } from '@/campaigns/records/actionBar';
import { placeName, type ServerCampaign } from '@/campaigns/records/campaign';
import {
  getFinalReward,
  isPartner,
  partnerError,
  partnerErrorScreen,
  readRefusal,
  type ParticipationResponse,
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
import { getRecordsOfCampaign } from '@/core/changeLookups';
import { changeOnce, failureTexts, type ChangeOutcome } from '@/core/changeOnce';
import { currentPosition, requestPosition } from '@/core/location';
import { isRouteFocused, navGoBack, navigate, push, type Routes } from '@/core/navigation';
import { offerPhoneSettings } from '@/core/permissions';
import type { ServerResponse } from '@/core/requests';
import { withFinally, isSuccess, networkAvailable } from '@/core/requestStatus';
import { createAction, latest, type Model, sagaEffects, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import { showCautionToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { requestPermission } from '@/platform/permissions';

type Id = number | string;

declare module '@/core/store' {
  interface Actions {
    'campaignDetail/getZIDRewardInfo': QrCodePayload;
    'campaignDetail/verifyQrCode': QrCodePayload;
    'campaignDetail/continueCampaignParticipation': QrCodePayload & { longitude: number; latitude: number };
    'campaignDetail/verifyZID': Routes['ZIDContainer'] & { afterAction?: () => void };
    /** `shownBy` is the campaign whose button shows the progress. Defaults to `campaignID`. */
    'campaignDetail/verifyGPS': { campaignID: Id; shownBy?: Id; latitude: number; longitude: number };
    'campaignDetail/participateCampaignFailed': {
      /** The campaign whose button can be pressed again. */
      campaignID?: Id;
      /** The server's refusal, if there is one. */
      response?: ServerResponse;
      /** The response was lost, so it is unknown whether the participation has counted. */
      isUnclear?: boolean;
      /** With `GREEN_DINING` there is no toast, because receipts show their own prompt. */
      type?: string;
    };
    'campaignDetail/clearFirstTryRewards': undefined;
  }
}

const minimumLoadingMs = 1000;
const betweenPopupsMs = 400;

/**
 * Whether the code can be sent now. If the tokens are not loaded yet, it stores the code, and the start-up sends it
 * later.
 */
function* isReadyFor(step: 'getZIDRewardInfo' | 'verifyQrCode', payload: QrCodePayload): SagaGenerator<boolean> {
  if (!(yield* sagaEffects.call(networkAvailable))) return false;
  const isReady = yield* sagaEffects.select((state) => state.startUp.loadedToken);
  yield* sagaEffects.put(createAction('campaignDetail/updateState')({ [step]: isReady ? null : payload }));
  return isReady;
}

function* refreshAccounts(): SagaGenerator<void> {
  yield* sagaEffects.put(createAction('users/fetchPointAccount')());
  yield* sagaEffects.put(createAction('users/fetchCarbonAccount')());
  yield* sagaEffects.put(createAction('users/fetchKolvPlusPointAccount')());
}

const openRewards = (
  { points, carbon, coupons }: Rewards,
  texts: [title: string, content: string],
  next?: () => void,
) =>
  push('CustomRewardPopup', {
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

/** Shows the first-try rewards first. Their button then opens the ordinary ones. */
const showRewards = (response: { data: ParticipationResponse }): void => {
  const result = getFinalReward(response);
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

type Participation = {
  /** Identifies the participation: a retry must have the same text. */
  id: string;
  campaignID: Id;
  service?: typeof participateCampaign;
  fields: object;
  /** When the loading indicator appeared, which stays for at least a second. 0 if there is none. */
  startedAt?: number;
};

/** Takes part in a campaign. If the member retries, it counts only once. */
function* participate(participation: Participation): SagaGenerator<ChangeOutcome<ParticipationResponse>> {
  const { id, campaignID, service = participateCampaign, fields, startedAt = Date.now() } = participation;
  const { userInfo, appInstallationID } = yield* sagaEffects.select((state) => state.users);
  const body = { app_installation: appInstallationID, campaign: campaignID, ...fields };
  const outcome = yield* sagaEffects.call(changeOnce<ParticipationResponse>, {
    id: `${id} ${userInfo.uid} ${campaignID}`,
    kind: `campaign ${userInfo.uid} ${campaignID}`,
    send: () => service(userInfo.uid, body),
    lookUp: (tried) => getRecordsOfCampaign(userInfo.uid, campaignID, tried),
  });
  yield* sagaEffects.call(delay, Math.max(startedAt + minimumLoadingMs - Date.now(), 0));
  return outcome;
}

type Failure = Exclude<ChangeOutcome<ParticipationResponse>, { is: 'done' }>;
const fail = ({ is, response }: Failure, campaignID?: Id) =>
  sagaEffects.put(
    createAction('campaignDetail/participateCampaignFailed')({
      campaignID,
      response,
      isUnclear: is === 'unclear',
    }),
  );

/** Each run of `getZIDRewardInfo` and `verifyQrCode` gets a number. This is the number of the newest run. */
let lastRun = 0;
/**
 * For each code, the newest run at the time of its last response. This run and all before it had started by then.
 * Infinity while the code's request is in flight.
 */
const newestRunAtResponse = new Map<string, number>();
/**
 * Whether the code has been sent since this run started, for example by `continueCampaignParticipation`. The server
 * would refuse a second request because the code is used, and that alert would cover the rewards of the first.
 */
const wasSentSince = (payload: QrCodePayload, run: number): boolean =>
  run <= (newestRunAtResponse.get(JSON.stringify(payload)) ?? 0);

/** Sends the code and shows its rewards. Returns whether it has succeeded. */
function* claim(payload: QrCodePayload, { fields, ...options }: Partial<Participation> = {}): SagaGenerator<boolean> {
  const id = JSON.stringify(payload);
  newestRunAtResponse.set(id, Infinity);
  try {
    const { campaignID } = payload;
    const outcome = yield* participate({ ...options, id, campaignID, fields: { ...fields, ...payload } });
    if (outcome.is !== 'done') {
      yield* fail(outcome);
      return false;
    }
    yield* refreshAccounts();
    showRewards(outcome);
    return true;
  } finally {
    newestRunAtResponse.set(id, lastRun);
  }
}

const requestLocationPermission = async (): Promise<boolean> => {
  const state = await requestPermission('location').catch(() => undefined);
  if (state === 'blocked') await offerPhoneSettings('location');
  return state === 'granted';
};

/** Asks the member to confirm that they are at the campaign's place. The popup then sends the code. */
function* confirmLocation(campaign: ServerCampaign, payload: QrCodePayload, run: number): SagaGenerator<void> {
  // A phone that has not used its location for a while may need two attempts. This is the first one.
  yield* sagaEffects.call(currentPosition);
  if (!(yield* sagaEffects.call(requestLocationPermission))) return;
  const currentLocation = yield* sagaEffects.call(requestPosition);
  if (!currentLocation || wasSentSince(payload, run)) return;
  navigate('CheckLocationConfirmationPopup', {
    campaignID: payload.campaignID,
    location_name: placeName(campaign),
    currentLocation,
    payload,
  });
}

/** Codes use `JSON.stringify` as the key of `latest`, so a new code does not cancel the request of another one. */
export const participationEffects = {
  /** All campaign codes start here, because only the server knows which of them belong to partner programmes. */
  getZIDRewardInfo: latest(function* ({ payload }, { call, put, select }) {
    const run = ++lastRun;
    if (wasSentSince(payload, run) || !(yield* isReadyFor('getZIDRewardInfo', payload))) return;
    const uid = yield* select((state) => state.users.userInfo.uid);
    const response = yield* call(getZIDRewardInfo, uid, payload);
    if (isSuccess(response) && isPartner(response.data?.qrcode_type)) {
      navigate('ZIDContainer', { ...payload, ...response.data });
    } else if (!wasSentSince(payload, run)) yield* put(createAction('campaignDetail/verifyQrCode')(payload));
  }, JSON.stringify),

  verifyQrCode: latest(function* ({ payload }, { call }) {
    if (!(yield* isReadyFor('verifyQrCode', payload))) return;
    const startedAt = Date.now();
    const run = ++lastRun;
    const campaign = yield* call(getCampaignDetail, payload.campaignID);
    if (campaign?.data?.location_check_enabled) {
      yield* confirmLocation(campaign.data, payload, run);
      return;
    }
    if (wasSentSince(payload, run)) return;
    const photoRequest = { service: participateCampaignV2, fields: { campaign_type: 'PHOTO_TAKING' } };
    const isDone = yield* claim(payload, { ...(payload.item_amount_map && photoRequest), startedAt });
    if (isDone) logScreen('camera/qr_code/thank_you');
  }, JSON.stringify),

  continueCampaignParticipation: latest(function* ({ payload: { longitude, latitude, ...payload } }) {
    yield* claim(payload, { fields: { longitude, latitude } });
  }, JSON.stringify),

  verifyZID: latest(function* ({ payload: { afterAction, ...code } }, { call, put }) {
    if (!(yield* call(networkAvailable))) {
      afterAction?.();
      return;
    }
    const { campaignID, qrcode_type: partner } = code;
    const service = participateSecurityQRCodeCampaign;
    let isPageStillOpen = false;
    const finishLoading = () => {
      isPageStillOpen = isRouteFocused('ZIDContainer');
      afterAction?.();
    };
    const participation = { id: JSON.stringify(code), campaignID, service, fields: code, startedAt: 0 };
    const outcome = yield* withFinally(finishLoading, participate(participation));
    if (outcome.is === 'done') {
      yield* refreshAccounts();
      for (const greenJourneyType of ['ALL', 'EARN'] as const) {
        yield* put(createAction('activityLogs/fetchUserActivityLogsV2')({ empty: true, greenJourneyType }));
      }
      // If the member has left the page in the meantime, do not take them away from where they are now.
      if (isPageStillOpen) navigate('MyLFPoints');
      else showRewards(outcome);
    } else if (outcome.is === 'refused' && isPartner(partner)) {
      const { detail } = outcome.response.data ?? {};
      logScreen(partnerErrorScreen(partner, detail));
      navigate('ZIDErrorPage', partnerError(partner, detail));
      // In all other cases the code may still be valid, and the member can try again.
    } else yield* fail(outcome);
  }, JSON.stringify),

  /** Not `latest`, because several check-ins can be in flight, and each must show its result. */
  *verifyGPS({ payload: { campaignID, shownBy = campaignID, latitude, longitude } }, { call, put, select }) {
    const setStatus = (status: ActionButtonStatus) =>
      put(createAction('campaignDetail/updateActionBarState')({ campaignID: shownBy, data: { status } }));
    if (!(yield* call(networkAvailable))) {
      yield* setStatus(ACTION_BUTTON_STATUS.NORMAL);
      return;
    }
    yield* setStatus(ACTION_BUTTON_STATUS.LOADING);
    const fields = { check_in_latitude: latitude.toFixed(6), check_in_longitude: longitude.toFixed(6) };
    const outcome = yield* participate({ id: 'check-in', campaignID, fields });
    if (outcome.is !== 'done') {
      yield* fail(outcome, shownBy);
      return;
    }
    const { rewards, transaction_offline_event_type: type } = outcome.data;
    const { nextRewards, ...shown } = yield* select((state) => state.campaignDetail);
    const next = { rewards: rewards ?? null, transaction: { type } };
    const isCollecting = !!(shown.rewards || shown.transaction?.type || shown.firstRewards);
    yield* put(
      createAction('campaignDetail/updateState')(isCollecting ? { nextRewards: [...nextRewards, next] } : next),
    );
    yield* setStatus(ACTION_BUTTON_STATUS.TICK);
    yield* refreshAccounts();
  },

  participateCampaignFailed: latest(function* ({ payload }, { put }) {
    const { campaignID, response, isUnclear, type } = payload;
    if (isUnclear) yield* refreshAccounts();
    const refusal = isUnclear ? { toast: failureTexts.unclear } : readRefusal(response?.data?.detail);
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
    } else if (type !== 'GREEN_DINING') showCautionToast(refusal.toast);
    if (campaignID === undefined) return;
    const data = { status: ACTION_BUTTON_STATUS.NORMAL };
    yield* put(createAction('campaignDetail/updateActionBarState')({ campaignID, data }));
  }),

  /** Shows the next rewards from the queue after the member has collected the current ones. */
  *resetReward(_, { call, put, select }) {
    const [next, ...nextRewards] = yield* select((state) => state.campaignDetail.nextRewards);
    if (!next) return;
    yield* put(createAction('campaignDetail/updateState')({ nextRewards }));
    yield* call(delay, betweenPopupsMs);
    yield* put(createAction('campaignDetail/updateState')(next));
  },

  /**
   * Shows the ordinary rewards after the first-try ones. Not `latest`, because a second press would cancel the first
   * run, and the ordinary rewards would be lost.
   */
  *clearFirstTryRewards(_, { call, put, select }) {
    const first = yield* select((state) => state.campaignDetail.firstRewards);
    if (!first) return;
    yield* put(createAction('campaignDetail/updateState')({ firstRewards: null }));
    yield* call(delay, betweenPopupsMs);
    const { rewards, transaction } = first;
    yield* put(createAction('campaignDetail/updateState')({ rewards, transaction }));
  },
} satisfies Model<'campaignDetail'>['effects'];
