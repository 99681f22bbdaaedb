import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import {
  buttonOf,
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

// The mission pages. On the mock server, the member `sso-heavy` has a mission in every state.

after(closeBrowser);

const sent = async (phone: Phone, path: string) => (await phone.log()).filter(({ request }) => request.endsWith(path));

test('a reward is collected once, despite a double press, a failed request and a lost response', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MissionList');
  await buttonOf(phone, 'Green Gourmet', 'Collect').dblclick();
  await waitForText(phone, /^🎉Well Done!/u);
  await waitForText(phone, '+60');
  await press(phone, 'Got it!');
  assert.equal((await sent(phone, 'mission_collect')).length, 1);

  await phone.controlServer({ responses: [{ to: 'mission_collect', status: 500 }] });
  const collect = buttonOf(phone, 'Open the mission list', 'Collect');
  await collect.click();
  const toast = phone.page.getByText(/seem to process your request/);
  await toast.waitFor();
  await toast.waitFor({ state: 'detached' });
  await phone.controlServer({ responses: [] });
  await loseResponse(phone, 'mission_collect');
  await collect.click();
  await waitForText(phone, '+10');
  await press(phone, 'Got it!');
  await waitForText(phone, 'Ace the Basics (1/9)');
  assert.equal((await sent(phone, 'mission_collect')).length, 3);
});

test('a reward whose response is slow shows once, even if the member has left the page', async (t) => {
  const responses = [
    { to: 'mission_collect', delayMs: 3000 },
    { to: '/nps', delayMs: 20_000 },
  ];
  const phone = await openPhone(t, { member: 'sso-heavy', server: { responses } });
  const collect = () => buttonOf(phone, 'A thousand lattes without a cow', 'Collect').click({ force: true });
  await phone.open('MissionList');
  await collect();
  await goBack(phone);
  await phone.open('MissionList');
  await collect();
  await waitForText(phone, '+100');
  await press(phone, 'Got it!');
  await waitForText(phone, 'Green Up!');
  assert.equal((await sent(phone, 'mission_collect')).length, 1);
});

test('a card on the home tab opens its section of the mission page, even if missions above it load late', async (t) => {
  const responses = [
    { to: 'category_in]=GROUP', delayMs: 60_000 },
    { to: 'mission_bundle', delayMs: 1000 },
  ];
  const phone = await openPhone(t, { member: 'sso-heavy', server: { responses } });
  const mission = phone.page.getByText('Recycling Hero');
  await mission.dispatchEvent('click');
  await phone.page.getByText('Green lunch for the whole city').waitFor({ state: 'attached' });
  const isAtTop = async () => ((await mission.last().boundingBox())?.y ?? Infinity) < 200;
  await waitUntil(isAtTop, 'the page has scrolled to the mission');
});

test('a section button scrolls the mission page, even if another mission page is open beneath it', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MissionList');
  await phone.open('MissionCompletePopup');
  await press(phone, 'Collect my rewards now');
  await press(phone, 'Ace the Basics');
  const title = phone.page.getByText(/^Ace the Basics \(/).last();
  await waitUntil(async () => (await title.boundingBox())!.y < 200, 'the page has scrolled to the section');
});

test('a member joins a group mission once, and can then share it', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', language: 'zh-hk' });
  await phone.open('MissionList');
  await press(phone, '全城素食午餐');
  const sheet = phone.page.getByText('每人兩頓素食，讓城市呼吸。');
  await sheet.waitFor();
  await phone.page.getByRole('button', { name: '參與', exact: true }).last().dblclick();
  await waitForText(phone, '任務進度');
  assert.equal((await sent(phone, 'join_mission')).length, 1);
  await press(phone, '關閉');
  await sheet.waitFor({ state: 'detached' });
  await buttonOf(phone, '全城素食午餐', '分享').click();
  await waitUntil(() => phone.reported('shared').length > 0, 'the mission is shared');
  assert.equal(phone.reported('shared')[0].url, `${phone.address}/site/mission?fromDeepLink=true`);
});

test('a visit that completes a mission shows one popup, which leads to the reward', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const popups = phone.page.getByText('🎉 Perfect!');
  await phone.open('LocationInstructions');
  await press(phone, "I'll collect it later");
  await popups.waitFor({ state: 'detached' });

  await phone.open('HowToEarnPoints');
  await popups.waitFor();
  // A link opens its page although the popup shows. That page completes another mission.
  await phone.controlPhone('link', 'leafora://myAchievements');
  await waitUntil(async () => (await popups.count()) === 2, 'a second mission is completed');
  await press(phone, "I'll collect it later");
  await press(phone, 'Total Carbon Savings');

  await phone.controlPhone('link', 'leafora://profile');
  await phone.page.getByRole('link', { name: 'Facebook' }).click();
  await press(phone, 'Collect my rewards now');
  await buttonOf(phone, 'Visit our Facebook page', 'Collect').waitFor();
  assert.equal(await phone.page.getByRole('button', { name: 'Collect', exact: true }).count(), 5);
});

const sizes = { en: [375, 667], 'zh-hk': [390, 844] } as const;

for (const [language, title] of [
  ['en', 'Open the mission list'],
  ['zh-hk', '打開任務清單'],
] as const) {
  test(`in ${language}, a new member sees the first mission highlighted, exactly over its card`, async (t) => {
    const [width, height] = sizes[language];
    const phone = await openPhone(t, { member: 'sso-fresh', language, width, height });
    await phone.open('MissionList', { from: 'SignUpCongrats' });
    // Opening the page completes this mission, which reloads the list. A loading indicator may then cover the page
    // again.
    await waitUntil(async () => {
      const titles = phone.page.getByText(title, { exact: true });
      const [card, copy] = await titles.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().toJSON()));
      return !!copy && card.x === copy.x && Math.abs(card.y - copy.y) < 1;
    }, 'the highlighted mission lies over its own card');
    await press(phone, language === 'en' ? 'Collect' : '領取');
    await waitForText(phone, '+10');
    assert.equal(await phone.page.getByTestId('highlightBackdrop').count(), 0);
  });
}

test('without a connection the mission page says so, and loads the missions after a retry', async (t) => {
  const responses = [{ to: 'mission', status: 0 }];
  const phone = await openPhone(t, { member: 'sso-heavy', server: { responses } });
  await phone.open('MissionList');
  await waitForText(phone, 'Oh...Connection is lost');
  await phone.controlServer({ responses: [] });
  await press(phone, 'Retry');
  await waitForText(phone, 'Green Up!');
  assert.equal(await phone.page.getByText('Oh...Connection is lost').count(), 0);
});

test('when a friend registers with a member’s referral code, both see the reward', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.open('ReferralPage');
  await press(phone, 'Share');
  await waitUntil(() => phone.reported('shared').length > 0, 'the referral code is shared');
  const code = /referCode=(\w+)/.exec(phone.reported('shared')[0].message)![1];
  await press(phone, 'OK');

  const registration = { firstName: 'Siu Ming', lastName: 'Ho', phone: '61234567', email: '', referralCode: code };
  const body = JSON.stringify({ redirectUri: 'leafora://home/', state: '1', registration });
  await fetch(`${phone.address}/auth/sign-in`, { method: 'POST', body });

  await goBack(phone);
  await phone.open('ReferralPage');
  await waitForText(phone, '200');
  await waitForText(phone, '1');

  await phone.controlPhone('link', 'leafora://profile');
  await press(phone, 'My Account');
  await press(phone, 'Logout');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click();
  await press(phone, 'Get started - Sign up or Login');
  await (await signInPage(page)).getByText('Siu Ming Ho').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await waitForText(phone, '200');
});
