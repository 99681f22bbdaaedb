import { getBrightnessAsync, restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import { isAndroid } from '@/platform/phone';

/** From 0 to 1. */
export const getBrightness = (): Promise<number> => getBrightnessAsync();
export const setBrightness = (level: number): Promise<void> => setBrightnessAsync(level);

/** Ends the effect of `setBrightness`. Android returns to the system's brightness; iOS needs the previous level. */
export const restoreBrightness = (level: number): Promise<void> =>
  isAndroid ? restoreSystemBrightnessAsync() : setBrightnessAsync(level);
