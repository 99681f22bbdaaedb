import { render } from '@testing-library/react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { MapView, type MapPoints } from './mapView';

type Edges = { top: number; right: number; bottom: number; left: number };
type Source = { data: GeoJSON.FeatureCollection<GeoJSON.Point>; onPress: (event: object) => void; hitbox?: Edges };

let mockSource: Source;
const mockSharedParams = new Set<string>();

/**
 * Presses like on a phone: finds every point within 22 points of the finger, unless `hitbox` says otherwise, and
 * returns them in no particular order.
 */
const press = (x: number, y: number) => {
  const { data, onPress, hitbox = { top: 22, right: 22, bottom: 22, left: 22 } } = mockSource;
  const features = data.features.filter(({ geometry: { coordinates } }) => {
    const [across, down] = [coordinates[0] - x, coordinates[1] - y];
    return (
      across > -20 - hitbox.left && across < 20 + hitbox.right && down > -24 - hitbox.top && down < 24 + hitbox.bottom
    );
  });
  if (features.length) onPress({ nativeEvent: { features } });
};

jest.mock('@maplibre/maplibre-react-native', () => ({
  Map: ({ children }: { children: unknown }) => children,
  GeoJSONSource: (source: Source) => {
    mockSource = source;
    return null;
  },
  Camera: () => null,
  Images: () => null,
  TransformRequestManager: {
    addUrlSearchParam: ({ id }: { id: string }) => (mockSharedParams.add(id), id),
    removeUrlSearchParam: (id: string) => mockSharedParams.delete(id),
  },
}));

const pin = (id: number, x: number) => ({
  type: 'Feature' as const,
  properties: { id },
  geometry: { type: 'Point' as const, coordinates: [x, 0] },
});

const mapWith = (points: MapPoints[]) => (
  <MapView
    mapStyle="https://map.example/style"
    accessToken="token"
    centre={{ longitude: 0, latitude: 0 }}
    zoom={16}
    pictures={{}}
    points={points}
    onMove={jest.fn()}
    onSettle={jest.fn()}
  />
);

test('a press on one of two neighbouring pins opens that pin, not its neighbour', async () => {
  const onPress = jest.fn();
  const data = { type: 'FeatureCollection' as const, features: [pin(1, 0), pin(2, 44)] };
  await render(mapWith([{ id: 'stores', data, layers: [], onPress }]));
  press(35, 0);
  expect(onPress).toHaveBeenCalledWith(pin(2, 44));
});

test('a map keeps its access token when the map before it closes', async () => {
  const before = await render(mapWith([]));
  await render(mapWith([]));
  await before.unmount();
  expect([...mockSharedParams]).toEqual(['access_token']);
});
