import { shouldDropTap } from '@/platform/secondTap';
// For its listeners, which all screens need.
import '@/platform/touch';

/** Gestures need no root view in a browser, and the app starts faster without the gesture library. */
export { View as GestureRoot } from 'react-native';

/**
 * A browser scrolls a pressed or focused element into view, even inside `overflow: hidden`. A sheet would stay shifted
 * upwards, so this scrolls it back.
 */
const resetScroll = ({ target }: Event) => {
  if (target instanceof HTMLElement && target.style.overflow === 'hidden') target.scrollTop = 0;
};
globalThis.document?.addEventListener('scroll', resetScroll, true);

/** Drops a click as `GestureRoot` does on phones. `detail` counts the quick clicks at the same place. */
const drop = (click: MouseEvent) => {
  if (!shouldDropTap(click.target as Node, click.detail > 1)) return;
  click.preventDefault();
  click.stopPropagation();
};
globalThis.document?.addEventListener('click', drop, true);
