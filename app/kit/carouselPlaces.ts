import { StyleSheet, type ViewStyle } from 'react-native';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { isBrowser } from '@/platform/phone';

/**
 * `row` places the pages side by side from the left edge. `middle` centres the current page and shows the others
 * smaller. `stack` places the pages behind each other.
 */
export type Arrangement = 'row' | 'middle' | 'stack';

const stackStep = scaleSize(16);
const middleOverlap = scaleSize(22);

/**
 * The style of a page that is `distance` pages after the current one. The layout puts it at index `slot` of a row, and
 * the transform moves it from there.
 */
export const getPageStyle = (arrangement: Arrangement, distance: number, slot: number, width: number): ViewStyle => {
  'worklet';
  const offset = (distance - slot) * width;
  if (arrangement === 'row') return { transform: [{ translateX: offset }] };
  if (arrangement === 'middle') {
    const fromCentre = Math.min(Math.abs(distance), 1);
    return { transform: [{ translateX: offset - distance * middleOverlap }, { scale: 0.95 - fromCentre * 0.0851 }] };
  }
  const pagesBehind = Math.max(distance, 0);
  const pagesGone = Math.max(-distance, 0);
  return {
    zIndex: 100 - Math.round(pagesBehind * 10),
    // Pages fade in at the back of the stack and fade out at the front.
    opacity: (1 - pagesBehind * 0.1) * Math.min(Math.max(3 - pagesBehind, 0), 1) * (1 - Math.min(pagesGone, 1)),
    transform: [
      { translateX: pagesBehind * stackStep - pagesGone * width - slot * width },
      { scale: 1 - pagesBehind * 0.075 },
    ],
  };
};

/** How many pages are visible while the carousel does not move. */
export const shownPages = (arrangement: Arrangement, width: number): number =>
  arrangement === 'row' ? Math.ceil(deviceWidth / width) : 3;

/** Like `value % count`, but never negative. */
export const wrap = (value: number, count: number): number => {
  'worklet';
  return ((value % count) + count) % count;
};

export const carouselStyles = StyleSheet.create({
  // With `hidden`, a browser would scroll the carousel as soon as something on another page gets the focus.
  window: { overflow: isBrowser ? ('clip' as 'hidden') : 'hidden' },
  // As high as its pages, or as the carousel if that has a fixed height.
  row: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
});
