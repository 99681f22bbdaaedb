import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import * as navigation from '@/core/navigation';
import { persistState, readPersistedState } from '@/core/persistence';
import { createAction, dispatch, type RootState } from '@/core/store';
import { delay } from '@/core/time';
import { onToast } from '@/core/toasts';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';
import * as camera from '@/platform/camera';
import {
  closeScanner,
  openScanner,
  prepareScanner,
  scanTypeOnPress,
  selectExtraRewardsType,
  selectType,
} from '@/scanner/flows/modes';
import { checkPermissionsAgain } from '@/scanner/flows/permissions';
import { submitPhoto } from '@/scanner/flows/photoPreview';
import { convertToEAN13, pressShutter, readCode } from '@/scanner/flows/recording';
import { goBack } from '@/scanner/flows/steps';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  OPEN_IN_APP_HOST: 'app.leafora.example',
}));

const frame = { x: 0, y: 0, width: 10, height: 10 };
const photo = 'data:image/jpeg;base64,/9j/';
const uploadResponse = { status: 200, data: { image: 'https://api.example/receipt-images/1.jpeg' } };
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const showRoutes = (...names: string[]) => {
  const routes = names.map((name) => ({ key: name, name }));
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation.navigationRef, 'getRootState').mockReturnValue({ routes } as never);
  jest.spyOn(navigation.navigationRef, 'getCurrentRoute').mockReturnValue(routes.at(-1));
};

/** The screens that were opened, and 'back', 'guides' or 'home' for each way to close them. */
let navigations: string[];
let toasts: string[];
let stopToasts: () => void;

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  navigations = [];
  toasts = [];
  shownAlerts.length = 0;
  stopToasts = onToast(({ text }) => void toasts.push(text));
  jest.spyOn(navigation, 'goBack').mockImplementation(() => void navigations.push('back'));
  jest.spyOn(navigation, 'navGoBack').mockImplementation(() => void navigations.push('guides'));
  jest.spyOn(navigation, 'backToTop').mockImplementation(() => void navigations.push('home'));
  jest.spyOn(navigation, 'navReplace').mockImplementation((name) => void navigations.push(name));
  jest
    .spyOn(navigation, 'removeRoute')
    .mockImplementation((key) => void (key && navigations.push(`${key} from below`)));
  showRoutes('Scanner');
  jest.spyOn(camera, 'takePhoto').mockResolvedValue(photo);
  control('online', true);
  control('permissions', { location: 'granted', camera: 'granted' });
  control('position', { latitude: 22.3, longitude: 114.17 });
});
afterEach(() => {
  stopToasts();
  jest.useRealTimers();
});

type Params = NonNullable<navigation.Routes['Scanner']>;
type Respond = Parameters<typeof fakeServer>[0];

const open = async (params: Params = {}, respond: Respond = () => ({ status: 200, data: {} }), state: object = {}) => {
  const isGuide = (url: string) => url.startsWith('/brands') || url.startsWith('/banner');
  const sent = fakeServer((request) => (isGuide(request.url) ? { status: 200, data: [] } : respond(request)));
  const app = startTestApp({
    startUp: { loadedToken: true },
    users: { isLogin: true, accessToken: 'x', userInfo: { uid: 'm-1' } },
    location: { lastLocation: { coords: { latitude: 22.3, longitude: 114.17 }, timestamp: Date.now() } },
    ...state,
  });
  openScanner(1, params);
  if (!params.scanType) prepareScanner();
  await wait(600);
  app.newActions();
  return { ...app, sent, scanner: () => app.state().scanner };
};
const press = (text: string) => shownAlerts.pop()!.buttons.find((button) => button.text === text)!.onPress!();

test('back returns to the select page if the mode was chosen there, else it closes the camera', async () => {
  const { scanner } = await open();
  await selectType({ type: 'RECYCLING' });
  expect(scanner()).toMatchObject({ scanType: 'RECYCLING', fromSelectPage: true, mayUseCamera: true });
  goBack();
  expect([scanner().scanType, navigations]).toEqual([null, []]);
  goBack();
  expect(navigations).toEqual(['back']);

  closeScanner(1);
  openScanner(2, { scanType: 'RECYCLING' });
  goBack();
  expect(navigations).toEqual(['back', 'back']);
  // The first screen unmounts only now. That must not change the state of the second one.
  closeScanner(1);
  expect(scanner().scanType).toBe('RECYCLING');
});

test.each([
  ['also closes its guides', ['Scanner', 'GuidePreviewV2'], ['guides', 'back']],
  ['leaves a page above it open', ['Scanner', 'MessageDetail'], ['Scanner from below']],
  ['does nothing if it is already closed', ['MessageDetail'], []],
])('closing the camera %s', async (_, routes, expectedRoutes) => {
  await open({ scanType: 'RECYCLING' });
  showRoutes(...routes);
  goBack();
  expect(navigations).toEqual(expectedRoutes);
});

const allGranted = { location: 'granted', camera: 'granted' } as const;

test.each<[string, Params, object, string[], Partial<RootState['scanner']>]>([
  ['closes if recycling gets no location permission', { scanType: 'RECYCLING' }, { location: 'denied' }, ['back'], {}],
  [
    'needs no location permission for a receipt',
    { scanType: 'GREEN_DINING' },
    { location: 'denied' },
    [],
    { mayUseCamera: true },
  ],
  [
    'closes if it gets no camera permission',
    { scanType: 'GREEN_DINING' },
    { camera: 'denied' },
    ['back'],
    { mayUseCamera: false },
  ],
  ['needs only the camera permission to offer its modes', {}, { location: 'denied' }, [], { mayUseCamera: true }],
])('the camera screen %s', async (_, params, refused, expectedRoutes, state) => {
  control('permissions', { ...allGranted, ...refused });
  const { scanner } = await open(params);
  while (shownAlerts.length > 0) {
    press('Not now');
    await wait(200);
  }
  expect(navigations).toEqual(expectedRoutes);
  expect(scanner()).toMatchObject(state);
});

test('two quick taps on a mode open one permission dialog', async () => {
  const { scanner } = await open();
  control('permissions', { ...allGranted, camera: 'denied' });
  selectType({ type: 'RECYCLING' });
  selectType({ type: 'RECYCLING' });
  await wait(200);
  press('Yes');
  await wait(200);
  expect([shownAlerts.length, scanner().scanType]).toEqual([0, 'RECYCLING']);
});

test('a camera that opens while a permission dialog is still open asks for its own permissions', async () => {
  control('permissions', { location: 'denied', camera: 'denied' });
  const { scanner } = await open({ scanType: 'RECYCLING' });
  openScanner(2, { scanType: 'GREEN_DINING' });
  await wait(600);
  press('Yes');
  press('Not now');
  await wait(200);
  expect([scanner().mayUseCamera, navigations]).toEqual([true, []]);
});

test('a blocked camera permission leads to the phone’s settings, and is checked again on return', async () => {
  control('permissions', { ...allGranted, camera: 'blocked' });
  const { scanner } = await open({ scanType: 'GREEN_DINING' });
  await wait(200);
  press('Settings');
  await wait(2000);
  expect([navigations, scanner().mayUseCamera]).toEqual([[], false]);
  control('permissions', allGranted);
  checkPermissionsAgain();
  await wait(600);
  expect(scanner().mayUseCamera).toBe(true);
});

test('a mode opens with its guide the first time, but not for QR codes or from a link', async () => {
  const due = { settings: { firstTimeOpenCamera: true, firstTimeOpenScanner: true } };
  const guideOf = async (params: Params) => (await open(params, undefined, due)).scanner().guide;
  expect(await guideOf({ scanType: 'RECYCLING' })).toEqual({ type: 'RECYCLING', isFromList: false });
  expect(await guideOf({ scanType: 'BARCODE' })).toEqual({ type: 'BARCODE', isFromList: false });
  expect(await guideOf({ scanType: 'RECYCLING', isQrReceiptScanner: true })).toBeNull();
  expect(await guideOf({ scanType: 'RECYCLING', isFromDeeplink: true })).toBeNull();
});

test('back asks before it discards scanned products, and does nothing while they are being submitted', async () => {
  const list = { barcode: { barcodeList: [{ id: 1, quantity: 2 }] } };
  const { state, dispatch } = await open({ scanType: 'BARCODE' }, undefined, list);
  const updateBarcode = createAction('barcode/updateState');
  dispatch(updateBarcode({ isSending: true }));
  goBack();
  expect([navigations, shownAlerts]).toEqual([[], []]);
  dispatch(updateBarcode({ isSending: false }));
  goBack();
  press('Stay');
  expect([navigations, state().barcode.barcodeList.length]).toEqual([[], 1]);
  goBack();
  press('Leave');
  expect([navigations, state().barcode.barcodeList.length]).toEqual([['back'], 0]);
});

test('coupons that are not collected yet are kept when the camera closes, and when back is pressed', async () => {
  const won = { barcodeCoupons: [{ barcodeRecordId: 1 }], barcodeRewardPopup: true };
  const list = { barcodeList: [{ id: 1, quantity: 2 }], ...won };
  const { state } = await open({ scanType: 'BARCODE' }, undefined, { barcode: list });
  closeScanner(1);
  expect(state().barcode).toMatchObject({ barcodeList: [], ...won });
  openScanner(2, { scanType: 'BARCODE' });
  goBack();
  expect([navigations, state().barcode.barcodeCoupons]).toEqual([[], won.barcodeCoupons]);
});

test.each([
  ['keeps a coupon that was not collected yet', [{ barcodeRecordId: 1 }], true],
  ['does not show the reward popup again', [], false],
])('a restart of the app %s', async (_, barcodeCoupons, barcodeRewardPopup) => {
  const { app, dispatch } = startTestApp();
  persistState(app.getStore());
  const won = { barcodeCoupons, transactionOfflineEventType: 'WAITING_FOR_APPROVAL', barcodeRewardPopup: true };
  // The response may arrive in the background, where Android runs no timers and may close the app.
  control('appState', 'background');
  dispatch(createAction('barcode/updateState')(won as never));
  control('appState', 'active');
  const { state } = await open({ scanType: 'BARCODE' }, undefined, { barcode: readPersistedState().barcode });
  expect(state().barcode).toMatchObject({ ...won, barcodeRewardPopup });
});

test('a mode that is switched off asks for no permissions', async () => {
  const off = { featureStates: { features: { photo_taking: { enabled: false, nextTransitionAt: null } } } };
  control('permissions', { location: 'denied', camera: 'denied' });
  const { scanner } = await open({ scanType: 'RECYCLING' }, undefined, off);
  expect([scanner().blockedFeature, shownAlerts.length]).toEqual(['photo_taking', 0]);
});

describe('codes', () => {
  test.each([
    ['123456789012', '0123456789012'],
    ['12345', '0000000012345'],
    ['12345678901234', '12345678901234'],
  ])('the barcode %s is looked up as %s', (text, code) => expect(convertToEAN13(text)).toBe(code));

  const barcode = (text = '4891028164395') => readCode({ type: 'ean13', text, frame });
  const countLookUps = (types: string[]) => types.filter((type) => type === 'barcode/checkGs1hkBarcode').length;

  test.each([
    ['is looked up if the list is empty', {}, 1],
    [
      'is ignored if the list has five products',
      { barcodeList: [1, 2, 3, 4, 5].map((id) => ({ id, quantity: 1 })) },
      0,
    ],
    ['is ignored if the list has 25 pieces', { barcodeList: [{ id: 1, quantity: 25 }] }, 0],
    ['is ignored if the list has a new product', { barcodeList: [{ quantity: 1 }] }, 0],
    ['is ignored while a panel is open', { stopScanning: true }, 0],
  ])('a scanned product %s', async (_, list, times) => {
    const { newActions } = await open({ scanType: 'BARCODE' }, undefined, { barcode: list });
    barcode();
    barcode('4891028164396');
    readCode({ type: 'qr', text: 'x', frame });
    await wait(1100);
    expect(countLookUps(newActions())).toBe(times);
  });

  test('a code is dropped if the member switches the mode right after it was read', async () => {
    const { newActions } = await open({ scanType: 'BARCODE' });
    barcode();
    scanTypeOnPress('RECYCLING');
    await wait(1100);
    expect(countLookUps(newActions())).toBe(0);
  });

  const qr = (path: string) => readCode({ type: 'qr', text: `https://app.leafora.example${path}`, frame });
  const respondWithExtraRewards: Respond = ({ url }) => ({
    status: 200,
    data: url.includes('extra_rewards') ? { id: 7, location: { name: 'Tower A' } } : {},
  });

  test('a campaign’s QR code ends the mode, but one for extra rewards continues in the camera', async () => {
    const { state, scanner, newActions, dispatch } = await open(
      { scanType: 'RECYCLING', isQrReceiptScanner: true },
      respondWithExtraRewards,
    );
    qr('/extra-rewards-campaign/7');
    await wait(1100);
    expect([state().extraRewardsCampaign.status, navigations]).toEqual(['confirmLocation', []]);
    qr('/campaign/42');
    await wait(1100);
    expect(newActions()).not.toContain('campaignDetail/getZIDRewardInfo');

    selectExtraRewardsType('RECYCLING');
    expect(scanner()).toMatchObject({ scanType: 'RECYCLING', isQrReceiptScanner: false });
    dispatch(createAction('extraRewardsCampaign/updateState')({ status: 'photoTaking' }));
    goBack();
    expect(state().extraRewardsCampaign.status).toBe('selectRecycling');
    goBack();
    expect(state().extraRewardsCampaign).toMatchObject({ status: null, bonusCampaign: null });
    expect(scanner().scanType).toBeNull();

    scanTypeOnPress('RECYCLING', true);
    qr('/campaign/42');
    await wait(1100);
    expect(newActions()).toContain('campaignDetail/getZIDRewardInfo');
    expect(scanner().scanType).toBeNull();
  });

  const sticker = 'https://stickers.example/campaign/42';
  const own = 'https://app.leafora.example/campaign/42';
  test.each<[string, string, Params, () => void, boolean]>([
    ['in photo mode, the camera follows the app’s own QR codes', own, {}, () => undefined, true],
    ['in photo mode, the camera ignores other QR codes', sticker, {}, () => undefined, false],
    [
      'in QR code mode, the camera follows other QR codes too',
      sticker,
      { isQrReceiptScanner: true },
      () => undefined,
      true,
    ],
    [
      'a QR code is ignored if the member takes a photo right after it was read',
      own,
      {},
      () => void pressShutter(),
      false,
    ],
    [
      'a QR code is ignored if another page opens right after it was read',
      own,
      {},
      () => showRoutes('Scanner', 'MessageDetail'),
      false,
    ],
  ])('%s', async (_, text, params, action, isLinkOpened) => {
    const { newActions } = await open({ scanType: 'RECYCLING', ...params });
    readCode({ type: 'qr', text, frame });
    await wait(900);
    action();
    await wait(200);
    expect(newActions().includes('campaignDetail/getZIDRewardInfo')).toBe(isLinkOpened);
  });

  test('a failed lookup of extra rewards is neither retried nor reported after the camera has closed', async () => {
    await open({ scanType: 'RECYCLING', isQrReceiptScanner: true }, () => ({ status: 404 }));
    qr('/extra-rewards-campaign/7');
    await wait(1050);
    goBack();
    closeScanner(1);
    await wait(1000);
    expect([navigations, toasts]).toEqual([['back'], []]);
  });
});

describe('photos', () => {
  const sentPhotos = (sent: Sent[]) => sent.filter(({ url }) => url === '/receipt-images').length;

  test('two presses on the shutter upload one photo and open its page once', async () => {
    const { sent } = await open({ scanType: 'RECYCLING' }, () => uploadResponse);
    pressShutter();
    pressShutter();
    await wait(600);
    await new Promise(setImmediate);
    await wait(100);
    expect([sentPhotos(sent), navigations]).toEqual([1, ['PhotoTakingPreview']]);
  });

  test('a failed upload allows another photo, and one that ends after the member has left opens nothing', async () => {
    const { sent, scanner } = await open({ scanType: 'RECYCLING' }, () => ({ status: 500 }));
    pressShutter();
    await wait(600);
    await new Promise(setImmediate);
    await wait(100);
    expect(scanner()).toMatchObject({ hasUploadFailed: true, isShutterBusy: false, isPaused: false });
    fakeServer(async () => {
      await delay(5000);
      return uploadResponse;
    });
    pressShutter();
    await wait(600);
    await new Promise(setImmediate);
    goBack();
    await wait(6000);
    expect([sentPhotos(sent), navigations]).toEqual([1, ['back']]);
  });

  test('a sign-out during an upload resumes the preview', async () => {
    const { scanner } = await open({ scanType: 'RECYCLING' }, () => new Promise(() => undefined));
    pressShutter();
    await wait(700);
    expect(scanner()).toMatchObject({ isShutterBusy: true, isPaused: true });
    dispatch(createAction('users/logoutUser')());
    expect(scanner()).toMatchObject({ scanType: 'RECYCLING', isShutterBusy: false, isPaused: false });
  });

  test('a submitted photo cannot be submitted again between its reward popups', async () => {
    await open({ scanType: 'RECYCLING' }, () => uploadResponse);
    showRoutes('PhotoTakingPreview');
    dispatch(createAction('campaignDetail/updateState')({ campaign: { id: 1, totalLimit: 5 } }));
    const submit = () => submitPhoto({ image: photo }, [{ value: 4, itemCount: 1 }], () => undefined);
    const setSent = (sentPhoto: string | null) =>
      dispatch(createAction('photoTakingPreview/updateState')({ sentPhoto }));
    setSent('p1');
    await submit();
    expect(shownAlerts).toHaveLength(0);
    setSent(null);
    await submit();
    expect(shownAlerts).toHaveLength(1);
  });

  test('no photo is taken offline, and none is uploaded without a location', async () => {
    const { sent, scanner } = await open({ scanType: 'RECYCLING' }, () => uploadResponse);
    control('online', false);
    pressShutter();
    await wait(600);
    expect([toasts.length, scanner().isShutterBusy]).toEqual([1, false]);
    control('online', true);
    control('position', { latitude: 0, longitude: 0, code: 2 });
    await wait(400_000);
    pressShutter();
    await wait(20_000);
    expect(toasts.at(-1)).toBe('Could not acquire location info, please try again later');
    expect([sentPhotos(sent), scanner().isShutterBusy, scanner().isPaused]).toEqual([0, false, false]);
  });
});
