import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsScreenFocused } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BLACK_TRULY, PRIMARY_GREEN } from '@/kit/look/colours';
import { currentAppState, onAppStateChange } from '@/platform/appState';
import { Camera } from '@/platform/camera';
import { readCode } from '@/scanner/flows/recording';
import { activeRetiredFeature, isCameraShown } from '@/scanner/models/scanner';

const useIsAppActive = (): boolean => {
  const [isActive, setIsActive] = useState(() => currentAppState() === 'active');
  useEffect(() => onAppStateChange((state) => setIsActive(state === 'active')), []);
  return isActive;
};

/** The camera preview. While the member is on the select page it stays mounted, but stopped and invisible. */
export function Viewfinder() {
  const isOnTop = useIsScreenFocused();
  const isAppActive = useIsAppActive();
  const isShown = useStore(isCameraShown);
  const mayRun = useStore((state) => !state.scanner.isPaused && !activeRetiredFeature(state));
  const hasLight = useStore((state) => state.scanner.flashMode === 'on');
  const codeFrame = useStore((state) => state.scanner.codeFrame);
  const [isReady, setIsReady] = useState(false);
  return (
    <View pointerEvents={isShown ? 'auto' : 'none'} style={[StyleSheet.absoluteFill, !isShown && styles.hidden]}>
      <Camera
        isRunning={isShown && mayRun && isOnTop && isAppActive}
        hasLight={hasLight}
        onReady={() => setIsReady(true)}
        onCode={readCode}
      />
      {!isReady && <View style={styles.cover} />}
      {codeFrame && (
        <View
          style={[
            styles.code,
            { left: codeFrame.x, top: codeFrame.y, width: codeFrame.width, height: codeFrame.height },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: BLACK_TRULY },
  code: { position: 'absolute', borderWidth: 2, borderColor: PRIMARY_GREEN },
});
