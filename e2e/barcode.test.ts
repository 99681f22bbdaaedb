import assert from 'node:assert/strict';
import { after, test, type TestContext } from 'node:test';
import { closeBrowser, goBack, loseResponse, openPhone, type Phone, press, waitForText, waitUntil } from './phone.ts';

// Members record recycled items by scanning barcodes or by taking a photo.

after(closeBrowser);

const takePhoto = ({ page }: Phone) => page.getByRole('button', { name: 'Take Photo' }).last().click();
const sentBodies = async ({ log }: Phone, path: string) =>
  (await log()).filter(({ request }) => request.includes(path)).map(({ body }) => JSON.parse(body));

const openCamera = async (t: TestContext, scanType: 'BARCODE' | 'RECYCLING') => {
  // After the first record the app asks once about notifications. This marks the question as asked.
  const phone = await openPhone(t, { member: 'sso-fresh', prepare: (page) => page.addInitScript(skipQuestion) });
  await phone.open('Scanner', { scanType, isFromDeeplink: true });
  return phone;
};
const skipQuestion = () => localStorage.setItem('STAY_INFORMED', '"true"');

/**
 * Shows the barcode to the camera until the app has read it. While the app looks up a barcode, it reads no other one.
 */
const scan = async (phone: Phone, code: string, outcome: string | RegExp) => {
  const isRead = () => phone.page.getByText(outcome).last().isVisible();
  await waitUntil(async () => {
    await phone.controlPhone('code', { type: 'ean13', text: code });
    await phone.page.waitForTimeout(300);
    return isRead();
  }, `barcode ${code} leads to "${outcome}"`);
};
/** Holds the press for a moment. The app would ignore a faster one as the second half of a double tap. */
const pressSlowly = ({ page }: Phone, name: string) => page.getByRole('button', { name }).last().click({ delay: 300 });
const add = async (phone: Phone, code: string, name: string) => {
  await scan(phone, code, name);
  await press(phone, 'Next');
  await press(phone, 'Add to list, scan more barcodes');
};

test('a full list of barcodes survives invalid codes and failed requests, and is recorded once', async (t) => {
  const phone = await openCamera(t, 'BARCODE');
  const { page, controlServer } = phone;
  await add(phone, '4892214250038', 'Fresh Soya Milk');
  for (const [code, title, button] of [
    ['4892214250038', /^You've scanned it twice/, 'Got it!'],
    ['4897002200035', /^You've scanned a new barcode/, 'Got it!'],
    ['4897003300017', /^We're working on it/, 'Got it, scan another barcode'],
  ] as const) {
    await scan(phone, code, title);
    await press(phone, button);
  }
  await add(phone, '4890008100156', 'Cola');
  await add(phone, '4891028164395', 'Lime Sparkling Water');
  await add(phone, '4897001100022', 'Hand Soap with Green Tea');
  await scan(phone, '4897001100039', 'Spring Water');
  await press(phone, 'Next');
  await pressSlowly(phone, 'Complete barcode scanning');
  await page.getByRole('button', { name: 'Close' }).last().click();
  await waitForText(phone, /^You have exceeded the limit/);

  await press(phone, 'List of scanned barcodes');
  await waitForText(phone, 'Total number of recyclables: 5');
  const submit = page.getByRole('button', { name: 'Submit' });
  for (const response of [{ status: 500 }, { delayMs: 500 }]) {
    assert.equal(await submit.isEnabled(), false);
    await controlServer({ responses: [{ to: 'POST /api/receipt-images', ...response, times: 1 }] });
    await takePhoto(phone);
    await page.getByRole('button', { name: 'Guide' }).waitFor({ state: 'hidden' });
    await takePhoto(phone);
    await page.getByText('Capture all recyclables').last().waitFor();
    if (response.status) await waitForText(phone, /^We can't seem to process/);
  }
  await controlServer({ responses: [{ to: 'submit_barcodes', status: 500, delayMs: 300, times: 1 }] });
  await submit.click();
  await waitForText(phone, /^Oops! Something went wrong/);
  await submit.dblclick();

  await press(phone, 'Collect Now (1)');
  await waitForText(phone, 'Select your coupon');
  assert.equal(await page.getByRole('radio', { disabled: true }).count(), 5);
  await page.getByRole('radio').first().click();
  await loseResponse(phone, 'barcode_coupon_redemption');
  await press(phone, 'Confirm');
  await waitForText(phone, /^Congratulations!/);
  await waitForText(phone, /^Hurray!/);
  await page.getByRole('button', { name: 'Got it!' }).last().dblclick();
  await waitForText(phone, 'You have recycled 5 items:');
  await press(phone, 'Got it!');
  await page.getByRole('tab', { name: 'Earn' }).waitFor();
  const [failed, accepted, ...others] = await sentBodies(phone, 'submit_barcodes');
  assert.deepEqual([accepted, others], [failed, []]);
});

test('the description of a new product is kept when the photo is retaken, and sent with the record', async (t) => {
  const phone = await openCamera(t, 'BARCODE');
  const { page } = phone;
  await scan(phone, '4897002200028', /^👀 Wish to submit this new barcode/);
  await press(phone, 'Submit and earn points for recycling this item');
  await waitForText(phone, 'Bean & Co');
  await press(phone, 'Next');
  await page.getByRole('radio', { name: 'Beverage Cartons' }).click();
  await press(phone, 'Next');
  await page.getByPlaceholder(/^English Name/).fill('OAT MILK');
  await page.getByPlaceholder('Volume').fill('0250');
  await press(phone, 'Unit');
  await press(phone, 'mL');
  await press(phone, 'Proceed to earn rewards');
  await waitForText(phone, 'The format is incorrect.');
  await page.getByPlaceholder('Volume').fill('250');
  await pressSlowly(phone, 'Proceed to earn rewards');
  await takePhoto(phone);
  await page.getByText('Scanned barcode').waitFor({ state: 'hidden' });
  await takePhoto(phone);
  await press(phone, 'Reset');
  assert.equal(await page.getByPlaceholder(/^English Name/).inputValue(), 'OAT MILK');
  await press(phone, 'Proceed to earn rewards');
  await press(phone, 'Submit');
  await waitForText(phone, /rewarded after review/);
  const [{ barcode_items: items, receipt_image }] = await sentBodies(phone, 'submit_barcodes');
  assert.match(receipt_image, /jpeg$/);
  assert.partialDeepStrictEqual(items, [{ code: '4897002200028', product_name: 'OAT MILK', linked_brand: 6 }]);
});

test('a photo of four kinds is recorded once, despite a failed request and a lost response', async (t) => {
  const phone = await openCamera(t, 'RECYCLING');
  const { page, controlServer } = phone;
  const rule = { photo_taking_type_per_head_per_day_total_quantity_limit: 5 };
  const campaign = { id: 601, earning_campaign_type_earning_rule: rule };
  await controlServer({ responses: [{ to: '/check_store', body: { store: 501, campaign } }] });
  await takePhoto(phone);
  await waitForText(phone, 'Maximum number of items: 5');
  const kinds = ['Aluminium Cans', 'Glass Bottles', 'Takeaway Containers'];
  for (const kind of kinds) await page.getByRole('button', { name: `${kind}: 0` }).click();
  // Three quick taps add three bottles: the app must not ignore any of them.
  await page.getByRole('button', { name: 'Beverage Plastic Bottles: 0' }).click({ clickCount: 3, delay: 40 });
  const submit = page.getByRole('button', { name: 'Submit' });
  assert.equal(await submit.isEnabled(), false);
  // A slow press, because the app ignores a quick tap on a button that has only just appeared.
  await page.getByRole('button', { name: 'Beverage Plastic Bottles −' }).click({ delay: 200 });

  await controlServer({ responses: [{ to: 'participation_records_v2', status: 502, delayMs: 300, times: 1 }] });
  await submit.dblclick();
  await press(phone, 'Confirm');
  await waitForText(phone, /^Oops! Something went wrong/);
  await loseResponse(phone, 'participation_records_v2');
  await submit.click();
  await press(phone, 'Confirm');
  for (const title of [/First Try!/, /Hurray!/]) {
    await waitForText(phone, title);
    await press(phone, 'Collect');
  }
  const [failed, accepted, ...others] = await sentBodies(phone, 'participation_records_v2');
  assert.deepEqual([accepted, others], [failed, []]);
  assert.deepEqual(
    accepted.recycling_items.map(({ quantity }: { quantity: number }) => quantity),
    [2, 1, 1, 1],
  );
});

test('a photo is recorded even if its store was not found at first, and the reward shows above another page', async (t) => {
  const phone = await openCamera(t, 'RECYCLING');
  const { page, controlServer, controlPhone } = phone;
  await controlServer({ responses: [{ to: '/check_store', status: 0 }] });
  await takePhoto(phone);
  await waitForText(phone, /^No Internet Connection/);
  await page.getByRole('button', { name: 'Aluminium Cans: 0' }).click();
  await controlServer({ responses: [{ to: 'participation_records_v2', delayMs: 1500, times: 1 }] });
  await press(phone, 'Submit');
  await press(phone, 'Confirm');
  await controlPhone('link', 'https://app.leafora.example/campaign/702');
  for (const title of [/First Try!/, /Hurray!/]) {
    await waitForText(phone, title);
    assert.equal(await page.getByRole('button', { name: 'Collect' }).count(), 1);
    await press(phone, 'Collect');
  }
  await waitForText(phone, 'Bring your own cup');
  await goBack(phone);
  await page.getByRole('tab', { name: 'Earn' }).waitFor();
});
