import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useFocusCheck } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { ClickableText, CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { Overlay, OverlayTitle, type OverlayProps } from '@/kit/Overlay';

export type DialogButton = {
  text: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Ignores presses. The main button also shows a loading indicator in place of its label. */
  isWaiting?: boolean;
};

type ButtonLook = {
  button?: StyleProp<ViewStyle>;
  buttonText?: StyleProp<TextStyle>;
  secondButton?: StyleProp<ViewStyle>;
  secondButtonText?: StyleProp<TextStyle>;
};

type DialogButtonsProps = {
  button: DialogButton;
  /** Shown below `button`, as a text without a background. */
  secondButton?: DialogButton;
  look?: ButtonLook;
};

type DialogProps = OverlayProps &
  Omit<DialogButtonsProps, 'look'> & {
    picture?: ImageSourcePropType;
    /** Usually sets the size. */
    pictureStyle?: StyleProp<ImageStyle>;
    /** Places the upper half of the picture above the card. */
    isPictureRaised?: boolean;
    title?: string;
    text?: ReactNode;
    /** Shown between the text and the buttons. */
    children?: ReactNode;
    /** Styles for a dialog that differs from the usual design. */
    look?: ButtonLook & { card?: StyleProp<ViewStyle>; title?: StyleProp<TextStyle>; text?: StyleProp<TextStyle> };
  };

/** A card in the middle of the screen with a message or question. It does not close itself: the caller hides it. */
export function Dialog(props: DialogProps) {
  const { picture, pictureStyle, isPictureRaised, title, text, children, button, secondButton, look = {} } = props;
  const { height } = StyleSheet.flatten([styles.picture, pictureStyle]) as ImageStyle;
  const rise = isPictureRaised ? Number(height) / 2 : 0;
  return (
    <Overlay {...props} style={styles.screen}>
      <View style={[styles.card, isPictureRaised && { marginTop: rise, paddingTop: 0 }, look.card]}>
        {picture && (
          <Image
            source={picture}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
            aria-hidden
            style={[styles.picture, pictureStyle, isPictureRaised && { marginTop: -rise }]}
          />
        )}
        {!!title && (
          <OverlayTitle visible={props.visible} style={[styles.title, look.title]}>
            {title}
          </OverlayTitle>
        )}
        {!!text && <BaseText style={[styles.text, look.text]}>{text}</BaseText>}
        {children}
        <DialogButtons button={button} secondButton={secondButton} look={look} />
      </View>
    </Overlay>
  );
}

export function DialogButtons({ button, secondButton, look = {} }: DialogButtonsProps) {
  const isOnTop = useFocusCheck();
  const press = (pressed: DialogButton) => () => {
    if (isOnTop() && !pressed.isWaiting) pressed.onPress?.();
  };
  return (
    <>
      <CustomButton
        textHandled
        text={button.text}
        disabled={button.disabled}
        isWaiting={button.isWaiting}
        onPress={press(button)}
        extraContainer={[styles.button, look.button]}
        extraButtonTouchable={styles.buttonArea}
        extraButtonText={look.buttonText}
      />
      {secondButton && (
        <ClickableText
          clickable={!secondButton.disabled}
          text={secondButton.text}
          onPress={press(secondButton)}
          backgroundStyle={[styles.secondButton, look.secondButton]}
          textStyle={[styles.secondButtonText, look.secondButtonText]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center' },
  card: {
    width: scaleSize(327),
    alignItems: 'center',
    padding: theme.spacing[24],
    borderRadius: scaleSize(20),
    backgroundColor: theme.primaryBackgroundColor,
  },
  picture: { width: scaleSize(180), height: scaleSize(120), marginBottom: theme.spacing[16] },
  title: {
    ...bold(20),
    lineHeight: scaleSize(26),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  text: {
    marginTop: theme.spacing[8],
    ...regular(14),
    lineHeight: scaleSize(20),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  button: { width: '100%', marginTop: theme.spacing[20] },
  buttonArea: { height: scaleSize(44), paddingVertical: 0 },
  secondButton: {
    marginTop: theme.spacing[8],
    marginBottom: -theme.spacing[8],
    paddingVertical: scaleSize(10),
    paddingHorizontal: theme.spacing[16],
  },
  secondButtonText: { ...theme.P1, textAlign: 'center', color: theme.buttonWithoutBorderColor },
});
