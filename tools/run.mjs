// The way in for the scripts of package.json. Plain JavaScript, because it runs before anything is installed, with
// whatever Node the machine has. The rest runs with the Node that the project brings along.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const mark = join(root, 'node_modules/.installed');
const wanted = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex');

const endings = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/** As a group of its own: whoever ends this program, or the one that it runs, ends all that was started there. */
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
        // Nobody is left.
      }
    };
    for (const signal of endings) process.on(signal, endAll);
    child.on('error', (error) => {
      console.error(error.message);
      resolve(1);
    });
    child.on('exit', (status, signal) => {
      endAll('SIGTERM');
      if (signal && !endings.includes(signal)) console.error(`Ended from outside by ${signal}.`);
      resolve(status ?? 1);
    });
  });

if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
  console.log('Installing the packages …');
  // The error reporter's upload tool would fetch a program of its own, which no build here needs.
  const status = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    SENTRYCLI_SKIP_DOWNLOAD: '1',
  });
  if (status !== 0) process.exit(status);
  writeFileSync(mark, wanted);
}

const [task, ...rest] = process.argv.slice(2);
process.exit(await run(join(root, 'node_modules/.bin/node'), [join(root, 'tools', `${task}.ts`), ...rest]));
