import type { InboxMessage, NotificationData } from '@/community/records';
import { defineModel } from '@/core/store';

/** A message by its own id or by that of the mailing it belongs to. */
type MessageRequest = { inboxMessageId?: string | null; scheduledMessageId?: string | null };
type Page = { data: object[]; pageLink: string };

type InboxMessagesState = {
  messageList: InboxMessage[];
  pageLink: string;
  isAllMessageRead: boolean;
  /** Messages read on this phone, whatever the server still says: "message" and the id. */
  messageListReaded: Record<string, number | undefined>;
  editMode: boolean;
  selectedMessageList: InboxMessage[];
  anyMessageSelected: boolean;
  /** Asked for by a link before there was a token; the start asks again. */
  getMessageDetail: MessageRequest | null;
};

declare module '@/core/store' {
  interface RootState {
    inboxMessages: InboxMessagesState;
  }
  interface Actions {
    'inboxMessages/refreshMessages': undefined;
    'inboxMessages/messageLoadMore': undefined;
    'inboxMessages/assembleMessage': Page;
    'inboxMessages/messageLoadMoreAssemble': Page;
    'inboxMessages/getMessageDetail': MessageRequest;
    'inboxMessages/handleNotificationPress': { notificationData?: NotificationData };
    'inboxMessages/markMessageRead': { message: Pick<InboxMessage, 'messageId'> };
    'inboxMessages/markMessageAsRead': { message: Pick<InboxMessage, 'messageId'> };
    'inboxMessages/changeEditMode': { editMode: boolean };
    'inboxMessages/updateSelectMessageList': { isSelect: boolean; message: InboxMessage };
    'inboxMessages/addItemToCheckedList': { message: InboxMessage };
    'inboxMessages/removeItemToCheckedList': { message: InboxMessage };
    'inboxMessages/removeSelectedMessages': undefined;
    'inboxMessages/removeMessages': undefined;
    'inboxMessages/clearMessageData': undefined;
    'inboxMessages/resetMessage': undefined;
  }
}

const state: InboxMessagesState = {
  messageList: [],
  pageLink: '',
  isAllMessageRead: true,
  messageListReaded: {},
  editMode: false,
  selectedMessageList: [],
  anyMessageSelected: false,
  getMessageDetail: null,
};

export const inboxMessages = defineModel('inboxMessages', {
  state,
  reducers: { resetMessage: () => state },
});
