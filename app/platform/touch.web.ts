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
