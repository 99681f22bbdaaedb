import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import * as navigation from '@/core/navigation';
import { createAction, type RootState } from '@/core/store';
import { useHomeTabEffects } from '@/home/components/useHomeTabEffects';
import * as appState from '@/platform/appState';

afterEach(() => {
  jest.restoreAllMocks();
});

const Stack = createStackNavigator();
const Empty = () => null;
const ad = { haveCalledSplashAd: true, splashAdDetail: { id: 9, loadingDelay: 3 } };
const invited = { showOpenProfilingPopup: true, isPartTwo: true };

const openHome = async (state: { [N in keyof RootState]?: Partial<RootState[N]> }) => {
  const opened = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
  let phone: appState.AppStateName = 'active';
  let changeAppState: (next: appState.AppStateName) => void = () => undefined;
  jest.spyOn(appState, 'currentAppState').mockImplementation(() => phone);
  jest.spyOn(appState, 'onAppStateChange').mockImplementation((listener) => {
    changeAppState = listener;
    return () => undefined;
  });

  let drag!: ReturnType<typeof useHomeTabEffects>;
  const Home = () => {
    const effects = useHomeTabEffects();
    useEffect(() => {
      drag = effects;
    });
    return null;
  };
  const routes = createNavigationContainerRef<any>();
  const testApp = startTestApp(state);
  const Root = testApp.app.start(() => (
    <NavigationContainer ref={routes}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Other" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  await render(<Root />);
  return {
    ...testApp,
    drag: () => drag,
    opened: () => opened.mock.calls.map(([name]) => name),
    pass: (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000)),
    become: (next: appState.AppStateName) =>
      act(() => {
        phone = next;
        changeAppState(next);
      }),
    go: (name: string) => act(() => routes.navigate(name)),
    back: () => act(() => routes.goBack()),
  };
};

test('the advertisement opens only after the member has not scrolled the home tab for a while', async () => {
  const home = await openHome({ splashAd: ad });
  await home.pass(2.9);
  home.drag().onScrollBeginDrag();
  await home.pass(60);
  home.drag().onScrollEndDrag();
  await home.pass(2.9);
  await home.become('background');
  await home.pass(60);
  await home.become('active');
  await home.pass(2.9);
  home.dispatch(createAction('rewardCode/updateState')({ checkingRegistrationCodeCoupon: true }));
  await home.pass(60);
  expect(home.opened()).toEqual([]);
  home.dispatch(createAction('rewardCode/updateState')({ checkingRegistrationCodeCoupon: false }));
  await home.pass(0.5);
  await home.pass(60);
  expect(home.opened()).toEqual(['SplashAdPopup']);
  expect(home.newActions()).toContain('splashAd/viewSplashAd');
});

test('leaving the home tab cancels the advertisement, and coming back requests missing lists once', async () => {
  fakeServer(() => new Promise(() => undefined));
  const home = await openHome({ splashAd: ad });
  expect(home.newActions()).toEqual([]);
  await home.go('Other');
  expect(home.newActions()).toEqual([
    'splashAd/updateState',
    'missionList/getMissionsBundle',
    'missionList/getMissionProgress',
  ]);
  await home.back();
  const missingLists = ['campaignList/homeWhatsNewListRefresh', 'whatToDoNext/getWhatToDoNext'];
  expect(home.newActions()).toEqual(expect.arrayContaining(missingLists));
  await home.go('Other');
  await home.back();
  expect(home.newActions()).not.toContain(missingLists[0]);
  await home.pass(60);
  expect(home.opened()).toEqual([]);
  const reopened = await openHome({ splashAd: { skipSplashAd: true } });
  expect(reopened.newActions()).toEqual(expect.arrayContaining(missingLists));
});

test.each<[string, Partial<RootState['splashAd']>, ('leave' | 'return')[], boolean]>([
  ['opens if there is no advertisement', { haveCalledSplashAd: true }, [], true],
  ['waits until the advertisement has been requested', {}, [], false],
  [
    'does not open just because the member leaves the home tab and returns',
    { haveCalledSplashAd: true, skipSplashAd: true },
    ['leave', 'return'],
    false,
  ],
  ['waits while an advertisement is about to open', ad, [], false],
  [
    'opens when the member returns from the campaign of an advertisement',
    { ...ad, skipSplashAd: true, haveViewCampaign: true },
    ['leave'],
    true,
  ],
  [
    'opens when the member returns from the web page of an advertisement',
    { ...ad, skipSplashAd: true, haveOpenUrl: true },
    ['return'],
    true,
  ],
])('the invitation to the questionnaire %s', async (_, splashAd, steps, isOpened) => {
  const home = await openHome({ splashAd, progressive: { ...invited, showOpenProfilingPopup: !steps.length } });
  home.dispatch(createAction('progressive/updateState')(invited));
  if (steps.includes('leave')) {
    await home.go('Other');
    await home.back();
  }
  if (steps.includes('return')) {
    await home.become('background');
    await home.become('active');
  }
  expect(home.opened()).toEqual(isOpened ? ['OpenProfilingPopup'] : []);
});
