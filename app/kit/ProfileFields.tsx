import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type KeyboardTypeOptions } from 'react-native';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import { LiveText } from '@/kit/LiveText';
import { DARK_CYAN, NAVY_BLUE, PALE_PINK } from '@/kit/look/colours';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';

type TitleProps = { title: string; isRequired?: boolean };

export function ProfileFieldTitle({ title, isRequired = false }: TitleProps) {
  return (
    <View style={styles.titleRow}>
      <BaseText style={styles.title}>{title}</BaseText>
      {isRequired && <Image source={require('@assets/images/fieldReqireIcon.png')} style={styles.required} />}
    </View>
  );
}

export function ProfileUnEditableField({ value, ...title }: TitleProps & { value: string | null }) {
  return (
    <View style={styles.fixedField}>
      <View style={styles.fixedRow}>
        <ProfileFieldTitle {...title} />
        <BaseText style={styles.fixedValue}>{value}</BaseText>
      </View>
      <View style={styles.line} />
    </View>
  );
}

type ProfileInputFieldProps = TitleProps & {
  value: string | null;
  valueChange: (value: string) => void;
  placeHolder: string;
  inputError?: boolean;
  errorMessage?: string;
  /** Shown below the field after its first focus, unless there is an error. */
  hint?: string;
  isHidden?: boolean;
  keyboardType?: KeyboardTypeOptions;
  onFocus?: () => void;
  /** Shown at the right end of the field. */
  button?: ReactNode;
};

export function ProfileInputField({
  title,
  isRequired,
  value,
  valueChange,
  placeHolder,
  inputError = false,
  errorMessage,
  hint,
  isHidden = false,
  keyboardType,
  onFocus,
  button,
}: ProfileInputFieldProps) {
  const [wasFocused, setWasFocused] = useState(false);
  const message = inputError ? errorMessage : wasFocused && hint;
  return (
    <View style={styles.field}>
      <ProfileFieldTitle title={title} isRequired={isRequired} />
      <View style={styles.inputRow}>
        <BaseTextInput
          accessibilityLabel={title}
          value={value ?? ''}
          onChangeText={valueChange}
          onFocus={() => {
            setWasFocused(true);
            onFocus?.();
          }}
          secureTextEntry={isHidden}
          keyboardType={keyboardType}
          // Otherwise a phone capitalises the first letter, as in "Mei@…". In a password, the member would not see it.
          autoCapitalize="none"
          autoCorrect={false}
          useDefaultFontFamily={!!value}
          style={styles.input}
        />
        {!wasFocused && !value && (
          // Not the input's own placeholder, which has only one line and would be cut off.
          <View pointerEvents="none" style={styles.placeHolder}>
            <BaseText style={styles.placeHolderText}>{placeHolder}</BaseText>
          </View>
        )}
        {button}
      </View>
      <View style={[styles.line, wasFocused && styles.focusedLine]} />
      {message && <LiveText style={[styles.message, inputError && styles.error]}>{message}</LiveText>}
    </View>
  );
}

export type ProfileChoiceFieldProps = {
  title: string;
  /** The chosen option, or a placeholder. */
  text: string;
  isChosen: boolean;
  onPress: () => void;
};

/** A field that opens a picker. */
export function ProfileChoiceField({ title, text, isChosen, onPress }: ProfileChoiceFieldProps) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.field}>
      <ProfileFieldTitle title={title} />
      <View style={styles.inputRow}>
        <BaseText numberOfLines={1} style={[styles.choice, isChosen && styles.chosen]}>
          {text}
        </BaseText>
        <Image source={require('@assets/images/arrow_down.png')} resizeMode="contain" style={styles.arrow} />
      </View>
      <View style={styles.line} />
    </TouchableOpacity>
  );
}

const inputHeight = scaleSize(44);

const styles = StyleSheet.create({
  field: { paddingTop: scaleSize(14), paddingHorizontal: theme.paddingHorizontal },
  fixedField: { paddingHorizontal: theme.paddingHorizontal },
  fixedRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    minHeight: scaleSize(48),
    paddingVertical: scaleSize(8),
  },
  titleRow: { flexDirection: 'row' },
  title: { ...bold(14), color: theme.primaryFontColor },
  required: { width: scaleSize(6), height: scaleSize(6), marginLeft: scaleSize(3) },
  fixedValue: { flex: 1, fontSize: scaleFontSize(14), textAlign: 'right', color: theme.secondaryFontColor },
  inputRow: { flexDirection: 'row', alignItems: 'center', height: inputHeight },
  input: {
    flex: 1,
    height: inputHeight,
    padding: 0,
    ...regular(16),
    color: theme.secondaryFontColor,
    outlineWidth: 0,
  },
  placeHolder: { position: 'absolute', left: 0, right: scaleSize(40) },
  placeHolderText: { fontSize: scaleFontSize(14), color: theme.descriptionThird },
  choice: { flex: 1, fontSize: scaleFontSize(16), color: theme.descriptionThird },
  chosen: { color: DARK_CYAN },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
  line: { height: 1, backgroundColor: PALE_PINK },
  focusedLine: { backgroundColor: NAVY_BLUE },
  message: { marginTop: scaleSize(6), fontSize: scaleFontSize(12), color: theme.description },
  error: { color: theme.formErrorColor },
});
