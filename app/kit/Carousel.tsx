import { useEffect, useEffectEvent, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture, type PanGestureConfig } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isBrowser } from '@/platform/phone';

type CarouselProps<T> = {
  data: readonly T[];
  /** The width of a page. */
  width: number;
  renderPage: (item: T, index: number) => ReactElement;
  /** The page that shows. The caller keeps it, and may turn to another one. */
  page: number;
  /** The page on which a swipe has come to rest, also when it is the same one. */
  onSettle: (page: number) => void;
  onSwipeStart?: () => void;
  canSwipe?: boolean;
  /** Lets the first and the last page be pulled inwards a little. */
  canOverscroll?: boolean;
  /** The first page follows the last one. */
  loop?: boolean;
  /** Turns by itself after so long. */
  autoplayMs?: number;
};

const turn = { duration: 300, easing: Easing.out(Easing.cubic) };
/** A swipe ends where the finger would have come to in this time. */
const throwSeconds = 0.15;

/** Pages beside each other, one in view. */
export function Carousel<T>(props: CarouselProps<T>) {
  const { data, width, renderPage, page, onSettle, onSwipeStart, canSwipe = true, canOverscroll = true } = props;
  const { loop = false, autoplayMs } = props;
  // A loop has a copy of its last page before the first one, and of the first behind the last.
  const pages = loop ? [data[data.length - 1], ...data, data[0]] : data;
  const lead = loop ? 1 : 0;
  const last = pages.length - 1;
  const place = useSharedValue(-(page + lead) * width);
  const start = useSharedValue(0);

  useEffect(() => place.set(-(page + lead) * width), [page, lead, width, place]);

  const settle = (next: number) => onSettle((next - lead + data.length) % data.length);
  const turnTo = (next: number) => {
    'worklet';
    place.set(
      withTiming(-next * width, turn, (isFinished) => {
        if (isFinished) scheduleOnRN(settle, next);
      }),
    );
  };

  const turnOn = useEffectEvent(() => turnTo(page + lead + 1));
  useEffect(() => {
    if (!autoplayMs) return undefined;
    const timer = setInterval(turnOn, autoplayMs);
    return () => clearInterval(timer);
  }, [page, autoplayMs]);

  const swipe: PanGestureConfig = {
    enabled: canSwipe && last > 0,
    // A finger that moves up or down scrolls the page around.
    activeOffsetX: [-10, 10],
    failOffsetY: [-15, 15],
    onActivate: () => {
      'worklet';
      start.set(place.get());
      if (onSwipeStart) scheduleOnRN(onSwipeStart);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      const next = start.get() + translationX;
      const inside = Math.min(Math.max(next, -last * width), 0);
      place.set(canOverscroll ? inside + (next - inside) / 3 : inside);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      const from = Math.round(-start.get() / width);
      const aim = Math.round(-(place.get() + velocityX * throwSeconds) / width);
      turnTo(Math.min(Math.max(aim, from - 1, 0), from + 1, last));
    },
  };
  // So that a browser scrolls, too. The detector's own setting would be lost to each new configuration.
  const pan = usePanGesture(Object.assign(swipe, { touchAction: 'pan-y' }));

  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }));
  return (
    <GestureDetector gesture={pan}>
      <View style={styles.window}>
        <Animated.View style={[styles.row, moved]}>
          {pages.map((item, index) => (
            <View key={index} style={{ width }}>
              {renderPage(item, (index - lead + data.length) % data.length)}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // A browser scrolls what is only hidden, as soon as a page beside the shown one gets the focus.
  window: { overflow: isBrowser ? ('clip' as 'hidden') : 'hidden' },
  row: { flexDirection: 'row' },
});
