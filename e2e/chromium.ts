import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type Browser } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const installed = (): string | undefined =>
  process.env.CHROMIUM ??
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => names.map((name) => join(folder, name)))
    .find(existsSync);

/**
 * Whoever steers a browser is told which line has sent a request. To find the line, the browser would read the whole
 * app a second time while it starts; with this it remembers.
 */
const always = ['--js-flags=--no-enable-lazy-source-positions'];

/** A Chromium that the machine has (CHROMIUM or PATH), else the one inside a package. */
export const launchChromium = async (args: string[] = []): Promise<Browser> => {
  const own = installed();
  if (own) return chromium.launch({ executablePath: own, args: [...always, ...args] });
  const packed = (await import('@sparticuz/chromium')).default;
  return chromium.launch({
    executablePath: await packed.executablePath(),
    args: [...packed.args.filter((arg) => arg !== '--single-process'), ...always, ...args],
  });
};
