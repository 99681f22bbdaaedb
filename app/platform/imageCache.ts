import { Image } from 'expo-image';

export const clearImageCache = async (): Promise<void> => {
  await Image.clearMemoryCache();
  await Image.clearDiskCache();
};
