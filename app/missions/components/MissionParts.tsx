import type { ReactNode } from 'react';
import {
  Image,
  ScrollView,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { LIGHT_GREEN } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { MissionReward } from '@/kit/rewardKinds';
import { MarkedTitle } from '@/kit/MarkedTitle';
import type { MissionButtonState } from '@/missions/records/missions';

// Small components that the mission cards and sheets share.

type SectionTitleProps = { text: string; markColor?: string };

export const SectionTitle = (props: SectionTitleProps) => (
  <MarkedTitle {...props} style={styles.titleRow} textStyle={bold(16)} />
);

type CardRowProps = { title: string; children: ReactNode };

/** A title with a horizontal list of cards below it. */
export const CardRow = ({ title, children }: CardRowProps) => (
  <View style={styles.section}>
    <SectionTitle text={title} />
    <ScrollView
      horizontal
      nestedScrollEnabled
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.cards}
    >
      {children}
    </ScrollView>
  </View>
);

type ListTitleProps = {
  text: string;
  /** The colour of the bar before the title. */
  color?: string;
  /** The number of completed missions, in brackets. */
  proportion: string;
};

/** The title of a list of missions that can be completed once. */
export function ListTitle({ text, color = LIGHT_GREEN, proportion }: ListTitleProps) {
  return <SectionTitle text={`${text} ${proportion}`} markColor={color} />;
}

/** Replaces the card of a mission after its reward has been collected. */
export function CompletedMission({ title }: { title?: string }) {
  return (
    <View style={styles.completed}>
      <Image source={require('@assets/images/mission/completedMission.png')} style={styles.tick} />
      <BaseText numberOfLines={1} style={styles.completedTitle}>
        {title}
      </BaseText>
    </View>
  );
}

type MissionButtonProps = {
  /** The mission's id. */
  id?: number;
  /** Undefined for a state that this version of the app does not know. */
  state?: MissionButtonState;
  onPress: () => void;
  /** The size for a button beside texts. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function MissionButton({ id, state, onPress, isSmall, style }: MissionButtonProps) {
  const isLoading = useStore((store) => id !== undefined && store.missionList.pendingMissionId === id);
  if (!state) return null;
  const { name, disabled, isOutlined } = state;
  const outline = isOutlined && [styles.outlined, disabled && styles.disabledOutline];
  const label = isOutlined && [styles.outlinedLabel, disabled && styles.disabledOutlinedLabel];
  return (
    <CustomButton
      text={name}
      disabled={disabled}
      isWaiting={isLoading}
      onPress={onPress}
      extraContainer={styles.buttonPlace}
      extraButtonTouchable={[isSmall ? styles.smallButton : styles.button, outline, style]}
      extraButtonText={[styles.label, label]}
    />
  );
}

type RewardProps = { kind?: 'point' | 'coupon'; value?: number | null; isLarge?: boolean; withPlus?: boolean };

/** The points or coupons of a reward. Renders nothing if there are none. */
export function Reward({ kind = 'point', value, isLarge = false, withPlus = true }: RewardProps) {
  if (!value) return null;
  const text = [styles.reward, isLarge && styles.largeReward];
  return (
    <View style={styles.rewardRow}>
      {withPlus && <BaseText style={text}>+</BaseText>}
      <Image
        source={MissionReward[kind].icon as ImageSourcePropType}
        resizeMode="contain"
        style={isLarge ? styles.largeRewardIcon : styles.rewardIcon}
      />
      <BaseText style={text}>{numberWithCommas(value)}</BaseText>
    </View>
  );
}

const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  titleRow: { marginHorizontal: theme.spacing[16] },

  section: { gap: theme.spacing[12], marginTop: theme.spacing[24] },
  // The padding leaves space for badges and shadows, which the scroll view would clip. The margin takes it back.
  scroller: { marginVertical: -theme.spacing[12] },
  cards: { gap: theme.spacing[12], paddingVertical: theme.spacing[12], paddingHorizontal: theme.spacing[16] },

  completed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(10),
    padding: theme.spacing[12],
    borderRadius: scaleSize(10),
    backgroundColor: theme.primaryBackgroundColor,
  },
  tick: square(18.5),
  completedTitle: { flex: 1, ...regular(14), color: theme.secondaryFontColor },

  buttonPlace: { width: 'auto' },
  button: { height: scaleSize(42), paddingVertical: 0, paddingHorizontal: theme.spacing[24] },
  smallButton: { height: scaleSize(28), paddingVertical: 0, paddingHorizontal: theme.spacing[16] },
  label: bold(14),
  outlined: { borderWidth: 2, borderColor: theme.primaryButtonColor, backgroundColor: theme.secondaryButtonColor },
  disabledOutline: { borderColor: theme.primaryButtonColorDisabled },
  outlinedLabel: { color: theme.secondaryButtonFontColor },
  disabledOutlinedLabel: { color: theme.secondaryButtonFontColorDisabled },

  rewardRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  reward: { ...bold(14), color: theme.primaryFontColor },
  rewardIcon: square(16),
  largeReward: bold(16),
  largeRewardIcon: square(18),
});
