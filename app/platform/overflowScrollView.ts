import { ScrollView } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { isAndroid } from '@/platform/phone';

/**
 * A scroll view for a list that extends beyond its parent, such as an open drop-down. React Native's own gets no
 * touches there on Android. It has its own file, so that the app can start without loading the gesture library's
 * scroll view.
 */
export const OverflowScrollView = (isAndroid ? GestureScrollView : ScrollView) as typeof ScrollView;
