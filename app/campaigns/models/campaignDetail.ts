import { participationEffects } from '@/campaigns/models/campaignDetailParticipation';
import { photoEffects } from '@/campaigns/models/campaignDetailPhoto';
import {
  getBuyCouponData,
  ACTION_BUTTON_STATUS,
  parseActionBarData,
  type ActionBarData,
  type AFCConfig,
  type BuyCouponData,
} from '@/campaigns/records/actionBar';
import type { CampaignType, ServerCampaign } from '@/campaigns/records/campaign';
import { parseCampaignDetail, type CampaignDetailData } from '@/campaigns/records/detail';
import type { FirstRewards, QrCodePayload, Rewards, Transaction } from '@/campaigns/records/participation';
import {
  CAMPAIGN_LOG_ACTIONS,
  getAFCParticipatedPeople,
  getCampaignDetail,
  triggerCampaignLog,
} from '@/campaigns/services';
import { logEvent } from '@/core/analytics';
import { withMinimumDuration } from '@/core/paging';
import { readRecord } from '@/core/records';
import { isSuccess, networkAvailable, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type RootState, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import { deviceId } from '@/platform/device';

type Id = number | string;

type CampaignDetailEntry = {
  /** The data of the detail screen. */
  data?: CampaignDetailData;
  /** The server's last response. It is shown again if there is no connection. */
  apiResult?: ServerCampaign;
  isLoading?: boolean;
  actionBar?: ActionBarData;
  buyCouponData?: BuyCouponData;
  /** The request has failed, and there is no data from an earlier visit. */
  hasError?: boolean;
  /** The server no longer has the campaign. */
  isGone?: boolean;
};

export type CampaignDetailState = {
  /** Campaigns by id. They are not mixed with the other fields, because a link can contain any text as an id. */
  campaigns: Record<string, CampaignDetailEntry | undefined>;
  // The rewards of the last participation, until the member has collected them.
  rewards: Rewards | null;
  transaction: Transaction | null;
  firstRewards: FirstRewards | null;
  /** The rewards of further check-ins. They are shown after the member has collected the current ones. */
  nextRewards: { rewards: Rewards | null; transaction: Transaction }[];
  showNotificationPrompt: boolean | null;
  // A code that was opened before the tokens were loaded. The start of the app then continues with it.
  verifyQrCode: QrCodePayload | null;
  getZIDRewardInfo: QrCodePayload | null;
  // The store where the photo was taken, and the campaign that rewards it.
  storeId: number | null;
  campaign: { id?: number; totalLimit: number } | null;
};

declare module '@/core/store' {
  interface RootState {
    campaignDetail: CampaignDetailState;
  }
  interface Actions {
    'campaignDetail/getCampaignDetail': { campaignID: Id };
    'campaignDetail/updateCampaignDetail': { campaignID: Id; data: CampaignDetailEntry };
    'campaignDetail/updateActionBarState': { campaignID: Id; data?: ActionBarData };
    'campaignDetail/triggerCampaignLog': { campaignID?: Id | null; logAction?: LogAction };
    'campaignDetail/resetReward': undefined;
    'campaignDetail/resetShowNotification': undefined;
  }
}

type LogAction = (typeof CAMPAIGN_LOG_ACTIONS)[keyof typeof CAMPAIGN_LOG_ACTIONS];

/** The loading animation is shown for at least this time. */
const loadingMinimumMs = 1000;
const longestWaitMs = 3000;

const viewEvents: Record<CampaignType, string> = {
  GENERAL_MESSAGE_CAMPAIGN: 'view_general_message_campaign_detail',
  COUPON_CAMPAIGN: 'view_coupon_campaign_detail',
  EARNING_CAMPAIGN: 'view_earning_campaign_detail',
};

const update = (campaignID: Id, data: CampaignDetailEntry): SagaGenerator<void> =>
  sagaEffects.put(createAction('campaignDetail/updateCampaignDetail')({ campaignID, data }));

/** Creates the screen's data, and logs a view for the campaign's type. */
const view = (campaignID: Id, campaign: ServerCampaign, rides: AFCConfig, lastUpdateTime?: string) => {
  const actionBar = parseActionBarData(campaign, rides);
  const data = parseCampaignDetail(campaign, { rides, actionBar, lastUpdateTime });
  const event = viewEvents[campaign.type];
  if (event) logEvent(event, { id: campaignID });
  return { data, actionBar };
};

/** If this is the railway rides campaign, gets its number of participants, which has its own endpoint. */
function* getRidesParticipants(campaignID: Id): SagaGenerator<Partial<ServerCampaign>> {
  const ridesCampaign = (state: RootState) => state.users.AFCConfig.AFCCampaignID;
  // On the first run, the id of the railway rides campaign is not known yet.
  if (!(yield* sagaEffects.select(ridesCampaign))) {
    // Stop waiting after a while, because all other campaigns can be shown without it.
    yield* sagaEffects.until(delay(longestWaitMs), sagaEffects.put.resolve(createAction('users/fetchAFCConfig')()));
  }
  if (String(yield* sagaEffects.select(ridesCampaign)) !== String(campaignID)) return {};
  const response = yield* sagaEffects.call(getAFCParticipatedPeople);
  return isSuccess(response) ? { number_of_people_participate: response.data?.afc_participated_people ?? 0 } : {};
}

const withEntry = (state: CampaignDetailState, id: Id, data: CampaignDetailEntry): CampaignDetailState => ({
  ...state,
  campaigns: { ...state.campaigns, [id]: { ...state.campaigns[id], ...data } },
});

export const campaignDetail = defineModel('campaignDetail', {
  state: {
    campaigns: {},
    rewards: null,
    transaction: null,
    firstRewards: null,
    nextRewards: [],
    showNotificationPrompt: null,
    verifyQrCode: null,
    getZIDRewardInfo: null,
    storeId: null,
    campaign: null,
  },
  resetOn: 'users/logoutUser',
  reducers: {
    updateCampaignDetail: (state, { payload: { campaignID, data } }) => {
      // Reloading the campaign must not reset the button while a check-in is in progress.
      const { status } = state.campaigns[campaignID]?.actionBar ?? {};
      const isCheckingIn = data.actionBar && status === ACTION_BUTTON_STATUS.LOADING;
      const entry = isCheckingIn ? { ...data, actionBar: { ...data.actionBar, status } } : data;
      return withEntry(state, campaignID, entry);
    },
    updateActionBarState: (state, { payload: { campaignID, data } }) =>
      withEntry(state, campaignID, { actionBar: { ...state.campaigns[campaignID]?.actionBar, ...data } }),
    resetReward: (state) => ({ ...state, rewards: null, transaction: null, firstRewards: null }),
    resetShowNotification: (state) => ({ ...state, showNotificationPrompt: null }),
  },
  effects: {
    // Several campaigns can be open on top of each other and load at the same time. Only a new request for the same
    // campaign cancels the previous one.
    getCampaignDetail: latest(
      function* ({ payload: { campaignID } }, { all, call, select }) {
        const entry = yield* select((state) => state.campaignDetail.campaigns[campaignID]);
        const show = function* (status: RequestStatus): SagaGenerator<void> {
          // A campaign that is opened for the first time has no entry until its response has arrived.
          if (status === 'loading' && !entry) return;
          yield* update(campaignID, { isLoading: status === 'loading', hasError: status === 'failed' });
        };
        yield* trackRequest(show, function* () {
          const isOnline = yield* call(networkAvailable, !!entry?.apiResult);
          const [response, riders] = isOnline
            ? yield* all([
                call(() => withMinimumDuration(loadingMinimumMs, () => getCampaignDetail(campaignID))),
                getRidesParticipants(campaignID),
              ])
            : [];
          const rides = yield* select((state) => state.users.AFCConfig);
          const apiResult = response?.status === 200 ? response.data : undefined;
          const fresh = readRecord(apiResult, (campaign) => ({
            ...view(campaignID, { ...campaign, ...riders }, rides),
            buyCouponData: getBuyCouponData(campaign),
          }));
          if (fresh) yield* update(campaignID, { ...fresh, apiResult });
          else if (entry?.apiResult) {
            const { lastUpdateTime } = entry.data?.coupon ?? {};
            yield* update(campaignID, view(campaignID, entry.apiResult, rides, lastUpdateTime));
          } else yield* update(campaignID, { isGone: response?.status === 404 });
          return !!(fresh ?? entry?.apiResult);
        });
        logEvent('view_campaign_detail', { id: campaignID });
      },
      ({ campaignID }) => String(campaignID),
    ),

    // Not `latest`: when one campaign opens another, "leave" and "view" are sent at the same time.
    *triggerCampaignLog({ payload: { campaignID, logAction } }, { call, select }) {
      if (!campaignID || !logAction) return;
      const { userInfo, appInstallationID } = yield* select((state) => state.users);
      const device_identity = yield* call(deviceId);
      yield* call(triggerCampaignLog, campaignID, {
        action: logAction,
        sso_uid: userInfo.uid,
        app_installation: appInstallationID,
        device_identity,
      });
    },

    ...participationEffects,
    ...photoEffects,
  },
});
