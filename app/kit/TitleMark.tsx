import { StyleSheet, View } from 'react-native';
import { TEAL } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';

/** The bright bar before a section's title. */
export function TitleMark() {
  return <View style={styles.mark} />;
}

const styles = StyleSheet.create({
  mark: { width: scaleSize(4), height: scaleSize(20), borderRadius: scaleSize(2), backgroundColor: TEAL },
});
