import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { carouselStyles, getPageStyle, shownPages, wrap, type Arrangement } from '@/kit/carouselPlaces';

export type CarouselProps<T> = {
  data: readonly T[];
  /** The width of a page. If it is less than the carousel's width, parts of the neighbouring pages are visible. */
  width: number;
  renderPage: (item: T, index: number) => ReactElement;
  /** The index of the current page. The caller keeps it, and the carousel scrolls there when it changes. */
  page: number;
  /** Called when the carousel stops on a page, even if it is the same page as before. */
  onSettle: (page: number) => void;
  onSwipeStart?: () => void;
  canSwipe?: boolean;
  /** Lets the first and the last page be dragged a little beyond the end. */
  canOverscroll?: boolean;
  /** Continues with the first page after the last one. */
  loop?: boolean;
  /** Moves on to the next page at this interval, but not while it is touched or another screen covers it. */
  autoplayMs?: number;
  arrangement?: Arrangement;
  /**
   * Receives the scroll position, in pages: 1.5 is half way from the second page to the third. In a loop it does not
   * start again at 0 after the last page.
   */
  place?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
};

let LoadedCarousel: typeof import('@/kit/AnimatedCarousel').AnimatedCarousel | undefined;

const longestWaitMs = 1000;
/** Safari and unit tests have no `requestIdleCallback`. They run the work at once. */
const whenIdle = globalThis.requestIdleCallback ?? ((work: () => void) => work());

/**
 * Pages to swipe through. To keep the app's start fast, it first renders them without movement, and loads the animation
 * and gesture libraries when the app is idle.
 */
export function Carousel<T>(props: CarouselProps<T>) {
  const [AnimatedCarousel, setAnimatedCarousel] = useState(() => LoadedCarousel);
  useEffect(() => {
    const load = async () => {
      LoadedCarousel = (await import('@/kit/AnimatedCarousel')).AnimatedCarousel;
      // A transition can be interrupted, so the app still responds to touches meanwhile.
      startTransition(() => setAnimatedCarousel(() => LoadedCarousel));
    };
    whenIdle(load, { timeout: longestWaitMs });
  }, []);
  return AnimatedCarousel ? <AnimatedCarousel {...props} /> : <StillCarousel {...props} />;
}

function StillCarousel<T>({ data, width, renderPage, page, loop, arrangement = 'row', style }: CarouselProps<T>) {
  const count = data.length;
  const isLoop = loop && count > 1;
  const positions = Array.from({ length: shownPages(arrangement, width) }, (_, distance) => page + distance);
  return (
    <View style={[carouselStyles.window, style]}>
      <View style={[carouselStyles.row, arrangement === 'middle' && { width, alignSelf: 'center' }]}>
        {positions
          .filter((position) => isLoop || position < count)
          .map((position, distance) => (
            <View key={position} style={[{ width }, getPageStyle(arrangement, distance, distance, width)]}>
              {renderPage(data[wrap(position, count)], wrap(position, count))}
            </View>
          ))}
      </View>
    </View>
  );
}
