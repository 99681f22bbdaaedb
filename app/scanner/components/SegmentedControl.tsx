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
  const chosen = options.findIndex(({ type }) => type === selectedOption);
  const place = useSharedValue(0);
  useEffect(() => {
    if (chosen >= 0) place.set(withTiming(chosen));
  }, [chosen, place]);
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() * width }] }));
  return (
    <View role="tablist" style={styles.row}>
      <Animated.View style={[styles.mark, { width }, slideStyle]} />
      {options.map((option, index) => (
        <TouchableOpacity
          key={option.title}
          accessibilityRole={tabRole}
          aria-selected={index === chosen}
          aria-label={t(option.title)}
          activeOpacity={0.8}
          hitSlop={{ top: theme.spacing[8], bottom: theme.spacing[8] }}
          onPress={() => onSelectOption(option)}
          style={[styles.option, { width }]}
        >
          <Label text={t(option.title)} isChosen={index === chosen} index={index} place={place} />
        </TouchableOpacity>
      ))}
    </View>
  );
}

type LabelProps = { text: string; isChosen: boolean; index: number; place: SharedValue<number> };

/** Fades to the highlighted colour while the highlight slides under it. */
function Label({ text, isChosen, index, place }: LabelProps) {
  const covered = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(place.get() - index)) }));
  const weight = isChosen && styles.chosen;
  return (
    <View>
      <BaseText numberOfLines={1} style={[styles.label, weight]}>
        {text}
      </BaseText>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, covered]}>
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
  chosen: { fontFamily: theme.fontSemiBold },
  coveredLabel: { color: theme.scannerButtonFontColor },
});
