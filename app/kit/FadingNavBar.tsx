import type { ComponentProps } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MainNavBar } from '@/kit/Headers';
import { theme } from '@/kit/look/theme';
import { isBrowser } from '@/platform/phone';

type FadingNavBarProps = ComponentProps<typeof MainNavBar> & {
  /** How far the page has been scrolled. */
  scrolled: Animated.Value;
  /** The scroll position from which on the background is fully opaque. */
  solidFrom: number;
  color: string;
  isSolid?: boolean;
};

/** A header over the top of a page. Its background fades in while the picture behind it scrolls away. */
export function FadingNavBar({ scrolled, solidFrom, color, isSolid = false, ...bar }: FadingNavBarProps) {
  const { top } = useSafeAreaInsets();
  const fading = scrolled.interpolate({ inputRange: [0, solidFrom], outputRange: [0, 1], extrapolate: 'clamp' });
  const background = { height: top + theme.navBarHeight, backgroundColor: color, opacity: isSolid ? 1 : fading };
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <Animated.View pointerEvents="none" style={[styles.place, background]} />
      <MainNavBar {...bar} barExtra={styles.clear} />
    </View>
  );
}

type ScrollBehindBarProps = ComponentProps<typeof Animated.ScrollView> & { scrolled: Animated.Value };

/** The scrolling page behind a `FadingNavBar`. It writes its scroll position to `scrolled`. */
export const ScrollBehindBar = ({ scrolled, ...rest }: ScrollBehindBarProps) => (
  <Animated.ScrollView
    bounces={false}
    overScrollMode="never"
    showsVerticalScrollIndicator={false}
    scrollEventThrottle={16}
    onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], { useNativeDriver: !isBrowser })}
    {...rest}
  />
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, right: 0 },
  clear: { backgroundColor: 'transparent' },
});
