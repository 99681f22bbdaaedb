import { useEffect, useState } from 'react';

/**
 * How many of `total` parts to draw by now. Long contents come in slices, from the top on, so that no single one holds
 * up a touch.
 */
export const useGradualCount = (total: number, slice: number): number => {
  const [count, setCount] = useState(slice);
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => setCount(count + slice));
    return () => clearTimeout(timer);
  }, [count, total, slice]);
  return count;
};
