import { useCallback, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';
import {
  GestureDetector,
  useNativeGesture,
  usePanGesture,
  useSimultaneousGestures,
  type PanGestureConfig,
} from 'react-native-gesture-handler';
import Animated, {
  Easing,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isBrowser } from '@/platform/phone';
import { keepPullsFromScrolling } from '@/platform/touch';

type PullToRefreshListProps<T> = Omit<FlatListProps<T>, 'onScroll'> & {
  /**
   * Renders the header, which is hidden above the list until the member pulls the list down. `isPulledFar` is true once
   * the pull is long enough to refresh.
   */
  renderHeader: (isPulledFar: boolean) => ReactNode;
  /** Keeps the header in view. */
  isHeaderOpen: boolean;
  onPull: () => void;
  /** Called when the member reaches the end of the list, once for each drag or scroll. */
  onEnd: () => void;
};

const headerHeight = 60;
/** A drag of this length shows the whole header and is enough to refresh. A longer one has no further effect. */
const fullDrag = 120;
/** The distance from which on the end counts as reached, as a fraction of the list's visible height. */
const endZone = 0.1;
const slide = { duration: 150, easing: Easing.out(Easing.quad) };

const AnimatedList = Animated.createAnimatedComponent(FlatList<any>);

/**
 * A list that calls `onPull` when it is pulled down at its top, and `onEnd` when it is scrolled to its end. It works with
 * a finger, a mouse, a wheel and a trackpad.
 */
export function PullToRefreshList<T>({
  renderHeader,
  isHeaderOpen,
  onPull,
  onEnd,
  ...list
}: PullToRefreshListProps<T>) {
  const rows = useAnimatedRef<FlatList<any>>();
  const [isPulledFar, setIsPulledFar] = useState(false);
  /** How much of the header is visible, in points. */
  const header = useSharedValue(0);
  const isOpen = useSharedValue(false);
  const scrolled = useSharedValue(0);
  const isAtEnd = useSharedValue(true);
  const mayCallOnEnd = useSharedValue(true);
  const pullStart = useSharedValue(0);
  const isFar = useSharedValue(false);

  useEffect(() => {
    isOpen.set(isHeaderOpen);
    header.set(withTiming(isHeaderOpen ? headerHeight : 0, slide));
  }, [isHeaderOpen, isOpen, header]);

  useEffect(() => keepPullsFromScrolling(rows.current), [rows]);

  // The free space below the last row does not count as part of the list.
  const { paddingBottom } = StyleSheet.flatten(list.contentContainerStyle) ?? {};
  const spaceBelow = typeof paddingBottom === 'number' ? paddingBottom : 0;

  const callbacks = useRef({ onPull, onEnd });
  useEffect(() => {
    callbacks.current = { onPull, onEnd };
  });
  const callOnPull = useCallback(() => callbacks.current.onPull(), []);
  const callOnEnd = useCallback(() => callbacks.current.onEnd(), []);

  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    const isGoingDown = contentOffset.y > scrolled.get();
    scrolled.set(contentOffset.y);
    // If the member pulls down and then back up, the header closes first. The list must not scroll until then.
    if (!isBrowser && header.get() > 0 && !isOpen.get() && contentOffset.y > 0) scrollTo(rows, 0, 0, false);

    const remaining = contentSize.height - spaceBelow - layoutMeasurement.height - contentOffset.y;
    isAtEnd.set(remaining <= layoutMeasurement.height * endZone);
    if (!isAtEnd.get()) mayCallOnEnd.set(true);
    else if (mayCallOnEnd.get() && isGoingDown) {
      mayCallOnEnd.set(false);
      scheduleOnRN(callOnEnd);
    }
  });

  // Memoised, because a new configuration would affect a gesture that is already in progress.
  const panConfig = useMemo(
    (): PanGestureConfig => ({
      testID: 'pull',
      activeOffsetY: [-5, 5],
      failOffsetX: [-10, 10],
      // Lets browsers scroll the list. As a prop of the detector, it would be overwritten by this configuration.
      // @ts-expect-error It is missing in the package's type.
      touchAction: 'auto',
      onActivate: () => {
        'worklet';
        pullStart.set(0);
        mayCallOnEnd.set(true);
      },
      onUpdate: ({ translationY }) => {
        'worklet';
        if (isOpen.get()) return;
        const drag = scrolled.get() > 0 && header.get() === 0 ? 0 : translationY - pullStart.get();
        // The pull is measured from the moment at which the list reaches its top.
        if (drag <= 0) pullStart.set(translationY);
        const pull = Math.min(Math.max(drag, 0), fullDrag);
        header.set(pull / (1 + pull / fullDrag));
        const isFull = pull === fullDrag;
        if (isFull !== isFar.get()) {
          isFar.set(isFull);
          scheduleOnRN(setIsPulledFar, isFull);
        }
      },
      onDeactivate: ({ translationY, canceled }) => {
        'worklet';
        if (isOpen.get()) return;
        if (isFar.get() && !canceled) scheduleOnRN(callOnPull);
        else header.set(withTiming(0, slide));
        isFar.set(false);
        scheduleOnRN(setIsPulledFar, false);
        // A list that does not fill the screen cannot scroll, so a drag upwards counts as reaching its end.
        if (translationY < 0 && !canceled && isAtEnd.get() && mayCallOnEnd.get()) scheduleOnRN(callOnEnd);
      },
    }),
    [header, isAtEnd, isFar, isOpen, mayCallOnEnd, pullStart, scrolled, callOnEnd, callOnPull],
  );
  const pan = usePanGesture(panConfig);
  const scroll = useNativeGesture();
  const both = useSimultaneousGestures(pan, scroll);

  const headerOffset = useAnimatedStyle(() => ({ transform: [{ translateY: header.get() }] }));

  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.fill, headerOffset]}>
        <View style={styles.header}>{renderHeader(isPulledFar)}</View>
        <GestureDetector gesture={isBrowser ? pan : both}>
          <AnimatedList
            {...list}
            ref={rows}
            onScroll={onScroll}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            bounces={false}
            overScrollMode="never"
          />
        </GestureDetector>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0, bottom: '100%' },
});
