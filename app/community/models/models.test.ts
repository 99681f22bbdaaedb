import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

const member = { isLogin: true, userInfo: { uid: 'm-1' } };
const opened = () => ({ users: member, startUp: { loadedToken: true } });

afterEach(() => jest.useRealTimers());

test('a message read elsewhere stays read, also when an older list comes', async () => {
  jest.useFakeTimers();
  const messages = [{ id: 7, title: 'A', is_read: false }];
  const sent = fakeServer(({ method }) => ({ status: 200, data: method === 'GET' ? messages : {} }));
  const { state, dispatch } = startTestApp(opened());
  dispatch(createAction('inboxMessages/refreshMessages')());
  await jest.advanceTimersByTimeAsync(1600);
  expect(state().inboxMessages.isAllMessageRead).toBe(false);
  const notificationData = { inbox_message_id: '7', scheduled_message_id: '9' };
  dispatch(createAction('inboxMessages/handleNotificationPress')({ notificationData }));
  expect(state().inboxMessages.isAllMessageRead).toBe(true);
  dispatch(createAction('inboxMessages/refreshMessages')());
  await jest.advanceTimersByTimeAsync(1600);
  expect(state().inboxMessages).toMatchObject({ isAllMessageRead: true, messageList: [{ isMessageRead: true }] });
  expect(sent.map(({ method }) => method)).toEqual(['GET', 'PATCH', 'GET']);
});

test('a message asked for before there are tokens waits for them', async () => {
  const sent = fakeServer(() => ({ status: 200, data: [] }));
  const { state, dispatch } = startTestApp({ users: member });
  dispatch(createAction('inboxMessages/getMessageDetail')({ inboxMessageId: '../7' }));
  expect([state().inboxMessages.getMessageDetail, sent]).toEqual([{ inboxMessageId: '../7' }, []]);
});

test('news of a list that has begun anew is not added to it', async () => {
  const header = { link: '<http://127.0.0.1/next>; rel="next"' };
  fakeServer(async ({ url }) => {
    if (url.endsWith('/next')) await wait(20);
    return { status: 200, data: [{ id: url.endsWith('/next') ? 2 : 1 }], headers: header };
  });
  const { state, dispatch } = startTestApp({ users: member, community: { communityDetail: { id: 11 } } });
  dispatch(createAction('newsFeedModel/getNewsFeedList')());
  await wait(5);
  dispatch(createAction('newsFeedModel/getNewsFeedListMore')());
  dispatch(createAction('newsFeedModel/clearList')());
  await wait(30);
  expect(state().newsFeedModel).toMatchObject({ newsFeedList: [], loadingMore: false });
});

test('an older answer that there is no community leaves the one that a code has found', async () => {
  fakeServer(async ({ url }) => {
    if (url.endsWith('/get_community')) await wait(20);
    return { status: 200, data: { community: url.endsWith('/get_community') ? null : { id: 22 } } };
  });
  const { state, dispatch } = startTestApp({ users: member });
  dispatch(createAction('community/getCustomerCommunity')());
  dispatch(createAction('community/getCommunity')({ communityCode: 'SHINGMUN' }));
  await wait(30);
  expect(state().community).toMatchObject({ detailStatus: 'success', communityDetail: { id: 22 } });
});

test('a community that is full is told, and leaves nothing behind', async () => {
  const detail = 'participants has exceeded the limit';
  fakeServer(() => ({ status: 400, data: { detail } }));
  const { state, dispatch } = startTestApp({ users: member, community: { communityDetail: { id: 22 } } });
  dispatch(createAction('community/joinCommunity')());
  await wait(5);
  expect(state().community).toMatchObject({ joinStatus: 'error', communityDetail: {} });
});
