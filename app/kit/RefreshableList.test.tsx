import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { startTestApp } from '../../tools/testApp';
import { createAction } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { RefreshableList } from '@/kit/RefreshableList';
import { i18n } from '@/localisation/i18n';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

type Flags = Partial<
  Record<'IsRefreshing' | 'IsLoadingMore' | 'HasMoreData' | 'HasError' | 'FooterRefOnFinish', boolean>
>;

const renderList = async (rows?: string[], flags: Flags = {}) => {
  i18n.locale = 'en';
  const withPageName = (changes: Flags) =>
    Object.fromEntries(Object.entries(changes).map(([flag, value]) => [`Refills${flag}`, value]));
  const { app, state, dispatch } = startTestApp({ pullrefreshandloadmore: withPageName(flags) });
  const refresh = jest.fn();
  const loadMore = jest.fn();
  const onRowRender = jest.fn();
  const Row = ({ name }: { name: string }) => {
    onRowRender(name);
    return <BaseText>{name}</BaseText>;
  };
  const Root = app.start(() => (
    <RefreshableList
      testID="list"
      pageName="Refills"
      dataSource={rows}
      renderRow={(name) => <Row name={name} />}
      pullRefreshAction={refresh}
      loadMoreAction={loadMore}
    />
  ));
  const { rerender, unmount } = await render(<Root />, { wrapper: GestureHandlerRootView });
  return {
    refresh,
    loadMore,
    unmount,
    /** Changes the rows and returns those that have rendered again. */
    change: async (newRows: string[]) => {
      onRowRender.mockClear();
      rows = newRows;
      await rerender(<Root />);
      return onRowRender.mock.calls.flat();
    },
    flag: (name: keyof Flags) => state().pullrefreshandloadmore[`Refills${name}`],
    set: (changes: Flags) =>
      act(() => dispatch(createAction('pullrefreshandloadmore/updateState')(withPageName(changes)))),
  };
};

const drag = (distance: number) =>
  act(() => {
    const finger = createGestureController('pull');
    finger.begin();
    finger.activate({ translationY: 0 });
    finger.update({ translationY: distance });
    finger.end({ translationY: distance });
  });

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('list'), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 375, height: 2000 },
      layoutMeasurement: { width: 375, height: 600 },
    },
  });

test('the footer reacts to changes of the flags, and to `HasMoreData` first if several change at once', async () => {
  const { set } = await renderList(['Central']);
  const isWaiting = () => !!screen.queryByTestId('loadingMore');
  expect(isWaiting()).toBe(true);
  const changes: [Flags, boolean][] = [
    [{ HasMoreData: false }, false],
    [{ HasMoreData: true }, true],
    [{ FooterRefOnFinish: true }, false],
    [{ HasMoreData: false, FooterRefOnFinish: false }, false],
    [{ HasMoreData: true, FooterRefOnFinish: true }, true],
    [{ HasMoreData: undefined }, false],
  ];
  for (const [flags, expected] of changes) {
    await set(flags);
    expect([flags, isWaiting()]).toEqual([flags, expected]);
  }
});

test('a list that mounts with its last page already loaded shows no loading indicator', async () => {
  await renderList(['Central'], { HasMoreData: false });
  expect(screen.queryByTestId('loadingMore')).toBeNull();
});

test('a long enough pull refreshes once, and the refresh ends even if the list has unmounted', async () => {
  const { refresh, flag, unmount } = await renderList(['Central']);
  await drag(119);
  expect(refresh).not.toHaveBeenCalled();
  await drag(120);
  await drag(120);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(flag('IsRefreshing')).toBe(true);
  await unmount();
  jest.advanceTimersByTime(3000);
  expect(flag('IsRefreshing')).toBe(false);
});

test('scrolling to the end loads more rows once, and only if there are more', async () => {
  const { loadMore, flag, set } = await renderList(['Central']);
  await scrollTo(0);
  await scrollTo(1400);
  expect(loadMore).not.toHaveBeenCalled();
  await set({ HasMoreData: true });
  await scrollTo(0);
  await scrollTo(1330);
  expect(loadMore).not.toHaveBeenCalled();
  for (const y of [1340, 1400, 1000, 1400]) await scrollTo(y);
  expect(loadMore).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTime(3000));
  expect(flag('IsLoadingMore')).toBe(false);
});

test('a row is re-rendered only when it changes', async () => {
  const { change } = await renderList(['Central', 'Mong Kok']);
  expect(await change(['Central', 'Sha Tin', 'Tai Po'])).toEqual(['Sha Tin', 'Tai Po']);
});

test('an empty list says so once it has loaded, and a failed list can be retried', async () => {
  const nothing = 'Oops... nothing is here yet!';
  await renderList();
  expect(screen.queryByText(nothing)).toBeNull();

  const { set, refresh } = await renderList([]);
  screen.getByText(nothing);
  await set({ HasError: true });
  await fireEvent.press(screen.getByText('Retry'));
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Retry')).toBeNull();
  expect(screen.queryByText(nothing)).toBeNull();
});
