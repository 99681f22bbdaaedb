import outlines from './outlines.json' with { type: 'json' };
import { cityGround, districts, harbour, highways, parks, pointAlong, readPoints, type Place } from './places.ts';

// The style of the app's map, in place of a map service. It contains all the data of the map.

const shape = (kind: string, geometry: object, name?: string) => ({
  type: 'Feature',
  properties: { kind, name },
  geometry,
});
const area = (kind: string, ring: Place[]) => shape(kind, { type: 'Polygon', coordinates: [[...ring, ring[0]]] });
const path = (kind: string, points: Place[], name?: string) =>
  shape(kind, { type: 'LineString', coordinates: points }, name);
const place = (kind: string, point: Place, name: string) => shape(kind, { type: 'Point', coordinates: point }, name);

const metre = 1 / 111_000;

const disc = ([x, y]: Place, metres: number): Place[] =>
  Array.from({ length: 24 }, (_, i) => {
    const angle = (i * Math.PI) / 12;
    // The shape is not quite round, so that it looks like a park.
    const radius = metres * metre * (1 + 0.14 * Math.sin(2 * angle) + 0.08 * Math.cos(3 * angle));
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });

/** Adds short side streets, so that the map looks like a town when the member zooms in. */
const sideStreets = (points: Place[]): Place[][] =>
  Array.from({ length: 9 }, (_, i) => {
    const [before, [x, y], after] = [-0.01, 0, 0.01].map((step) => pointAlong(points, (i + 0.5) / 9 + step));
    const [east, north] = [after[0] - before[0], after[1] - before[1]];
    const length = (90 * metre) / Math.hypot(east, north);
    return [
      [x - north * length, y + east * length],
      [x + north * length, y - east * length],
    ];
  });

const createMap = (isEnglish: boolean) => {
  const nameOf = ({ name, chineseName }: { name: string; chineseName: string }) => (isEnglish ? name : chineseName);
  const streets = districts.flatMap((district) => district.streets);
  return {
    type: 'FeatureCollection',
    features: [
      ...outlines.abroad.map((coast) => area('abroad', readPoints(coast))),
      ...outlines.land.map((coast) => area('land', readPoints(coast))),
      area('land', cityGround),
      area('sea', harbour),
      ...parks.map(({ middle, metres }) => area('park', disc(middle, metres))),
      ...parks.map((park) => place('parkName', park.middle, nameOf(park))),
      ...outlines.borders.map((border) => path('border', readPoints(border))),
      ...streets.flatMap(({ points }) => sideStreets(points).map((lane) => path('lane', lane))),
      ...streets.map((street) => path('street', street.points, nameOf(street))),
      ...highways.map((points) => path('highway', points)),
      ...districts.map((district) => place('district', pointAlong(district.streets[0].points, 0.5), nameOf(district))),
      place('seaName', [114.165, 22.2905], isEnglish ? 'Victoria Harbour' : '維多利亞港'),
    ],
  };
};
const maps = new Map<boolean, ReturnType<typeof createMap>>();

const colours = { sea: '#BFE4F7', ground: '#EDF1EB', abroad: '#E3E8E1', park: '#C9EFD6', white: '#FFFFFF' };

/** A line width that grows with the zoom: `minWidth` pixels at zoom 10, `maxWidth` pixels at zoom 18. */
const widthByZoom = (minWidth: number, maxWidth: number) => [
  'interpolate',
  ['exponential', 1.6],
  ['zoom'],
  10,
  minWidth,
  18,
  maxWidth,
];

const fill = (kind: string, colour: string) => ({
  id: kind,
  type: 'fill',
  source: 'city',
  filter: ['==', ['get', 'kind'], kind],
  paint: { 'fill-color': colour },
});
const line = (kind: string, colour: string, width: unknown, { id = kind, minzoom = 0 } = {}) => ({
  id,
  type: 'line',
  source: 'city',
  filter: ['==', ['get', 'kind'], kind],
  minzoom,
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: { 'line-color': colour, 'line-width': width },
});
const label = (kind: string, colour: string, size: number, zooms: object, layout: object = {}) => ({
  id: `${kind}Label`,
  type: 'symbol',
  source: 'city',
  filter: ['==', ['get', 'kind'], kind],
  ...zooms,
  layout: { 'text-size': size, 'text-padding': 8, ...layout },
  paint: { 'text-color': colour, 'text-halo-color': colours.white, 'text-halo-width': 1.2 },
});

/** Pins may cover a part of a street's name. Otherwise streets with many stores would show no name. */
const alongStreet = { 'symbol-placement': 'line', 'symbol-spacing': 320, 'text-allow-overlap': true };

export const mapStyle = (isEnglish: boolean, origin: string): object => {
  const font = isEnglish ? 'ReadexPro-Regular' : 'NotoSansHK-Regular';
  const words = { 'text-field': ['get', 'name'], 'text-font': [font] };
  if (!maps.has(isEnglish)) maps.set(isEnglish, createMap(isEnglish));
  return {
    version: 8,
    // Only phones load this font. A browser uses the fonts of the page.
    'font-faces': { [font]: `${origin}/api/map-fonts/${font}.ttf` },
    sources: { city: { type: 'geojson', data: maps.get(isEnglish) } },
    layers: [
      { id: 'background', type: 'background', paint: { 'background-color': colours.sea } },
      fill('abroad', colours.abroad),
      fill('land', colours.ground),
      fill('park', colours.park),
      line('border', '#CBD5CC', widthByZoom(1, 4)),
      // The sea is above the borders, to hide their ends.
      fill('sea', colours.sea),
      line('lane', '#DCE3DB', widthByZoom(0.2, 16), { id: 'laneEdge', minzoom: 13 }),
      line('lane', colours.white, widthByZoom(0.1, 13), { minzoom: 13 }),
      line('street', '#DCE3DB', widthByZoom(0.5, 27), { id: 'streetEdge' }),
      line('street', colours.white, widthByZoom(0.4, 23)),
      line('highway', '#F3D88A', widthByZoom(1.8, 36), { id: 'highwayEdge' }),
      line('highway', '#FFE9A6', widthByZoom(1.2, 31)),
      label('parkName', '#4E9C6C', 11, { minzoom: 12 }, words),
      label('street', '#7C8B86', 11, { minzoom: 14.5 }, { ...words, ...alongStreet }),
      label('seaName', '#5FA3C4', 13, { minzoom: 12 }, words),
      label('district', '#5A5C6C', 13, { maxzoom: 14 }, words),
    ],
  };
};
