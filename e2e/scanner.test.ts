import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, loseResponse, openPhone, type Phone, press, register, waitForText, waitUntil } from './phone.ts';

// Members record green actions with the camera, with good and poor connections.

after(closeBrowser);

const pressShutter = ({ page }: Phone) => page.getByRole('button', { name: 'Take Photo' }).click();
const openSelectPage = async ({ page, ready }: Phone) => {
  await ready();
  await page.getByRole('tab', { name: 'Earn' }).click();
};
const successfulRequests = async ({ log }: Phone, path: string) =>
  (await log()).filter(({ request, status }) => request.includes(path) && status === 200).length;
const hasSeen = ({ reported }: Phone, screen: string) =>
  reported('analytics').some(({ fields }) => (fields as { screen_name?: string }).screen_name === screen);

/**
 * Cuts the connection for matching requests while `work` runs. Cutting it once is not enough, because a browser repeats
 * such a request by itself.
 */
const withoutConnection = async ({ controlServer }: Phone, to: string, work: () => Promise<void>) => {
  await controlServer({ responses: [{ to, status: 0 }] });
  await work();
  await controlServer({ responses: [] });
};

test('a receipt keeps its entries when the connection is lost, and is submitted once', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page } = phone;
  await openSelectPage(phone);
  await press(phone, 'Scan QR Code / Capture Receipt');
  await page.getByRole('tab', { name: 'Capture Receipt' }).click();

  await withoutConnection(phone, 'get_receipt_info', async () => {
    await pressShutter(phone);
    await waitForText(phone, /^No Internet Connection/);
  });
  await pressShutter(phone);
  await waitForText(phone, 'Submit a receipt');
  await page.getByLabel('Receipt Amount').click({ clickCount: 3 });
  await page.keyboard.type('46.505');
  await page.getByRole('radio', { name: 'Octopus' }).click();

  await withoutConnection(phone, 'submit_receipt', async () => {
    await press(phone, 'Submit');
    await waitForText(phone, /^We can't seem to process/);
  });
  assert.equal(await page.getByLabel('Receipt Amount').inputValue(), '46.50');
  await loseResponse(phone, 'submit_receipt');
  await page.getByText('Submit', { exact: true }).dblclick();
  await waitForText(phone, /Hurray!/);
  assert.equal(await successfulRequests(phone, 'submit_receipt'), 1);
  await press(phone, 'Got it!');
  await waitForText(phone, 'Link your Octopus now?');
  await press(phone, 'Maybe later');
  await page.getByRole('tab', { name: 'Earn' }).waitFor();
});

test('a code for extra rewards leads to a photo, which can be taken again after an error', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page, controlPhone, controlServer } = phone;
  const showCode = () =>
    controlPhone('code', { type: 'qr', text: 'https://app.leafora.example/extra-rewards-campaign/708' });
  await openSelectPage(phone);
  await press(phone, 'Scan QR Code / Capture Receipt');
  await waitForText(phone, /^Align the camera with the QR/);

  await controlPhone('online', false);
  await showCode();
  await waitForText(phone, /internet/i);
  await controlPhone('online', true);
  await waitUntil(async () => {
    await showCode();
    return page.getByText(/^Are you currently at/).isVisible();
  }, 'the camera reads codes again');
  await press(phone, 'Yes');
  await page.getByRole('button', { name: 'Take Photo' }).last().click();

  await controlServer({ responses: [{ to: 'receipt-images', status: 500, times: 1 }] });
  await pressShutter(phone);
  await waitForText(phone, /^Oops! Something\s+went wrong/);
  await press(phone, 'Try again');
  await page.getByRole('button', { name: 'Back' }).click();
  await waitForText(phone, 'How do you want to submit your recycling record?');
  await page.getByRole('button', { name: 'Take Photo' }).last().click();
  await pressShutter(phone);
  await waitUntil(() => hasSeen(phone, 'camera/photo_preview'), 'the page for counting the items opens');
  assert.equal(await successfulRequests(phone, 'POST /api/receipt-images'), 1);
});

test('a link for extra rewards restarts the open camera, and leaving it ends the extra rewards', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page, controlPhone } = phone;
  const followLink = async () => {
    await controlPhone('link', 'https://app.leafora.example/extra-rewards-campaign/708?detail.code=A');
    await press(phone, 'Yes');
    await press(phone, 'Take Photo');
    await page.getByText('Recycling', { exact: true }).last().waitFor();
    await pressShutter(phone);
    await waitForText(phone, /^Maximum number/);
  };
  await phone.open('Scanner', { scanType: 'RECYCLING', isFirstTryBanner: true });
  await page.getByRole('button', { name: 'Guide' }).waitFor();
  await followLink();
  // The second link starts the camera again, without the photo of the first.
  await followLink();
  assert.equal(await successfulRequests(phone, 'check_store'), 0);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await press(phone, 'Leave');
  await page.getByRole('tab', { name: 'Earn' }).waitFor();

  await phone.open('Scanner', { scanType: 'RECYCLING', isFirstTryBanner: true });
  await pressShutter(phone);
  await waitForText(phone, /^Maximum number/);
  assert.equal(await successfulRequests(phone, 'check_store'), 1);
});

test('a blocked camera works after the member has allowed it in the phone’s settings', async (t) => {
  const settings = { permissions: { location: 'granted', camera: 'blocked' } } as const;
  const phone = await openPhone(t, { member: 'sso-fresh', settings });
  const { controlPhone, reported } = phone;
  await openSelectPage(phone);
  await waitForText(phone, 'Allow Camera access');
  await press(phone, 'Cancel');
  await press(phone, 'Take Photo');
  await press(phone, 'Settings');
  await waitUntil(() => reported('opened').length > 0, 'the phone’s settings open');
  await controlPhone('appState', 'background');
  await controlPhone('permissions', { location: 'granted', camera: 'granted' });
  await controlPhone('appState', 'active');
  await press(phone, 'Take Photo');
  await phone.page.getByRole('button', { name: 'Guide' }).waitFor();
});

test('a registration code gives a new member coupons for a store of their choice', async (t) => {
  const phone = await openPhone(t);
  const { controlServer, page, controlPhone } = phone;
  await phone.ready();
  await controlPhone('link', 'https://app.leafora.example/home/?referCode=GREEN-LATTE');
  await register(page);
  await waitForText(phone, '2 coupon(s)');
  await controlServer({ responses: [{ to: 'applicable_stores', status: 500, times: 1 }] });
  await press(phone, 'Collect Now');
  await page.getByRole('button', { name: "I'll collect it later" }).waitFor();
  await press(phone, 'Collect Now');
  await page.getByRole('radio').first().click();
  await loseResponse(phone, 'reward_code_redeem_coupons');
  await press(phone, 'Confirm');
  await waitForText(phone, /^Congratulations! You can view and use the coupon/);
  await waitForText(phone, 'Take me to homepage');
  assert.equal(await successfulRequests(phone, 'reward_code_redeem_coupons'), 1);
});
