import type { StyleProp, ViewStyle } from 'react-native';
import type { PopupContent } from '@/components/base/Popup';
import { WEB_DOMAIN } from '@/core/configuration';
import type { TabName } from '@/shell/tabs';
import { clearSheet, fixedClearSheet, sheet, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    IndexPage: undefined;
    LoadingPage: undefined;
    MainNavigator: { screen?: TabName } | undefined;
    CustomWebView: { link?: string; headers?: Record<string, string> } | undefined;
    /** A button's action runs when the popup has hidden; it also leaves the route. */
    CustomPopupView: PopupContent | undefined;
    /** Its texts are shown as they are. */
    CustomRewardPopup:
      | {
          title?: string;
          content?: string;
          point?: number | string | null;
          carbon?: number | string | null;
          coupon?: number | string | null;
          firstButtonText?: string;
          /** Goes back when there is none. */
          firstButtonAction?: () => void;
          isLevelUp?: boolean;
          fromLevelMission?: boolean;
          fromGroupMission?: boolean;
          animation?: object;
          animationStyle?: StyleProp<ViewStyle>;
        }
      | undefined;
    /** `type` is the success that led here; `afterAction` runs once a button has closed the prompt. */
    StayInformedPopup: { type: 'recycling' | 'rides' | 'steps'; afterAction?: () => void };
    SplashAdPopup: undefined;
  }
}

export const shellRoutes = {
  IndexPage: { screen: () => require('@/shell/screens/IndexPage').IndexPage },
  LoadingPage: {
    screen: () => require('@/components/base/LoadingPage').LoadingPage,
    options: { gestureEnabled: false },
  },
  MainNavigator: { screen: () => require('@/shell/screens/MainNavigator').MainNavigator },
  CustomWebView: {
    screen: () => require('@/components/base/CustomWebView').CustomWebView,
    options: sheet,
    initialParams: { link: WEB_DOMAIN },
  },
  CustomPopupView: {
    screen: () => require('@/components/base/CustomPopupView').CustomPopupView,
    options: clearSheet,
  },
  CustomRewardPopup: {
    screen: () => require('@/components/base/CustomRewardPopup').CustomRewardPopup,
    options: clearSheet,
  },
  StayInformedPopup: {
    screen: () => require('@/shell/screens/StayInformedPopup').StayInformedPopup,
    options: clearSheet,
  },
  SplashAdPopup: { screen: () => require('@/shell/screens/SplashAdPopup').SplashAdPopup, options: fixedClearSheet },
} satisfies RouteTable;
