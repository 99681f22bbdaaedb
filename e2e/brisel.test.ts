import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { daysFromNow } from '../server/answers.ts';
import { closeBrowser, openPhone, press, sees } from './phone.ts';

after(closeBrowser);

test('a bound member follows the sponsor campaign and collects a milestone; others are asked to bind', async (t) => {
  for (const [member, outcome] of [
    ['sso-heavy', /completed the mission with other users/],
    ['sso-plain', 'Bind your KOLV+ account to collect rewards!'],
  ] as const) {
    const phone = await openPhone(t, { member });
    await phone.ready();
    await phone.tell('link', 'https://app.leafora.example/brisel-campaign?section=relay_challenge');
    // The home tab beneath has rewards to collect too.
    await sees(phone, 'Milestone 5');
    await press(phone, 'Collect');
    await sees(phone, outcome);
  }
});

test('after its end the campaign can be looked at, and nothing done with it', async (t) => {
  const keys = { BRISEL_PHASE_WRAP_END: daysFromNow(-1), BRISEL_PHASE_WRAP_START: daysFromNow(-2) };
  const phone = await openPhone(t, { member: 'sso-heavy', keys: { ...keys, BRISEL_PHASE_TWO: daysFromNow(-3) } });
  await phone.open('BriselCampaignDetail');
  await sees(phone, /The campaign has concluded/);
  assert.equal(await phone.page.getByText('Green Actions').count(), 0);
});
