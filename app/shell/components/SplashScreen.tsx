import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import splash from '@assets/animation/splash.json';
import { Animation } from '@/kit/Animation';
import { isBrowser } from '@/platform/phone';

const splashMs = 3500;
const splashFadeMs = 300;

/** Covers the app while it starts; the first screen and its data load underneath. */
export function SplashScreen() {
  const [opacity] = useState(() => new Animated.Value(1));
  const [isOver, setIsOver] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => {
      Animated.timing(opacity, { toValue: 0, duration: splashFadeMs, useNativeDriver: !isBrowser }).start(() =>
        setIsOver(true),
      );
    }, splashMs);
    return () => clearTimeout(timer);
  }, [opacity]);

  if (isOver) return null;
  return (
    <Animated.View style={[styles.cover, { opacity }]} testID="splash">
      <Animation source={splash} resizeMode="cover" style={styles.window} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Does not use the window's height, because at start-up Android may report it without the navigation bar.
  cover: { ...StyleSheet.absoluteFill, zIndex: 10000, backgroundColor: '#FFFCF5' },
  window: { flex: 1 },
});
