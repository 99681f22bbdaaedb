import type { ComponentType } from 'react';
import {
  PartOneStepFour,
  PartOneStepOne,
  PartOneStepThree,
  PartOneStepTwo,
} from '@/onboarding/components/PartOneSteps';
import {
  PartTwoStepFive,
  PartTwoStepFour,
  PartTwoStepOne,
  PartTwoStepThree,
  PartTwoStepTwo,
} from '@/onboarding/components/PartTwoSteps';
import type { StepPageProps } from '@/onboarding/components/StepParts';
import type { Answers, ServerProfile } from '@/onboarding/records/profile';

type Step = {
  Page: ComponentType<StepPageProps>;
  /** Whether the member can go on to the next question. */
  isAnswered: (answers: Answers) => boolean;
  /** The fields to save when the member goes on. */
  toSave: (answers: Answers) => Partial<Omit<ServerProfile, 'part2_complete'>>;
};

export const partOne: Step[] = [
  {
    Page: PartOneStepOne,
    isAnswered: ({ greenActions }) => !!greenActions,
    toSave: ({ greenActions }) => ({ green_actions: greenActions }),
  },
  {
    Page: PartOneStepTwo,
    isAnswered: ({ interestFeatures }) => !!interestFeatures,
    toSave: ({ interestFeatures }) => ({ interest_features: interestFeatures }),
  },
  {
    Page: PartOneStepThree,
    isAnswered: ({ whereHearLf, othersSpecify }) => !!(whereHearLf === 'OTHERS' ? othersSpecify : whereHearLf),
    toSave: ({ whereHearLf, othersSpecify }) => ({ where_hear_lf: whereHearLf, others_specify: othersSpecify }),
  },
  {
    Page: PartOneStepFour,
    isAnswered: ({ homeDistrict, workDistrict }) => Number(homeDistrict) > 0 && Number(workDistrict) > 0,
    toSave: ({ homeDistrict, workDistrict }) => ({
      home_district: homeDistrict,
      work_district: workDistrict,
      part1_popup: true,
      show_dot: false,
    }),
  },
];

export const partTwo: Step[] = [
  {
    Page: PartTwoStepOne,
    isAnswered: ({ rewardTypes }) => !!rewardTypes,
    toSave: ({ rewardTypes }) => ({ reward_types: rewardTypes }),
  },
  {
    Page: PartTwoStepTwo,
    isAnswered: ({ greenInfoTypes }) => !!greenInfoTypes,
    toSave: ({ greenInfoTypes }) => ({ green_info_types: greenInfoTypes }),
  },
  {
    Page: PartTwoStepThree,
    isAnswered: ({ totalMonthlySpending }) => !!totalMonthlySpending,
    toSave: ({ totalMonthlySpending }) => ({ total_monthly_spending: totalMonthlySpending }),
  },
  {
    Page: PartTwoStepFour,
    isAnswered: ({ vegetarianTypes }) => !!vegetarianTypes,
    toSave: ({ vegetarianTypes }) => ({ vegetarian_types: vegetarianTypes }),
  },
  {
    Page: PartTwoStepFive,
    isAnswered: ({ surveyParticipants }) => surveyParticipants !== null,
    toSave: ({ surveyParticipants }) => ({ survey_participants: surveyParticipants, show_dot: false }),
  },
];
