import { Image } from 'react-native';

const longestWaitMs = 5000;

/** In pixels, as the picture itself tells; nothing for one that cannot be read, or not in time. */
export const readPictureSize = (uri: string): Promise<{ width: number; height: number } | undefined> =>
  new Promise((resolve) => {
    setTimeout(resolve, longestWaitMs);
    Image.getSize(
      uri,
      (width, height) => resolve({ width, height }),
      () => resolve(undefined),
    );
  });
