import { spawn } from 'node:child_process';
import { globSync, mkdirSync, renameSync } from 'node:fs';

// EXPO_NO_DOTENV: these builds do not use the keys of a release.
const expoOptions = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1', CI: '1', NODE_ENV: 'production' };

/** Runs a program to its end and returns its output. */
export const run = (command: string, args: string[], env: Record<string, string> = {}) =>
  new Promise<{ ok: boolean; output: string }>((resolve) => {
    const child = spawn(command, args, { env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ ok: false, output: `${output}${error}` }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });

export const runNode = (args: string[], env?: Record<string, string>) => run(process.execPath, args, env);

/** Draws the pictures and copies the fonts to the folders from which the app loads them. */
export const drawPictures = async () => {
  const fonts = await runNode(['tools/fonts.ts']);
  return fonts.ok ? runNode(['art/draw.ts']) : fonts;
};

const compiler = `node_modules/hermes-compiler/hermesc/${process.platform === 'darwin' ? 'osx' : 'linux64'}-bin/hermesc`;

/** Hermes writes the source map into a file of its own, as for a release. Otherwise the bytecode is a fifth larger. */
const compile = (script: string) =>
  run(compiler, ['-w', '-O', '-emit-binary', '-output-source-map', '-out', script.replace(/js$/, 'hbc'), script]);

/**
 * Builds the app for one platform into `dist/`. For phones this is Hermes bytecode, and the plain script for the tests.
 */
export const exportApp = async (platform: 'web' | 'ios' | 'android') => {
  const folder = `dist/${platform}`;
  mkdirSync('dist', { recursive: true });
  const asScript = platform === 'web' ? [] : ['--no-bytecode', '--no-minify'];
  const done = await runNode(
    ['node_modules/expo/bin/cli', 'export', '--platform', platform, '--output-dir', folder, ...asScript],
    expoOptions,
  );
  if (done.ok && platform !== 'web') return compile(globSync(`${folder}/_expo/static/js/${platform}/*.js`)[0]);
  // The web version of the app requests "name.png", but the pictures exist only as "name@3x.png".
  if (platform === 'web') {
    for (const file of globSync(`${folder}/assets/assets/**/*@3x.png`)) renameSync(file, file.replace('@3x', ''));
  }
  return done;
};
