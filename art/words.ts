import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Font } from 'opentype.js';
import { path } from './svg.ts';

// Converts text into shapes, so that a picture looks the same on every computer and animations need no font.

const files = {
  Latin: {
    Medium: '@expo-google-fonts/readex-pro/500Medium/ReadexPro_500Medium.ttf',
    SemiBold: '@expo-google-fonts/readex-pro/600SemiBold/ReadexPro_600SemiBold.ttf',
    Bold: '@expo-google-fonts/readex-pro/700Bold/ReadexPro_700Bold.ttf',
  },
  Chinese: {
    Medium: '@expo-google-fonts/noto-sans-hk/500Medium/NotoSansHK_500Medium.ttf',
    SemiBold: '@expo-google-fonts/noto-sans-hk/700Bold/NotoSansHK_700Bold.ttf',
    Bold: '@expo-google-fonts/noto-sans-hk/900Black/NotoSansHK_900Black.ttf',
  },
};
type Weight = keyof typeof files.Latin;

const load = createRequire(import.meta.url);
const { parse }: typeof import('opentype.js') = load('opentype.js');
const fonts: Record<string, Font> = {};
const fontOf = (file: string) => {
  if (!fonts[file]) {
    const { buffer, byteOffset, byteLength } = readFileSync(load.resolve(file));
    fonts[file] = parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer, { lowMemory: true });
  }
  return fonts[file];
};

type Style = {
  size: number;
  colour: string;
  weight?: Weight;
  align?: 'left' | 'middle' | 'right';
  /** The maximum width of the line. A longer text is drawn smaller. */
  width?: number;
};

const runsOf = (text: string, size: number, weight: Weight) =>
  (text.match(/[\u2e80-\uffef]+|[^\u2e80-\uffef]+/g) ?? []).map((run) => {
    const font = fontOf(files[/[\u2e80-\uffef]/.test(run) ? 'Chinese' : 'Latin'][weight]);
    return { run, font, width: font.getAdvanceWidth(run, size) };
  });

export const widthOf = (text: string, size: number, weight: Weight = 'Bold') =>
  runsOf(text, size, weight).reduce((sum, run) => sum + run.width, 0);

/** One line of text. `y` is its baseline. */
export const words = (text: string, x: number, y: number, style: Style): string => {
  const { size, colour, weight = 'Bold', align = 'middle', width = Infinity } = style;
  const full = widthOf(text, size, weight);
  if (full > width) return words(text, x, y, { ...style, size: (size * width) / full, width: Infinity });

  let left = x - full * { left: 0, middle: 0.5, right: 1 }[align];
  const shapes = runsOf(text, size, weight).map(({ run, font, width: advance }) => {
    const d = font.getPath(run, left, y, size).toPathData(2);
    left += advance;
    return d;
  });
  return path(shapes.join(''), colour);
};

/** Several lines of text. `y` is the baseline of the first one. */
export const lines = (texts: string[], x: number, y: number, style: Style & { height: number }) =>
  texts.map((text, i) => words(text, x, y + i * style.height, style)).join('');
