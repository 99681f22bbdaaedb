import type { TextKey } from '@/localisation/i18n';
import { dimmedSheet, sheet, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    /** Each parameter says where a member goes on after signing in; with none the page just closes. */
    Login:
      | {
          goToMissionList?: boolean;
          goToCommunity?: boolean;
          communityId?: number | string;
          goToReferralPage?: boolean;
          backToHome?: boolean;
          fromBrisel?: boolean;
        }
      | undefined;
    AppSetting: undefined;
    AppLanguageSetting: undefined;
    DirectMarketing: undefined;
    ChangePassword: undefined;
    MyAccountListPage: undefined;
    UpdatePersonalDetails: undefined;
    AboutListPage: undefined;
    /** The title is shown as it is. */
    ProfileWebView: { link: string; title: string };
    /** `emailTitle` is the subject of the e-mail; `deleteAccount` also signs the member out on the way. */
    CustomerSupport: { customerSupportReminder?: TextKey; emailTitle?: string; deleteAccount?: boolean } | undefined;
    AppRatingPrompt: undefined;
  }
}

export const accountRoutes = {
  Login: { screen: () => require('@/account/screens/LoginContainer').LoginContainer, options: sheet },
  AppSetting: { screen: () => require('@/account/screens/AppSetting').AppSetting },
  AppLanguageSetting: { screen: () => require('@/account/screens/AppLanguageSetting').AppLanguageSetting },
  DirectMarketing: { screen: () => require('@/account/screens/DirectMarketing').DirectMarketing },
  ChangePassword: { screen: () => require('@/account/screens/ChangePassword').ChangePassword },
  MyAccountListPage: { screen: () => require('@/account/screens/MyAccountListPage').MyAccountListPage },
  UpdatePersonalDetails: { screen: () => require('@/account/screens/UpdatePersonalDetails').UpdatePersonalDetails },
  AboutListPage: { screen: () => require('@/account/screens/AboutListPage').AboutListPage },
  ProfileWebView: { screen: () => require('@/account/screens/ProfileWebView').ProfileWebView },
  CustomerSupport: { screen: () => require('@/account/screens/CustomerSupport').CustomerSupport, options: sheet },
  AppRatingPrompt: { screen: () => require('@/account/screens/AppRatingPrompt').AppRatingPrompt, options: dimmedSheet },
} satisfies RouteTable;
