import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

// Loaded with `require`, because `import` finds no named exports in this package.
const { createH264MP4Encoder }: typeof import('h264-mp4-encoder') = createRequire(import.meta.url)('h264-mp4-encoder');

const framesEachSecond = 12;

/** The frames of a film as SVG documents. `draw` receives the time, from 0 at the start to 1 at the end. */
export const framesOf = (draw: (moment: number) => string, seconds: number): string[] => {
  const count = seconds * framesEachSecond;
  return Array.from({ length: count }, (_, frame) => draw(frame / count));
};

/** Encodes the frames as an MP4 film of 640 x 360, which every browser and phone can play. */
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
