import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import { delay } from '@/core/time';

const member = { isLogin: true, userInfo: { uid: 'm-1' } };
const signedIn = () => ({ users: member, startUp: { loadedToken: true } });

test('a message opened from a notification stays read when a refresh still lists it as unread', async () => {
  const messages = [{ id: 7, title: 'A', is_read: false }];
  const sent = fakeServer(({ method }) => ({ status: 200, data: method === 'GET' ? messages : {} }));
  const { state, dispatch } = startTestApp(signedIn());
  dispatch(createAction('inboxMessages/refreshMessages')());
  await wait(1600);
  expect(state().inboxMessages.isAllMessageRead).toBe(false);
  const notificationData = { inbox_message_id: '7', scheduled_message_id: '9' };
  dispatch(createAction('inboxMessages/handleNotificationPress')({ notificationData }));
  expect(state().inboxMessages.isAllMessageRead).toBe(true);
  dispatch(createAction('inboxMessages/refreshMessages')());
  await wait(1600);
  expect(state().inboxMessages).toMatchObject({ isAllMessageRead: true, messageList: [{ isMessageRead: true }] });
  expect(sent.map(({ method }) => method)).toEqual(['GET', 'PATCH', 'GET']);
});

test('a message requested before the token has loaded waits for it', async () => {
  const sent = fakeServer(() => ({ status: 200, data: [] }));
  const { state, dispatch } = startTestApp({ users: member });
  dispatch(createAction('inboxMessages/getMessageDetail')({ inboxMessageId: '../7' }));
  expect([state().inboxMessages.getMessageDetail, sent]).toEqual([{ inboxMessageId: '../7' }, []]);
});

test('a refresh drops a late page of the old news, and a failed refresh keeps the news', async () => {
  const headers = { link: '<http://127.0.0.1/next>; rel="next"' };
  // The newest item first, and one item on each page.
  let news: object[] = [{ id: 2 }, { id: 1 }];
  fakeServer(async ({ url }) => {
    const data = [news[url.endsWith('/next') ? 1 : 0], null, { name: 'Nameless' }];
    if (url.endsWith('/next')) await delay(20);
    return news.length ? { status: 200, data, headers } : undefined;
  });
  const { state, dispatch } = startTestApp({ users: member, community: { communityDetail: { id: 11 } } });
  const newsIds = () => state().newsFeedModel.newsFeedList.map(({ id }) => id);
  const refresh = async () => {
    dispatch(createAction('newsFeedModel/getNewsFeedList')());
    await wait(5);
  };
  await refresh();
  dispatch(createAction('newsFeedModel/getNewsFeedListMore')());
  news = [{ id: 3 }, ...news];
  await refresh();
  await wait(30);
  expect([newsIds(), state().newsFeedModel.loadingMore]).toEqual([[3], false]);
  dispatch(createAction('newsFeedModel/getNewsFeedListMore')());
  await wait(30);
  news = [];
  await refresh();
  expect([newsIds(), state().newsFeedModel]).toEqual([[3, 2], expect.objectContaining({ loading: false })]);
});

test('a late "no community" response does not replace the community that a code has found', async () => {
  fakeServer(async ({ url }) => {
    if (url.endsWith('/get_community')) await delay(20);
    return { status: 200, data: { community: url.endsWith('/get_community') ? null : { id: 22 } } };
  });
  const { state, dispatch } = startTestApp({ users: member });
  dispatch(createAction('community/getCustomerCommunity')());
  dispatch(createAction('community/getCommunity')({ communityCode: 'SHINGMUN' }));
  await wait(30);
  expect(state().community).toMatchObject({ detailStatus: 'success', communityDetail: { id: 22 } });
});

test.each([
  ['is shown as deleted after a 404', 404, true],
  ['is not shown as deleted after a 500', 500, false],
])('a news item that fails to load %s', async (_, status, isDetailGone) => {
  fakeServer(() => ({ status }));
  const { state, dispatch } = startTestApp();
  dispatch(createAction('newsFeedModel/getNewsFeedDetail')({ id: 9 }));
  await wait(5);
  expect(state().newsFeedModel).toMatchObject({ detailStatus: 'error', isDetailGone });
});

test.each([
  ['a wrong community code shows an error on the page', 404, 'error', 0],
  ['a community code shows a toast if there is no response', undefined, 'none', 1],
  ['a community code shows a toast if the server fails', 500, 'none', 1],
])('%s', async (_, status, detailStatus, toastCount) => {
  fakeServer(() => (status ? { status } : undefined));
  const toasts: unknown[] = [];
  const stop = onToast((toast) => toasts.push(toast));
  const { state, dispatch } = startTestApp({ users: member });
  dispatch(createAction('community/getCommunity')({ communityCode: 'SHINGMUN' }));
  await wait(5);
  stop();
  expect([state().community.detailStatus, toasts.length]).toEqual([detailStatus, toastCount]);
});

test.each([
  [
    'a community that is full disappears when a member tries to join it',
    { status: 400, data: { detail: 'participants has exceeded the limit' } },
    'error',
    {},
  ],
  ['a community stays on the page if the request to join it gets no response', undefined, 'none', { id: 22 }],
])('%s', async (_, response, joinStatus, communityDetail) => {
  fakeServer(() => response);
  const { state, dispatch } = startTestApp({ users: member, community: { communityDetail: { id: 22 } } });
  dispatch(createAction('community/joinCommunity')());
  await wait(5);
  expect([state().community.joinStatus, state().community.communityDetail]).toEqual([joinStatus, communityDetail]);
});

test.each([
  ['succeeds if only the response is lost', 'NEW', 'success'],
  ['fails if the request itself is lost', 'OLD', 'error'],
])('changing the hall %s', async (_, hall, updateHallStatus) => {
  const community = { id: 22, community_hall: hall };
  fakeServer(({ url }) => (url.endsWith('get_community') ? { status: 200, data: { community } } : undefined));
  const { state, dispatch } = startTestApp({ users: member, community: { communityDetail: { id: 22 } } });
  dispatch(createAction('community/updateCommunityHall')({ communityHall: 'NEW' }));
  await wait(5);
  expect(state().community.updateHallStatus).toBe(updateHallStatus);
});

test.each([
  ['does not exist', { status: 404 }, { inboxMessageId: '7' }, 'notFound'],
  ['was never sent to the member', { status: 200, data: [] }, { scheduledMessageId: '7' }, 'notFound'],
  ['fails to load', { status: 500 }, { inboxMessageId: '7' }, 'failed'],
])('a link to a message that %s shows the right error', async (_, response, request, linkedMessageStatus) => {
  fakeServer(() => response);
  const { state, dispatch } = startTestApp(signedIn());
  dispatch(createAction('inboxMessages/getMessageDetail')(request));
  await wait(5);
  expect(state().inboxMessages).toMatchObject({ linkedMessageStatus, linkedMessage: null });
});
