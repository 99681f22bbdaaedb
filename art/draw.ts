import { createHash } from 'node:crypto';
import { existsSync, globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import { film, framesOf } from './film.ts';
import { films } from './films.ts';
import { documentOf, type Picture } from './svg.ts';

// Draws the app's pictures and animations into assets/, but only those that are missing or have changed. It deletes all
// other files there, except in assets/fonts/, so do not add files by hand.

const root = join(import.meta.dirname, '..');
const assets = join(root, 'assets');
const hashFile = join(root, '.cache/art.json');

/** The pictures of these files go directly into assets/images/, those of all others into a subfolder. */
const withoutFolder = ['common', 'account', 'campaigns', 'guides'];

/** The path of a picture, and its scale. The app's own pictures are drawn three times as large as they are shown. */
const placeOf = (file: string, name: string) => {
  if (file === 'app') return { file: `${name}.png`, scale: 1 };
  if (file === 'media') return { file: `media/${name}.png`, scale: 2 };
  return { file: `images/${withoutFolder.includes(file) ? '' : `${file}/`}${name}@3x.png`, scale: 3 };
};

type File = { file: string; source: string; make: () => Promise<Buffer> | Buffer | string };
const files: File[] = [];

for (const module of globSync('images/*.ts', { cwd: import.meta.dirname })) {
  const { pictures }: { pictures: Record<string, () => Picture> } = await import(`./${module}`);
  for (const [name, draw] of Object.entries(pictures)) {
    const { file, scale } = placeOf(basename(module, '.ts'), name);
    const source = documentOf(draw(), scale);
    files.push({
      file,
      source,
      make: async () => (await renderAsync(source, { font: { loadSystemFonts: false } })).asPng(),
    });
  }
}
for (const module of globSync('animations/*.ts', { cwd: import.meta.dirname })) {
  const { animations }: { animations: Record<string, () => object> } = await import(`./${module}`);
  for (const [name, draw] of Object.entries(animations)) {
    const source = JSON.stringify(draw());
    files.push({ file: `animation/${name}.json`, source, make: () => source });
  }
}

for (const [name, { draw, seconds }] of Object.entries(films)) {
  const frames = framesOf((moment) => documentOf(draw(moment), 1), seconds);
  files.push({ file: `media/${name}.mp4`, source: frames.join(''), make: () => film(frames) });
}

const hashOf = (source: string) => createHash('md5').update(source).digest('hex');
const oldHashes: Record<string, string> = existsSync(hashFile) ? JSON.parse(readFileSync(hashFile, 'utf8')) : {};
const newHashes = Object.fromEntries(files.map(({ file, source }) => [file, hashOf(source)]));
const changed = files.filter(({ file }) => oldHashes[file] !== newHashes[file] || !existsSync(join(assets, file)));

// Draws only a few at a time, because the pixels of a full-page picture take 12 MB.
for (let i = 0; i < changed.length; i += 8) {
  await Promise.all(
    changed.slice(i, i + 8).map(async ({ file, make }) => {
      const content = await make();
      mkdirSync(dirname(join(assets, file)), { recursive: true });
      writeFileSync(join(assets, file), content);
    }),
  );
}
for (const file of globSync('{*,{animation,images,media}/**/*}.*', { cwd: assets }))
  if (!newHashes[file]) rmSync(join(assets, file));

mkdirSync(dirname(hashFile), { recursive: true });
writeFileSync(hashFile, JSON.stringify(newHashes));
if (changed.length) console.log(`Drew ${changed.length} of ${files.length} pictures and animations.`);
