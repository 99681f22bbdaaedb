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

/** Each room adds its routes with the type of their parameters; a wrong name or parameter is a type error. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Routes {}
export type RouteName = keyof Routes & string;

/** What the navigator hands to a route's screen. */
export type ScreenProps<N extends RouteName> = { route: { name: N; params: Routes[N] } };

export type Args<P> = undefined extends P ? [params?: P] : [params: P];

/** Empty until the root navigator has mounted; until then every function here does nothing. */
export const navigationRef = createNavigationContainerRef<any>();

/** When the size of its letters has changed, Android opens the app in a new window before the old one has gone. */
export const holdNavigator = (navigator: NavigationContainerRef<any> | null) => {
  navigationRef.current = navigator;
  return () => {
    if (navigationRef.current === navigator) navigationRef.current = null;
  };
};

/** The home tab, for what resets or replaces the stack. */
export const home = { name: 'MainNavigator', params: { screen: 'TramexHomeContainer' } } as const;

/** A second tap was meant for the screen before. */
const go = (action: NavigationAction): void => {
  if (!navigationRef.isReady()) return;
  dropSecondTap();
  navigationRef.dispatch(action);
};

/**
 * Goes to the route, back to it when the stack holds it already. A popup comes above what is open: the way back to one
 * further down would close the pages over it.
 */
export const navigate = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void =>
  go(CommonActions.navigate(name, params as object, { pop: !name.endsWith('Popup') }));

const doubleTapMs = 500;
let pushed = { screen: '', at: -Infinity };

/** A new screen on top, whatever the stack holds. Two quick taps open it once. */
export const push = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void => {
  if (!navigationRef.isReady()) return;
  const screen = JSON.stringify([name, params]);
  const isSecondTap = pushed.screen === screen && Date.now() - pushed.at < doubleTapMs;
  if (isSecondTap && navigationRef.getCurrentRoute()?.name === name) return;
  pushed = { screen, at: Date.now() };
  go(StackActions.push(name, params as object));
};

export const navReplace = <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): void =>
  go(StackActions.replace(name, params as object));

export const navGoBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) go(CommonActions.goBack());
};

export const backToTop = (): void => {
  const stack = navigationRef.isReady() && navigationRef.getRootState();
  if (stack && stack.index > 0) go(StackActions.popToTop());
};

/** Asks whether the screen that draws this is on top: two quick taps leave it once, and not the one below it too. */
export const useTopCheck = (): (() => boolean) => {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
};

const always = () => true;

/** Whether the screen that draws this is on top; what stands in no screen always is. */
export const useIsOnTop = (): boolean => {
  const navigation = useContext(NavigationContext);
  const follow = useCallback(
    (tell: () => void) => {
      const stops = (['focus', 'blur'] as const).map((change) => navigation?.addListener(change, tell));
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(follow, navigation?.isFocused ?? always);
};

/** Whether that screen, or tab, is the one on top. */
export const isShown = (name: RouteName | typeof home.params.screen): boolean =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name;

export const isHomeShown = (): boolean => isShown(home.params.screen);

type OpenRoute = { name: string; key: string };

/** The newest screen of that name in the stack, wherever it lies. */
export const findRoute = (name: RouteName): OpenRoute | undefined => {
  const routes: OpenRoute[] = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  return routes.findLast((route) => route.name === name);
};

/** Takes one screen off the stack, also from under others. A screen that has gone stays gone. */
export const leaveRoute = (key: string | undefined): void => {
  const stack = navigationRef.isReady() && navigationRef.getRootState();
  if (!key || !stack || !stack.routes.some((route) => route.key === key)) return;
  navigationRef.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
};

/**
 * Takes the waiting page away, once it is known which page a link leads to. Says whether the member has waited there:
 * whoever has gone on stays where they are.
 */
export const endWaiting = (): boolean => {
  const hasWaited = isShown('LoadingPage');
  leaveRoute(findRoute('LoadingPage')?.key);
  return hasWaited;
};

type RouteEntry = { [N in RouteName]: { name: N; params?: Routes[N] } }[RouteName];

export const navigationReset = ({ index = 0, routes }: { index?: number; routes?: RouteEntry[] } = {}): void =>
  go(CommonActions.reset({ index, routes: routes ?? [home] } as PartialState<NavigationState>));

/** Back, or home when there is nothing to go back to: never an empty screen. */
export const goBack = (): void => {
  if (!navigationRef.isReady()) return;
  go(navigationRef.canGoBack() ? CommonActions.goBack() : StackActions.replace(home.name, home.params));
};
