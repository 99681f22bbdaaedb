import { useState } from 'react';

/**
 * Returns whether any promise that was passed to `follow` is still pending, and `follow` itself. To wait for an
 * action's effect, call `follow(finished(action))`.
 */
export const useWaiting = () => {
  const [underWay, setUnderWay] = useState(0);
  const follow = (end: Promise<unknown>): void => {
    setUnderWay((count) => count + 1);
    end.finally(() => setUnderWay((count) => count - 1));
  };
  return [underWay > 0, follow] as const;
};
