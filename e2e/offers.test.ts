import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, press, sees } from './phone.ts';

after(closeBrowser);

test('points become coupons for a store, once', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, log } = phone;
  await phone.ready();
  await page.getByRole('tab', { name: 'Rewards' }).click();
  // Only here: the home tab beneath has some of the others.
  await sees(phone, 'Dim sum for two');
  await press(phone, 'Free latte, picked up at your cafe');
  await page.getByTestId('campaignAction').click();
  await press(phone, 'Next');
  await sees(phone, 'Please choose a store you want to use the coupon.');
  await press(phone, 'Cafe Leaf Wan Chai');
  await press(phone, 'Next');
  await press(phone, '+');
  await sees(phone, '12,200');
  await press(phone, 'Next');
  await page.getByTestId('redeem').dblclick();
  await sees(phone, 'My Coupon');
  const redeemed = (await log()).filter(({ request }) => /POST.*participation/.test(request));
  assert.equal(redeemed.length, 1);
});
