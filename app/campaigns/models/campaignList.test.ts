import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

test('a refresh that fails keeps the campaigns, unless all lists are reloaded for another member', async () => {
  const unreadable = { id: 9, type: 'EARNING_CAMPAIGN', translations: 'none' };
  const page = (id: number) => ({ status: 200, data: [unreadable, { id, type: 'EARNING_CAMPAIGN' }] });
  let isDown = false;
  fakeServer(({ url }) => {
    if (url.includes('is_featured')) return { ...page(3), headers: { link: '</campaigns?page=2>; rel="next"' } };
    return isDown && url.includes('EARN_SECTION') ? { status: 500 } : page(url.includes('EARN_SECTION') ? 1 : 2);
  });
  const { state, dispatch } = startTestApp();
  const ids = () => {
    const { whatsNewEarnSection, whatsNewRedeemSection, homeFeatureList } = state().campaignList;
    return [whatsNewEarnSection, whatsNewRedeemSection, homeFeatureList].map((list) => list[0]?.campaignId);
  };
  const refresh = async (name: 'homeWhatsNewListRefresh' | 'refreshAllList') => {
    dispatch(createAction(`campaignList/${name}`)());
    await wait(1100);
    return ids();
  };
  expect(await refresh('refreshAllList')).toEqual([1, 2, 3]);
  expect(state().campaignList.homeFeaturelUrl).toBe('/campaigns?page=2');
  isDown = true;
  expect(await refresh('homeWhatsNewListRefresh')).toEqual([1, 2, 3]);
  expect(await refresh('refreshAllList')).toEqual([undefined, 2, 3]);
});
