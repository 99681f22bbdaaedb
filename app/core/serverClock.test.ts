import { serverNow, updateServerClock } from '@/core/serverClock';

const server = Date.parse('2026-06-10T10:00:00Z');
afterEach(() => void jest.useRealTimers());

test.each([
  ['right', 0],
  ['two hours slow', -2 * 3_600_000],
  ['five seconds fast', 5000],
])('the app knows the server’s time if the phone’s clock is %s, and after that clock has been set', (_, ms) => {
  jest.useFakeTimers({ now: server + ms });
  /** Receives a response that took `delayMs` to arrive. */
  const receiveResponse = (delayMs: number) => {
    const date = new Date(serverTime()).toUTCString();
    jest.advanceTimersByTime(delayMs);
    updateServerClock(date);
  };
  const startedAt = performance.now();
  const serverTime = () => server + performance.now() - startedAt;
  receiveResponse(6000);
  receiveResponse(0);
  receiveResponse(3000);
  expect(serverNow()).toBe(serverTime());
  jest.setSystemTime(Date.now() + 700);
  receiveResponse(0);
  expect(serverNow()).toBe(serverTime());
});
