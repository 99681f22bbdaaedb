import { memo, useEffect, useRef, useState, type ReactElement } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  TouchableOpacity,
  View,
  type FlatListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { shallowEqual } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PagingState } from '@/core/models/paging';
import { createAction, dispatch, useStore } from '@/core/store';
import { Animation } from '@/kit/Animation';
import { NoDataBlankPage, NoRewardPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { theme } from '@/kit/look/theme';
import { PullToRefreshList } from '@/kit/PullToRefreshList';

type ListProps<T> = Omit<FlatListProps<T>, 'data' | 'renderItem' | 'onScroll'> & {
  /** The list's name in the paging model, whose flags control the list. */
  pageName: string;
  /** Undefined or null until the first page has loaded. An empty array shows the empty page. */
  dataSource: readonly T[] | null | undefined;
  renderRow: (row: T, index: number) => ReactElement;
  /** Must dispatch the action that loads the first page again. */
  pullRefreshAction?: () => void;
  loadMoreAction?: () => void;
  emptyKind?: 'rewards';
  /** Keeps the header with the loading indicator open for a moment after a refresh. */
  ignoreDelay?: boolean;
  /** Subtracted from the height of the empty page, which is otherwise as high as the list. */
  emptyPageHeightPrefix?: number;
  errorPageStyle?: StyleProp<ViewStyle>;
};

/** The loading indicators disappear after this time, even if the request is still in flight. */
const longestWaitMs = 3000;
const finishedHeaderMs = 500;

/** A list with pull-to-refresh that loads more rows at its end. It also has pages for an empty and a failed list. */
export function RefreshableList<T>({ errorPageStyle, pullRefreshAction, ...list }: ListProps<T>) {
  const { pageName } = list;
  const flags = useStore((state) => readFlags(state.pullrefreshandloadmore, pageName), shallowEqual);

  const refresh = () => {
    dispatch(createAction('pullrefreshandloadmore/startRefresh')({ pageName }));
    pullRefreshAction?.();
    clearFlagLater(`${pageName}IsRefreshing`);
  };

  if (flags.hasError) return <TramexNoNetworkPage style={errorPageStyle} onPress={refresh} />;
  return <Rows {...list} flags={flags} refresh={refresh} />;
}

/** Creates a list component for one page. Call it outside of components, or each render mounts the list again. */
export const getRefreshableFlatList = (pageName: string, emptyKind?: 'rewards') =>
  function PageList<T>(list: Omit<ListProps<T>, 'pageName' | 'emptyKind'>) {
    return <RefreshableList {...list} pageName={pageName} emptyKind={emptyKind} />;
  };

type RowsProps<T> = Omit<ListProps<T>, 'pullRefreshAction' | 'errorPageStyle'> & { flags: Flags; refresh: () => void };

function Rows<T>(props: RowsProps<T>) {
  const { pageName, dataSource, renderRow, loadMoreAction, flags, refresh, ...others } = props;
  const { emptyKind, ignoreDelay, emptyPageHeightPrefix = 0, ...list } = others;
  const [height, setHeight] = useState(0);
  const [pull, setPull] = useState<Pull>('none');
  const [footer, setFooter] = useState<Footer>(flags.hasMoreData === false ? 'finished' : 'loading');
  const previousFlags = useRef(flags);

  if (pull === 'refreshing' && !flags.isRefreshing) setPull(ignoreDelay ? 'finished' : 'none');

  useEffect(() => {
    const previous = previousFlags.current;
    previousFlags.current = flags;
    setFooter((now) => footerAfter(now, previous, flags, pull === 'refreshing'));
  }, [flags, pull]);

  useEffect(() => {
    if (pull !== 'finished') return;
    const timer = setTimeout(() => setPull('none'), finishedHeaderMs);
    return () => clearTimeout(timer);
  }, [pull]);

  const pullDown = () => {
    setPull('refreshing');
    setFooter('empty');
    refresh();
  };

  const loadMore = () => {
    if (!dataSource?.length) return;
    setFooter(flags.hasMoreData ? 'loading' : 'finished');
    if (!flags.hasMoreData || flags.isLoadingMore) return;
    dispatch(createAction('pullrefreshandloadmore/updateState')({ [`${pageName}IsLoadingMore`]: true }));
    loadMoreAction?.();
    clearFlagLater(`${pageName}IsLoadingMore`);
  };

  const emptyPage = !flags.isRefreshing && dataSource && (
    <View style={{ minHeight: height - emptyPageHeightPrefix }}>
      {emptyKind === 'rewards' ? <NoRewardPage applyAndroidHeaderOffset={false} /> : <NoDataBlankPage />}
    </View>
  );

  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <PullToRefreshList<T>
        // Mounts the list again when its first rows arrive. In a browser, a `FlatList` that was mounted empty would
        // render all further rows only when no animation is running.
        key={dataSource?.length ? 'rows' : 'empty'}
        keyExtractor={(_, index) => String(index)}
        {...list}
        data={dataSource ?? undefined}
        renderItem={({ item, index }) => <Row>{renderRow(item, index)}</Row>}
        ListEmptyComponent={emptyPage || undefined}
        // After "Retry", `hasMoreData` is false while the first page loads, so `footer` would show no indicator.
        ListFooterComponent={
          <BaseRefreshFooter state={!dataSource && pull === 'none' ? 'loading' : footer} onPress={loadMore} />
        }
        renderHeader={(isPulledFar) => <Header isLoading={isPulledFar || pull === 'refreshing'} />}
        isHeaderOpen={pull !== 'none'}
        onPull={pullDown}
        onEnd={loadMore}
      />
    </View>
  );
}

/** Re-renders a row only if the props of its element have changed, so `renderRow` may be a new function each time. */
const Row = memo(
  ({ children }: { children: ReactElement }) => children,
  ({ children: previous }, { children: next }) =>
    previous.type === next.type && shallowEqual(previous.props, next.props),
);
Row.displayName = 'Row';

export function Header({ isLoading }: { isLoading: boolean }) {
  return <View style={styles.header}>{isLoading && <PullRefresh />}</View>;
}

export function PullRefresh() {
  return (
    <View role="progressbar">
      <Animation source={require('@assets/animation/loading.json')} style={styles.pullRefresh} />
    </View>
  );
}

export function BaseRefreshFooter({ state, onPress }: { state: Footer; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  if (state === 'finished') return null;
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={1}
      onPress={onPress}
      style={[styles.footer, { height: footerHeight + bottom, paddingBottom: bottom }]}
    >
      {state === 'loading' && <ActivityIndicator testID="loadingMore" size={18} color={theme.secondaryIconColor} />}
    </TouchableOpacity>
  );
}

type Flags = Record<
  'isRefreshing' | 'isLoadingMore' | 'hasMoreData' | 'hasError' | 'footerRefOnFinish',
  boolean | undefined
>;
type Pull = 'none' | 'refreshing' | 'finished';
type Footer = 'loading' | 'finished' | 'empty';

const readFlags = (paging: PagingState, pageName: string): Flags => ({
  isRefreshing: paging[`${pageName}IsRefreshing`],
  isLoadingMore: paging[`${pageName}IsLoadingMore`],
  hasMoreData: paging[`${pageName}HasMoreData`],
  hasError: paging[`${pageName}HasError`],
  footerRefOnFinish: paging[`${pageName}FooterRefOnFinish`],
});

/** Reacts to changes of the flags, not to their values. If several change at once, the first rule that applies wins. */
const footerAfter = (footer: Footer, previous: Flags, next: Flags, isPullRunning: boolean): Footer => {
  if (previous.hasMoreData ? !next.hasMoreData : previous.hasMoreData === undefined && next.hasMoreData === false)
    return 'finished';
  if (!previous.hasMoreData && next.hasMoreData && !isPullRunning) return 'loading';
  return !previous.footerRefOnFinish && next.footerRefOnFinish ? 'finished' : footer;
};

/**
 * The timer is never cancelled, because the flag must also be reset if the list has unmounted by then. It may end the
 * loading indicator of a second refresh too early, which does no harm.
 */
const clearFlagLater = (flag: keyof PagingState) =>
  setTimeout(() => dispatch(createAction('pullrefreshandloadmore/updateState')({ [flag]: false })), longestWaitMs);

const footerHeight = 40;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { height: theme.pullRefreshViewHeight, alignItems: 'center', paddingTop: theme.pullRefreshPadding },
  pullRefresh: { width: theme.pullRefreshIconHeight, height: theme.pullRefreshIconHeight },
  footer: { alignItems: 'center', justifyContent: 'center' },
});
