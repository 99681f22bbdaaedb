import type { GeoJSONSource, Map as BrowserMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapPoints, MapViewProps } from '@/platform/mapView';
import { onNetworkChange } from '@/platform/network';

export type { Centre, MapHandle, MapPoints, MapViewProps } from '@/platform/mapView';

/** `public/map/` holds the worker of the package: it cannot be found from inside a bundle. */
const workerAddress = `${process.env.EXPO_BASE_URL ?? ''}/map/maplibre-gl-worker.mjs`;
/** Pictures are drawn for the finest screens only. */
const pixelRatio = 3;

const centreOf = (map: BrowserMap) => {
  const { lng, lat } = map.getCenter();
  return { longitude: lng, latitude: lat };
};

/** The token goes to the map's own service and to nobody else. */
const withToken = (address: string, mapStyle: string, accessToken: string): string => {
  const url = new URL(address, window.location.href);
  if (accessToken && url.origin === new URL(mapStyle).origin) url.searchParams.set('access_token', accessToken);
  return url.href;
};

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
  const box = useRef<ComponentRef<typeof View>>(null);
  const map = useRef<BrowserMap>(undefined);
  /** Where it opens; a move may come before there is a map to move. */
  const first = useRef({ centre, zoom });
  useImperativeHandle(ref, () => ({
    moveTo: (aim, nearness, duration) => {
      first.current = { centre: aim, zoom: nearness };
      map.current?.easeTo({ center: [aim.longitude, aim.latitude], zoom: nearness, duration });
    },
    readCentre: async () => centreOf(map.current!),
  }));

  const move = useEffectEvent(onMove);
  const settle = useEffectEvent(() => onSettle(centreOf(map.current!)));
  const press = useEffectEvent((point: { x: number; y: number }) => {
    for (const { layers, onPress } of points) {
      const drawn = layers.map(({ id }) => id).filter((id) => map.current!.getLayer(id));
      const [hit] = onPress ? map.current!.queryRenderedFeatures([point.x, point.y], { layers: drawn }) : [];
      if (hit) onPress?.(hit);
    }
  });
  /** What the map shows of each kind of points; nothing before their pictures are there. */
  const shown = useRef<Record<string, MapPoints['data']>>(undefined);
  const show = useEffectEvent(() => {
    const made = map.current;
    if (!made || !shown.current) return;
    for (const { id: source, data, layers } of points) {
      if (!made.getSource(source)) made.addSource(source, { type: 'geojson', data });
      else if (shown.current[source] !== data) made.getSource<GeoJSONSource>(source)!.setData(data);
      shown.current[source] = data;
      for (const layer of layers) {
        if (made.getLayer(layer.id)) made.setFilter(layer.id, layer.filter);
        else made.addLayer({ ...layer, source } as never);
      }
    }
  });
  const fill = useEffectEvent(async () => {
    const made = map.current!;
    const load = async ([name, picture]: [string, unknown]) => {
      const { data } = await made.loadImage((picture as { uri: string }).uri);
      made.addImage(name, data, { pixelRatio });
    };
    await Promise.all(Object.entries(pictures).map(load));
    if (map.current !== made) return;
    // The stores may have come meanwhile.
    shown.current = {};
    show();
  });
  const open = useEffectEvent(async (isGone: () => boolean) => {
    const style = await (await fetch(withToken(mapStyle, mapStyle, accessToken))).json();
    // The map draws its names by itself, and a face comes in slices: each must be there before.
    const words = JSON.stringify(style);
    const faces = ['ReadexPro-Regular', 'NotoSansHK-Regular'].filter((name) => words.includes(name));
    const [{ Map, setWorkerUrl }] = await Promise.all([
      import('maplibre-gl'),
      ...faces.map((name) => document.fonts.load(`24px ${name}`, words)),
    ]);
    if (isGone() || map.current) return;
    setWorkerUrl(workerAddress);
    const made = new Map({
      container: box.current as unknown as HTMLElement,
      style,
      center: [first.current.centre.longitude, first.current.centre.latitude],
      zoom: first.current.zoom,
      attributionControl: false,
      dragRotate: false,
      pitchWithRotate: false,
      transformRequest: (url) => ({ url: withToken(url, mapStyle, accessToken) }),
    });
    map.current = made;
    // The package's own sheet says this, and much more that nobody needs here.
    Object.assign(made.getCanvas().style, { position: 'absolute', touchAction: 'none' });
    made.touchZoomRotate.disableRotation();
    made.on('move', move);
    made.on('moveend', settle);
    made.on('click', ({ point }) => press(point));
    made.on('load', fill);
  });

  useEffect(() => {
    // Unit tests have nothing to draw on.
    if (!globalThis.document) return undefined;
    let isGone = false;
    const start = () => open(() => isGone).catch(() => undefined);
    start();
    // What could not be fetched is fetched when the connection is back, as a phone does by itself.
    const stop = onNetworkChange((isOnline) => {
      if (isOnline && !map.current) start();
    });
    return () => {
      isGone = true;
      stop();
      map.current?.remove();
      map.current = undefined;
    };
  }, []);
  useEffect(() => show(), [points]);

  return <View ref={box} style={styles.map} />;
}

const styles = StyleSheet.create({ map: { flex: 1 } });
