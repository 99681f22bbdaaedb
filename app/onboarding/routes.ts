import { lockedTransparentSheet, sheet, transparentSheet, type RouteTable } from '@/core/routeOptions';
import { ChangeMascot } from '@/onboarding/screens/ChangeMascot';
import { GettingStarted } from '@/onboarding/screens/GettingStarted';
import { OnBoarding } from '@/onboarding/screens/OnBoarding';
import { OnBoardingV3 } from '@/onboarding/screens/OnBoardingV3';
import { OpenProfilingPopup } from '@/onboarding/screens/OpenProfilingPopup';
import { Profilling } from '@/onboarding/screens/Profilling';
import { ProfillingSuccessPopup } from '@/onboarding/screens/ProfillingSuccessPopup';
import { RegisterPopup } from '@/onboarding/screens/RegisterPopup';
import { SignUpCongrats } from '@/onboarding/screens/SignUpCongrats';
import { TutorialFlowModal } from '@/onboarding/screens/TutorialFlowModal';

declare module '@/core/navigation' {
  interface Routes {
    TramexOnBoarding: undefined;
    TramexOnBoardingV3: undefined;
    SignUpCongrats: undefined;
    RegisterPopup: undefined;
    TutorialFlowModal: undefined;
    ChangeMascot: undefined;
    GettingStarted: undefined;
    Profilling: { isPartTwo?: boolean; fromRegister?: boolean } | undefined;
    ProfillingSuccessPopup: { fromRegister?: boolean; leaveReview?: boolean; fromAppRating?: boolean } | undefined;
    OpenProfilingPopup: { isPartTwo?: boolean } | undefined;
  }
}

export const onboardingRoutes = {
  RegisterPopup: { screen: () => RegisterPopup, options: transparentSheet },
  TutorialFlowModal: { screen: () => TutorialFlowModal, options: transparentSheet },
  TramexOnBoarding: { screen: () => OnBoarding, options: sheet },
  TramexOnBoardingV3: { screen: () => OnBoardingV3, options: sheet },
  SignUpCongrats: { screen: () => SignUpCongrats, options: sheet },
  ChangeMascot: { screen: () => ChangeMascot },
  Profilling: { screen: () => Profilling, options: transparentSheet },
  ProfillingSuccessPopup: { screen: () => ProfillingSuccessPopup, options: transparentSheet },
  OpenProfilingPopup: { screen: () => OpenProfilingPopup, options: lockedTransparentSheet },
  GettingStarted: { screen: () => GettingStarted },
} satisfies RouteTable;
