import type { CampaignCardData } from '@/campaigns/records/card';
import { defineModel } from '@/core/store';
import { isAndroid } from '@/platform/phone';

type StepCampaignState = {
  // The member has been asked on this phone.
  iOSHealthRequested: boolean;
  androidHealthRequested: boolean;
  /** Android asks for it apart; other phones need none. */
  androidRecognition: boolean;
  isAuthorized: boolean;
  /** The permission has been looked at again in this run. */
  authChecked: boolean;
  stepCampaign: Partial<CampaignCardData> | null;
};

declare module '@/core/store' {
  interface RootState {
    stepCampaignModel: StepCampaignState;
  }
  interface Actions {
    'stepCampaignModel/getStepCampaign': undefined;
    'stepCampaignModel/componseStepCampaign': { data: { campaign?: object } };
    /** The window's ends are ISO texts. */
    'stepCampaignModel/updateSteps': { steps: number; startDate: string; endDate: string };
  }
}

export const stepCampaignModel = defineModel('stepCampaignModel', {
  state: {
    iOSHealthRequested: false,
    androidHealthRequested: false,
    androidRecognition: !isAndroid,
    isAuthorized: false,
    authChecked: false,
    stepCampaign: null,
  },
});
