import assert from 'node:assert/strict';
import { globSync, readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import { startServer } from '../../server/main.ts';
import { storedRun, waitUntil } from '../phone.ts';
import { nativeGlobals } from './modules.ts';
import { openScreen } from './screen.ts';

// Runs the bundle of a phone build without a phone: with React Native's own renderer, the layout engine of phones,
// mocks of the native modules, and a mock server.

export type System = 'android' | 'ios';

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The error message and the first lines of its stack, without file positions. */
const summarise = (error: any) =>
  String(error?.stack ?? error)
    .split('\n')
    .slice(0, 6)
    .join('\n')
    .replace(/ \(\S+\)/g, '');

/**
 * With the uid of a seeded member, the phone speaks English and the member is signed in. Without one, it is the first
 * run on a Chinese phone.
 */
export const openNativePhone = async (system: System, member?: string) => {
  const { address } = await startServer({ port: 0 });
  const errors: string[] = [];
  const onError = (...args: unknown[]) => errors.push(args.map(summarise).join(' '));
  // Otherwise the test runner would end the test at the first error, and could not tell which screen has caused it.
  for (const event of ['uncaughtException', 'unhandledRejection']) {
    process.removeAllListeners(event).on(event, (error) => onError(error));
  }

  const keys = readFileSync('build.development.json', 'utf8').replaceAll('http://127.0.0.1:4400', address);
  const screen = openScreen({ width: 375, height: 812, edges: { top: 47, bottom: 34, left: 0, right: 0 } });
  const { globals, emit, isWaiting } = nativeGlobals({
    build: { ...JSON.parse(keys), INITIAL_SCREEN: 'MainNavigator' },
    locale: member ? 'en-HK' : 'zh-Hant-HK',
    stored: member ? await storedRun(address, { member }) : {},
    screen,
    onError,
  });

  const [file] = globSync(`dist/${system}/_expo/static/js/${system}/*.js`);
  const code = readFileSync(file, 'utf8');
  const phone: any = createContext();
  phone.global = phone.window = phone.self = runInContext('globalThis', phone);
  Object.assign(phone, globals);
  // The bundle has its own global `Error`. This makes `instanceof Error` true for errors that the mocks throw.
  Object.setPrototypeOf(Error.prototype, runInContext('Error.prototype', phone));
  runInContext(code, phone, { filename: file });
  assert.deepEqual(errors, [], 'the app reported errors at its start');
  const start = (rootTag: number) =>
    phone.RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true }, 0);
  start(1);

  /** Returns the module of the app that exports this name. */
  const moduleOf = (name: string) =>
    phone.__r(Number(new RegExp(`exports\\.${name} = [^]*?\\n\\},(\\d+),\\[`).exec(code)![1]));
  const { navigationRef, navigate, backToTop } = moduleOf('findRoute');
  const { readState } = moduleOf('readState');
  await waitUntil(() => navigationRef.isReady(), 'the app has started');

  return {
    screen,
    errors,
    backToTop,
    /** The route key of the top screen. */
    place: () => navigationRef.getCurrentRoute()?.key,
    user: () => `${readState().users.isLogin} ${readState().settings.language}`,
    /** Does what Android does after a change of the font size: the new window opens before the old one has closed. */
    changeWindow: () => {
      start(11);
      phone.RN$stopSurface(1);
    },
    controlPhone: async (name: string, value: any) => {
      if (name === 'link') emit('url', { url: value });
      else navigate(value.name, value.params);
    },
    /** Waits until the app has been idle for this many checks in a row: nothing rendered, and no request in flight. */
    settled: async (idleChecks: number) => {
      const end = Date.now() + 10_000;
      for (let quiet = 0; quiet < idleChecks && Date.now() < end; quiet++) {
        await pause(20);
        if (isWaiting() || screen.hasChanged()) quiet = -1;
      }
    },
  };
};
