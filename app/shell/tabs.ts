import type { TextKey } from '@/localisation/i18n';
import { unbuilt, type RouteEntry } from '@/shell/routeOptions';

type Tab = Pick<RouteEntry, 'screen'> & { label: TextKey };

/** From left to right. */
export const tabs = {
  TramexHomeContainer: { screen: unbuilt, label: 'home_home' },
  MapContainer: { screen: unbuilt, label: 'home_discover' },
  /** Never shown: its button opens the scanner over the tabs. */
  FakeScanner: { screen: unbuilt, label: 'home_bottom_earn' },
  OfferPage: { screen: unbuilt, label: 'home_rewards' },
  ProfileContainer: {
    screen: () => require('@/account/screens/ProfileContainer').ProfileContainer,
    label: 'home_profile',
  },
} satisfies Record<string, Tab>;

export type TabName = keyof typeof tabs;
