import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { control } from '@/platform/bridge';

test('changing the language loads each of the server’s texts again, once and in a fixed order', async () => {
  fakeServer(() => undefined);
  const { dispatch, actions } = startTestApp();
  dispatch(createAction('settings/changeLanguage')({ language: 'zh-hk' }));
  await wait(5);
  const reloads = [
    'campaignList/homeWhatsNewListRefresh',
    'settings/getHomeInfoBar',
    'missionList/getFeaturedBasicMissionList',
    'missionList/getHabitualMissions',
    'missionList/getGroupMissions',
    'offerContainer/updateOfferTabConfigLanguage',
    'guidePreview/getGuidesList',
    'guidePreview/getBrands',
    'inboxMessages/refreshMessages',
    'stores/storeInitData',
    'community/reloadCommunity',
  ];
  expect(actions.map(({ type }) => type).filter((type) => reloads.includes(type))).toEqual(reloads);
});

test('a language that was chosen offline translates the campaigns once the phone is online', async () => {
  const whatsNew = [{ id: 1, name: 'Walk', translations: [{ language: 'zh-Hant', name: '步行' }] }];
  let isOnline = false;
  fakeServer(({ url }) => (isOnline && url.includes('EARN_SECTION') ? { status: 200, data: whatsNew } : undefined));
  const { state, dispatch } = startTestApp();
  control('online', false);
  dispatch(createAction('settings/changeLanguage')({ language: 'zh-hk' }));
  await wait(5);
  isOnline = true;
  control('online', true);
  await wait(5);
  expect(state().campaignList.whatsNewEarnSection[0]?.campaignDescription).toBe('步行');
});
