import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type CustomSwitchButtonProps = {
  isOn: boolean;
  /** Receives the new value. The caller keeps it: the switch always shows `isOn`. */
  onToggle: (isOn: boolean) => void;
  /** The accessibility label. */
  label: string;
};

export function CustomSwitchButton({ isOn, onToggle, label }: CustomSwitchButtonProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      hitSlop={scaleSize(10)}
      onPress={() => onToggle(!isOn)}
      style={[styles.track, { backgroundColor: isOn ? theme.switchButtonOn : theme.switchButtonOff }]}
    >
      <Animated.Image
        source={require('@assets/images/handle.png')}
        style={[styles.knob, slide, { transform: [{ translateX: isOn ? knobTravel : 0 }] }]}
      />
    </Pressable>
  );
}

const knobSize = scaleSize(24);
const gap = scaleSize(2);
const trackWidth = scaleSize(48);
const knobTravel = trackWidth - knobSize - 2 * gap;

const slide = { transitionProperty: 'transform', transitionDuration: 300 } as const;

const styles = StyleSheet.create({
  track: { width: trackWidth, padding: gap, borderRadius: scaleSize(14) },
  knob: { width: knobSize, height: knobSize },
});
