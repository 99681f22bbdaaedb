import { useState } from 'react';

/** Whether something that was asked for here is still on its way, and how to say what is: `follow(finished(action))`. */
export const useWaiting = () => {
  const [underWay, setUnderWay] = useState(0);
  const follow = (end: Promise<unknown>): void => {
    setUnderWay((count) => count + 1);
    end.finally(() => setUnderWay((count) => count - 1));
  };
  return [underWay > 0, follow] as const;
};
