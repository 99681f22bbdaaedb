import { watch } from 'node:fs';
import { drawPictures, exportApp } from './build.ts';
import { startServer } from '../server/main.ts';

const port = Number(process.env.PORT ?? 4400);

const build = async (): Promise<boolean> => {
  const startedAt = Date.now();
  for (const work of [drawPictures, () => exportApp('web')]) {
    const { ok, output } = await work();
    if (ok) continue;
    console.error(`${output}\nThe app could not be built.`);
    return false;
  }
  console.log(`The app is built (${Math.round((Date.now() - startedAt) / 1000)} s).`);
  return true;
};

console.log('Building the app for the browser …');
if (!(await build())) process.exit(1);
const { address } = await startServer({ port, keys: { INITIAL_SCREEN: 'MainNavigator' } });
console.log(`\nLeafora runs. Open ${address}\n`);

// A change builds the app anew; the frame then opens it again by a reload.
let pending: NodeJS.Timeout | undefined;
let building = false;
const rebuild = async () => {
  if (building) {
    pending = setTimeout(rebuild, 500);
    return;
  }
  building = true;
  console.log('Something changed. Building …');
  await build();
  building = false;
};
for (const folder of ['app', 'art']) {
  watch(folder, { recursive: true }, () => {
    clearTimeout(pending);
    pending = setTimeout(rebuild, 300);
  });
}
