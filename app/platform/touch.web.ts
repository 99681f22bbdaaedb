type List = { getScrollableNode?: () => HTMLElement } | null;

/**
 * A browser takes a finger for itself once it scrolls. At the top of a list it must not: there the app pulls.
 * Gives back what ends it.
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

/** A browser's every scroll would count as a drag, also the one that brings a field into view: it would take no text. */
export const keyboardDismissMode = 'none';

const tapPx = 10;
let pressed = { clientX: 0, clientY: 0 };

/** A mouse clicks on what it has pulled, however far. As under a finger, that opens nothing. */
const dropPull = (event: MouseEvent) => {
  // A key clicks too, without a place.
  const isPull = event.detail && Math.hypot(event.clientX - pressed.clientX, event.clientY - pressed.clientY) > tapPx;
  if (!isPull) return;
  event.preventDefault();
  event.stopPropagation();
};
globalThis.document?.addEventListener('pointerdown', (event) => (pressed = event), true);
globalThis.document?.addEventListener('click', dropPull, true);
