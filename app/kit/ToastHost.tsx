import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onToast, type Toast } from '@/core/toasts';
import { theme } from '@/kit/look/theme';
import { ShownToast } from '@/kit/Toasts';

/**
 * Shows the toasts above every screen. A touch beside them goes to the screen. `Toasts.tsx` is a file of its own,
 * because it imports the animation library, which must not load before the first toast shows.
 */
export function ToastHost() {
  const [toasts, setToasts] = useState<Toast[]>([]);
  const hide = useCallback((toast: Toast) => setToasts((shown) => shown.filter((other) => other !== toast)), []);
  // A toast with the same text replaces the old one, so that its time starts again.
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
    paddingBottom: theme.toastBottomOffset,
  },
});
