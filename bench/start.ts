import type { Page } from 'playwright-core';
import { answerTime, slowProcessor, withPhone } from './browser.ts';
import { fiveRuns, type Figure } from './figures.ts';

// From opening the app to the first touches, as a member with a long history meets them.

/** A text that only the home tab's data brings: a campaign among its news. */
const homeText = 'Walk your week';

declare global {
  interface Window {
    homeDrawnAt?: number;
    modulesBeforeDrawing: number;
  }
}

/** The bundle hands each of its modules to `__d`, and runs it when it is first used. */
const countModules = (page: Page) =>
  page.addInitScript(() => {
    window.modulesBeforeDrawing = 0;
    type Factory = (...args: unknown[]) => unknown;
    let define: (factory: Factory, ...rest: unknown[]) => void;
    Object.defineProperty(window, '__d', {
      get: () => define,
      set: (own: typeof define) => {
        define = (factory, ...rest) => {
          const counted: Factory = (...args) => {
            if (!document.getElementById('root')?.hasChildNodes()) window.modulesBeforeDrawing += 1;
            return factory(...args);
          };
          own(counted, ...rest);
        };
      },
    });
  });

const watchHome = (page: Page) =>
  page.addInitScript((text) => {
    const look = () => {
      if (document.body?.textContent.includes(text)) window.homeDrawnAt = performance.now();
      else requestAnimationFrame(look);
    };
    look();
  }, homeText);

/** Compressed, as it came over the line. */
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
      const [, discover, , , me] = await page.getByRole('tab').all();
      const firstTouch = await answerTime(page, () => discover.click(), 'See nearby');
      return {
        scripts,
        modules: await page.evaluate(() => window.modulesBeforeDrawing),
        firstPaint: await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime),
        home: await page.evaluate(() => window.homeDrawnAt!),
        firstTouch,
        tab: await answerTime(page, () => me.click(), 'Customer Support Centre'),
      };
    },
  );

export const measureStart = async (): Promise<Figure[]> => {
  // The server compresses the app when it is first asked for it.
  await withPhone({}, ({ ready }) => ready());
  const runs = await fiveRuns(open);
  const scripts = runs[0].scripts.map(({ name }) => name).join(', ');
  return [
    {
      what: `JavaScript until the home tab shows, compressed (${scripts})`,
      runs: runs.map(({ scripts }) => scripts.reduce((sum, { bytes }) => sum + bytes, 0) / 1000),
      limit: 800,
      unit: 'KB',
    },
    { what: 'modules run before the first drawing', runs: runs.map((run) => run.modules), limit: 800, unit: '' },
    { what: 'first paint, processor slowed 4 times', runs: runs.map((run) => run.firstPaint), limit: 1500, unit: 'ms' },
    {
      what: 'home tab drawn under the splash, slowed 4 times',
      runs: runs.map((run) => run.home),
      limit: 2500,
      unit: 'ms',
    },
    {
      what: 'first touch after the splash answered',
      runs: runs.map((run) => run.firstTouch),
      limit: 200,
      unit: 'ms',
    },
    { what: 'a tab switched', runs: runs.map((run) => run.tab), limit: 400, unit: 'ms' },
  ];
};
