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
const hold = (shown: CameraView | null) => {
  view = shown;
  // The next camera may be there before this one has gone.
  return () => {
    if (view === shown) view = null;
  };
};

/** The phone's back camera, which also reads codes. There is one at a time. */
export function Camera({ isRunning, hasLight, onReady, onCode }: CameraProps) {
  const [zoom, setZoom] = useState(0);
  const zoomBefore = useRef(0);

  // `active` stops the camera of an iPhone alone.
  useEffect(() => {
    if (isAndroid) (isRunning ? view?.resumePreview() : view?.pausePreview())?.catch(() => undefined);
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
          onCameraReady={onReady}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </GestureDetector>
  );
}

/** The photo's address on the phone. Fails where there is no camera, or no picture yet. */
export const takePhoto = async (): Promise<string> => {
  const photo = await view?.takePictureAsync({ quality: 0.7, shutterSound: false });
  if (!photo) throw new Error('There is no camera');
  return photo.uri;
};
