import { useBottomSheet, type default as BottomSheet } from '@gorhom/bottom-sheet';
import { memo, useCallback, useState, type RefObject } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { push } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { StoreSummary } from '@/discovery/components/StoreSummary';
import { searchAgain } from '@/discovery/flows';
import { hasSearchFailed } from '@/discovery/models/discoverSearch';
import type { StoreItem } from '@/discovery/records/storeItems';
import type { FilterType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { deviceHeight, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { MapModal } from '@/kit/MapModal';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

type ResultStoresProps = {
  sheet: RefObject<BottomSheet | null>;
  /** The position of the sheet: 0 when it is collapsed, 1 when it covers the map. */
  position: SharedValue<number>;
  /** The snap point at which the sheet has stopped: 0 when it is collapsed, 1 when it covers the map. */
  snapIndex: number;
  onSettle: (snapIndex: number) => void;
};

/** The height of the collapsed sheet, including the bottom safe area. */
export const useCollapsedHeight = (): number => scaleSize(67) + useSafeAreaInsets().bottom;

/** The list of stores that the search has found, in a sheet over the map. */
export function ResultStores({ sheet, position, snapIndex, onSettle }: ResultStoresProps) {
  const stores = useStore((state) => state.discover.filterMapStores);
  const isLoading = useStore((state) => state.discover.activityNewLoading);
  const hasFailed = useStore(hasSearchFailed);
  const nextPageLink = useStore((state) => state.discover.nextPageLink);
  const [requestedLink, setRequestedLink] = useState<string | null>();
  const filterType = useStore((state) => state.discover.filterType);
  const loadMore = () => {
    setRequestedLink(nextPageLink);
    dispatch(createAction('discover/getFilteredStoresMore')());
  };
  // If the next page was requested but has not arrived, its request may have failed because the connection was lost.
  useOnReconnect(!!nextPageLink && requestedLink === nextPageLink, loadMore);
  const renderHandle = useCallback(() => <Handle position={position} />, [position]);
  return (
    <MapModal<StoreItem | undefined>
      bottomSheetRef={sheet}
      snapPoints={[useCollapsedHeight(), deviceHeight]}
      animationPosition={position}
      modalPosition={snapIndex}
      onSettle={onSettle}
      renderHandle={renderHandle}
      extraContainerStyle={styles.list}
      // The nearest store is the first one, so the results of a new search show from the top.
      listKey={String(isLoading)}
      data={isLoading || hasFailed ? [undefined] : stores}
      renderItem={({ item }) =>
        item ? <StoreRow store={item} filterType={filterType} /> : <NoStores hasFailed={hasFailed} />
      }
      hasLoadMoreFeature
      hasMoreData={!isLoading && !!nextPageLink}
      onEndReached={loadMore}
    />
  );
}

/** Replaces the list while the search runs and after it has failed. */
const NoStores = ({ hasFailed }: { hasFailed: boolean }) => (
  <View style={[styles.waiting, hasFailed && styles.failure]}>
    {hasFailed ? <TramexNoNetworkPage onPress={searchAgain} /> : <LoadingAnimation />}
  </View>
);

const StoreRow = memo(({ store, filterType }: { store: StoreItem; filterType: FilterType }) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.8}
    onPress={() => push('DiscoverStoreDetailV2', { store })}
    style={styles.row}
  >
    <StoreSummary store={store} filterType={filterType} hasDistance />
  </TouchableOpacity>
));
StoreRow.displayName = 'StoreRow';

/** The handle of the sheet. A tap opens the list again. */
function Handle({ position }: { position: SharedValue<number> }) {
  const t = useText();
  const { snapToIndex } = useBottomSheet();
  const faded = useAnimatedStyle(() => ({
    opacity: interpolate(position.get(), [0, 0.2], [1, 0], Extrapolation.CLAMP),
  }));
  const height = useCollapsedHeight();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => snapToIndex(1)}
      style={styles.handle}
    >
      <Animated.View pointerEvents="none" style={[styles.overList, { height }, faded]} />
      <View style={styles.grip} />
      <Animated.View style={[styles.showList, faded]}>
        <Image source={require('@assets/images/discoveryMap/showListIcon.png')} style={styles.listIcon} />
        <BaseText style={styles.showListText}>{t('discover.discover_show_list')}</BaseText>
      </Animated.View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  list: {
    // A bug in Chromium: without a border radius, it also draws white parts of the list at the top of the map.
    borderRadius: 1,
    // Keeps the end of the list, with its loading indicator, above the "Map" button.
    paddingBottom: scaleSize(112),
  },
  waiting: { height: deviceHeight, overflow: 'hidden', backgroundColor: theme.thirdBackgroundColor },
  // Keeps the button of the error page above the "Map" button.
  failure: { paddingBottom: scaleSize(170) },
  row: {
    marginHorizontal: theme.spacing[16],
    paddingVertical: theme.spacing[16],
    borderBottomWidth: 1,
    borderColor: theme.greyBorder,
  },
  handle: { height: scaleSize(54) },
  grip: {
    alignSelf: 'center',
    width: scaleSize(40),
    height: scaleSize(4),
    marginTop: scaleSize(10),
    borderRadius: scaleSize(2),
    backgroundColor: theme.separateColor,
  },
  // Hides the first store, which would otherwise show below the handle of the collapsed sheet.
  overList: { position: 'absolute', left: 0, right: 0, backgroundColor: theme.pageBackgroundColor },
  showList: {
    position: 'absolute',
    top: scaleSize(30),
    left: theme.spacing[16],
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
  },
  listIcon: { width: scaleSize(20), height: scaleSize(20) },
  showListText: { ...theme.P2, color: theme.primaryFontColor },
});
