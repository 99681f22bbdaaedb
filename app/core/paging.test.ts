import { fakeServer } from '../../tools/fakeServer';
import { startTestApp, wait } from '../../tools/testApp';
import { createAction } from '@/core/store';

type FakeResponse = { status: number; data?: object[]; headers?: { link: string } };

const page = (ids: number[], next?: number): FakeResponse => ({
  status: 200,
  data: ids.map((id) => ({ id, type: 'EARNING_CAMPAIGN' })),
  headers: { link: `${next ? `</campaigns?page=${next}>; rel="next", ` : ''}</campaigns?page=1>; rel="prev"` },
});

/** Opens a list of campaigns. Each request waits until the test responds to it. */
const openList = () => {
  const waiting: { url: string; respond: (response: FakeResponse) => void }[] = [];
  fakeServer(({ url }) => new Promise((respond) => void waiting.push({ url, respond })));
  const { state, dispatch } = startTestApp({ users: { isLogin: true } });
  const waitForPage = () => wait(2000);
  return {
    first: () => dispatch(createAction('campaignAllList/specialFeaturedRefresh')()),
    next: () => dispatch(createAction('campaignAllList/specialFeaturedAllListLoadMore')()),
    /** Responds to the oldest request in flight, or the oldest one whose address contains `address`. */
    respond: async (response: FakeResponse, address = '') => {
      await waitForPage();
      const [{ url, respond }] = waiting.splice(
        waiting.findIndex((request) => request.url.includes(address)),
        1,
      );
      respond(response);
      await waitForPage();
      return url;
    },
    rows: () => state().campaignAllList.specialFeaturedList.map(({ campaignId }) => campaignId),
    hasMore: () => state().pullrefreshandloadmore.SpecialFeaturedListHasMoreData,
  };
};

test('a list loads page by page, shows each row once, and ends after the last page', async () => {
  const list = openList();
  list.first();
  await list.respond(page([1, 2], 2));
  expect(list.hasMore()).toBe(true);
  list.next();
  expect(await list.respond(page([2, 3]))).toContain('page=2');
  expect([list.rows(), list.hasMore()]).toEqual([[1, 2, 3], false]);
  list.first();
  await list.respond(page([1, 2], 2));
  list.next();
  await list.respond(page([], 3));
  expect([list.rows(), list.hasMore()]).toEqual([[1, 2], false]);
});

test('scrolling on while a page loads does not request it again', async () => {
  const list = openList();
  list.first();
  await list.respond(page([1, 2], 2));
  list.next();
  await wait(4000);
  list.next();
  await list.respond(page([3]));
  expect(list.rows()).toEqual([1, 2, 3]);
});

test('a page that arrives after a refresh is dropped, because it would leave a gap', async () => {
  const list = openList();
  list.first();
  await list.respond(page([1, 2], 2));
  list.next();
  await list.respond(page([3, 4], 3));
  list.next();
  list.first();
  await list.respond(page([10, 1], 2), 'is_featured');
  await list.respond(page([5, 6]), 'page=3');
  expect([list.rows(), list.hasMore()]).toEqual([[10, 1], true]);
  list.next();
  list.first();
  await list.respond(page([11, 10], 2), 'is_featured');
  await list.respond(page([2, 3], 3), 'page=2');
  expect(list.rows()).toEqual([11, 10]);
  list.next();
  expect(await list.respond(page([1, 2], 3))).toContain('page=2');
});

test('only the newer of two refreshes counts, and a failed refresh keeps the rows', async () => {
  const list = openList();
  list.first();
  list.first();
  await list.respond(page([1]));
  expect(list.rows()).toEqual([]);
  await list.respond(page([2], 2));
  expect(list.rows()).toEqual([2]);
  list.first();
  await list.respond({ status: 500 });
  expect([list.rows(), list.hasMore()]).toEqual([[2], true]);
});
