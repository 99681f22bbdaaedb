import { StyleSheet, View } from 'react-native';
import { tagsOf, type DiscountTag, type DoubleTag } from '@/campaigns/records/card';
import { BaseText } from '@/kit/BaseText';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';

type TagDisplayProps = {
  doubleTagConfig?: Partial<DoubleTag> | null;
  discountTagConfig?: DiscountTag | null;
  smallSize?: boolean;
};

/** The tags over the top left corner of a card's picture. The discount tag is shown only if there are no others. */
export function TagDisplay({ doubleTagConfig, discountTagConfig, smallSize = false }: TagDisplayProps) {
  const pair = tagsOf(doubleTagConfig);
  const tags = pair.length ? pair : tagsOf(null, discountTagConfig);
  if (!tags.length) return null;
  return (
    <View pointerEvents="none" style={styles.corner}>
      {tags.map(({ text, background, color }) => (
        <View key={text} style={[styles.tag, smallSize && styles.smallTag, { backgroundColor: background }]}>
          <BaseText style={[styles.tagText, smallSize && styles.smallTagText, { color }]}>{text}</BaseText>
        </View>
      ))}
    </View>
  );
}

/** The remaining days, in a badge that overlaps the top right corner of the card. */
export function LeftDaysDisplay({ leftDays }: { leftDays?: string | null }) {
  if (!leftDays) return null;
  return (
    <View pointerEvents="none" style={styles.leftDays}>
      <BaseText style={styles.leftDaysText}>{leftDays}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: scaleSize(8), left: 0, alignItems: 'flex-start', gap: scaleSize(4) },
  tag: {
    paddingVertical: scaleSize(4),
    paddingLeft: scaleSize(8),
    paddingRight: scaleSize(12),
    borderTopRightRadius: scaleSize(15),
    borderBottomRightRadius: scaleSize(15),
  },
  smallTag: { paddingVertical: scaleSize(3), paddingLeft: scaleSize(6), paddingRight: scaleSize(10) },
  tagText: { ...bold(14) },
  smallTagText: { fontSize: scaleFontSize(12) },

  leftDays: {
    position: 'absolute',
    top: scaleSize(-8),
    right: scaleSize(8),
    paddingVertical: scaleSize(3),
    paddingHorizontal: scaleSize(8),
    borderRadius: scaleSize(4),
    backgroundColor: theme.tagRemaining,
    boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.2)',
  },
  leftDaysText: { ...semiBold(12), color: theme.tagFontColor },
});
