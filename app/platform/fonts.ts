/** Does nothing on a phone, because the build contains the fonts. */
export const loadFonts = (_script: 'latin' | 'chinese'): void => undefined;
