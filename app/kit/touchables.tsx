import {
  ScrollView as PlainScrollView,
  StyleSheet,
  TouchableOpacity as PlainTouchable,
  type TouchableOpacityProps,
} from 'react-native';
import { isAndroid, isBrowser } from '@/platform/phone';
import { isTapDropped } from '@/platform/secondTap';

type Touchables = { TouchableOpacity: typeof PlainTouchable; ScrollView: typeof PlainScrollView };

// On Android the platform's own do not answer inside a sheet or a list that the gesture system moves, and a list that
// reaches beyond what holds it does not scroll.
const hasGestures = isAndroid && !isBrowser;
const { TouchableOpacity: Touchable, ScrollView }: Touchables = hasGestures
  ? require('react-native-gesture-handler')
  : { TouchableOpacity: PlainTouchable, ScrollView: PlainScrollView };

/**
 * The gesture system's button stands around what `style` describes, so what places it goes there. It knows no `aria-`
 * names, and tells also of a press that the root of the app has dropped.
 */
function GestureTouchable({ onPress, style, ...props }: TouchableOpacityProps) {
  const { position, top, right, bottom, left, alignSelf, flex, ...look } = StyleSheet.flatten(style) ?? {};
  const { 'aria-label': accessibilityLabel, 'aria-expanded': expanded, 'aria-selected': selected, disabled } = props;
  const outer = {
    containerStyle: { position, top, right, bottom, left, alignSelf, flex },
    accessibilityState: { expanded, selected, disabled: !!disabled },
  };
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      {...outer}
      {...props}
      style={[styles.filling, look]}
      onPress={(event) => isTapDropped() || onPress?.(event)}
    />
  );
}
const TouchableOpacity = hasGestures ? GestureTouchable : Touchable;

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });

export { ScrollView, TouchableOpacity };
