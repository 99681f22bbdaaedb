import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { StoreContact } from '@/discovery/components/StoreContact';
import { StoreHead } from '@/discovery/components/StoreHead';
import { StoreCollectWhat, StoreRelatedGreenActivities } from '@/discovery/components/StoreOffers';
import { getScanType, getShowButton } from '@/discovery/records/scanRules';
import type { StoreItem } from '@/discovery/records/storeItems';
import { FilterType, screenNames } from '@/discovery/records/stores';
import { FailureBlankPage } from '@/kit/BlankPages';
import { CustomButton } from '@/kit/Buttons';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { scaleSize, stickyFooterInsetsStyle } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useNetworkBack } from '@/kit/useNetworkBack';

const buttons = {
  RECYCLING: {
    text: 'discover.discover_take_photo',
    image: require('@assets/images/discoverStore/TakePhoto.png'),
  },
  GREEN_DINING: {
    text: 'discover.discover_capture_receipt',
    image: require('@assets/images/discoverStore/CaptureReceipt.png'),
  },
} as const;

/** One store or collection point, and the way to record what is done there. */
export function DiscoverStoreDetailV2({ route }: ScreenProps<'DiscoverStoreDetailV2'>) {
  const { id } = route.params.store;
  const store = useStore(({ discover: { storeDetail } }) =>
    storeDetail.id === id ? (storeDetail as StoreItem) : undefined,
  );
  const isLoading = useStore((state) => state.discover.storeDetailIsLoading);
  const filterType = useStore((state) => state.discover.filterType);

  const load = useCallback(() => dispatch(createAction('discover/getStoreDetail')({ storeId: id })), [id]);
  // A page above this one may have shown another store.
  useFocusEffect(
    useCallback(() => {
      if (readState().discover.storeDetail.id !== id) load();
    }, [id, load]),
  );
  useEffect(
    () => () => {
      const held = readState().discover.storeDetail.id;
      if (held === undefined || held === id) dispatch(createAction('discover/resetStoreDetail')());
    },
    [id],
  );
  useNetworkBack(!store && !isLoading, load);

  useEffect(() => {
    const name = screenNames[filterType];
    if (name) logScreen(filterType === FilterType.GreenDining ? `${name}/${id}/detail_page` : `${name}/detail_page`);
  }, [filterType, id]);

  if (store) return <Store store={store} filterType={filterType} />;
  return <Page style={styles.waiting}>{isLoading ? <LoadingAnimation /> : <FailureBlankPage onPress={load} />}</Page>;
}

function Store({ store, filterType }: { store: StoreItem; filterType: FilterType }) {
  const { bottomPadding, ...toScreenEdge } = stickyFooterInsetsStyle(useSafeAreaInsets(), 0);
  const scanType = getScanType(filterType, store.subcategories);
  const button = getShowButton(store.subcategories, scanType, store.displayCampaigns) && buttons[scanType];
  return (
    <Page>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: button ? scaleSize(100) : theme.spacing[24] }}
      >
        <StoreHead store={store} filterType={filterType} />
        <StoreContact store={store} />
        <StoreCollectWhat store={store} />
        <StoreRelatedGreenActivities store={store} />
      </ScrollView>
      {button && (
        <View style={[styles.bar, toScreenEdge, { height: scaleSize(77) + bottomPadding }]}>
          <CustomButton
            {...button}
            imageStyle={styles.icon}
            onPress={() => navigate('Scanner', { storeId: store.id, scanType })}
            extraButtonTouchable={styles.button}
            extraButtonText={theme.P1}
          />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { backgroundColor: theme.thirdBackgroundColor },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px -2px 10px rgba(2, 67, 44, 0.12)',
  },
  button: { gap: theme.spacing[8] },
  icon: { width: scaleSize(24), height: scaleSize(24) },
});
