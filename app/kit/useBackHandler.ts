import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { useFocusCheck } from '@/core/navigation';

/** Handles Android's back button while the screen is on top. Without `press`, the button does nothing. */
export const useBackHandler = (press?: () => void, isTaken = true): void => {
  const isOnTop = useFocusCheck();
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
