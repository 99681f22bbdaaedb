import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { TEAL } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type MarkedTitleProps = {
  text?: string | null;
  /** The mark's colour. Null draws no mark. */
  markColor?: string | null;
  style?: StyleProp<ViewStyle>;
  /** Replaces `theme.H3`. */
  textStyle?: StyleProp<TextStyle>;
  /** Shown after the title, in the same row. */
  children?: ReactNode;
};

/** A section's title with a short coloured bar, the mark, in front of it. */
export function MarkedTitle({ text, markColor = TEAL, style, textStyle = theme.H3, children }: MarkedTitleProps) {
  return (
    <View style={[styles.row, style]}>
      {markColor && <View style={[styles.mark, { backgroundColor: markColor }]} />}
      <BaseText role="heading" style={[styles.title, textStyle]}>
        {text}
      </BaseText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  mark: { width: scaleSize(4), height: scaleSize(20), borderRadius: scaleSize(2) },
  title: { flexShrink: 1, color: theme.primaryFontColor },
});
