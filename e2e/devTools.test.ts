import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, test } from 'node:test';
import { startServer } from '../server/main.ts';
import { freePort, openProxy } from '../tools/devProxy.ts';
import { launchChromium } from './chromium.ts';
import { closeBrowser, openPhone, waitUntil } from './phone.ts';

// Tests of the tools for developers.

after(closeBrowser);

test('the built app reloads into the live app, but waits for the next change if somebody is using it', async (t) => {
  const { address, close } = await startServer({ port: 0, build: process.env.BUILD });
  const script = "document.title = 'live'";
  const developmentServer = createServer((request, response) => {
    response.end(request.url === '/' ? '<script src="/index.bundle?dev=true"></script>' : script);
  }).listen(0, '127.0.0.1');
  const port = await freePort();
  const ports = { server: Number(new URL(address).port), live: (developmentServer.address() as AddressInfo).port };
  const proxy = await openProxy(port, ports);
  const browser = await launchChromium();
  t.after(() => Promise.all([browser.close(), close(), developmentServer.close()]));

  const [idle, used] = await Promise.all(
    [1, 2].map(async () => {
      const page = await browser.newPage({ locale: 'en-HK' });
      await page.goto(`http://127.0.0.1:${port}/app/`);
      await page.getByText('Continue as guest').waitFor();
      return page;
    }),
  );
  await used.getByText('Continue as guest').click();
  const isLive = (page: typeof used) => page.waitForFunction(() => document.title === 'live');
  await proxy.goLive();
  await isLive(idle);
  assert.notEqual(await used.title(), 'live');
  proxy.notifyChange();
  await isLive(used);
});

test('ending a tool also ends the programs that it has started', async () => {
  const port = await freePort();
  const env = { ...process.env, PORT: String(port) };
  const tool = spawn(process.execPath, ['tools/run.mjs', '../server/main'], { env });
  const isUp = () =>
    fetch(`http://127.0.0.1:${port}/control`).then(
      () => true,
      () => false,
    );
  await waitUntil(isUp, 'the server runs');
  tool.kill();
  await waitUntil(async () => !(await isUp()), 'the server has ended');
});

test('dragging a list a little with the mouse opens none of its cards', async (t) => {
  const phone = await openPhone(t, { member: 'sso-heavy' });
  const { page, log } = phone;
  await phone.ready();
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await page.getByText('For our ride champions').last().waitFor();
  const pull = async (pixels: number) => {
    await page.mouse.move(90, 150);
    await page.mouse.down();
    await page.mouse.move(90, 150 + pixels, { steps: 8 });
    await page.mouse.up();
  };
  const countListRequests = async () => (await log()).filter(({ request }) => request.includes('/campaigns?')).length;
  const before = await countListRequests();
  await pull(40);
  // If the drag had opened a card, its page would now cover the list, and the next drag could not refresh it.
  await page.waitForTimeout(500);
  await pull(400);
  await waitUntil(async () => (await countListRequests()) > before, 'the app requests the list again');
});
