import { Image } from 'expo-image';

/** Frees what pictures hold in memory, then on the phone. */
export const clearImageCache = async (): Promise<void> => {
  await Image.clearMemoryCache();
  await Image.clearDiskCache();
};
