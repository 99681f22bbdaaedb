import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';

// Prepares the fonts, under the names that the app uses. A phone build contains one file for each font, which the
// `expo-font` plugin adds. A browser loads only the parts of a font that contain the characters of a text.

/**
 * The name, the file for phones, the style sheet for browsers, and for a Latin font the weight of its Chinese
 * characters.
 */
const faces = [
  ['ReadexPro-Regular', '@expo-google-fonts/readex-pro/400Regular/ReadexPro_400Regular.ttf', 'readex-pro/400', 400],
  ['ReadexPro-Medium', '@expo-google-fonts/readex-pro/500Medium/ReadexPro_500Medium.ttf', 'readex-pro/500', 500],
  ['ReadexPro-SemiBold', '@expo-google-fonts/readex-pro/600SemiBold/ReadexPro_600SemiBold.ttf', 'readex-pro/600', 500],
  ['ReadexPro-Bold', '@expo-google-fonts/readex-pro/700Bold/ReadexPro_700Bold.ttf', 'readex-pro/700', 700],
  ['Jost-Italic', '@expo-google-fonts/jost/400Regular_Italic/Jost_400Regular_Italic.ttf', 'jost/400-italic', 400],
  ['Jost-BoldItalic', '@expo-google-fonts/jost/700Bold_Italic/Jost_700Bold_Italic.ttf', 'jost/700-italic', 700],
  ['NotoSansHK-Regular', '@expo-google-fonts/noto-sans-hk/400Regular/NotoSansHK_400Regular.ttf', 'noto-sans-hk/400'],
  ['NotoSansHK-Medium', '@expo-google-fonts/noto-sans-hk/500Medium/NotoSansHK_500Medium.ttf', 'noto-sans-hk/500'],
  ['NotoSansHK-Bold', '@expo-google-fonts/noto-sans-hk/700Bold/NotoSansHK_700Bold.ttf', 'noto-sans-hk/700'],
  [
    'ChironHeiHK-Italic',
    '@fontsource/chiron-hei-hk/files/chiron-hei-hk-chinese-traditional-400-italic.woff',
    'chiron-hei-hk/400-italic',
  ],
  [
    'ChironHeiHK-BoldIt',
    '@fontsource/chiron-hei-hk/files/chiron-hei-hk-chinese-traditional-700-italic.woff',
    'chiron-hei-hk/700-italic',
  ],
] as const;

const phoneFolder = 'assets/fonts';
const browserFolder = 'public/fonts';

/** The checksum of an OpenType table: the sum of its 32-bit words. */
const checksum = (table: Buffer): number => {
  let sum = 0;
  for (let at = 0; at < table.length; at += 4) sum = (sum + table.readUInt32BE(at)) >>> 0;
  return sum;
};

/** iOS finds a font by the PostScript name in its file. That name starts with ours, so this cuts off the rest. */
const cutPostScriptName = (table: Buffer, name: string) => {
  for (let record = 6; record < table.readUInt16BE(4); record += 12) {
    const isPostScriptName = table.readUInt16BE(record + 6) === 6;
    if (isPostScriptName) table.writeUInt16BE(name.length * 2, record + 8);
  }
};

/** Converts a WOFF file to OpenType. It has the same tables, but each of them is compressed. */
const unwrap = (woff: Buffer, name: string): Buffer => {
  const count = woff.readUInt16BE(12);
  const directory = Buffer.alloc(12 + count * 16);
  woff.copy(directory, 0, 4, 8);
  const power = 2 ** Math.floor(Math.log2(count));
  [count, power * 16, Math.log2(power), (count - power) * 16].forEach((value, i) =>
    directory.writeUInt16BE(value, 4 + i * 2),
  );
  const tables: Buffer[] = [];
  let offset = directory.length;
  for (let i = 0; i < count; i += 1) {
    const entry = 44 + i * 20;
    const [from, packedLength, length] = [4, 8, 12].map((at) => woff.readUInt32BE(entry + at));
    const packed = woff.subarray(from, from + packedLength);
    const table = Buffer.alloc(Math.ceil(length / 4) * 4);
    (packedLength < length ? inflateSync(packed) : packed).copy(table);
    if (woff.toString('latin1', entry, entry + 4) === 'name') cutPostScriptName(table, name);
    woff.copy(directory, 12 + i * 16, entry, entry + 4);
    [checksum(table), offset, length].forEach((value, j) => directory.writeUInt32BE(value, 16 + i * 16 + j * 4));
    tables.push(table);
    offset += table.length;
  }
  return Buffer.concat([directory, ...tables]);
};

/** Copies the font file next to our style sheet, and returns its `@font-face` rule. */
const fontFace = (name: string, folder: string, file: string, range: string): string => {
  copyFileSync(`node_modules/${folder}/${file}`, `${browserFolder}/${file}`);
  // All fonts get the same height, so that a line with several fonts is no higher than others.
  return `@font-face{font-family:${name};src:url(${file});unicode-range:${range};font-display:block;ascent-override:100%;descent-override:25%;line-gap-override:0%}`;
};

/**
 * The `@font-face` rules of a Fontsource style sheet, which has a file for each range of characters. `chooseRange` can
 * shorten a range, or leave out its file by returning undefined.
 */
const slices = (name: string, sheet: string, chooseRange = (range: string): string | undefined => range): string[] => {
  const text = readFileSync(`node_modules/@fontsource/${sheet}.css`, 'utf8');
  const rules = text.matchAll(/files\/([^)]+\.woff2)[^;]+;(?:\s*unicode-range: ([^;]+);)?/g);
  const folder = `@fontsource/${sheet.split('/')[0]}/files`;
  return [...rules].flatMap(([, file, fullRange]) => {
    const range = chooseRange(fullRange);
    return range ? [fontFace(name, folder, file, range)] : [];
  });
};

const emoji = 'U+200D,U+203C,U+2049,U+20E3,U+2300-23FF,U+2600-27BF,U+2B00-2BFF,U+FE0F,U+1F000-1FAFF';

/**
 * One file has all Chinese characters except for the full-width letters and punctuation, which come from the small
 * files.
 */
const chineseSlices = (name: string, weight: number): string[] => [
  ...slices(name, `noto-sans-hk/chinese-hongkong-${weight}`, () => 'U+2E80-9FFF,U+F900-FAFF'),
  ...slices(name, `noto-sans-hk/${weight}`, (range) => range.match(/U\+ff[0-9a-e].(-ff..)?/gi)?.join()),
];

mkdirSync(phoneFolder, { recursive: true });
mkdirSync(browserFolder, { recursive: true });
const sheets: Record<'latin' | 'chinese', string[]> = { latin: [], chinese: [] };
for (const [name, file, sheet, chineseWeight] of faces) {
  const source = `node_modules/${file}`;
  if (file.endsWith('.woff')) writeFileSync(`${phoneFolder}/${name}.ttf`, unwrap(readFileSync(source), name));
  else copyFileSync(source, `${phoneFolder}/${name}.ttf`);
  // The Chinese fonts consist of hundreds of files. Their rules have a style sheet of their own, which an English start
  // does not load.
  sheets[sheet.includes('hk/') ? 'chinese' : 'latin'].push(
    // As on a phone, each font also has emoji, and a Latin font has Chinese characters. If several rules have a
    // character, the last one counts.
    fontFace(name, 'twemoji-colr-font', 'twemoji.woff2', emoji),
    ...(chineseWeight ? chineseSlices(name, chineseWeight) : []),
    ...slices(name, sheet),
  );
}
for (const [name, rules] of Object.entries(sheets)) writeFileSync(`${browserFolder}/${name}.css`, rules.join('\n'));

// Files that the browser loads by itself, because they cannot be part of the bundle: the map's worker and the barcode
// reader.
mkdirSync('public/map', { recursive: true });
copyFileSync('node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs', 'public/map/maplibre-gl-worker.mjs');
copyFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm', 'public/zxing_reader.wasm');
