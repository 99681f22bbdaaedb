import { StyleSheet, type ViewStyle } from 'react-native';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { isBrowser } from '@/platform/phone';

/**
 * How the pages lie: beside each other from the left edge, around the middle with the others drawn smaller, or behind
 * each other.
 */
export type Arrangement = 'row' | 'middle' | 'stack';

const stackStep = scaleSize(16);
const middleOverlap = scaleSize(22);

/** What a page looks like so far behind the shown one. It is drawn in the `slot`th place of a row, and moved from there. */
export const placeOf = (arrangement: Arrangement, distance: number, slot: number, width: number): ViewStyle => {
  'worklet';
  const away = (distance - slot) * width;
  if (arrangement === 'row') return { transform: [{ translateX: away }] };
  if (arrangement === 'middle') {
    const share = Math.min(Math.abs(distance), 1);
    return { transform: [{ translateX: away - distance * middleOverlap }, { scale: 0.95 - share * 0.0851 }] };
  }
  const behind = Math.max(distance, 0);
  const gone = Math.max(-distance, 0);
  return {
    zIndex: 100 - Math.round(behind * 10),
    // The last one of a loop comes in from behind, and the first one goes out at the front.
    opacity: (1 - behind * 0.1) * Math.min(Math.max(3 - behind, 0), 1) * (1 - Math.min(gone, 1)),
    transform: [{ translateX: behind * stackStep - gone * width - slot * width }, { scale: 1 - behind * 0.075 }],
  };
};

/** How many pages are in view at rest. */
export const shownPages = (arrangement: Arrangement, width: number): number =>
  arrangement === 'row' ? Math.ceil(deviceWidth / width) : 3;

/** The remainder that is never negative. */
export const wrap = (value: number, count: number): number => {
  'worklet';
  return ((value % count) + count) % count;
};

export const carouselStyles = StyleSheet.create({
  // A browser scrolls what is only hidden, as soon as a page beside the shown one gets the focus.
  window: { overflow: isBrowser ? ('clip' as 'hidden') : 'hidden' },
  // As high as its pages, or as a window of a height of its own.
  row: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
});
