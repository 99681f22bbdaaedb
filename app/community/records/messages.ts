import { MESSAGE_LINK } from '@/core/configuration';
import { getMessageTime } from '@/core/dates';
import type { InfoBarMessage } from '@/core/models/settings';
import { readRecords } from '@/core/records';
import type { TextKey } from '@/localisation/i18n';

/** A message of the member's inbox, or of the home information bar. */
export type InboxMessage = InfoBarMessage;
export type MessageId = InboxMessage['messageId'] | string;
/** A message by its own id or by that of the mailing it belongs to. */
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
  // No message leads to another one.
  messageLink: url?.includes('inboxMessage') ? undefined : url,
});

/** A page of the list. What tells of levels is left out: members have none any more. */
export const getMessageList = (messages?: readonly ServerMessage[] | null): InboxMessage[] =>
  readRecords(messages, assembleMessage).filter(({ messageTitle }) => !messageTitle?.includes('Level'));

/** Titles are written with the line breaks of web pages. */
export const titleOf = ({ messageTitle }: InboxMessage): string => (messageTitle ?? '').replaceAll('<br>', '\n');

/** The text without its markdown, for a preview. */
export const previewOf = ({ messageContent }: InboxMessage): string =>
  (messageContent ?? '')
    .replace(/!?\[(.*?)\]\(.*?\)/g, '$1')
    .replace(/^\s*(#{1,6}|>|[-*+])\s+/gm, '')
    .replace(/\*+|__|~~|`/g, '')
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/\n{2,}/g, '\n');

/** Pages of the app that a message offers in a button of its own. The last one found holds. */
const offers: { link: string; text: TextKey }[] = [
  { link: `${MESSAGE_LINK}://faq`, text: 'inbox.faq' },
  { link: `${MESSAGE_LINK}://guide`, text: 'inbox.guide' },
  { link: `${MESSAGE_LINK}://scanner`, text: 'inbox.open_camera' },
];

/** The offer of a message, and its text without the links that say the same. */
export const readOffer = (content?: string | null) => ({
  offer: offers.findLast(({ link }) => content?.includes(link)),
  body: content?.replace(/\[.*?\]\(.*?\)/g, (found) => (offers.some(({ link }) => found.includes(link)) ? '' : found)),
});
