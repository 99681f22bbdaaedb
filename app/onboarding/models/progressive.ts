import { defineModel } from '@/core/store';

type ProgressiveState = {
  // Points that a member has earned before a part is offered.
  partOneLifetimePoints: number | null;
  partTwoLifetimePoints: number | null;
  /** An invitation is due, and for which part. */
  showOpenProfilingPopup: boolean;
  isPartTwo: boolean;
  showDot: boolean | null;
  /** The first question without an answer. */
  shouldScrollToIndex: number | null;
  greenActions: string | null;
  interestFeatures: string | null;
  whereHearLf: string | null;
  othersSpecify: string | null;
  homeDistrict: number | null;
  workDistrict: number | null;
  partOneComplete: boolean | null;
  partOnePopup: boolean | null;
  rewardTypes: string | null;
  greenInfoTypes: string | null;
  totalMonthlySpending: string | null;
  vegetarianTypes: string | null;
  surveyParticipants: boolean | null;
  partTwoComplete: boolean | null;
  partTwoPopup: boolean | null;
};

/** Answers and flags to save, as the server names them. */
type Answers = {
  green_actions?: string;
  interest_features?: string;
  where_hear_lf?: string;
  others_specify?: string | null;
  home_district?: number;
  work_district?: number;
  part1_popup?: boolean | null;
  reward_types?: string;
  green_info_types?: string;
  total_monthly_spending?: string;
  vegetarian_types?: string;
  survey_participants?: boolean;
  part2_popup?: boolean | null;
  show_dot?: boolean | null;
};

declare module '@/core/store' {
  interface RootState {
    /** The questions about the member, in two parts. */
    progressive: ProgressiveState;
  }
  interface Actions {
    'progressive/startUp': undefined;
    /** Without answers it reads them. `fromProfiling` also finds where the questions go on. */
    'progressive/updateProgressiveData': (Answers & { fromProfiling?: boolean }) | undefined;
    'progressive/getLifetimePointsData': undefined;
    'progressive/clearState': undefined;
  }
}

const state: ProgressiveState = {
  partOneLifetimePoints: null,
  partTwoLifetimePoints: null,
  showOpenProfilingPopup: false,
  isPartTwo: false,
  showDot: null,
  shouldScrollToIndex: null,
  greenActions: null,
  interestFeatures: null,
  whereHearLf: null,
  othersSpecify: null,
  homeDistrict: null,
  workDistrict: null,
  partOneComplete: null,
  partOnePopup: null,
  rewardTypes: null,
  greenInfoTypes: null,
  totalMonthlySpending: null,
  vegetarianTypes: null,
  surveyParticipants: null,
  partTwoComplete: null,
  partTwoPopup: null,
};

export const progressive = defineModel('progressive', { state, reducers: { clearState: () => state } });
