import { useState } from 'react';
import { Image, Modal, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { navGoBack } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ClickableText, CustomButton } from '@/kit/Buttons';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';

type LocationDialogProps = {
  picture: ImageSourcePropType;
  title: string;
  content: string;
  buttonText: string;
  /** After the dialog has gone. */
  onPress?: () => void;
  secondButtonText?: string;
  onSecondPress?: () => void;
};

/**
 * A question or a hint about where the member stands, under a picture that leans over the card. A route's only content:
 * each button closes it.
 */
export function LocationDialog(props: LocationDialogProps) {
  const { picture, title, content, buttonText, onPress, secondButtonText, onSecondPress } = props;
  const [isShown, setIsShown] = useState(true);
  // Gone at once: a second tap would leave the screen below too.
  const leave = (next?: () => void) => {
    setIsShown(false);
    navGoBack();
    next?.();
  };
  return (
    <Modal transparent visible={isShown} animationType="none" statusBarTranslucent onRequestClose={() => leave()}>
      <View style={styles.screen}>
        <View style={styles.veil} />
        <View accessibilityViewIsModal style={styles.card}>
          <Image source={picture} style={styles.picture} />
          <BaseText role="heading" style={styles.title}>
            {title}
          </BaseText>
          <BaseText style={styles.content}>{content}</BaseText>
          <CustomButton
            textHandled
            text={buttonText}
            onPress={() => leave(onPress)}
            extraContainer={styles.button}
            extraButtonText={ButtonText.main}
          />
          {secondButtonText && (
            <ClickableText
              clickable
              text={secondButtonText}
              onPress={() => leave(onSecondPress)}
              backgroundStyle={styles.secondButton}
              textStyle={styles.secondButtonText}
            />
          )}
        </View>
      </View>
    </Modal>
  );
}

const pictureHeight = scaleSize(150);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: pictureHeight / 2 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.popupMask, opacity: 0.75 },
  card: {
    width: scaleSize(327),
    alignItems: 'center',
    paddingHorizontal: theme.spacing[24],
    paddingBottom: theme.spacing[24],
    borderRadius: scaleSize(20),
    backgroundColor: WHITE,
  },
  picture: { width: scaleSize(220), height: pictureHeight, marginTop: -pictureHeight / 2 },
  title: {
    marginTop: theme.spacing[16],
    ...bold(20),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  content: {
    marginTop: theme.spacing[12],
    ...regular(14),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  button: { width: '100%', marginTop: theme.spacing[24] },
  secondButton: { marginTop: theme.spacing[8], paddingVertical: scaleSize(10), paddingHorizontal: theme.spacing[24] },
  secondButtonText: {
    ...semiBold(14),
    textAlign: 'center',
    color: theme.buttonWithoutBorderColor,
  },
});
