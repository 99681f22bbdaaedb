import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { delimiter, dirname, join, resolve } from 'node:path';
import { chromium, type Browser, type LaunchOptions } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const installed = (): string | undefined =>
  process.env.CHROMIUM ||
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => names.map((name) => join(folder, name)))
    .find(existsSync);

/**
 * Unpacks the browser of the `@sparticuz/chromium` package, and the libraries that it needs, once into
 * `node_modules/.cache`.
 */
const unpackChromium = (): string => {
  const cache = resolve('node_modules/.cache');
  const folder = join(cache, 'chromium');
  const path = join(folder, 'chromium');
  if (existsSync(path)) return path;
  mkdirSync(cache, { recursive: true });
  // Unpacks into a temporary folder and renames it at the end, so that two processes can do this at the same time.
  const own = mkdtempSync(`${folder}-`);
  const unpack = "import chromium from '@sparticuz/chromium'; await chromium.executablePath()";
  // The package unpacks into TMPDIR, and adds the libraries only if it seems to run on AWS Lambda.
  const env = { ...process.env, TMPDIR: own, AWS_LAMBDA_JS_RUNTIME: 'nodejs24.x' };
  execFileSync(process.execPath, ['--input-type=module', '--eval', unpack], { env });
  if (existsSync(path)) rmSync(own, { recursive: true });
  else renameSync(own, folder);
  return path;
};

/**
 * Chromium tells Playwright which source line has sent a request. To find the line, it would parse the whole app a
 * second time during the start. With this flag it keeps the positions from the first time.
 */
const defaultArgs = ['--js-flags=--no-enable-lazy-source-positions'];

/**
 * The machine's own Chromium or Chrome (from CHROMIUM or PATH). If there is none, this returns the
 * browser from the package on Linux, and an installed Chrome on other systems.
 */
const findChromium = (): LaunchOptions => {
  const own = installed();
  if (own) return { executablePath: own };
  if (process.platform !== 'linux') return { channel: 'chrome' };
  const executablePath = unpackChromium();
  return { executablePath, env: { LD_LIBRARY_PATH: join(dirname(executablePath), 'al2023/lib') } };
};

/** A neutral locale, because the machine's own would change what the tests see, and can crash the browser. */
const neutralLocale = { LC_ALL: 'C.UTF-8' };

/**
 * Starts the browser. On some machines it sometimes crashes at the start, which says nothing about the app, so this
 * tries again.
 */
export const launchChromium = async (args: string[] = [], attempts = 3): Promise<Browser> => {
  try {
    const { env, ...found } = findChromium();
    return await chromium.launch({
      ...found,
      env: { ...process.env, ...env, ...neutralLocale },
      args: [...defaultArgs, ...args],
    });
  } catch (error) {
    if (attempts === 1 || !/signal=SIG(SEGV|TRAP|ABRT|BUS)/.test(String(error))) throw error;
    return launchChromium(args, attempts - 1);
  }
};
