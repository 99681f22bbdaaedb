import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContext,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { dropSecondTap } from '@/platform/secondTap';

/**
 * All routes with the types of their parameters. Each feature adds its own by declaration merging, in its `routes.ts`.
 * So TypeScript checks the names and parameters in every call below.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Routes {}
export type RouteName = keyof Routes & string;

/** The props of a route's screen. */
export type ScreenProps<N extends RouteName> = { route: { name: N; params: Routes[N] } };

export type Args<P> = undefined extends P ? [params?: P] : [params: P];

/** Set when the root navigator has mounted. Until then, the functions in this file do nothing. */
export const navigationRef = createNavigationContainerRef<any>();

/**
 * The `ref` of the root navigator. When the system's font size changes, Android opens the app in a new window before it
 * closes the old one: the old navigator must not clear the reference to the new one.
 */
export const setNavigator = (navigator: NavigationContainerRef<any> | null) => {
  navigationRef.current = navigator;
  return () => {
    if (navigationRef.current === navigator) navigationRef.current = null;
  };
};

/** The home tab as a route, for a reset of the stack or in place of another screen. */
export const home = { name: 'MainNavigator', params: { screen: 'TramexHomeContainer' } } as const;

/** Dispatches the action and drops the second tap of a double tap, which was meant for the old screen. */
const go = (action: NavigationAction): void => {
  if (!navigationRef.isReady()) return;
  dropSecondTap();
  navigationRef.dispatch(action);
};

/**
 * Opens a screen, or goes back to it if it is already in the stack. A popup always opens on top, because going back to
 * it would close the screens above it.
 */
export const navigate = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void =>
  go(CommonActions.navigate(name, params as object, { pop: !name.endsWith('Popup') }));

const doubleTapMs = 500;
let pushed = { screen: '', at: -Infinity };

/** Opens a new screen on top, even if the stack already has one with this name. Two quick taps open only one. */
export const push = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void => {
  if (!navigationRef.isReady()) return;
  const screen = JSON.stringify([name, params]);
  const isSecondTap = pushed.screen === screen && Date.now() - pushed.at < doubleTapMs;
  if (isSecondTap && navigationRef.getCurrentRoute()?.name === name) return;
  pushed = { screen, at: Date.now() };
  go(StackActions.push(name, params as object));
};

/** Replaces the screen on top. */
export const navReplace = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void =>
  go(StackActions.replace(name, params as object));

export const navGoBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) go(CommonActions.goBack());
};

/** Closes all screens above the first one. */
export const backToTop = (): void => {
  const stack = navigationRef.isReady() && navigationRef.getRootState();
  if (stack && stack.index > 0) go(StackActions.popToTop());
};

/**
 * Returns a function that checks whether the component's screen is on top. A button that closes the screen calls it
 * first: otherwise two quick taps would also close the screen below.
 */
export const useFocusCheck = (): (() => boolean) => {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
};

const always = () => true;

/**
 * Whether the component's screen is on top. Re-renders the component when this changes. Always true for a component
 * outside of the navigator's screens.
 */
export const useIsScreenFocused = (): boolean => {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const removers = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, onChange));
      return () => removers.forEach((remove) => remove?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, navigation?.isFocused ?? always);
};

/** Whether the screen or tab with this name is on top. */
export const isRouteFocused = (name: RouteName | typeof home.params.screen): boolean =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name;

export const isHomeFocused = (): boolean => isRouteFocused(home.params.screen);

type OpenRoute<N extends RouteName> = { name: N; key: string; params: Routes[N] };

/** Finds the topmost screen with this name in the stack, even if other screens cover it. */
export const findRoute = <N extends RouteName>(name: N): OpenRoute<N> | undefined => {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  return routes.findLast((route) => route.name === name) as OpenRoute<N> | undefined;
};

/** Removes a screen from the stack, even if other screens cover it. Does nothing if it has already closed. */
export const removeRoute = (key: string | undefined): void => {
  const stack = navigationRef.isReady() && navigationRef.getRootState();
  if (!key || !stack || !stack.routes.some((route) => route.key === key)) return;
  navigationRef.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
};

/**
 * Closes `LoadingPage`, which shows while the app finds out which page a link leads to. Returns whether the member was
 * still waiting there. If not, do not open the page: they have moved on.
 */
export const closeLoadingPage = (): boolean => {
  const wasWaiting = isRouteFocused('LoadingPage');
  removeRoute(findRoute('LoadingPage')?.key);
  return wasWaiting;
};

type RouteEntry = { [N in RouteName]: { name: N; params?: Routes[N] } }[RouteName];

export const navigationReset = ({ index = 0, routes }: { index?: number; routes?: RouteEntry[] } = {}): void =>
  go(CommonActions.reset({ index, routes: routes ?? [home] } as PartialState<NavigationState>));

/** Goes back, or to the home tab if this is the only screen, for example because a link has started the app. */
export const goBack = (): void => {
  if (!navigationRef.isReady()) return;
  go(navigationRef.canGoBack() ? CommonActions.goBack() : StackActions.replace(home.name, home.params));
};
