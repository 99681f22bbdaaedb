import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { isAndroid } from '@/platform/phone';

/** From 0 to 1. */
export const getBrightness = (): Promise<number> => getBrightnessAsync();
export const setBrightness = (level: number): Promise<void> => setBrightnessAsync(level);

/** An Android phone holds a level that was set over the member's own: it goes back to that. */
export const restoreBrightness = (level: number): Promise<void> =>
  isAndroid ? restoreSystemBrightnessAsync() : setBrightnessAsync(level);
