import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, goBack, loseResponse, openPhone, type Phone, press, waitForText, waitUntil } from './phone.ts';

// Inbox messages, and communities with their news.

after(closeBrowser);

const unread = ({ page }: Phone) => page.getByTestId('unread').count();

test('a message that is opened from a notification is marked as read in the inbox', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MessageListContainer');
  await waitForText(phone, 'Your coupon is waiting');
  const unreadBefore = await unread(phone);
  const data = { title: 'Your coupon', content: '', url: 'leafora://inboxMessage?id=55', inbox_message_id: '55' };
  await phone.controlPhone('push', { data, how: 'background' });
  await phone.page.getByRole('button', { name: 'See more' }).waitFor();
  await goBack(phone);
  await waitUntil(async () => (await unread(phone)) === unreadBefore - 1, 'the inbox has one unread message less');
  assert.ok((await phone.log()).some(({ request }) => request === 'PATCH /api/customers/sso-heavy/inbox_messages/55'));
});

test('selected messages disappear only when the server has deleted them', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  await phone.open('MessageListContainer');
  await waitForText(phone, 'Any questions?');
  const remove = async () => {
    await press(phone, 'Edit');
    await page.getByRole('checkbox', { name: 'Any questions?' }).click();
    await press(phone, 'Delete');
    await waitForText(phone, 'Delete selected message?');
    await press(phone, 'Delete');
    await page.getByRole('button', { name: 'Edit', exact: true }).waitFor();
  };
  await phone.controlServer({ responses: [{ to: 'inbox_messages_deletion', status: 500 }] });
  await remove();
  await waitForText(phone, 'Any questions?');
  await phone.controlServer({ responses: [] });
  await remove();
  await page.getByText('Any questions?').waitFor({ state: 'detached' });
});

test('a student joins a university’s community, reads its news and is told how to leave it', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page } = phone;
  await phone.ready();
  await page.getByRole('tab').last().click();
  await press(phone, 'My Community');
  const code = page.getByRole('textbox');
  await code.fill('NOTHING1');
  await press(phone, 'Join now');
  await waitForText(phone, 'The code you entered is invalid, please try again.');
  await code.fill('SHINGMUN');
  await press(phone, 'Join now');

  const accept = page.getByRole('button', { name: 'Read and accept' });
  await accept.waitFor();
  await waitUntil(() => accept.isDisabled(), 'the terms cannot be accepted yet');
  await page
    .getByText(/^Members of the community/)
    .last()
    .scrollIntoViewIfNeeded();
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, 5000);
  await accept.click();
  await press(phone, 'Join now');
  await press(phone, 'Please select');
  // The last entry of the list, which must not lie under the system's navigation bar.
  await press(phone, 'Not applicable');
  await loseResponse(phone, 'join_community');
  await press(phone, 'Confirm');
  await waitForText(phone, 'Welcome to Shing Mun University!');
  await press(phone, 'Collect');

  await page.getByText('Shing Mun University', { exact: true }).last().click();
  await waitForText(phone, '---');
  await waitForText(phone, '12k items');
  await press(phone, 'Remind all');
  await press(phone, 'Yes, remind them now');
  await waitForText(phone, "You've sent the reminder message to the Community");
  await press(phone, 'Leave this Community?');
  await press(phone, 'Go to Customer Support Centre');
  await waitUntil(() => phone.reported('opened').length > 0, 'the support page opens');

  const newsPages = async () => (await phone.log()).filter(({ request }) => request.includes('/news_feeds?')).length;
  await waitUntil(async () => {
    await page.mouse.wheel(0, 3000);
    return (await newsPages()) === 2;
  }, 'the app requests the second page of news');
  await page.getByText('Clean the shore with us').last().click();
  await waitForText(phone, 'We meet at nine and bring the gloves.');
  await press(phone, 'Share');
  await waitUntil(() => phone.reported('shared').length > 0, 'the news item is shared');
  assert.match(phone.reported('shared')[0].url!, /\/news_feeds\/\d+\?fromDeepLink=true&communityId=11$/);
});

test('pages that open without a connection say so, and load when the connection is back', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    settings: { online: false },
    prepare: (page) =>
      page.addInitScript(() => {
        const root = JSON.parse(localStorage.getItem('root') ?? '{}');
        if (window !== window.top || !root.users) return;
        root.users.userInfo.community = 11;
        localStorage.setItem('root', JSON.stringify(root));
      }),
  });
  await phone.open('LevelSummary');
  await waitForText(phone, 'Retry');
  await goBack(phone);
  await phone.page.getByRole('tab').last().click();
  await press(phone, 'My Community');
  await waitForText(phone, 'Retry');
  await phone.controlPhone('online', true);
  await waitForText(phone, '12k items');
  await phone.open('LevelSummary');
  await waitForText(phone, 'Level 1');
});

test('a link to the member’s own community opens it, and a link to another one opens the home tab', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', language: 'zh-hk', width: 390, height: 844 });
  const { page } = phone;
  const host = 'https://app.leafora.example';
  await phone.ready();
  await phone.controlPhone('link', `${host}/community/11`);
  await waitForText(phone, '12k 件');
  await goBack(phone);

  const communityRequests = async () =>
    (await phone.log()).filter(({ request }) => request.includes('/get_community')).length;
  for (const responses of [[], [{ to: '/get_community', status: 0 }]]) {
    await phone.controlServer({ responses });
    const before = await communityRequests();
    await phone.controlPhone('link', `${host}/community/21`);
    await waitUntil(async () => (await communityRequests()) > before, 'the app has requested the community');
    await page.getByRole('tab').first().waitFor();
  }
  // The news item must open without waiting for the community.
  await phone.controlServer({ responses: [{ to: '/get_community', delayMs: 60_000 }] });
  await phone.controlPhone('link', `${host}/news_feeds/299?communityId=11`);
  await waitForText(phone, '早上九時集合，手套由我們準備。');
  await goBack(phone);
  await waitForText(phone, '城門大學');
  await goBack(phone);

  await phone.controlServer({ responses: [{ to: '/get_community', body: { community: null } }] });
  await phone.controlPhone('link', 'leafora://community');
  await page.getByPlaceholder('請輸入8位數邀請碼').waitFor();
});
