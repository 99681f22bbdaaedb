import { useEffect, useState } from 'react';
import {
  Animated,
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { numberWithCommas } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE, PRIMARY_BLACK, TEAL } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { medium, regular, semiBold, theme } from '@/kit/look/theme';
import { isBrowser } from '@/platform/phone';

type AnimatedProgressBarProps = {
  /** From 0 to 1. A higher value also shows a full bar. */
  percentage: number;
  /** The width of a full bar. It must be the same as the width of the track. */
  barLength?: number;
  goalbarStyle?: StyleProp<ViewStyle>;
  achieveBarStyle?: StyleProp<ViewStyle>;
  /** Shows the percentage inside the bar. The styles must make the bar high enough. */
  percentageInBar?: boolean;
};

const defaultBarLength = scaleSize(319);
const [pauseMs, growthMs] = [1000, 2000];

/** A progress bar. A new value is animated, starting from the old one. */
export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { percentage, barLength = defaultBarLength, goalbarStyle, achieveBarStyle, percentageInBar = false } = props;
  const target = Math.min(percentage, 1);
  const [reached] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const timer = setTimeout(
      () => Animated.timing(reached, { toValue: target, duration: growthMs, useNativeDriver: !isBrowser }).start(),
      pauseMs,
    );
    return () => clearTimeout(timer);
  }, [reached, target]);
  // Moves the bar in from the left, because the native driver cannot animate a width.
  const translateX = reached.interpolate({ inputRange: [0, 1], outputRange: [-barLength, 0] });

  return (
    <View>
      <View style={[styles.track, goalbarStyle]} />
      <View style={styles.reachedPlace}>
        <View style={[styles.reachedWindow, { width: barLength }]}>
          <Animated.View style={[styles.reached, achieveBarStyle, { transform: [{ translateX }] }]} />
        </View>
      </View>
      {percentageInBar && (
        <View style={styles.figurePlace}>
          <BaseText style={styles.figure}>{`${Math.round(percentage * 100)}%`}</BaseText>
        </View>
      )}
    </View>
  );
}

/** The progress as a fraction, and as a percentage that is rounded down. It may be more than 100%. */
export const progressOf = (achieved: number, goal: number): { fraction: number; percent: number } =>
  goal && achieved > 0
    ? { fraction: achieved / goal, percent: Math.trunc((achieved * 100) / goal) }
    : { fraction: 0, percent: 0 };

type ProgressProps = { achieved: number; goal: number; barLength?: number };

/** A progress bar with the achieved amount, the goal and the percentage above it. */
export function ProgressBarWithNumber(props: ProgressProps & { goalbarStyle?: StyleProp<ViewStyle> }) {
  const { achieved, goal, barLength = defaultBarLength, goalbarStyle } = props;
  const { fraction, percent } = progressOf(achieved, goal);
  return (
    <View style={styles.withFigures}>
      <View style={[styles.figures, { width: barLength }]}>
        <BaseText style={styles.number}>{`${numberWithCommas(achieved)}/${numberWithCommas(goal)}`}</BaseText>
        <BaseText style={styles.number}>{`${percent}%`}</BaseText>
      </View>
      <AnimatedProgressBar percentage={fraction} barLength={barLength} goalbarStyle={goalbarStyle} />
    </View>
  );
}

type ProgressBarProps = ProgressProps & {
  /** The icon of what the mission counts. */
  typeImage?: ImageSourcePropType;
  /** The unit, such as "items". */
  tips?: string;
  showPercentage?: boolean;
};

/** A progress bar for a small mission card, with an icon, a figure and the arrow of a card that can be opened. */
export function ProgressBar(props: ProgressBarProps) {
  const { achieved, goal, typeImage, tips, showPercentage = false, barLength = defaultBarLength } = props;
  const { fraction, percent } = progressOf(achieved, goal);
  return (
    <View style={styles.line}>
      <Image source={typeImage} style={styles.smallIcon} />
      <View style={styles.withFigures}>
        <View style={[styles.figures, { width: barLength }]}>
          {showPercentage ? (
            <BaseText style={styles.percentage}>{`${percent}%`}</BaseText>
          ) : (
            <BaseText style={styles.fraction}>{`${Math.max(achieved, 0)}/${goal}`}</BaseText>
          )}
          <BaseText numberOfLines={1} style={styles.tips}>
            {tips}
          </BaseText>
        </View>
        <AnimatedProgressBar percentage={fraction} barLength={barLength} />
      </View>
      <Image
        source={require('@assets/images/arrow_next.png')}
        tintColor={theme.secondaryIconColor}
        style={styles.smallIcon}
      />
    </View>
  );
}

const round = { borderRadius: scaleSize(100) };

const styles = StyleSheet.create({
  track: { ...round, height: scaleSize(4), backgroundColor: GREY_FOR_LINE },
  // The bar is higher than the track, so it is centred on it.
  reachedPlace: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  reachedWindow: { ...round, overflow: 'hidden' },
  reached: { ...round, height: scaleSize(6), backgroundColor: TEAL },
  figurePlace: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingLeft: scaleSize(16) },
  figure: { ...medium(12), color: PRIMARY_BLACK },

  withFigures: { gap: scaleSize(6) },
  figures: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  number: { ...semiBold(16), color: PRIMARY_BLACK },

  line: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  smallIcon: { width: scaleSize(16), height: scaleSize(16) },
  fraction: { ...theme.H3, color: PRIMARY_BLACK },
  percentage: { ...theme.P1, color: PRIMARY_BLACK },
  tips: { flexShrink: 1, ...regular(10), color: theme.description },
});
