import { Rows, Subtitle, Tiles, type StepPageProps } from '@/onboarding/components/StepParts';
import {
  partTwoStepFiveEnum,
  partTwoStepFourEnum,
  partTwoStepOneEnum,
  partTwoStepThreeEnum,
  partTwoStepTwoEnum,
} from '@/onboarding/records/options';

export function PartTwoStepOne(props: StepPageProps) {
  return (
    <>
      <Subtitle
        title="progressive.Which types of green rewards would you like to redeem in the future?"
        hasHelperText
      />
      <Tiles {...props} options={partTwoStepOneEnum} field="rewardTypes" allowsSeveralAnswers shape="tall" />
    </>
  );
}

export function PartTwoStepTwo(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.Which of the following types of green information would you like to learn more?" />
      <Rows {...props} options={partTwoStepTwoEnum} field="greenInfoTypes" />
    </>
  );
}

export function PartTwoStepThree(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.How much do you spend on average each month in HKD? (excluding Housing & Transportation)" />
      <Rows {...props} options={partTwoStepThreeEnum} field="totalMonthlySpending" />
    </>
  );
}

export function PartTwoStepFour(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.Which type of vegetarian are you?" />
      <Tiles {...props} options={partTwoStepFourEnum} field="vegetarianTypes" />
    </>
  );
}

export function PartTwoStepFive(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.improve user experience" />
      <Tiles {...props} options={partTwoStepFiveEnum} field="surveyParticipants" shape="wide" />
    </>
  );
}
