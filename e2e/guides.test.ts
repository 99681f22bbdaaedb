import { after, test } from 'node:test';
import { closeBrowser, openPhone, press, sees } from './phone.ts';

after(closeBrowser);

test('from a guide whose pictures are dead to the steps of a material in two taps', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-plain',
    prepare: (empty) => empty.route('**/media/guide-*', (route) => route.abort()),
  });
  await phone.ready();
  await phone.tell('link', 'leafora://guide?type=barcode');
  // The guide's own texts come although its pictures never do.
  await sees(phone, 'Scan each product');
  await sees(phone, /Partners for Barcode-scanning$/);
  await press(phone, 'Recycling Tips');
  await sees(phone, 'Water bottles');
});

test('a guide that was lost with its partners brings both when it is asked for again', async (t) => {
  const answers = ['barcode_partner', 'green-dining-guide'].map((to) => ({ to, status: 500, times: 1 }));
  const phone = await openPhone(t, { member: 'sso-plain', server: { answers } });
  await phone.open('GuidePreviewImage', { type: 'barcode', swiperIndex: 1 });
  await press(phone, 'Retry');
  await sees(phone, 'Scan each product');
  await sees(phone, 'Carton Mill');
});

test('the quick guide fits a small phone, and leads on to the whole one', async (t) => {
  const phone = await openPhone(t, { member: 'sso-plain' });
  await phone.open('Scanner');
  await phone.page.getByRole('button', { name: /^New to submitting/ }).click();
  await phone.page.getByRole('button', { name: /^Submit via\s+Taking Photo/ }).click();
  await press(phone, 'Next');
  await press(phone, 'Next');
  await press(phone, 'Learn more');
  await sees(phone, 'Recycling Guide');
});
