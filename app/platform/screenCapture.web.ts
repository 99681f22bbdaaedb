import { report } from '@/platform/bridge';

declare module '@/platform/bridge' {
  interface Reports {
    screenCapture: 'allowed' | 'blocked';
  }
}

export const allowScreenCapture = async (isAllowed: boolean): Promise<void> =>
  report('screenCapture', isAllowed ? 'allowed' : 'blocked');
