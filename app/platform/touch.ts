/** Only a browser has to be told: a phone hands every finger to the app. */
export const keepPullsFromScrolling = (_list: unknown): (() => void) | undefined => undefined;

/** Who drags a page wants to see more of it than the keyboard leaves. */
export const keyboardDismissMode = 'on-drag';
