/** A message of the member's inbox or of the home information bar. */
export type InboxMessage = {
  messageId: number;
  messageTitle?: string | null;
  /** In markdown. */
  messageContent?: string | null;
  /** Ready to be shown; empty without a date. */
  messageDate: string;
  isMessageRead?: boolean;
  messageLink?: string | null;
};
