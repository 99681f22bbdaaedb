import type { Page } from 'playwright-core';
import { openPhone } from '../e2e/phone.ts';

type Options = NonNullable<Parameters<typeof openPhone>[1]>;
export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** Opens a phone in the browser for one measurement. Fails if the app reports an error. */
export const withPhone = async <T>(options: Options, work: (phone: Phone) => Promise<T>): Promise<T> => {
  const ends: (() => Promise<void>)[] = [];
  const phone = await openPhone({ after: (end) => ends.push(end as () => Promise<void>) }, options);
  try {
    return await work(phone);
  } finally {
    for (const end of ends) await end();
  }
};

export const slowProcessor = async (page: Page, rate: number): Promise<void> => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
};

type TraceEvent = { name: string; ph: string; pid: number; tid: number; dur?: number; tdur?: number; args: any };

/**
 * The longest task on the page's main thread during `work`, in milliseconds of CPU time. Other programs on the machine
 * hardly affect it.
 */
export const longestTask = async (page: Page, work: () => Promise<unknown>): Promise<number> => {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline', '__metadata'] });
  await work();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const thread = ({ pid, tid }: TraceEvent) => `${pid}/${tid}`;
  const isMain = new Set(
    traceEvents.filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain').map(thread),
  );
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && isMain.has(thread(event)));
  if (!tasks.length) throw new Error('The trace contains no task');
  return Math.max(...tasks.map(({ dur = 0, tdur = dur }) => tdur)) / 1000;
};

/** Records when a text appears that is not on the page yet, by the page's own clock. */
const watchFor = (page: Page, text: string) =>
  page.evaluateHandle((text) => {
    const tap = { at: 0 };
    window.addEventListener('pointerdown', ({ timeStamp }) => (tap.at = timeStamp), { capture: true, once: true });
    const isThere = () => {
      const found = document.evaluate(
        `//*[text()=${JSON.stringify(text)}]`,
        document,
        null,
        XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
      );
      for (let i = 0; i < found.snapshotLength; i++) {
        if ((found.snapshotItem(i) as Element).checkVisibility()) return true;
      }
      return false;
    };
    const shownAt = new Promise<number>((resolve) => {
      // `requestAnimationFrame` runs before the browser paints. The next task runs after it.
      const check = () =>
        requestAnimationFrame(() => (isThere() ? setTimeout(() => resolve(performance.now())) : check()));
      check();
    });
    return { tap, shownAt };
  }, text);

/** Milliseconds from a tap until the text that it opens is visible. */
export const responseTime = async (page: Page, tap: () => Promise<unknown>, text: string): Promise<number> => {
  const seen = await watchFor(page, text);
  await tap();
  return seen.evaluate(async ({ tap, shownAt }) => (await shownAt) - tap.at);
};

/** Milliseconds from the Redux action that holds the data until the text is visible. */
export const renderTime = async (
  page: Page,
  open: () => Promise<unknown>,
  action: string,
  text: string,
): Promise<number> => {
  const dispatched = await page.evaluateHandle((action) => {
    // The web version of the app reports each action to the phone simulator before the reducers run.
    const { postMessage } = window;
    const times: number[] = [];
    window.postMessage = (message: any, ...rest: any[]) => {
      if (message.value?.type === action) times.push(performance.now());
      postMessage.call(window, message, ...(rest as [any]));
    };
    return times;
  }, action);
  const seen = await watchFor(page, text);
  await open();
  const shownAt = await seen.evaluate(({ shownAt }) => shownAt);
  return shownAt - (await dispatched.evaluate(([first]) => first));
};

/** Scrolls quickly by `distance` pixels and back, with the pointer in the middle of the screen. */
export const scroll = async (page: Page, distance: number): Promise<void> => {
  const session = await page.context().newCDPSession(page);
  const gesture = { x: 180, y: 400, speed: 3000, gestureSourceType: 'mouse' as const };
  for (const yDistance of [-distance, distance]) {
    await session.send('Input.synthesizeScrollGesture', { ...gesture, yDistance });
  }
};
