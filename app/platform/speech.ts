import { AccessibilityInfo } from 'react-native';
import { isBrowser, isIos } from '@/platform/phone';

/**
 * Makes VoiceOver announce a text after the current one. With `high` priority, nothing can interrupt the text. Android
 * announces the texts of live regions by itself.
 */
export const announceToScreenReader = (text: string, priority: 'default' | 'high' = 'default'): void => {
  if (isIos && !isBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority });
};
