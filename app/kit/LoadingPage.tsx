import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Animation } from '@/kit/Animation';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** Shown until the app knows which page to open. Code that opens this route must close it with `closeLoadingPage`. */
export function LoadingPage() {
  return (
    <View style={styles.page}>
      <LoadingAnimation />
    </View>
  );
}

export function LoadingAnimation() {
  const { height } = useWindowDimensions();
  return (
    <View role="progressbar" style={[styles.animation, { height }]}>
      <Animation source={require('@assets/animation/loadingPage.json')} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/** Covers the content of a page until it is ready. */
export const LoadingCover = () => (
  <View style={styles.cover}>
    <ActivityIndicator size="large" color={theme.primaryIconColor} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.thirdBackgroundColor },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.pageBackgroundColor,
  },
  animation: { width: scaleSize(375), alignSelf: 'center' },
});
