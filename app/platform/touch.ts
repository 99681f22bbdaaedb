/** Only a browser needs this (see touch.web.ts). */
export const keepPullsFromScrolling = (_list: unknown): (() => void) | undefined => undefined;

/** Only a browser needs this (see touch.web.ts). */
export const scrolledByApp = undefined;

/** Dragging the page closes the keyboard, because the member wants to see more of the page. */
export const keyboardDismissMode = 'on-drag';
