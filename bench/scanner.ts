import type { Page } from 'playwright-core';
import { renderSVG } from 'uqr';
import { responseTime, withPhone } from './browser.ts';
import { fiveRuns, type Measurement } from './figures.ts';

const qrCode = renderSVG('https://app.leafora.example/campaign/702?detail.code=CUP-9', { pixelSize: 12 });
const picture = `data:image/svg+xml,${encodeURIComponent(qrCode)}`;

const scanRow = 'Scan QR Code / Capture Receipt';

/** Milliseconds from the tap until the camera has read the QR code. */
const readingTime = async (page: Page, tap: () => Promise<unknown>): Promise<number> => {
  const read = await page.evaluateHandle(() => {
    let tappedAt = 0;
    window.addEventListener('pointerdown', ({ timeStamp }) => (tappedAt = timeStamp), { capture: true, once: true });
    const { postMessage } = window;
    const time = new Promise<number>((resolve) => {
      window.postMessage = (message: any, ...rest: any[]) => {
        if (message.value?.payload?.hasCode) resolve(performance.now() - tappedAt);
        postMessage.call(window, message, ...(rest as [any]));
      };
    });
    return { time };
  });
  await tap();
  return read.evaluate(({ time }) => time);
};

const scan = () =>
  withPhone({ member: 'sso-heavy', settings: { cameraSource: { picture } } }, async ({ page, ready }) => {
    await ready();
    const menuTime = await responseTime(page, () => page.getByRole('tab', { name: 'Earn' }).click(), scanRow);
    return menuTime + (await readingTime(page, () => page.getByText(scanRow).click()));
  });

export const measureScanner = async (): Promise<Measurement[]> => [
  {
    what: 'camera opened from the tab bar and a QR code read',
    runs: await fiveRuns(scan),
    limit: 1000,
    unit: 'ms',
  },
];
