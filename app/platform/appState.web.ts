import type { AppStateName } from '@/platform/appState';
import { registerControl } from '@/platform/bridge';
import { listeners } from '@/platform/listeners';

declare module '@/platform/bridge' {
  interface Controls {
    appState: AppStateName;
  }
}

const changes = listeners<AppStateName>();
let state: AppStateName = 'active';

const changeState = (next: AppStateName) => {
  if (next === state) return;
  state = next;
  changes.notify(next);
};

registerControl('appState', changeState);
if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => changeState(document.hidden ? 'background' : 'active'));
}

export const currentAppState = (): AppStateName => state;
export const onAppStateChange = changes.add;
