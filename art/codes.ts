import { encode } from 'uqr';
import { path, rect } from './svg.ts';

// Draws barcodes and QR codes that a real scanner can read.

const digits = '0001101 0011001 0010011 0111101 0100011 0110001 0101111 0111011 0110111 0001011'.split(' ');
const flipped = (bits: string) => [...bits].map((bit) => (bit === '1' ? '0' : '1')).join('');
const mirrored = (bits: string) => [...flipped(bits)].reverse().join('');
/** The first digit has no bars of its own. It is encoded by which digits of the left half are mirrored. */
const patterns = '000000 001011 001101 001110 010011 011001 011100 010101 010110 011010'.split(' ');

/** The bars of an EAN-13 code. "1" is a dark bar. */
export const barsOf = (number: string): string => {
  const [first, ...rest] = [...number].map(Number);
  const left = rest
    .slice(0, 6)
    .map((digit, i) => (patterns[first][i] === '1' ? mirrored(digits[digit]) : digits[digit]));
  const right = rest.slice(6).map((digit) => flipped(digits[digit]));
  return `101${left.join('')}01010${right.join('')}101`;
};

/** A barcode, 95 wide. Its upper left corner is at 0, 0. */
export const ean13 = (number: string, height: number): string =>
  [...barsOf(number)].map((bit, x) => (bit === '1' ? rect(x, 0, 1, height, '#000') : '')).join('');

/** A QR code, `size` wide with its white margin. Its upper left corner is at 0, 0. */
export const qrCode = (text: string, size: number): string => {
  const { data } = encode(text, { border: 2 });
  const step = size / data.length;
  const squares = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x * step} ${y * step}h${step}v${step}h${-step}z` : '')),
  );
  return path(squares.join(''), '#000', { 'shape-rendering': 'crispEdges' });
};
