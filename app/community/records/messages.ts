import { MESSAGE_LINK } from '@/core/configuration';
import { getMessageTime } from '@/core/dates';
import type { InfoBarMessage } from '@/core/models/settings';
import { readRecords } from '@/core/records';
import { withoutMarkdown } from '@/core/text';
import type { TextKey } from '@/localisation/i18n';

/** A message from the member's inbox, or from the information bar of the home tab. */
export type InboxMessage = InfoBarMessage;
export type MessageId = InboxMessage['messageId'] | string;
/** Identifies a message by its own id, or by the id of the scheduled message that it was sent for. */
export type MessageRequest = { inboxMessageId?: string | null; scheduledMessageId?: string | null };

/** The data of a push message. */
export type NotificationData = {
  url?: string;
  title?: string;
  content?: string;
  photo_url?: string;
  inbox_message_id?: string;
  scheduled_message_id?: string;
};

export type ServerMessage = {
  id: number;
  title?: string;
  content?: string;
  received_date?: string | null;
  is_read?: boolean;
  url?: string | null;
};

export const assembleMessage = ({ id, title, content, received_date, is_read, url }: ServerMessage): InboxMessage => ({
  messageId: id,
  messageTitle: title,
  messageContent: content,
  messageDate: getMessageTime(received_date),
  isMessageRead: is_read,
  // Leaves out links to other messages.
  messageLink: url?.includes('inboxMessage') ? undefined : url,
});

/** Reads a page of the inbox. Leaves out messages about levels, because members no longer have levels. */
export const getMessageList = (messages?: readonly ServerMessage[] | null): InboxMessage[] =>
  readRecords(messages, assembleMessage).filter(({ messageTitle }) => !messageTitle?.includes('Level'));

/** Titles contain `<br>` for a line break. */
export const titleOf = ({ messageTitle }: InboxMessage): string => (messageTitle ?? '').replaceAll('<br>', '\n');

export const previewOf = ({ messageContent }: InboxMessage): string => withoutMarkdown(messageContent ?? '');

/** Links that a message shows as a button. If it contains several of them, the last one in this list wins. */
const buttonLinks: { link: string; text: TextKey }[] = [
  { link: `${MESSAGE_LINK}://faq`, text: 'inbox.faq' },
  { link: `${MESSAGE_LINK}://guide`, text: 'inbox.guide' },
  { link: `${MESSAGE_LINK}://scanner`, text: 'inbox.open_camera' },
];

/** Returns the link for the message's button, and the message's text without any of the `buttonLinks`. */
export const separateButtonLink = (content?: string | null) => ({
  buttonLink: buttonLinks.findLast(({ link }) => content?.includes(link)),
  body: content?.replace(/\[.*?\]\(.*?\)/g, (markdownLink) =>
    buttonLinks.some(({ link }) => markdownLink.includes(link)) ? '' : markdownLink,
  ),
});
