import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, signInPage, waitUntil } from './phone.ts';

after(closeBrowser);

test('the first run shows the splash screen, then the carousel once, and continues as a guest', async (t) => {
  const { page, ready } = await openPhone(t, { isFirstRun: true, settings: { hasSplash: true } });
  await page.getByTestId('splash').waitFor();
  await ready();
  await page.getByText('Continue as guest').dblclick();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  // The app saves its state after a short delay.
  await page.waitForFunction(() => /"oldVersion":"/.test(localStorage.getItem('root') ?? ''));
  assert.equal(
    await page.getByText(/^Record your Green Action/).count(),
    0,
    'the second tap must not reach the tab bar',
  );
  await page.reload();
  await ready();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  assert.equal(await page.getByText('Continue as guest').count(), 0);
});

test('a start without a connection says so, and the start-up requests follow when it is back', async (t) => {
  const { page, ready, controlPhone, log } = await openPhone(t, { settings: { online: false } });
  await page.getByText('No Internet Connection').waitFor();
  await ready();
  assert.deepEqual(
    (await log()).filter(({ request }) => request.includes('/api/')),
    [],
  );
  await controlPhone('online', true);
  await waitUntil(
    async () => (await log()).some(({ request }) => request.includes('feature-states')),
    'the app requests the feature states',
  );
});

test('maintenance replaces the screens until it ends', async (t) => {
  const message = { en: { title: 'Back at 6 pm', content: '' } };
  const { page, ready, controlPhone, controlServer } = await openPhone(t);
  await ready();
  await controlServer({ maintenance: { is_maintenance: true, message } });
  await controlPhone('appState', 'background');
  await controlPhone('appState', 'active');
  await page.getByText('Back at 6 pm').waitFor();
  await page.getByText('scheduled maintenance').waitFor();
  assert.equal(await page.getByRole('tab').count(), 0);
  await controlServer({ maintenance: { is_maintenance: false } });
  await controlPhone('online', true);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('a required update is demanded again at each return to the app', async (t) => {
  const versions = { iOS: '9.0', Android: '9.0' };
  const { page, controlPhone, reported } = await openPhone(t, { server: { versions } });
  const alert = page.getByRole('alertdialog');
  await alert.getByText('New Version Available').waitFor();
  await alert.getByRole('button', { name: 'Update' }).click();
  await waitUntil(
    () => reported('opened').some((address) => address.includes('play.google.com')),
    'the store page opens',
  );
  for (let round = 0; round < 2; round++) {
    await controlPhone('appState', 'background');
    await controlPhone('appState', 'active');
    await alert.waitFor();
  }
  assert.equal(await alert.count(), 1);
});

test('the page of a feature closes when the feature ends', async (t) => {
  const { page, ready, controlPhone, controlServer, log } = await openPhone(t, { member: 'sso-heavy' });
  const countFeatureRequests = async () =>
    (await log()).filter(({ request }) => request.includes('feature-states')).length;
  await ready();
  await controlPhone('link', 'leafora://stepProgress');
  await page.getByText('Weekly Target and Rewards').waitFor();
  const before = await countFeatureRequests();
  const next_transition_at = new Date(Date.now() + 4000).toISOString();
  await controlServer({ features: { steps: { enabled: true, next_transition_at } } });
  await controlPhone('online', true);
  await waitUntil(async () => (await countFeatureRequests()) > before, 'the app requests the feature states');
  await controlServer({ features: { steps: { enabled: false } } });
  await page.getByRole('button', { name: 'Back to home' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('a link starts the app, and a link that needs a member continues after the sign-in', async (t) => {
  const { page, ready, controlPhone } = await openPhone(t, {
    settings: { initialUrl: 'leafora://campaignDetail?id=30' },
  });
  await page.getByText('Link your Octopus card and earn points for every kilometre.').waitFor();
  await ready();
  await controlPhone('link', 'https://app.leafora.example/home/?referCode=LF00012345');
  const member = page.frameLocator('iframe').getByText('Ada Wong');
  await member.waitFor();
  await controlPhone('link', 'leafora://myCard'); // Leads to the sign-in page, which is already open.
  await page.waitForTimeout(300);
  await member.click();
  await page.getByText('Share your referral code with friends!').waitFor();
});

test('a push message reloads the accounts and shows a banner for two seconds, which opens its page', async (t) => {
  const { page, ready, controlPhone, reported } = await openPhone(t, { member: 'sso-heavy' });
  await ready();
  const data = {
    title: 'Well done',
    content: 'Your points are here',
    url: 'leafora://howToEarnLFPoints',
    inbox_message_id: '55',
  };
  await controlPhone('push', { how: 'open', data });
  const banner = page.getByTestId('in-app-banner');
  await banner.getByText('Your points are here').waitFor();
  await banner.getByText('Your points are here').waitFor({ state: 'detached' });
  await controlPhone('push', { how: 'open', data });
  await banner.getByText('Well done').click();
  // Waits for the message's page. The popup of a mission that this visit completes may cover it.
  await page.getByLabel('Close').waitFor();
  const actions = reported('action');
  for (const account of ['PointAccount', 'CarbonAccount', 'PointStatus', 'KolvPlusPointAccount']) {
    assert.ok(
      actions.some(({ type }) => type === `users/fetch${account}`),
      account,
    );
  }
  const pressed = actions.find(({ type }) => type === 'inboxMessages/handleNotificationPress');
  assert.deepEqual(pressed?.payload, {
    notificationData: { scheduled_message_id: '', inbox_message_id: '55', url: data.url },
  });
});

test('a referred friend can register, and a sign-in code that the app has not requested is ignored', async (t) => {
  const { page, ready, controlPhone, reported, log } = await openPhone(t);
  const countActions = (type: string) => reported('action').filter((action) => action.type === type).length;
  await ready();
  await controlPhone('link', 'https://app.leafora.example/home/?referCode=LF00012345');
  const form = await signInPage(page);
  await form.getByRole('button', { name: 'Create an account' }).click();
  await controlPhone('link', 'leafora://home/?code=stolen&state=1');

  await form.locator('[name=phone]').fill('61234567');
  await form.locator('[name=code]').fill('246810');
  const next = async () => form.locator('form:visible button.primary').click();
  await next();
  await form.locator('[name=firstName]').fill('Siu Ming');
  await form.locator('[name=lastName]').fill('Ho');
  await next();
  assert.equal(await form.locator('#referCode').inputValue(), 'LF00012345');
  await next();
  await form.locator('form:visible [type=password]').fill('green-2027');
  await next();
  await waitUntil(
    () => countActions('rewardCode/checkRegistrationCodeCoupon') === 1,
    'the app checks the registration code',
  );
  assert.equal(countActions('users/login'), 1);
  await waitUntil(
    async () => (await log()).some(({ request }) => request.includes('log_login')),
    'the app logs the sign-in',
  );
});
