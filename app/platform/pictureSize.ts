import { Image } from 'react-native';

const longestWaitMs = 5000;

/** The image's size in pixels. Undefined if it cannot be read, or not in time. */
export const readPictureSize = (uri: string): Promise<{ width: number; height: number } | undefined> =>
  new Promise((resolve) => {
    setTimeout(resolve, longestWaitMs);
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      () => resolve(undefined),
    );
  });
