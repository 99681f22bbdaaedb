import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { control } from '@/platform/bridge';

test('a language chosen without a connection reaches the campaigns once it is back', async () => {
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
