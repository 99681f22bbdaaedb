const tapPauseMs = 1000;

let last = { address: '', at: -Infinity };

/** Whether the address was opened a moment ago: two quick taps on a link ask for it twice. */
export const isSecondTap = (address: string): boolean => {
  const before = last;
  last = { address, at: Date.now() };
  return address === before.address && last.at - before.at < tapPauseMs;
};

// The second of two quick taps counts for what the first has hit, not for what that has brought under the finger. The
// root of the app drops it (`gestures.tsx`), so that no button needs a guard against it.

type Touched = { contains: (other: any) => boolean };

let first: Touched | undefined;

const longestTapMs = 500;
let droppedAt = -Infinity;

export const dropsTap = (touched: Touched, isSecond: boolean): boolean => {
  if (!isSecond) first = touched;
  const counts = first && (first.contains(touched) || touched.contains(first));
  droppedAt = counts ? -Infinity : Date.now();
  return !counts;
};

/** For the system's own gestures, which answer to a dropped tap all the same. A screen reader presses without a tap. */
export const isTapDropped = (): boolean => Date.now() - droppedAt < longestTapMs;

/** Another screen comes, though what the first tap has hit may stay under the finger for a while. */
export const dropSecondTap = (): void => {
  first = undefined;
};

/** What was tapped makes way for a button that goes on with the same. */
export const welcomeSecondTap = (): void => {
  first = { contains: () => true };
};
