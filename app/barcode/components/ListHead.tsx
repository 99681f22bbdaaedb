import { Image, Pressable, StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { BaseText } from '@/kit/BaseText';
import { ClickableText } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

export const barHeight = scaleSize(59);

type ListHeadProps = {
  /** The list holds a single product, which is new to the programme. */
  isNew: boolean;
  count: number;
  isOpen: boolean;
  /** The position of the sheet: 0 is a bar at the lower edge, 1 is full screen. */
  position: SharedValue<number>;
  onOpen: () => void;
  onReset: () => void;
};

/** The header of the scanned list. While the list is a bar, it shows the number of products. */
export function ListHead({ isNew, count, isOpen, position, onOpen, onReset }: ListHeadProps) {
  const t = useText();
  const barStyle = useAnimatedStyle(() => ({ opacity: interpolate(position.get(), [0, 0.1], [1, 0], 'clamp') }));
  const headStyle = useAnimatedStyle(() => ({ opacity: interpolate(position.get(), [0.1, 0.2], [0, 1], 'clamp') }));
  return (
    <View>
      <View style={styles.handle} />
      <Animated.View style={[styles.head, headStyle]}>
        <View style={styles.row}>
          <BaseText role="heading" style={styles.title}>
            {t(isNew ? 'barcode_recycle_new_barcode_product' : 'barcode_list')}
          </BaseText>
          <ClickableText
            clickable
            text={t('barcode_reset')}
            textStyle={styles.reset}
            hitSlop={theme.spacing[12]}
            onPress={onReset}
          />
        </View>
        <BaseText style={styles.text}>{t(isNew ? 'barcode_recycle_new_barcode_max' : 'barcode_list_max')}</BaseText>
      </Animated.View>
      {!isNew && !isOpen && (
        <Pressable accessibilityRole="button" onPress={onOpen} style={styles.barArea}>
          <Animated.View style={[styles.bar, barStyle]}>
            <BaseText style={styles.barText}>{t('barcode_list')}</BaseText>
            <BaseText style={styles.count}>{count}</BaseText>
            <Image source={require('@assets/images/arrow_up.png')} style={styles.arrow} />
          </Animated.View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: theme.spacing[8],
    alignSelf: 'center',
    width: scaleSize(46),
    height: scaleSize(4),
    borderRadius: scaleSize(2),
    backgroundColor: theme.separateColor,
  },
  head: { gap: theme.spacing[4], padding: theme.spacing[16], paddingTop: theme.spacing[24] },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...theme.H3, color: theme.primaryFontColor },
  reset: { ...theme.P2, color: theme.buttonWithoutBorderColor },
  text: { ...regular(12), lineHeight: scaleSize(16), color: theme.description },
  barArea: { position: 'absolute', top: 0, left: 0, right: 0 },
  bar: {
    height: barHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    paddingTop: theme.spacing[8],
    paddingHorizontal: theme.spacing[16],
  },
  barText: { ...theme.H4, color: theme.primaryFontColor },
  count: {
    minWidth: scaleSize(22),
    overflow: 'hidden',
    borderRadius: scaleSize(11),
    ...theme.S1,
    lineHeight: scaleSize(22),
    textAlign: 'center',
    color: theme.primaryButtonFontColor,
    backgroundColor: theme.primaryButtonColor,
  },
  arrow: { width: scaleSize(20), height: scaleSize(20), marginLeft: 'auto' },
});
