import { waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { control } from '@/platform/bridge';
import { assembleSubmitReceipt, filterAmount, parseReceiptDetail } from '@/scanner/records/receipt';

const scan = createAction('receiptModel/uploadReceiptImage')({ image: 'data:image/jpeg;base64,/9j/' });
const submit = createAction('receiptModel/submitReceipt')({
  receiptDetail: { paymentMethod: 'OCTOPUS', merchantName: 'Green Bowl', amount: '.' },
});

const open = (receipt: { status: number; data?: object }) => {
  const sent = fakeServer(async ({ url }) => {
    await wait(5);
    if (url.includes('get_merchant_names')) return { status: 200, data: { merchants: ['Green Bowl'] } };
    return url.includes('receipt') ? receipt : { status: 200, data: {} };
  });
  return { sent, ...startTestApp({ users: { accessToken: 'x', userInfo: { uid: 'm-1' } } }) };
};

test.each([
  [12.5, '12.50'],
  ['7.999', '8.00'],
  [undefined, '0.00'],
  ['about 5', '0.00'],
])('shows a receipt’s amount of %s as %s', (amount, text) => expect(parseReceiptDetail({ amount }).amount).toBe(text));

test.each([
  ['12.345', '12.34'],
  ['1.2.3', '1.2'],
  ['HK$5', '5'],
  ['.', '.'],
])('typing %s as the amount gives %s', (typed, amount) => expect(filterAmount(typed)).toBe(amount));

test('submits the campaigns and products that the server has found on the receipt', () => {
  const detail = parseReceiptDetail({
    order_time: '2024-03-05T01:07:05Z',
    detected_result: [{ campaign: 5, skus: ['A'] }, { skus: ['B'] }, { campaign: 5 }],
    receipt_image: 'https://api.example/receipt-images/r1.jpeg',
  });
  expect(assembleSubmitReceipt({ paymentMethod: 'CASH', merchantName: 'Soy Bar', amount: '88.5' }, detail)).toEqual({
    order_time: '2024-03-05T01:07:05Z',
    amount: 88.5,
    merchant: 'Soy Bar',
    payment_method: 'CASH',
    campaigns: [5, null, 5],
    detected_result: { 5: [], null: ['B'] },
    receipt_image: 'r1.jpeg',
  });
});

test('reads a receipt, and remembers after its submission that it was paid by Octopus', async () => {
  const { sent, state, dispatch } = open({ status: 200, data: { merchant: 'Green Bowl', amount: 46 } });
  dispatch(scan);
  await wait(2);
  expect(state().receiptModel.scanningStatus).toBe('SCANNING');
  await waitFor(() =>
    expect(state().receiptModel).toMatchObject({
      scanningStatus: 'SUCCESS',
      receiptDetail: { merchantName: 'Green Bowl', amount: '46.00' },
      merchantNameList: [{ label: 'Green Bowl', value: 'Green Bowl' }],
    }),
  );
  dispatch(submit);
  await waitFor(() => expect(state().receiptModel).toMatchObject({ submitSuccess: true, octopusReceipt: true }));
  expect(sent.at(-1)!.body).toMatchObject({ amount: 0, payment_method: 'OCTOPUS', receipt_image: null });
});

test.each([
  [
    'a photo over the daily limit shows only the message about the limit',
    scan,
    { status: 400, data: { detail: 'user has submitted receipt over daily limit' } },
    'exceedDailyLimit',
  ],
  ['a photo refused without a reason shows only "invalid receipt"', scan, { status: 400 }, 'invalidReceipt'],
  [
    'a receipt over the daily limit shows only the message about the limit',
    submit,
    { status: 400, data: { detail: 'exceed daily limit' } },
    'exceedDailyLimit',
  ],
  [
    'a receipt refused for another reason shows only "invalid receipt"',
    submit,
    { status: 400, data: { detail: 'user has submitted receipt over daily limit' } },
    'invalidReceipt',
  ],
])('%s', async (_, action, response, flag) => {
  const { state, dispatch } = open(response);
  dispatch(action);
  await waitFor(() => expect(state().receiptModel).toMatchObject({ [flag]: true }));
  const { exceedDailyLimit, invalidReceipt, scanningStatus } = state().receiptModel;
  expect({ exceedDailyLimit, invalidReceipt, scanningStatus }).toEqual({
    exceedDailyLimit: false,
    invalidReceipt: false,
    scanningStatus: 'NONE',
    [flag]: true,
  });
});

test('a 502 does not mark the receipt as invalid, and another photo can be taken', async () => {
  const { sent, state, dispatch } = open({ status: 502 });
  const noNetworkAction = jest.fn();
  dispatch({ ...scan, payload: { ...scan.payload, noNetworkAction } });
  await waitFor(() => expect(noNetworkAction).toHaveBeenCalledTimes(1));
  expect(state().receiptModel).toMatchObject({ invalidReceipt: false, scanningStatus: 'NONE' });
  await wait(10);
  // A second request would fail too, and show a second message.
  expect(sent.filter(({ url }) => url.includes('get_merchant_names'))).toEqual([]);
});

test('a response that arrives after the member has left is ignored, and nothing is sent offline', async () => {
  const { sent, state, dispatch } = open({ status: 200, data: {} });
  dispatch(scan);
  await wait(2);
  dispatch(createAction('receiptModel/clearStateExceptOctopus')());
  await wait(20);
  expect(state().receiptModel.scanningStatus).toBe('NONE');

  control('online', false);
  const count = sent.length;
  const noNetworkAction = jest.fn();
  dispatch(createAction('receiptModel/uploadReceiptImage')({ image: 'x', noNetworkAction }));
  await wait(5);
  expect([noNetworkAction.mock.calls.length, sent.length]).toEqual([1, count]);
  control('online', true);
});
