import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, goBack, openPhone, type Phone, waitUntil } from './phone.ts';

after(closeBrowser);

const button = ({ page }: Phone, name: string) => page.getByRole('button', { name, exact: true });
const sent = async (phone: Phone, path: string) => (await phone.log()).filter(({ request }) => request.endsWith(path));

test('a mission’s reward can be collected on the home tab, but only once', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  const mission = page.getByText('A thousand lattes without a cow');
  await button(phone, 'Collect').first().dblclick();
  await page.getByText('+100', { exact: true }).waitFor();
  await button(phone, 'Got it!').click();
  await mission.waitFor({ state: 'detached' });
  assert.equal((await sent(phone, 'mission_collect')).length, 1);
});

test('news that loads late does not move the buttons', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    server: { responses: [{ to: 'information_bar', delayMs: 8000 }] },
  });
  await phone.ready();
  const manage = button(phone, 'Manage');
  await manage.waitFor();
  const before = await manage.boundingBox();
  await phone.page.getByText('A free oat latte is waiting in your coupons').waitFor();
  assert.equal((await manage.boundingBox())?.y, before?.y);
});

test('a tab that was scrolled to its end stays there when the member returns', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  const rides = page.getByText('Tramex Rides', { exact: true }).first();
  await rides.waitFor();
  const position = async () => (await rides.boundingBox())?.y;
  let last: number | undefined;
  const isAtEnd = async () => {
    const before = last;
    await page.mouse.move(180, 300);
    await page.mouse.wheel(0, 3000);
    last = await position();
    return last === before;
  };
  await waitUntil(isAtEnd, 'the tab is scrolled to its end');
  await rides.click();
  await goBack(phone);
  await button(phone, 'Learn more').waitFor({ state: 'detached' });
  assert.equal(await position(), last);
});

test('the mission cards change to a new language, even if the missions load late', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  await page.getByText('A thousand lattes without a cow').waitFor();
  await phone.controlServer({
    responses: [
      { to: 'missions_v2', delayMs: 2000 },
      { to: 'mission_bundle', status: 0 },
    ],
  });
  await phone.open('AppLanguageSetting');
  await page.getByRole('button', { name: '繁體中文' }).click();
  await phone.open('MainNavigator', { screen: 'TramexHomeContainer' });
  await page.getByText('一千杯植物奶咖啡').waitFor();
});

test('the mouse drags lists as a finger does, without opening an item or selecting a text', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  const shortcut = page.getByText(/^Take Photo/);
  const { x, y } = (await shortcut.boundingBox())!;
  for (const [byX, byY] of [
    [-30, 0],
    [0, -30],
  ]) {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + byX, y + byY, { steps: 5 });
    await page.mouse.up();
  }
  const after = (await shortcut.boundingBox())!;
  assert.deepEqual([after.x, after.y], [x - 30, y - 30]);
  assert.equal(await page.evaluate(() => String(getSelection())), '');
  await button(phone, 'Manage').click();
  await page.getByText('Customise your shortcuts', { exact: true }).waitFor();
});

test('a finger scrolls the home tab from its campaign cards too', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  const card = page.getByText('Go green with a friend', { exact: true }).first();
  await card.scrollIntoViewIfNeeded();
  const { x, y } = (await card.boundingBox())!;
  const touches = await page.context().newCDPSession(page);
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (let byY = 10; byY <= 150; byY += 10) {
    await touches.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y: y - byY }] });
  }
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  assert((await card.boundingBox())!.y < y - 100);
});

test('a member can reorder the shortcuts, except for the pinned one', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.ready();
  await button(phone, 'Manage').click();
  const drag = async (name: string, onto: string) => {
    const [row, target] = [name, onto].map((text) => page.getByText(text, { exact: true }).last());
    const colour = () => row.evaluate(({ parentElement }) => getComputedStyle(parentElement!).backgroundColor);
    // `hover` waits until the page has slid in.
    await row.hover();
    const atRest = await colour();
    await page.mouse.down();
    await waitUntil(async () => (await colour()) !== atRest, 'the row is lifted');
    const { x, y, height } = (await target.boundingBox())!;
    await page.mouse.move(x + 20, y + height / 2, { steps: 10 });
    await page.mouse.up();
  };
  await drag('My Coupon', 'Getting started');
  await page.getByText('You cannot change the order of the pinned shortcuts.').waitFor();
  await drag('My Coupon', 'How to earn VI Vovavu?');

  await phone.controlServer({ responses: [{ to: 'custom_what_to_do_next', status: 500, times: 1 }] });
  await button(phone, 'Update').click();
  await page.getByText(/We can't seem to process your request/).waitFor();
  await button(phone, 'Update').click();
  await page.getByText('Your shortcuts have been updated.').waitFor();
  const row = page.getByRole('button').filter({ hasText: /^(Getting started|My Coupon|How to earn VI Vovavu\?)$/ });
  await waitUntil(
    async () => (await row.allInnerTexts()).join().startsWith('Getting started,My Coupon'),
    'the shortcuts are in the new order',
  );
});

test('if some requests fail, the home tab shows the rest, and content that loads later does not move it', async (t) => {
  const responses = [
    { to: 'homepage-content-bundle', status: 500 },
    { to: 'home_section_in]=EARN_SECTION', status: 0 },
    { to: 'missions_v2', status: 500 },
  ];
  const phone = await openPhone(t, { member: 'sso-heavy', server: { responses } });
  const { page } = phone;
  await phone.ready();
  const titlePositions = async () =>
    Promise.all((await page.getByRole('heading').all()).map(async (title) => (await title.boundingBox())!.y));
  await page.getByText('12,500').waitFor();
  await page.getByText('HK$10 off an oat latte').waitFor();
  assert.equal(await button(phone, 'Collect').count(), 0);
  const before = await titlePositions();
  assert.equal(before.length, 4);

  await phone.controlServer({ responses: [] });
  await phone.controlPhone('appState', 'background');
  await phone.controlPhone('appState', 'active');
  await button(phone, 'Collect').first().waitFor();
  await button(phone, 'Getting started').waitFor();
  await page.getByText('Walk your week').waitFor();
  assert.deepEqual(await titlePositions(), before);
});

test('the advertisement shows only when the member has stopped scrolling', async (t) => {
  const phone = await openPhone(t, { server: { splashAd: true } });
  const { page } = phone;
  await phone.ready();
  const ad = button(phone, 'See more');
  for (let i = 0; i < 8; i++) {
    await page.mouse.move(100, 300);
    await page.mouse.wheel(0, i % 2 ? -100 : 100);
    await page.waitForTimeout(500);
  }
  assert.equal(await ad.count(), 0);
  await ad.waitFor();
});
