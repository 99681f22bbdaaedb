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
    /** The parameters say what opens after the sign-in. Without any, the page just closes. */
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
    /** `title` is the text itself, not a text key. */
    ProfileWebView: { link: string; title: string };
    /** `emailTitle` is the subject of the e-mail. With `deleteAccount`, contacting support signs the member out. */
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
