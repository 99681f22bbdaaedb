import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BaseTextInput } from '@/kit/BaseText';
import { LIGHT_GREY_BF } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';

type UnderlinedFieldProps = ComponentProps<typeof BaseTextInput> & { isWrong?: boolean };

/** A text field for a short code or number. */
export const UnderlinedField = ({ isWrong = false, style, ...input }: UnderlinedFieldProps) => (
  <BaseTextInput {...input} style={[styles.field, isWrong && styles.wrong, style]} />
);

const styles = StyleSheet.create({
  field: {
    minWidth: 0, // In a browser, a field is otherwise at least 20 letters wide.
    height: scaleSize(44),
    paddingVertical: 0,
    borderBottomWidth: 1,
    borderColor: LIGHT_GREY_BF,
    ...semiBold(18),
    color: theme.secondaryFontColor,
  },
  wrong: { borderColor: theme.formErrorColor },
});
