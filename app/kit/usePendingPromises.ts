import { useState } from 'react';

/**
 * Returns whether any promise that was passed to `track` is still pending, and `track` itself. To wait for an
 * action's effect, call `track(dispatchAndWait(action))`.
 */
export const usePendingPromises = () => {
  const [pendingCount, setPendingCount] = useState(0);
  const track = (promise: Promise<unknown>): void => {
    setPendingCount((count) => count + 1);
    promise.finally(() => setPendingCount((count) => count - 1));
  };
  return [pendingCount > 0, track] as const;
};
