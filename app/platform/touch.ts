/** Only a browser has to be told: a phone hands every finger to the app. */
export const keepPullsFromScrolling = (_list: unknown): (() => void) | undefined => undefined;
