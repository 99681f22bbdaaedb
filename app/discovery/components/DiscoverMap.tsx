import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CMS_DOMAIN, MAP_ACCESS_TOKEN, MAP_STYLE_ADDRESS } from '@/core/configuration';
import { defaultLocation } from '@/core/location';
import { useFocusCheck } from '@/core/navigation';
import { useStore } from '@/core/store';
import { MapControls } from '@/discovery/components/MapControls';
import { MapStoreCard } from '@/discovery/components/MapStoreCard';
import { useMemberPosition } from '@/discovery/components/useMemberPosition';
import { memberLayers, memberPoint, pinLayers, pinPictures, storePoints } from '@/discovery/components/mapPoints';
import { searchAround } from '@/discovery/flows';
import type { StoreItem } from '@/discovery/records/storeItems';
import { i18n } from '@/localisation/i18n';
import { MapView, type Centre, type MapHandle } from '@/platform/mapView';

type DiscoverMapProps = {
  /** The position of the sheet with the results: 0 when it is collapsed, 1 when it covers the map. */
  sheetPosition: SharedValue<number>;
  /** Hides the map from screen readers while the list covers it. */
  isCovered: boolean;
};

/** Below this position the sheet counts as collapsed, because it does not stop exactly at 0. */
const collapsedBelow = 0.01;
const [cityZoom, memberZoom, flightMs] = [10, 16, 300];

const styleAddress = () => {
  const address = MAP_STYLE_ADDRESS || `${CMS_DOMAIN}/map-style`;
  return `${address}${address.includes('?') ? '&' : '?'}language=${i18n.locale}`;
};

/** Within about five metres. */
const isSamePlace = (a: Centre, b: Centre) =>
  Math.abs(a.latitude - b.latitude) < 0.00005 && Math.abs(a.longitude - b.longitude) < 0.00005;

/** The map of the search results: a pin for each store, and the member's position. */
export function DiscoverMap({ sheetPosition, isCovered }: DiscoverMapProps) {
  const stores = useStore((state) => state.discover.filterMapStores);
  const searched = useStore((state) => state.discover.searched);
  const map = useRef<MapHandle>(null);
  const [lastSelected, setLastSelected] = useState<StoreItem>();
  // A new search replaces all stores. The selection then ends, because the list no longer contains the store.
  const selected = lastSelected && stores.includes(lastSelected) ? lastSelected : undefined;
  /** The card can be closed while its store stays selected. */
  const [isCardOpen, setCardOpen] = useState(false);
  const card = isCardOpen ? selected : undefined;
  /** The search after which the member has moved the map to another area. */
  const [searchBeforeMove, setSearchBeforeMove] = useState<typeof searched>();
  const hasLeftArea = !!searched && searchBeforeMove === searched;

  const select = (store?: StoreItem) => {
    setLastSelected(store);
    setCardOpen(!!store);
  };
  const flyTo = (place: Centre) => map.current?.moveTo(place, memberZoom, flightMs);
  const { member, locate } = useMemberPosition((centre, isMemberPosition) => {
    // If the position arrives late, keep stores that the member has searched for, and do not move their map back.
    const needsSearch = !searched || searched.isGuess;
    if (isMemberPosition && (needsSearch || !searchBeforeMove)) flyTo(centre);
    if (needsSearch) searchAround(centre);
  });
  const goToMember = async () => {
    select(undefined);
    const place = member ?? (await locate());
    if (place) flyTo(place);
  };
  const searchHere = () => map.current?.readCentre().then(searchAround, () => undefined);

  const isFocused = useFocusCheck();
  const clearSelection = () => {
    // In a browser, the sheet also moves while the page of a store covers this one.
    if (isFocused()) select(undefined);
  };
  useAnimatedReaction(
    () => sheetPosition.get() > collapsedBelow,
    (isCovered, wasCovered) => {
      if (isCovered && !wasCovered) scheduleOnRN(clearSelection);
    },
  );

  const memberData = useMemo(() => memberPoint(member), [member]);
  const storeData = useMemo(() => storePoints(stores), [stores]);
  const layers = useMemo(() => pinLayers(selected?.id), [selected]);
  return (
    // Without `collapsable={false}`, React Native creates a native view here only while `aria-hidden` is true. Each change
    // would detach the map from its window, and the phone would draw it anew.
    <View collapsable={false} aria-hidden={isCovered} style={StyleSheet.absoluteFill}>
      <MapView
        ref={map}
        mapStyle={styleAddress()}
        accessToken={MAP_ACCESS_TOKEN}
        centre={defaultLocation}
        zoom={cityZoom}
        pictures={pinPictures}
        points={[
          { id: 'member', data: memberData, layers: memberLayers },
          {
            id: 'stores',
            data: storeData,
            layers,
            onPress: ({ properties }) => {
              const store = stores.find(({ id }) => id === properties?.id);
              select(store?.id === selected?.id ? undefined : store);
            },
          },
        ]}
        onMove={() => setCardOpen(false)}
        onSettle={(centre) => {
          // On a phone, the map may report late where it has opened. That is not a move by the member.
          const isUnmoved = [defaultLocation, searched?.centre].some((place) => place && isSamePlace(centre, place));
          if (!isUnmoved) setSearchBeforeMove(searched);
        }}
      />
      <MapControls
        sheetPosition={sheetPosition}
        isRaised={!!card}
        onLocate={goToMember}
        onSearch={hasLeftArea && !card ? searchHere : undefined}
      />
      <MapStoreCard store={card} onClose={() => setCardOpen(false)} />
    </View>
  );
}
