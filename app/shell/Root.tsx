import { Suspense, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from '@/core/store';
import { ToastHost } from '@/kit/ToastHost';
import { GestureRoot } from '@/platform/gestures';
import { SafeArea } from '@/platform/safeArea';
import { MaintenanceScreen } from '@/shell/components/MaintenanceScreen';
import { addAppListeners, updateAlert } from '@/shell/events';
import { Router } from '@/shell/screens/Router';
import { KitPage } from '@/shell/simulator';

function Shell() {
  const isMaintenance = useStore((state) => state.TramexHome.appMaintenanceStatus);
  const forceUpdate = useStore((state) => state.TramexHome.forceUpdate);
  useEffect(addAppListeners, []);
  useEffect(() => {
    if (forceUpdate) updateAlert();
  }, [forceUpdate]);
  return isMaintenance ? <MaintenanceScreen /> : <Router />;
}

export function Root() {
  return (
    <GestureRoot style={styles.root}>
      <SafeArea>
        <Suspense>{KitPage ? <KitPage /> : <Shell />}</Suspense>
        <ToastHost />
      </SafeArea>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
