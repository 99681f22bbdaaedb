import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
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
import type { Routes, ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { DiscoverMap } from '@/discovery/components/DiscoverMap';
import { ListHeader, MapHeader } from '@/discovery/components/ResultHeaders';
import { ResultStores } from '@/discovery/components/ResultStores';
import { searchAgain } from '@/discovery/flows';
import { hasSearchFailed, isOutdated } from '@/discovery/models/discoverSearch';
import { Activities, FilterType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

const reset = () => dispatch(createAction('discover/resetMapFilter')());

/** The results of a store search: a map, and over it a sheet with the list. The sheet is open at first. */
export function LocationFilterResult({ route: { params } }: ScreenProps<'LocationFilterResult'>) {
  return (
    <KeepStateWhileClosing onLeave={reset}>
      <Results {...params} />
    </KeepStateWhileClosing>
  );
}

function Results(params: NonNullable<Routes['LocationFilterResult']>) {
  const sheet = useRef<BottomSheet>(null);
  const sheetPosition = useSharedValue(0);
  // Starts at 1, so that the back button of the list already works while the sheet opens.
  const [snapIndex, setSnapIndex] = useState(1);
  const title = useTitle(params);

  useEffect(() => {
    if (snapIndex === 1) logScreen('discover/map');
  }, [snapIndex]);
  // A page that was open on top may have changed the activity or partner.
  const mustReload = useStore(isOutdated);
  useEffect(() => {
    if (mustReload) searchAgain();
  }, [mustReload]);
  useOnReconnect(useStore(hasSearchFailed), searchAgain);

  return (
    <Page header={null}>
      <DiscoverMap sheetPosition={sheetPosition} isCovered={snapIndex === 1} />
      <MapHeader sheetPosition={sheetPosition} isShown={snapIndex === 0} />
      <ResultStores sheet={sheet} position={sheetPosition} snapIndex={snapIndex} onSettle={setSnapIndex} />
      <MapButton
        sheetPosition={sheetPosition}
        isShown={snapIndex === 1}
        onPress={() => sheet.current?.snapToIndex(0)}
      />
      <ListHeader sheetPosition={sheetPosition} isShown={snapIndex === 1} title={title} />
      <CollectWithNoBack />
    </Page>
  );
}

const useTitle = ({
  seeNearby,
  dataLoaded,
}: NonNullable<Routes['LocationFilterResult']>): string | null | undefined => {
  const t = useText();
  const filterType = useStore((state) => state.discover.filterType);
  const brandName = useStore((state) => state.discover.brand.name);
  const [isNearby, setNearby] = useState(!!seeNearby);
  // The filter page comes back without `seeNearby`, so keep the earlier value.
  const isNearbyNow = dataLoaded ? isNearby : !!seeNearby;
  if (isNearbyNow !== isNearby) setNearby(isNearbyNow);
  if (isNearbyNow) return t('discoverV2.seeNearby');
  if (filterType === FilterType.Brand) return brandName;
  return t((Object.values(Activities).find(({ type }) => type === filterType) ?? Activities.recycling).text);
};

const [hiddenAt, shownAt] = [scaleSize(-36), scaleSize(60)];

type MapButtonProps = { sheetPosition: SharedValue<number>; isShown: boolean; onPress: () => void };

function MapButton({ sheetPosition, isShown, onPress }: MapButtonProps) {
  const t = useText();
  const slideStyle = useAnimatedStyle(() => ({
    bottom: interpolate(sheetPosition.get(), [0, 0.5], [hiddenAt, shownAt], Extrapolation.CLAMP),
    opacity: interpolate(sheetPosition.get(), [0.5, 0.7], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[styles.mapButton, slideStyle]}
    >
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
