import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { useTopCheck } from '@/core/navigation';

/** Takes Android's back key while the screen is on top; without `press` the key does nothing. */
export const useBackKey = (press?: () => void, isTaken = true): void => {
  const isOnTop = useTopCheck();
  const pressBack = useEffectEvent(() => {
    if (!isTaken || !isOnTop()) return false;
    press?.();
    return true;
  });
  useEffect(() => {
    const key = BackHandler.addEventListener('hardwareBackPress', () => pressBack());
    return () => key.remove();
  }, []);
};
