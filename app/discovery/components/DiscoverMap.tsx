import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CMS_DOMAIN, MAP_ACCESS_TOKEN, MAP_STYLE_ADDRESS } from '@/core/configuration';
import { defaultLocation } from '@/core/location';
import { useStore } from '@/core/store';
import { MapControls } from '@/discovery/components/MapControls';
import { MapStoreCard } from '@/discovery/components/MapStoreCard';
import { useWhereabouts } from '@/discovery/components/useWhereabouts';
import { memberLayers, memberPoint, pinLayers, pinPictures, storePoints } from '@/discovery/components/mapPoints';
import { searchAround } from '@/discovery/flows';
import type { StoreItem } from '@/discovery/records/storeItems';
import { i18n } from '@/localisation/i18n';
import { MapView, type Centre, type MapHandle } from '@/platform/mapView';

type DiscoverMapProps = {
  /** Of the sheet above: 0 while the map is free. */
  sheetPosition: SharedValue<number>;
};

/** A sheet at rest is not quite at its place. */
const restingAt = 0.01;
const [cityZoom, memberZoom, flightMs] = [10, 16, 300];

const styleAddress = () => {
  const address = MAP_STYLE_ADDRESS || `${CMS_DOMAIN}/map-style`;
  return `${address}${address.includes('?') ? '&' : '?'}language=${i18n.locale}`;
};

/** To four decimals, which is some ten metres. */
const isSamePlace = (a: Centre, b: Centre) =>
  Math.abs(a.latitude - b.latitude) < 0.00005 && Math.abs(a.longitude - b.longitude) < 0.00005;

/** The found stores as pins, and the member among them. */
export function DiscoverMap({ sheetPosition }: DiscoverMapProps) {
  const stores = useStore((state) => state.discover.filterMapStores);
  const searched = useStore((state) => state.discover.searched);
  const map = useRef<MapHandle>(null);
  const [picked, setPicked] = useState<StoreItem>();
  // Another search takes its pin away.
  const chosen = picked && stores.includes(picked) ? picked : undefined;
  /** The chosen store's card can be closed without the choice. */
  const [isCardOpen, setCardOpen] = useState(false);
  const card = isCardOpen ? chosen : undefined;
  /** The search whose place the map has left. */
  const [left, setLeft] = useState<typeof searched>();
  const isElsewhere = !!searched && left === searched;

  const choose = (store?: StoreItem) => {
    setPicked(store);
    setCardOpen(!!store);
  };
  const show = (place: Centre) => map.current?.moveTo(place, memberZoom, flightMs);
  const { member, locate } = useWhereabouts((centre, isMember) => {
    // It may come late: who has looked for stores meanwhile keeps them, and the map where they have moved it.
    const isAwaited = !searched || searched.isGuess;
    if (isMember && (isAwaited || !left)) show(centre);
    if (isAwaited) searchAround(centre);
  });
  const goToMember = async () => {
    choose(undefined);
    const place = member ?? (await locate());
    if (place) show(place);
  };
  const searchHere = () => map.current?.readCentre().then(searchAround, () => undefined);

  const clearChoice = () => choose(undefined);
  useAnimatedReaction(
    () => sheetPosition.get() > restingAt,
    (isCovered, wasCovered) => {
      if (isCovered && !wasCovered) scheduleOnRN(clearChoice);
    },
  );

  const memberData = useMemo(() => memberPoint(member), [member]);
  const storeData = useMemo(() => storePoints(stores), [stores]);
  const layers = useMemo(() => pinLayers(chosen?.id), [chosen]);
  return (
    <View style={StyleSheet.absoluteFill}>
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
              choose(store?.id === chosen?.id ? undefined : store);
            },
          },
        ]}
        onMove={() => setCardOpen(false)}
        onSettle={(centre) => {
          // A phone's map may tell late of the place where it has opened.
          const isKnown = [defaultLocation, searched?.centre].some((place) => place && isSamePlace(centre, place));
          if (!isKnown) setLeft(searched);
        }}
      />
      <MapControls
        sheetPosition={sheetPosition}
        isRaised={!!card}
        onLocate={goToMember}
        onSearch={isElsewhere && !card ? searchHere : undefined}
      />
      <MapStoreCard store={card} onClose={() => setCardOpen(false)} />
    </View>
  );
}
