import type { TextKey } from '@/localisation/i18n';
import { dimmedSheet, sheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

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
  AppSetting: { screen: unbuilt },
  AppLanguageSetting: { screen: unbuilt },
  DirectMarketing: { screen: unbuilt },
  ChangePassword: { screen: unbuilt },
  MyAccountListPage: { screen: unbuilt },
  UpdatePersonalDetails: { screen: unbuilt },
  AboutListPage: { screen: unbuilt },
  ProfileWebView: { screen: unbuilt },
  CustomerSupport: { screen: unbuilt, options: sheet },
  AppRatingPrompt: { screen: unbuilt, options: dimmedSheet },
} satisfies RouteTable;
