import type BottomSheet from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { logScreen } from '@/core/analytics';
import { useIsOnTop, type Routes, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { DiscoverMap } from '@/discovery/components/DiscoverMap';
import { ListHeader, MapHeader } from '@/discovery/components/ResultHeaders';
import { ResultStores } from '@/discovery/components/ResultStores';
import { Activities, FilterType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useNetworkBack } from '@/kit/useNetworkBack';
import { useText } from '@/localisation/useText';
import type { Centre } from '@/platform/mapView';

/** The stores that a search has found: a map, and over it a sheet with their list, which is up at first. */
export function LocationFilterResult({ route: { params } }: ScreenProps<'LocationFilterResult'>) {
  const sheet = useRef<BottomSheet>(null);
  const sheetPosition = useSharedValue(0);
  // The way back answers while the sheet still rises.
  const [place, setPlace] = useState(1);
  const title = useTitle(params);
  const isOnTop = useIsOnTop();
  const { search, failure } = useSearch();

  useEffect(() => {
    if (place === 1) logScreen('discover/map');
  }, [place]);
  useEffect(() => () => dispatch(createAction('discover/resetMapFilter')()), []);

  return (
    <Page header={null}>
      <DiscoverMap
        sheetPosition={sheetPosition}
        onLocate={(centre) => {
          // The filter page has found its stores already, or looks for them now.
          if (!params?.dataLoaded && (isOnTop() || !readState().discover.storeLoading)) search(centre);
        }}
        onSearch={search}
      />
      <MapHeader sheetPosition={sheetPosition} isShown={place === 0} />
      <ResultStores sheet={sheet} position={sheetPosition} place={place} onSettle={setPlace} failure={failure} />
      <MapButton sheetPosition={sheetPosition} isShown={place === 1} onPress={() => sheet.current?.snapToIndex(0)} />
      <ListHeader sheetPosition={sheetPosition} isShown={place === 1} title={title} />
      <CollectWithNoBack />
    </Page>
  );
}

const useTitle = (params: Routes['LocationFilterResult']): string | null | undefined => {
  const t = useText();
  const filterType = useStore((state) => state.discover.filterType);
  const brandName = useStore((state) => state.discover.brand.name);
  const [isNearby, setNearby] = useState(!!params?.seeNearby);
  // The way back from the filter page does not say it again.
  const isNearbyNow = params?.dataLoaded ? isNearby : !!params?.seeNearby;
  if (isNearbyNow !== isNearby) setNearby(isNearbyNow);
  if (isNearbyNow) return t('discoverV2.seeNearby');
  if (filterType === FilterType.Brand) return brandName;
  return t((Object.values(Activities).find(({ type }) => type === filterType) ?? Activities.recycling).text);
};

/** Looks for stores around a place, and again by itself when it is time to. */
const useSearch = () => {
  const [centre, setCentre] = useState<Centre>();
  const [failed, setFailed] = useState<'offline' | 'online'>();
  const search = useCallback((location: Centre) => {
    setCentre(location);
    setFailed(undefined);
    const afterAction = (found: number | false, info?: { netWorkError: boolean }) => {
      if (found === false) setFailed(info?.netWorkError ? 'offline' : 'online');
    };
    dispatch(createAction('discover/getFilteredStores')({ location, afterAction }));
  }, []);
  const searchAgain = () => centre && search(centre);
  useNetworkBack(!!failed, searchAgain);

  // A page above this one may lead back to it with other wishes.
  const wish = useStore(({ discover: { filterType, brand } }) => `${filterType} ${brand.id}`);
  const searchedFor = useRef(wish);
  const follow = useEffectEvent(searchAgain);
  useEffect(() => {
    if (searchedFor.current !== wish) follow();
    searchedFor.current = wish;
  }, [wish]);

  return { search, failure: failed && { isOffline: failed === 'offline', onTryAgain: searchAgain } };
};

type MapButtonProps = { sheetPosition: SharedValue<number>; isShown: boolean; onPress: () => void };

function MapButton({ sheetPosition, isShown, onPress }: MapButtonProps) {
  const t = useText();
  const moved = useAnimatedStyle(() => ({
    bottom: interpolate(sheetPosition.get(), [0, 0.5], [scaleSize(-36), scaleSize(60)], Extrapolation.CLAMP),
    opacity: interpolate(sheetPosition.get(), [0.5, 0.7], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View pointerEvents={isShown ? 'auto' : 'none'} style={[styles.mapButton, moved]}>
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={onPress} style={styles.pill}>
        <Image source={require('@assets/images/discoveryMap/mapIcon.png')} style={styles.mapIcon} />
        <BaseText style={styles.mapText}>{t('discoverV2.map')}</BaseText>
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  mapButton: { position: 'absolute', alignSelf: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[8],
    width: scaleSize(108),
    height: scaleSize(44),
    borderRadius: scaleSize(22),
    backgroundColor: theme.primaryButtonColor,
    boxShadow: theme.shadow.floating,
  },
  mapIcon: { width: scaleSize(20), height: scaleSize(20) },
  mapText: { ...theme.P1, color: theme.primaryButtonFontColor },
});
