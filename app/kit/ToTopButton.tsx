import { Animated, Image, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scaleSize } from '@/kit/look/sizes';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type ToTopButtonProps = {
  /** How far the page has been scrolled. */
  scrolled: Animated.Value;
  label: TextKey;
  /** The distance from the bottom of the screen. The bottom inset is the minimum. */
  bottom: number;
  onPress: () => void;
};

/** Appears as soon as the page has been scrolled. */
export function ToTopButton({ scrolled, label, bottom, onPress }: ToTopButtonProps) {
  const t = useText();
  const interpolate = (hidden: number, shown: number) =>
    scrolled.interpolate({ inputRange: [0, 0.1], outputRange: [hidden, shown], extrapolate: 'clamp' });
  const inset = useSafeAreaInsets().bottom;
  const shown = { opacity: interpolate(0, 1), transform: [{ translateY: interpolate(scaleSize(100), 0) }] };
  return (
    <Animated.View style={[styles.place, { bottom: Math.max(bottom, inset) }, shown]}>
      <Pressable role="button" aria-label={t(label)} onPress={onPress}>
        <Image source={require('@assets/images/scrollToTop.png')} style={styles.picture} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: scaleSize(2) },
  picture: { width: scaleSize(60), height: scaleSize(60) },
});
