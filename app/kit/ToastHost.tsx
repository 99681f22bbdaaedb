import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onToast, type Toast } from '@/core/toasts';
import { theme } from '@/kit/look/theme';
import { ShownToast } from '@/kit/Toasts';

/**
 * Holds the toasts above every screen; a touch beside them goes to the screen. What draws a toast brings the animations
 * along, and runs with the first one.
 */
export function ToastHost() {
  const [toasts, setToasts] = useState<Toast[]>([]);
  const hide = useCallback((toast: Toast) => setToasts((shown) => shown.filter((other) => other !== toast)), []);
  // What is said again stays where it is, and its time begins anew.
  const show = (toast: Toast) => setToasts((shown) => [...shown.filter(({ text }) => text !== toast.text), toast]);
  useEffect(() => onToast(show), []);
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.host]}>
      {toasts.map((toast) => (
        <ShownToast key={toast.text} toast={toast} onEnd={hide} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: theme.spacing[8],
    paddingBottom: theme.toastHeight,
  },
});
