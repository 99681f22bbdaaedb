import * as Clipboard from 'expo-clipboard';

/** Resolves with whether the text was copied: a browser may refuse. */
export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false);
