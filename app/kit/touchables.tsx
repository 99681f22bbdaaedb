import {
  Animated,
  FlatList as PlainList,
  TouchableOpacity as PlainTouchable,
  type TouchableOpacityProps,
} from 'react-native';
import { isAndroid, isBrowser } from '@/platform/phone';
import { isTapDropped } from '@/platform/secondTap';

type Touchables = { TouchableOpacity: typeof PlainTouchable; FlatList: typeof PlainList };

// On Android the platform's own do not answer inside a sheet or a list that the gesture system moves.
const hasGestures = isAndroid && !isBrowser;
const { TouchableOpacity: Touchable, FlatList }: Touchables = hasGestures
  ? require('react-native-gesture-handler')
  : { TouchableOpacity: PlainTouchable, FlatList: PlainList };

/** The gesture system tells also of a press that the root of the app has dropped. */
const GestureTouchable = ({ onPress, ...props }: TouchableOpacityProps) => (
  <Touchable {...props} onPress={(event) => isTapDropped() || onPress?.(event)} />
);
const TouchableOpacity = hasGestures ? GestureTouchable : Touchable;

const AnimatedFlatList = hasGestures
  ? (Animated.createAnimatedComponent(FlatList) as unknown as typeof Animated.FlatList)
  : Animated.FlatList;

export { AnimatedFlatList, FlatList, TouchableOpacity };
