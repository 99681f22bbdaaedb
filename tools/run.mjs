// The way in for the scripts of package.json. Plain JavaScript, because it runs before anything is installed, with
// whatever Node the machine has. The rest runs with the Node that the project brings along.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const mark = join(root, 'node_modules/.installed');
const wanted = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex');

const run = (command, args, env = {}) => {
  const { status, signal, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  if (error) console.error(error.message);
  if (signal) console.error(`Ended from outside by ${signal}.`);
  return status ?? 1;
};

if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
  console.log('Installing the packages …');
  // The error reporter's upload tool would fetch a program of its own, which no build here needs.
  const status = run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { SENTRYCLI_SKIP_DOWNLOAD: '1' });
  if (status !== 0) process.exit(status);
  writeFileSync(mark, wanted);
}

const [task, ...rest] = process.argv.slice(2);
process.exit(run(join(root, 'node_modules/.bin/node'), [join(root, 'tools', `${task}.ts`), ...rest]));
