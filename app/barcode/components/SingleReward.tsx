import { Image, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { getFormattedCarbon } from '@/core/carbon';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { MissionReward } from '@/kit/rewardKinds';

type SingleRewardProps = {
  /** True for points, false for a carbon saving in grams. */
  isPoint?: boolean;
  value?: number;
  /** Shows a plus sign before the value. Totals have none. */
  hasSign?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

export function SingleReward({ isPoint = false, value = 0, hasSign = true, textStyle }: SingleRewardProps) {
  const carbon = getFormattedCarbon(value);
  return (
    <View style={styles.row}>
      {hasSign && <BaseText style={[styles.value, textStyle]}>+</BaseText>}
      <Image source={MissionReward[isPoint ? 'point' : 'carbon'].icon} style={styles.icon} />
      <BaseText style={[styles.value, textStyle]}>
        {enLocaleNumberFormatter(isPoint ? value : carbon.value)}
        {!isPoint && <BaseText style={styles.unit}>{carbon.unit}</BaseText>}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  icon: { width: scaleSize(18), height: scaleSize(18) },
  value: { ...bold(16), lineHeight: scaleSize(20), color: theme.pointsColor },
  unit: semiBold(12),
});
