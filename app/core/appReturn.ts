import { currentAppState, onAppStateChange } from '@/platform/appState';

/** Calls back each time the member comes back to the app. Gives the way to end it. */
export const onReturnToApp = (listener: () => void): (() => void) => {
  let previous = currentAppState();
  return onAppStateChange((next) => {
    if (next === 'active' && previous !== 'active') listener();
    previous = next;
  });
};
