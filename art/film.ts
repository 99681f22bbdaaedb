import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

// The package tells `import` of no names.
const { createH264MP4Encoder }: typeof import('h264-mp4-encoder') = createRequire(import.meta.url)('h264-mp4-encoder');

const framesEachSecond = 12;

/** The SVG of each of its moments, which `draw` gives from 0 to 1. */
export const framesOf = (draw: (moment: number) => string, seconds: number): string[] => {
  const count = seconds * framesEachSecond;
  return Array.from({ length: count }, (_, frame) => draw(frame / count));
};

/** A film of 640 x 360, as every browser and phone plays it. */
export const film = async (frames: string[]): Promise<Buffer> => {
  const encoder = await createH264MP4Encoder();
  Object.assign(encoder, {
    width: 640,
    height: 360,
    frameRate: framesEachSecond,
    quantizationParameter: 30,
    groupOfPictures: 24,
  });
  encoder.initialize();
  for (const frame of frames) encoder.addFrameRgba(new Resvg(frame).render().pixels);
  encoder.finalize();
  const bytes = encoder.FS.readFile(encoder.outputFilename);
  encoder.delete();
  return Buffer.from(bytes);
};
