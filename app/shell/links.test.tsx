import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { fakeServer } from '../../tools/fakeServer';
import { startTestApp, wait } from '../../tools/testApp';
import { navigate, navigationRef } from '@/core/navigation';
import { createAction } from '@/core/store';
import { onToast } from '@/core/toasts';
import { delay } from '@/core/time';
import * as links from '@/platform/links';
import { followLink } from '@/shell/links';
import { routeTable } from '@/shell/routeTable';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  SHARE_URL_SCHEMA: 'leafora',
  MESSAGE_LINK: 'leafora',
  OPEN_IN_APP_HOST: 'app.leafora.example',
  FAQ_LINK: 'https://leafora.example/faq',
  BRISEL_CAMPAIGN: '900',
  BRISEL_PHASE_END: '2999-01-01',
}));

/** A stack navigator without animations. */
const TestNavigator = (props: DefaultNavigatorOptions<any, any, any, any, any, any>) => {
  const { NavigationContent } = useNavigationBuilder(StackRouter, props as never);
  return <NavigationContent>{null}</NavigationContent>;
};
const Stack = createNavigatorFactory(TestNavigator as never)() as any;
const Empty = () => null;

const openNavigator = async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator initialRouteName="MainNavigator">
        {Object.keys(routeTable).map((name) => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
};

const host = 'https://app.leafora.example';
const [member, guest] = ['member', 'guest'];
const tab = (screen: string) => ['MainNavigator', { screen }] as const;

type Case = [link: string, who: string, route: string, params?: object, actions?: string[]];
const cases: Case[] = [
  ['leafora://faq', guest, 'ProfileWebView', { link: 'https://leafora.example/faq', title: 'Customer Support Centre' }],
  ['leafora://howToEarnLFPoints', guest, 'HowToEarnPoints'],
  ['leafora://rewards', guest, ...tab('OfferPage')],
  ['leafora://settings', guest, 'AppSetting'],
  ['leafora://campaignDetail?id=7', guest, 'CampaignDetail', { campaignID: '7' }],
  ['leafora://campaignDetail?id=900&section=x', guest, 'BriselCampaignLoading', { swiperName: 'x' }],
  ['leafora://exploreNearby', guest, 'LocationFilterResult', { seeNearby: true }],
  [
    'leafora://exploreRecycling',
    guest,
    'LocationFilterResult',
    undefined,
    ['activityLogs/logUserEvent', 'discover/updateState'],
  ],
  ['leafora://tips?category=3', guest, 'LocationInstructions', { category: '3' }],
  ['leafora://myCoupon', guest, 'Login'],
  ['leafora://myCoupon', member, 'MyResouceModal', { index: 1 }],
  ['leafora://unknownPage', guest, 'Login'],
  ['leafora://unknownPage', member, 'MainNavigator'],
  ['leafora://constructor', member, 'MainNavigator'],
  ['leafora://couponDetail?id=5', member, 'CouponDetail', { couponID: '5' }, ['myCoupon/prepareDetailData']],
  [
    'leafora://inboxMessage?id=9',
    member,
    'MessageDetail',
    { request: { inboxMessageId: '9' } },
    ['inboxMessages/getMessageDetail'],
  ],
  [
    'leafora://guide?type=plant_milk',
    member,
    'GuidePreviewImage',
    { type: 'plant_milk', swiperIndex: 2 },
    ['guidePreview/getGuidesList'],
  ],
  ['leafora://guide?type=none', member, 'GuidePreviewV2'],
  ['leafora://receipt', member, 'Scanner', { scanType: 'GREEN_DINING', isQrReceiptScanner: true }],
  [
    'leafora://mission?category=HABITUAL',
    member,
    'MissionList',
    { skipInitialLoading: true },
    ['missionList/getMissionProgress'],
  ],
  ['leafora://community?category=news', member, 'CommunityOverview', { category: 'news' }],
  [`${host}/campaign/42`, guest, 'CampaignDetail', { campaignID: '42' }],
  [`${host}/campaign/42/`, guest, 'CampaignDetail', { campaignID: '42' }],
  [`${host}/campaign/42?detail.code=A`, guest, 'Login'],
  [`${host}/campaign/42?detail.code=A`, member, 'MainNavigator', undefined, ['campaignDetail/getZIDRewardInfo']],
  [
    `${host}/extra-rewards-campaign/7?detail.code=A`,
    member,
    'MainNavigator',
    undefined,
    ['extraRewardsCampaign/getExtraRewardCampaignInfo'],
  ],
  [`${host}/extra-rewards-campaign/7`, member, 'MainNavigator'],
  [`${host}/brisel-campaign?section=s`, guest, 'BriselCampaignLoading', { swiperName: 's' }],
  [`${host}/community/12`, guest, 'Login', { goToCommunity: true, communityId: '12' }],
  [`${host}/community/12`, member, 'CommunityOverview'],
  [
    `${host}/news_feeds/3?communityId=12`,
    guest,
    'NewsFeedDetail',
    { newsFeedId: '3', communityId: '12', fromDeepLink: true },
  ],
  [
    `${host}/news_feeds/3?communityId=12`,
    member,
    'CommunityOverview',
    { deeplinkNewFeedId: '3', deeplinkCommunityId: '12', fromDeepLink: true },
  ],
  [`${host}/progressive/2`, guest, 'Login', { goToMissionList: true }],
  [`${host}/progressive/2`, member, 'Profilling', { isPartTwo: true }, ['progressive/updateProgressiveData']],
  [`${host}/progressive/3`, member, 'MainNavigator'],
  [`${host}/?page=campaignDetail&referCode=7`, guest, 'CampaignDetail', { campaignID: '7' }],
  [`${host}/home/?referCode=ABC`, guest, 'Login', { goToReferralPage: true }, ['users/updateState']],
  [`${host}/home/?referCode=ABC`, member, 'ReferralPage', undefined, ['users/updateState']],
  [`${host}/profile`, guest, ...tab('ProfileContainer')],
];

const signedIn = {
  startUp: { loadedToken: true },
  users: { isLogin: true, userInfo: { uid: 'm-1', community: 12 } },
};

test.each(cases.map(([link, who, route, ...expected]) => [link, who, route, expected] as const))(
  'the link %s, opened by a %s, leads to %s',
  async (link, who, route, [params, actions = []]) => {
    fakeServer(() => undefined);
    await openNavigator();
    const { newActions } = startTestApp(who === member ? signedIn : {});
    await act(async () => {
      followLink(link, { isDeepLink: true });
      await wait(120);
    });
    const top = navigationRef.getCurrentRoute();
    expect([top?.name, top?.params]).toEqual([route, params]);
    expect(newActions()).toEqual(expect.arrayContaining(actions));
  },
);

test.each([
  ['https://share.example/?u=https://app.leafora.example/campaign/42', true],
  ['https://share.example/?u=leafora://faq', true],
  ['https://app.leafora.example.evil.example/campaign/42', true],
  ['mailto:a@b.example', true],
  ['JavaScript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['content://downloads/1', false],
  ['intent://scan/#Intent;end', false],
  ['data:text/html,x', false],
])('the link %s opens outside the app: %s', async (link, isOpened) => {
  const open = jest.spyOn(links, 'openUrl').mockResolvedValue();
  await openNavigator();
  startTestApp();
  await act(async () => followLink(link, { isDeepLink: true }));
  expect(open.mock.calls).toEqual(isOpened ? [[link]] : []);
  expect(navigationRef.getCurrentRoute()?.name).toBe('MainNavigator');
  open.mockRestore();
});

test('a community link that is followed twice opens one page, and none after the member has moved on', async () => {
  fakeServer(async () => {
    await delay(50);
    return { status: 200, data: { community: { id: 21 } } };
  });
  await openNavigator();
  startTestApp(signedIn);
  const routes = () => navigationRef.getRootState()!.routes.map(({ name }: { name: string }) => name);
  const follow = () => act(async () => followLink(`${host}/community/21`));
  await follow();
  await follow();
  expect(routes()).toEqual(['MainNavigator', 'LoadingPage']);
  await act(() => wait(100));
  expect(routes()).toEqual(['MainNavigator', 'CommunityOverview']);

  startTestApp(signedIn);
  await follow();
  await act(async () => navigate('MyLFPoints'));
  await act(() => wait(100));
  expect(routes()).toEqual(['MainNavigator', 'CommunityOverview', 'MyLFPoints']);
});

test('a link skips the splash advertisement, except an in-app link to the profile or rewards tab', async () => {
  await openNavigator();
  const { state } = startTestApp();
  const follow = (link: string) => act(async () => followLink(link));
  await follow('leafora://profile');
  await follow('leafora://rewards');
  expect(state().splashAd.skipSplashAd).toBe(false);
  await follow(`${host}/profile`);
  expect(state().splashAd.skipSplashAd).toBe(true);
});

test('a link to the barcode mode does not restart it, because that would discard the scanned products', async () => {
  await openNavigator();
  const params = { scanType: 'BARCODE', isFirstTryBanner: true } as const;
  const { dispatch } = startTestApp(signedIn);
  await act(async () => navigate('Scanner', params));
  dispatch(createAction('scanner/open')({ visit: 1, params, blockedFeature: null }));
  await act(async () => navigate('MyLFPoints'));
  await act(async () => followLink('leafora://barcodeScanner'));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Scanner' });
  expect(navigationRef.getCurrentRoute()!.params).toBe(params);
});

test('a link that cannot be opened shows an error toast', async () => {
  await openNavigator();
  startTestApp();
  const toasts: string[] = [];
  const stop = onToast(({ text }) => toasts.push(text));
  toasts.length = 0; // `onToast` first delivers the toasts of the earlier tests.
  await act(async () =>
    ['see leafora://faq', `${host}/extra-rewards-campaign/7`, ''].forEach((link) => followLink(link)),
  );
  stop();
  expect(toasts).toHaveLength(2);
});
