import { CameraView, type BarcodeScanningResult, type BarcodeType } from 'expo-camera';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePinchGesture } from 'react-native-gesture-handler';
import { isAndroid } from '@/platform/phone';

export type ScannedCode = {
  type: 'qr' | 'ean13' | 'upc_a';
  text: string;
  /** Its position on the screen, in points. */
  frame: { x: number; y: number; width: number; height: number };
};

type CameraProps = {
  /** A stopped camera keeps showing its last picture. */
  isRunning: boolean;
  hasLight: boolean;
  /** Called when the camera has started and shows a picture. */
  onReady?: () => void;
  onCode?: (code: ScannedCode) => void;
};

const codes: { barcodeTypes: BarcodeType[] } = { barcodeTypes: ['qr', 'ean13', 'upc_a'] };

// About 2,000 pixels wide: sharp enough to count bottles, and small enough for a slow connection.
const pictureSize = isAndroid ? '2048x1536' : '1920x1080';

const ignoreError = () => undefined;

let view: CameraView | null = null;
const setCameraRef = (newView: CameraView | null) => {
  view = newView;
  // The next camera may mount before this one has unmounted.
  return () => {
    if (view === newView) view = null;
  };
};

/**
 * The time from which a photo can be taken. Before the camera has started, `takePictureAsync` never resolves on Android
 * and crashes the app on iOS.
 */
let readyAt = Infinity;
/** How long a start may take. iOS calls `onCameraReady` only for the first start, so later ones are timed. */
const startMs = 1000;

/** The back camera, which also scans codes. Only one can run at a time. */
export function Camera(props: CameraProps) {
  // Android starts the camera when the view mounts, so the view mounts only when the camera is first needed.
  const [hasRun, setHasRun] = useState(props.isRunning);
  if (props.isRunning && !hasRun) setHasRun(true);
  return hasRun && <StartedCamera {...props} />;
}

function StartedCamera({ isRunning, hasLight, onReady, onCode }: CameraProps) {
  const [zoom, setZoom] = useState(0);
  const zoomBefore = useRef(0);

  // The `active` prop stops the camera only on iOS, so Android has to pause the preview.
  useEffect(() => {
    if (!isAndroid || isRunning) return undefined;
    const stopped = view;
    stopped?.pausePreview().catch(ignoreError);
    return () => void stopped?.resumePreview().catch(ignoreError);
  }, [isRunning]);

  const [hasStarted, setHasStarted] = useState(false);
  // A layout effect, so that `readyAt` is reset before the native camera stops.
  useLayoutEffect(() => {
    if (!hasStarted || !isRunning) return undefined;
    readyAt = performance.now() + startMs;
    return () => {
      readyAt = Infinity;
    };
  }, [hasStarted, isRunning]);

  const pinch = usePinchGesture({
    runOnJS: true,
    onActivate: () => {
      zoomBefore.current = zoom;
    },
    onUpdate: ({ scale }) => setZoom(Math.min(1, Math.max(0, zoomBefore.current + (scale - 1) / 4))),
  });

  const handleScan = ({ type, data, bounds }: BarcodeScanningResult) =>
    onCode?.({ type: type as ScannedCode['type'], text: data, frame: { ...bounds.origin, ...bounds.size } });

  return (
    <GestureDetector gesture={pinch}>
      <View style={StyleSheet.absoluteFill}>
        <CameraView
          ref={setCameraRef}
          active={isRunning}
          enableTorch={hasLight}
          zoom={zoom}
          pictureSize={pictureSize}
          barcodeScannerSettings={codes}
          // Always set, because Android restarts the camera when this prop is added or removed.
          onBarcodeScanned={handleScan}
          onCameraReady={() => {
            setHasStarted(true);
            onReady?.();
          }}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </GestureDetector>
  );
}

const longestWaitMs = 3000;

/** Takes a photo and returns its file URI. Rejects if there is no camera or if it does not start in time. */
export const takePhoto = async (): Promise<string> => {
  const waitsUntil = performance.now() + longestWaitMs;
  while (performance.now() < Math.min(readyAt, waitsUntil)) await new Promise((resolve) => setTimeout(resolve, 50));
  const isReady = performance.now() >= readyAt;
  const photo = isReady ? await view?.takePictureAsync({ quality: 0.7, shutterSound: false }) : undefined;
  if (!photo) throw new Error('There is no camera');
  return photo.uri;
};
