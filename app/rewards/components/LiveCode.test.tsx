import { act, render } from '@testing-library/react-native';
import { control } from '@/platform/bridge';
import { LiveQrCode } from '@/rewards/components/LiveCode';

const mockShow = jest.fn();
jest.mock('@/rewards/components/QrCode', () => ({ QrCode: ({ value }: { value: string }) => mockShow(value) ?? null }));

test('a QR code that was left open is renewed when the member returns to the app', async () => {
  jest.useFakeTimers({ now: new Date('2026-06-10T10:00:00Z') });
  await render(<LiveQrCode payload={{ uid: 'm1' }} size={100} />);
  await act(() => control('appState', 'background'));
  const returnedAt = Date.parse('2026-06-13T10:00:00Z');
  jest.setSystemTime(returnedAt);
  await act(() => control('appState', 'active'));
  const { code } = JSON.parse(mockShow.mock.lastCall![0]);
  expect(JSON.parse(atob(code))).toEqual({ uid: 'm1', date: returnedAt });
});
