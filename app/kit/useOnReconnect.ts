import { useEffect, useEffectEvent } from 'react';
import { onNetworkChange } from '@/platform/network';

/** While `isWaiting` is true, calls `goOn` as soon as the phone is online again. */
export const useOnReconnect = (isWaiting: boolean, goOn: () => void): void => {
  const act = useEffectEvent(goOn);
  useEffect(() => (isWaiting ? onNetworkChange((isOnline) => isOnline && act()) : undefined), [isWaiting]);
};
