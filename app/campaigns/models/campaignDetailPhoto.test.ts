import { waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { navigationRef } from '@/core/navigation';
import { createAction, type RootState } from '@/core/store';
import { onToast } from '@/core/toasts';
import { shownAlerts } from '@/platform/alert.web';
import { control } from '@/platform/bridge';

const findStore = createAction('campaignDetail/campaignTakingPhoto')({ storeId: 501 });
const sendPhoto = createAction('campaignDetail/participateCampaignTakingPhoto');

let toasts: string[] = [];
onToast(({ text }) => void toasts.push(text));

type Responses = { [request: string]: object | undefined };
const startApp = (responses: Responses = {}, state: { [N in keyof RootState]?: Partial<RootState[N]> } = {}) => {
  toasts = [];
  shownAlerts.length = 0;
  const sent = fakeServer(async ({ url }) => {
    await wait(2);
    const request = Object.keys(responses).find((part) => url.includes(part));
    return request ? { status: 200, data: responses[request] } : { status: 500, data: {} };
  });
  const users = { isLogin: true, accessToken: 'x', appInstallationID: 55, userInfo: { uid: 'm-1' } as never };
  // The map's default centre. It has no timestamp, because it is not a position of the phone.
  const location = { lastLocation: { coords: { latitude: 1, longitude: 1 } } };
  return { sent, ...startTestApp({ users, location, ...state }) };
};

beforeEach(() => {
  control('position', { latitude: 0, longitude: 0, code: 1 });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ name: 'PhotoTakingPreview', key: 'p' });
});
afterEach(() => control('online', true));

const store = { id: 9, translations: [], subcategories: [{ id: 4, category: 2, name: 'Bottles', translations: [] }] };
test.each([
  [
    'as many items as the store’s campaign allows',
    { earning_campaign_type_earning_rule: { photo_taking_type_per_head_per_day_total_quantity_limit: 8 } },
    8,
  ],
  ['15 items if the store’s campaign has no limit', { earning_campaign_type_earning_rule: {} }, 15],
  ['15 items if the store has no campaign', null, 15],
])('a photo may show %s', async (_, campaign, totalLimit) => {
  const { sent, state, dispatch } = startApp({ check_store: { store: 9, campaign }, 'stores/9': store });
  dispatch(findStore);
  await waitFor(() => expect(state().campaignDetail).toMatchObject({ storeId: 9, campaign: { totalLimit } }));
  await wait(20);
  expect(sent[0].body).toEqual({ store_id: 501 });
  expect([state().photoTakingPreview.getStoreStatus, shownAlerts.length]).toEqual(['STATUS_INITIAL', 0]);
});

test.each<[string, Responses]>([
  ['no store is near', { check_store: { store: null } }],
  ['the nearest store takes no materials', { check_store: { store: 9 }, 'stores/9': { ...store, subcategories: [] } }],
])('an alert asks the member to try elsewhere if %s', async (_, responses) => {
  const { state, dispatch } = startApp(responses);
  dispatch(findStore);
  await waitFor(() => expect(shownAlerts).toHaveLength(1));
  expect(state().photoTakingPreview.getStoreStatus).toBe('STATUS_ERROR');
});

test('a store search that fails because of the connection keeps the photo and can be repeated', async () => {
  const responses: Responses = {};
  const { state, dispatch } = startApp(responses);
  control('online', false);
  dispatch(findStore);
  await waitFor(() => expect(toasts).toHaveLength(1));
  control('online', true);
  dispatch(findStore);
  await waitFor(() => expect(toasts).toHaveLength(2));
  expect([state().photoTakingPreview.getStoreStatus, shownAlerts.length]).toEqual(['STATUS_ERROR', 0]);
  // Now the store is found, but the request for its recycling items fails.
  Object.assign(responses, { check_store: { store: 9 } });
  dispatch(findStore);
  await waitFor(() => expect(state().stores.store[9]).toEqual({}));
  await wait(5);
  expect([state().photoTakingPreview.getStoreStatus, shownAlerts.length]).toEqual(['STATUS_INITIAL', 0]);
});

test('once the photo has been sent, a missing store shows no alert', async () => {
  const { dispatch } = startApp({ check_store: { store: null } }, { photoTakingPreview: { sentPhoto: 'p1' } });
  dispatch(findStore);
  await wait(20);
  expect(shownAlerts).toEqual([]);
});

const subcategories = [4, 9, 7].map((value) => ({ value, itemCount: value === 9 ? 0 : 2 }));
const photo = { subcategories, storeId: 9, campaignId: 3, image: 'https://api.example/receipt-images/p1.jpeg' };

test('a photo is sent with the counted items to the extra-rewards campaign, and its reward is stored', async () => {
  const records = { rewards: { points: 20 }, transaction_offline_event_type: 'APPROVED' };
  const { sent, state, dispatch, newActions } = startApp(
    { participation_records_v2: records, 'customers/m-1': { membership_id: 'M1' } },
    { extraRewardsCampaign: { bonusCampaign: { id: 88, locationName: 'A' }, hasAgreedSkipExtraPointsReminder: true } },
  );
  const afterAction = jest.fn();
  dispatch(sendPhoto({ ...photo, afterAction }));
  await waitFor(() => expect(state().campaignDetail.rewards).toEqual({ points: 20 }));
  expect(state().campaignDetail).toMatchObject({ transaction: { type: 'APPROVED' }, showNotificationPrompt: true });
  expect(sent.find(({ url }) => url.includes('records_v2'))!.body).toEqual({
    app_installation: 55,
    store: 9,
    campaign: 88,
    campaign_type: 'PHOTO_TAKING',
    receipt_image: 'p1.jpeg',
    receipt_image_payload: null,
    skip_extra_points_reminder: true,
    recycling_items: [
      { subcategory: 4, quantity: 2 },
      { subcategory: 7, quantity: 2 },
    ],
  });
  expect(afterAction).toHaveBeenCalledTimes(1);
  expect(newActions()).toEqual(expect.arrayContaining(['users/updateUserInfo', 'users/fetchPointAccount']));
});

test('the member can try again if a photo cannot be sent', async () => {
  const { sent, dispatch } = startApp();
  const afterAction = jest.fn();
  dispatch(sendPhoto({ ...photo, afterAction }));
  await waitFor(() => expect(toasts).toHaveLength(1));
  control('online', false);
  const count = sent.length;
  dispatch(sendPhoto({ ...photo, afterAction }));
  await waitFor(() => expect(toasts).toHaveLength(2));
  expect([afterAction.mock.calls.length, sent.length]).toEqual([2, count]);
});
