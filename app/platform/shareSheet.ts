import { Share } from 'react-native';
import { isIos } from '@/platform/phone';

/** The title is also the subject of an e-mail. */
export type ShareContent = { title: string; message: string; url?: string };

/** Resolves when the sheet closes, whether the member has shared or not. */
export const openShareSheet = async ({ title, message, url }: ShareContent): Promise<void> => {
  // Android ignores `url`, so the link becomes part of the message.
  const content = isIos || !url ? { message, url } : { message: `${message.trimEnd()} ${url}` };
  try {
    await Share.share({ title, ...content }, { subject: title, dialogTitle: title });
  } catch {
    // If the sheet cannot open, the member simply stays on the page.
  }
};
