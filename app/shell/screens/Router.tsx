import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { INITIAL_SCREEN } from '@/core/configuration';
import { navigationRef, setNavigator, type RouteName } from '@/core/navigation';
import { card } from '@/core/routeOptions';
import { readState, useStore } from '@/core/store';
import { InAppNotificationContext } from '@/kit/InAppNotificationContext';
import { ErrorBoundary } from '@/kit/Page';
import { appVersion } from '@/platform/device';
import { InappNotification } from '@/shell/components/InappNotification';
import { SplashScreen } from '@/shell/components/SplashScreen';
import { watchNavigation } from '@/shell/navigationChanges';
import { routeTable } from '@/shell/routeTable';
import { hasSplash, openScreens } from '@/shell/simulator';

const Stack = createStackNavigator();
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'white' } };
const routes = Object.entries(routeTable);

export const initRoute = (oldVersion: string | -1): RouteName => {
  if (INITIAL_SCREEN !== 'MainNavigator') return INITIAL_SCREEN as RouteName;
  return oldVersion === -1 ? 'TramexOnBoardingV3' : 'MainNavigator';
};

/** If one screen throws an error, the others still work. */
const withErrorBoundary = ({ children }: { children: ReactNode }) => <ErrorBoundary>{children}</ErrorBoundary>;

/** In a browser, the window's title stays the app's name on every screen. */
const keepTitle = { enabled: false };

const banner = <InappNotification />;

let onNavigationChange: ReturnType<typeof watchNavigation> | undefined;

/** The app's screens in one stack, under the splash screen and the in-app banner. */
export function Router() {
  const oldVersion = useStore((state) => state.settings.oldVersion);
  const [initialRoute] = useState(() => initRoute(readState().settings.oldVersion));
  // Kept outside the component, because the maintenance screen unmounts it and the last route must not be lost.
  onNavigationChange ??= watchNavigation(initialRoute);
  const isMainAnimated = INITIAL_SCREEN === 'IndexPage' || oldVersion !== appVersion;
  return (
    <View style={styles.root}>
      <InAppNotificationContext value={banner}>
        <NavigationContainer
          ref={setNavigator}
          theme={theme}
          documentTitle={keepTitle}
          initialState={openScreens}
          onStateChange={onNavigationChange}
          onReady={() => onNavigationChange?.(navigationRef.getRootState())}
        >
          <Stack.Navigator initialRouteName={initialRoute} screenOptions={card} screenLayout={withErrorBoundary}>
            {routes.map(([name, { screen, options, listeners, initialParams }]) => (
              <Stack.Screen
                key={name}
                name={name}
                getComponent={screen}
                options={name === 'MainNavigator' && !isMainAnimated ? { ...options, animation: 'none' } : options}
                listeners={listeners}
                initialParams={initialParams}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </InAppNotificationContext>
      {banner}
      {hasSplash && <SplashScreen />}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
