/** Does nothing on a phone, because the build contains the fonts. */
export const loadFaces = (_script: 'latin' | 'chinese'): void => undefined;
