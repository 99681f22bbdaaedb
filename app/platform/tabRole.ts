import { isBrowser, isIos } from '@/platform/phone';

/** An iPhone's screen reader knows no tabs: one would sound like a text that does nothing. */
export const tabRole = isIos && !isBrowser ? 'button' : 'tab';
