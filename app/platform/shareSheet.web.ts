import { report } from '@/platform/bridge';
import type { ShareContent } from '@/platform/shareSheet';

declare module '@/platform/bridge' {
  interface Reports {
    shared: ShareContent;
  }
}

/** Few desktop browsers have a share sheet. The others copy the text to the clipboard. */
export const openShareSheet = async (shared: ShareContent): Promise<void> => {
  report('shared', shared);
  const { title, message, url } = shared;
  try {
    if (navigator.share) await navigator.share({ title, text: message, url });
    else await navigator.clipboard.writeText(url ? `${message.trimEnd()} ${url}` : message);
  } catch {
    // Cancelled, or not allowed to copy.
  }
};
