import { CameraView, type BarcodeScanningResult, type BarcodeType } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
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

let view: CameraView | null = null;
/**
 * From when on there is a picture to take. An Android camera that has not started yet answers to no request for a photo;
 * an iPhone's ends the app.
 */
let readyAt = Infinity;
/** An iPhone tells of the first start alone; the later ones are quicker. */
const restartMs = 1000;
const hold = (shown: CameraView | null) => {
  view = shown;
  readyAt = Infinity;
  // The next camera may be there before this one has gone.
  return () => {
    if (view === shown) view = null;
  };
};

/** The phone's back camera, which also reads codes. There is one at a time. */
export function Camera({ isRunning, hasLight, onReady, onCode }: CameraProps) {
  // Android starts a camera as soon as it is there: it comes when it is first to run.
  const [hasRun, setHasRun] = useState(isRunning);
  if (isRunning && !hasRun) setHasRun(true);
  const [zoom, setZoom] = useState(0);
  const zoomBefore = useRef(0);

  const hasStarted = useRef(false);
  const isPaused = useRef(false);

  // `active` stops the camera of an iPhone alone.
  useEffect(() => {
    if (isAndroid) {
      // A new one starts by itself: asked to, it may close and start once more.
      const isNew = isRunning && !isPaused.current;
      if (!isNew) (isRunning ? view?.resumePreview() : view?.pausePreview())?.catch(() => undefined);
      isPaused.current = !isRunning && !!view;
    } else if (hasStarted.current) readyAt = isRunning ? performance.now() + restartMs : Infinity;
  }, [isRunning]);

  const pinch = usePinchGesture({
    runOnJS: true,
    onActivate: () => {
      zoomBefore.current = zoom;
    },
    onUpdate: ({ scale }) => setZoom(Math.min(1, Math.max(0, zoomBefore.current + (scale - 1) / 4))),
  });

  const tell = ({ type, data, bounds }: BarcodeScanningResult) =>
    onCode?.({ type: type as ScannedCode['type'], text: data, frame: { ...bounds.origin, ...bounds.size } });

  const ready = () => {
    hasStarted.current = true;
    if (isAndroid || isRunning) readyAt = 0;
    onReady?.();
  };

  if (!hasRun) return null;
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
          onCameraReady={ready}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </GestureDetector>
  );
}

/** The photo's address on the phone. Fails where there is no camera, or no picture yet. */
export const takePhoto = async (): Promise<string> => {
  if (readyAt < Infinity) await new Promise((goOn) => setTimeout(goOn, Math.max(0, readyAt - performance.now())));
  // It may have stopped meanwhile.
  const isRunning = readyAt < Infinity;
  const photo = isRunning ? await view?.takePictureAsync({ quality: 0.7, shutterSound: false }) : undefined;
  if (!photo) throw new Error('There is no camera');
  return photo.uri;
};
