import type { Page } from 'playwright-core';
import { withPhone } from './browser.ts';
import type { Measurement } from './figures.ts';

// React reports every commit to its developer tools, in a production build too. The benchmark uses that hook to see
// which components render, so the app needs no code for it.

type Fiber = {
  tag: number;
  flags: number;
  memoizedProps: any;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
};

declare global {
  interface Window {
    /** The props of each function component that has rendered since the list was last emptied. */
    renderedProps: any[];
    store: { getState: () => object; dispatch: (action: object) => void };
  }
}

/** Records which components render. Call it before the app opens. */
export const recordRenders = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    window.renderedProps = [];
    const performedWork = 1;
    // The tags of function components, with and without `forwardRef` and `memo`.
    const functionTags = [0, 11, 14, 15];
    const visit = (fiber: Fiber, previous: Fiber | null) => {
      const props = fiber.memoizedProps;
      if (props?.store?.getState) window.store = props.store;
      if (functionTags.includes(fiber.tag) && (!previous || fiber.flags & performedWork))
        window.renderedProps.push(props);
      if (previous && fiber.child === previous.child) return;
      for (let child = fiber.child; child; child = child.sibling) visit(child, child.alternate);
    };
    Object.assign(window, {
      __REACT_DEVTOOLS_GLOBAL_HOOK__: {
        supportsFiber: true,
        renderers: new Map(),
        inject: () => 1,
        onCommitFiberUnmount: () => undefined,
        onPostCommitFiberRoot: () => undefined,
        onCommitFiberRoot: (_id: number, { current }: { current: Fiber }) => visit(current, current.alternate),
      },
    });
  });

/** Gives every model a new slice with the same values. No component should re-render. */
export const measureRenders = (): Promise<Measurement[]> =>
  withPhone({ member: 'sso-heavy', prepare: recordRenders }, async ({ page, ready, controlPhone }) => {
    await ready();
    // "Earn" is left out, because it opens the scanner instead of a tab.
    for (const name of ['Home', 'Discover', 'Rewards', 'Me']) {
      await page.getByRole('tab', { name, exact: true }).click();
    }
    await controlPhone('link', 'leafora://campaignDetail?id=702');
    // Waits until nothing has rendered for a second. On a busy machine the data of the pages arrives late.
    await page.evaluate(async () => {
      do {
        window.renderedProps = [];
        await new Promise((resolve) => setTimeout(resolve, 1000));
      } while (window.renderedProps.length);
    });
    const rerenders = await page.evaluate(async () => {
      const counts: Record<string, number> = {};
      for (const name of Object.keys(window.store.getState())) {
        window.renderedProps = [];
        window.store.dispatch({ type: `${name}/updateState`, payload: {} });
        await new Promise((resolve) => setTimeout(resolve, 50));
        if (window.renderedProps.length) counts[name] = window.renderedProps.length;
      }
      return counts;
    });
    const names = Object.keys(rerenders).join(', ');
    const sum = Object.values(rerenders).reduce((all, count) => all + count, 0);
    const what = `components that re-render although no value has changed${names && ` (${names})`}`;
    return [{ what, runs: [sum], limit: 0, unit: '' }];
  });
