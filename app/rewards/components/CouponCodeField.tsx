import { useRef, useState, type ComponentProps, type ComponentRef } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { BaseTextInput } from '@/kit/BaseText';
import { FOREST, PALE_PINK } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type CouponCodeFieldProps = Omit<ComponentProps<typeof BaseTextInput>, 'value' | 'onChangeText'> & {
  value: string;
  onChangeText: (value: string) => void;
  cellCount: number;
  error: boolean;
};

/** The field for the shop's PIN, with one cell for each digit. The PIN is secret, so filled cells show a dot. */
export function CouponCodeField({ value, onChangeText, cellCount, error, ...field }: CouponCodeFieldProps) {
  const input = useRef<ComponentRef<typeof BaseTextInput>>(null);
  const [hasFocus, setHasFocus] = useState(false);

  const change = (text: string) => {
    const typed = text.replace(/\D/g, '');
    // A wrong PIN stays in the field. The next digit begins a new one, and does not send the wrong one again. VoiceOver
    // may have moved the caret to the start, so the new digit can come before or after the wrong PIN.
    const isNew = value.length === cellCount && typed.length > cellCount;
    const digits = (isNew ? typed.replace(value, '') : typed).slice(0, cellCount);
    onChangeText(digits);
    if (digits.length === cellCount) input.current?.blur();
  };
  const clearFrom = (cell: number) => {
    if (cell < value.length) onChangeText(value.slice(0, cell));
    // Android's back button closes the keyboard but keeps the focus, so `focus` alone would not open it again.
    if (!Keyboard.isVisible()) input.current?.blur();
    input.current?.focus();
  };
  const colourOf = (cell: number) => {
    if (error) return theme.formErrorColor;
    return hasFocus && cell === value.length ? FOREST : PALE_PINK;
  };
  return (
    <View style={styles.row}>
      {/* Not `secureTextEntry`, because iOS clears such a field at the first digit after a correction. */}
      <BaseTextInput
        {...field}
        ref={input}
        value={value}
        onChangeText={change}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        keyboardType="number-pad"
        autoComplete="off"
        caretHidden
        // Hides the menu with "Copy", because the shop's PIN is secret.
        contextMenuHidden
        style={styles.input}
      />
      {Array.from({ length: cellCount }, (_, cell) => (
        <Pressable
          key={cell}
          accessible={false}
          onPress={() => clearFrom(cell)}
          style={[styles.cell, { borderColor: colourOf(cell) }]}
        >
          {cell < value.length && <View style={styles.dot} />}
          {hasFocus && cell === value.length && <View style={styles.cursor} />}
        </Pressable>
      ))}
    </View>
  );
}

const cellSize = scaleSize(45);
const dotSize = scaleSize(14);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: theme.spacing[8] },
  // The invisible field fills the row behind the cells, because screen readers skip a view with opacity 0 or with a size
  // of a few pixels. Its text is tiny, so that a tap between two cells puts the caret at the end.
  input: { ...StyleSheet.absoluteFill, fontSize: 1, lineHeight: cellSize, color: 'transparent' },
  cell: {
    width: cellSize,
    height: cellSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
  },
  // The dot and the cursor ignore touches, because a tap on a view that is then unmounted would be lost.
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2, backgroundColor: FOREST, pointerEvents: 'none' },
  cursor: { width: 2, height: scaleSize(22), backgroundColor: FOREST, pointerEvents: 'none' },
});
