const tapPauseMs = 1000;

let lastOpened = { address: '', at: -Infinity };

/** Whether the same URL was opened less than a second ago, because a double tap on a link requests it twice. */
export const isSecondTap = (address: string): boolean => {
  const previous = lastOpened;
  lastOpened = { address, at: Date.now() };
  return address === previous.address && lastOpened.at - previous.at < tapPauseMs;
};

// The second of two quick taps must not press something that the first tap has just brought up under the finger. The
// app's root view drops such a tap (see `gestures.tsx`), so buttons need no check of their own.

type Touched = { contains: (other: any) => boolean };

/** The element that the first tap has pressed. Undefined if another screen has opened since. */
let firstTouched: Touched | undefined;

const longestTapMs = 500;
let droppedAt = -Infinity;

/** Whether to drop a tap on `touched`. `isSecond` means that it follows quickly after another tap at the same place. */
export const shouldDropTap = (touched: Touched, isSecond: boolean): boolean => {
  if (!isSecond) firstTouched = touched;
  const isAllowed = firstTouched && (firstTouched.contains(touched) || touched.contains(firstTouched));
  droppedAt = isAllowed ? -Infinity : Date.now();
  return !isAllowed;
};

/**
 * Whether the current tap was dropped. Native gestures need this check, because they still react to a dropped tap. The
 * result expires after a moment, because a screen reader can press without a tap.
 */
export const isTapDropped = (): boolean => Date.now() - droppedAt < longestTapMs;

/** Call this when another screen opens. It drops a second tap even if the pressed button stays visible for a moment. */
export const dropSecondTap = (): void => {
  firstTouched = undefined;
};

/**
 * Call this when the pressed button is replaced by one that continues the same action, such as a counter. The second
 * tap then counts.
 */
export const allowSecondTap = (): void => {
  firstTouched = { contains: () => true };
};
