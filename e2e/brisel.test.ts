import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { daysFromNow } from '../server/answers.ts';
import { closeBrowser, openPhone } from './phone.ts';

after(closeBrowser);

test('a bound member follows the sponsor campaign and collects a milestone; others are asked to bind', async (t) => {
  for (const [member, outcome] of [
    ['sso-heavy', /completed the mission with other users/],
    ['sso-plain', 'Bind your KOLV+ account to collect rewards!'],
  ] as const) {
    const { page, ready, tell } = await openPhone(t, { member });
    await ready();
    await tell('link', 'https://app.leafora.example/brisel-campaign?section=relay_challenge');
    await page.getByText('1 Million Bottles Recycling Challenge').waitFor();
    // The home tab beneath has rewards to collect too.
    await page.getByRole('button', { name: 'Collect', exact: true }).filter({ visible: true }).last().click();
    await page.getByText(outcome).waitFor();
  }
});

test('after its end the campaign can be looked at, and nothing done with it', async (t) => {
  const keys = { BRISEL_PHASE_WRAP_END: daysFromNow(-1), BRISEL_PHASE_WRAP_START: daysFromNow(-2) };
  const { page, ready, open } = await openPhone(t, {
    member: 'sso-heavy',
    keys: { ...keys, BRISEL_PHASE_TWO: daysFromNow(-3) },
  });
  await ready();
  await open('BriselCampaignDetail');
  await page.getByText('The campaign has concluded').waitFor();
  assert.equal(await page.getByText('Green Actions').count(), 0);
});
