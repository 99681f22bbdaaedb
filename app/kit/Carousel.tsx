import { startTransition, useEffect, useState, type ReactElement } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { carouselStyles, placeOf, shownPages, wrap, type Arrangement } from '@/kit/carouselPlaces';

export type CarouselProps<T> = {
  data: readonly T[];
  /** The width of a page, which may be less than that of the carousel: the next pages then look in. */
  width: number;
  renderPage: (item: T, index: number) => ReactElement;
  /** The page that shows. The caller keeps it; when it changes, the carousel turns there. */
  page: number;
  /** The page on which the carousel has come to rest, also when it is the same one. */
  onSettle: (page: number) => void;
  onSwipeStart?: () => void;
  canSwipe?: boolean;
  /** Lets the first and the last page be pulled inwards a little. */
  canOverscroll?: boolean;
  /** The first page follows the last one. */
  loop?: boolean;
  /** Turns by itself after so long, but never while a finger holds it or another screen lies over it. */
  autoplayMs?: number;
  arrangement?: Arrangement;
  /** Follows the movement, in pages: 1.5 is half way from the second to the third. In a loop it goes on past the last. */
  place?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
};

let LoadedCarousel: typeof import('@/kit/MovingCarousel').MovingCarousel | undefined;

const longestWaitMs = 1000;
/** Safari and unit tests do not know it. */
const whenIdle = globalThis.requestIdleCallback ?? ((work: () => void) => work());

/** Pages beside each other. What moves them is loaded once there is nothing else to do: a start does not wait for it. */
export function Carousel<T>(props: CarouselProps<T>) {
  const [MovingCarousel, setMovingCarousel] = useState(() => LoadedCarousel);
  useEffect(() => {
    const load = async () => {
      LoadedCarousel = (await import('@/kit/MovingCarousel')).MovingCarousel;
      // Drawn in small steps, between which a touch is answered.
      startTransition(() => setMovingCarousel(() => LoadedCarousel));
    };
    whenIdle(load, { timeout: longestWaitMs });
  }, []);
  return MovingCarousel ? <MovingCarousel {...props} /> : <StillCarousel {...props} />;
}

function StillCarousel<T>({ data, width, renderPage, page, loop, arrangement = 'row', style }: CarouselProps<T>) {
  const shown = Array.from({ length: shownPages(arrangement, width) }, (_, distance) => page + distance);
  return (
    <View style={[carouselStyles.window, style]}>
      <View style={[carouselStyles.row, arrangement === 'middle' && { width, alignSelf: 'center' }]}>
        {shown
          .filter((place) => loop || place < data.length)
          .map((place, distance) => (
            <View key={place} style={[{ width }, placeOf(arrangement, distance, distance, width)]}>
              {renderPage(data[wrap(place, data.length)], wrap(place, data.length))}
            </View>
          ))}
      </View>
    </View>
  );
}
