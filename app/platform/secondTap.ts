const tapPauseMs = 1000;

let last = { address: '', at: -Infinity };

/** Whether the address was opened a moment ago: two quick taps on a link ask for it twice. */
export const isSecondTap = (address: string): boolean => {
  const before = last;
  last = { address, at: Date.now() };
  return address === before.address && last.at - before.at < tapPauseMs;
};
