import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { PRIMARY_BLACK } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type CheckboxInputProps = {
  text?: string;
  /** The accessibility label, for a checkbox whose text is elsewhere on the screen. */
  label?: string;
  isChecked?: boolean;
  onPress?: () => void;
};

/** A controlled checkbox: the caller keeps `isChecked`. */
export function CheckboxInput({ text = 'default', label, isChecked = false, onPress }: CheckboxInputProps) {
  return (
    <TouchableOpacity
      activeOpacity={1}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isChecked}
      onPress={onPress}
      style={styles.row}
    >
      <Image source={isChecked ? ticked() : empty()} resizeMode="contain" style={styles.box} />
      <BaseText style={styles.text}>{text}</BaseText>
    </TouchableOpacity>
  );
}

const ticked = () => require('@assets/images/progressive/check.png');
const empty = () => require('@assets/images/progressive/unCheck.png');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { width: scaleSize(24), height: scaleSize(24), marginRight: scaleSize(4) },
  text: { ...theme.P3, flexShrink: 1, color: PRIMARY_BLACK },
});
