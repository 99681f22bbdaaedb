import { useCallback, useEffect } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Dialog } from '@/kit/Dialog';
import { BLACK, WHITE } from '@/kit/look/colours';
import {
  bottomSheetContentPadding,
  bottomSheetPanelInsets,
  extendToScreenBottom,
  getBottomInset,
  getBottomMaskHeight,
  scaleSize,
  scannerBottomSheetPanelInsets,
} from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** The content of a dialog, with text keys instead of texts, and what its buttons do. */
export type PopupContent = {
  image?: ImageSourcePropType;
  extraImageStyle?: StyleProp<ImageStyle>;
  title?: TextKey;
  extraTitleStyle?: StyleProp<TextStyle>;
  content?: TextKey;
  extraContentStyle?: StyleProp<TextStyle>;
  firstButtonText?: TextKey;
  firstButtonOnPress?: () => void;
  firstButtonTextStyle?: StyleProp<TextStyle>;
  secondButtonText?: TextKey;
  secondButtonOnPress?: () => void;
  secondButtonTextStyle?: StyleProp<TextStyle>;
};

type BasePopupProps = PopupContent & {
  visible?: boolean;
  /** Called for Android's back button while the popup shows. */
  onRequestClose?: () => void;
};

/** A dialog above everything else. It does not close itself: the caller hides it. */
export function BasePopup({ visible = false, onRequestClose, ...popup }: BasePopupProps) {
  const t = useText();
  const { title, content, firstButtonText, secondButtonText } = popup;
  return (
    <Dialog
      visible={visible}
      onRequestClose={onRequestClose}
      veil={theme.greyVeil}
      picture={popup.image}
      pictureStyle={[styles.image, popup.extraImageStyle]}
      title={title && t(title)}
      text={content && t(content)}
      button={{ text: firstButtonText ? t(firstButtonText) : '', onPress: popup.firstButtonOnPress }}
      secondButton={secondButtonText && { text: t(secondButtonText), onPress: popup.secondButtonOnPress }}
      look={{
        card: [styles.card, !secondButtonText && styles.cardWithOneButton],
        title: [styles.title, popup.extraTitleStyle],
        text: [styles.content, popup.extraContentStyle],
        button: styles.button,
        buttonText: [styles.buttonText, popup.firstButtonTextStyle],
        secondButton: styles.secondButton,
        secondButtonText: [styles.secondButtonText, popup.secondButtonTextStyle],
      }}
    />
  );
}

type PopupAnimation = {
  duration?: number;
  closeDuration?: number;
  animationType?: 'slideUp' | 'slideDown' | 'fade';
};

/** Animates a panel that a screen renders itself. The style is for reanimated's `Animated.View`. */
export function usePopupAnimation(
  visible: boolean,
  { duration = 500, closeDuration = 300, animationType = 'slideUp' }: PopupAnimation = {},
) {
  const { height } = useWindowDimensions();
  /** From 0, hidden, to 1, fully shown. */
  const animationValue = useSharedValue(0);

  useEffect(() => {
    animationValue.set(withTiming(visible ? 1 : 0, { duration: visible ? duration : closeDuration }));
  }, [animationValue, visible, duration, closeDuration, animationType]);

  const animationStyle = useAnimatedStyle(() => {
    if (animationType === 'fade') return { opacity: animationValue.get() };
    const hidden = animationType === 'slideDown' ? -height : height;
    return { transform: [{ translateY: hidden * (1 - animationValue.get()) }] };
  });

  /** Keep the panel mounted until `done` is called. It receives false if another animation has interrupted this one. */
  const closeWithAnimation = useCallback(
    (done?: (isFinished: boolean) => void) => {
      animationValue.set(
        withTiming(0, { duration: closeDuration }, (isFinished) => {
          if (done) scheduleOnRN(done, !!isFinished);
        }),
      );
    },
    [animationValue, closeDuration],
  );

  return { animationValue, animationStyle, closeWithAnimation };
}

// Sizes for the panel of a transparent route, whose background also covers the bottom inset.

export function useTransparentModalBottomInsets(extraSpacing = 20) {
  const safeAreaInsets = useSafeAreaInsets();
  return {
    safeAreaInsets,
    bottomInset: getBottomInset(safeAreaInsets),
    bottomMaskHeight: getBottomMaskHeight(safeAreaInsets),
    contentBottomPadding: bottomSheetContentPadding(safeAreaInsets, extraSpacing),
    panelExtendStyle: extendToScreenBottom(safeAreaInsets),
    panelInsets: bottomSheetPanelInsets(safeAreaInsets, extraSpacing),
  };
}

export function useScannerModalBottomInsets(extraSpacing = 20) {
  const safeAreaInsets = useSafeAreaInsets();
  return {
    safeAreaInsets,
    bottomInset: safeAreaInsets.bottom,
    bottomMaskHeight: safeAreaInsets.bottom,
    panelInsets: scannerBottomSheetPanelInsets(safeAreaInsets, extraSpacing),
  };
}

type MaskProps = { height?: number; backgroundColor?: string };

/** Fills the bottom inset with the panel's colour. Render it before the panel, so that it is behind it. */
export function TransparentModalBottomMask({ height, backgroundColor = WHITE }: MaskProps) {
  if (!height) return null;
  return <View pointerEvents="none" style={[styles.mask, { height, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  card: { paddingTop: 0, paddingHorizontal: scaleSize(20), paddingBottom: scaleSize(24) },
  cardWithOneButton: { paddingBottom: scaleSize(30) },
  image: { width: scaleSize(100), height: scaleSize(135), marginTop: scaleSize(20), marginBottom: 0 },
  title: {
    marginTop: scaleSize(30),
    ...bold(24),
    lineHeight: scaleSize(29),
    letterSpacing: 0.5,
    color: BLACK,
  },
  content: { marginTop: scaleSize(16), ...regular(16), lineHeight: scaleSize(23), color: BLACK },
  button: { width: scaleSize(262), marginTop: scaleSize(24) },
  buttonText: { ...regular(18), lineHeight: scaleSize(21) },
  secondButton: { marginVertical: 0, paddingVertical: scaleSize(16), paddingHorizontal: scaleSize(20) },
  secondButtonText: { ...semiBold(16), lineHeight: scaleSize(19) },
  mask: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
