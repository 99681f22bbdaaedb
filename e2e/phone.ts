import assert from 'node:assert/strict';
import { resolve } from 'node:path';
import type { TestContext } from 'node:test';
import type { Browser, FrameLocator, Locator, Page } from 'playwright-core';
import type { Args, RouteName, Routes } from '../app/core/navigation.ts';
import type { Controls, ReportMessage, Reports } from '../app/platform/bridge.ts';
import type { ControlMessage, ControlState } from '../server/control.ts';
import { startServer } from '../server/main.ts';
import { launchChromium } from './chromium.ts';

// A phone in a real browser, against a server of its own. What the app reports as an error fails the test.

type Options = {
  /** Signed in from the start, as at a later run. The uid of a seeded member. */
  member?: string;
  language?: 'en' | 'zh-hk';
  /** Nothing is on the phone yet: the first-run carousel is ahead. */
  isFirstRun?: boolean;
  /** The phone's switches, as the frame sets them. It has a real phone's edges, and no splash, unless they say so. */
  settings?: Partial<Controls>;
  /** Build keys. */
  keys?: Record<string, string>;
  server?: ControlMessage;
  width?: number;
  height?: number;
  /** The address inside the app, for `?kit`. */
  path?: string;
  /** For the browser, which starts with a file's first phone. */
  browserArgs?: string[];
  /** Is done to the empty page, before the app opens in it. */
  prepare?: (page: Page) => Promise<unknown>;
};

declare global {
  interface Window {
    takeReport: (message: ReportMessage) => void;
    isAppReady?: boolean;
  }
}

let browser: Promise<Browser> | undefined;

type Tokens = { access_token: string; refresh_token: string };

const post = (url: string, body: object | string) =>
  fetch(url, { method: 'POST', body: typeof body === 'string' ? body : JSON.stringify(body) }).then((reply) =>
    reply.json(),
  );

/** What an earlier run has left on the phone. */
export const storedRun = async (
  address: string,
  { member, language = 'en' }: Options,
): Promise<Record<string, string>> => {
  // A run in which the phone is registered shows neither advertisement nor invitation.
  const users = { appInstallationID: 901 };
  const root: Record<string, object> = { settings: { language, oldVersion: '1.0.0' }, users };
  const stored: Record<string, string> = {};
  if (member) {
    const redirectUri = 'leafora://home/';
    const signIn: { address: string } = await post(`${address}/auth/sign-in`, { redirectUri, state: '1', uid: member });
    const code = /code=([^&]*)/.exec(signIn.address)![1];
    const form = new URLSearchParams({ grant_type: 'authorization_code', code, redirect_uri: redirectUri });
    const tokens: Tokens = await post(`${address}/auth/oauth2/token`, form.toString());
    Object.assign(stored, {
      ACCESS_TOKEN: JSON.stringify(tokens.access_token),
      REFRESH_TOKEN: JSON.stringify(tokens.refresh_token),
      IS_LOGIN: 'true',
    });
    root.users = {
      ...users,
      isLogin: true,
      accessToken: tokens.access_token,
      refreshToken: tokens.refresh_token,
      userInfo: { uid: member },
    };
  }
  return { ...stored, root: JSON.stringify(root) };
};

export const openPhone = async (
  test: Pick<TestContext, 'after'> & { name?: string; passed?: boolean },
  options: Options = {},
) => {
  const { settings = {}, isFirstRun = false, width = 375, height = 667, path = '' } = options;
  browser ??= launchChromium(options.browserArgs);
  const context = await (await browser).newContext({ viewport: { width, height }, deviceScaleFactor: 2 });
  const { address, close } = await startServer({
    port: 0,
    build: process.env.BUILD,
    keys: { INITIAL_SCREEN: 'MainNavigator', ...options.keys },
  });
  const errors: string[] = [];
  const page: Page = await context.newPage();
  test.after(async () => {
    if (test.passed === false) {
      const picture = resolve(`node_modules/.cache/failed/${test.name?.replace(/\W+/g, '-')}.png`);
      await page.screenshot({ path: picture }).then(
        () => console.log(`What the phone showed: ${picture}`),
        () => undefined, // The page has gone.
      );
    }
    await context.close();
    await close();
    assert.deepEqual(errors, [], 'the app reported errors');
  });

  const control = (message: ControlMessage) => post(`${address}/control`, message);
  const log = async (): Promise<ControlState['requests']> =>
    ((await (await fetch(`${address}/control`)).json()) as ControlState).requests;
  if (options.server) await control(options.server);

  const reports: ReportMessage[] = [];
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));
  await page.exposeFunction('takeReport', (message: ReportMessage) => {
    reports.push(message);
    if (message.fromPhone === 'error') errors.push(JSON.stringify(message.value));
  });
  const stored: Record<string, string> = isFirstRun ? {} : await storedRun(address, options);
  stored.phone = JSON.stringify({ locale: 'en-HK', hasSplash: false, hasEdges: true, ...settings });
  await page.addInitScript((entries) => {
    if (window !== window.top) return;
    // Only before the first opening: a reload finds what the app has left.
    if (!localStorage.getItem('phone'))
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text);
    window.addEventListener('message', ({ data }) => {
      if (data?.fromPhone) window.takeReport(data);
      if (data?.fromPhone === 'routes') window.isAppReady = true;
    });
  }, stored);
  await options.prepare?.(page);
  await page.goto(`${address}/app/${path}`, { waitUntil: 'commit' });

  /** Turns one of the phone's switches, as the frame does. */
  const tell = <K extends keyof Controls>(name: K, value: Controls[K]): Promise<void> =>
    page.evaluate(([toPhone, value]) => window.postMessage({ toPhone, value }, window.location.origin), [
      name,
      value,
    ] as const);
  /** Waits until the app listens, and its splash has gone. */
  const ready = async (): Promise<void> => {
    await page.waitForFunction(() => window.isAppReady);
    await page.getByTestId('splash').waitFor({ state: 'detached' });
  };

  return {
    page,
    address,
    control,
    /** The requests that reached the server. */
    log,
    reports,
    errors,
    /** What the app has reported of one kind. */
    reported: <K extends keyof Reports>(name: K): Reports[K][] =>
      reports.filter(({ fromPhone }) => fromPhone === name).map(({ value }) => value as Reports[K]),
    tell,
    ready,
    /** Opens any screen, without the way that leads there. */
    open: async <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): Promise<void> => {
      await ready();
      await tell('route', { name, params: params as object });
    },
    shot: (name: string) => page.screenshot({ path: `/tmp/shots/${name}.png` }),
  };
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** The screens beneath keep their texts: what was drawn last counts. */
const front = (found: Locator): Locator => found.filter({ visible: true }).last();
export const sees = ({ page }: Pick<Phone, 'page'>, text: string | RegExp): Promise<void> =>
  front(page.getByText(text, { exact: true })).waitFor();
/** A click keeps to what it has found first, also when a new screen covers that: look again until it can be touched. */
const touch = async (found: Locator, name: string): Promise<void> => {
  const canBeTouched = () =>
    front(found)
      .click({ trial: true, timeout: 2000 })
      .then(
        () => true,
        () => false,
      );
  await until(canBeTouched, `${name} can be pressed`);
  await front(found).click();
};
/** By its text, or by the name that a screen reader says. */
export const press = ({ page }: Pick<Phone, 'page'>, name: string): Promise<void> =>
  touch(page.getByRole('button', { name, exact: true }).or(page.getByText(name, { exact: true })), name);
/** The button in the card of that title. */
export const buttonOf = ({ page }: Pick<Phone, 'page'>, title: string, name: string) => {
  const button = page.getByRole('button', { name, exact: true });
  return page
    .locator('div')
    .filter({ has: page.getByText(title, { exact: true }) })
    .filter({ has: button })
    .last()
    .getByRole('button', { name, exact: true });
};
export const goBack = ({ page }: Pick<Phone, 'page'>): Promise<void> =>
  touch(page.getByTestId('headerLeftBack'), 'back');

/** Once its card has come to rest: a click in a frame goes to the place where the button was found. */
export const signInPage = async (page: Page): Promise<FrameLocator> => {
  const frame = page.locator('iframe').last();
  let last: number | undefined;
  const isAtRest = async () => {
    const before = last;
    last = (await frame.boundingBox())?.y;
    return last !== undefined && last === before;
  };
  await until(isAtRest, 'the sign-in page is at rest');
  return frame.contentFrame();
};

/** A new member fills in the sign-in page that is open. */
export const register = async (page: Page): Promise<void> => {
  const form = await signInPage(page);
  const next = () => form.locator('form:visible button.primary').click();
  await form.getByRole('button', { name: 'Create an account' }).click();
  await form.locator('[name=phone]').fill('61234567');
  await form.locator('[name=code]').fill('246810');
  await next();
  await form.locator('[name=firstName]').fill('Siu Ming');
  await form.locator('[name=lastName]').fill('Ho');
  await next();
  await next();
  await form.locator('form:visible [type=password]').fill('green-2027');
  await next();
};

/** The server does what it is asked for, and only its answer is lost: once, for the next such request. */
export const loseAnswer = ({ control }: Pick<Phone, 'control'>, to: string): Promise<unknown> =>
  control({ lostAnswers: [to] });

/** Call once at the end of a file: the browser is shared by its tests. */
export const closeBrowser = async (): Promise<void> => (await browser)?.close();

/** Asks until it holds. */
export const until = async (isSo: () => boolean | Promise<boolean>, what: string, ms = 30_000): Promise<void> => {
  const end = Date.now() + ms;
  while (!(await isSo())) {
    if (Date.now() > end) assert.fail(`still not: ${what}`);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
};
