// Runs the npm scripts. It is plain JavaScript, because it starts before the packages are installed and with any
// version of Node. The script itself then runs with the Node from `node_modules`.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const installedHashFile = join(root, 'node_modules/.installed');
const lockHash = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex');

// Every tool chooses its own mode. With `production`, npm would leave out the development tools, and unit tests fail.
delete process.env.NODE_ENV;

const endSignals = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/**
 * Runs a program in its own process group, so that ending this script or the program also ends all processes that it
 * has started.
 */
const run = (command, args, env = {}) =>
  new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      stdio: 'inherit',
      env: { ...process.env, ...env },
      detached: true,
    });
    const endAll = (signal) => {
      try {
        process.kill(-child.pid, signal);
      } catch {
        // The process group has already ended.
      }
    };
    for (const signal of endSignals) process.on(signal, endAll);
    child.on('error', (error) => {
      console.error(error.message);
      resolve(1);
    });
    child.on('exit', (status, signal) => {
      endAll('SIGTERM');
      if (signal && !endSignals.includes(signal)) console.error(`The program was ended by ${signal}.`);
      resolve(status ?? 1);
    });
  });

const node = join(root, 'node_modules/.bin/node');

if (!existsSync(installedHashFile) || readFileSync(installedHashFile, 'utf8') !== lockHash) {
  console.log('Installing the packages …');
  // Skips the download of Sentry's upload tool, which no build here needs.
  let status = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    SENTRYCLI_SKIP_DOWNLOAD: '1',
  });
  // The package `node` needs its install script, even if npm is configured to skip such scripts.
  if (status === 0 && !existsSync(node)) {
    status = await run('npm', ['rebuild', 'node', '--ignore-scripts=false', '--loglevel=error']);
  }
  if (status !== 0) process.exit(status);
  writeFileSync(installedHashFile, lockHash);
}

const [task, ...rest] = process.argv.slice(2);
process.exit(await run(node, [join(root, 'tools', `${task}.ts`), ...rest]));
