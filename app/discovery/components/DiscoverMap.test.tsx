import { act, render, screen } from '@testing-library/react-native';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import * as location from '@/core/location';
import { createAction, dispatch } from '@/core/store';
import { DiscoverMap } from '@/discovery/components/DiscoverMap';
import { searchAround } from '@/discovery/flows';
import type { MapViewProps } from '@/platform/mapView';
import * as position from '@/platform/position';

let mockMap: MapViewProps;
jest.mock('@/platform/mapView', () => ({
  MapView: (props: MapViewProps) => {
    mockMap = props;
    return null;
  },
}));

const frame = { frame: { x: 0, y: 0, width: 375, height: 667 }, insets: { top: 0, bottom: 34, left: 0, right: 0 } };
const home = { latitude: 22.28, longitude: 114.15 };
const elsewhere = { latitude: 22.4, longitude: 114.2 };

const openMap = async () => {
  fakeServer(() => ({ status: 200, data: [] }));
  const testApp = startTestApp();
  const Map = testApp.app.start(() => (
    <SafeAreaProvider initialMetrics={frame}>
      <DiscoverMap sheetPosition={makeMutable(0)} isCovered={false} />
    </SafeAreaProvider>
  ));
  await render(<Map />);
  await act(() => wait(5));
  return testApp;
};

test.each([
  ['starts a search around the member', () => undefined, home],
  ['keeps the stores of an area that the member has searched', () => searchAround(elsewhere), elsewhere],
  [
    'keeps the stores that the member has filtered',
    () => dispatch(createAction('discover/getFilteredStores')({ filterKeys: { districts: [3] } })),
    location.defaultLocation,
  ],
])('a position that arrives late %s', async (_, search, centre) => {
  jest.spyOn(location, 'findPosition').mockResolvedValue({ missing: 'notFound' });
  const watch = jest.spyOn(position, 'watchPosition').mockReturnValue(() => undefined);
  const { state } = await openMap();
  expect(state().discover.searched?.centre).toBe(location.defaultLocation);
  await act(async () => search());
  await act(async () => watch.mock.lastCall![0]({ coords: home, timestamp: 1 }));
  expect(state().discover.searched?.centre).toEqual(centre);
});

test('"Search this area" shows after the member has moved the map, but not where the map opens', async () => {
  jest.spyOn(location, 'findPosition').mockResolvedValue({ position: { coords: home, timestamp: 1 } });
  jest.spyOn(position, 'watchPosition').mockReturnValue(() => undefined);
  await openMap();
  const offersSearchAt = async (centre: typeof home) => {
    await act(async () => mockMap.onSettle(centre));
    return !!screen.queryByText('Search this area');
  };
  expect([await offersSearchAt(mockMap.centre), await offersSearchAt(home), await offersSearchAt(elsewhere)]).toEqual([
    false,
    false,
    true,
  ]);
});
