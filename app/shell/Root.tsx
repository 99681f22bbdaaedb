import { Suspense, useEffect } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { useStore } from '@/core/store';
import { ToastHost } from '@/kit/ToastHost';
import { GestureRoot } from '@/platform/gestures';
import { MaintenanceScreen } from '@/shell/components/MaintenanceScreen';
import { listen, updateAlert } from '@/shell/events';
import { KitPage } from '@/shell/frame';
import { Router } from '@/shell/screens/Router';

function Shell() {
  const isMaintenance = useStore((state) => state.TramexHome.appMaintenanceStatus);
  const forceUpdate = useStore((state) => state.TramexHome.forceUpdate);
  useEffect(listen, []);
  useEffect(() => {
    if (forceUpdate) updateAlert();
  }, [forceUpdate]);
  return isMaintenance ? <MaintenanceScreen /> : <Router />;
}

/** A browser measures itself only after a first drawing, and the app would wait for that. */
const windowMetrics = initialWindowMetrics ?? {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

export function Root() {
  return (
    <GestureRoot style={styles.root}>
      <SafeAreaProvider initialMetrics={windowMetrics}>
        <Suspense>{KitPage ? <KitPage /> : <Shell />}</Suspense>
        <ToastHost />
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
