import { globSync, mkdirSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import { documentOf, picture, put, rect, type Picture } from './svg.ts';
import { words } from './words.ts';

// Puts pictures side by side in one file, so that you can check them. `node art/sheet.ts toast common/empty` writes
// .cache/sheet.png with all pictures of images/toast.ts, and those of images/common.ts whose name begins with "empty".

const wanted = process.argv.slice(2);
const [width, edge] = [1200, 12];
const shapes: string[] = [];
let [x, y, row] = [edge, edge, 0];
for (const module of globSync('images/*.ts', { cwd: import.meta.dirname })) {
  const folder = basename(module, '.ts');
  if (!wanted.some((start) => start.split('/')[0] === folder)) continue;
  const { pictures }: { pictures: Record<string, () => Picture> } = await import(`./${module}`);
  for (const [name, draw] of Object.entries(pictures)) {
    if (!wanted.some((start) => `${folder}/${name}`.startsWith(start))) continue;
    const drawn = draw();
    // Small pictures are enlarged, so that you can see the details.
    const scale = drawn.width <= 50 ? 3 : Math.min(1, 400 / drawn.width);
    const [wide, high] = [drawn.width * scale, drawn.height * scale];
    if (x + Math.max(wide, 90) > width) [x, y, row] = [edge, y + row + 30, 0];
    shapes.push(rect(x, y, wide, high, '#DADDE0'), put(documentOf(drawn, 1), x, y, { scale }));
    shapes.push(
      words(name.split('/').at(-1)!, x, y + high + 14, { size: 10, colour: '#444', align: 'left', weight: 'Medium' }),
    );
    x += Math.max(wide, 90) + edge;
    row = Math.max(row, high);
  }
}
const sheet = picture(width, y + row + 30, rect(0, 0, width, y + row + 30, '#DADDE0'), ...shapes);
const file = join(import.meta.dirname, '../.cache/sheet.png');
mkdirSync(dirname(file), { recursive: true });
writeFileSync(file, (await renderAsync(documentOf(sheet, 1), { font: { loadSystemFonts: false } })).asPng());
console.log(file);
