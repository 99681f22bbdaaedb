import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, openPhone, waitUntil } from './phone.ts';

after(closeBrowser);

for (const isIos of [false, true]) {
  test(`documents on a web page open outside the app, on ${isIos ? 'an iPhone' : 'Android'}`, async (t) => {
    const { page, reported } = await openPhone(t, { path: '?kit', settings: { isIos } });
    await page.getByTestId('webPage').scrollIntoViewIfNeeded();
    const web = page.getByTestId('webPage').locator('iframe').contentFrame();
    const address = () => web.locator('html').evaluate(() => location.pathname);

    await web.getByText('Recycling guide').click();
    await waitUntil(() => reported('opened').length > 0, 'the guide opens outside the app');
    assert.match(reported('opened')[0], /recycling-guide\.pdf$/);
    assert.equal(await address(), '/site/faq');

    await web.getByText('Terms and Conditions').click();
    await web.getByText('Points have no cash value').waitFor();
    // The page itself redirects to a document. Android blocks that, and iOS opens the document outside the app.
    await web.locator('html').evaluate(() => void (location.href = '/site/privacy.pdf'));
    if (isIos) await waitUntil(() => reported('opened').length === 2, 'the document opens outside the app');
    else await page.waitForTimeout(300);
    assert.equal(await address(), '/site/terms-and-conditions');
    assert.equal(reported('opened').length, isIos ? 2 : 1);
  });
}
