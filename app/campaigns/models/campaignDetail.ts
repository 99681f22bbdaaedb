import type { ActionBarData, BuyCouponData } from '@/campaigns/records/actionBar';
import type { ServerCampaign } from '@/campaigns/records/campaign';
import type { CampaignDetailData } from '@/campaigns/records/detail';
import type { FirstRewards, QrCodePayload, Rewards, Transaction } from '@/campaigns/records/participation';
import type { Routes } from '@/core/navigation';
import type { ApiResponse } from '@/core/requests';
import { defineModel } from '@/core/store';

type CampaignDetailEntry = {
  /** What the detail screen shows. */
  data?: CampaignDetailData;
  /** The server's last answer, shown again without a connection. */
  apiResult?: ServerCampaign;
  isLoading?: boolean;
  actionBar?: ActionBarData;
  buyCouponData?: BuyCouponData;
  hasError?: boolean;
};

type CampaignDetailState = {
  /** By id, apart from the other fields: a link may name any text as an id. */
  campaigns: Record<string, CampaignDetailEntry | undefined>;
  rewards: Rewards | null;
  transaction: Transaction | null;
  firstRewards: FirstRewards | null;
  showNotificationPrompt: boolean | null;
  /** Asked for by a link before there was a token; the start asks again. */
  verifyQrCode: QrCodePayload | null;
  getZIDRewardInfo: QrCodePayload | null;
  /** Where the photo was taken, and the campaign that rewards it. */
  storeId: number | null;
  campaign: { id: number; totalLimit: number } | null;
};

declare module '@/core/store' {
  interface RootState {
    campaignDetail: CampaignDetailState;
  }
  interface Actions {
    'campaignDetail/getCampaignDetail': { campaignID: number | string };
    'campaignDetail/updateCampaignDetail': { campaignID: number | string; data: CampaignDetailEntry };
    'campaignDetail/updateActionBarState': { campaignID: number | string; data?: ActionBarData };
    'campaignDetail/triggerCampaignLog': { campaignID: number | string; logAction: 'view' | 'leave' };
    'campaignDetail/getZIDRewardInfo': QrCodePayload;
    'campaignDetail/verifyQrCode': QrCodePayload;
    'campaignDetail/continueCampaignParticipation': QrCodePayload & { longitude: number; latitude: number };
    'campaignDetail/verifyZID': Routes['ZIDContainer'] & { afterAction?: () => void };
    'campaignDetail/verifyGPS': { campaignID: number | string; latitude: number; longitude: number };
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
    'campaignDetail/participateCampaignFailed': {
      campaignID?: number | string;
      response?: ApiResponse;
      error?: unknown;
      /** A receipt shows its own prompt in place of the toast. */
      type?: string;
    };
    'campaignDetail/clearFirstTryRewards': undefined;
    'campaignDetail/resetReward': undefined;
    'campaignDetail/resetShowNotification': undefined;
  }
}

export const campaignDetail = defineModel({
  namespace: 'campaignDetail',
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
  reducers: {
    resetReward: (state) => ({ ...state, rewards: null, transaction: null, firstRewards: null }),
    resetShowNotification: (state) => ({ ...state, showNotificationPrompt: null }),
  },
});
