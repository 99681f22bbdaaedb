import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { checkOctopusNumber } from '../app/steps/records/octopus.ts';
import {
  closeBrowser,
  goBack,
  loseResponse,
  openPhone,
  type Phone,
  press,
  signInPage,
  waitForText,
  waitUntil,
} from './phone.ts';

// Steps, railway rides and the Octopus card.

after(closeBrowser);

const returnToApp = async (phone: Phone) => {
  await phone.controlPhone('appState', 'background');
  await phone.controlPhone('appState', 'active');
};

/** Sets the date of the last sign-in to 2020, so that this week's steps count from Sunday. */
const asUsedForWeeks = (page: Page) =>
  page.addInitScript(() => {
    const root = JSON.parse(localStorage.getItem('root') ?? '{}');
    if (window !== window.top || !root.users?.userInfo || root.users.userInfo.loginDate) return;
    root.users.userInfo.loginDate = '2020-01-01T00:00:00Z';
    localStorage.setItem('root', JSON.stringify(root));
  });

test('the weekly step count restarts on Sunday at midnight', async (t) => {
  const saturday = new Date();
  saturday.setDate(saturday.getDate() + 6 - saturday.getDay());
  saturday.setHours(23, 50, 0, 0);
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    prepare: async (page) => {
      await asUsedForWeeks(page);
      await page.clock.setFixedTime(saturday);
    },
  });
  await phone.open('StepProgress');
  await waitForText(phone, /^19\.99/);

  await phone.page.clock.setFixedTime(new Date(saturday.getTime() + 20 * 60_000));
  await returnToApp(phone);
  await waitForText(phone, /^2\.85/);
  await goBack(phone);
  await phone.page.clock.setFixedTime(new Date(saturday.getTime() + 25 * 3_600_000));
  await phone.open('StepProgress');
  await waitForText(phone, /^5\.71/);
  const windows = (await phone.log())
    .filter(({ request }) => request.endsWith('/customers/sso-heavy/steps'))
    .map(({ body }) => new Date(JSON.parse(body).start_date));
  assert.deepEqual([windows[0].getDay(), windows.at(-1)!.getDay()], [0, 0]);
  assert.equal(windows.at(-1)!.getDate() !== windows[0].getDate(), true);
});

test('steps do not count while the phone refuses access to them', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', prepare: asUsedForWeeks });
  await phone.open('StepProgress');
  await waitForText(phone, 'this week');
  await phone.controlPhone('permissions', { health: 'blocked' });
  await returnToApp(phone);
  await press(phone, 'Start');
  await press(phone, 'Maybe later');
  const tracking = async () =>
    (await phone.log())
      .filter(({ request }) => request === 'PATCH /api/customers/sso-heavy')
      .map(({ body }) => JSON.parse(body).has_agreed_track_step_count_activity);
  await waitUntil(async () => (await tracking()).at(-1) === false, 'tracking is off on the server');

  // After a final refusal, the app leads to the settings of the health service, and continues when the member returns.
  await press(phone, 'Start');
  await press(phone, 'Allow');
  await waitUntil(() => phone.reported('opened').length > 0, 'the settings are open');
  await phone.controlPhone('permissions', { health: 'granted' });
  await returnToApp(phone);
  await waitForText(phone, 'this week');
  await waitUntil(async () => (await tracking()).at(-1) === true, 'tracking is on on the server');
});

test('if the phone has no health service, the app leads to its store page', async (t) => {
  const settings = { health: { isInstalled: false, steps: 0 } };
  const phone = await openPhone(t, { member: 'sso-fresh', settings });
  await phone.open('AppSetting');
  await phone.page.getByRole('switch', { name: 'Track My Step Activity' }).click();
  await press(phone, 'Go to Google Play');
  await waitUntil(() => phone.reported('opened').length > 0, 'the store page opens');
  assert.match(phone.reported('opened')[0], /healthdata$/);
});

test('an Octopus card can be linked, earns a reward for its rides and can be unlinked', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page } = phone;
  await phone.open('TramexRides');
  await press(phone, 'Link my Octopus');
  await page.getByRole('checkbox').click();
  /** Waits first, because the app ignores the second of two quick presses. */
  const confirm = async () => {
    await page.waitForTimeout(300);
    await press(phone, 'Confirm');
  };
  const number = page.getByLabel('Fill in your Octopus number', { exact: true });
  const checkDigit = page.getByLabel('( )');

  await number.fill('40736215');
  await checkDigit.fill('1');
  await confirm();
  await waitForText(phone, 'Invalid Octopus number, please try again.');
  await checkDigit.fill('2');
  await confirm();
  await waitForText(phone, 'Oops! This Octopus number has been taken');
  await press(phone, 'OK');

  await number.fill('12345678');
  await checkDigit.fill(String(checkOctopusNumber('12345678')));
  await loseResponse(phone, 'bind-octopus-id-v2');
  await confirm();
  await press(phone, 'Got it!');
  await waitForText(phone, 'Level 1');
  await press(phone, 'Maybe later');
  await waitForText(phone, '🎉 Perfect!');
  await press(phone, "I'll collect it later");

  await press(phone, 'Collect rewards');
  await waitForText(phone, '+50');
  await press(phone, 'Collect');
  await press(phone, 'Close');
  await press(phone, 'Yes, leave now');
  await page.getByRole('button', { name: 'Collect rewards' }).waitFor({ state: 'detached' });

  await phone.open('LinkMyOctopusV2');
  await press(phone, 'Unlink my Octopus');
  await press(phone, 'Confirm');
  await waitForText(phone, 'My Octopus Information');
});

test('the red dot on the Octopus page’s row disappears once the member has seen the page', async (t) => {
  const phone = await openPhone(t, { member: 'sso-plain' });
  const dot = phone.page.getByTestId('redDot');
  await phone.open('MyAccountListPage');
  await dot.waitFor();
  await press(phone, 'My Octopus Information');
  await dot.waitFor({ state: 'detached' });
});

test('a partner’s code can be confirmed once, and a used code shows an explanation', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.ready();
  const redemptions = async () =>
    (await phone.log()).filter(({ request }) => request.endsWith('/participation_security_qrcode')).length;
  for (const count of [1, 2]) {
    await phone.controlPhone('link', 'https://app.leafora.example/campaign/605?detail.code=Z-1&zid.code=Z-1');
    await press(phone, 'Confirm');
    await waitUntil(async () => (await redemptions()) === count, 'the code is sent');
    await waitForText(phone, 'Partner Code Redemption');
  }
  await waitForText(phone, 'Invalid Redemption');
  await press(phone, 'Got it!');
  await phone.page.getByText('Invalid Redemption').waitFor({ state: 'detached' });
});

test('a guest who starts step counting or links a card gets the sign-in page first', async (t) => {
  const phone = await openPhone(t);
  const { page } = phone;
  await phone.open('StepProgress');
  await press(phone, 'Start');
  await page.locator('iframe').waitFor();
  await press(phone, 'Close');
  await page.locator('iframe').waitFor({ state: 'detached' });

  await phone.open('LinkMyOctopusV2');
  await page.getByRole('checkbox').click();
  await page.getByLabel('Fill in your Octopus number', { exact: true }).fill('12345678');
  await page.getByLabel('Fill in your Octopus number ( )').fill(String(checkOctopusNumber('12345678')));
  await press(phone, 'Confirm');
  await (await signInPage(page)).getByText('Hei Tung Lau').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await press(phone, 'Confirm');
  await waitForText(phone, "You're all set!");
});
