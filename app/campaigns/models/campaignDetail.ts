import type { AFCConfig } from '@/account/records';
import { participationEffects } from '@/campaigns/models/campaignDetailParticipation';
import {
  getBuyCouponData,
  isRidesCampaign,
  parseActionBarData,
  type ActionBarData,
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
import { isSuccess, networkAvailable } from '@/core/outcomes';
import { answerAfter } from '@/core/paging';
import { readRecord } from '@/core/records';
import { createAction, defineModel, latest, operations, type Step } from '@/core/store';
import { deviceId } from '@/platform/device';

type Id = number | string;

type CampaignDetailEntry = {
  /** What the detail screen shows. */
  data?: CampaignDetailData;
  /** The server's last answer, shown again without a connection. */
  apiResult?: ServerCampaign;
  isLoading?: boolean;
  actionBar?: ActionBarData;
  buyCouponData?: BuyCouponData;
  /** There is nothing to show: no answer now, and none from an earlier visit. */
  hasError?: boolean;
};

export type CampaignDetailState = {
  /** By id, apart from the other fields: a link may name any text as an id. */
  campaigns: Record<string, CampaignDetailEntry | undefined>;
  // What the last participation brought, until the member has collected it.
  rewards: Rewards | null;
  transaction: Transaction | null;
  firstRewards: FirstRewards | null;
  showNotificationPrompt: boolean | null;
  // Asked for by a link before there was a token; the start asks again.
  verifyQrCode: QrCodePayload | null;
  getZIDRewardInfo: QrCodePayload | null;
  // Where the photo was taken, and the campaign that rewards it.
  storeId: number | null;
  campaign: { id: number; totalLimit: number } | null;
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
    'campaignDetail/campaignTakingPhoto': { storeId?: number; campaignId?: number };
    'campaignDetail/errorStore': undefined;
    'campaignDetail/participateCampaignTakingPhoto': {
      subcategories: { value: number; itemCount: number }[];
      storeId?: number | null;
      campaignId?: number;
      /** The uploaded photo's address, and the one on the phone. */
      image?: string | null;
      imagePayload?: string;
      type?: string;
      afterAction?: () => void;
      errorAction?: (detail: string | undefined, payload: unknown) => void;
    };
    'campaignDetail/resetReward': undefined;
    'campaignDetail/resetShowNotification': undefined;
  }
}

type LogAction = (typeof CAMPAIGN_LOG_ACTIONS)[keyof typeof CAMPAIGN_LOG_ACTIONS];

/** So long the loading animation can be seen. */
const loadingMinimumMs = 1000;

/** By campaign: the latest request for it. */
const newestVisit = new Map<string, object>();

const viewEvents: Record<CampaignType, string> = {
  GENERAL_MESSAGE_CAMPAIGN: 'view_general_message_campaign_detail',
  COUPON_CAMPAIGN: 'view_coupon_campaign_detail',
  EARNING_CAMPAIGN: 'view_earning_campaign_detail',
};

const update = (campaignID: Id, data: CampaignDetailEntry): Step<void> =>
  operations.put(createAction('campaignDetail/updateCampaignDetail')({ campaignID, data }));

/** What the screen shows of a campaign. Each time counts as a view of its kind. */
const view = (campaignID: Id, campaign: ServerCampaign, rides: AFCConfig, lastUpdateTime?: string) => {
  const actionBar = parseActionBarData(campaign, rides);
  const data = parseCampaignDetail(campaign, { rides, actionBar, lastUpdateTime });
  const event = viewEvents[campaign.type];
  if (event) logEvent(event, { id: campaignID });
  return { data, actionBar, isLoading: false };
};

/** The campaign with the number of those who take part in the rides: the server counts them apart. */
function* withRiders(campaign: ServerCampaign): Step<ServerCampaign> {
  const reply = yield* operations.call(getAFCParticipatedPeople);
  if (!isSuccess(reply)) return campaign;
  return { ...campaign, number_of_people_participate: reply.data?.afc_participated_people ?? 0 };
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
    showNotificationPrompt: null,
    verifyQrCode: null,
    getZIDRewardInfo: null,
    storeId: null,
    campaign: null,
  },
  resetOn: 'users/logoutUser',
  reducers: {
    updateCampaignDetail: (state, { payload: { campaignID, data } }) => withEntry(state, campaignID, data),
    updateActionBarState: (state, { payload: { campaignID, data } }) =>
      withEntry(state, campaignID, { actionBar: { ...state.campaigns[campaignID]?.actionBar, ...data } }),
    resetReward: (state) => ({ ...state, rewards: null, transaction: null, firstRewards: null }),
    resetShowNotification: (state) => ({ ...state, showNotificationPrompt: null }),
  },
  effects: {
    // Several campaigns may load at once, one above the other; of one campaign the newest answer counts.
    *getCampaignDetail({ payload: { campaignID } }, { call, select }) {
      const visit = {};
      newestVisit.set(String(campaignID), visit);
      const { campaignDetail: held, users } = yield* select((state) => state);
      const entry = held.campaigns[campaignID];
      if (entry) yield* update(campaignID, { isLoading: true, hasError: false });

      const isOnline = yield* call(networkAvailable, !!entry?.apiResult);
      const reply = isOnline
        ? yield* call(() => answerAfter(loadingMinimumMs, () => getCampaignDetail(campaignID)))
        : undefined;
      if (newestVisit.get(String(campaignID)) !== visit) return;
      const apiResult = reply?.status === 200 ? reply.data : undefined;
      const isRides = !!apiResult && isRidesCampaign(apiResult, users.AFCConfig);
      const fresh = readRecord(isRides ? yield* withRiders(apiResult) : apiResult, (campaign) => ({
        ...view(campaignID, campaign, users.AFCConfig),
        buyCouponData: getBuyCouponData(campaign),
      }));
      if (fresh) yield* update(campaignID, { ...fresh, apiResult, hasError: false });
      else if (entry?.apiResult) {
        const { lastUpdateTime } = entry.data?.coupon ?? {};
        yield* update(campaignID, view(campaignID, entry.apiResult, users.AFCConfig, lastUpdateTime));
      } else yield* update(campaignID, { isLoading: false, hasError: true });
      logEvent('view_campaign_detail', { id: campaignID });
    },

    triggerCampaignLog: latest(function* ({ payload: { campaignID, logAction } }, { call, select }) {
      if (!campaignID || !logAction) return;
      const { userInfo, appInstallationID } = yield* select((state) => state.users);
      const device_identity = yield* call(deviceId);
      yield* call(triggerCampaignLog, campaignID, {
        action: logAction,
        sso_uid: userInfo.uid,
        app_installation: appInstallationID,
        device_identity,
      });
    }),

    ...participationEffects,
  },
});
