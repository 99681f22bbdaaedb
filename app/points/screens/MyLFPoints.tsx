import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem } from '@/core/analytics';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { BaseImageBackgroundHeader } from '@/kit/Headers';
import { WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { FilterBar, JourneyState } from '@/points/components/JourneyParts';
import { PointsBalance } from '@/points/components/PointsBalance';
import { SingleTransactionRecord } from '@/points/components/SingleTransactionRecord';
import { historyState } from '@/points/models/activityLogs';
import type { TransactionRecord } from '@/points/records/transactions';
import { transactionTypeAnalytic, type JourneyType } from '@/points/records/transactionTypes';

type Row = 'balance' | 'filter' | 'state' | TransactionRecord;

const fetchRecords = (greenJourneyType: JourneyType) =>
  dispatch(createAction('activityLogs/fetchUserActivityLogsV2')({ empty: true, greenJourneyType }));
const refetchRecords = () => fetchRecords(readState().activityLogs.greenJourneyType);

const loadMore = () => {
  const { endList, loading, loadingMore, greenJourneyType, activityLogListV2 } = readState().activityLogs;
  if (endList || loading || loadingMore || !activityLogListV2.length) return;
  dispatch(createAction('activityLogs/userActivityLogsLoadMoreV2')({ greenJourneyType }));
};

/** The page with the member's points, their expiry dates and their history. */
export function MyLFPoints() {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const records = useStore((state) => state.activityLogs.activityLogListV2);
  const isLoadingMore = useStore((state) => state.activityLogs.loadingMore);
  const [balanceHeight, setBalanceHeight] = useState(scaleSize(222));
  const [isRequested, setIsRequested] = useState(false);
  const list = useRef<ComponentRef<typeof FlatList<Row>>>(null);
  const scrolled = useRef(0);

  useEffect(() => () => dispatch(createAction('activityLogs/clearLogs')()), []);

  // A link can open the achievements above this page. When they close, they clear the records, so load them again.
  const areRecordsCleared = useStore(
    ({ activityLogs, users }) => users.isLogin && historyState(activityLogs) === 'notRequested',
  );
  useEffect(() => {
    if (isRequested && areRecordsCleared) refetchRecords();
  }, [isRequested, areRecordsCleared]);

  const fetchFirst = () => {
    logContentItem('user_click', transactionTypeAnalytic.ALL.name);
    refetchRecords();
    setIsRequested(true);
  };

  const choose = (greenJourneyType: JourneyType) => {
    const { greenJourneyType: chosen, loading, loadingMore } = readState().activityLogs;
    if (greenJourneyType === chosen || loading || loadingMore) return;
    // If the member has scrolled down, go back to the first record, right below the filter bar.
    if (scrolled.current > balanceHeight) list.current?.scrollToOffset({ offset: balanceHeight, animated: false });
    logContentItem('user_click', transactionTypeAnalytic[greenJourneyType].name);
    dispatch(createAction('activityLogs/updateState')({ greenJourneyType }));
    fetchRecords(greenJourneyType);
  };

  const renderRow = (row: Row) => {
    if (row === 'filter') return <FilterBar onPress={choose} />;
    if (row === 'state') return <JourneyState onRetry={refetchRecords} />;
    if (row !== 'balance') return <SingleTransactionRecord record={row} />;
    return (
      <View onLayout={({ nativeEvent }) => setBalanceHeight(nativeEvent.layout.height)}>
        <PointsBalance onCounted={fetchFirst} />
      </View>
    );
  };

  const listTop = top + theme.navBarHeight - scaleSize(10);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BaseImageBackgroundHeader
          image={require('@assets/images/myLFPoints/points_header.png')}
          aspectRatio={375 / 209}
          header="my_lf_points"
        />
      </View>
      <FlatList<Row>
        ref={list}
        data={['balance', 'filter', 'state', ...records]}
        renderItem={({ item }) => renderRow(item)}
        keyExtractor={(_, index) => String(index)}
        stickyHeaderIndices={[1]}
        onScroll={({ nativeEvent }) => (scrolled.current = nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
        onEndReached={loadMore}
        onEndReachedThreshold={0.01}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        // Its height never changes, because that would call `onEndReached` again, even after a failed request.
        ListFooterComponent={<ActivityIndicator animating={isLoadingMore} color={theme.secondaryIconColor} />}
        ListFooterComponentStyle={[styles.footer, { paddingBottom: bottom }]}
        style={{ marginTop: listTop }}
        // High enough to scroll the filter bar to the top, even if there are few records.
        contentContainerStyle={{ minHeight: height - listTop + balanceHeight }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: YELLOW_LIGHT },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  footer: { flexGrow: 1, backgroundColor: WHITE },
});
