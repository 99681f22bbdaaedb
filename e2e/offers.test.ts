import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, until } from './phone.ts';

after(closeBrowser);

test('points become coupons for a store, once', async (t) => {
  const { page, ready, log, open } = await openPhone(t, { member: 'sso-heavy' });
  await ready();
  await page.getByRole('tab', { name: 'Rewards' }).first().click();
  await page.getByText('HK$10 off an oat latte').waitFor();
  await open('CampaignDetail', { campaignID: 804 });
  await page.getByTestId('campaignAction').last().click();
  const next = page.getByRole('button', { name: 'Next' }).last();
  await page.getByText('Cafe Leaf Wan Chai').click();
  await next.click();
  await page.getByRole('button', { name: '+' }).last().click();
  await page.getByText('12,200').waitFor();
  await next.click();
  await page.getByTestId('redeem').dblclick();
  await page.getByText('My Coupon').last().waitFor();
  const redeemed = async () => (await log()).filter(({ request }) => /POST.*participation/.test(request));
  await until(async () => (await redeemed()).length > 0, 'redeemed');
  assert.equal((await redeemed()).length, 1);
});
