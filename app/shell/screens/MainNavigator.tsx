import { createBottomTabNavigator, type BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import discover from '@assets/images/homeBottomBar/discover.png';
import discoverH from '@assets/images/homeBottomBar/discoverH.png';
import home from '@assets/images/homeBottomBar/home.png';
import homeH from '@assets/images/homeBottomBar/homeH.png';
import profile from '@assets/images/homeBottomBar/profile.png';
import profileH from '@assets/images/homeBottomBar/profileH.png';
import rewards from '@assets/images/homeBottomBar/rewards.png';
import rewardsH from '@assets/images/homeBottomBar/rewardsH.png';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { getTabBarPadding, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { ErrorBoundary } from '@/kit/Page';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';
import { BottomBarItemV2, BottomTabScanButtonV2 } from '@/shell/components/TabBarItems';
import { tabs, type TabName } from '@/shell/tabs';

const Tab = createBottomTabNavigator();
const names = Object.keys(tabs) as TabName[];

const pictures = {
  TramexHomeContainer: { focusedImage: homeH, unFocusedImage: home },
  MapContainer: { focusedImage: discoverH, unFocusedImage: discover },
  FakeScanner: {},
  OfferPage: { focusedImage: rewardsH, unFocusedImage: rewards },
  ProfileContainer: { focusedImage: profileH, unFocusedImage: profile },
};

const TabButton = ({
  children,
  onPress,
  'aria-label': label,
  'aria-selected': selected,
  style,
}: BottomTabBarButtonProps) => (
  <Pressable
    onPress={onPress}
    role={tabRole}
    aria-label={label}
    aria-selected={selected}
    style={[style, styles.button]}
  >
    {children}
  </Pressable>
);

const openScanner = () => navigate('Scanner');
const ScanButton = ({ children, 'aria-label': label, style }: BottomTabBarButtonProps) => (
  <Pressable
    onPress={openScanner}
    role={tabRole}
    aria-selected={false}
    aria-label={label}
    hitSlop={{ top: scaleSize(42), bottom: scaleSize(8), left: scaleSize(12), right: scaleSize(12) }}
    style={[style, styles.button]}
  >
    {children}
  </Pressable>
);

function ProfileItem({ focused }: { focused: boolean }) {
  const hasNews = useStore((state) => state.progressive.showDot);
  return (
    <View>
      <BottomBarItemV2 text="home_profile" focused={focused} {...pictures.ProfileContainer} />
      {hasNews && <View style={styles.dot} testID="profile-dot" />}
    </View>
  );
}

const iconOf = (name: TabName) =>
  function TabIcon({ focused }: { focused: boolean }) {
    if (name === 'FakeScanner') return <BottomTabScanButtonV2 />;
    if (name === 'ProfileContainer') return <ProfileItem focused={focused} />;
    return <BottomBarItemV2 text={tabs[name].label} focused={focused} {...pictures[name]} />;
  };
const icons = Object.fromEntries(names.map((name) => [name, iconOf(name)]));

/** If one tab throws an error, the tab bar and the other tabs still work. */
const withErrorBoundary = ({ children }: { children: ReactNode }) => <ErrorBoundary hasBar>{children}</ErrorBoundary>;

/** The five tabs. The tab bar is hidden while another screen or a popup covers them. */
export function MainNavigator() {
  const t = useText();
  const inset = getTabBarPadding(useSafeAreaInsets());
  const height = theme.bottomBarHeight + inset;
  const isOnTop = useAreTabsOnTop();
  return (
    <Tab.Navigator
      screenLayout={withErrorBoundary}
      screenOptions={{
        headerShown: false,
        title: '',
        tabBarShowLabel: false,
        tabBarStyle: isOnTop ? { height, paddingBottom: inset, ...styles.bar } : styles.hidden,
        // Keep the height of the hidden bar free. Otherwise the tab grows, and loses its scroll position.
        sceneStyle: !isOnTop && { paddingBottom: height, backgroundColor: theme.bottomBarColor },
        tabBarIconStyle: styles.icon,
      }}
    >
      {names.map((name) => (
        <Tab.Screen
          key={name}
          name={name}
          getComponent={tabs[name].screen}
          options={{
            tabBarIcon: icons[name],
            tabBarAccessibilityLabel: t(tabs[name].label),
            tabBarButton: name === 'FakeScanner' ? ScanButton : TabButton,
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

/** Whether the tabs are the top route of the root stack. */
const useAreTabsOnTop = (): boolean =>
  useNavigationState((state) => state.routes[state.index].name === 'MainNavigator');

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    borderTopWidth: 1,
    borderTopColor: 'rgba(218,218,218, 0.25)',
    backgroundColor: theme.bottomBarColor,
    overflow: 'visible',
  },
  hidden: { display: 'none', height: 0, paddingBottom: 0, borderTopWidth: 0 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  icon: { width: scaleSize(70), height: '100%', overflow: 'visible' },
  dot: {
    position: 'absolute',
    top: -scaleSize(3),
    right: scaleSize(17),
    width: scaleSize(6),
    height: scaleSize(6),
    borderRadius: scaleSize(3),
    backgroundColor: 'red',
  },
});
