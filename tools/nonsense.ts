import { createHash } from 'node:crypto';
import { availableParallelism } from 'node:os';
import type { Page, Route } from 'playwright-core';
import { closeBrowser, openPhone, type Phone } from '../e2e/phone.ts';
import { drawPictures, exportApp } from './build.ts';
import { screens } from './openings.ts';

// Opens every screen while the server answers nonsense, and lists what no member should meet: an error, "null" among the
// words, loading that never ends, a page without a way on. `node tools/run.mjs nonsense` takes about a quarter of an hour;
// `node tools/run.mjs nonsense 'fields 3.*Mission'` opens only the screens, and as the server answers, that match.

type Answer = (route: Route) => Promise<void>;

const rounds = 8;
/** Each value of each true answer is null in one of the rounds; its place decides in which, so that a run can be repeated. */
const withHoles = (value: unknown, round: number, place: string): unknown => {
  if (createHash('sha1').update(place).digest().readUInt32LE() % rounds === round) return null;
  if (typeof value !== 'object' || !value) return value;
  const inner = (name: string | number, part: unknown) => withHoles(part, round, `${place}/${name}`);
  if (Array.isArray(value)) return value.map((part, index) => inner(index, part));
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, inner(name, part)]));
};

const answers: Record<string, Answer> = {
  /** Nothing may be found here: it is the screens' or this program's own fault. */
  truth: (route) => route.continue(),
  null: (route) => route.fulfill({ json: null }),
  '[null]': (route) => route.fulfill({ json: [null] }),
  '{}': (route) => route.fulfill({ json: {} }),
  'empty body': (route) => route.fulfill({ body: '' }),
  'page of HTML': (route) => route.fulfill({ contentType: 'text/html', body: '<h1>Free Wi-Fi: please log in</h1>' }),
  'cut line': (route) => route.abort(),
};
for (let round = 0; round < rounds; round++) {
  answers[`fields ${round}`] = async (route) => {
    if (route.request().resourceType() === 'image') return route.continue();
    const response = await route.fetch();
    if (!response.headers()['content-type']?.includes('json')) return route.fulfill({ response });
    const { pathname } = new URL(route.request().url());
    return route.fulfill({ response, json: withHoles(await response.json(), round, pathname) });
  };
}

/** What a member sees and can touch once the page has nothing to do; the pages beneath are hidden from a screen reader. */
const look = ({ page }: Phone) =>
  page.evaluate(async () => {
    // By the page's own clock: on a busy machine it may not even have begun.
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
      hasWayOn: all('button, a, input, [role=button], [role=tab], [tabindex="0"]').length > 0,
    };
  });

/** The message, and the functions that it came through: their places in the bundle say nothing. */
const inShort = (error: string) => {
  const { message, stack = '' } = error.startsWith('{') ? JSON.parse(error) : { message: error };
  const callers = [...stack.matchAll(/at (?:async )?([\w.$ ]+) \(?http/g)].map(([, name]) => name);
  return `${message} ${callers.slice(0, 4).join(' < ')}`;
};

/** Each finding, with the answers that led to it. */
const findings = new Map<string, string[]>();

/** Opens the screens one after the other, from the home tab, while the server answers in one way. */
const walk = async (kind: string, member: string | undefined, wanted: typeof screens) => {
  const underWay = new Set<unknown>();
  let isHonest = false;
  const prepare = async (page: Page) => {
    await page.route(/\/(api|auth|maintenance|media|site)\//, (route) =>
      // The page may have gone meanwhile.
      (isHonest ? route.continue() : answers[kind](route)).catch(() => undefined),
    );
    page.on('request', (request) => underWay.add(request));
    page.on('requestfinished', (request) => underWay.delete(request));
    page.on('requestfailed', (request) => underWay.delete(request));
  };
  const ends: (() => unknown)[] = [];
  const phone = await openPhone({ after: (end) => ends.push(end as () => unknown) }, { member, prepare });

  /** Waits until nothing is on its way any more, and gives what there is then. */
  const settled = async () => {
    const end = Date.now() + 12_000;
    let seen = await look(phone);
    // Twice, for what has come may ask for more.
    for (let quiet = 0; quiet < 2 && Date.now() < end; quiet = seen.isLoading || underWay.size ? 0 : quiet + 1) {
      seen = await look(phone);
    }
    return seen;
  };
  const alert = phone.page.getByRole('alertdialog').last().getByRole('button').first();
  const retry = phone.page.getByRole('button', { name: 'Retry', exact: true });
  /** Presses "Retry" while the server answers truly, and tells whether that helps. */
  const comesBack = async () => {
    isHonest = true;
    // By a key: a bar may lie over what has been scrolled into view.
    await retry.last().press('Enter');
    await settled();
    const hasHelped = !(await retry.count());
    isHonest = false;
    // What has come now would hide what the next screens make of nonsense.
    await phone.page.reload({ waitUntil: 'commit' });
    return hasHelped;
  };
  const known = new Set<string>();
  const isNew = (what: string) => !known.has(what) && known.add(what);

  for (const { name, open } of wanted) {
    await phone.ready();
    await open(phone);
    const { words, isLoading, hasWayOn } = await settled();
    while (await alert.count()) await alert.click();
    const isStuck = (await retry.count()) > 0 && !(await comesBack());
    const found = [
      ...(isLoading ? ['loads without end'] : []),
      ...(hasWayOn ? [] : ['has no way on']),
      ...(isStuck ? ['tries again in vain'] : []),
      // The pages beneath keep their words, and some errors come back: each is told once.
      ...words.filter((line) => /null|undefined|NaN|\[object/.test(line) && isNew(line)).map((line) => `"${line}"`),
      ...phone.errors.splice(0).map(inShort).filter(isNew),
    ];
    for (const what of found) {
      const finding = `${name}: ${what}`;
      findings.set(finding, [...(findings.get(finding) ?? []), member ? kind : `${kind} (guest)`]);
    }
    await phone.ready();
    await phone.tell('route', { name: 'MainNavigator', params: { screen: 'TramexHomeContainer' } });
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

const asked = new RegExp(process.argv[2] ?? '');
const walks = Object.keys(answers).flatMap((kind) =>
  ['sso-heavy', undefined].map((member) => async () => {
    const who = `${kind}, ${member ? 'member' : 'guest'}`;
    const wanted = screens.filter(
      // No way leads a guest to the inbox, the history of points or a coupon's picture.
      ({ name }) => asked.test(`${who}: ${name}`) && (member || !/^(MessageList|MyLFPoints|CouponImage)/.test(name)),
    );
    if (!wanted.length) return;
    await walk(kind, member, wanted);
    console.log(`${who}: ${wanted.length} screens opened`);
  }),
);
const worker = async () => {
  for (let next = walks.shift(); next; next = walks.shift()) await next();
};
await Promise.all(Array.from({ length: availableParallelism() }, worker));
await closeBrowser();

for (const [finding, kinds] of [...findings].sort()) console.log(`${finding}\n    ${kinds.join(', ')}`);
process.exit(findings.size ? 1 : 0);
