import type { GeoJSONSource, Map as BrowserMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MapPoints, MapViewProps } from '@/platform/mapView';
import { onNetworkChange } from '@/platform/network';

export type { Centre, MapHandle, MapPoints, MapViewProps } from '@/platform/mapView';

/** The package's web worker. The server provides it from `public/map/`, because a bundle cannot contain it. */
const workerAddress = `${process.env.EXPO_BASE_URL ?? ''}/map/maplibre-gl-worker.mjs`;
/** The images exist only in the @3x size. */
const pixelRatio = 3;

const centreOf = (map: BrowserMap) => {
  const { lng, lat } = map.getCenter();
  return { longitude: lng, latitude: lat };
};

/** Adds the access token to requests to the map's own server only. */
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
  /** The position at which the map opens. `moveTo` changes it if the map does not exist yet. */
  const first = useRef({ centre, zoom });
  useImperativeHandle(ref, () => ({
    moveTo: (target, zoomLevel, duration) => {
      first.current = { centre: target, zoom: zoomLevel };
      map.current?.easeTo({ center: [target.longitude, target.latitude], zoom: zoomLevel, duration });
    },
    readCentre: async () => centreOf(map.current!),
  }));

  const move = useEffectEvent(onMove);
  const reportCentre = useEffectEvent(() => onSettle(centreOf(map.current!)));
  const press = useEffectEvent((point: { x: number; y: number }) => {
    for (const { layers, onPress } of points) {
      const drawn = layers.map(({ id }) => id).filter((id) => map.current!.getLayer(id));
      const [hit] = onPress ? map.current!.queryRenderedFeatures([point.x, point.y], { layers: drawn }) : [];
      if (hit) onPress?.(hit);
    }
  });
  /** The data that the map shows, by source ID. Undefined until the images have loaded. */
  const shown = useRef<Record<string, MapPoints['data']>>(undefined);
  const show = useEffectEvent(() => {
    const currentMap = map.current;
    if (!currentMap || !shown.current) return;
    for (const { id: source, data, layers } of points) {
      if (!currentMap.getSource(source)) currentMap.addSource(source, { type: 'geojson', data });
      else if (shown.current[source] !== data) currentMap.getSource<GeoJSONSource>(source)!.setData(data);
      shown.current[source] = data;
      for (const layer of layers) {
        if (currentMap.getLayer(layer.id)) currentMap.setFilter(layer.id, layer.filter);
        else currentMap.addLayer({ ...layer, source } as never);
      }
    }
  });
  const fill = useEffectEvent(async () => {
    const currentMap = map.current!;
    const load = async ([name, picture]: [string, unknown]) => {
      const { data } = await currentMap.loadImage((picture as { uri: string }).uri);
      currentMap.addImage(name, data, { pixelRatio });
    };
    await Promise.all(Object.entries(pictures).map(load));
    if (map.current !== currentMap) return;
    // The points may have changed while the images were loading.
    shown.current = {};
    show();
  });
  const open = useEffectEvent(async (isGone: () => boolean) => {
    const style = await (await fetch(withToken(mapStyle, mapStyle, accessToken))).json();
    // The map draws its labels on a canvas, which does not load fonts by itself. Each font is split into files by
    // character, and the text of the style decides which of them are needed.
    const styleText = JSON.stringify(style);
    const faces = ['ReadexPro-Regular', 'NotoSansHK-Regular'].filter((name) => styleText.includes(name));
    const [{ Map, setWorkerUrl }] = await Promise.all([
      import('maplibre-gl'),
      ...faces.map((name) => document.fonts.load(`24px ${name}`, styleText)),
    ]);
    if (isGone() || map.current) return;
    setWorkerUrl(workerAddress);
    const newMap = new Map({
      container: box.current as unknown as HTMLElement,
      style,
      center: [first.current.centre.longitude, first.current.centre.latitude],
      zoom: first.current.zoom,
      attributionControl: false,
      dragRotate: false,
      pitchWithRotate: false,
      transformRequest: (url) => ({ url: withToken(url, mapStyle, accessToken) }),
    });
    map.current = newMap;
    // The only rules that the app needs from the package's style sheet.
    Object.assign(newMap.getCanvas().style, { position: 'absolute', touchAction: 'none' });
    newMap.touchZoomRotate.disableRotation();
    newMap.on('move', () => {
      // It also reports a move when its size changes, for example when another page covers it.
      if (newMap.isMoving()) move();
    });
    newMap.on('moveend', reportCentre);
    newMap.on('click', ({ point }) => press(point));
    newMap.on('load', fill);
  });

  useEffect(() => {
    // Unit tests have no DOM.
    if (!globalThis.document) return undefined;
    let isGone = false;
    const start = () => open(() => isGone).catch(() => undefined);
    start();
    // If the map could not load, this tries again when the connection is back. On phones the package does that.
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
