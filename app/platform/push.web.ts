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

const openedListeners = listeners<PushData>();
const messageListeners = listeners<PushData>();
registerControl('push', ({ data, how }) =>
  (how === 'open' ? messageListeners : openedListeners).notify(readPushData(data)),
);

export const getPushToken = async (): Promise<string> => `push-${await deviceId()}`;
export const onMessageOpened = openedListeners.add;
export const getInitialMessage = async (): Promise<PushData | undefined> => undefined;
export const onMessage = messageListeners.add;
