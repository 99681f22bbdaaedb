import * as Network from 'expo-network';
// The phone's form: the alias leads to the browser's.
import { onNetworkChange } from './network';

jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(), getNetworkStateAsync: jest.fn() }));

test.each([
  ['an online start and changes of the signal are no news', true, [true, true, false, true], [false, true]],
  ['an offline start is, and so is what ends it', false, [true, true], [false, true]],
])('%s', async (_, isConnected, reports, told) => {
  jest.mocked(Network.getNetworkStateAsync).mockResolvedValue({ isConnected });
  const heard: boolean[] = [];
  onNetworkChange((online) => heard.push(online));
  await new Promise((resolve) => setTimeout(resolve));
  const [report] = jest.mocked(Network.addNetworkStateListener).mock.lastCall!;
  reports.forEach((state) => report({ isConnected: state }));
  expect(heard).toEqual(told);
});
