import { CameraView, type BarcodeScanningResult, type BarcodeType } from 'expo-camera';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePinchGesture } from 'react-native-gesture-handler';
import { isAndroid } from '@/platform/phone';

export type ScannedCode = {
  type: 'qr' | 'ean13' | 'upc_a';
  text: string;
  /** Where it stands on the screen, in points. */
  frame: { x: number; y: number; width: number; height: number };
};

type CameraProps = {
  /** A camera that does not run keeps its last picture. */
  isRunning: boolean;
  hasLight: boolean;
  /** Once there is a first picture. */
  onReady?: () => void;
  onCode?: (code: ScannedCode) => void;
};

const codes: { barcodeTypes: BarcodeType[] } = { barcodeTypes: ['qr', 'ean13', 'upc_a'] };

// About 2,000 pixels: sharp enough to count bottles, and light on a poor line.
const pictureSize = isAndroid ? '2048x1536' : '1920x1080';

const none = () => undefined;

let view: CameraView | null = null;
const hold = (shown: CameraView | null) => {
  view = shown;
  // The next camera may be there before this one has gone.
  return () => {
    if (view === shown) view = null;
  };
};

/** From when on a photo can be taken. Before its start an Android camera never answers, and an iPhone's ends the app. */
let readyAt = Infinity;
/** An iPhone tells of the first start alone. */
const startMs = 1000;

/** The phone's back camera, which also reads codes. There is one at a time. */
export function Camera(props: CameraProps) {
  // Android starts a camera as soon as it is there: it comes when it is first to run.
  const [hasRun, setHasRun] = useState(props.isRunning);
  if (props.isRunning && !hasRun) setHasRun(true);
  return hasRun && <StartedCamera {...props} />;
}

function StartedCamera({ isRunning, hasLight, onReady, onCode }: CameraProps) {
  const [zoom, setZoom] = useState(0);
  const zoomBefore = useRef(0);

  // `active` stops the camera of an iPhone alone.
  useEffect(() => {
    if (!isAndroid || isRunning) return undefined;
    const stopped = view;
    stopped?.pausePreview().catch(none);
    return () => void stopped?.resumePreview().catch(none);
  }, [isRunning]);

  const [hasStarted, setHasStarted] = useState(false);
  // Before the phone is told to stop it.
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

  const tell = ({ type, data, bounds }: BarcodeScanningResult) =>
    onCode?.({ type: type as ScannedCode['type'], text: data, frame: { ...bounds.origin, ...bounds.size } });

  return (
    <GestureDetector gesture={pinch}>
      <View style={StyleSheet.absoluteFill}>
        <CameraView
          ref={hold}
          active={isRunning}
          enableTorch={hasLight}
          zoom={zoom}
          pictureSize={pictureSize}
          barcodeScannerSettings={codes}
          // Always set: each change of it starts an Android camera anew.
          onBarcodeScanned={tell}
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

/** The photo's address on the phone. Fails where there is no camera, or none that starts in time. */
export const takePhoto = async (): Promise<string> => {
  const waitsUntil = performance.now() + longestWaitMs;
  while (performance.now() < Math.min(readyAt, waitsUntil)) await new Promise((goOn) => setTimeout(goOn, 50));
  const isReady = performance.now() >= readyAt;
  const photo = isReady ? await view?.takePictureAsync({ quality: 0.7, shutterSound: false }) : undefined;
  if (!photo) throw new Error('There is no camera');
  return photo.uri;
};
