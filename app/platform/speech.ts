import { AccessibilityInfo } from 'react-native';
import { isBrowser, isIos } from '@/platform/phone';

/** Has an iPhone say what has come by itself, after what it is saying. Android does so for every live region. */
export const announceToScreenReader = (text: string): void => {
  if (isIos && !isBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
};
