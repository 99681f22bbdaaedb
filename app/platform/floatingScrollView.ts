import { ScrollView } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { isAndroid } from '@/platform/phone';

/**
 * For a list that reaches beyond what holds it: Android hands a finger there to none of its own. In a file of its own,
 * for the start uses the library's root alone.
 */
export const FloatingScrollView = (isAndroid ? GestureScrollView : ScrollView) as typeof ScrollView;
