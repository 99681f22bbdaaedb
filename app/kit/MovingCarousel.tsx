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
import { useTopCheck } from '@/core/navigation';
import type { CarouselProps } from '@/kit/Carousel';
import { carouselStyles, placeOf, shownPages, wrap, type Arrangement } from '@/kit/carouselPlaces';

const turn = { duration: 300, easing: Easing.out(Easing.cubic) };
/** A swipe ends where the finger would have come to in this time. */
const throwSeconds = 0.15;

export function MovingCarousel<T>(props: CarouselProps<T>) {
  const { data, width, renderPage, page, onSettle, onSwipeStart, canSwipe = true, canOverscroll = true } = props;
  const { autoplayMs, arrangement = 'row', style } = props;
  const count = data.length;
  const loop = !!props.loop && count > 1;
  // In a loop one page more than shows is needed, so that there is no hole while it turns.
  const copies = loop ? Math.ceil((shownPages(arrangement, width) + 1) / count) : 1;
  const pages = Array.from({ length: copies }, () => data).flat();

  const ownPlace = useSharedValue(page);
  const place = props.place ?? ownPlace;
  /** Where it rests, or will come to rest. In a loop both go on past the last page. */
  const aim = useSharedValue(page);
  const start = useSharedValue(page);

  const settle = (next: number) => {
    if (next === aim.get()) onSettle(wrap(next, count));
  };
  const turnTo = (next: number) => {
    'worklet';
    aim.set(next);
    place.set(
      withTiming(next, turn, (isFinished) => {
        if (isFinished) scheduleOnRN(settle, next);
      }),
    );
  };

  const countBefore = useRef<number>(undefined);
  const follow = useEffectEvent(() => {
    if (count !== countBefore.current) {
      // Other pages are another carousel, which does not turn. A phone would not read back yet what is set here.
      countBefore.current = count;
      aim.set(page);
      place.set(page);
      return;
    }
    const ahead = wrap(page - aim.get(), count);
    const next = loop ? aim.get() + (ahead > count / 2 ? ahead - count : ahead) : page;
    if (next !== aim.get()) turnTo(next);
  });
  useEffect(() => follow(), [page, count]);

  const isHeld = useSharedValue(false);
  const isLetGo = useSharedValue(false);
  const isSwiped = useSharedValue(false);

  const isOnTop = useTopCheck();
  const turnOn = useEffectEvent(() => {
    if (isHeld.get() || count < 2 || !isOnTop()) return;
    // Who has just let go may still be reading.
    if (!isLetGo.get()) turnTo(aim.get() + 1);
    isLetGo.set(false);
  });
  useEffect(() => {
    if (!autoplayMs) return undefined;
    const timer = setInterval(turnOn, autoplayMs);
    return () => clearInterval(timer);
  }, [page, autoplayMs]);

  const swipe: PanGestureConfig = {
    enabled: canSwipe && count > 1,
    // A finger that moves up or down scrolls the page around.
    activeOffsetX: [-10, 10],
    failOffsetY: [-15, 15],
    onBegin: () => {
      'worklet';
      isHeld.set(true);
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
      const inside = loop ? next : Math.min(Math.max(next, 0), count - 1);
      place.set(canOverscroll ? inside + (next - inside) / 3 : inside);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      const from = Math.round(start.get());
      const thrown = Math.round(place.get() - (velocityX * throwSeconds) / width);
      const next = Math.min(Math.max(thrown, from - 1), from + 1);
      turnTo(loop ? next : Math.min(Math.max(next, 0), count - 1));
    },
    onFinalize: () => {
      'worklet';
      isHeld.set(false);
      isLetGo.set(true);
    },
  };
  // So that a browser scrolls, too. The detector's own setting would be lost to each new configuration.
  const pan = usePanGesture(Object.assign(swipe, { touchAction: 'pan-y' }));

  const window = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!globalThis.document) return undefined;
    const element = window.current as unknown as HTMLElement;
    // Not left to the gesture, which hears nothing on a page that cannot be swiped.
    const touch = () => isSwiped.set(false);
    // A browser takes the end of a drag for a press. A key's press has no place in the page, and no detail.
    const swallow = (click: MouseEvent) => {
      if (isSwiped.get() && click.detail) click.stopPropagation();
    };
    element.addEventListener('pointerdown', touch, true);
    element.addEventListener('click', swallow, true);
    return () => {
      element.removeEventListener('pointerdown', touch, true);
      element.removeEventListener('click', swallow, true);
    };
  }, [isSwiped]);

  return (
    <GestureDetector gesture={pan}>
      <View ref={window} style={[carouselStyles.window, style]}>
        <View style={[carouselStyles.row, arrangement === 'middle' && { width, alignSelf: 'center' }]}>
          {pages.map((item, slot) => (
            <Page
              key={slot}
              slot={slot}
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
  place: SharedValue<number>;
  width: number;
  arrangement: Arrangement;
  /** 0 outside of a loop. */
  loopOf: number;
  children: ReactElement;
};

function Page({ slot, place, width, arrangement, loopOf, children }: PageProps) {
  /** In a loop, how many of the pages stand before the shown one. */
  const before = arrangement === 'middle' ? Math.floor(loopOf / 2) : 1;
  const moved = useAnimatedStyle(() => {
    const distance = slot - place.get();
    return placeOf(arrangement, loopOf ? wrap(distance + before, loopOf) - before : distance, slot, width);
  });
  return <Animated.View style={[{ width }, moved]}>{children}</Animated.View>;
}
