import type { ServerCampaign } from '@/campaigns/records/campaign';
import { getCampaign, type CampaignCardData } from '@/campaigns/records/card';
import { isSuccess } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import { delay } from '@/core/time';
import { getStepCampaignRecord, updateUserSteps } from '@/steps/services';

export type StepCampaignState = {
  // The member has been asked for access to the steps on this phone.
  iOSHealthRequested: boolean;
  androidHealthRequested: boolean;
  /** The phone allows access to its steps. */
  isAuthorized: boolean;
  /** `isAuthorized` has been checked since the app started. */
  authChecked: boolean;
  stepCampaign: Partial<CampaignCardData> | null;
};

/** The dates are ISO strings. */
type StepWindow = { steps: number; startDate: string; endDate: string };

declare module '@/core/store' {
  interface RootState {
    stepCampaignModel: StepCampaignState;
  }
  interface Actions {
    'stepCampaignModel/getStepCampaign': undefined;
    'stepCampaignModel/componseStepCampaign': { data: { campaign?: ServerCampaign | null } };
    'stepCampaignModel/updateSteps': StepWindow;
  }
  interface Prefetches {
    'stepCampaignModel/getStepCampaign': { campaign: ServerCampaign | null };
  }
}

const uploadPauseMs = 5000;
let uploadedAt = -Infinity;
/** The steps to upload after the pause. A newer count replaces them. */
let waitingUpload: (StepWindow & { uid?: string | null }) | undefined;

export const stepCampaignModel = defineModel('stepCampaignModel', {
  state: {
    iOSHealthRequested: false,
    androidHealthRequested: false,
    isAuthorized: false,
    authChecked: false,
    stepCampaign: null,
  },
  reducers: {
    componseStepCampaign: (state, { payload: { data } }) => ({ ...state, stepCampaign: getCampaign(data.campaign) }),
  },
  effects: {
    getStepCampaign: latest(function* ({ prefetch }, { call, put }) {
      let data = prefetch;
      if (!data) {
        const response = yield* call(getStepCampaignRecord);
        if (isSuccess(response)) data = response.data;
      }
      if (data) yield* put(createAction('stepCampaignModel/componseStepCampaign')({ data }));
    }),

    *updateSteps({ payload }, { call, put, select }) {
      const isWaiting = !!waitingUpload;
      waitingUpload = { ...payload, uid: yield* select((state) => state.users.userInfo.uid) };
      if (isWaiting) return;
      const pause = uploadedAt + uploadPauseMs - performance.now();
      if (pause > 0) yield* call(delay, pause);
      const { uid, steps, startDate: start_date, endDate: end_date } = waitingUpload;
      waitingUpload = undefined;
      const { userInfo, appInstallationID } = yield* select((state) => state.users);
      // The member may have signed out in the meantime.
      if (!uid || uid !== userInfo.uid) return;
      uploadedAt = performance.now();
      yield* call(updateUserSteps, uid, { app_installation: appInstallationID, step: steps, start_date, end_date });
      const latestUserInfo = yield* select((state) => state.users.userInfo);
      if (latestUserInfo.uid !== uid) return;
      const lastValidRecord = { start_date, end_date };
      yield* put(createAction('users/updateState')({ userInfo: { ...latestUserInfo, lastValidRecord } }));
      yield* put(createAction('users/fetchUserInfo')());
    },
  },
});
