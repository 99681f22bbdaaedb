import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import {
  closeBrowser,
  goBack,
  openPhone,
  type Phone,
  press,
  register,
  signInPage,
  waitForText,
  waitUntil,
} from './phone.ts';

after(closeBrowser);

/** Opens the profile tab and presses the given rows, one after the other. */
const openProfile = async (phone: Phone, ...rows: string[]) => {
  await phone.ready();
  await phone.page.getByRole('tab').last().click();
  for (const name of rows) await press(phone, name);
};

test('a member can complete their details, despite a wrong e-mail address and a lost connection', async (t) => {
  const phone = await openPhone(t, { member: 'sso-plain' });
  const { page } = phone;
  await openProfile(phone, 'My Account', 'Update Personal Details');
  const email = page.getByRole('textbox', { name: 'Email' });
  const update = () => press(phone, 'Update');
  const updates = async () => (await phone.log()).filter(({ request }) => request === 'PATCH /api/customers/sso-plain');

  await email.fill('ming@');
  await update();
  await waitForText(phone, 'The format is incorrect.');
  await email.fill('ada@example.com');
  await update();
  await waitForText(phone, 'This email has been taken, please try another email address');
  assert.equal((await updates()).length, 1);

  await page.getByRole('button', { name: /Birth Month/ }).click();
  await page.getByRole('radio', { name: 'March' }).click();
  await press(phone, 'Done');
  await page.getByRole('button', { name: /District/ }).click();
  await page.getByRole('radio', { name: 'Wan Chai' }).click();
  await press(phone, 'Done');
  await email.fill('ming@example.com');

  await phone.controlServer({ responses: [{ to: 'PATCH /api/customers/', status: 0 }] });
  await update();
  await press(phone, 'Confirm');
  await waitForText(phone, /No Internet Connection/);
  assert.equal(await email.inputValue(), 'ming@example.com');
  await phone.controlServer({ responses: [] });
  await update();
  await press(phone, 'Confirm');

  await email.waitFor({ state: 'detached' });
  const year = new Date().getFullYear() - 1;
  const { district, ...sent } = JSON.parse((await updates()).at(-1)!.body);
  assert.equal(typeof district, 'number');
  assert.deepEqual(sent, { email_address: 'ming@example.com', date_of_birth: `${year}-03-01`, address: 'Wan Chai' });

  await press(phone, 'Update Personal Details');
  await waitForText(phone, `Mar, ${year}`);
  assert.equal(
    await page.getByRole('button', { name: /Birth Month/ }).count(),
    0,
    'the birthday can no longer be changed',
  );
});

test('a new language appears at once on every open page', async (t) => {
  const phone = await openPhone(t);
  const { page } = phone;
  await openProfile(phone, 'Settings', 'Language English');
  await press(phone, '繁體中文');
  await page.getByRole('heading', { name: '語言' }).waitFor();
  // Two quick taps go back only one page.
  await page.getByTestId('headerLeftBack').last().dblclick();
  await page.getByRole('heading', { name: '設定' }).waitFor();
  await goBack(phone);
  await page.getByRole('heading', { name: '歡迎！' }).waitFor();
  await waitUntil(
    async () => (await phone.log()).some(({ body }) => body.includes('"language":"zh-Hant"')),
    'the server knows the new language',
  );
});

test('a link to the FAQ opens it even if another page of the web site is open', async (t) => {
  const phone = await openPhone(t);
  await openProfile(phone, 'About Leafora', 'Terms & Conditions');
  const site = phone.page.locator('iframe').contentFrame();
  await site.getByText('Points have no cash value').waitFor();
  await phone.controlPhone('link', 'leafora://faq');
  await site.getByText('Frequently asked questions').waitFor();
});

test('content that loads late does not move the rows of the profile tab', async (t) => {
  const responses = ['get_community', 'progressive_profiling'].map((to) => ({ to, delayMs: 3000 }));
  const phone = await openPhone(t, { member: 'sso-heavy', server: { responses } });
  const { page } = phone;
  await openProfile(phone);
  const account = page.getByRole('button', { name: 'My Account' });
  const position = await account.boundingBox();
  await waitForText(phone, 'Shing Mun University');
  await waitForText(phone, 'Complete my Profile');
  assert.deepEqual(await account.boundingBox(), position);
});

test('the questionnaire appears on the profile tab after a sign-in, even if its points load last', async (t) => {
  const phone = await openPhone(t, { server: { responses: [{ to: 'profiling_lifetime_points', delayMs: 2000 }] } });
  await openProfile(phone);
  await press(phone, 'Get started - Sign up or Login');
  await (await signInPage(phone.page)).getByText('Ada Wong').click();
  await waitForText(phone, 'Complete my Profile');
});

test('after a sign-out, neither the phone nor later requests contain data of the member', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await openProfile(phone);
  await waitForText(phone, 'ID:LF00012345');
  const tokens = await page.evaluate(() => ['ACCESS_TOKEN', 'REFRESH_TOKEN'].map((key) => localStorage.getItem(key)!));
  await openProfile(phone, 'My Account', 'Logout');
  await press(phone, 'Logout');
  const signIn = page.getByRole('button', { name: 'Get started - Sign up or Login' });
  await signIn.waitFor();

  const traces = ['sso-heavy', 'LF00012345', 'ada@example.com', 'Ada', ...tokens.map((token) => JSON.parse(token))];
  const readRemainingData = () => page.evaluate(() => JSON.stringify({ ...localStorage }) + document.body.innerText);
  await waitUntil(async () => {
    const text = await readRemainingData();
    return traces.every((trace) => !text.includes(trace));
  }, 'the phone holds no data of the first member');

  const before = (await phone.log()).length;
  await signIn.click();
  await (await signInPage(page)).getByText('No birthday, e-mail or district').click();
  await waitForText(phone, 'ID:LF00020222');
  await waitUntil(
    async () => (await phone.log()).some(({ request }) => request.includes('log_login')),
    'the second member is signed in',
  );
  const sent = JSON.stringify((await phone.log()).slice(before));
  for (const trace of traces) assert.ok(!sent.includes(trace), `data of the first member was sent: ${trace}`);
});

test('a failed sign-in shows an error, and the next attempt still leads to the linked page', async (t) => {
  const phone = await openPhone(t);
  const { page } = phone;
  await phone.ready();
  await phone.controlPhone('link', 'https://app.leafora.example/home/?referCode=LF00012345');
  await phone.controlServer({ responses: [{ to: 'POST /auth/oauth2/token', status: 500, times: 1 }] });
  const signIn = async () => (await signInPage(page)).getByText('Ada Wong').click();
  const failedPage = (await page.locator('iframe').elementHandle())!;
  await signIn();
  await waitForText(phone, /seem to process your request/);
  // A new sign-in page replaces the old one.
  await waitUntil(() => failedPage.evaluate(({ isConnected }) => !isConnected), 'the old sign-in page is closed');
  await signIn();
  await waitForText(phone, 'Share your referral code with friends!');
});

test('a slow sign-in closes its own page, but no page that was opened over it', async (t) => {
  const phone = await openPhone(t);
  const { page } = phone;
  await phone.open('Login');
  await phone.controlServer({ responses: [{ to: 'POST /auth/oauth2/token', delayMs: 2000, times: 1 }] });
  await (await signInPage(page)).getByText('Ada Wong').click();
  await waitUntil(
    async () => (await phone.log()).some(({ request }) => request.includes('/oauth2/token')),
    'the app requests the tokens',
  );
  await phone.controlPhone('link', 'leafora://campaignDetail?id=701');
  await page.locator('iframe').waitFor({ state: 'detached' });
  await waitForText(phone, 'Visit the Central farmers’ market');
});

test('a new member who leaves right after registering still gets the coupons of their registration code', async (t) => {
  const phone = await openPhone(t, { isFirstRun: true });
  const { page } = phone;
  await phone.ready();
  await phone.controlPhone('link', 'https://app.leafora.example/home/?referCode=GREEN-LATTE');
  await phone.controlServer({ responses: [{ to: 'POST /auth/oauth2/token', delayMs: 2000, times: 1 }] });
  await register(page);
  await waitUntil(
    async () => (await phone.log()).some(({ request }) => request.includes('/oauth2/token')),
    'the app requests the tokens',
  );
  await page.getByTestId('headerRightClose').click();
  await waitForText(phone, 'Take me to homepage');
  // The app saves its state after a short delay.
  await waitUntil(
    () => page.evaluate(() => localStorage.root?.includes('"userSignUp":true')),
    'the app has saved its state',
  );
  await page.reload();
  await press(phone, 'Take me to homepage');
  await waitForText(phone, '2 coupon(s)');
});

test('push notifications are switched on as soon as the phone allows them', async (t) => {
  const phone = await openPhone(t, { settings: { permissions: { push: 'blocked' } } });
  const { page } = phone;
  await openProfile(phone, 'Settings');
  const toggle = page.getByRole('switch', { name: 'Push Notification' });
  await toggle.click();
  await press(phone, 'Settings');
  assert.equal(await toggle.isChecked(), false);

  await phone.controlPhone('permissions', { push: 'granted' });
  await phone.controlPhone('appState', 'background');
  await phone.controlPhone('appState', 'active');
  await waitUntil(() => toggle.isChecked(), 'the switch is on');
  await waitUntil(
    async () => (await phone.log()).some(({ body }) => body.includes('"is_willing_to_receive_notifications":true')),
    'the server knows the new setting',
  );
});

test('a new password is sent only if it is valid, and can be sent again after an error', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await openProfile(phone, 'My Account', 'Change Password');
  const password = page.getByRole('textbox', { name: 'New Password' });
  await phone.controlServer({ responses: [{ to: 'PUT /api/users/', status: 500, times: 1 }] });
  for (const typed of ['12345678', 'abcdefgh', 'abc1234', '1234567a']) {
    await password.fill(typed);
    await press(phone, 'Update');
  }
  await waitForText(phone, /seem to process your request/);
  await press(phone, 'Update');
  await waitForText(phone, 'Updated the password successfully');
  await password.waitFor({ state: 'detached' });
  const sent = (await phone.log()).filter(({ request }) => request === 'PUT /api/users/sso-heavy/password');
  assert.deepEqual(
    sent.map(({ body }) => JSON.parse(body)),
    [{ new_password: '1234567a' }, { new_password: '1234567a' }],
  );
});

test('a request to delete the account opens an e-mail to the support team and signs the member out', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await openProfile(phone, 'My Account', 'Delete Account', 'Delete my account', 'Contact us via email');
  await waitUntil(() => phone.reported('opened').length > 0, 'the e-mail app opens');
  assert.deepEqual(phone.reported('opened'), [
    'mailto:support@leafora.example?subject=Request to delete my Leafora account: LF00012345',
  ]);
  await press(phone, 'OK');
  await page.getByTestId('headerRightClose').click();
  await page.getByRole('heading', { name: 'Welcome!' }).waitFor();
  await page.getByRole('link', { name: 'Instagram' }).dblclick();
  await page.waitForTimeout(100);
  assert.equal(phone.reported('opened').length, 2, 'two quick taps open the page only once');
});

test('a rating of 0 is sent, and its reason is added to the same record', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', keys: { INITIAL_SCREEN: 'IndexPage' } });
  const { page } = phone;
  await phone.ready();
  await press(phone, 'Go to app rating prompt');
  const ratings = async () => (await phone.log()).filter(({ request }) => request.includes('/afc/app-rating'));
  await waitUntil(async () => (await ratings())[0]?.status === 200, 'the app has created a rating record');
  await page.getByRole('radio', { name: '0', exact: true }).click();
  await press(phone, 'Submit');
  await page.getByRole('textbox').fill('Too slow');
  // The app ignores the second of two quick presses.
  await page.waitForTimeout(400);
  await press(phone, 'Submit');
  await waitUntil(async () => (await ratings()).length === 2, 'the reason is sent');
  const [asked, answered] = await ratings();
  assert.equal(asked.request, 'POST /api/afc/app-rating');
  assert.equal(answered.request, 'PATCH /api/afc/app-rating/1');
  assert.deepEqual(JSON.parse(answered.body), {
    experience: null,
    feedback: null,
    recommend: '0',
    customer_sso_uid: 'sso-heavy',
    feedback_nps: 'Too slow',
  });
});
