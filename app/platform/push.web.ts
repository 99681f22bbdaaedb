import { registerControl } from '@/platform/bridge';
import { deviceId } from '@/platform/device';
import { listeners } from '@/platform/listeners';
import { readPushData, type PushData } from '@/platform/pushData';

export type { PushData } from '@/platform/pushData';

declare module '@/platform/bridge' {
  interface Controls {
    push: { data: Record<string, string>; how: 'open' | 'background' };
  }
}

const opened = listeners<PushData>();
const messageListeners = listeners<PushData>();
registerControl('push', ({ data, how }) => (how === 'open' ? messageListeners : opened).notify(readPushData(data)));

export const getPushToken = async (): Promise<string> => `push-${await deviceId()}`;
export const onMessageOpened = opened.add;
export const getInitialMessage = async (): Promise<PushData | undefined> => undefined;
export const onMessage = messageListeners.add;
