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
/** Points on the map, and what draws them, the lowest first. */
export type MapPoints = {
  id: string;
  data: GeoJSON.FeatureCollection<GeoJSON.Point>;
  /** Only their filters may change. */
  layers: (WithoutSource<SymbolLayerSpecification> | WithoutSource<CircleLayerSpecification>)[];
  onPress?: (point: GeoJSON.Feature) => void;
};

export type MapViewProps = {
  /** The address of the map's style. Its service is also asked for all that the style names. */
  mapStyle: string;
  /** The service asks for it with each piece of the map. */
  accessToken: string;
  /** Where the map opens. */
  centre: Centre;
  zoom: number;
  /** By the names that the layers use. */
  pictures: Record<string, ImageRequireSource>;
  /** Always the same ones, the lowest first. */
  points: MapPoints[];
  onMove: () => void;
  onSettle: (centre: Centre) => void;
  ref?: Ref<MapHandle>;
};

const tokenName = 'access_token';

/** The package looks around the finger too, and names what it finds in no order: a neighbour would answer. */
const fingertip = { top: 1, right: 1, bottom: 1, left: 1 };

/** The token goes to the map's own service and to nobody else. */
const useToken = (mapStyle: string, value: string) =>
  useEffect(() => {
    const service = /^https?:\/\/[^/]+\//.exec(mapStyle)?.[0];
    if (!value || !service) return undefined;
    const match = new RegExp(`^${service.replaceAll('.', '\\.')}`);
    const id = TransformRequestManager.addUrlSearchParam({ id: tokenName, match, name: tokenName, value });
    return () => TransformRequestManager.removeUrlSearchParam(id);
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
  /** A move that came before there was a map to move. */
  const waiting = useRef<() => void>(undefined);
  const load = () => {
    isLoaded.current = true;
    waiting.current?.();
  };
  useImperativeHandle(ref, () => ({
    moveTo: ({ longitude, latitude }, nearness, duration) => {
      const move = () => camera.current?.easeTo({ center: [longitude, latitude], zoom: nearness, duration });
      if (isLoaded.current) move();
      else waiting.current = move;
    },
    readCentre: async () => {
      const [longitude, latitude] = await map.current!.getCenter();
      return { longitude, latitude };
    },
  }));
  // In time: the package draws its map only once it has been laid out.
  useToken(mapStyle, accessToken);
  return (
    <Map
      ref={map}
      mapStyle={mapStyle}
      compass={false}
      logo={false}
      touchRotate={false}
      touchPitch={false}
      // Not once all of it is drawn: on a slow line that is long after.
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
