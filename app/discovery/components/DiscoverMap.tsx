import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CMS_DOMAIN, MAP_STYLE_ADDRESS } from '@/core/configuration';
import { defaultLocation } from '@/core/location';
import { useStore } from '@/core/store';
import { MapControls } from '@/discovery/components/MapControls';
import { MapStoreCard } from '@/discovery/components/MapStoreCard';
import { useWhereabouts } from '@/discovery/components/useWhereabouts';
import { memberLayers, memberPoint, pinLayers, pinPictures, storePoints } from '@/discovery/components/mapPoints';
import type { StoreItem } from '@/discovery/records/storeItems';
import { i18n } from '@/localisation/i18n';
import { MapView, type Centre, type MapHandle } from '@/platform/mapView';

type DiscoverMapProps = {
  /** Of the sheet above: 0 while the map is free. */
  sheetPosition: SharedValue<number>;
  /** The map has found where to begin. */
  onLocate: (centre: Centre) => void;
  /** The member asks for the stores around the middle of the map. */
  onSearch: (centre: Centre) => void;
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
export function DiscoverMap({ sheetPosition, onLocate, onSearch }: DiscoverMapProps) {
  const stores = useStore((state) => state.discover.filterMapStores);
  const map = useRef<MapHandle>(null);
  const [chosen, setChosen] = useState<StoreItem>();
  /** The chosen store's card can be closed without the choice. */
  const [isCardShown, setCardShown] = useState(false);
  const [searched, setSearched] = useState<Centre>();
  const [isElsewhere, setElsewhere] = useState(false);

  const choose = (store?: StoreItem) => {
    setChosen(store);
    setCardShown(!!store);
  };
  const beginAt = (centre: Centre) => {
    setSearched(centre);
    setElsewhere(false);
  };
  const { member, locate } = useWhereabouts((centre, isMember) => {
    if (isMember) map.current?.moveTo(centre, memberZoom, flightMs);
    choose(undefined);
    beginAt(centre);
    onLocate(centre);
  });
  const goToMember = () => {
    choose(undefined);
    if (member) map.current?.moveTo(member, memberZoom, flightMs);
    else locate();
  };
  const searchHere = async () => {
    choose(undefined);
    const centre = await map.current?.readCentre().catch(() => undefined);
    if (!centre) return;
    beginAt(centre);
    onSearch(centre);
  };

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
        onMove={() => setCardShown(false)}
        onSettle={(centre) => {
          if (searched && !isSamePlace(centre, searched)) setElsewhere(true);
        }}
      />
      <MapControls
        sheetPosition={sheetPosition}
        isRaised={isCardShown}
        onLocate={goToMember}
        onSearch={isElsewhere && !isCardShown ? searchHere : undefined}
      />
      <MapStoreCard store={isCardShown ? chosen : undefined} onClose={() => setCardShown(false)} />
    </View>
  );
}
