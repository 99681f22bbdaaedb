import { currentAppState, onAppStateChange } from '@/platform/appState';

/** Calls the listener each time the app returns to the foreground. Returns a function that removes the listener. */
export const onAppForeground = (listener: () => void): (() => void) => {
  let previous = currentAppState();
  return onAppStateChange((next) => {
    if (next === 'active' && previous !== 'active') listener();
    previous = next;
  });
};
