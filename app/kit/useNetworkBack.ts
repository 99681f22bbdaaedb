import { useEffect, useEffectEvent } from 'react';
import { onNetworkChange } from '@/platform/network';

/** Goes on by itself with what a lost connection has stopped. */
export const useNetworkBack = (isWaiting: boolean, goOn: () => void): void => {
  const act = useEffectEvent(goOn);
  useEffect(() => (isWaiting ? onNetworkChange((isOnline) => isOnline && act()) : undefined), [isWaiting]);
};
