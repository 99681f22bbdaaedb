import { isBrowser, isIos } from '@/platform/phone';

/** iOS has no accessibility role for tabs. VoiceOver would read a tab as plain text, so it is a button there. */
export const tabRole = isIos && !isBrowser ? 'button' : 'tab';
