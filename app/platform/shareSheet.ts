import { Share } from 'react-native';
import { isIos } from '@/platform/phone';

/** The title is also the subject of an e-mail. */
export type Shared = { title: string; message: string; url?: string };

/** Ends when the sheet closes, whether the member shared or not. */
export const openShareSheet = async ({ title, message, url }: Shared): Promise<void> => {
  // Android's sheet takes one text and drops a separate link.
  const content = isIos || !url ? { message, url } : { message: `${message.trimEnd()} ${url}` };
  try {
    await Share.share({ title, ...content }, { subject: title, dialogTitle: title });
  } catch {
    // A sheet that cannot open leaves the member where they were.
  }
};
