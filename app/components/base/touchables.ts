import * as ReactNative from 'react-native';
import { isAndroid, isBrowser } from '@/platform/phone';

// On Android the platform's own do not answer inside a sheet or a list that the gesture system moves.
const hasGestures = isAndroid && !isBrowser;
const gestures = hasGestures ? (require('react-native-gesture-handler') as typeof ReactNative) : ReactNative;

export const TouchableOpacity = gestures.TouchableOpacity;
export const FlatList = gestures.FlatList;
export const AnimatedFlatList = hasGestures
  ? (ReactNative.Animated.createAnimatedComponent(FlatList) as unknown as typeof ReactNative.Animated.FlatList)
  : ReactNative.Animated.FlatList;
