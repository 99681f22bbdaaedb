import { after, test } from 'node:test';
import { closeBrowser, openPhone } from './phone.ts';

after(closeBrowser);

test('from a guide whose pictures are dead to the steps of a material in two taps', async (t) => {
  const { page, tell, ready } = await openPhone(t, {
    member: 'sso-plain',
    prepare: (empty) => empty.route('**/media/guide-*', (route) => route.abort()),
  });
  await ready();
  await tell('link', 'leafora://guide?type=barcode');
  // The guide's own texts come although its pictures never do.
  await page.getByText('Scan each product').waitFor();
  await page.getByText('Partners for Barcode-scanning').waitFor();
  await page.getByText('Recycling Tips').last().click();
  await page.getByText('Water bottles').waitFor();
});
