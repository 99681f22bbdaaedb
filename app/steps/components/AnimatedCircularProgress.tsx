import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Defs, Path, Pattern, Rect, Svg } from 'react-native-svg';
import { BaseText } from '@/kit/BaseText';
import { LIGHT_GREEN, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { medium, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import {
  arc,
  ringThickness,
  centre,
  firstStage,
  innerRadius,
  outerRadius,
  pointAt,
  size,
} from '@/steps/components/ring';

type RingProps = {
  /** The value reached so far. */
  currentNum?: number;
  /** The values at the start and at the end of the ring. */
  startNum?: number;
  maxNum?: number;
  /** The first target, if there is one before the goal. */
  minNum?: number;
  /** White stripes over the whole ring. */
  showStripe?: boolean;
  progressBarColor?: string;
  /** Shown in the middle of the ring. */
  children?: ReactNode;
};

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

const pauseMs = 500;
const runMs = 1500;

/** A ring that shows how much of a distance is done. It may have a first target before the goal. */
export function AnimatedCircularProgress(props: RingProps) {
  const { minNum = 0, maxNum = 0, showStripe = false, progressBarColor = LIGHT_GREEN, children } = props;
  const { isDrawn, angle } = useRingAnimation(props);
  const stage = firstStage(minNum, maxNum);

  const second = useAnimatedProps(() => ({ d: arc(stage, isDrawn.get() ? angle.get() : 0) }));
  const first = useAnimatedProps(() => ({ d: arc(0, isDrawn.get() ? Math.min(angle.get(), stage) : 0) }));
  const cap = useAnimatedProps(() => ({ r: isDrawn.get() ? ringThickness / 2 : 0 }));
  const knob = useAnimatedProps(() => {
    const { x, y } = pointAt(angle.get());
    return { cx: x, cy: y, r: isDrawn.get() ? ringThickness / 2 - 1 : 0 };
  });
  const dot = useAnimatedProps(() => {
    const { x, y } = pointAt(angle.get());
    return { cx: x, cy: y, r: isDrawn.get() ? 4.5 : 0 };
  });

  const top = pointAt(0);
  return (
    <View style={styles.ring}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${size} ${size}`}>
        <Defs>
          <Stripes id="stripes" colour="rgba(2, 67, 44, 0.09)" />
          <Stripes id="whiteStripes" colour="rgba(255, 255, 255, 0.45)" />
        </Defs>
        <AnimatedPath animatedProps={second} fill="none" stroke={progressBarColor} strokeWidth={ringThickness} />
        {!!minNum && <Disc fill="rgba(2, 67, 44, 0.05)" />}
        {!!minNum && <Disc fill="url(#stripes)" />}
        <Path
          d={arc(0, stage)}
          fill="none"
          stroke={showStripe ? '#E1E1E1' : '#F6F6FA'}
          strokeWidth={ringThickness + 2}
        />
        <AnimatedPath animatedProps={first} fill="none" stroke={progressBarColor} strokeWidth={ringThickness} />
        <AnimatedCircle animatedProps={cap} cx={top.x} cy={top.y} fill={progressBarColor} />
        {showStripe && <Disc fill="url(#whiteStripes)" />}
        <Circle cx={centre} cy={centre} r={innerRadius} fill={WHITE} />
        <AnimatedCircle animatedProps={knob} fill={progressBarColor} stroke={WHITE} strokeWidth={1} />
        <AnimatedCircle animatedProps={dot} fill={WHITE} />
      </Svg>
      <Labels minNum={minNum} maxNum={maxNum} stage={stage} />
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

/** Animates from the start to the value when the ring mounts. Later changes show at once. */
function useRingAnimation({ currentNum = 0, startNum = 0, maxNum = 0 }: RingProps) {
  const run = useSharedValue(0);
  useEffect(() => {
    run.set(withDelay(pauseMs, withTiming(1, { duration: runMs, easing: Easing.linear })));
  }, [run]);

  const [end, range] = [Math.min(currentNum, maxNum), maxNum - startNum];
  const value = useDerivedValue(() => startNum + run.get() * (end - startNum));
  const isDrawn = useDerivedValue(() => maxNum > 0 && value.get() > 0);
  const angle = useDerivedValue(() => (range > 0 ? ((value.get() - startNum) / range) * 360 : 360));
  return { isDrawn, angle };
}

const Disc = ({ fill }: { fill: string }) => <Circle cx={centre} cy={centre} r={outerRadius} fill={fill} />;

const Stripes = ({ id, colour }: { id: string; colour: string }) => (
  <Pattern id={id} width={10} height={10} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
    <Rect width={4.5} height={10} fill={colour} />
  </Pattern>
);

/** The labels for the goal, above the ring, and for the first target, beside it. Each shows once its value is known. */
function Labels({ minNum, maxNum, stage }: { minNum: number; maxNum: number; stage: number }) {
  const t = useText();
  const { x, y } = pointAt(stage, outerRadius + 35);
  const unit = t('stepCampaign.distanceKM');
  return (
    <>
      {!!maxNum && (
        <BaseText style={[styles.label, styles.goal]}>
          {`${t('stepCampaign.animatedProgressGoal')} ${maxNum} ${unit}`}
        </BaseText>
      )}
      {!!minNum && (
        <BaseText
          numberOfLines={1}
          style={[styles.label, styles.target, { left: scaleSize(x - 19), top: scaleSize(y - 9) }]}
        >
          {`${minNum} ${unit}`}
        </BaseText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  ring: { width: scaleSize(size), height: scaleSize(size), alignSelf: 'center', marginTop: scaleSize(50) },
  label: { position: 'absolute', ...medium(14), lineHeight: scaleSize(18), color: theme.primaryFontColor },
  goal: { left: 0, right: 0, top: scaleSize(-26), textAlign: 'center' },
  target: { width: scaleSize(80) },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
