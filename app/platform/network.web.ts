import { phoneSetting, registerControl } from '@/platform/bridge';
import { listeners } from '@/platform/listeners';

declare module '@/platform/bridge' {
  interface Controls {
    online: boolean;
  }
}

const changes = listeners<boolean>();
let online = phoneSetting('online', true);

// The phone simulator cannot cut the browser's connection. Instead, requests check `isOnlineNow` before they are sent.
registerControl('online', (next) => {
  online = next;
  changes.notify(next);
});

export const isOnlineNow = (): boolean => online && (typeof navigator === 'undefined' || navigator.onLine !== false);
export const isOnline = async (): Promise<boolean> => isOnlineNow();

export const onNetworkChange = changes.add;

if (typeof window !== 'undefined') {
  window.addEventListener?.('online', () => changes.notify(isOnlineNow()));
  window.addEventListener?.('offline', () => changes.notify(isOnlineNow()));
}
