import { waitFor } from '@testing-library/react-native';
import { fakeServer, type Sent } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import type { ListedItem } from '@/barcode/records/products';
import { createAction, type RootState } from '@/core/store';
import { onToast } from '@/core/toasts';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';

const checkBarcode = createAction('barcode/checkGs1hkBarcode');
const check = createAction('barcode/checkBarcode');

const code = '4891028164395';
const brand = (id: number) => ({ id, name: `Brand ${id}`, barcode_partner: true, translations: [] });
const atStore = {
  barcode: {
    id: 900,
    codes: [code, '4890000000001'],
    points: 3,
    product_type: 9,
    volume_quantity: 330.4,
    volume_conversion: 'ML',
    product_name: 'Cola',
    link_brand: brand(12),
    sponsor_brand: { name: 'nobody' },
    translations: [{ language: 'zh-Hant', product_name: '可樂' }],
  },
  recycling_items: [{ recycling_item: 9, reward_points: 2, carbon_saving_quantity: 40 }],
  store_subcategories: [{ id: 1 }],
  campaign: 77,
  store: 501,
};
const item = (fields: Partial<ListedItem> = {}): ListedItem => ({
  id: 900,
  code,
  codes: [code],
  quantity: 2,
  productType: 9,
  volume: 330,
  volumeSuffix: 'mL',
  linkedBrand: { id: 12 },
  ...fields,
});

type Responses = { [urlPart: string]: object | undefined };
const refused = (detail: string) => ({ status: 400, data: { detail } });

let toasts: string[] = [];
onToast(({ text }) => void toasts.push(text));

let members = 0;
/** Starts the app with a mocked response for each part of a URL. Other requests get no response. */
const open = (responses: Responses = {}, state: { [N in keyof RootState]?: Partial<RootState[N]> } = {}) => {
  toasts = [];
  shownAlerts.length = 0;
  const sent = fakeServer(async ({ url }) => {
    await wait(2);
    const urlPart = Object.keys(responses).find((part) => url.includes(part));
    const response = urlPart && responses[urlPart];
    if (!response) return undefined;
    return 'status' in response ? (response as { status: number }) : { status: 200, data: response };
  });
  const app = startTestApp({
    users: { isLogin: true, accessToken: 'x', userInfo: { uid: `m-${++members}` } as RootState['users']['userInfo'] },
    location: { lastLocation: { coords: { latitude: 22.3, longitude: 114.1 }, timestamp: Date.now() - 79_000 } },
    ...state,
  });
  return { sent, ...app, slice: () => app.state().barcode };
};
const bodiesOf = (sent: Sent[], part: string) => sent.filter(({ url }) => url.includes(part)).map(({ body }) => body);

afterEach(() => control('online', true));

const knownProduct = { is_new_barcode: false, brands: [] };
const newProduct = { is_new_barcode: true, brands: [] };
test.each<[string, object | undefined, ListedItem[], boolean | undefined, Partial<RootState['barcode']>]>([
  [
    'a scanned product that is known leads to the store check',
    knownProduct,
    [],
    true,
    { barcodeLocationLoading: true },
  ],
  [
    'a scanned product that is new opens the form for new products',
    newProduct,
    [],
    false,
    { addNewBarcodeModel: true, addNewBarcode: false },
  ],
  [
    'a new product does not open the form while other products are in the list',
    newProduct,
    [item({ codes: [] })],
    false,
    { addNewBarcode: true },
  ],
  ['a scanned product counts as new if there is no response', undefined, [], false, { addNewBarcodeModel: true }],
  [
    'a scanned product that is still under review shows a message',
    refused('barcode not published'),
    [],
    false,
    { anotherUserScannedBarcode: true },
  ],
  [
    'a product that is already in the list is not looked up again',
    knownProduct,
    [item()],
    undefined,
    { duplicatedBarcode: true, latestCode: code },
  ],
])('%s', async (_, response, barcodeList, isKnown, flags) => {
  const { sent, dispatch, slice } = open({ check_gs1hk: response }, { barcode: { barcodeList } });
  const afterAction = jest.fn();
  dispatch(checkBarcode({ code, afterAction }));
  await waitFor(() => expect(afterAction.mock.calls).toEqual([isKnown === undefined ? [] : [isKnown]]));
  expect(slice()).toMatchObject({ barcodeLoading: false, ...flags });
  expect([sent.length, toasts]).toEqual([isKnown === undefined ? 0 : 1, []]);
});

test('shows a product with its rewards at the collection point, using a position that is 79 seconds old', async () => {
  const { sent, dispatch, slice } = open({ check_barcode: atStore }, { barcode: { latestCode: code } });
  dispatch(check({}));
  await waitFor(() => expect(slice().latestStore).toBe(501));
  expect(bodiesOf(sent, 'check_barcode')).toEqual([{ code, latitude: 22.3, longitude: 114.1 }]);
  expect(slice()).toMatchObject({
    latestStore: 501,
    latestCampaign: 77,
    latestStoreSubcategories: [{ id: 1 }],
    barcodeDetail: {
      id: 900,
      code,
      productName: 'Cola',
      brandName: 'Brand 12',
      linkedBrand: { id: 12, isPartner: true },
      isSponsored: false,
      volume: 330,
      volumeSuffix: 'mL',
      recyclingPoints: 2,
      recyclingCarbon: 40,
      points: 3,
    },
  });
});

test('a product that the product database did not find in time opens normally if the programme knows it', async () => {
  const isNew = { gs1hkBarcodeDetail: { isNewBarcode: true }, latestCode: code };
  const { dispatch, slice } = open({ check_barcode: atStore }, { barcode: isNew });
  const afterAction = jest.fn();
  dispatch(check({ afterAction }));
  await waitFor(() => expect(slice().barcodeDetail.id).toBe(900));
  expect(afterAction.mock.calls).toEqual([[false]]);
});

test('shows an error if the product database knows the product but the programme does not', async () => {
  const { dispatch, slice } = open({ check_barcode: { store: 501 } }, { barcode: { latestCode: code } });
  dispatch(check({}));
  await waitFor(() => expect(slice().latestStore).toBe(501));
  expect(toasts).toEqual([expect.stringContaining('went wrong')]);
});

test('tells the member that no collection point is near, except when recording for extra rewards', async () => {
  const afterAction = jest.fn();
  const isNew = { gs1hkBarcodeDetail: { isNewBarcode: true }, latestCode: code };
  const first = open({ check_barcode: {} }, { barcode: isNew });
  const storeErrorAction = jest.fn();
  first.dispatch(check({ afterAction, storeErrorAction }));
  await waitFor(() => expect(shownAlerts).toHaveLength(1));
  expect([afterAction.mock.lastCall, storeErrorAction.mock.calls.length]).toEqual([[false], 1]);

  const bonusCampaign = { id: 88, locationName: 'Tower A' };
  const second = open({ check_barcode: {} }, { barcode: isNew, extraRewardsCampaign: { bonusCampaign } });
  second.dispatch(check({ afterAction }));
  await waitFor(() => expect(afterAction).toHaveBeenCalledTimes(2));
  expect([afterAction.mock.lastCall, shownAlerts.length]).toEqual([[true], 0]);
});

test('ignores responses after the member has left the camera, and stops loading without a connection', async () => {
  const { dispatch, slice } = open(
    { check_gs1hk: newProduct, check_barcode: atStore },
    { barcode: { latestCode: code } },
  );
  dispatch(checkBarcode({ code }));
  dispatch(check({}));
  await wait(1);
  dispatch(createAction('barcode/clearState')());
  await wait(20);
  expect(slice()).toMatchObject({ addNewBarcodeModel: false, barcodeDetail: {}, latestStore: null });

  control('online', false);
  dispatch(createAction('barcode/updateState')({ barcodeLocationLoading: true }));
  const afterAction = jest.fn();
  dispatch(check({ afterAction }));
  await waitFor(() => expect(slice().barcodeLocationLoading).toBe(false));
  expect([afterAction.mock.calls, toasts.length]).toEqual([[[]], 1]);
});

const coupon = (id: number) => ({
  id,
  barcode: 900,
  quantity: 1,
  coupon_set: { id: 55, name: 'Tea', should_use_in_store: true, translations: [] },
});

test('submits a list once, keeps it after a failure, and then shows its coupons and each brand once', async () => {
  const responses: Responses = {};
  const list = [
    item({ quantity: 3, coupon: 55 }),
    item({ id: 901, quantity: 1 }),
    item({ id: 902, linkedBrand: { id: 13 } }),
  ];
  const { sent, dispatch, slice } = open(responses, {
    barcode: { barcodeList: list, latestStore: 501, latestCampaign: 77 },
    uploadFile: { image: 'https://api.example/receipt-images/g1.jpeg?size=2' },
  });
  const submit = createAction('barcode/submitBarcode')();
  dispatch(submit);
  dispatch(submit);
  expect(slice().isSending).toBe(true);
  await waitFor(() => expect(slice().isSending).toBe(false));
  expect([slice().barcodeRewardPopup, slice().barcodeList, toasts.length]).toEqual([false, list, 1]);

  responses.submit_barcodes = { transaction_offline_event_type: 'APPROVED', barcode_coupons: [coupon(1), coupon(2)] };
  dispatch(submit);
  await waitFor(() => expect(slice().barcodeRewardPopup).toBe(true));
  expect(slice()).toMatchObject({
    barcodeCoupons: [{ barcodeRecordId: 1, couponSetId: 55, name: 'Tea' }, { barcodeRecordId: 2 }],
    relatedBrands: [{ id: 12 }, { id: 13 }],
    submitProductCount: 6,
    showNotificationPrompt: true,
  });
  const [first, second] = bodiesOf(sent, 'submit_barcodes');
  expect(second).toEqual(first);
  expect(second).toMatchObject({ store: 501, campaign: 77, receipt_image: 'g1.jpeg', receipt_image_payload: null });
  expect(second.barcode_items[0]).toEqual({
    id: 900,
    code,
    quantity: 3,
    subcategory: 9,
    product_type: 9,
    volume_quantity: 330,
    volume_conversion: 'mL',
    linked_brand: 12,
    brand_name: null,
  });

  dispatch(createAction('barcode/clearState')());
  const kept = { transactionOfflineEventType: 'APPROVED', showNotificationPrompt: true };
  expect(slice()).toMatchObject({ barcodeList: [], barcodeCoupons: [], barcodeRewardPopup: false, ...kept });
});

const historyOf = (picture: string) => ({
  status: 200,
  data: [{ id: 1, activity_content_object: { receipt_image: `https://api.example/${picture}` } }],
});
test('a list without coupons is not sent again if it was recorded and only the response was lost', async () => {
  const { sent, dispatch, slice } = open(
    { activity_log: historyOf('g1.jpeg') },
    { barcode: { barcodeList: [item()] }, uploadFile: { image: 'https://api.example/g1.jpeg' } },
  );
  dispatch(createAction('barcode/submitBarcode')());
  await waitFor(() => expect(slice().barcodeRewardPopup).toBe(true));
  expect(bodiesOf(sent, 'submit_barcodes')).toHaveLength(1);
});

test.each<[string, object | undefined, quantities: number[]]>([
  ['sends the first list again if the server has recorded it', historyOf('g1.jpeg'), [2, 2]],
  ['sends the changed list if the server has not recorded the first one', historyOf('g0.jpeg'), [2, 3]],
  ['sends nothing while it is unclear whether the server has recorded the first one', undefined, [2]],
])('submitting a changed list after a lost response %s', async (_, history, quantities) => {
  const { sent, dispatch, slice } = open(
    { activity_log: history },
    { barcode: { barcodeList: [item()] }, uploadFile: { image: 'https://api.example/g1.jpeg' } },
  );
  // The second list has lost the coupon of the first, which only the response to the first can bring.
  for (const barcodeList of [[item({ coupon: 55 })], [item({ quantity: 3 })]]) {
    dispatch(createAction('barcode/updateState')({ barcodeList }));
    dispatch(createAction('barcode/submitBarcode')());
    await waitFor(() => expect(slice().isSending).toBe(false));
  }
  expect(bodiesOf(sent, 'submit_barcodes').map(({ barcode_items: items }) => items[0].quantity)).toEqual(quantities);
});

test('a list with coupons is done if the server refuses its second request as a duplicate', async () => {
  const responses: Responses = { activity_log: historyOf('g1.jpeg') };
  const { sent, dispatch, slice } = open(responses, {
    barcode: { barcodeList: [item({ coupon: 55 })] },
    uploadFile: { image: 'https://api.example/g1.jpeg' },
  });
  dispatch(createAction('barcode/submitBarcode')());
  await waitFor(() => expect(toasts).toHaveLength(1));
  responses.submit_barcodes = refused('already submitted');
  dispatch(createAction('barcode/submitBarcode')());
  await waitFor(() => expect(slice().barcodeRewardPopup).toBe(true));
  expect([bodiesOf(sent, 'submit_barcodes').length, toasts.length]).toEqual([2, 1]);
});

test('a list of other products is sent, even if a recorded list had the same photo', async () => {
  const responses: Responses = {};
  const { sent, dispatch, slice } = open(responses, { uploadFile: { image: 'https://api.example/g1.jpeg' } });
  for (const listCode of [code, '4890000000001']) {
    dispatch(createAction('barcode/updateState')({ barcodeList: [item({ code: listCode })] }));
    dispatch(createAction('barcode/submitBarcode')());
    await waitFor(() => expect(slice().isSending).toBe(false));
    Object.assign(responses, { activity_log: historyOf('g1.jpeg'), submit_barcodes: {} });
  }
  expect(bodiesOf(sent, 'submit_barcodes').map(({ barcode_items: items }) => items[0].code)).toEqual([
    code,
    '4890000000001',
  ]);
});

test.each([
  ['L', '1.23456', 1.235],
  ['PCS', 2.6, 3],
  ['PCS', '1.2.3', 0],
])('rounds the volume of a new barcode: %s %s is sent as %s', async (volumeSuffix, volume, sentVolume) => {
  const responses: Responses = { submit_barcodes: refused('barcode already existed') };
  const { sent, dispatch, slice } = open(responses);
  const fields = { code, productType: 7, productName: 'Tea', productNameEn: 'Tea', linkedBrand: { name: 'AB Co' } };
  const submit = createAction('barcode/submitNewBarcode')({ ...fields, brandName: 'AB Co', volume, volumeSuffix });
  dispatch(submit);
  await waitFor(() => expect(toasts).toEqual([expect.stringContaining('has just been submitted')]));
  responses.submit_barcodes = {};
  dispatch(submit);
  await waitFor(() => expect(slice().barcodeBrandPopup).toBe(true));
  expect(slice().relatedBrands).toEqual([{ name: 'AB Co', productName: 'Tea' }]);
  expect(bodiesOf(sent, 'submit_barcodes')[1]).toEqual({
    new_barcode_only: true,
    barcode_items: [
      {
        code,
        quantity: 1,
        subcategory: 7,
        product_type: 7,
        product_image: null,
        product_name: 'Tea',
        volume_quantity: sentVolume,
        volume_conversion: volumeSuffix,
        linked_brand: null,
        brand_name: 'AB Co',
      },
    ],
  });
});

const inStore = (barcodeRecordId: number) => ({
  barcodeRecordId,
  barcodeId: 900,
  couponSetId: 55,
  quantity: 1,
  shouldUseInStore: true,
});
test.each<[string, object | undefined, string]>([
  ['is accepted', {}, 'Congratulations'],
  ['is over a limit', refused('reach periodic overall limit'), 'maximum number'],
  ['is out of stock', refused('Desired coupons are not enough'), 'out of stock'],
])('two presses send one redemption; if it %s, the next coupon is offered', async (_, response, toast) => {
  const { sent, dispatch, slice } = open(
    { coupon_redemption: response },
    { barcode: { barcodeCoupons: [inStore(1), inStore(2)] } },
  );
  const redeem = createAction('barcode/redeemCoupon')({ barcodeRecordId: 1, couponSetId: 55, storeId: 3 });
  dispatch(redeem);
  dispatch(redeem);
  await waitFor(() => expect(slice().barcodeCoupons).toEqual([inStore(2)]));
  expect(toasts).toEqual([expect.stringContaining(toast)]);
  expect(bodiesOf(sent, 'coupon_redemption')).toEqual([{ barcode_redeem_id: 1, coupon_template_id: 55, store: 3 }]);
});

test('a coupon is still offered after a lost response, unless it is found in the member’s wallet', async () => {
  const responses: Responses = {};
  const { sent, dispatch, slice } = open(responses, {
    barcode: { barcodeCoupons: [inStore(1), inStore(2), inStore(3)] },
  });
  const redeem = async (barcodeRecordId: number) => {
    dispatch(createAction('barcode/redeemCoupon')({ barcodeRecordId, couponSetId: 55 }));
    await waitFor(() => expect(slice().isCollecting).toBe(false));
  };
  await redeem(1);
  await redeem(1);
  expect(slice()).toMatchObject({ barcodeCoupons: [inStore(1), inStore(2), inStore(3)], canCollectLater: true });
  const inWallet = { id: 1, template: { id: 55 }, date_of_earning: new Date(Date.now() + 1000).toISOString() };
  responses['/coupons?'] = { status: 200, data: [inWallet] };
  await redeem(1);
  expect(slice()).toMatchObject({ barcodeCoupons: [inStore(2), inStore(3)], canCollectLater: false });
  const unclearToast = expect.stringContaining('check your internet');
  expect(toasts).toEqual([unclearToast, unclearToast, expect.stringContaining('Congratulations')]);
  expect(bodiesOf(sent, 'coupon_redemption')).toHaveLength(1);
});

test('offers the stores if one has the coupon in stock, else skips the coupon', async () => {
  const responses: Responses = { applicable_stores: refused('No permission') };
  const { dispatch, slice } = open(responses, { barcode: { barcodeCoupons: [inStore(1), inStore(2)] } });
  const afterAction = jest.fn();
  dispatch(createAction('barcode/getApplicableStores')({ couponSetId: 55, afterAction }));
  await waitFor(() => expect(slice().canCollectLater).toBe(true));
  expect(slice().barcodeCoupons).toHaveLength(2);
  responses.applicable_stores = { status: 200, data: [{ id: 3, stock_count: 1, translations: [] }] };
  dispatch(createAction('barcode/getApplicableStores')({ couponSetId: 55, afterAction }));
  await waitFor(() => expect(afterAction).toHaveBeenCalled());
  expect(slice().applicableStores).toMatchObject([{ id: 3, stock: 1 }]);
  responses.applicable_stores = { status: 200, data: [{ id: 3, stock_count: 0 }] };
  dispatch(createAction('barcode/getApplicableStores')({ couponSetId: 55, afterAction }));
  await waitFor(() => expect(slice().barcodeCoupons).toEqual([inStore(2)]));
  expect([afterAction.mock.calls.length, toasts.length]).toEqual([1, 2]);
});
