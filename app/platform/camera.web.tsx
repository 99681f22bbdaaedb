import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { phoneSetting, registerControl } from '@/platform/bridge';
import type { Camera as PhoneCamera, ScannedCode } from '@/platform/camera';
import { listeners } from '@/platform/listeners';

declare module '@/platform/bridge' {
  interface Controls {
    /** The URL of the image or video that the camera shows. If it is empty, the computer's own camera is used. */
    cameraSource: { picture?: string; film?: string };
    /** A code that the camera reports as if it had scanned it. */
    code: Pick<ScannedCode, 'type' | 'text'>;
  }
}

const sourceListeners = listeners<void>();
let source = phoneSetting('cameraSource', {});
registerControl('cameraSource', (next) => {
  source = next;
  sourceListeners.notify();
});
const codeListeners = listeners<Pick<ScannedCode, 'type' | 'text'>>();
registerControl('code', codeListeners.notify);

const longSide = 2048;

/**
 * Plays the simulator's choice in the video element. A camera, a video and an image all end up there, so photos and
 * code scanning work in the same way for each.
 */
const show = async (video: HTMLVideoElement): Promise<void> => {
  video.srcObject = null;
  if (source.film) {
    video.src = source.film;
    video.loop = true;
    return;
  }
  const constraints = { facingMode: 'environment', width: { ideal: longSide }, height: { ideal: longSide } };
  const stream = source.picture
    ? undefined
    : await navigator.mediaDevices?.getUserMedia({ video: constraints }).catch(ignoreError);
  video.srcObject = stream ?? (await paint(source.picture));
};
const ignoreError = () => undefined;

/** The image that a computer without a camera shows. */
const defaultPicture = '/media/camera.png';

const paint = async (address = defaultPicture): Promise<MediaStream> => {
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [picture.naturalWidth, picture.naturalHeight];
  const draw = () => canvas.getContext('2d')!.drawImage(picture, 0, 0);
  const stream = canvas.captureStream();
  draw();
  // The video stays black until it gets a second frame.
  setTimeout(draw, 50);
  return stream;
};

/** Pauses before the camera stops, so that the last picture stays visible. */
const stop = (video: HTMLVideoElement) => {
  video.pause();
  const stream = video.srcObject as MediaStream | null;
  stream?.getTracks().forEach((track) => track.stop());
};

type Detector = { detect: (video: HTMLVideoElement) => Promise<DetectedCode[]> };
type DetectedCode = { format: string; rawValue: string; boundingBox: DOMRectReadOnly };

const formats: Record<string, ScannedCode['type']> = { qr_code: 'qr', ean_13: 'ean13', upc_a: 'upc_a' };

let reader: Promise<Detector> | undefined;
const loadReader = (): Promise<Detector> =>
  (reader ??= import('barcode-detector/ponyfill').then(({ BarcodeDetector, prepareZXingModule }) => {
    prepareZXingModule({ overrides: { locateFile: () => `${process.env.EXPO_BASE_URL ?? ''}/zxing_reader.wasm` } });
    return new BarcodeDetector({ formats: ['qr_code', 'ean_13', 'upc_a'] });
  }));

const scanIntervalMs = 100;

/**
 * Converts a position in the video to screen coordinates. The video covers its element and is cropped (`object-fit:
 * cover`).
 */
const toScreenFrame = (video: HTMLVideoElement, { x, y, width, height }: DOMRectReadOnly): ScannedCode['frame'] => {
  const scale = Math.max(video.clientWidth / video.videoWidth, video.clientHeight / video.videoHeight);
  return {
    x: x * scale + (video.clientWidth - video.videoWidth * scale) / 2,
    y: y * scale + (video.clientHeight - video.videoHeight * scale) / 2,
    width: width * scale,
    height: height * scale,
  };
};

let view: HTMLVideoElement | null = null;

export const Camera: typeof PhoneCamera = ({ isRunning, onReady, onCode }) => {
  const video = useRef<HTMLVideoElement>(null);
  const [currentSource, setCurrentSource] = useState(source);
  useEffect(() => sourceListeners.add(() => setCurrentSource(source)), []);
  const reportCode = useEffectEvent((code: ScannedCode) => onCode?.(code));

  useEffect(() => {
    const node = video.current!;
    view = node;
    loadReader().catch(ignoreError);
    return () => {
      if (view === node) view = null;
    };
  }, []);

  useEffect(() => {
    const node = video.current!;
    if (!isRunning) return undefined;
    let isStopped = false;
    show(node)
      .then(() => (isStopped ? stop(node) : node.play()))
      .catch(ignoreError);

    const scan = async () => {
      const codes = node.readyState >= node.HAVE_CURRENT_DATA ? await (await loadReader()).detect(node) : [];
      const [first] = codes;
      if (first && !isStopped)
        reportCode({
          type: formats[first.format],
          text: first.rawValue,
          frame: toScreenFrame(node, first.boundingBox),
        });
    };
    let timer: ReturnType<typeof setTimeout>;
    const scheduleScan = () => {
      timer = setTimeout(
        () =>
          void scan()
            .catch(ignoreError)
            .then(() => isStopped || scheduleScan()),
        scanIntervalMs,
      );
    };
    scheduleScan();
    const stopListening = codeListeners.add((code) =>
      reportCode({
        ...code,
        frame: { x: node.clientWidth / 2 - 60, y: node.clientHeight / 2 - 140, width: 120, height: 120 },
      }),
    );
    return () => {
      isStopped = true;
      clearTimeout(timer);
      stopListening();
      stop(node);
    };
  }, [isRunning, currentSource]);

  return <video ref={video} muted playsInline disablePictureInPicture onPlaying={onReady} style={styles.video} />;
};

const styles = {
  video: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', objectFit: 'cover' } as const,
};

const firstPictureMs = 3000;

/** Takes the current picture, scaled down to the size of a phone's photos. */
export const takePhoto = async (): Promise<string> => {
  const waitsUntil = Date.now() + firstPictureMs;
  while (!view?.videoWidth && Date.now() < waitsUntil)
    await new Promise((resolve) => setTimeout(resolve, scanIntervalMs));
  if (!view?.videoWidth) throw new Error('There is no camera');
  const scale = Math.min(1, longSide / Math.max(view.videoWidth, view.videoHeight));
  const canvas = document.createElement('canvas');
  canvas.width = view.videoWidth * scale;
  canvas.height = view.videoHeight * scale;
  canvas.getContext('2d')!.drawImage(view, 0, 0, canvas.width, canvas.height);
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.7));
  return URL.createObjectURL(photo!);
};
