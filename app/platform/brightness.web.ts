import { report } from '@/platform/bridge';

declare module '@/platform/bridge' {
  interface Reports {
    brightness: number;
  }
}

let level = 0.5;

export const getBrightness = async (): Promise<number> => level;
export const setBrightness = async (next: number): Promise<void> => {
  level = next;
  report('brightness', level);
};
export const restoreBrightness = setBrightness;
