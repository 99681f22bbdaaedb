import * as Clipboard from 'expo-clipboard';

/** Says whether the text is there to be pasted: a browser may refuse. */
export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false);
