import { after, test } from 'node:test';
import { closeBrowser, openPhone, press, waitForText } from './phone.ts';

after(closeBrowser);

test('a guide works without its pictures and leads to the recycling tips', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-plain',
    prepare: (empty) => empty.route('**/media/guide-*', (route) => route.abort()),
  });
  await phone.ready();
  await phone.controlPhone('link', 'leafora://guide?type=barcode');
  // The texts of the guide show although its pictures never load.
  await waitForText(phone, 'Scan each product');
  await waitForText(phone, /Partners for Barcode-scanning$/);
  await press(phone, 'Recycling Tips');
  await waitForText(phone, 'Water bottles');
});

test('a guide that failed to load shows its texts and partners after a retry', async (t) => {
  const responses = ['barcode_partner', 'green-dining-guide'].map((to) => ({ to, status: 500, times: 1 }));
  const phone = await openPhone(t, { member: 'sso-plain', server: { responses } });
  await phone.open('GuidePreviewImage', { type: 'barcode', swiperIndex: 1 });
  await press(phone, 'Retry');
  await waitForText(phone, 'Scan each product');
  await waitForText(phone, 'Carton Mill');
});

test('the quick guide fits a small screen and leads to the full guide', async (t) => {
  const phone = await openPhone(t, { member: 'sso-plain' });
  await phone.open('Scanner');
  await phone.page.getByRole('button', { name: /^New to submitting/ }).click();
  await phone.page.getByRole('button', { name: /^Submit via\s+Taking Photo/ }).click();
  await press(phone, 'Next');
  await press(phone, 'Next');
  await press(phone, 'Learn more');
  await waitForText(phone, 'Recycling Guide');
});
