import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, test } from 'node:test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { dateFromNow } from '../server/helpers.ts';
import { closeBrowser, goBack, loseResponse, openPhone, type Phone, press, waitForText, waitUntil } from './phone.ts';

// Points, coupons and the codes for the till. On the mock server, the member `sso-heavy` has a thousand history rows
// and a coupon of every kind.

after(closeBrowser);

const wasmBinary = readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm').buffer as ArrayBuffer;
prepareZXingModule({ overrides: { wasmBinary } });
/** Reads the code in a picture, as a till does. */
const codeIn = async (picture: Uint8Array): Promise<string | undefined> => (await readBarcodes(picture))[0]?.text;

const requests = async (phone: Phone, to: string) =>
  (await phone.log()).filter(({ request }) => request.includes(to)).length;
const uses = (phone: Phone) => requests(phone, 'usage_record_v2');
const historyPages = (phone: Phone) => requests(phone, 'activity_logs_v3');

const openCoupon = async (phone: Phone, name: string) => {
  await phone.open('MyResouceModal', { index: 1 });
  // The home tab beneath shows the names of the same offers.
  const cards = phone.page.getByRole('button').filter({ hasText: 'Valid till' });
  await cards
    .filter({ has: phone.page.getByText(name, { exact: true }) })
    .first()
    .click();
  await phone.page.getByRole('heading', { name, exact: true }).waitFor();
};

const useOnce = async (phone: Phone, name: string) => {
  const usesBefore = await uses(phone);
  await openCoupon(phone, name);
  await press(phone, 'Use Coupon');
  await press(phone, 'Confirm');
  await waitForText(phone, 'Coupon used!');
  await press(phone, 'OK');
  await phone.page.getByText('Use Coupon', { exact: true }).waitFor({ state: 'detached' });
  assert.equal(await uses(phone), usesBefore + 1);
};

const enterPin = async (phone: Phone, name: string, pin: string) => {
  await openCoupon(phone, name);
  await press(phone, 'Use in store');
  await phone.page.getByLabel(/6-digit pin/).waitFor({ state: 'attached' });
  await phone.page.keyboard.type(pin);
};

test('a long history can be scrolled and filtered without gaps', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.open('MyLFPoints');
  await waitForText(phone, 'Birthday Reward');
  await page.mouse.move(180, 400);
  const records = page.getByText(/ - \d\d:\d\d$/);
  for (let i = 0; i < 40; i++) {
    await page.mouse.wheel(0, 700);
    await page.waitForTimeout(60);
    const inView = await records.evaluateAll(
      (rows) =>
        rows.filter((row) => Math.abs(row.getBoundingClientRect().y - innerHeight / 2) < innerHeight / 2).length,
    );
    assert.ok(i < 3 || inView > 1, `rows in view after ${i} steps: ${inView}`);
  }
  const pages = await historyPages(phone);
  assert.ok(pages > 5, `the history has loaded only ${pages} pages`);

  await press(phone, 'Redeemed');
  await waitUntil(async () => (await page.getByText('Water Filling').count()) === 0, 'the list shows only redemptions');
  await waitForText(phone, 'Reward Redemption');
  const title = await page.getByText('My Green Journey', { exact: true }).boundingBox();
  const first = await page.getByText('Reward Redemption', { exact: true }).first().boundingBox();
  assert.ok(first!.y > title!.y && first!.y < title!.y + 160, 'the first row should be right below the tabs');
});

test('a history that fails to load says so, and loads after a retry', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    server: { responses: [{ to: 'activity_logs_v3', status: 500, times: 1 }] },
  });
  await phone.open('MyLFPoints');
  await press(phone, 'Retry');
  await waitForText(phone, 'Birthday Reward');

  // The achievements page clears the shared history when it closes.
  await phone.controlPhone('link', 'leafora://myAchievements');
  await press(phone, "I'll collect it later");
  const pages = await historyPages(phone);
  await goBack(phone);
  await waitUntil(async () => (await historyPages(phone)) > pages, 'the app requests the history again');
  await waitForText(phone, 'Birthday Reward');

  // At the end of the list the app sends one request. If it kept sending them, the member would never see the message.
  await phone.controlPhone('online', false);
  await phone.controlServer({ responses: [{ to: 'activity_logs_v3', status: 500, delayMs: 150 }] });
  await phone.page.mouse.move(180, 400);
  await phone.page.mouse.wheel(0, 9000);
  await waitForText(phone, /no internet/i);
});

test('each kind of coupon can be used once, and shows the code that the till needs', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;

  await useOnce(phone, 'HK$10 off an oat latte');
  const code = page.getByText(/^LF[0-9A-Z]+$/);
  await waitUntil(
    async () => (await codeIn(await page.screenshot())) === (await code.innerText()),
    'the picture contains the code that the text shows',
  );

  await useOnce(phone, 'Free lunch bowl');
  await code.waitFor();

  await useOnce(phone, 'Second book for free');
  await press(phone, 'Redeem now');
  await waitUntil(() => phone.reported('opened').length > 0, 'the link opens');
  assert.match(phone.reported('opened')[0], /^https:\/\/www\.example\.com\/redeem\?code=LF/);

  await useOnce(phone, 'Dim sum for two');
  await waitForText(phone, /^807-16-0-\d+$/);

  await openCoupon(phone, 'For our ride champions');
  await press(phone, 'Use Coupon');
  await press(phone, 'Confirm');
  await waitForText(phone, 'Tramex Mobile App not installed?');
  await press(phone, 'Maybe later');
});

test('a till can read the code of a used coupon after the phone was folded', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', width: 717, height: 820 });
  await enterPin(phone, 'Free cotton bag', '123456');
  await waitForText(phone, 'Coupon used!');
  await phone.page.setViewportSize({ width: 360, height: 880 });
  await press(phone, 'OK');
  await waitUntil(async () => (await codeIn(await phone.page.screenshot())) === 'LF7K2M93XQ', 'the code can be read');
});

test('a wrong staff PIN can be corrected, and the right one uses the coupon', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await enterPin(phone, 'Free cotton bag', '123450');
  await waitForText(phone, 'Invalid pin. Please check and try again.');
  // A tap on a cell clears it.
  const lastCell = page.getByLabel(/6-digit pin/).locator('xpath=following-sibling::*[6]');
  await lastCell.click();
  await page.keyboard.type('6');
  await waitForText(phone, 'Coupon used!');
  await press(phone, 'OK');
  await page.getByTestId('codeImage').waitFor();
  assert.equal(phone.reported('screenCapture').at(-1), 'blocked');
  await waitUntil(
    async () => (await codeIn(await page.screenshot())) === 'LF7K2M93XQ',
    'the code in the picture can be read',
  );
  await press(phone, 'Close');
  await waitForText(phone, 'View coupon');
  await waitUntil(() => phone.reported('screenCapture').at(-1) === 'allowed', 'screenshots are allowed again');

  await enterPin(phone, 'Free latte, picked up at your cafe', '123450');
  await waitForText(phone, 'Invalid pin. Please check and try again.');
  // A screen reader, or a tap beside the cells, opens the keyboard without clearing a cell.
  await page.getByLabel(/6-digit pin/).focus();
  await page.keyboard.press('Home');
  await page.keyboard.type('123456');
  await waitForText(phone, 'Coupon used!');
  await press(phone, 'OK');
  await page.getByRole('tab', { name: 'Used & Expired', selected: true }).waitFor();
  await waitForText(phone, 'Used');
});

test('using a coupon that a link has opened leaves no empty page behind', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MyResouceModal', { index: 1 });
  type List = { coupons: { original: { id: number }; card: { name: string } }[] };
  const lists = () => phone.reported('action').filter(({ type }) => type === 'myCoupon/updateState');
  await waitUntil(() => lists().length > 0, 'the coupons are loaded');
  const { coupons } = lists()[0].payload as List;
  const { id } = coupons.find(({ card }) => card.name.startsWith('Free latte'))!.original;
  await press(phone, 'Close');

  await phone.controlPhone('link', `leafora://couponDetail?id=${id}`);
  await waitForText(phone, 'Use in store');
  // Another link opens the wallet above the coupon. The wallet clears its coupons when it closes.
  await phone.controlPhone('link', 'leafora://myCoupon');
  await waitForText(phone, 'Valid till');
  await press(phone, 'Close');
  await press(phone, 'Use in store');
  await phone.page.getByLabel(/6-digit pin/).waitFor({ state: 'attached' });
  await phone.page.keyboard.type('123456');
  await press(phone, 'OK');
  await phone.page.getByRole('tab', { name: 'Used & Expired', selected: true }).waitFor();
  await press(phone, 'Close');
  await phone.page.getByRole('tab', { name: 'My Coupon' }).waitFor({ state: 'detached' });
  assert.equal(await phone.page.getByTestId('headerLeftBack').count(), 0);
});

test('the wallet loads more than one page, and a coupon that is not valid yet says so', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MyResouceModal', { index: 1 });
  await phone.page.getByText('Valid till').first().waitFor();
  await phone.page.mouse.move(180, 400);
  await waitUntil(
    async () => {
      await phone.page.mouse.wheel(0, 900);
      return (await requests(phone, '/coupons?')) > 2;
    },
    'the app requests the third page',
    25_000,
  );
  await press(phone, 'Unavailable');
  await press(phone, 'Dim sum for two');
  await waitForText(phone, 'This item is temporarily unavailable');
  await press(phone, 'OK');
});

test('a coupon counts as used if only the response is lost, and stays available if the phone is offline', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await loseResponse(phone, 'usage_record_v2');
  await useOnce(phone, 'HK$10 off an oat latte');
  assert.equal(phone.reported('brightness').at(-1), 0.9);
  await goBack(phone);
  await waitUntil(
    () => phone.reported('brightness').at(-1) === 0.5,
    'the screen has the member’s own brightness again',
  );

  await openCoupon(phone, 'Free lunch bowl');
  await phone.controlPhone('online', false);
  await press(phone, 'Use Coupon');
  await press(phone, 'Confirm');
  await waitForText(phone, /no internet/i);
  await waitForText(phone, 'Use Coupon');
});

test('a coupon has the same expiry date in New Zealand as in Hong Kong', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    language: 'zh-hk',
    prepare: async (page) =>
      (await page.context().newCDPSession(page)).send('Emulation.setTimezoneOverride', {
        timezoneId: 'Pacific/Auckland',
      }),
  });
  await phone.open('MyResouceModal', { index: 1 });
  const [year, month, day] = dateFromNow(60).split('-');
  await waitForText(phone, `${year}年${month}月${day}日`);
});

test('a till can read the member’s card and the sample codes of the mock server', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MyResouceModal');
  await waitForText(phone, 'ID: LF00012345');
  let text: string | undefined;
  const isLive = async () => !!(text = await codeIn(await phone.page.screenshot()))?.startsWith('{');
  await waitUntil(isLive, 'the card shows the member’s own code in place of the placeholder');
  const card = JSON.parse(Buffer.from(JSON.parse(text!).code, 'base64').toString());
  assert.deepEqual(Object.keys(card), ['uid', 'memberShipID', 'firstName', 'lastName', 'nickname', 'date']);
  assert.equal(card.memberShipID, 'LF00012345');

  const sample = async (name: string) =>
    codeIn(new Uint8Array(await (await fetch(`${phone.address}/media/${name}.png`)).arrayBuffer()));
  assert.deepEqual([await sample('coupon-code'), await sample('coupon-barcode')], ['LF7K2M93XQ', '4891028164395']);
});
