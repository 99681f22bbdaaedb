import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, goBack, openPhone, press, waitForText, waitUntil } from './phone.ts';

// From the discover tab to a green place nearby, with and without the phone's position.

after(closeBrowser);

const words = {
  en: {
    tab: 'Discover',
    activity: 'Recycling',
    store: 'Green Community Central and Western',
    address: '50 Queen’s Road Central, Central and Western',
    hours: /^Open/,
    directions: 'Get directions',
    material: 'Beverage Plastic Bottles',
    tips: 'Recycling Tips',
  },
  'zh-hk': {
    tab: '探索',
    activity: '回收',
    store: '綠色社區中西區店',
    address: '中西區皇后大道中50號',
    hours: /每日/,
    directions: '路線指示',
    material: '飲品膠樽',
    tips: '回收小貼士',
  },
};

for (const language of ['en', 'zh-hk'] as const) {
  test(`in ${language}, a collection point shows its address, opening hours, directions and materials`, async (t) => {
    const { tab, activity, store, address, hours, directions, material, tips } = words[language];
    const phone = await openPhone(t, { member: 'sso-heavy', language });
    const fetched: string[] = [];
    phone.page.on('request', (request) => fetched.push(request.url()));
    const hasMap = () => fetched.some((url) => /map-style|maplibre/.test(url));
    await phone.ready();
    await phone.page.getByRole('tab', { name: tab }).click();
    await waitForText(phone, activity);
    assert.equal(hasMap(), false, 'the map is loaded before the member has opened it');

    await press(phone, activity);
    await press(phone, store);
    await waitForText(phone, address);
    await waitForText(phone, hours);
    assert.equal(hasMap(), true);
    await press(phone, directions);
    await waitUntil(() => phone.reported('opened').some((link) => link.startsWith('geo:22.28')), 'the directions open');
    await waitForText(phone, material);
    await press(phone, tips);
    await waitForText(phone, tips);
  });
}

test('the map selects a store by its pin, finds stores in another area and loads further pages', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  const searches = async () =>
    (await phone.log()).map(({ request }) => decodeURIComponent(request)).filter((line) => line.includes('/stores?'));
  const reconnect = async () => {
    await phone.controlPhone('online', false);
    await phone.controlPhone('online', true);
  };
  await phone.open('LocationFilterResult', { seeNearby: true });
  await waitForText(phone, 'Green Community Central and Western');
  await reconnect();
  // Screen readers find only the header of the list, not the one of the map below it.
  assert.equal(await page.getByRole('button', { name: 'Filter' }).count(), 1);
  await press(phone, 'Map');
  const isFree = () => page.evaluate(() => document.elementFromPoint(134, 282)?.tagName === 'CANVAS');
  await waitUntil(isFree, 'the list no longer covers the map');

  // The nearest store is north-west of the member, who is in the middle of the map. Clicks until the map has loaded the
  // pin.
  const addresses = page.getByText('50 Queen’s Road Central, Central and Western');
  const isCardOpen = async () => {
    if ((await addresses.count()) < 2) return false; // One is on the card and one in the list.
    return addresses
      .first()
      .click({ trial: true, timeout: 1000 })
      .then(
        () => true,
        () => false,
      );
  };
  await waitUntil(
    async () => {
      await page.mouse.click(134, 282);
      await page.waitForTimeout(700);
      return isCardOpen(); // On a busy machine, a second click may have closed the card again.
    },
    'the card of the store shows',
    20_000,
  );
  await addresses.first().click();
  await waitForText(phone, 'Get directions');
  await goBack(phone);
  await page.getByText('Get directions').waitFor({ state: 'detached' });
  await addresses.first().click({ trial: true });

  const searchHere = page.getByText('Search this area');
  await waitUntil(async () => {
    await page.mouse.move(180, 300);
    await page.mouse.down();
    await page.mouse.move(180, 100, { steps: 5 });
    await page.mouse.up();
    await page.waitForTimeout(500);
    return searchHere.isVisible();
  }, 'the button for searching this area shows');
  await searchHere.click();
  await waitUntil(
    async () => (await searches()).at(-1)!.includes('is_arround_map_center'),
    'the app searches around the centre of the map',
  );
  assert.equal(await searchHere.count(), 0);

  const nextPages = async () => (await searches()).filter((search) => !search.includes('page[number]=1'));
  assert.deepEqual(await nextPages(), [], 'no page is requested before the member scrolls to it');
  await phone.controlServer({ responses: [{ to: '/stores?', status: 500, times: 1 }] });
  await press(phone, 'Show list');
  const loadingIndicator = page.getByRole('progressbar').last();
  await waitUntil(async () => {
    if ((await nextPages()).length) return true;
    await loadingIndicator.evaluate((element) => element.scrollIntoView({ block: 'end' }));
    return false;
  }, 'the app requests the next page when the loading indicator is in view');
  // This request has failed, so the app repeats it by itself.
  await waitUntil(async () => {
    await reconnect();
    return (await nextPages()).length > 1;
  }, 'the app requests the page again when the connection is back');
});

test('a filter without results stays open, and a failed search keeps the stores that were found before', async (t) => {
  const server = { responses: [{ to: '/stores?', status: 500, times: 1 }] };
  const phone = await openPhone(t, { member: 'sso-heavy', server });
  await phone.open('LocationFilterResult');
  await waitForText(phone, 'Oh...Connection is lost');
  await press(phone, 'Filter');
  await press(phone, 'Search for Reverse Vending Machines');
  await press(phone, 'Food Waste');
  await press(phone, 'Apply');
  await waitForText(phone, 'No results found');
  await press(phone, 'Food Waste');
  await press(phone, 'Apply');
  await waitForText(phone, 'Bottle Return Wan Chai');
  assert.equal(await phone.page.getByText('Green Community Central and Western').count(), 0);

  await press(phone, 'Filter');
  await press(phone, 'Search for Reverse Vending Machines');
  await phone.controlPhone('online', false);
  await press(phone, 'Apply');
  await waitForText(phone, /No Internet Connection/);
  await goBack(phone);
  await waitForText(phone, 'Bottle Return Wan Chai');
});

test('the results of a new filter start with the nearest store', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page } = phone;
  const nearest = page.getByText('Green Community Central and Western');
  const isInView = async () => ((await nearest.boundingBox())?.y ?? 0) > 0;
  await phone.open('LocationFilterResult');
  await waitUntil(isInView, 'the list opens');
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 600);
  await waitUntil(async () => !(await isInView()), 'the list scrolls');
  await press(phone, 'Filter');
  await press(phone, 'Glass Bottles');
  await press(phone, 'Apply');
  await waitUntil(isInView, 'the nearest store shows', 10_000);
});

test('a link to the recycling points finds them while a list of other stores is open', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('MainNavigator', { screen: 'MapContainer' });
  await press(phone, 'Green Dining');
  await waitForText(phone, 'Cafe Leaf Central and Western');
  await phone.controlPhone('link', 'leafora://exploreRecycling');
  await waitForText(phone, 'Green Community Central and Western');
  const searches = (await phone.log()).filter(({ request }) => request.includes('/stores?'));
  assert.deepEqual(
    searches.map(({ request }) => /filter\[subcategory\]=(\d)/.exec(request)?.[1]),
    ['2', '1'],
  );
});

test('a partner, a store and the filter report a lost connection, and load when it is back', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const pages = [
    [() => phone.open('BrandDetail', { id: 2 }), 'Find Locations'],
    [() => phone.open('DiscoverStoreDetailV2', { store: { id: 501 } }), 'Get directions'],
    [() => phone.open('SelectedPage', { data: { text: 'Water filling' } }), 'Sha Tin'],
  ] as const;
  // A page that closes must not clear the data of the next one.
  await phone.open('BrandDetail', { id: 1 });
  await waitForText(phone, 'Find Locations');
  for (const [open, content] of pages) {
    await phone.controlPhone('online', false);
    await open();
    await waitForText(phone, 'Oh...Connection is lost');
    await phone.controlPhone('online', true);
    await waitForText(phone, content);
  }
});

test('the map filter shows no section before those above it have loaded', async (t) => {
  const server = { responses: [{ to: '/store_categories?', delayMs: 2000 }] };
  const { page, open } = await openPhone(t, { member: 'sso-heavy', server });
  await open('SelectedPage', { data: { text: 'Recycling' } });
  const choice = (name: string) => page.getByRole('checkbox', { name, exact: true });
  await choice('Tramex').waitFor();
  assert.ok(await choice('Aluminium Cans').isVisible());
});

test('stores show without a position, and load as soon as there is a position or a connection', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy', settings: { permissions: { location: 'denied' } } });
  await phone.open('LocationFilterResult');
  await press(phone, 'Never');
  await press(phone, 'Settings');
  await waitForText(phone, /Yau Tsim Mong/);
  await phone.controlPhone('appState', 'background');
  await phone.controlPhone('permissions', { location: 'granted' });
  await phone.controlPhone('appState', 'active');
  await waitForText(phone, 'Green Community Central and Western');

  await goBack(phone);
  await phone.controlPhone('online', false);
  await phone.open('LocationFilterResult');
  await waitForText(phone, 'Oh...Connection is lost');
  await phone.controlPhone('online', true);
  await waitForText(phone, 'Green Community Central and Western');
});

test('a member can suggest a correction for a partner’s store, which completes a mission', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  await phone.open('CampaignDetail', { campaignID: 702 });
  await press(phone, 'Find Locations');
  await press(phone, 'Cafe Leaf Central and Western');
  await press(phone, 'Suggest an update?');
  await press(phone, 'Continue');
  const form = phone.page.locator('iframe').contentFrame();
  await form.getByRole('textbox').fill('There is a second entrance.');
  await form.getByText('Submit').click();
  await waitForText(phone, 'Collect my rewards now');
});
