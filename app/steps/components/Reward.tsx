import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { MissionReward } from '@/kit/rewardKinds';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

/** Text and amounts on one line. A long line wraps between them. */
export const RewardLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

export const RewardWords = ({ children }: { children: string }) => <BaseText style={styles.words}>{children}</BaseText>;

type AmountProps = { kind: 'point' | 'carbon'; children: string };

export const Amount = ({ kind, children }: AmountProps) => (
  <View style={styles.amount}>
    <Image source={MissionReward[kind].icon} style={styles.icon} />
    <BaseText style={styles.value}>{children}</BaseText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: scaleSize(4) },
  words: { ...regular(12), lineHeight: scaleSize(16), color: theme.secondaryFontColor },
  amount: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  icon: { width: scaleSize(16), height: scaleSize(16) },
  value: { ...theme.S1, color: theme.secondaryFontColor },
});
