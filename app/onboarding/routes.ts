import { clearSheet, fixedClearSheet, sheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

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
  RegisterPopup: { screen: unbuilt, options: clearSheet },
  TutorialFlowModal: { screen: unbuilt, options: clearSheet },
  TramexOnBoarding: { screen: () => require('@/onboarding/screens/OnBoarding').OnBoarding, options: sheet },
  TramexOnBoardingV3: { screen: () => require('@/onboarding/screens/OnBoardingV3').OnBoardingV3, options: sheet },
  SignUpCongrats: { screen: unbuilt, options: sheet },
  ChangeMascot: { screen: unbuilt },
  Profilling: { screen: unbuilt, options: clearSheet },
  ProfillingSuccessPopup: { screen: unbuilt, options: clearSheet },
  OpenProfilingPopup: { screen: unbuilt, options: fixedClearSheet },
  GettingStarted: { screen: unbuilt },
} satisfies RouteTable;
