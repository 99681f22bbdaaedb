import assert from 'node:assert/strict';
import { resolve } from 'node:path';
import type { TestContext } from 'node:test';
import type { Browser, FrameLocator, Locator, Page } from 'playwright-core';
import type { Args, RouteName, Routes } from '../app/core/navigation.ts';
import type { Controls, ReportMessage, Reports } from '../app/platform/bridge.ts';
import type { ControlMessage, ControlState } from '../server/control.ts';
import { startServer } from '../server/main.ts';
import { launchChromium } from './chromium.ts';

// Opens the app in a real browser as on a phone, with a mock server of its own. A test fails if the app reports an
// error.

type Options = {
  /** The uid of a seeded member, who is signed in from the start. */
  member?: string;
  language?: 'en' | 'zh-hk';
  /** Starts with an empty storage, so the app shows the first-run carousel. */
  isFirstRun?: boolean;
  /** Settings of the phone simulator. By default there are safe areas, and no splash screen. */
  settings?: Partial<Controls>;
  /** Build keys that override the app's own. */
  keys?: Record<string, string>;
  server?: ControlMessage;
  width?: number;
  height?: number;
  /** The path within the app, for example `?kit`. */
  path?: string;
  /**
   * Arguments for Chromium. They count only for the first phone of a test file, because all its phones share one
   * browser.
   */
  browserArgs?: string[];
  /** Runs on the empty page, before the app opens in it. */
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
  fetch(url, { method: 'POST', body: typeof body === 'string' ? body : JSON.stringify(body) }).then((response) =>
    response.json(),
  );

/** The content of `localStorage` after an earlier run of the app. */
export const storedRun = async (
  address: string,
  { member, language = 'en' }: Options,
): Promise<Record<string, string>> => {
  // The phone has been registered before. In the run that registers it, the app shows neither advertisement nor
  // invitation.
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
        () => console.log(`Screenshot of the failed test: ${picture}`),
        () => undefined, // The page is already closed.
      );
    }
    await context.close();
    await close();
    assert.deepEqual(errors, [], 'the app reported errors');
  });

  const controlServer = (message: ControlMessage) => post(`${address}/control`, message);
  const log = async (): Promise<ControlState['requests']> =>
    ((await (await fetch(`${address}/control`)).json()) as ControlState).requests;
  if (options.server) await controlServer(options.server);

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
    // Fills the storage only before the first start. After a reload, the app must find what it has saved itself.
    if (!localStorage.getItem('phone'))
      for (const [key, text] of Object.entries(entries)) localStorage.setItem(key, text);
    window.addEventListener('message', ({ data }) => {
      if (data?.fromPhone) window.takeReport(data);
      if (data?.fromPhone === 'routes') window.isAppReady = true;
    });
  }, stored);
  await options.prepare?.(page);
  await page.goto(`${address}/app/${path}`, { waitUntil: 'commit' });

  /** Changes a setting of the phone, as the phone simulator does. */
  const controlPhone = <K extends keyof Controls>(name: K, value: Controls[K]): Promise<void> =>
    page.evaluate(([toPhone, value]) => window.postMessage({ toPhone, value }, window.location.origin), [
      name,
      value,
    ] as const);
  /** Waits until the app listens for messages and the splash screen has gone. */
  const ready = async (): Promise<void> => {
    await page.waitForFunction(() => window.isAppReady);
    await page.getByTestId('splash').waitFor({ state: 'detached' });
  };

  return {
    page,
    address,
    controlServer,
    /** All requests that the server has received. */
    log,
    reports,
    errors,
    /** All reports of one kind that the app has sent. */
    reported: <K extends keyof Reports>(name: K): Reports[K][] =>
      reports.filter(({ fromPhone }) => fromPhone === name).map(({ value }) => value as Reports[K]),
    controlPhone,
    ready,
    /** Opens any screen directly. */
    open: async <N extends RouteName>(name: N, ...[params]: Args<Routes[N]>): Promise<void> => {
      await ready();
      await controlPhone('route', { name, params: params as object });
    },
    /** Saves a screenshot. For scripts that you write to look at a screen. */
    shot: (name: string) => page.screenshot({ path: `/tmp/shots/${name}.png` }),
  };
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** Pages beneath the top one stay in the document, so the last visible match is the one on top. */
const topmost = (matches: Locator): Locator => matches.filter({ visible: true }).last();
export const waitForText = ({ page }: Pick<Phone, 'page'>, text: string | RegExp): Promise<void> =>
  topmost(page.getByText(text, { exact: true })).waitFor();
/**
 * Playwright's `click` waits for the element that it has found first, even if a new screen covers it. This looks for
 * the element again until it can be clicked.
 */
const touch = async (element: Locator, name: string): Promise<void> => {
  const canBeTouched = () =>
    topmost(element)
      .click({ trial: true, timeout: 2000 })
      .then(
        () => true,
        () => false,
      );
  await waitUntil(canBeTouched, `${name} can be pressed`);
  await topmost(element).click();
};
/** Presses an element, found by its text or its accessibility label. */
export const press = ({ page }: Pick<Phone, 'page'>, name: string): Promise<void> =>
  touch(page.getByRole('button', { name, exact: true }).or(page.getByText(name, { exact: true })), name);
/** The button in the card with this title. */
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

/** Waits until the sign-in page has slid in: a click in an iframe goes to the position where the button was found. */
export const signInPage = async (page: Page): Promise<FrameLocator> => {
  const frame = page.locator('iframe').last();
  let lastY: number | undefined;
  const isAtRest = async () => {
    const previousY = lastY;
    lastY = (await frame.boundingBox())?.y;
    return lastY !== undefined && lastY === previousY;
  };
  await waitUntil(isAtRest, 'the sign-in page has stopped moving');
  return frame.contentFrame();
};

/** Registers a new member on the open sign-in page. */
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
  await form.locator('form:visible button.primary').dblclick(); // Some members press again before the page has closed.
};

/** Loses one response: the server processes the next matching request, but the app gets no response. */
export const loseResponse = ({ controlServer }: Pick<Phone, 'controlServer'>, to: string): Promise<unknown> =>
  controlServer({ lostResponses: [to] });

/** Closes the browser that all tests of a file share. Call it once, at the end. */
export const closeBrowser = async (): Promise<void> => (await browser)?.close();

/** Checks a condition until it is true, and fails after `ms` milliseconds. */
export const waitUntil = async (
  condition: () => boolean | Promise<boolean>,
  description: string,
  ms = 30_000,
): Promise<void> => {
  const end = Date.now() + ms;
  while (!(await condition())) {
    if (Date.now() > end) assert.fail(`Timed out waiting until ${description}`);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
};
