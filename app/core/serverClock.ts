// The server's time, by which its records are dated. The phone's own may be wrong, or be set anew at any moment.

let aheadMs = 0;
/** When this run began, by the phone's clock. It changes when the clock is set, and when an Android phone has slept. */
let startedAt = NaN;
const inaccuracyMs = 100;

/** Each answer names the second in which it left: of those by one setting of the clock, the quickest is nearest the truth. */
export const hearServerTime = (date: string | undefined): void => {
  const now = Date.now();
  const ms = Date.parse(date ?? '') - now;
  if (Number.isNaN(ms)) return;
  const start = now - performance.now();
  const isSameClock = Math.abs(start - startedAt) < inaccuracyMs;
  aheadMs = isSameClock ? Math.max(aheadMs, ms) : ms;
  if (!isSameClock) startedAt = start;
};

export const serverNow = (): number => Date.now() + aheadMs;
