type List = { getScrollableNode?: () => HTMLElement } | null;

/**
 * Stops the browser from scrolling when the member pulls down a list that is at its top. Otherwise the browser would
 * take over the touch, and the app's pull gesture would end. Returns the function that removes the listeners.
 */
export const keepPullsFromScrolling = (list: List): (() => void) | undefined => {
  const node = list?.getScrollableNode?.();
  if (!node?.addEventListener) return undefined;
  let startY = 0;
  const start = ({ touches }: TouchEvent) => (startY = touches[0].clientY);
  const move = (event: TouchEvent) => {
    if (node.scrollTop <= 0 && event.touches[0].clientY > startY && event.cancelable) event.preventDefault();
  };
  node.addEventListener('touchstart', start, { passive: true });
  node.addEventListener('touchmove', move, { passive: false });
  return () => {
    node.removeEventListener('touchstart', start);
    node.removeEventListener('touchmove', move);
  };
};

/**
 * With `on-drag`, React Native Web closes the keyboard on every scroll. The browser also scrolls to bring a focused
 * field into view, and the field would lose its focus at once.
 */
export const keyboardDismissMode = 'none';

const tapPx = 10;
let pressed = { clientX: 0, clientY: 0 };

/** A mouse also clicks at the end of a drag. Drops that click, because dragging with a finger presses nothing. */
const dropClickAfterDrag = (event: MouseEvent) => {
  // `detail` is 0 for a click by the keyboard, which has no position.
  const isDrag = event.detail && Math.hypot(event.clientX - pressed.clientX, event.clientY - pressed.clientY) > tapPx;
  if (!isDrag) return;
  event.preventDefault();
  event.stopPropagation();
};
globalThis.document?.addEventListener('pointerdown', (event) => (pressed = event), true);
globalThis.document?.addEventListener('click', dropClickAfterDrag, true);
