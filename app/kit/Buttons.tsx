import { useRef, type ComponentProps, type ReactNode } from 'react';
import {
  ActivityIndicator,
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type GestureResponderEvent,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { FOREST, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** `text` is a text key, or with `textHandled` the final text. */
type Label = { textHandled?: false; text?: TextKey | '' } | { textHandled: true; text?: string };

type CustomButtonProps = Label & {
  disabled?: boolean;
  /** Shows a loading indicator in place of the label. This does not disable the button. */
  isWaiting?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  extraContainer?: StyleProp<ViewStyle>;
  extraButtonTouchable?: StyleProp<ViewStyle>;
  extraButtonText?: StyleProp<TextStyle>;
  testID?: string;
};

/** A pill-shaped button with a fixed width. The caller's styles override its own, also when it is disabled. */
export function CustomButton(props: CustomButtonProps) {
  const { disabled = false, extraContainer, extraButtonTouchable, extraButtonText } = props;
  return (
    <View style={[styles.container, extraContainer]}>
      <PressArea {...props} style={[styles.pill, disabled && styles.disabledPill, extraButtonTouchable]}>
        <ButtonContent {...props} style={[styles.label, disabled && styles.disabledLabel, extraButtonText]} />
      </PressArea>
    </View>
  );
}

const pressPauseMs = 300;

/** Calls `onPress` only for the first of several quick presses. */
export function CustomButtonWithDebounce({ onPress, ...rest }: CustomButtonProps) {
  const lastPressAt = useRef(-Infinity);
  const pressOnce = (event: GestureResponderEvent) => {
    const now = performance.now();
    const isFirst = now - lastPressAt.current >= pressPauseMs;
    lastPressAt.current = now;
    if (isFirst) onPress?.(event);
  };
  return <CustomButton {...rest} onPress={pressOnce} />;
}

export const ButtonType = {
  primary: 'primary',
  secondary: 'secondary',
  text: 'text',
  briselPrimary: 'briselPrimary',
  briselSecondary: 'briselSecondary',
  briselTertiary: 'briselTertiary',
} as const;
export const ButtonSize = { large: 'large', small: 'small' } as const;

type ThemedButtonProps = CustomButtonProps & {
  buttonType?: keyof typeof ButtonType;
  buttonSize?: keyof typeof ButtonSize;
  isFullWidth?: boolean;
  extraStyles?: StyleProp<ViewStyle>;
};

/**
 * A button as wide as its label, or with `isFullWidth` as wide as its container. The styles of its type override
 * `extraButtonTouchable` and `extraButtonText`, but not `extraStyles`.
 */
export function ThemedButton(props: ThemedButtonProps) {
  const { disabled, buttonType = 'primary', buttonSize = 'large', isFullWidth, extraButtonText } = props;
  const typeStyles = stylesByType[buttonType];
  const disabledLook = buttonType === 'briselTertiary' ? disabledBrisel : disabledPrimary;
  return (
    <View style={[styles.row, props.extraContainer]}>
      <PressArea
        {...props}
        style={[
          styles.themedPressArea,
          props.extraButtonTouchable,
          buttonType !== 'text' && (buttonSize === 'large' ? styles.large : styles.small),
          typeStyles?.pressArea,
          isFullWidth && styles.fullWidth,
          props.extraStyles,
          disabled && disabledLook.pressArea,
        ]}
      >
        <ButtonContent
          {...props}
          style={[styles.themedLabel, extraButtonText, typeStyles?.label, disabled && disabledLook.label]}
        />
      </PressArea>
    </View>
  );
}

type ClickableTextProps = {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  clickable?: boolean;
  /** Shows a loading indicator in place of the text and ignores presses. */
  isWaiting?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  testID?: string;
  activeOpacity?: number;
  hitSlop?: number;
};

/** A text that can be pressed if `clickable` is set. */
export function ClickableText({
  text,
  textStyle,
  backgroundStyle,
  clickable,
  isWaiting = false,
  ...rest
}: ClickableTextProps) {
  return (
    <TouchableOpacity {...rest} {...(clickable && button)} disabled={!clickable || isWaiting} style={backgroundStyle}>
      <BaseText style={[textStyle, isWaiting && styles.hiddenLabel]}>{text}</BaseText>
      {isWaiting && <ButtonSpinner labelStyle={textStyle} />}
    </TouchableOpacity>
  );
}

/** A loading indicator over the hidden label, in the label's colour. */
const ButtonSpinner = ({ labelStyle }: { labelStyle: StyleProp<TextStyle> }) => (
  <ActivityIndicator color={StyleSheet.flatten(labelStyle)?.color} style={StyleSheet.absoluteFill} />
);

type TouchableImageProps = ComponentProps<typeof TouchableOpacity> & {
  imageResource: ImageSourcePropType;
  /** Required, because screen readers cannot read the image. */
  accessibilityLabel: string;
  imageStyle?: StyleProp<ImageStyle>;
};

export function TouchableImage({ imageResource, imageStyle, ...rest }: TouchableImageProps) {
  const { width, height } = StyleSheet.flatten(imageStyle) ?? {};
  const [beside, above] = [touchPadding(width), touchPadding(height)];
  return (
    <TouchableOpacity
      {...button}
      hitSlop={{ left: beside, right: beside, top: above, bottom: above }}
      style={imageStyle as StyleProp<ViewStyle>}
      {...rest}
    >
      <Image source={imageResource} style={imageStyle} />
    </TouchableOpacity>
  );
}

const button = { accessibilityRole: 'button' } as const;

/** The `hitSlop` on each side that enlarges a small touch area to 44 points. */
const touchPadding = (size: unknown): number =>
  typeof size === 'number' ? Math.max(0, (scaleSize(44) - size) / 2) : 0;
/** Enlarges the touch area. Buttons are at least this far apart, so it does not cover the next one. */
const pillHitSlop = { top: theme.spacing[8], bottom: theme.spacing[8] };

type PressAreaProps = Pick<CustomButtonProps, 'disabled' | 'onPress' | 'testID'> & {
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

function PressArea({ disabled = false, onPress, testID, style, children }: PressAreaProps) {
  return (
    <TouchableOpacity
      {...button}
      activeOpacity={0.8}
      disabled={disabled}
      hitSlop={pillHitSlop}
      onPress={onPress}
      testID={testID}
      style={style}
    >
      {children}
    </TouchableOpacity>
  );
}

type ButtonContentProps = Label &
  Pick<CustomButtonProps, 'isWaiting' | 'image' | 'imageStyle'> & { style: StyleProp<TextStyle> };

function ButtonContent({ isWaiting = false, image, imageStyle, style, ...label }: ButtonContentProps) {
  const t = useText();
  return (
    <>
      {image && <Image source={image} style={imageStyle} />}
      <BaseText style={[style, isWaiting && styles.hiddenLabel]}>
        {label.textHandled ? label.text : label.text && t(label.text)}
      </BaseText>
      {isWaiting && <ButtonSpinner labelStyle={style} />}
    </>
  );
}

const styles = StyleSheet.create({
  container: { width: scaleSize(327), alignSelf: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: scaleSize(13),
    borderRadius: scaleSize(100),
    backgroundColor: theme.primaryButtonColor,
  },
  disabledPill: { backgroundColor: theme.primaryButtonColorDisabled },
  /** All main buttons have the same text size and weight. */
  label: { ...theme.P1, color: theme.primaryButtonFontColor },
  disabledLabel: { color: theme.primaryButtonFontColorDisabled },
  // Not removed, so that the button keeps its width.
  hiddenLabel: { opacity: 0 },

  row: { flexDirection: 'row' },
  themedPressArea: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  large: { paddingVertical: scaleSize(12), paddingHorizontal: scaleSize(28) },
  small: { paddingVertical: scaleSize(4), paddingHorizontal: scaleSize(12) },
  fullWidth: { width: '100%' },
  themedLabel: { ...theme.P1, fontStyle: 'normal', color: theme.primaryButtonFontColor },
});

type TypeStyles = { pressArea?: ViewStyle; label?: TextStyle };
const pill = (backgroundColor: string): ViewStyle => ({ backgroundColor, borderRadius: scaleSize(100) });

const stylesByType: Record<keyof typeof ButtonType, TypeStyles> = {
  primary: {
    pressArea: pill(theme.primaryButtonColor),
    label: { color: theme.primaryButtonFontColor, fontFamily: theme.fontBold },
  },
  secondary: {},
  text: { label: { color: theme.buttonWithoutBorderColor, fontFamily: theme.fontRegular } },
  briselPrimary: { pressArea: pill(theme.brisel), label: { color: theme.shadowColor } },
  briselSecondary: { pressArea: pill(theme.shadowColor), label: { color: theme.actionButtonTextColor } },
  briselTertiary: { pressArea: pill(theme.tagSponsored), label: { color: theme.secondaryButtonFontColor } },
};

const disabledPrimary: TypeStyles = {
  pressArea: { backgroundColor: theme.primaryButtonColorDisabled },
  label: { color: theme.primaryButtonFontColorDisabled },
};
const disabledBrisel: TypeStyles = {
  pressArea: { backgroundColor: theme.briselDisabled },
  label: { color: theme.briselDisabledText },
};

/** Ready-made styles for `extraButtonTouchable` and `extraButtonText`. */
export const ButtonTouchable = StyleSheet.create({
  secondary: { backgroundColor: WHITE, borderWidth: 2, borderColor: FOREST },
  large: { paddingVertical: scaleSize(11) },
});
export const ButtonText = StyleSheet.create({
  /** All main buttons have the same text size and weight. */
  main: theme.P1,
  primary: { ...semiBold(14), color: theme.primaryButtonFontColor },
  secondary: { ...semiBold(14), color: theme.secondaryButtonFontColor },
});
