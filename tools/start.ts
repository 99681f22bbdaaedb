import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { drawPictures, exportApp } from './build.ts';
import { freePort, openProxy } from './devProxy.ts';

// `npm start` shows the built app first. Then React Native's development server takes over, which updates the open
// screen after each change.

const port = Number(process.env.PORT) || 4400;
const [server, live] = await Promise.all([freePort(), freePort()]);
const proxy = await openProxy(port, { server, live }).catch((error) => {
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
const serverOutput = runBeside(watched, { PORT: String(server) });
serverOutput.pipe(process.stdout);
serverOutput.on('data', (text) => String(text).includes('The server is ready.') && proxy.reloadApp());
console.log(`\nLeafora is running at http://127.0.0.1:${port}\n`);

// Otherwise Expo downloads its debugging tools for phones, and ignores changes if the terminal sets `CI`.
const expoOptions = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_UNSTABLE_HEADLESS: '1', CI: '0' };
const expoOutput = runBeside(
  ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(live)],
  expoOptions,
);
watch('app', { recursive: true }, proxy.notifyChange);

let drawing: NodeJS.Timeout | undefined;
watch('art', { recursive: true }, () => {
  clearTimeout(drawing);
  drawing = setTimeout(drawPictures, 300);
});

// Skips Expo's first output, which names its own address instead of the one above.
expoOutput.resume();
try {
  await proxy.goLive();
  console.log('Saved changes now appear at once.');
} catch {
  console.error('The development server has not started. Run `npm start` again to see your changes.');
}
expoOutput.pipe(process.stdout);
