import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { drawPictures, exportApp } from './build.ts';
import { freePort, openFront } from './front.ts';

// The built app shows first. Then React Native's development server takes over, which brings each saved change to the
// open screen.

const port = Number(process.env.PORT) || 4400;
const [server, live] = await Promise.all([freePort(), freePort()]);
const front = await openFront(port, { server, live }).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`);
  process.exit(1);
});

console.log('Building the app for the browser …');
const startedAt = Date.now();
for (const work of [drawPictures, () => exportApp('web')]) {
  const { ok, output } = await work();
  if (ok) continue;
  console.error(`${output}\nThe app could not be built.`);
  process.exit(1);
}
console.log(`The app is built (${Math.round((Date.now() - startedAt) / 1000)} s).`);

const runBeside = (args: string[], env: Record<string, string>) =>
  spawn(process.execPath, args, { env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'inherit'] }).stdout;

const watched = ['--watch', '--watch-preserve-output', '--disable-warning=ExperimentalWarning', 'server/main.ts'];
const news = runBeside(watched, { PORT: String(server) });
news.pipe(process.stdout);
news.on('data', (text) => String(text).includes('The server is ready.') && front.openAnew());
console.log(`\nLeafora runs. Open http://127.0.0.1:${port}\n`);

// It would download tools for phones otherwise.
const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_UNSTABLE_HEADLESS: '1' };
const developer = runBeside(['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(live)], quiet);
watch('app', { recursive: true }, front.noteChange);

let drawing: NodeJS.Timeout | undefined;
watch('art', { recursive: true }, () => {
  clearTimeout(drawing);
  drawing = setTimeout(drawPictures, 300);
});

// What it says first is about an address of its own.
developer.resume();
try {
  await front.goLive();
  console.log('Saved changes now show at once.');
} catch {
  console.error('The development server has not come up: a saved change shows after the next `npm start`.');
}
developer.pipe(process.stdout);
