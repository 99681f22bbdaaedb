import {
  DRIKING,
  GREENCOMMUNITY,
  MILMILL,
  TRAMEX,
  URBANSJPRING,
  VEGWAREX,
  VITASOY,
  VITASOYX,
} from '@/core/configuration';
import type { StoreItem } from '@/discovery/records/storeItems';
import { PRIMARY_ORANGE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import type { Centre, MapPoints } from '@/platform/mapView';

/** Each key is the name of a picture and also the id of the layer that draws it. */
export const pinPictures = {
  RecyclePin0: require('@assets/images/discoveryMap/recycle.png'),
  RecyclePin1: require('@assets/images/discoveryMap/recycle-1.png'),
  RecyclePin2: require('@assets/images/discoveryMap/recycle-2.png'),
  RecyclePin3: require('@assets/images/discoveryMap/recycle-3.png'),
  RecyclePin4: require('@assets/images/discoveryMap/recycle-4.png'),
  RecyclePin5: require('@assets/images/discoveryMap/recycle-5.png'),
  RecyclePin6: require('@assets/images/discoveryMap/recycle-6.png'),
  RecyclePin7: require('@assets/images/discoveryMap/recycle-7.png'),
  RecyclePin8: require('@assets/images/discoveryMap/recycle-8.png'),
  ResultFocusPin: require('@assets/images/discoveryMap/selectedPin.png'),
};

/** Partners with their own pin: `RecyclePin1` for the first, `RecyclePin2` for the second, and so on. */
const partners = [GREENCOMMUNITY, URBANSJPRING, TRAMEX, MILMILL, DRIKING, VITASOY, VITASOYX, VEGWAREX];

const pin = (id: keyof typeof pinPictures, filter: unknown[]): MapPoints['layers'][number] => ({
  id,
  type: 'symbol',
  filter: filter as never,
  layout: { 'icon-image': id, 'icon-anchor': 'bottom' },
});

/**
 * Where pins overlap, the map draws only the one from the topmost layer. So a partner's own pin replaces the plain one,
 * and the selected store's pin replaces both.
 */
export const pinLayers = (selectedId = 0): MapPoints['layers'] => {
  const isNotSelected = ['!=', ['get', 'id'], selectedId];
  return [
    pin('RecyclePin0', isNotSelected),
    ...partners.map((brandId, index) =>
      pin(`RecyclePin${index + 1}` as keyof typeof pinPictures, [
        'all',
        isNotSelected,
        ['==', ['get', 'brandId'], brandId ?? 0],
      ]),
    ),
    pin('ResultFocusPin', ['==', ['get', 'id'], selectedId]),
  ];
};

const pointAt = ({ longitude, latitude }: Centre, properties: GeoJSON.GeoJsonProperties) => ({
  type: 'Feature' as const,
  properties,
  geometry: { type: 'Point' as const, coordinates: [longitude, latitude] },
});

export const storePoints = (stores: readonly StoreItem[]): MapPoints['data'] => ({
  type: 'FeatureCollection',
  features: stores.map((store) => pointAt(store, { id: store.id, brandId: store.storeBrandID })),
});

export const memberPoint = (member?: Centre): MapPoints['data'] => ({
  type: 'FeatureCollection',
  features: member ? [pointAt(member, null)] : [],
});

const disc = (id: string, radius: number, colour: string, opacity = 1): MapPoints['layers'][number] => ({
  id,
  type: 'circle',
  paint: { 'circle-radius': scaleSize(radius), 'circle-color': colour, 'circle-opacity': opacity },
});
export const memberLayers = [
  disc('memberHalo', 15, PRIMARY_ORANGE, 0.2),
  disc('memberEdge', 9, WHITE),
  disc('memberDot', 6, PRIMARY_ORANGE),
];
