import type { ServerCampaign } from '@/campaigns/records/campaign';
import { APIHelper, path } from '@/core/requests';

type StepRecord = { app_installation: number | null; step: number; start_date: string; end_date: string };

export const getStepCampaignRecord = () =>
  APIHelper.get<{ campaign: ServerCampaign | null }>({ link: '/campaigns/active_tracking' });
export const updateUserSteps = (uid: string, input: StepRecord) =>
  APIHelper.post({ link: path`/customers/${uid}/steps`, input });
