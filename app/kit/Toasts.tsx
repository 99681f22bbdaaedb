import { useEffect } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import Animated, { FadeInDown, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Toast, ToastIcon } from '@/core/toasts';
import { BaseText } from '@/kit/BaseText';
import { LiveText } from '@/kit/LiveText';
import { WHITE } from '@/kit/look/colours';
import { scaleHeight, scaleSize } from '@/kit/look/sizes';
import { medium, theme } from '@/kit/look/theme';
import { announceToScreenReader } from '@/platform/speech';

const moveMs = 200;

export function ShownToast({ toast, onEnd }: { toast: Toast; onEnd: (toast: Toast) => void }) {
  useEffect(() => {
    // A toast often appears while a popup closes. VoiceOver then returns to the element that was selected before the
    // popup, and reading that element would interrupt a text with a lower priority.
    announceToScreenReader(toast.text, 'high');
    const timer = setTimeout(() => onEnd(toast), toast.durationMs);
    return () => clearTimeout(timer);
  }, [toast, onEnd]);
  return (
    <Animated.View
      entering={FadeInDown.duration(moveMs)}
      exiting={FadeOut.duration(moveMs)}
      layout={LinearTransition.duration(moveMs)}
    >
      <TouchableOpacity
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        activeOpacity={0.8}
        onPress={() => onEnd(toast)}
        style={styles.toast}
      >
        {toast.icon ? (
          <CustomToast {...toast} />
        ) : (
          <BaseText style={[styles.text, styles.plainText]}>{toast.text}</BaseText>
        )}
      </TouchableOpacity>
    </Animated.View>
  );
}

type CustomToastProps = Pick<Toast, 'icon' | 'text' | 'iconStyle' | 'textStyle' | 'containerStyle'>;

/** The content of a toast with an icon. */
export function CustomToast({ icon, text, iconStyle, textStyle, containerStyle }: CustomToastProps) {
  return (
    <View style={[styles.content, containerStyle]}>
      {icon && <Image source={pictureOf(icon)} resizeMode="contain" style={[styles.icon, iconStyle]} />}
      <BaseText style={[styles.text, styles.besideIcon, textStyle]}>{text}</BaseText>
    </View>
  );
}

/** A toast for a sheet or another `Modal`, which would cover the usual toasts. The caller removes it. */
export function CustomToastView({ message }: { message: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="none" style={[styles.ownPlace, { paddingBottom: bottom }]}>
      <View style={[styles.toast, styles.ownToast]}>
        <LiveText style={styles.text}>{message}</LiveText>
      </View>
    </View>
  );
}

const pictureOf = (icon: ToastIcon): ImageSourcePropType => {
  if (icon === 'noInternet') return require('@assets/images/noInternet.png');
  if (icon === 'serverError') return require('@assets/images/icnWarning.png');
  return icon === 'caution' ? require('@assets/images/toast/caution.png') : icon;
};

const styles = StyleSheet.create({
  toast: {
    ...theme.borderRadius.a8,
    backgroundColor: 'rgba(74, 74, 74, 0.8)',
    boxShadow: '0px 2px 6px rgba(60, 60, 60, 0.7)',
  },
  content: {
    minHeight: scaleSize(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[12],
    paddingVertical: theme.spacing[8],
  },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  text: {
    width: scaleSize(250),
    ...medium(12),
    lineHeight: scaleSize(15),
    color: WHITE,
  },
  besideIcon: { marginLeft: scaleHeight(9) },
  plainText: {
    width: 'auto',
    maxWidth: scaleSize(300),
    paddingHorizontal: theme.spacing[16],
    paddingVertical: theme.spacing[12],
    textAlign: 'center',
  },
  ownPlace: { position: 'absolute', bottom: theme.toastBottomOffset, width: '100%', alignItems: 'center' },
  ownToast: {
    paddingVertical: scaleHeight(9),
    paddingHorizontal: scaleSize(12),
    boxShadow: '4px 4px 6px rgba(60, 60, 60, 0.7)',
  },
});
