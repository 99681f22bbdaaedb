import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { closeBrowser, openPhone, waitUntil } from './phone.ts';

after(closeBrowser);

type Place = { x: number; y: number };

/** Ten points on the line from one place to the other. */
const steps = (from: Place, to: Place): Place[] =>
  Array.from({ length: 10 }, (_, step) => ({
    x: from.x + ((to.x - from.x) * (step + 1)) / 10,
    y: from.y + ((to.y - from.y) * (step + 1)) / 10,
  }));

type Path = [from: Place, to: Place];

const drag = async ({ mouse }: Page, [from, to]: Path): Promise<void> => {
  await mouse.move(from.x, from.y);
  await mouse.down();
  for (const { x, y } of steps(from, to)) await mouse.move(x, y);
  await mouse.up();
};

/** Sends real touch events, which the browser may also use for its own scrolling. */
const touch = async (page: Page, ...fingers: Path[]): Promise<void> => {
  const touches = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', places: Place[]) =>
    touches.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((place, id) => ({ ...place, id })) });
  const paths = fingers.map(([from, to]) => steps(from, to));
  await send(
    'touchStart',
    fingers.map(([from]) => from),
  );
  for (const step of paths[0].keys()) {
    await send(
      'touchMove',
      paths.map((places) => places[step]),
    );
    await page.waitForTimeout(16);
  }
  await send('touchEnd', []);
};

const middleOf = async (part: Locator): Promise<Place> => {
  const { x, y, width, height } = (await part.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
};
const moved = ({ x, y }: Place, byX: number, byY: number): Place => ({ x: x + byX, y: y + byY });

test('a list loads more rows at its end, shows no row twice and can be pulled to refresh', async (t) => {
  const { page } = await openPhone(t, { path: '?kit' });
  const list = page.getByTestId('pagedList');
  const numbers = async () => (await list.innerText()).match(/^\d+/gm)!.map(Number);
  const hasRows = (count: number) =>
    waitUntil(async () => (await numbers()).length === count, `the list has ${count} rows`);
  /** A vertical drag of this length across the middle of the list. */
  const verticalPath = async (distance: number): Promise<Path> => {
    await list.scrollIntoViewIfNeeded();
    const middle = await middleOf(list);
    return [moved(middle, 0, -distance / 2), moved(middle, 0, distance / 2)];
  };
  const scroll = async (distance: number) => {
    const [{ x, y }] = await verticalPath(0);
    await page.mouse.move(x, y);
    await page.mouse.wheel(0, distance);
  };
  await hasRows(11);
  await scroll(2000);
  await hasRows(21);
  await scroll(480);
  for (let swipe = 0; swipe < 2; swipe++) await touch(page, await verticalPath(-280));
  await hasRows(31);
  assert.deepEqual(
    await numbers(),
    Array.from({ length: 31 }, (_, index) => index + 1),
  );

  for (const pull of [touch, drag]) {
    await scroll(-2000);
    await waitUntil(() => list.evaluate((rows) => rows.scrollTop === 0), 'the list is at its top');
    await pull(page, await verticalPath(140));
    await hasRows(11);
    await scroll(2000);
    await hasRows(21);
  }
});

test('the carousel and the full-screen viewer stay on the same picture', async (t) => {
  const { page } = await openPhone(t, { path: '?kit' });
  const pictures = page.getByTestId('Pictures');
  const viewer = page.getByRole('dialog');
  const picture = (number: number) => pictures.getByLabel(`${number}/4`);
  const shows = (number: number) =>
    waitUntil(
      async () => Math.abs((await picture(number).boundingBox())?.x ?? Infinity) < 1,
      `picture ${number} shows`,
    );
  await pictures.scrollIntoViewIfNeeded();
  await shows(1);
  const middle = await middleOf(picture(1));

  await touch(page, [moved(middle, 150, 0), moved(middle, -150, 0)]);
  await shows(2);
  await page.mouse.click(middle.x, middle.y);
  await viewer.getByText('2/4').waitFor();
  const screen = await middleOf(viewer);
  await touch(page, [moved(screen, -30, 0), moved(screen, -90, 0)], [moved(screen, 30, 0), moved(screen, 90, 0)]);
  // The picture is now larger than the screen, so a drag moves it and does not change the page.
  await drag(page, [moved(screen, 150, 0), moved(screen, -150, 0)]);
  await page.waitForTimeout(400);
  await viewer.getByText('2/4').waitFor();
  await viewer.getByLabel('4/4').click();
  await viewer.getByText('4/4').waitFor();
  // Playwright clicks only when the picture has stopped moving.
  await viewer.getByRole('button', { name: 'Close' }).last().click();
  await viewer.waitFor({ state: 'detached' });
  await shows(4);

  await touch(page, [middle, moved(middle, 0, -150)]);
  assert.ok((await middleOf(picture(4))).y < middle.y - 100, 'a vertical swipe on a picture should scroll the page');
});

test('the carousel turns by swipes, by its dots and by itself, but not while a card is held', async (t) => {
  const { page } = await openPhone(t, { path: '?kit' });
  const part = (name: string) => page.getByText(name).locator('xpath=..');
  const card = (name: string, number: number) => part(name).getByText(String(number), { exact: true });
  const isFirst = async (name: string, number: number) => (await middleOf(card(name, number))).x < 130;
  const shows = async (name: string, number: number) => {
    await waitUntil(() => isFirst(name, number), `card ${number} of ${name} is the first one`);
    // A trial click does not press. It waits until the card has stopped moving.
    await card(name, number).click({ trial: true });
  };
  const [loop, stack] = ['Carousel loop, narrow pages', 'Carousel loop as a stack'];
  await part('Carousel loop in the middle').evaluate((node) => node.scrollIntoView({ block: 'center' }));

  await page.waitForTimeout(500);
  /** Swipes from this card to the next. Looks up its position first, because the page above may still grow. */
  const swipe = async (move: typeof drag, number: number) => {
    const middle = await middleOf(card(loop, number));
    await move(page, [moved(middle, 80, 0), moved(middle, -80, 0)]);
  };
  await swipe(drag, 1);
  await shows(loop, 2);
  assert.equal(await page.getByText('TEAL_5').count(), 1, 'a drag should not count as a press');
  await card(loop, 2).click();
  await page.getByText('TEAL_5').nth(1).waitFor();
  await part(loop).getByRole('button', { name: '4/4' }).click();
  await shows(loop, 4);
  // The carousel is a loop: the first card is already visible beside the last one.
  assert.ok((await middleOf(card(loop, 1))).x > 130);
  await swipe(touch, 4);
  await shows(loop, 1);

  await shows(stack, 2);
  const { x, y } = await middleOf(card(stack, 2));
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.waitForTimeout(5000);
  assert.ok(await isFirst(stack, 2));
  await page.mouse.up();
  await shows(stack, 3);
});

test('a sheet stops at the height to which it is dragged, and cannot be dragged away', async (t) => {
  // No safe areas, because this sheet moves within a part of the page.
  const { page } = await openPhone(t, { path: '?kit', settings: { hasEdges: false } });
  const part = page.getByTestId('Sheet');
  await part.evaluate((node) => node.scrollIntoView({ block: 'end' }));
  const row = part.getByText('Pacific Coffee');
  const heightAbove = async () => (await row.boundingBox())!.y - (await part.boundingBox())!.y;
  const restsAt = (height: number) =>
    waitUntil(async () => Math.abs((await heightAbove()) - height) < 1, `the sheet rests at ${height}`);
  await restsAt(234);
  const dragBy = async (distance: number) => {
    const handle = moved(await middleOf(row), 0, -34);
    await drag(page, [handle, moved(handle, 0, distance)]);
  };
  await dragBy(-130);
  await restsAt(94);
  await dragBy(400);
  await restsAt(374);
  await page.waitForTimeout(300);
  await restsAt(374);
});
