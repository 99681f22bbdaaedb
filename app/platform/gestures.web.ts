/** A browser's gestures need no root, and a start without the library is sooner ready. */
export { View as GestureRoot } from 'react-native';
