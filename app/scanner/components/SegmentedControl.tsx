import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { BaseText } from '@/kit/BaseText';
import { SHADOW_COLOR, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';

type SegmentedControlProps<T> = {
  options: readonly { type: T; title: TextKey }[];
  selectedOption: T;
  /** Also called for the option that is already selected. */
  onSelectOption: (option: { type: T; title: TextKey }) => void;
};

/** A row of options with a highlight that slides to the selected one. */
export function SegmentedControl<T>({ options, selectedOption, onSelectOption }: SegmentedControlProps<T>) {
  const t = useText();
  const width = (useWindowDimensions().width - scaleSize(90)) / options.length;
  const selectedIndex = options.findIndex(({ type }) => type === selectedOption);
  /** The index at which the highlight is. A fraction while it slides. */
  const position = useSharedValue(0);
  useEffect(() => {
    if (selectedIndex >= 0) position.set(withTiming(selectedIndex));
  }, [selectedIndex, position]);
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() * width }] }));
  return (
    <View role="tablist" style={styles.row}>
      <Animated.View style={[styles.mark, { width }, slideStyle]} />
      {options.map((option, index) => (
        <TouchableOpacity
          key={option.title}
          accessibilityRole={tabRole}
          aria-selected={index === selectedIndex}
          aria-label={t(option.title)}
          activeOpacity={0.8}
          hitSlop={{ top: theme.spacing[8], bottom: theme.spacing[8] }}
          onPress={() => onSelectOption(option)}
          style={[styles.option, { width }]}
        >
          <Label text={t(option.title)} isSelected={index === selectedIndex} index={index} position={position} />
        </TouchableOpacity>
      ))}
    </View>
  );
}

type LabelProps = { text: string; isSelected: boolean; index: number; position: SharedValue<number> };

/** Fades to the highlighted colour while the highlight slides under it. */
function Label({ text, isSelected, index, position }: LabelProps) {
  const coveredStyle = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(position.get() - index)) }));
  const weight = isSelected && styles.selected;
  return (
    <View>
      <BaseText numberOfLines={1} style={[styles.label, weight]}>
        {text}
      </BaseText>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, coveredStyle]}>
        <BaseText numberOfLines={1} style={[styles.label, weight, styles.coveredLabel]}>
          {text}
        </BaseText>
      </Animated.View>
    </View>
  );
}

const radius = scaleSize(100);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: radius, backgroundColor: WHITE },
  mark: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: radius,
    backgroundColor: theme.primaryButtonColor,
    boxShadow: `0px 1px 4px ${SHADOW_COLOR}`,
  },
  option: { alignItems: 'center', paddingVertical: theme.spacing[8] },
  label: { ...regular(14), lineHeight: scaleSize(18), color: theme.description },
  selected: { fontFamily: theme.fontSemiBold },
  coveredLabel: { color: theme.scannerButtonFontColor },
});
