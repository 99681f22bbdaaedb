import {
  CardStyleInterpolators,
  TransitionPresets,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { Animated } from 'react-native';
import type { RouteName } from '@/core/navigation';

export type RouteEntry = {
  /** Returns the screen. Called when the route first opens, so that the app's start loads only the first screen. */
  screen: () => ComponentType<any>;
  options?: StackNavigationOptions;
  listeners?: { transitionStart?: () => void };
  /** The parameters of a route that is opened without any. */
  initialParams?: object;
};
export type RouteTable = { [N in RouteName]?: RouteEntry };

// All phones use the transitions of iOS. In a browser, React Navigation only animates screens that set `animation`.

/**
 * Avoids a second render of each new screen. React Navigation sets the value `inverted` again after the first one, in
 * case the language runs from right to left. None of the app's languages does, so a constant replaces the value.
 */
const notInverted = new Animated.Value(1);
const leftToRight =
  (move: StackCardStyleInterpolator): StackCardStyleInterpolator =>
  (scene) =>
    move({ ...scene, inverted: notInverted });
const slideFromRight = leftToRight(CardStyleInterpolators.forHorizontalIOS);
const slideFromBottom = leftToRight(CardStyleInterpolators.forVerticalIOS);

/** The default of every route. It slides in from the right, and a swipe from the left edge goes back. */
export const card: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: true,
  animation: 'slide_from_right',
  // Limits the height to the window. In a browser, the screen would otherwise grow with its content, and not scroll.
  cardStyle: { flex: 1 },
  ...TransitionPresets.SlideFromRightIOS,
  cardStyleInterpolator: slideFromRight,
};

/** Slides up over the screen below, which stays rendered, and closes with a swipe down. */
export const sheet: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  cardStyle: { backgroundColor: 'white' },
  ...TransitionPresets.ModalSlideFromBottomIOS,
  cardStyleInterpolator: slideFromBottom,
};

const clear = { backgroundColor: 'transparent' };

/** A transparent `sheet`, for a route that draws its own panel or dialog over the screen below. */
export const transparentSheet: StackNavigationOptions = { ...sheet, cardStyle: { ...clear, overflow: 'visible' } };
/** A `transparentSheet` that only its own buttons can close. */
export const lockedTransparentSheet: StackNavigationOptions = { ...transparentSheet, gestureEnabled: false };
/**
 * A `transparentSheet` that dims the screen below, but only as slightly as `card` does: the route itself draws a darker
 * layer over it.
 */
export const dimmedSheet: StackNavigationOptions = {
  ...transparentSheet,
  cardOverlayEnabled: true,
  cardStyleInterpolator: (scene) => ({
    ...slideFromBottom(scene),
    overlayStyle: { opacity: scene.current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.07] }) },
  }),
};

/** A transparent `card`: the screen below stays visible. */
export const transparentCard: StackNavigationOptions = { presentation: 'transparentModal', cardStyle: clear };
