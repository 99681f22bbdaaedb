import { useEffect, useState } from 'react';

/**
 * How many of `total` items to render now. The number grows step by step, because rendering a long list at once would
 * delay the response to touches.
 */
export const useIncrementalRender = (total: number, slice: number): number => {
  const [count, setCount] = useState(slice);
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => setCount(count + slice));
    return () => clearTimeout(timer);
  }, [count, total, slice]);
  return count;
};
