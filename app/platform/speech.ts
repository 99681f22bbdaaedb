import { AccessibilityInfo } from 'react-native';
import { isBrowser, isIos } from '@/platform/phone';

/** Makes VoiceOver announce a text after the current one. Android announces the texts of live regions by itself. */
export const announceToScreenReader = (text: string): void => {
  if (isIos && !isBrowser) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
};
