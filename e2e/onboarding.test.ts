import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, loseResponse, openPhone, type Phone, press, register, waitForText, waitUntil } from './phone.ts';

after(closeBrowser);

const saved = async (phone: Phone) =>
  (await phone.log())
    .filter(({ request }) => request.startsWith('PUT /api/customers/progressive_profiling/'))
    .map(({ body }) => JSON.parse(body));

test('a new member can get from the first run to the first reward', async (t) => {
  const phone = await openPhone(t, {
    isFirstRun: true,
    // Some browsers do not have this object, which reports that the sign-in page redirects to the app.
    prepare: (page) => page.addInitScript(() => Object.defineProperty(window, 'navigation', { value: undefined })),
  });
  await phone.ready();
  await press(phone, 'Sign up / Login');
  await register(phone.page);
  await waitForText(phone, 'Welcome aboard!');
  await press(phone, 'Earn VI Vovavu right away');
  await phone.page.getByTestId('highlightBackdrop').waitFor();
  await press(phone, 'Collect');
  await waitForText(phone, '+10');
});

test('the questionnaire continues where the member has left it, even if responses were lost', async (t) => {
  const phone = await openPhone(t, { member: 'sso-fresh' });
  const { page } = phone;
  const option = (name: string) => page.getByRole('checkbox', { name }).or(page.getByRole('radio', { name })).last();
  const next = page.getByRole('button', { name: 'Next' });
  const district = async (field: string, name: string) => {
    await page.getByRole('button', { name: field }).click();
    const wheel = page.getByRole('radiogroup', { name: field });
    await wheel.getByRole('radio', { name }).click();
    await press(phone, 'Done');
    await wheel.waitFor({ state: 'detached' });
  };
  const swipe = async (from: number, to: number) => {
    const nextButton = page.getByRole('button', { name: /^(Next|Submit)$/ });
    await waitUntil(() => nextButton.isEnabled(), 'the question is answered');
    await page.mouse.move(from, 450);
    await page.mouse.down();
    await page.mouse.move(to, 450, { steps: 8 });
    await page.mouse.up();
  };
  await phone.ready();
  await phone.controlPhone('link', 'leafora://profile');
  await press(phone, 'Complete my Profile');
  assert.ok(await next.isDisabled());
  await option('Recycling').click();
  await option('Green Dining').click();
  await next.click();
  await option('Learn about my Carbon Savings').click();
  await loseResponse(phone, 'progressive_profiling/');
  await swipe(330, 60);
  await option('Online advertisements').click();
  await press(phone, 'Close');
  await press(phone, 'No, I want to continue');
  await page.getByTestId('backdrop').click({ position: { x: 9, y: 33 } });
  // The request that the profile tab sends fails too, so the app does not learn that the second answer was saved.
  await phone.controlServer({ responses: [{ to: 'progressive_profiling/', status: 500, times: 1 }] });
  await press(phone, 'Yes, leave now');
  await next.waitFor({ state: 'detached' });

  await press(phone, 'Complete my Profile');
  await option('Others').click();
  assert.ok(await next.isDisabled(), 'the answer "Others" needs a text');
  await page.getByPlaceholder('Please specify').fill('A poster in the lift of my building, 3rd floor');
  await next.click();
  await district('Home district', 'Wan Chai');
  await district('Work district', 'Sha Tin');
  await phone.controlServer({ responses: [{ to: 'progressive_profiling/', status: 500, times: 1 }] });
  await press(phone, 'Submit');
  await page.getByText(/We can't seem to process your request/).waitFor();
  await page.getByRole('button', { name: 'Submit' }).waitFor();
  assert.deepEqual(
    (await saved(phone)).filter((answers) => Object.keys(answers).length && !answers.fromProfiling),
    [
      { green_actions: 'Recycling,Green Dining' },
      { interest_features: 'Learn about my Carbon Savings' },
      { where_hear_lf: 'OTHERS', others_specify: 'A poster in the lift of my building,' },
      { home_district: 2, work_district: 12, part1_popup: true, show_dot: false },
    ],
  );

  // The last answers were not saved. A link that starts the app opens their page before the app has loaded the others.
  await page.evaluate((initialUrl) => {
    localStorage.phone = JSON.stringify({ ...JSON.parse(localStorage.phone), initialUrl });
  }, 'https://app.leafora.example/progressive/1');
  await page.reload();
  await page.getByRole('button', { name: 'Submit' }).waitFor();
  await district('Home district', 'Eastern');
  await district('Work district', 'Sha Tin');
  await swipe(60, 330);
  await option('Online advertisements').click();
  await phone.controlServer({ responses: [{ to: 'progressive_profiling/', status: 500, times: 1 }] });
  await next.click();
  await press(phone, 'Submit');
  await press(phone, 'Close');
  await waitForText(phone, 'Home');
  const [failed, submitted] = (await saved(phone)).slice(-2);
  assert.deepEqual(submitted, { ...failed, home_district: 3, work_district: 12, part1_popup: true, show_dot: false });
  await page.reload();
  await waitForText(phone, /already completed the profile/);
});

test('a member with enough points is invited once, and led to the second part of the questionnaire', async (t) => {
  const neverInvited = {
    green_actions: 'Recycling',
    interest_features: 'Learn about my Carbon Savings',
    where_hear_lf: 'SOCIAL_MEDIA',
    home_district: 12,
    work_district: 11,
    part2_popup: false,
  };
  const responses = [{ to: 'progressive_profiling/', body: neverInvited, times: 1 }];
  const phone = await openPhone(t, { member: 'sso-heavy', language: 'zh-hk', server: { responses } });
  await press(phone, '好，立即前往！');
  await phone.page.getByRole('radio').or(phone.page.getByRole('checkbox')).filter({ hasText: '電子產品' }).click();
  await press(phone, '下一步');
  await waitUntil(
    async () => (await saved(phone)).some(({ reward_types }) => reward_types === 'Electronics'),
    'the answer is saved',
  );
  assert.equal((await saved(phone)).filter(({ part2_popup }) => part2_popup).length, 1);
});

test('the introduction counts as viewed only after its last picture', async (t) => {
  const server = { responses: [{ to: '/media/getting-started-1', status: 500 }] };
  const phone = await openPhone(t, { member: 'sso-fresh', server });
  await phone.ready();
  const isViewed = async () => (await phone.log()).some(({ request }) => request.endsWith('view_what_to_do_next'));
  const open = () => phone.controlPhone('link', 'leafora://gettingStarted');
  await open();
  await waitForText(phone, 'Retry');
  await phone.controlServer({ responses: [] });
  await press(phone, 'Retry');
  await phone.page.getByText('Retry').waitFor({ state: 'detached' });
  await press(phone, 'Next');
  await phone.page.getByTestId('headerLeftBack').last().click();
  await phone.page.getByRole('button', { name: 'Next' }).waitFor({ state: 'detached' });
  assert.ok(!(await isViewed()));
  await open();
  await press(phone, 'Next');
  await press(phone, 'Next');
  await press(phone, 'Done');
  await waitUntil(isViewed, 'the server knows that the introduction was viewed');
});
