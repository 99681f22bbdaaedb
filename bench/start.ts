import type { Page } from 'playwright-core';
import { responseTime, slowProcessor, withPhone } from './browser.ts';
import { fiveRuns, type Measurement } from './figures.ts';

// Measures the start of the app and the first taps, for a member with a long history.

/** The name of a campaign, which is visible only when the home tab has loaded its data. */
const homeText = 'Walk your week';

declare global {
  interface Window {
    homeShownAt?: number;
    modulesBeforeRender: number;
  }
}

/**
 * Counts the modules that run before the first render. The bundle registers each module with `__d` and runs it when it
 * is first used.
 */
const countModules = (page: Page) =>
  page.addInitScript(() => {
    window.modulesBeforeRender = 0;
    type Factory = (...args: unknown[]) => unknown;
    let define: (factory: Factory, ...rest: unknown[]) => void;
    Object.defineProperty(window, '__d', {
      get: () => define,
      set: (original: typeof define) => {
        define = (factory, ...rest) => {
          const counted: Factory = (...args) => {
            if (!document.getElementById('root')?.hasChildNodes()) window.modulesBeforeRender += 1;
            return factory(...args);
          };
          original(counted, ...rest);
        };
      },
    });
  });

const watchHome = (page: Page) =>
  page.addInitScript((text) => {
    const check = () => {
      if (document.body?.textContent.includes(text)) window.homeShownAt = performance.now();
      else requestAnimationFrame(check);
    };
    check();
  }, homeText);

/** The scripts that the page has loaded, with their compressed sizes in bytes. */
const loadedScripts = (page: Page) =>
  page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js'))
      .map((entry) => ({
        name: /([^/]*?)-\w+\.js$/.exec(entry.name)![1],
        bytes: (entry as PerformanceResourceTiming).encodedBodySize,
      })),
  );

const open = () =>
  withPhone(
    {
      member: 'sso-heavy',
      settings: { hasSplash: true },
      prepare: async (page) => {
        await slowProcessor(page, 4);
        await watchHome(page);
        await countModules(page);
      },
    },
    async ({ page, ready }) => {
      await ready();
      await slowProcessor(page, 1);
      const scripts = await loadedScripts(page);
      const openTab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
      const firstTap = await responseTime(page, () => openTab('Discover'), 'See nearby');
      return {
        scripts,
        modules: await page.evaluate(() => window.modulesBeforeRender),
        firstPaint: await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime),
        home: await page.evaluate(() => window.homeShownAt!),
        firstTap,
        tab: await responseTime(page, () => openTab('Me'), 'Customer Support Centre'),
      };
    },
  );

export const measureStart = async (): Promise<Measurement[]> => {
  // One start without measuring, because the server compresses each file at its first request.
  await withPhone({}, ({ ready }) => ready());
  const runs = await fiveRuns(open);
  const scripts = runs[0].scripts.map(({ name }) => name).join(', ');
  return [
    {
      what: `JavaScript loaded until the home tab shows, compressed (${scripts})`,
      runs: runs.map(({ scripts }) => scripts.reduce((sum, { bytes }) => sum + bytes, 0) / 1000),
      limit: 800,
      unit: 'KB',
    },
    { what: 'modules run before the first render', runs: runs.map((run) => run.modules), limit: 800, unit: '' },
    { what: 'first paint, CPU slowed 4 times', runs: runs.map((run) => run.firstPaint), limit: 1500, unit: 'ms' },
    {
      what: 'home tab rendered under the splash screen, CPU slowed 4 times',
      runs: runs.map((run) => run.home),
      limit: 2500,
      unit: 'ms',
    },
    {
      what: 'response to the first tap after the splash screen',
      runs: runs.map((run) => run.firstTap),
      limit: 200,
      unit: 'ms',
    },
    { what: 'response to a tap on another tab', runs: runs.map((run) => run.tab), limit: 400, unit: 'ms' },
  ];
};
