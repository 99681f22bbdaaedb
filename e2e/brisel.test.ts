import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { daysFromNow } from '../server/helpers.ts';
import { closeBrowser, openPhone, press, waitForText, waitUntil } from './phone.ts';

after(closeBrowser);

const firstPhase = {
  BRISEL_PHASE_ONE: daysFromNow(-30),
  BRISEL_PHASE_TWO: daysFromNow(30),
  BRISEL_PHASE_WRAP_START: daysFromNow(60),
  BRISEL_PHASE_WRAP_END: daysFromNow(90),
  BRISEL_PHASE_END: daysFromNow(120),
};

test('members with a linked sponsor account collect a milestone, others are asked to link theirs', async (t) => {
  for (const [member, outcome] of [
    ['sso-heavy', /completed the mission with other users/],
    ['sso-plain', 'Bind your KOLV+ account to collect rewards!'],
  ] as const) {
    const phone = await openPhone(t, { member, keys: firstPhase });
    await phone.ready();
    await phone.controlPhone('link', 'https://app.leafora.example/brisel-campaign?section=relay_challenge');
    // Waits for the campaign's page, because the home tab beneath has "Collect" buttons too.
    await waitForText(phone, 'Milestone 5');
    await press(phone, 'Collect');
    await waitForText(phone, outcome);
    // The picture above the milestones stays visible when their numbers are updated.
    const picture = phone.page.locator('img[src^="blob:"]').last();
    await waitUntil(
      () => picture.evaluate((image) => getComputedStyle(image).opacity === '1'),
      'the picture is visible',
    );
  }
});

test('two milestones that are collected at the same time both show their rewards', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', keys: firstPhase });
  await phone.ready();
  await phone.controlPhone('link', 'https://app.leafora.example/brisel-campaign?section=relay_challenge');
  await waitForText(phone, 'Milestone 5');
  // The response to the first press arrives last.
  await phone.controlServer({ responses: [{ to: 'mission_collect', delayMs: 1500, times: 1 }] });
  const buttons = phone.page.getByRole('button', { name: 'Collect', exact: true });
  await buttons.nth(-1).click();
  await buttons.nth(-2).click();
  await waitForText(phone, '+60');
  await press(phone, 'Got it!');
  await waitForText(phone, '+40');
});

test('the sponsor campaign can still be viewed after its end, but offers no actions', async (t) => {
  const [two, start, end] = [-3, -2, -1].map(daysFromNow);
  const keys = { BRISEL_PHASE_TWO: two, BRISEL_PHASE_WRAP_START: start, BRISEL_PHASE_WRAP_END: end };
  const phone = await openPhone(t, { member: 'sso-heavy', keys: { ...firstPhase, ...keys } });
  await phone.open('BriselCampaignDetail');
  await waitForText(phone, /The campaign has concluded/);
  assert.equal(await phone.page.getByText('Green Actions').count(), 0);
});
