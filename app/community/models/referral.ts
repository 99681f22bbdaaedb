import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';
import type { LevelMissionRecord } from '@/missions/records/missions';

type ReferralState = {
  earnedPoints: number;
  joinedFriends: number;
  campaigns: CampaignCardData[];
  missions: LevelMissionRecord[];
  statusLoading: boolean;
  campaignLoading: boolean;
  missionLoading: boolean;
};

declare module '@/core/store' {
  interface RootState {
    referral: ReferralState;
  }
  interface Actions {
    'referral/getReferralStatus': undefined;
    'referral/getReferralCampaigns': undefined;
    'referral/getReferralMissions': undefined;
    'referral/clearState': undefined;
  }
}

const state: ReferralState = {
  earnedPoints: 0,
  joinedFriends: 0,
  campaigns: [],
  missions: [],
  statusLoading: false,
  campaignLoading: false,
  missionLoading: false,
};

export const referral = defineModel('referral', { state, reducers: { clearState: () => state } });
