/** Reads the digits at the start of the text. Returns 0 if there are none. */
const readNumber = (text: string): number => parseInt(text, 10) || 0;

/** Calculates the check digit of a card number. Counted from the right, every second digit is doubled. */
export const checkOctopusNumber = (number: string): number => {
  const sum = [...String(readNumber(number))].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return (10 - (sum % 10)) % 10;
};

export const isOctopusCard = (number: string, checkDigit: string): boolean =>
  /^\s*\d/.test(checkDigit) && checkOctopusNumber(number) === readNumber(checkDigit);
