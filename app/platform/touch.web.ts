import type { ViewStyle } from 'react-native';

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

/**
 * The style of a horizontal list that only the app scrolls. It replaces `scrollEnabled={false}`, with which React Native
 * Web also stops a finger on the list from scrolling the page around it.
 */
export const scrolledByApp = { overflowX: 'hidden' } as ViewStyle;

const tapPx = 10;

/**
 * The list around an element that a finger can scroll in this direction. A gesture sets `touchAction` where it takes the
 * drag itself.
 */
const findList = (target: Element, isHorizontal: boolean): Element | undefined => {
  for (let node: Element | null = target; node; node = node.parentElement) {
    const { touchAction } = (node as HTMLElement).style;
    if (touchAction && !['auto', isHorizontal ? 'pan-x' : 'pan-y'].includes(touchAction)) return undefined;
    const { overflowX, overflowY } = getComputedStyle(node);
    const isLonger = isHorizontal ? node.scrollWidth > node.clientWidth : node.scrollHeight > node.clientHeight;
    if (isLonger && /auto|scroll/.test(isHorizontal ? overflowX : overflowY)) return node;
  }
  return undefined;
};

/** Lets the mouse drag a list, as a finger does. By itself, a browser scrolls it only with the wheel. */
const dragList = ({ target, pointerType, button, clientX, clientY }: PointerEvent) => {
  if (pointerType !== 'mouse' || button || !(target instanceof Element) || target.closest('input, textarea')) return;
  const released = new AbortController();
  const options = { capture: true, signal: released.signal };
  let scroll: ((x: number, y: number) => void) | undefined;
  const move = (event: PointerEvent) => {
    const [x, y] = [clientX - event.clientX, clientY - event.clientY];
    if (!scroll && Math.hypot(x, y) > tapPx) {
      const isHorizontal = Math.abs(x) > Math.abs(y);
      const list = findList(target, isHorizontal);
      const { scrollLeft = 0, scrollTop = 0 } = list ?? {};
      // Not `scrollTo`, which React Native Web replaces with its own.
      scroll = (byX, byY) =>
        list && Object.assign(list, isHorizontal ? { scrollLeft: scrollLeft + byX } : { scrollTop: scrollTop + byY });
    }
    scroll?.(x, y);
  };
  document.addEventListener('pointermove', move, options);
  for (const end of ['pointerup', 'pointercancel']) document.addEventListener(end, () => released.abort(), options);
};
globalThis.document?.addEventListener('pointerdown', dragList, true);
// Otherwise a drag would select texts or carry a link away. Texts with `selectable` can still be selected.
globalThis.document?.documentElement.style.setProperty('-webkit-user-select', 'none');
globalThis.document?.addEventListener('dragstart', (event) => event.preventDefault(), true);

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

/** Hides the scroll bars, which take up space in most browsers for computers. A phone has none beside its lists. */
export const hideScrollBars = ({ document, CSSStyleSheet }: typeof globalThis): void => {
  // Older versions of Safari.
  if (!document.adoptedStyleSheets) return;
  const sheet = new CSSStyleSheet();
  sheet.replaceSync('* { scrollbar-width: none }');
  document.adoptedStyleSheets.push(sheet);
};
if (globalThis.document) hideScrollBars(globalThis);
