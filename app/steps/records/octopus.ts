/** Digits up to the first character that is none; 0 without any. */
const readNumber = (text: string): number => parseInt(text, 10) || 0;

/** The digit that belongs behind a card's number. From the right, every second digit counts twice. */
export const checkOctopusNumber = (number: string): number => {
  const sum = [...String(readNumber(number))].reverse().reduce((before, digit, place) => {
    const value = Number(digit) * (place % 2 ? 2 : 1);
    return before + (value > 9 ? value - 9 : value);
  }, 0);
  return (10 - (sum % 10)) % 10;
};

export const isOctopusCard = (number: string, checkDigit: string): boolean =>
  /^\s*\d/.test(checkDigit) && checkOctopusNumber(number) === readNumber(checkDigit);
