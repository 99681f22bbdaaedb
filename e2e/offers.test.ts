import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { buttonOf, closeBrowser, loseResponse, openPhone, press, waitForText, waitUntil } from './phone.ts';

after(closeBrowser);

/** The height of the phone's own navigation bar, which covers the end of each page. */
const navigationBarHeight = 48;

test('a member can buy coupons for a store, and pays for them once', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, controlServer, log } = phone;
  await phone.ready();
  await page.getByRole('tab', { name: 'Rewards' }).click();
  // This offer is only on this tab. The home tab beneath shows some of the others.
  await waitForText(phone, 'Dim sum for two');
  await press(phone, 'Free latte, picked up at your cafe');
  await page.getByTestId('campaignAction').click();
  await press(phone, 'Next');
  await waitForText(phone, 'Please choose a store you want to use the coupon.');
  await press(phone, 'Cafe Leaf Wan Chai');
  await press(phone, 'Next');
  await press(phone, '+');
  await waitForText(phone, '12,200');
  await press(phone, 'Next');
  await controlServer({ responses: [{ to: '/campaign_participation_records', delayMs: 4000 }] });
  await page.getByTestId('redeem').dblclick();
  // If the sheet is closed and opened again, it still shows the redemption in progress.
  await press(phone, 'Close');
  await page.getByTestId('campaignAction').click();
  await waitForText(phone, /^x\s+2$/);
  await press(phone, 'My Coupon');
  await waitForText(phone, 'Valid till');
  await press(phone, 'Close');
  await page.getByText('CONFIRMATION').waitFor({ state: 'detached' });
  const redeemed = (await log()).filter(({ request }) => /POST.*participation/.test(request));
  assert.equal(redeemed.length, 1);
});

test('a redemption whose response is lost is paid for once, even if the member has to try again', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, controlServer, log } = phone;
  await loseResponse(phone, 'campaign_participation_records');
  await phone.ready();
  await phone.controlPhone('link', 'leafora://campaignDetail?id=801');
  await page.getByTestId('campaignAction').click();
  await press(phone, 'Next');
  await waitForText(phone, 'CONFIRMATION');
  await controlServer({ responses: [{ to: '/coupons?', status: 0 }] });
  await page.getByTestId('redeem').click();
  await waitForText(phone, 'Please check your internet connection and try again.');
  await press(phone, 'OK');
  await controlServer({ responses: [] });
  await page.getByTestId('redeem').click();
  await waitForText(phone, 'My Coupon');
  assert.equal((await log()).filter(({ request }) => /POST.*participation/.test(request)).length, 1);
});

test('a failed redemption is sent again, even if the member has got other coupons since', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, controlServer, log } = phone;
  await phone.ready();
  const redeem = async (id: number, name: string) => {
    await phone.open('CampaignDetail', { campaignID: id });
    await waitForText(phone, name);
    await page.getByTestId('campaignAction').last().click();
    await press(phone, 'Next');
    await page.getByTestId('redeem').last().click();
  };
  await controlServer({ responses: [{ to: '/campaign_participation_records', status: 503, times: 1 }] });
  await redeem(801, 'HK$10 off an oat latte');
  await press(phone, 'OK');
  await press(phone, 'Close');
  await redeem(802, 'Free lunch bowl');
  await waitForText(phone, 'My Coupon');
  await press(phone, 'Close');
  await redeem(801, 'HK$10 off an oat latte');
  await waitForText(phone, 'My Coupon');
  await press(phone, 'Close');

  // A mission's reward is a new coupon too.
  await controlServer({ responses: [{ to: '/campaign_participation_records', status: 503, times: 1 }] });
  await redeem(802, 'Free lunch bowl');
  await press(phone, 'OK');
  await press(phone, 'Close');
  await phone.open('MissionList');
  await buttonOf(phone, 'Link your Octopus card', 'Collect').click();
  await press(phone, 'Got it!');
  await redeem(802, 'Free lunch bowl');
  await waitForText(phone, 'My Coupon');
  const sent = (await log()).filter(({ request }) => /POST.*participation/.test(request));
  assert.deepEqual(
    sent.map(({ body, status }) => [JSON.parse(body).campaign, status]),
    [
      [801, 503],
      [802, 200],
      [801, 200],
      [802, 503],
      [802, 200],
    ],
  );
});

test('the wallet loads more coupons as soon as its loading indicator is in view', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, log } = phone;
  await phone.open('MyResouceModal', { index: 1 });
  await waitForText(phone, '6 Days Left');
  const indicator = page.getByTestId('loadingMore');
  await indicator.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  const { x, y } = (await indicator.boundingBox())!;
  await page.mouse.move(x, y - 200);
  await page.mouse.wheel(0, navigationBarHeight);
  await waitUntil(
    async () => (await log()).some(({ request }) => /coupons\?.*page\[number\]=2/.test(request)),
    'the next page is requested',
    5000,
  );
});
