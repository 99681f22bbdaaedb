import { useEffect, useEffectEvent, useRef, type ComponentRef, type ReactElement } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture, type PanGestureConfig } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useFocusCheck } from '@/core/navigation';
import type { CarouselProps } from '@/kit/Carousel';
import { carouselStyles, getPageStyle, shownPages, wrap, type Arrangement } from '@/kit/carouselPlaces';

const animation = { duration: 300, easing: Easing.out(Easing.cubic) };
/** A swipe ends on the page that the finger would reach in this time at its last speed. */
const throwSeconds = 0.15;
/** A swipe with two fingers on a trackpad sends many wheel events. Only the first one after a pause turns the page. */
const wheelPauseMs = 150;

export function AnimatedCarousel<T>(props: CarouselProps<T>) {
  const { data, width, renderPage, page, onSettle, onSwipeStart, canSwipe = true, canOverscroll = true } = props;
  const { autoplayMs, arrangement = 'row', style } = props;
  const count = data.length;
  const loop = !!props.loop && count > 1;
  // A loop needs one page more than is visible, so that no gap shows while it moves. If there are fewer, they repeat.
  const copies = loop ? Math.ceil((shownPages(arrangement, width) + 1) / count) : 1;
  const pages = Array.from({ length: copies }, () => data).flat();

  const ownPlace = useSharedValue(page);
  const place = props.place ?? ownPlace;
  /** The page where it stops next. In a loop, this and `place` do not start again at 0 after the last page. */
  const targetPage = useSharedValue(page);
  const start = useSharedValue(page);

  const reportPage = (next: number) => {
    if (next === targetPage.get()) onSettle(wrap(next, count));
  };
  const animateTo = (next: number) => {
    'worklet';
    targetPage.set(next);
    place.set(
      withTiming(next, animation, (isFinished) => {
        if (isFinished) scheduleOnRN(reportPage, next);
      }),
    );
  };

  const countBefore = useRef<number>(undefined);
  const follow = useEffectEvent(() => {
    if (count !== countBefore.current) {
      // If the number of pages has changed, jump to `page` without an animation. Return here, because on a phone
      // `targetPage.get()` would still give the old value.
      countBefore.current = count;
      targetPage.set(page);
      place.set(page);
      return;
    }
    const pagesAhead = wrap(page - targetPage.get(), count);
    const next = loop ? targetPage.get() + (pagesAhead > count / 2 ? pagesAhead - count : pagesAhead) : page;
    if (next !== targetPage.get()) animateTo(next);
  });
  useEffect(() => follow(), [page, count]);

  const isTouched = useSharedValue(false);
  const wasJustTouched = useSharedValue(false);
  const isSwiped = useSharedValue(false);

  const isOnTop = useFocusCheck();
  const showNextPage = useEffectEvent(() => {
    if (isTouched.get() || count < 2 || !isOnTop()) return;
    // Stay for one more interval after a touch, because the member may still be reading.
    if (!wasJustTouched.get()) animateTo(targetPage.get() + 1);
    wasJustTouched.set(false);
  });
  useEffect(() => {
    if (!autoplayMs) return undefined;
    const timer = setInterval(showNextPage, autoplayMs);
    return () => clearInterval(timer);
  }, [page, autoplayMs]);

  const swipe: PanGestureConfig = {
    enabled: canSwipe && count > 1,
    // A vertical drag scrolls the page around the carousel.
    activeOffsetX: [-10, 10],
    failOffsetY: [-15, 15],
    onBegin: () => {
      'worklet';
      isTouched.set(true);
    },
    onActivate: () => {
      'worklet';
      start.set(place.get());
      isSwiped.set(true);
      if (onSwipeStart) scheduleOnRN(onSwipeStart);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      const next = start.get() - translationX / width;
      const clamped = loop ? next : Math.min(Math.max(next, 0), count - 1);
      place.set(canOverscroll ? clamped + (next - clamped) / 3 : clamped);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      const from = Math.round(start.get());
      const thrown = Math.round(place.get() - (velocityX * throwSeconds) / width);
      const next = Math.min(Math.max(thrown, from - 1), from + 1);
      animateTo(loop ? next : Math.min(Math.max(next, 0), count - 1));
    },
    onFinalize: () => {
      'worklet';
      isTouched.set(false);
      wasJustTouched.set(true);
    },
  };
  // `pan-y` lets a browser scroll the page vertically. As a prop of the detector, it would be overwritten by each new
  // configuration.
  const pan = usePanGesture(Object.assign(swipe, { touchAction: 'pan-y' }));

  const lastWheelAt = useRef(-Infinity);
  const turnWithWheel = useEffectEvent((event: WheelEvent) => {
    if (!swipe.enabled || Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
    event.preventDefault();
    const isNewSwipe = event.timeStamp - lastWheelAt.current > wheelPauseMs;
    lastWheelAt.current = event.timeStamp;
    if (!isNewSwipe) return;
    wasJustTouched.set(true);
    onSwipeStart?.();
    const next = targetPage.get() + Math.sign(event.deltaX);
    animateTo(loop ? next : Math.min(Math.max(next, 0), count - 1));
  });

  const container = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!globalThis.document) return undefined;
    const element = container.current as unknown as HTMLElement;
    // Reset here and not in the gesture, because the gesture gets no events while it is disabled.
    const resetSwipe = () => isSwiped.set(false);
    // A browser also sends a click at the end of a drag. A click by the keyboard has `detail` 0 and always counts.
    const stopClickAfterSwipe = (click: MouseEvent) => {
      if (isSwiped.get() && click.detail) click.stopPropagation();
    };
    const wheel = (event: WheelEvent) => turnWithWheel(event);
    element.addEventListener('wheel', wheel, { passive: false });
    element.addEventListener('pointerdown', resetSwipe, true);
    element.addEventListener('click', stopClickAfterSwipe, true);
    return () => {
      element.removeEventListener('wheel', wheel);
      element.removeEventListener('pointerdown', resetSwipe, true);
      element.removeEventListener('click', stopClickAfterSwipe, true);
    };
  }, [isSwiped]);

  return (
    <GestureDetector gesture={pan}>
      <View ref={container} style={[carouselStyles.window, style]}>
        <View style={[carouselStyles.row, arrangement === 'middle' && { width, alignSelf: 'center' }]}>
          {pages.map((item, slot) => (
            <Page
              key={slot}
              slot={slot}
              page={page}
              place={place}
              width={width}
              arrangement={arrangement}
              loopOf={loop ? pages.length : 0}
            >
              {renderPage(item, slot % count)}
            </Page>
          ))}
        </View>
      </View>
    </GestureDetector>
  );
}

type PageProps = {
  slot: number;
  /** The index of the visible page. */
  page: number;
  place: SharedValue<number>;
  width: number;
  arrangement: Arrangement;
  /** The number of pages in the loop, or 0 without a loop. */
  loopOf: number;
  children: ReactElement;
};

function Page({ slot, page, place, width, arrangement, loopOf, children }: PageProps) {
  /** In a loop, how many pages are placed before the current one. */
  const before = arrangement === 'middle' ? Math.floor(loopOf / 2) : 1;
  const pageStyle = useAnimatedStyle(() => {
    const distance = slot - place.get();
    return getPageStyle(arrangement, loopOf ? wrap(distance + before, loopOf) - before : distance, slot, width);
  });
  return (
    // Hides pages outside the screen from screen readers, except in a loop, where there is no other way to reach them.
    <Animated.View aria-hidden={!loopOf && slot !== page} style={[{ width }, pageStyle]}>
      {children}
    </Animated.View>
  );
}
