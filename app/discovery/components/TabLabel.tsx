import { Pressable, StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { tabRole } from '@/platform/tabRole';

/** A tab's name, with a line below it that marks the selected tab. */
export function TabLabel(props: { text: string; isSelected: boolean; onPress: () => void }) {
  const { text, isSelected, onPress } = props;
  return (
    <Pressable role={tabRole} aria-selected={isSelected} onPress={onPress} style={styles.tab}>
      <BaseText style={[styles.text, isSelected && styles.selectedText]}>{text}</BaseText>
      <View style={[styles.line, isSelected && styles.selectedLine]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { height: scaleSize(48), justifyContent: 'flex-end', paddingHorizontal: theme.spacing[16] },
  text: { ...semiBold(14), textAlign: 'center', color: theme.description },
  selectedText: { ...bold(14), color: theme.primaryFontColor },
  line: { height: scaleSize(4), marginTop: scaleSize(12), borderRadius: scaleSize(2) },
  selectedLine: { backgroundColor: theme.scannerButtonFontColor },
});
