import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';

afterEach(() => jest.restoreAllMocks());

const shortcuts = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: i + 1, key: 'MY_COUPON', have_viewed: false }) as const);
const member = { isLogin: true, userInfo: { uid: 'm-1' } };

type Count = number | undefined;
test.each<[string, viewer: string, bundledCount: Count, requestedCount: Count, expectedCount: number]>([
  ['a member sees the shortcuts of the bundle', 'member', 11, undefined, 11],
  ['a member sees the requested shortcuts if the bundle has none', 'member', undefined, 11, 11],
  ['a member keeps the old shortcuts if the bundle has too few', 'member', 10, undefined, 2],
  ['a member keeps the old shortcuts if the list in the bundle is empty', 'member', 0, undefined, 2],
  ['a member keeps the old shortcuts if the request fails', 'member', undefined, undefined, 2],
  ['a guest sees the shortcuts of the bundle', 'guest', 4, undefined, 4],
  ['a guest sees no shortcuts if the list in the bundle is empty', 'guest', 0, undefined, 0],
  ['a guest sees the requested shortcuts if the bundle has none', 'guest', undefined, 3, 3],
  ['a guest keeps the old shortcuts if the request fails', 'guest', undefined, undefined, 2],
])('%s', async (_, viewer, bundledCount, requestedCount, expectedCount) => {
  const sent = fakeServer(() =>
    requestedCount === undefined ? { status: 500 } : { status: 200, data: shortcuts(requestedCount) },
  );
  const { state, dispatch } = startTestApp({
    users: viewer === 'member' ? member : {},
    whatToDoNext: { whatToDoNext: shortcuts(2) as never },
  });
  const bundle = bundledCount === undefined ? null : shortcuts(bundledCount);
  dispatch(createAction('whatToDoNext/getWhatToDoNext')(undefined, bundle));
  await wait(5);
  expect(state().whatToDoNext.whatToDoNext).toHaveLength(expectedCount);
  expect(sent).toHaveLength(bundledCount === undefined ? 1 : 0);
});

test('a shortcut without a key is left out, and the others are shown', async () => {
  const { state, dispatch } = startTestApp();
  const [broken, ...others] = shortcuts(3);
  dispatch(createAction('whatToDoNext/getWhatToDoNext')(undefined, [{ ...broken, key: null as never }, ...others]));
  await wait(5);
  expect(state().whatToDoNext.whatToDoNext).toEqual(others);
});

test.each(['member', 'guest'])(
  'a shortcut that a %s has opened is marked as seen at once, even without a connection',
  async (who) => {
    const sent = fakeServer(() => undefined);
    const { state, dispatch } = startTestApp({
      users: who === 'member' ? member : {},
      whatToDoNext: { whatToDoNext: shortcuts(2) as never },
    });
    dispatch(createAction('whatToDoNext/viewWhatToDoNext')({ id: 2 }));
    await wait(5);
    expect(state().whatToDoNext.whatToDoNext.map(({ have_viewed }) => have_viewed)).toEqual([false, true]);
    expect(sent.map(({ body }) => body)).toEqual(who === 'member' ? [{ id: 2 }] : []);
  },
);

test('saving a new order shows a toast if it fails, and reports success once after a double press', async () => {
  let status = 500;
  const order = shortcuts(11).reverse();
  fakeServer(({ method }) => (method === 'POST' ? { status } : { status: 200, data: order }));
  const { state, dispatch } = startTestApp({ users: member });
  const toastIcons: string[] = [];
  const stop = onToast(({ icon }) => toastIcons.push(String(icon)));
  const save = () =>
    dispatch(
      createAction('whatToDoNext/customWhatToDoNext')({
        ids: order.map(({ id }) => id),
        afterAction: () => toastIcons.push('saved'),
      }),
    );
  save();
  await wait(5);
  status = 200;
  save();
  save();
  await wait(5);
  stop();
  expect(toastIcons).toEqual(['serverError', 'saved']);
  expect(state().whatToDoNext.whatToDoNext[0].id).toBe(11);
});
