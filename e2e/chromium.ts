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

/** The browser that a package brings along, with the libraries that it needs, unpacked once beside the packages. */
const packed = (): string => {
  const cache = resolve('node_modules/.cache');
  const folder = join(cache, 'chromium');
  const path = join(folder, 'chromium');
  if (existsSync(path)) return path;
  mkdirSync(cache, { recursive: true });
  // Whole or not at all, also when two do it at once: it takes its place only when it is ready.
  const own = mkdtempSync(`${folder}-`);
  const unpack = "import chromium from '@sparticuz/chromium'; await chromium.executablePath()";
  // The package unpacks into the folder for temporary files, and its libraries only for this one service.
  const env = { ...process.env, TMPDIR: own, AWS_LAMBDA_JS_RUNTIME: 'nodejs24.x' };
  execFileSync(process.execPath, ['--input-type=module', '--eval', unpack], { env });
  if (existsSync(path)) rmSync(own, { recursive: true });
  else renameSync(own, folder);
  return path;
};

/**
 * Whoever steers a browser is told which line has sent a request. To find the line, the browser would read the whole
 * app a second time while it starts; with this it remembers.
 */
const always = ['--js-flags=--no-enable-lazy-source-positions'];

/** A Chromium that the machine has (CHROMIUM or PATH), else the one inside a package, which runs on Linux alone. */
const findChromium = (): LaunchOptions => {
  const own = installed();
  if (own) return { executablePath: own };
  if (process.platform !== 'linux') return { channel: 'chrome' };
  const executablePath = packed();
  return { executablePath, env: { LD_LIBRARY_PATH: join(dirname(executablePath), 'al2023/lib') } };
};

/** Each page says which language it speaks. The machine's own changes what is seen, and can crash the browser. */
const noLanguage = { LC_ALL: 'C.UTF-8' };

/** Now and then a browser crashes as it starts, on a machine where the next one runs: that says nothing of the app. */
export const launchChromium = async (args: string[] = [], attempts = 3): Promise<Browser> => {
  try {
    const { env, ...found } = findChromium();
    return await chromium.launch({
      ...found,
      env: { ...process.env, ...env, ...noLanguage },
      args: [...always, ...args],
    });
  } catch (error) {
    if (attempts === 1 || !/signal=SIG(SEGV|TRAP|ABRT|BUS)/.test(String(error))) throw error;
    return launchChromium(args, attempts - 1);
  }
};
