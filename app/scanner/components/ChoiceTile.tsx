import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { MUSTARD_5, TEAL_5 } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import type { Choice } from '@/scanner/records/choices';

type ChoiceTileProps = {
  choice: Choice;
  /** Replaces the choice's own picture. */
  image?: number;
  isTextAbove?: boolean;
  hasBonus?: boolean;
  onPress: () => void;
};

/** A tile for one of the two ways to record recycled items: by photo or by barcode. */
export function ChoiceTile({ choice, image = choice.image, isTextAbove, hasBonus, onPress }: ChoiceTileProps) {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.tile, choice.type === 'BARCODE' && styles.barcode, isTextAbove && styles.textAbove]}
    >
      <Image source={image} resizeMode="contain" style={styles.picture} />
      <BaseText style={styles.name}>{t(choice.title)}</BaseText>
      {hasBonus && <BaseText style={styles.bonus}>{t('select_page_bonus_lf_points')}</BaseText>}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(6),
    paddingVertical: theme.spacing[12],
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(12),
    backgroundColor: MUSTARD_5,
  },
  barcode: { backgroundColor: TEAL_5 },
  textAbove: { flexDirection: 'column-reverse' },
  picture: { width: scaleSize(120), height: scaleSize(84) },
  name: { ...theme.P2, textAlign: 'center', color: theme.primaryFontColor },
  bonus: {
    position: 'absolute',
    top: -scaleSize(8),
    right: -scaleSize(4),
    overflow: 'hidden',
    paddingVertical: scaleSize(3),
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(4),
    ...theme.S1,
    fontSize: scaleSize(10),
    color: theme.tagFontColor,
    backgroundColor: theme.tagForYou,
  },
});
