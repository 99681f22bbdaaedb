import { waitFor } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import { i18n } from '@/localisation/i18n';
import { control } from '@/platform/bridge';

const campaign = { id: 7, location: { name: 'Tower A', translations: [{ language: 'zh-Hant', name: 'A座' }] } };
const getInfo = createAction('extraRewardsCampaign/getExtraRewardCampaignInfo');

const open = (hasAgreedSkipExtraPointsReminder = false, status = 200) => {
  fakeServer(async () => {
    await wait(5);
    return { status, data: campaign };
  });
  return startTestApp({ users: { accessToken: 'x', userInfo: { uid: 'm-1', hasAgreedSkipExtraPointsReminder } } });
};

afterEach(() => {
  i18n.locale = 'en';
  control('online', true);
});

test.each([
  ['en', false, 'Tower A', 'confirmLocation'],
  ['zh-hk', true, 'A座', 'selectRecycling'],
] as const)(
  'loads a campaign with extra rewards in the language %s',
  async (locale, hasAgreed, locationName, status) => {
    i18n.locale = locale;
    const { state, dispatch } = open(hasAgreed);
    dispatch(getInfo({ campaignId: 7 }));
    await waitFor(() =>
      expect(state().extraRewardsCampaign).toMatchObject({ status, bonusCampaign: { id: 7, locationName } }),
    );
    expect(state().campaignDetail.campaign).toMatchObject({ id: 7, totalLimit: 25 });
  },
);

test('a campaign that arrives after the member has left the camera is ignored', async () => {
  const { state, dispatch } = open();
  dispatch(getInfo({ campaignId: 7 }));
  await wait(2);
  dispatch(createAction('extraRewardsCampaign/clearState')());
  await wait(20);
  expect(state().extraRewardsCampaign).toMatchObject({ status: null, bonusCampaign: null });
});

test('a failed lookup calls onFailure, but without a connection there is only a toast', async () => {
  const toasts: string[] = [];
  const stop = onToast(({ text }) => void toasts.push(text));
  const onFailure = jest.fn();
  const { state, dispatch } = open(false, 404);
  dispatch(getInfo({ campaignId: 7, onFailure }));
  await waitFor(() => expect([onFailure.mock.calls.length, toasts.length]).toEqual([1, 0]));
  control('online', false);
  dispatch(getInfo({ campaignId: 7, onFailure }));
  await waitFor(() => expect([onFailure.mock.calls.length, toasts.length]).toEqual([1, 1]));
  expect(state().extraRewardsCampaign.status).toBeNull();
  stop();
});
