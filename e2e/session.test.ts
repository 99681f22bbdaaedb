import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, press, waitUntil } from './phone.ts';

after(closeBrowser);

test('the app starts normally if its saved state is damaged', async (t) => {
  const phone = await openPhone(t);
  await phone.ready();
  await phone.page.evaluate(() => localStorage.setItem('root', '{"users":{"userInfo":null,"isLog'));
  phone.reports.length = 0;
  await phone.page.reload();
  await phone.ready();
  const started = phone.reported('action').filter(({ type }) => type === 'startUp/startUp');
  assert.equal(started.length, 1);
});

test('expired tokens are refreshed only once for all requests of a start', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.ready();
  await phone.controlServer({ expireTokens: true });
  await phone.page.reload();
  await phone.ready();
  const refreshes = async () =>
    (await phone.log()).filter(
      ({ request, body }) => request.includes('/oauth2/token') && body.includes('grant_type=refresh_token'),
    );
  await waitUntil(async () => (await refreshes()).length > 0, 'the app refreshes the tokens');
  assert.equal((await refreshes()).length, 1);
  assert.ok(
    (await phone.log()).filter(({ status }) => status === 403).length > 1,
    'several requests should have used the expired token',
  );
});

test('if the session cannot be refreshed, the member is signed out and the member’s pages close', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.open('MyLFPoints');
  const earned = page.getByRole('button', { name: 'Earned' }).or(page.getByRole('tab', { name: 'Earned' }));
  await earned.waitFor();
  await phone.controlServer({ expireTokens: true, responses: [{ to: 'oauth2/token', status: 400 }] });
  // A request of the page itself may have ended the session before this click.
  await earned.click({ timeout: 2000 }).catch(() => undefined);
  await page.getByText(/^Your login session has expired/).waitFor();
  await earned.waitFor({ state: 'detached' });
  await page.getByText('Welcome to Leafora!').waitFor();
});

test('a logout is completed at the next start if the app was closed before it had finished', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.open('MyAccountListPage');
  await press(phone, 'Logout');
  await phone.controlServer({ responses: [{ to: 'PATCH /api/app_installations/', delayMs: 60_000, times: 1 }] });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('progressbar').waitFor();
  await page.reload();
  await page.getByText('Welcome to Leafora!').waitFor();
  await waitUntil(() => page.evaluate(() => localStorage.REFRESH_TOKEN === '""'), 'the tokens are removed');
});
