import { createHash } from 'node:crypto';
import { availableParallelism } from 'node:os';
import type { Page, Route } from 'playwright-core';
import { closeBrowser, openPhone, type Phone } from '../e2e/phone.ts';
import { drawPictures, exportApp } from './build.ts';
import { screens } from './screens.ts';

// Opens every screen while the mock server sends invalid responses, and lists what no member should see: an error,
// "null" in a text, endless loading, a page with nothing to press. `node tools/run.mjs invalidResponses` takes about 15
// minutes. `node tools/run.mjs invalidResponses 'fields 3.*Mission'` opens only the matching screens, with the matching
// responses.

type FakeResponse = (route: Route) => Promise<void>;

const rounds = 8;
/**
 * Replaces some values of a correct response with null. Each value is null in one of the rounds. A hash of its path
 * chooses the round, so that every run gives the same result.
 */
const withNulls = (value: unknown, round: number, path: string): unknown => {
  if (createHash('sha1').update(path).digest().readUInt32LE() % rounds === round) return null;
  if (typeof value !== 'object' || !value) return value;
  const inner = (name: string | number, part: unknown) => withNulls(part, round, `${path}/${name}`);
  if (Array.isArray(value)) return value.map((part, index) => inner(index, part));
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, inner(name, part)]));
};

const invalidResponses: Record<string, FakeResponse> = {
  /** Correct responses. A finding here is a bug in a screen or in this tool. */
  unchanged: (route) => route.continue(),
  null: (route) => route.fulfill({ json: null }),
  '[null]': (route) => route.fulfill({ json: [null] }),
  '{}': (route) => route.fulfill({ json: {} }),
  'empty body': (route) => route.fulfill({ body: '' }),
  'page of HTML': (route) => route.fulfill({ contentType: 'text/html', body: '<h1>Free Wi-Fi: please log in</h1>' }),
  'lost connection': (route) => route.abort(),
};
for (let round = 0; round < rounds; round++) {
  invalidResponses[`fields ${round}`] = async (route) => {
    if (route.request().resourceType() === 'image') return route.continue();
    const response = await route.fetch();
    if (!response.headers()['content-type']?.includes('json')) return route.fulfill({ response });
    const { pathname } = new URL(route.request().url());
    return route.fulfill({ response, json: withNulls(await response.json(), round, pathname) });
  };
}

/**
 * Waits until the page is idle, and returns what a member can read and press. Buttons on the pages beneath are left
 * out, because those pages are `aria-hidden`.
 */
const readPage = ({ page }: Phone) =>
  page.evaluate(async () => {
    // Waits by the page's own clock, because on a busy machine the page may not even have started.
    await new Promise((resolve) => setTimeout(resolve, 250));
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 }));
    const all = (selector: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)].filter((element) => {
        const { top, bottom } = element.getBoundingClientRect();
        const isInView =
          bottom > 0 && top < window.innerHeight && element.checkVisibility({ visibilityProperty: true });
        return isInView && !element.closest('[aria-hidden=true]');
      });
    const fields = all('input, textarea').map((field) => (field as HTMLInputElement).value);
    const names = all('[aria-label]').map((element) => element.ariaLabel);
    return {
      words: [document.body.innerText, ...fields, ...names].join('\n').split('\n'),
      isLoading: all('[role=progressbar]:not([aria-valuenow]) svg').length > 0,
      hasControls: all('button, a, input, [role=button], [role=tab], [tabindex="0"]').length > 0,
    };
  });

/**
 * The error message and the names of the functions that have led to it. Their positions in the bundle are left out,
 * because they mean nothing.
 */
const summarise = (error: string) => {
  const { message, stack = '' } = error.startsWith('{') ? JSON.parse(error) : { message: error };
  const callers = [...stack.matchAll(/at (?:async )?([\w.$ ]+) \(?http/g)].map(([, name]) => name);
  return `${message} ${callers.slice(0, 4).join(' < ')}`;
};

/** Each finding, with the kinds of response that have caused it. */
const findings = new Map<string, string[]>();

/** Opens the screens one after the other from the home tab, with one kind of response. */
const openScreens = async (kind: string, member: string | undefined, selected: typeof screens) => {
  const inFlight = new Set<unknown>();
  let isUnchanged = false;
  const prepare = async (page: Page) => {
    await page.route(/\/(api|auth|maintenance|media|site)\//, (route) =>
      // The page may have closed in the meantime.
      (isUnchanged ? route.continue() : invalidResponses[kind](route)).catch(() => undefined),
    );
    page.on('request', (request) => inFlight.add(request));
    page.on('requestfinished', (request) => inFlight.delete(request));
    page.on('requestfailed', (request) => inFlight.delete(request));
  };
  const ends: (() => unknown)[] = [];
  const phone = await openPhone({ after: (end) => ends.push(end as () => unknown) }, { member, prepare });

  /** Waits until no request is in flight and nothing is loading, and returns what the page then shows. */
  const settled = async () => {
    const end = Date.now() + 12_000;
    let seen = await readPage(phone);
    // The page must be idle twice in a row, because a response may cause another request.
    for (let idle = 0; idle < 2 && Date.now() < end; idle = seen.isLoading || inFlight.size ? 0 : idle + 1) {
      seen = await readPage(phone);
    }
    return seen;
  };
  const alert = phone.page.getByRole('alertdialog').last().getByRole('button').first();
  const retry = phone.page.getByRole('button', { name: 'Retry', exact: true });
  /** Presses "Retry" with correct responses, and returns whether that helps. */
  const retryHelps = async () => {
    isUnchanged = true;
    // Uses the keyboard, because a bar may cover the button.
    await retry.last().press('Enter');
    await settled();
    const hasHelped = !(await retry.count());
    isUnchanged = false;
    // Removes the correct data that has just loaded. It would hide how the next screens handle invalid responses.
    await phone.page.reload({ waitUntil: 'commit' });
    return hasHelped;
  };
  const reported = new Set<string>();
  const isNew = (what: string) => !reported.has(what) && reported.add(what);

  for (const { name, open } of selected) {
    await phone.ready();
    await open(phone);
    const { words, isLoading, hasControls } = await settled();
    while (await alert.count()) await alert.click();
    const isStuck = (await retry.count()) > 0 && !(await retryHelps());
    const problems = [
      ...(isLoading ? ['never stops loading'] : []),
      ...(hasControls ? [] : ['has nothing to press']),
      ...(isStuck ? ['"Retry" does not help'] : []),
      // The texts of the pages beneath stay, and some errors repeat. Each is reported only once.
      ...words.filter((line) => /null|undefined|NaN|\[object/.test(line) && isNew(line)).map((line) => `"${line}"`),
      ...phone.errors.splice(0).map(summarise).filter(isNew),
    ];
    for (const problem of problems) {
      const finding = `${name}: ${problem}`;
      findings.set(finding, [...(findings.get(finding) ?? []), member ? kind : `${kind} (guest)`]);
    }
    await phone.ready();
    await phone.controlPhone('route', { name: 'MainNavigator', params: { screen: 'TramexHomeContainer' } });
  }
  for (const end of ends) await end();
};

if (!process.env.BUILD) {
  console.log('Building …');
  for (const build of [drawPictures, () => exportApp('web')]) {
    const { ok, output } = await build();
    if (!ok) throw new Error(output);
  }
}

const pattern = new RegExp(process.argv[2] ?? '');
const runs = Object.keys(invalidResponses).flatMap((kind) =>
  ['sso-heavy', undefined].map((member) => async () => {
    const label = `${kind}, ${member ? 'member' : 'guest'}`;
    const matching = screens.filter(
      // A guest cannot reach the inbox, the points history or a coupon's picture.
      ({ name }) =>
        pattern.test(`${label}: ${name}`) && (member || !/^(MessageList|MyLFPoints|CouponImage)/.test(name)),
    );
    if (!matching.length) return;
    await openScreens(kind, member, matching);
    console.log(`${label}: ${matching.length} screens opened`);
  }),
);
const worker = async () => {
  for (let next = runs.shift(); next; next = runs.shift()) await next();
};
await Promise.all(Array.from({ length: availableParallelism() }, worker));
await closeBrowser();

for (const [finding, kinds] of [...findings].sort()) console.log(`${finding}\n    ${kinds.join(', ')}`);
process.exit(findings.size ? 1 : 0);
