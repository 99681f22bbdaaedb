import { Suspense, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ToastHost } from '@/components/base/Toasts';
import { useStore } from '@/core/store';
import { MaintenanceScreen } from '@/shell/components/MaintenanceScreen';
import { listen, updateAlert } from '@/shell/events';
import { KitPage } from '@/shell/kit';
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

export function Root() {
  return (
    <GestureHandlerRootView style={styles.root}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Suspense>{KitPage ? <KitPage /> : <Shell />}</Suspense>
        <ToastHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
