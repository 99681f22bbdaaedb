import { showAlert } from '@/platform/alert';
import { report } from '@/platform/bridge';
import type { ShareContent } from '@/platform/shareSheet';

declare module '@/platform/bridge' {
  interface Reports {
    shared: ShareContent;
  }
}

/** Few desktop browsers have a share sheet. The others show the text and copy it to the clipboard. */
export const openShareSheet = async (shared: ShareContent): Promise<void> => {
  report('shared', shared);
  const { title, message, url } = shared;
  try {
    if (navigator.share) return await navigator.share({ title, text: message, url });
    const text = url ? `${message.trimEnd()} ${url}` : message;
    showAlert({ title: 'The phone shares', message: text, buttons: [{ text: 'OK' }] });
    await navigator.clipboard.writeText(text);
  } catch {
    // Cancelled, or not allowed to copy.
  }
};
