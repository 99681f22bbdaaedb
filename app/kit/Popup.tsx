import { useCallback, useEffect } from 'react';
import {
  Image,
  Modal,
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
import { BaseText } from '@/kit/BaseText';
import { ClickableText, CustomButton } from '@/kit/Buttons';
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

/** What a dialog says, by text keys, and what its buttons do. */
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
  /** The Android back key, while the popup shows. */
  onRequestClose?: () => void;
};

/** A dialog above everything else. Its owner hides it: a press changes nothing by itself. */
export function BasePopup({ visible = false, onRequestClose, ...popup }: BasePopupProps) {
  const t = useText();
  const { image, title, content, firstButtonText, secondButtonText } = popup;
  return (
    <Modal transparent visible={visible} animationType="none" statusBarTranslucent onRequestClose={onRequestClose}>
      <View style={styles.veil}>
        <View style={styles.card}>
          {image && <Image source={image} resizeMode="contain" style={[styles.image, popup.extraImageStyle]} />}
          {title && <BaseText style={[styles.title, popup.extraTitleStyle]}>{t(title)}</BaseText>}
          {content && <BaseText style={[styles.content, popup.extraContentStyle]}>{t(content)}</BaseText>}
          <CustomButton
            text={firstButtonText}
            onPress={popup.firstButtonOnPress}
            extraContainer={styles.button}
            extraButtonTouchable={styles.buttonArea}
            extraButtonText={[styles.buttonText, popup.firstButtonTextStyle]}
          />
          {secondButtonText ? (
            <ClickableText
              clickable
              text={t(secondButtonText)}
              onPress={popup.secondButtonOnPress}
              backgroundStyle={styles.secondButton}
              textStyle={[styles.secondButtonText, popup.secondButtonTextStyle]}
            />
          ) : (
            <View style={styles.noSecondButton} />
          )}
        </View>
      </View>
    </Modal>
  );
}

type PopupAnimation = {
  duration?: number;
  closeDuration?: number;
  animationType?: 'slideUp' | 'slideDown' | 'fade';
};

/** Moves a panel that a screen draws itself, in an `Animated.View` of reanimated. */
export function usePopupAnimation(
  visible: boolean,
  { duration = 500, closeDuration = 300, animationType = 'slideUp' }: PopupAnimation = {},
) {
  const { height } = useWindowDimensions();
  /** 0 hidden, 1 shown. */
  const animationValue = useSharedValue(0);

  useEffect(() => {
    animationValue.set(withTiming(visible ? 1 : 0, { duration: visible ? duration : closeDuration }));
  }, [animationValue, visible, duration, closeDuration, animationType]);

  const animationStyle = useAnimatedStyle(() => {
    if (animationType === 'fade') return { opacity: animationValue.get() };
    const hidden = animationType === 'slideDown' ? -height : height;
    return { transform: [{ translateY: hidden * (1 - animationValue.get()) }] };
  });

  /** Keep the panel drawn until `done`, which is told whether the panel came to its end or moved on elsewhere. */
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

// The panel of a transparent route reaches the screen's lower edge, under the system's gestures.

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

/** Goes first in the route, below the panel and in its colour. */
export function TransparentModalBottomMask({ height, backgroundColor = WHITE }: MaskProps) {
  if (!height) return null;
  return <View pointerEvents="none" style={[styles.mask, { height, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(76, 76, 76, 0.5)' },
  card: { width: scaleSize(327), alignItems: 'center', borderRadius: scaleSize(20), backgroundColor: WHITE },
  image: { width: scaleSize(100), height: scaleSize(135), marginTop: scaleSize(20) },
  title: {
    marginTop: scaleSize(30),
    marginHorizontal: scaleSize(20),
    ...bold(24),
    lineHeight: scaleSize(29),
    letterSpacing: 0.5,
    textAlign: 'center',
    color: BLACK,
  },
  content: {
    marginTop: scaleSize(16),
    marginHorizontal: scaleSize(20),
    ...regular(16),
    lineHeight: scaleSize(23),
    textAlign: 'center',
    color: BLACK,
  },
  button: { width: scaleSize(262), marginTop: scaleSize(24) },
  buttonArea: { height: scaleSize(44), paddingVertical: 0, alignItems: 'center' },
  buttonText: { ...regular(18), lineHeight: scaleSize(21) },
  secondButton: { marginBottom: scaleSize(24), paddingVertical: scaleSize(16), paddingHorizontal: scaleSize(20) },
  secondButtonText: {
    ...semiBold(16),
    lineHeight: scaleSize(19),
    textAlign: 'center',
    color: theme.buttonWithoutBorderColor,
  },
  noSecondButton: { height: scaleSize(30) },
  mask: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
