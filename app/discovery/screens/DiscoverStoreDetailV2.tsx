import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { StoreContact } from '@/discovery/components/StoreContact';
import { StoreHead } from '@/discovery/components/StoreHead';
import { StoreCollectWhat, StoreRelatedGreenActivities } from '@/discovery/components/StoreOffers';
import { getScanType, getShowButton } from '@/discovery/records/scanRules';
import type { StoreItem } from '@/discovery/records/storeItems';
import { FilterType, screenNames } from '@/discovery/records/stores';
import { MissingPage } from '@/kit/BlankPages';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButton } from '@/kit/Buttons';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';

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

const reset = () => dispatch(createAction('discover/resetStoreDetail')());

/** The page of a store or collection point, with a button that opens the camera to record an activity there. */
export function DiscoverStoreDetailV2({ route }: ScreenProps<'DiscoverStoreDetailV2'>) {
  return (
    <KeepStateWhileClosing onLeave={reset}>
      <StorePage id={route.params.store.id} />
    </KeepStateWhileClosing>
  );
}

function StorePage({ id }: { id: number }) {
  const store = useStore(({ discover: { storeDetail } }) =>
    storeDetail.id === id ? (storeDetail as StoreItem) : undefined,
  );
  const isLoading = useStore((state) => state.discover.storeDetailIsLoading);
  const isGone = useStore((state) => state.discover.isStoreGone);
  const filterType = useStore((state) => state.discover.filterType);

  const load = useCallback(() => dispatch(createAction('discover/getStoreDetail')({ storeId: id })), [id]);
  // A page that was open on top may have loaded another store.
  useFocusEffect(
    useCallback(() => {
      if (readState().discover.storeDetail.id !== id) load();
    }, [id, load]),
  );
  useOnReconnect(!store && !isLoading, load);

  useEffect(() => {
    const name = screenNames[filterType];
    if (name) logScreen(filterType === FilterType.GreenDining ? `${name}/${id}/detail_page` : `${name}/detail_page`);
  }, [filterType, id]);

  if (store) return <Store store={store} filterType={filterType} />;
  return (
    <Page style={styles.waiting}>
      {isLoading ? <LoadingAnimation /> : <MissingPage isGone={isGone} onPress={load} />}
    </Page>
  );
}

function Store({ store, filterType }: { store: StoreItem; filterType: FilterType }) {
  const scanType = getScanType(filterType, store.subcategories);
  const button = getShowButton(store.subcategories, scanType, store.displayCampaigns) && buttons[scanType];
  return (
    <Page>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <StoreHead store={store} filterType={filterType} />
        <StoreContact store={store} />
        <StoreCollectWhat store={store} />
        <StoreRelatedGreenActivities store={store} />
      </ScrollView>
      {button && (
        <BottomActionBar style={styles.bar}>
          <CustomButton
            {...button}
            imageStyle={styles.icon}
            onPress={() => navigate('Scanner', { storeId: store.id, scanType })}
            extraButtonTouchable={styles.button}
          />
        </BottomActionBar>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { backgroundColor: theme.thirdBackgroundColor },
  content: { paddingBottom: theme.spacing[24] },
  bar: { height: scaleSize(77), justifyContent: 'center' },
  button: { gap: theme.spacing[8] },
  icon: { width: scaleSize(24), height: scaleSize(24) },
});
