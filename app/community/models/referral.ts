import { assembleCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { getReferralCampaigns, getReferralMissions, getReferralStatus } from '@/community/services';
import { memberId } from '@/core/people';
import type { ApiResponse } from '@/core/requests';
import { isSuccess, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';
import { HABITUAL, parseMissions, type LevelMissionRecord } from '@/missions/records/missions';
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

const show = (fields: Partial<ReferralState>) => sagaEffects.put(createAction('referral/updateState')(fields));

/** Loads data into the state. A failed request changes nothing. */
const load = <T>(
  flag: 'statusLoading' | 'campaignLoading' | 'missionLoading',
  request: () => Promise<ApiResponse<T>>,
  read: (data: T) => Partial<ReferralState>,
): SagaGenerator<void> =>
  withLoadingFlag(
    (isLoading) => show({ [flag]: isLoading }),
    function* () {
      const response = yield* sagaEffects.call(request);
      if (isSuccess(response)) yield* show(read(response.data));
    },
  );

/** The data of the friend referral page. */
export const referral = defineModel('referral', {
  state,
  resetOn: 'users/logoutUser',
  reducers: { clearState: () => state },
  effects: {
    getReferralStatus: latest(() =>
      load('statusLoading', getReferralStatus, ({ earned_points, joined_friends }) => ({
        earnedPoints: earned_points,
        joinedFriends: Number(joined_friends ?? 0),
      })),
    ),

    getReferralCampaigns: latest(() =>
      load('campaignLoading', getReferralCampaigns, (campaigns) => ({ campaigns: assembleCampaign(campaigns) })),
    ),

    getReferralMissions: latest(function* () {
      const uid = yield* memberId();
      if (!uid) return;
      yield* load(
        'missionLoading',
        () => getReferralMissions(uid),
        (missions) => ({ missions: reOrderMissions(parseMissions<LevelMissionRecord>(missions, HABITUAL)) }),
      );
    }),
  },
});
