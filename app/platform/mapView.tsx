import {
  Camera,
  GeoJSONSource,
  Images,
  Layer,
  Map,
  TransformRequestManager,
  type CameraRef,
  type CircleLayerSpecification,
  type MapRef,
  type SymbolLayerSpecification,
} from '@maplibre/maplibre-react-native';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { ImageRequireSource } from 'react-native';

export type Centre = { longitude: number; latitude: number };
export type MapHandle = {
  moveTo: (centre: Centre, zoom: number, ms: number) => void;
  readCentre: () => Promise<Centre>;
};

type WithoutSource<L> = Omit<L, 'source'>;
/** Points on the map, and the layers that draw them from bottom to top. */
export type MapPoints = {
  id: string;
  data: GeoJSON.FeatureCollection<GeoJSON.Point>;
  /** Only the filters of the layers may change between renders. */
  layers: (WithoutSource<SymbolLayerSpecification> | WithoutSource<CircleLayerSpecification>)[];
  onPress?: (point: GeoJSON.Feature) => void;
};

export type MapViewProps = {
  /** The URL of the map's style. */
  mapStyle: string;
  /** Is sent with every request to the server of `mapStyle`, and to no other server. */
  accessToken: string;
  /** The position at which the map opens. Later changes have no effect: use `moveTo`. */
  centre: Centre;
  zoom: number;
  /** The images, by the names that the layers use. */
  pictures: Record<string, ImageRequireSource>;
  /** From bottom to top. Pass the same IDs in the same order in every render. */
  points: MapPoints[];
  onMove: () => void;
  onSettle: (centre: Centre) => void;
  ref?: Ref<MapHandle>;
};

const tokenName = 'access_token';

/**
 * By default the package also finds points near the finger and returns them in no particular order, so a press on one
 * pin could open its neighbour. This keeps the search to the point that was pressed.
 */
const fingertip = { top: 1, right: 1, bottom: 1, left: 1 };

/**
 * Adds the access token to requests to the map's own server only. All maps share this setting, so it stays when this
 * map closes: the next one may already be open.
 */
const useToken = (mapStyle: string, value: string) =>
  useEffect(() => {
    const service = /^https?:\/\/[^/]+\//.exec(mapStyle)?.[0];
    if (!value || !service) return;
    const match = new RegExp(`^${service.replaceAll('.', '\\.')}`);
    TransformRequestManager.addUrlSearchParam({ id: tokenName, match, name: tokenName, value });
  }, [mapStyle, value]);

export function MapView({
  ref,
  mapStyle,
  accessToken,
  centre,
  zoom,
  pictures,
  points,
  onMove,
  onSettle,
}: MapViewProps) {
  const map = useRef<MapRef>(null);
  const camera = useRef<CameraRef>(null);
  const isLoaded = useRef(false);
  /** A call of `moveTo` that came before the map had loaded. */
  const waiting = useRef<() => void>(undefined);
  const load = () => {
    isLoaded.current = true;
    waiting.current?.();
  };
  useImperativeHandle(ref, () => ({
    moveTo: ({ longitude, latitude }, zoomLevel, duration) => {
      const move = () => camera.current?.easeTo({ center: [longitude, latitude], zoom: zoomLevel, duration });
      if (isLoaded.current) move();
      else waiting.current = move;
    },
    readCentre: async () => {
      const [longitude, latitude] = await map.current!.getCenter();
      return { longitude, latitude };
    },
  }));
  // An effect is early enough for the first request, because the package renders its map only after the layout.
  useToken(mapStyle, accessToken);
  return (
    <Map
      ref={map}
      mapStyle={mapStyle}
      compass={false}
      logo={false}
      touchRotate={false}
      touchPitch={false}
      // Not `onDidFinishLoadingMap`, which waits for the whole map: that takes long on a slow connection.
      onDidFinishLoadingStyle={load}
      onRegionIsChanging={onMove}
      onRegionDidChange={({ nativeEvent: { center } }) => onSettle({ longitude: center[0], latitude: center[1] })}
    >
      <Camera ref={camera} initialViewState={{ center: [centre.longitude, centre.latitude], zoom }} />
      <Images images={pictures} />
      {points.map(({ id, data, layers, onPress }) => (
        <GeoJSONSource
          key={id}
          id={id}
          data={data}
          hitbox={fingertip}
          onPress={onPress && (({ nativeEvent }) => onPress(nativeEvent.features[0]))}
        >
          {layers.map((layer) => (
            <Layer key={layer.id} {...layer} />
          ))}
        </GeoJSONSource>
      ))}
    </Map>
  );
}
