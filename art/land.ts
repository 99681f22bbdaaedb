import { createRequire } from 'node:module';
import { feature } from 'topojson-client';

// The coast around Hong Kong, out of a public-domain atlas of the world: true to some hundred metres.

type Point = [longitude: number, latitude: number];
type Outline = { geometry: { type: string; coordinates: unknown } };

const sides = [
  { axis: 0, edge: 113.4, sign: 1 },
  { axis: 0, edge: 114.9, sign: -1 },
  { axis: 1, edge: 21.9, sign: 1 },
  { axis: 1, edge: 23, sign: -1 },
] as const;

/** Cuts a ring off at each side of the frame in turn. */
const cut = (ring: Point[]): Point[] => {
  let points = ring.slice(1);
  for (const { axis, edge, sign } of sides) {
    const isInside = (point: Point) => (point[axis] - edge) * sign >= 0;
    points = points.flatMap((point, index) => {
      const last = points.at(index - 1)!;
      const share = (edge - last[axis]) / (point[axis] - last[axis]);
      const crossing: Point = [last[0] + (point[0] - last[0]) * share, last[1] + (point[1] - last[1]) * share];
      return [...(isInside(point) === isInside(last) ? [] : [crossing]), ...(isInside(point) ? [point] : [])];
    });
  }
  return points;
};

/** The outlines of the land, and whether it belongs to Hong Kong. */
export const land = (): { isHome: boolean; ring: Point[] }[] => {
  const atlas = createRequire(import.meta.url)('world-atlas/countries-10m.json');
  const countries: { properties: { name: string } }[] = atlas.objects.countries.geometries;
  return ['Hong Kong', 'China', 'Macao'].flatMap((name) => {
    const country = countries.find(({ properties }) => properties.name === name)!;
    const { type, coordinates } = (feature(atlas, country) as Outline).geometry;
    const polygons = (type === 'Polygon' ? [coordinates] : coordinates) as Point[][][];
    return polygons
      .map(([ring]) => ({ isHome: name === 'Hong Kong', ring: cut(ring) }))
      .filter(({ ring }) => ring.length > 0);
  });
};
