import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, type Phone, press, signInPage, waitForText, waitUntil } from './phone.ts';

// Campaigns of every kind and state, and how to take part in them. The ids are those of the mock server.

after(closeBrowser);

const inCentral = { latitude: 22.2819, longitude: 114.1581 };
const inShaTin = { latitude: 22.3814, longitude: 114.1889 };

const openCampaign = async (phone: Phone, id: number, name: string) => {
  await phone.controlPhone('link', `leafora://campaignDetail?id=${id}`);
  await phone.page.getByText(name, { exact: true }).last().waitFor();
};
/** The action button of the top page. */
const action = ({ page }: Phone) => page.getByTestId('campaignAction').last();

const participations = async (phone: Phone) =>
  (await phone.log()).filter(({ request }) => request.includes('campaign_participation_records'));

const white = 'rgb(255, 255, 255)';
const forest = 'rgb(2, 67, 44)';
const dimForest = 'rgb(129, 161, 150)';

type Row = [id: number, name: string, button: string | RegExp, colour: string, also?: string | RegExp];
const campaigns: Record<'en' | 'zh-hk', Row[]> = {
  en: [
    [601, 'Snap and recycle', 'Take photo', white, '5+'],
    [602, 'Scan and recycle', 'Scan Barcode', white, '5+'],
    [703, 'Clean the Shing Mun River', 'Scan QR code', white, '100'],
    [705, 'Eat green, earn points', 'Capture Receipt', white, '610+g'],
    [706, 'Go green with a friend', 'Refer a friend', white, 'For You'],
    [30, 'Ride and earn', 'View my progress', white, '43210 others joined'],
    [31, 'Walk your week', 'View Progress', white, '38+g'],
    [707, 'Ten market visits', 'Check-in', white, '45%'],
    [714, 'World Water Day', /^Available on \d+ \w{3}$/, white],
    [801, 'HK$10 off an oat latte', 'Redeem', forest, 'You have 12,500 VI vovavu'],
    [802, 'Free lunch bowl', 'Redeem', forest, '650'],
    [803, 'Free cotton bag', 'Get for free', forest, '500'],
    [805, 'For our ride champions', 'Redeem', dimForest, 'Click here to see how to be eligible'],
    [806, 'Second book for free', 'Out of stock', dimForest],
    [807, 'Dim sum for two', /^Available on \d+ \w{3}$/, dimForest],
  ],
  'zh-hk': [
    [702, '自備杯買咖啡', '掃瞄二維碼', white, '賺取方法'],
    [707, '十次農墟之旅', '打卡', white, '可賺取VI VOVAVU'],
    [714, '世界水日', /^\d+月\d\d日 可用$/, white],
    [801, '燕麥奶咖啡減$10', '兌換', forest, '你有12,500LF分'],
    [803, '免費棉布袋', '免費領取', forest],
    [806, '第二本書免費', '暫無存貨', dimForest],
  ],
};

for (const language of ['en', 'zh-hk'] as const) {
  test(`in ${language}, each kind of campaign has the right button, and visited ones open offline`, async (t) => {
    const phone = await openPhone(t, { member: 'sso-heavy', language });
    await phone.ready();
    for (const [id, name, button, colour, also] of campaigns[language]) {
      await openCampaign(phone, id, name);
      const background = await action(phone).evaluate((element) => getComputedStyle(element).backgroundColor);
      assert.match(await action(phone).innerText(), button instanceof RegExp ? button : new RegExp(`^${button}$`));
      assert.equal(background, colour, name);
      if (also) await waitForText(phone, also);
    }
    const [id, name, button] = campaigns[language][0];
    await phone.controlPhone('online', false);
    await openCampaign(phone, id, name);
    assert.equal(await action(phone).innerText(), button);
    await phone.controlPhone('link', 'leafora://campaignDetail?id=721');
    await waitForText(phone, language === 'en' ? /^No Internet Connection/ : /^未能連接網絡/);
    await phone.controlPhone('online', true);
    await waitForText(phone, language === 'en' ? 'Small steps for every room.' : '每個房間都有小改變。');
  });
}

test('a check-in survives a refused permission and a wrong location, and earns its reward once', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    settings: { permissions: { location: 'denied' }, position: inShaTin },
  });
  await phone.ready();
  await openCampaign(phone, 701, 'Visit the Central farmers’ market');
  const canCheckIn = () =>
    waitUntil(async () => (await action(phone).innerText()) === 'Check-in', 'the member can check in');

  await action(phone).click();
  await press(phone, 'Not now');
  await canCheckIn();

  await phone.controlPhone('permissions', { location: 'blocked' });
  await action(phone).click();
  await waitForText(phone, 'Enable Location Services');
  await press(phone, 'Cancel');
  await canCheckIn();

  await phone.controlPhone('permissions', { location: 'granted' });
  await action(phone).click();
  await waitForText(phone, 'Invalid location, please check and try again later');
  await canCheckIn();

  const carbon = () => {
    const accounts = phone.reported('action').map(({ payload }) => (payload as any)?.carbonInfo?.total);
    return accounts.findLast((total) => total !== undefined);
  };
  const carbonBefore = carbon();
  await phone.controlPhone('position', inCentral);
  await action(phone).dblclick();
  await waitForText(phone, '+20');
  await press(phone, 'Collect');
  await phone.page.getByText('+20').waitFor({ state: 'hidden' });
  assert.equal((await participations(phone)).filter(({ status }) => status === 200).length, 1);
  await waitUntil(() => action(phone).isDisabled(), 'the button is disabled after the check-in');

  await openCampaign(phone, 801, 'HK$10 off an oat latte');
  await waitForText(phone, 'You have 12,520 VI vovavu');
  assert.equal(carbon() - carbonBefore, 38);
  await phone.page.getByLabel('Share').last().click();
  await waitUntil(() => phone.reported('shared').length > 0, 'the campaign is shared');
  assert.equal(phone.reported('shared')[0].url, `${phone.address}/site/campaign/801?fromDeepLink=true`);
  await press(phone, 'OK');

  // At the next visit the app offers the check-in again, but the server refuses it.
  await openCampaign(phone, 701, 'Visit the Central farmers’ market');
  await action(phone).click();
  await waitForText(phone, /^You’ve reached the limit for this reward/);

  await phone.controlPhone('position', inShaTin);
  await openCampaign(phone, 715, 'Book swap in Sha Tin');
  await action(phone).click();
  await press(phone, 'Collect');
  await waitUntil(
    async () => (await action(phone).innerText()) === 'My Coupon',
    'the button leads to the earned coupon',
  );
});

test('a reward that arrives after the member has left the page shows on the next tab', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { position: inCentral } });
  await phone.ready();
  await openCampaign(phone, 701, 'Visit the Central farmers’ market');
  await action(phone).click();
  await phone.page.getByTestId('headerLeftBack').click();
  await phone.controlPhone('link', 'leafora://profile');
  await waitForText(phone, '+20');
  // A notification shows above the rewards and can be pressed.
  await phone.controlPhone('push', { how: 'open', data: { content: 'Well done' } });
  await phone.page.getByTestId('in-app-banner').last().click();
  await press(phone, 'Collect');
  await phone.page.getByText('+20').waitFor({ state: 'hidden' });
});

const code = (text: string) => `https://app.leafora.example/campaign/${text}`;

test('a guest who opens a campaign’s code signs in first, and each code counts once', async (t) => {
  const phone = await openPhone(t);
  await phone.ready();
  await phone.controlPhone('link', code('702?detail.code=CUP-1'));
  await (await signInPage(phone.page)).locator('[data-uid=sso-heavy]').click();
  await phone.page.locator('iframe').waitFor({ state: 'detached' });

  await phone.controlPhone('link', code('702?detail.code=CUP-1'));
  await waitForText(phone, /Hurray!/);
  await press(phone, 'Collect');
  for (const [used, words] of [
    ['CUP-1', 'This QR code has already been used.'],
    ['OLD-1', 'Oops! Your QR code has expired.'],
  ]) {
    await phone.controlPhone('link', code(`702?detail.code=${used}`));
    await waitForText(phone, words);
    await press(phone, 'Try another');
  }
  await phone.controlPhone('link', code('702?detail.code=FULL-1'));
  await waitForText(phone, /^The overall quota for earning rewards/);
});

test('a code that starts the app asks whether the member is at the place, and counts once', async (t) => {
  const initialUrl = code('703?detail.code=RIVER-1');
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { initialUrl, position: inShaTin } });
  await waitForText(phone, /Are you currently at\s+Sha Tin Park\?/);
  await phone.ready();
  // The question closes when a link opens a page, and shows again when the member goes back.
  await openCampaign(phone, 801, 'HK$10 off an oat latte');
  await phone.page.getByTestId('headerLeftBack').last().click();
  await press(phone, 'No');
  await press(phone, 'Got it');
  assert.equal((await participations(phone)).length, 0);

  await openCampaign(phone, 703, 'Clean the Shing Mun River');
  await phone.controlPhone('link', initialUrl);
  await press(phone, 'No');
  await phone.page.getByText('Got it', { exact: true }).dblclick();
  await phone.controlPhone('link', initialUrl);
  await press(phone, 'Yes');
  await waitForText(phone, '+100');
  // The double tap on "Got it" has not closed the campaign's page.
  await waitForText(phone, 'Clean the Shing Mun River');
  const bodies = (await participations(phone)).map(({ body }) => JSON.parse(body));
  assert.deepEqual(
    bodies.map(({ qr_code, latitude }) => [qr_code, latitude]),
    [['RIVER-1', inShaTin.latitude]],
  );
});
