import type { StyleProp, ViewStyle } from 'react-native';
import { WEB_DOMAIN } from '@/core/configuration';
import { lockedTransparentSheet, sheet, transparentSheet, type RouteTable } from '@/core/routeOptions';
import { CustomPopupView } from '@/kit/CustomPopupView';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { CustomWebView } from '@/kit/CustomWebView';
import { LoadingPage } from '@/kit/LoadingPage';
import type { PopupContent } from '@/kit/Popup';
import { IndexPage } from '@/shell/screens/IndexPage';
import { MainNavigator } from '@/shell/screens/MainNavigator';
import { SplashAdPopup } from '@/shell/screens/SplashAdPopup';
import { StayInformedPopup } from '@/shell/screens/StayInformedPopup';
import type { TabName } from '@/shell/tabs';

declare module '@/core/navigation' {
  interface Routes {
    IndexPage: undefined;
    LoadingPage: undefined;
    MainNavigator: { screen?: TabName } | undefined;
    CustomWebView: { link?: string; headers?: Record<string, string> } | undefined;
    /** A button hides the popup and then runs its action. The action must also close this route. */
    CustomPopupView: PopupContent | undefined;
    /** The texts are already translated: they are not text keys. */
    CustomRewardPopup:
      | {
          title?: string;
          content?: string;
          point?: number | string | null;
          carbon?: number | string | null;
          coupon?: number | string | null;
          firstButtonText?: string;
          /** Without it, the button goes back. */
          firstButtonAction?: () => void;
          isLevelUp?: boolean;
          fromLevelMission?: boolean;
          fromGroupMission?: boolean;
          animation?: object;
          animationStyle?: StyleProp<ViewStyle>;
        }
      | undefined;
    /** `type` is the feature that the member has just used. `afterAction` runs after a button has closed the popup. */
    StayInformedPopup: { type: 'recycling' | 'rides' | 'steps'; afterAction?: () => void };
    SplashAdPopup: undefined;
  }
}

export const shellRoutes = {
  IndexPage: { screen: () => IndexPage },
  LoadingPage: {
    screen: () => LoadingPage,
    options: { gestureEnabled: false },
  },
  MainNavigator: { screen: () => MainNavigator },
  CustomWebView: {
    screen: () => CustomWebView,
    options: sheet,
    initialParams: { link: WEB_DOMAIN },
  },
  CustomPopupView: {
    screen: () => CustomPopupView,
    options: transparentSheet,
  },
  CustomRewardPopup: {
    screen: () => CustomRewardPopup,
    options: transparentSheet,
  },
  StayInformedPopup: {
    screen: () => StayInformedPopup,
    options: transparentSheet,
  },
  SplashAdPopup: { screen: () => SplashAdPopup, options: lockedTransparentSheet },
} satisfies RouteTable;
