import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BaseText } from '@/components/base/BaseText';
import { FONT_BOLD } from '@/components/base/fonts';
import { scaleFontSize, scaleSize } from '@/components/base/sizes';
import { goBack, navigationRef } from '@/core/navigation';

type Props = { route: { name: string; params?: object } };

/** Stands where a screen is still to come: names the route and what it was given. */
export function UnbuiltScreen({ route: { name, params } }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingTop: top + scaleSize(20) }]}>
      {navigationRef.isReady() && navigationRef.canGoBack() && (
        <Pressable onPress={goBack} accessibilityRole="button">
          <BaseText style={styles.text}>Back</BaseText>
        </Pressable>
      )}
      <BaseText style={styles.name}>{name}</BaseText>
      {params && <BaseText style={styles.text}>{JSON.stringify(params, nameCallbacks, 2)}</BaseText>}
    </ScrollView>
  );
}

const nameCallbacks = (_key: string, value: unknown) => (typeof value === 'function' ? 'callback' : value);

const styles = StyleSheet.create({
  page: { backgroundColor: 'white' },
  content: { padding: scaleSize(20), gap: scaleSize(20) },
  name: { fontFamily: FONT_BOLD, fontSize: scaleFontSize(24) },
  text: { fontSize: scaleFontSize(14) },
});
