import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { shownAlerts } from '@/platform/alert.web';

test('a claim is sent with the file names of its photos; sending the same receipt again shows an alert', async () => {
  const statuses = [201, 409];
  const sent = fakeServer(({ method }) => ({ status: method === 'POST' ? statuses.shift()! : 200, data: [] }));
  const users = { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } };
  const { dispatch, state } = startTestApp({ users } as never);
  const claim = {
    tenant: 12,
    number: 'INV-1',
    date: '2027-01-01',
    amount: '88.5',
    receiptImage: 'https://files.example/r/1.jpg?x',
  };
  dispatch(createAction('records/createClaim')(claim));
  await wait(5);
  expect(sent[0].body).toEqual({
    date: '2027-01-01',
    store: 12,
    total_value: '88.5',
    invoice_id: 'INV-1',
    receipt_image: '1.jpg',
    credit_card_slip_image: null,
  });
  expect(state().records.createSuccess).toBe(true);
  dispatch(createAction('records/createClaim')(claim));
  await wait(5);
  expect(shownAlerts.at(-1)?.message).toMatch('already been applied');
});

test('a recalled claim is shown as rejected, with the sum of its rewards', () => {
  const { dispatch, state } = startTestApp();
  const claim = {
    id: 9,
    offline_event_type: 'RECALLED',
    store: { name: 'Mart', brand: null },
    total_value: 1234.5,
    rewards: { points_rewards: [{ value: '1000.00', campaign: 11 }, { value: 5 }], coupons_rewards: [{ value: 0 }] },
  };
  dispatch(createAction('records/assembleClaims')({ data: [claim], pageLink: '' }));
  expect(state().records.claimList).toEqual([
    expect.objectContaining({
      recordStatusName: 'Rejected',
      tenant: 'Mart',
      receiptAmount: 'HK$ 1,234.5',
      pointsRewards: { count: '1,005', campaignList: [11, undefined] },
      couponRewards: undefined,
    }),
  ]);
});
