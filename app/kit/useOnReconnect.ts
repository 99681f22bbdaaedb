import { useEffect, useEffectEvent } from 'react';
import { onNetworkChange } from '@/platform/network';

/** While `isWaiting` is true, calls `onReconnect` as soon as the phone is online again. */
export const useOnReconnect = (isWaiting: boolean, onReconnect: () => void): void => {
  const handleReconnect = useEffectEvent(onReconnect);
  useEffect(() => (isWaiting ? onNetworkChange((isOnline) => isOnline && handleReconnect()) : undefined), [isWaiting]);
};
