import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { useFocusCheck } from '@/core/navigation';

/**
 * Handles Android's back button while the screen is on top and `isEnabled` is true. Without `press`, the button does
 * nothing then.
 */
export const useBackHandler = (press?: () => void, isEnabled = true): void => {
  const isOnTop = useFocusCheck();
  const pressBack = useEffectEvent(() => {
    if (!isEnabled || !isOnTop()) return false;
    press?.();
    return true;
  });
  useEffect(() => {
    const key = BackHandler.addEventListener('hardwareBackPress', () => pressBack());
    return () => key.remove();
  }, []);
};
