import type { Page } from 'playwright-core';
import { longestTask, scroll, withPhone } from './browser.ts';
import { fiveRuns, type Measurement } from './figures.ts';

/** Loads all 306 stores of the mock server at once, as if the member had scrolled through every page of the list. */
const loadAllStores = (page: Page) =>
  page.route(/\/api\/stores\?/, (route) =>
    route.continue({ url: decodeURIComponent(route.request().url()).replace('[size]=20', '[size]=400') }),
  );

const run = () =>
  withPhone({ member: 'sso-heavy', prepare: loadAllStores }, async ({ page, open }) => {
    await open('LocationFilterResult', { seeNearby: true });
    await page.getByText('Green Community Central and Western').waitFor();
    await page.waitForTimeout(3000);
    const scrolled = await longestTask(page, () => scroll(page, 12_000));

    await page.getByText('Map', { exact: true }).last().click();
    await page.waitForTimeout(3000);
    const drag = async (x: number, y: number) => {
      await page.mouse.move(187, 320);
      await page.mouse.down();
      await page.mouse.move(187 + x, 320 + y, { steps: 30 });
      await page.mouse.up();
      await page.waitForTimeout(500);
    };
    const moved = await longestTask(page, async () => {
      await drag(120, 150);
      for (let i = 0; i < 20; i++) await page.mouse.wheel(0, 120);
      await page.waitForTimeout(500);
      await drag(-150, 60);
      await drag(100, -180);
    });
    // From here on, each request loads 20 stores again.
    await page.unrouteAll();
    const searched = await longestTask(page, async () => {
      await page.getByText('Search this area').click();
      await page.waitForTimeout(2000);
    });
    return { scrolled, moved, searched };
  });

export const measureDiscovery = async (): Promise<Measurement[]> => {
  const runs = await fiveRuns(run);
  const figure = (what: string, name: keyof (typeof runs)[number]): Measurement => ({
    what: `300 stores: longest task while ${what}`,
    runs: runs.map((times) => times[name]),
    limit: 50,
    unit: 'ms',
  });
  return [
    figure('scrolling the list', 'scrolled'),
    figure('moving the map', 'moved'),
    figure('searching another area', 'searched'),
  ];
};
