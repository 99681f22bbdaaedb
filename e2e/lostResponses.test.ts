import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import {
  closeBrowser,
  loseResponse,
  openPhone,
  type Phone,
  press,
  signInPage,
  waitForText,
  waitUntil,
} from './phone.ts';

// With a poor connection, the server may process a request although its response is lost. A change that earns points,
// spends them or joins something must then happen only once, and the member must see its result. Changes at the end of
// a longer flow are tested in the file of their feature.

after(closeBrowser);

const codeOf = (path: string) => `https://app.leafora.example/campaign/${path}`;

/** Some members press again before the response has arrived. */
const pressTwice = ({ page }: Phone, name: string) => page.getByRole('button', { name, exact: true }).last().dblclick();

type Change = [what: string, request: string, make: (phone: Phone) => Promise<unknown>, result: string];
const position = { latitude: 22.2819, longitude: 114.1581 };
const participations: Change[] = [
  [
    'scanning a campaign’s code',
    'campaign_participation_records',
    ({ controlPhone }) => controlPhone('link', codeOf('702?detail.code=CUP-2')),
    '+10',
  ],
  [
    'checking in',
    'campaign_participation_records',
    async ({ page, controlPhone }) => {
      await controlPhone('link', 'leafora://campaignDetail?id=701');
      await page.getByTestId('campaignAction').last().dblclick();
    },
    '+20',
  ],
  [
    'confirming a partner’s code',
    'participation_security_qrcode',
    async (phone) => {
      await phone.controlPhone('link', codeOf('605?detail.code=Z-2&zid.code=Z-2'));
      await pressTwice(phone, 'Confirm');
    },
    'My Green Journey',
  ],
];
const otherChanges: Change[] = [
  [
    'collecting a reward for rides',
    'collect-points-for-user',
    async (phone) => {
      await phone.open('TramexRides');
      await pressTwice(phone, 'Collect rewards');
    },
    '+150',
  ],
  [
    'joining a group mission',
    'join_mission',
    async (phone) => {
      await phone.open('MissionList');
      await press(phone, 'Green lunch for the whole city');
      await pressTwice(phone, 'Join');
    },
    'Mission progress',
  ],
];

const count = async ({ log }: Phone, request: string) =>
  (await log()).filter((sent) => sent.request.includes(request)).length;

test('a change whose response is lost is made once, and its result is shown', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { position } });
  for (const [what, request, make, result] of [...participations, ...otherChanges]) {
    await t.test(`${what} sends one request and shows the result`, async () => {
      const countBefore = await count(phone, request);
      await phone.open('MainNavigator');
      await loseResponse(phone, request);
      await make(phone);
      await waitForText(phone, result);
      assert.equal(await count(phone, request), countBefore + 1);
    });
  }
});

test('a result that arrives after a sign-out is shown at the member’s next attempt, and not before', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { position } });
  const { page } = phone;
  let deliverResponses = () => {};
  const delivery = new Promise<void>((resolve) => (deliverResponses = resolve));
  await phone.ready();
  await page.route(/participation/, async (route) => {
    const response = await route.fetch();
    await delivery;
    await route.fulfill({ response });
  });
  const sent = () => count(phone, 'participation');
  for (const [index, [, , make]] of participations.entries()) {
    await phone.open('MainNavigator');
    await make(phone);
    await waitUntil(async () => (await sent()) > index, 'the request is sent');
  }
  await phone.controlPhone('link', 'leafora://profile');
  await press(phone, 'My Account');
  await press(phone, 'Logout');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click();
  const signIn = page.getByRole('button', { name: 'Get started - Sign up or Login' });
  await signIn.waitFor();
  deliverResponses();
  // A popup that shows now would cover this button.
  await signIn.click();
  await (await signInPage(page)).getByText('Ada Wong').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  for (const [, , make, result] of participations) {
    await phone.open('MainNavigator');
    await make(phone);
    await waitForText(phone, result);
  }
  assert.equal(await sent(), participations.length);
});

test('a code whose request has failed is sent again, even after another code of the same campaign', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const request = 'campaign_participation_records';
  const scan = (code: string) => phone.controlPhone('link', codeOf(`702?detail.code=${code}`));
  await phone.ready();
  await phone.controlServer({ responses: [{ to: request, status: 503, times: 1 }] });
  await scan('CUP-3');
  await waitForText(phone, /^Oops! Something went wrong/);
  for (const code of ['CUP-4', 'CUP-3']) {
    await scan(code);
    await waitForText(phone, '+10');
    await press(phone, 'Collect');
    await phone.page.getByText('+10', { exact: true }).waitFor({ state: 'hidden' });
  }
  const sent = (await phone.log()).filter((entry) => entry.request.includes(request));
  assert.deepEqual(
    sent.map(({ body, status }) => [JSON.parse(body).qr_code, status]),
    [
      ['CUP-3', 503],
      ['CUP-4', 200],
      ['CUP-3', 200],
    ],
  );
});

test('a reward that arrives late shows above the page that is open by then, and leaves it open', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { position } });
  for (const [what, request, make] of participations) {
    await t.test(`${what} shows its reward above the open page`, async () => {
      const countBefore = await count(phone, request);
      await phone.open('MainNavigator');
      await phone.controlServer({ responses: [{ to: request, delayMs: 1500, times: 1 }] });
      await make(phone);
      await waitUntil(async () => (await count(phone, request)) > countBefore, 'the request is sent');
      await phone.controlPhone('link', 'leafora://campaignDetail?id=803');
      await press(phone, 'Collect');
      await press(phone, 'Get for free');
    });
  }
});
