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
  /** Asked when the route is first opened, so that a start reads no screen but its own. */
  screen: () => ComponentType<any>;
  options?: StackNavigationOptions;
  listeners?: { transitionStart?: () => void };
  /** For openers that give no parameters. */
  initialParams?: object;
};
export type RouteTable = { [N in RouteName]?: RouteEntry };

// Both movements are those of an iPhone, on every phone. A browser moves only the cards whose animation is named.

/**
 * The library sets each new card's writing direction once more before it shows, and would draw the card twice for that.
 * All our languages run from left to right.
 */
const notInverted = new Animated.Value(1);
const leftToRight =
  (move: StackCardStyleInterpolator): StackCardStyleInterpolator =>
  (scene) =>
    move({ ...scene, inverted: notInverted });
const slideFromRight = leftToRight(CardStyleInterpolators.forHorizontalIOS);
const slideFromBottom = leftToRight(CardStyleInterpolators.forVerticalIOS);

/** Every route that says nothing else: slides in from the right, and a swipe from the left edge goes back. */
export const card: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: true,
  animation: 'slide_from_right',
  // As high as the screen: a browser's card would otherwise grow with its content, and no list would scroll.
  cardStyle: { flex: 1 },
  ...TransitionPresets.SlideFromRightIOS,
  cardStyleInterpolator: slideFromRight,
};

/** Slides up over the screens beneath, which stay drawn, and closes on a swipe down. */
export const sheet: StackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  cardStyle: { backgroundColor: 'white' },
  ...TransitionPresets.ModalSlideFromBottomIOS,
  cardStyleInterpolator: slideFromBottom,
};

const clear = { backgroundColor: 'transparent' };

/** The route draws its own panel or dialog, which may reach outside the card, and the screen beneath shows through. */
export const clearSheet: StackNavigationOptions = { ...sheet, cardStyle: { ...clear, overflow: 'visible' } };
/** Only its own buttons close it. */
export const fixedClearSheet: StackNavigationOptions = { ...clearSheet, gestureEnabled: false };
/** Also dims the screen beneath, as lightly as a card that slides over it: the route draws a veil of its own. */
export const dimmedSheet: StackNavigationOptions = {
  ...clearSheet,
  cardOverlayEnabled: true,
  cardStyleInterpolator: (scene) => ({
    ...slideFromBottom(scene),
    overlayStyle: { opacity: scene.current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.07] }) },
  }),
};

/** A card through which the screen beneath shows. */
export const clearCard: StackNavigationOptions = { presentation: 'transparentModal', cardStyle: clear };
