import * as Network from 'expo-network';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { onNetworkChange } from './network';

jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(), getNetworkStateAsync: jest.fn() }));

test.each([
  ['when the phone starts online, only changes are reported', true, [true, true, false, true], [false, true]],
  ['when the phone starts offline, that is reported too', false, [true, true], [false, true]],
])('%s', async (_, isConnected, reports, expected) => {
  jest.mocked(Network.getNetworkStateAsync).mockResolvedValue({ isConnected });
  const received: boolean[] = [];
  onNetworkChange((online) => received.push(online));
  await new Promise((resolve) => setTimeout(resolve));
  const [report] = jest.mocked(Network.addNetworkStateListener).mock.lastCall!;
  reports.forEach((state) => report({ isConnected: state }));
  expect(received).toEqual(expected);
});
