import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getReferralCampaigns, getReferralMissions, getReferralStatus } from '@/community/services';
import { isSuccess } from '@/core/outcomes';
import { createAction, defineModel, latest, operations } from '@/core/store';
import { parseMissions, type LevelMissionRecord } from '@/missions/records/missions';
import { reOrderMissions } from '@/missions/records/order';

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

const show = (fields: Partial<ReferralState>) => operations.put(createAction('referral/updateState')(fields));

/** What the page of the friend referral shows. A request that fails changes nothing. */
export const referral = defineModel('referral', {
  state,
  resetOn: 'users/logoutUser',
  reducers: { clearState: () => state },
  effects: {
    getReferralStatus: latest(function* (_, { call }) {
      yield* show({ statusLoading: true });
      const reply = yield* call(getReferralStatus);
      yield* show({ statusLoading: false });
      if (!isSuccess(reply)) return;
      yield* show({ earnedPoints: reply.data.earned_points, joinedFriends: reply.data.joined_friends });
    }),

    getReferralCampaigns: latest(function* (_, { call }) {
      yield* show({ campaignLoading: true });
      const reply = yield* call(getReferralCampaigns);
      yield* show({ campaignLoading: false });
      if (isSuccess(reply)) yield* show({ campaigns: assembleCampaign(reply.data) });
    }),

    getReferralMissions: latest(function* (_, { call, select }) {
      const { isLogin, userInfo } = yield* select(({ users }) => users);
      if (!isLogin) return;
      yield* show({ missionLoading: true });
      const reply = yield* call(getReferralMissions, userInfo.uid);
      yield* show({ missionLoading: false });
      if (isSuccess(reply)) yield* show({ missions: reOrderMissions(parseMissions(reply.data)) });
    }),
  },
});
