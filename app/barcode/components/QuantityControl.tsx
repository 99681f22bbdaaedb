import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';

type QuantityControlProps = {
  /** Never less than 1. */
  quantity: number;
  canAdd: boolean;
  onChange: (quantity: number) => void;
  isLarge?: boolean;
};

export function QuantityControl({ quantity, canAdd, onChange, isLarge = false }: QuantityControlProps) {
  const step = (by: 1 | -1, isAllowed: boolean) => (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={by > 0 ? '+' : '−'}
      activeOpacity={0.6}
      disabled={!isAllowed}
      hitSlop={theme.spacing[8]}
      onPress={() => onChange(quantity + by)}
      style={[styles.step, isLarge && styles.largeStep, !isAllowed && styles.disabled]}
    >
      <Image
        source={by > 0 ? require('@assets/images/barcode/plus.png') : require('@assets/images/barcode/minus.png')}
        style={isLarge ? styles.largeIcon : styles.icon}
      />
    </TouchableOpacity>
  );
  return (
    <View style={[styles.row, isLarge && styles.largeRow]}>
      {step(-1, quantity > 1)}
      <BaseText style={[styles.quantity, isLarge && styles.largeQuantity]}>{quantity}</BaseText>
      {step(1, canAdd)}
    </View>
  );
}

const disc = (size: number) => ({ width: scaleSize(size), height: scaleSize(size), borderRadius: scaleSize(size) });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  largeRow: { gap: theme.spacing[24] },
  step: { ...disc(28), alignItems: 'center', justifyContent: 'center', backgroundColor: theme.iconBackground },
  largeStep: disc(48),
  disabled: { opacity: 0.35 },
  icon: { width: scaleSize(16), height: scaleSize(16) },
  largeIcon: { width: scaleSize(24), height: scaleSize(24) },
  quantity: { ...theme.P1, minWidth: scaleSize(24), textAlign: 'center', color: theme.primaryFontColor },
  largeQuantity: { ...bold(40), lineHeight: scaleSize(48), minWidth: scaleSize(64) },
});
