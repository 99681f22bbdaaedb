import { writeFileSync } from 'node:fs';
import { encode } from 'uqr';
import { barsOf } from '../art/codes.ts';

// Writes a video for Chromium's fake camera. The app reads the codes in it as it does with a real camera.

const [width, height] = [640, 480];
const framesPerSecond = 5;

const frame = (isDark: (x: number, y: number) => boolean): Buffer => {
  const picture = Buffer.alloc((width * height * 3) / 2, 128);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) picture[y * width + x] = isDark(x, y) ? 16 : 235;
  }
  return picture;
};

const qrCode = (text: string): Buffer => {
  const { data, size } = encode(text, { border: 2 });
  const step = Math.floor(height / size);
  return frame((x, y) => data[Math.floor(y / step)]?.[Math.floor((x - 80) / step)] ?? false);
};

const barcode = (number: string): Buffer => {
  const bars = barsOf(number);
  return frame((x, y) => y > 120 && y < 360 && bars[Math.floor((x - 130) / 4)] === '1');
};

/** Shows each code for two seconds: 13 digits as a barcode, everything else as a QR code. */
export const writeFilm = (path: string, codes: string[]): void => {
  const pictures = codes.map((code) => (/^\d{13}$/.test(code) ? barcode(code) : qrCode(code)));
  const frames = pictures.flatMap((picture) =>
    Array.from({ length: 2 * framesPerSecond }, () => [Buffer.from('FRAME\n'), picture]).flat(),
  );
  const head = `YUV4MPEG2 W${width} H${height} F${framesPerSecond}:1 Ip A1:1 C420jpeg\n`;
  writeFileSync(path, Buffer.concat([Buffer.from(head), ...frames]));
};

/** Arguments with which Chromium uses the video as its camera, and does not ask for permission. */
export const cameraWith = (path: string): string[] => [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${path}`,
];
