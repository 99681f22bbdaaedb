import { Animated, FlatList as PlainList, TouchableOpacity as PlainTouchable } from 'react-native';
import { isAndroid, isBrowser } from '@/platform/phone';

type Touchables = { TouchableOpacity: typeof PlainTouchable; FlatList: typeof PlainList };

// On Android the platform's own do not answer inside a sheet or a list that the gesture system moves.
const hasGestures = isAndroid && !isBrowser;
const { TouchableOpacity, FlatList }: Touchables = hasGestures
  ? require('react-native-gesture-handler')
  : { TouchableOpacity: PlainTouchable, FlatList: PlainList };

const AnimatedFlatList = hasGestures
  ? (Animated.createAnimatedComponent(FlatList) as unknown as typeof Animated.FlatList)
  : Animated.FlatList;

export { AnimatedFlatList, FlatList, TouchableOpacity };
