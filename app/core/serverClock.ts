// The server's time, to compare with the dates of its records. The phone's own clock may be wrong, or change at any
// time.

/** How far the server's clock is ahead of the phone's. */
let aheadMs = 0;
/**
 * When the app started, calculated from the phone's clock. The result changes if the clock is set, or if an Android
 * phone has slept, because `performance.now()` stops meanwhile.
 */
let startedAt = NaN;
const inaccuracyMs = 100;

/**
 * Takes the server's time from the `Date` header of a response. That time is always a little too early, because it has
 * no fractions of a second and the response takes time to arrive. So the highest estimate is the best one, until the
 * phone's clock changes.
 */
export const updateServerClock = (date: string | undefined): void => {
  const now = Date.now();
  const ms = Date.parse(date ?? '') - now;
  if (Number.isNaN(ms)) return;
  const start = now - performance.now();
  const isSameClock = Math.abs(start - startedAt) < inaccuracyMs;
  aheadMs = isSameClock ? Math.max(aheadMs, ms) : ms;
  if (!isSameClock) startedAt = start;
};

export const serverNow = (): number => Date.now() + aheadMs;
