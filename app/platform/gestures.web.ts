/** A browser's gestures need no root, and a start without the library is sooner ready. */
export { View as GestureRoot } from 'react-native';

/** A browser scrolls what is pressed or focused into view, even where nothing scrolls: a sheet would stay too high. */
const stayInPlace = ({ target }: Event) => {
  if (target instanceof HTMLElement && target.style.overflow === 'hidden') target.scrollTop = 0;
};
globalThis.document?.addEventListener('scroll', stayInPlace, true);
