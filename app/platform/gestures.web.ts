import { dropsTap } from '@/platform/secondTap';

/** A browser's gestures need no root, and a start without the library is sooner ready. */
export { View as GestureRoot } from 'react-native';

/** A browser scrolls what is pressed or focused into view, even where nothing scrolls: a sheet would stay too high. */
const stayInPlace = ({ target }: Event) => {
  if (target instanceof HTMLElement && target.style.overflow === 'hidden') target.scrollTop = 0;
};
globalThis.document?.addEventListener('scroll', stayInPlace, true);

/** A browser counts quick clicks at one place by itself. */
const drop = (click: MouseEvent) => {
  if (!dropsTap(click.target as Node, click.detail > 1)) return;
  click.preventDefault();
  click.stopPropagation();
};
globalThis.document?.addEventListener('click', drop, true);
