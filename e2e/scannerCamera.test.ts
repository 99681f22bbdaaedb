import assert from 'node:assert/strict';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { cameraWith, writeFilm } from './fakeCamera.ts';
import { closeBrowser, openPhone, press, waitForText, waitUntil } from './phone.ts';

// Tests the camera itself: the fake camera of Chromium shows real codes.

after(closeBrowser);

const film = join(tmpdir(), `codes-${process.pid}.y4m`);
writeFilm(film, ['https://app.leafora.example/campaign/702?detail.code=CUP-7', '4891028164395']);

declare global {
  interface Window {
    cameras: MediaStream[];
  }
}

test('the camera reads a QR code and a barcode, and stops when its screen closes', async (t) => {
  const phone = await openPhone(t, {
    member: 'sso-heavy',
    browserArgs: cameraWith(film),
    prepare: (page) =>
      page.addInitScript(() => {
        window.cameras = [];
        const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
        navigator.mediaDevices.getUserMedia = async (wanted) => {
          const camera = await open(wanted);
          window.cameras.push(camera);
          return camera;
        };
      }),
  });
  const { page } = phone;
  const runningCameras = () =>
    page.evaluate(
      () => window.cameras.filter((camera) => camera.getTracks().some((t) => t.readyState === 'live')).length,
    );

  await phone.ready();
  await page.getByRole('tab', { name: 'Earn' }).click();
  await press(phone, 'Scan QR Code / Capture Receipt');
  await waitUntil(async () => (await runningCameras()) === 1, 'the camera runs');
  await waitForText(phone, /Hurray!/);
  await press(phone, 'Collect');
  assert.equal(await runningCameras(), 0);

  await press(phone, 'Scan Barcode');
  const isLookedUp = () => phone.reported('action').some(({ type }) => type === 'barcode/checkGs1hkBarcode');
  await waitUntil(isLookedUp, 'the barcode is read');
  await phone.controlPhone('link', 'leafora://profile');
  await waitUntil(async () => (await runningCameras()) === 0, 'the camera stops');
});
