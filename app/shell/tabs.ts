import { ProfileContainer } from '@/account/screens/ProfileContainer';
import type { RouteEntry } from '@/core/routeOptions';
import { MapContainer } from '@/discovery/screens/MapContainer';
import { HomeContainerV3 } from '@/home/screens/HomeContainerV3';
import type { TextKey } from '@/localisation/i18n';
import { OfferContainer } from '@/rewards/screens/OfferContainer';

type Tab = Pick<RouteEntry, 'screen'> & { label: TextKey };

export type TabName = 'TramexHomeContainer' | 'MapContainer' | 'FakeScanner' | 'OfferPage' | 'ProfileContainer';

const NoScreen = () => null;

/** From left to right. */
export const tabs: Record<TabName, Tab> = {
  TramexHomeContainer: { screen: () => HomeContainerV3, label: 'home_home' },
  MapContainer: { screen: () => MapContainer, label: 'home_discover' },
  /** Has no screen: its button opens the scanner. */
  FakeScanner: { screen: () => NoScreen, label: 'home_bottom_earn' },
  OfferPage: { screen: () => OfferContainer, label: 'home_rewards' },
  ProfileContainer: {
    screen: () => ProfileContainer,
    label: 'home_profile',
  },
};
