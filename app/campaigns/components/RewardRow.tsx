import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ActionBarData } from '@/campaigns/records/actionBar';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { MissionReward } from '@/kit/rewardKinds';

type RewardRowProps = Pick<ActionBarData, 'pointRewardText' | 'couponRewardText' | 'carbonRewardText'> & {
  isLarge?: boolean;
};

/** A campaign's rewards at the bottom of its card. They are smaller if there are all three kinds. */
export function RewardRow({ pointRewardText, couponRewardText, carbonRewardText, isLarge }: RewardRowProps) {
  const rewards = [
    { ...MissionReward.point, text: pointRewardText },
    { ...MissionReward.coupon, text: couponRewardText },
    { ...MissionReward.carbon, text: carbonRewardText },
  ].filter(({ text }) => text);
  const size = rewards.length > 2 ? small : isLarge ? large : medium;
  return (
    <View style={styles.row}>
      {rewards.map(({ name, icon, text }, index) => {
        const { value, unit, plus } = partsOf(text!);
        return (
          <Fragment key={name}>
            {index > 0 && <View style={[styles.divider, size.divider]} />}
            <Image source={icon} style={size.icon} />
            <BaseText numberOfLines={1} style={[styles.text, size.value]}>
              {value}
              {!!unit && <BaseText style={size.unit}>{unit}</BaseText>}
              {!!plus && <BaseText style={size.plus}>{plus}</BaseText>}
            </BaseText>
          </Fragment>
        );
      })}
    </View>
  );
}

/** Splits a text such as "1.5+kg", so that the plus sign can be shown at the end. */
const partsOf = (text: string) => {
  const [, value, unit] = /^(.*?)(k?g)?$/.exec(text.replace('+', ''))!;
  return { value, unit, plus: text.includes('+') && '+' };
};

const sizeStyles = (icon: number, gap: number, value: number, unit: number, plus: number, side: number) =>
  StyleSheet.create({
    icon: { width: scaleSize(icon), height: scaleSize(icon), marginRight: scaleSize(gap) },
    value: bold(value),
    unit: semiBold(unit),
    plus: bold(plus),
    divider: { marginHorizontal: scaleSize(side) },
  });
const large = sizeStyles(16, 4, 18, 16, 14, 8);
const medium = sizeStyles(16, 4, 15, 12, 13, 4);
const small = sizeStyles(13, 2, 11, 8, 9, 2);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { color: theme.pointsColor },
  divider: { width: 1, height: scaleSize(14), backgroundColor: theme.dash },
});
