import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Animation } from '@/kit/Animation';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** Stays until the code that opened it leaves it. */
export function LoadingPage() {
  return (
    <View style={styles.page}>
      <LoadingAnimation />
    </View>
  );
}

export function LoadingAnimation() {
  const { height } = useWindowDimensions();
  return <Animation source={require('@assets/animation/loadingPage.json')} style={[styles.animation, { height }]} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.thirdBackgroundColor },
  animation: { width: scaleSize(375), alignSelf: 'center' },
});
