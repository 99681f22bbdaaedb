import type { Page } from 'playwright-core';
import { longestTask, scroll, withPhone } from './browser.ts';
import { recordRenders } from './renders.ts';
import { fiveRuns, type Measurement } from './figures.ts';

// Measures the animated components of the kit, and many texts and rows at once.

const settle = (page: Page, ms = 500) => page.waitForTimeout(ms);

/** Drags with the mouse in small steps, as a finger moves. */
const drag = async (page: Page, from: { x: number; y: number }, by: { x?: number; y?: number }) => {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + (by.x ?? 0), from.y + (by.y ?? 0), { steps: 20 });
  await page.mouse.up();
};

const measureMoves = () =>
  withPhone({ member: 'sso-heavy', path: '?kit' }, async ({ page }) => {
    const runs = async (part: string, move: () => Promise<unknown>) => {
      await page.getByTestId(part).scrollIntoViewIfNeeded();
      await settle(page, 1500);
      return fiveRuns(() => longestTask(page, move));
    };

    const popups = await runs('Popups', async () => {
      await page.getByTestId('Popups').getByText('Open').click();
      await settle(page);
      await page.getByText('Yes, leave now').click();
      await settle(page);
    });

    const swipeCarousel = async (by: number, counter: string) => {
      const { x, y, width } = (await page.getByTestId('Pictures').boundingBox())!;
      await drag(page, { x: x + width / 2 - by / 2, y: y + 150 }, { x: by });
      await page.getByText(counter).waitFor();
      await settle(page);
    };
    const carousel = await runs('Pictures', async () => {
      await swipeCarousel(-280, '2/4');
      await swipeCarousel(280, '1/4');
    });

    const dragSheet = async (by: number) => {
      const row = page.getByTestId('Sheet').getByText('Pacific Coffee');
      const { x, y } = (await row.boundingBox())!;
      await drag(page, { x: x + 100, y: y - 25 }, { y: by });
      await settle(page);
      if ((await row.boundingBox())!.y === y) throw new Error('The sheet has not moved');
    };
    const sheet = await runs('Sheet', async () => {
      await dragSheet(-260);
      await dragSheet(260);
    });
    return { sheet, popups, carousel };
  });

const measureTexts = () =>
  // In Chinese, Latin words within a text get a font of their own. This measures what that costs.
  withPhone({ path: '?kit=load', language: 'zh-hk' }, async ({ page }) => {
    const press = async (name: string) => {
      await page.getByText(name, { exact: true }).click();
      await settle(page);
    };
    const mount = async (name: string) => {
      // Otherwise one measurement would include collecting the garbage of the other.
      await page.requestGC();
      const ms = await longestTask(page, () => press(name));
      await press(name);
      return ms;
    };
    const compare = async () => (await mount('Mixed texts')) / (await mount('Plain texts'));
    // One run without measuring, because the JavaScript engine optimises code that runs often.
    await compare();
    return fiveRuns(compare);
  });

const openRows = (page: Page) => page.getByText('Rows', { exact: true }).click();

const measureScrolling = () =>
  withPhone({ path: '?kit=load' }, async ({ page }) => {
    await openRows(page);
    await settle(page, 1500);
    const tasks = await fiveRuns(() => longestTask(page, () => scroll(page, 12_000)));
    const blanks = await fiveRuns(async () => {
      await page.evaluate(() => {
        window.blankFrames = 0;
        const checkFrame = () => {
          const isRow = (y: number) => !!document.elementFromPoint(180, y)?.closest('[data-testid=row]');
          if (![250, 400, 550].every(isRow)) window.blankFrames! += 1;
          if (window.blankFrames !== undefined) requestAnimationFrame(checkFrame);
        };
        checkFrame();
      });
      await scroll(page, 12_000);
      return page.evaluate(() => {
        const frames = window.blankFrames!;
        delete window.blankFrames;
        return frames;
      });
    });
    return { tasks, blanks };
  });

declare global {
  interface Window {
    blankFrames?: number;
  }
}

const measureRowRenders = () =>
  withPhone({ path: '?kit=load', prepare: recordRenders }, async ({ page }) => {
    await openRows(page);
    await settle(page, 1500);
    return fiveRuns(async () => {
      await page.evaluate(() => (window.renderedProps = []));
      await page.getByText('Change the first row').click();
      await settle(page, 200);
      const ids: number[] = await page.evaluate(() =>
        window.renderedProps.flatMap((props) => (props.coupon ? [props.coupon.id] : [])),
      );
      if (!ids.includes(0)) throw new Error('The changed row did not re-render');
      return ids.filter((id) => id !== 0).length;
    });
  });

export const measureKit = async (): Promise<Measurement[]> => {
  const { sheet, popups, carousel } = await measureMoves();
  const { tasks, blanks } = await measureScrolling();
  const task = { limit: 50, unit: 'ms' as const };
  return [
    { what: 'sheet dragged: longest task', runs: sheet, ...task },
    { what: 'popup opened and closed: longest task', runs: popups, ...task },
    { what: 'carousel swiped: longest task', runs: carousel, ...task },
    { what: '1,000 mixed texts mounted, relative to plain ones', runs: await measureTexts(), limit: 2, unit: 'times' },
    { what: '500 rows scrolled: longest task', runs: tasks, ...task },
    { what: '500 rows scrolled: frames with a blank row', runs: blanks, limit: 0, unit: '' },
    { what: 'other rows that re-render when one row changes', runs: await measureRowRenders(), limit: 0, unit: '' },
  ];
};
