import {
  assembleMessage,
  getMessageList,
  type InboxMessage,
  type MessageId,
  type MessageRequest,
  type NotificationData,
  type ServerMessage,
} from '@/community/records/messages';
import {
  deleteMessages,
  getMessageDetail,
  getMessages,
  getScheduleMessageDetail,
  markMessageRead,
} from '@/community/services';
import { findRoute, navigate } from '@/core/navigation';
import { loadFirstPage, loadNextPage, type PagedList } from '@/core/paging';
import { apiServerHandle, loadRecord, type RecordStatus } from '@/core/requestStatus';
import { createAction, defineModel, latest, readState, sagaEffects, single } from '@/core/store';

type Identified = { messageId?: MessageId };

type InboxMessagesState = {
  messageList: InboxMessage[];
  /** The address of the next page: empty at the end, null until the first page has loaded. */
  pageLink: string | null;
  isAllMessageRead: boolean;
  /** The ids of the messages read on this phone, by `readKeyOf`. These count as read whatever the server says. */
  messageListReaded: Record<string, MessageId>;
  editMode: boolean;
  selectedMessageList: InboxMessage[];
  /** A message that a link has requested before the token was loaded. The start-up then requests it again. */
  getMessageDetail: MessageRequest | null;
  /** The message that a link has opened, and the state of the request for it. */
  linkedMessage: InboxMessage | null;
  linkedMessageStatus: RecordStatus;
};

declare module '@/core/store' {
  interface RootState {
    inboxMessages: InboxMessagesState;
  }
  interface Actions {
    'inboxMessages/refreshMessages': undefined;
    'inboxMessages/messageLoadMore': undefined;
    'inboxMessages/assembleMessage': { rows: InboxMessage[]; pageLink?: string };
    'inboxMessages/getMessageDetail': MessageRequest;
    'inboxMessages/handleNotificationPress': { notificationData?: NotificationData };
    'inboxMessages/markMessageRead': { message: Identified };
    'inboxMessages/markMessageAsRead': { message: Identified };
    'inboxMessages/changeEditMode': { editMode: boolean };
    'inboxMessages/updateSelectMessageList': { isSelect: boolean; message: InboxMessage };
    'inboxMessages/removeSelectedMessages': undefined;
  }
}

const state: InboxMessagesState = {
  messageList: [],
  pageLink: null,
  isAllMessageRead: true,
  messageListReaded: {},
  editMode: false,
  selectedMessageList: [],
  getMessageDetail: null,
  linkedMessage: null,
  linkedMessageStatus: 'loading',
};

const show = (fields: Partial<InboxMessagesState>) =>
  sagaEffects.put(createAction('inboxMessages/updateState')(fields));

const readKeyOf = ({ messageId }: Identified) => `message${messageId}`;

/** Replaces the list. Messages that were read on this phone stay marked as read. */
const withRows = (slice: InboxMessagesState, rows: InboxMessage[]): InboxMessagesState => {
  const messageList = rows.map((row) =>
    !row.isMessageRead && readKeyOf(row) in slice.messageListReaded ? { ...row, isMessageRead: true } : row,
  );
  return { ...slice, messageList, isAllMessageRead: messageList.every(({ isMessageRead }) => isMessageRead) };
};

const inbox: PagedList<InboxMessage, ServerMessage[]> = {
  pageName: 'MessageList',
  select: ({ inboxMessages: { messageList, pageLink } }) => ({ rows: messageList, nextLink: pageLink }),
  fetchPage: (pageLink) => getMessages(readState().users.userInfo.uid, pageLink),
  parse: getMessageList,
  getId: ({ messageId }) => messageId,
  save: (rows, pageLink) => sagaEffects.put(createAction('inboxMessages/assembleMessage')({ rows, pageLink })),
};

export const inboxMessages = defineModel('inboxMessages', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    assembleMessage: (slice, { payload: { rows, pageLink = slice.pageLink } }) => ({
      ...withRows(slice, rows),
      pageLink,
    }),
    /** Push messages have string ids and the list has numeric ones. `readKeyOf` gives both the same key. */
    markMessageAsRead: (slice, { payload: { message } }) => {
      if (message.messageId == null) return slice;
      const messageListReaded = { ...slice.messageListReaded, [readKeyOf(message)]: message.messageId };
      return withRows({ ...slice, messageListReaded }, slice.messageList);
    },
    changeEditMode: (slice, { payload: { editMode } }) => ({ ...slice, editMode, selectedMessageList: [] }),
    updateSelectMessageList: (slice, { payload: { isSelect, message } }) => {
      const others = slice.selectedMessageList.filter(({ messageId }) => messageId !== message.messageId);
      return { ...slice, selectedMessageList: isSelect ? [...others, message] : others };
    },
  },
  effects: {
    refreshMessages: latest(function* (_, { select }) {
      if (yield* select(({ users }) => users.isLogin)) yield* loadFirstPage(inbox);
    }),

    messageLoadMore: latest(() => loadNextPage(inbox)),

    *markMessageRead({ payload: { message } }, { call, put, select }) {
      yield* put(createAction('inboxMessages/markMessageAsRead')({ message }));
      const uid = yield* select(({ users }) => users.userInfo.uid);
      if (uid && message.messageId != null) yield* call(markMessageRead, uid, message.messageId);
    },

    removeSelectedMessages: single(function* (_, { put, select }) {
      const uid = yield* select(({ users }) => users.userInfo.uid);
      const selected = yield* select(({ inboxMessages }) => inboxMessages.selectedMessageList);
      const ids = selected.map(({ messageId }) => messageId);
      yield* apiServerHandle([deleteMessages, uid, ids], function* () {
        const { messageList } = yield* select(({ inboxMessages }) => inboxMessages);
        const rows = messageList.filter(({ messageId }) => !ids.includes(messageId));
        yield* put(createAction('inboxMessages/assembleMessage')({ rows }));
      });
      yield* put(createAction('inboxMessages/changeEditMode')({ editMode: false }));
    }),

    /** Marks the message of a tapped notification as read. The notification's link opens the page. */
    *handleNotificationPress({ payload: { notificationData } }, { call, put, select }) {
      const { inbox_message_id: messageId, scheduled_message_id: scheduledMessageId } = notificationData ?? {};
      const markRead = createAction('inboxMessages/markMessageRead');
      if (messageId) {
        yield* put(markRead({ message: { messageId } }));
        return;
      }
      const uid = yield* select(({ users }) => users.userInfo.uid);
      if (!scheduledMessageId || !uid) return;
      const response = yield* call(getScheduleMessageDetail, uid, scheduledMessageId);
      const message = response?.status === 200 ? response.data[0] : undefined;
      if (message) yield* put(markRead({ message: { messageId: message.id } }));
    },

    /** Opens the page before the response arrives: later, it would cover what the member is doing by then. */
    getMessageDetail: latest(function* ({ payload: request }, { select }) {
      const { startUp, users } = yield* select((root) => root);
      if (!startUp.loadedToken) {
        yield* show({ getMessageDetail: request });
        return;
      }
      const { inboxMessageId, scheduledMessageId } = request;
      if (!inboxMessageId && !scheduledMessageId) return;
      yield* show({ getMessageDetail: null, linkedMessage: null });
      // A retry loads the message in the page that is already open. `navigate` would close the pages above it.
      if (findRoute('MessageDetail')?.params.request !== request) navigate('MessageDetail', { request });
      const { uid } = users.userInfo;
      yield* loadRecord({
        request: inboxMessageId
          ? [getMessageDetail, uid, inboxMessageId]
          : [getScheduleMessageDetail, uid, scheduledMessageId],
        parse: assembleMessage,
        save: (linkedMessage) => show({ linkedMessage }),
        show: (linkedMessageStatus) => show({ linkedMessageStatus }),
      });
    }),
  },
});
