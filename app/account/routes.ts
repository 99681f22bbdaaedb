import { AboutListPage } from '@/account/screens/AboutListPage';
import { AppLanguageSetting } from '@/account/screens/AppLanguageSetting';
import { AppRatingPrompt } from '@/account/screens/AppRatingPrompt';
import { AppSetting } from '@/account/screens/AppSetting';
import { ChangePassword } from '@/account/screens/ChangePassword';
import { CustomerSupport } from '@/account/screens/CustomerSupport';
import { DirectMarketing } from '@/account/screens/DirectMarketing';
import { LoginContainer } from '@/account/screens/LoginContainer';
import { MyAccountListPage } from '@/account/screens/MyAccountListPage';
import { ProfileWebView } from '@/account/screens/ProfileWebView';
import { UpdatePersonalDetails } from '@/account/screens/UpdatePersonalDetails';
import { dimmedSheet, sheet, type RouteTable } from '@/core/routeOptions';
import type { TextKey } from '@/localisation/i18n';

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
  Login: { screen: () => LoginContainer, options: sheet },
  AppSetting: { screen: () => AppSetting },
  AppLanguageSetting: { screen: () => AppLanguageSetting },
  DirectMarketing: { screen: () => DirectMarketing },
  ChangePassword: { screen: () => ChangePassword },
  MyAccountListPage: { screen: () => MyAccountListPage },
  UpdatePersonalDetails: { screen: () => UpdatePersonalDetails },
  AboutListPage: { screen: () => AboutListPage },
  ProfileWebView: { screen: () => ProfileWebView },
  CustomerSupport: { screen: () => CustomerSupport, options: sheet },
  AppRatingPrompt: { screen: () => AppRatingPrompt, options: dimmedSheet },
} satisfies RouteTable;
