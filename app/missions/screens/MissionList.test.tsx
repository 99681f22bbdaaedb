import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import { MissionList } from '@/missions/screens/MissionList';
import { MISSION_ANCHOR_INDEX } from '@/missions/records/triggers';

const Stack = createStackNavigator();
const Home = () => null;

test('leaving the mission page while it loads cancels the scroll to a section', async () => {
  const { app, state } = startTestApp({
    missionList: { groupMissionLoading: true, scrollToAnchor: MISSION_ANCHOR_INDEX.ONBOARDING },
  });
  const routes = createNavigationContainerRef<any>();
  const Root = app.start(() => (
    <NavigationContainer ref={routes}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="MissionList" component={MissionList as never} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  await render(<Root />);
  await act(() => routes.navigate('MissionList', { skipInitialLoading: true }));
  expect(state().missionList.scrollToAnchor).toBe(MISSION_ANCHOR_INDEX.ONBOARDING);
  await act(() => routes.goBack());
  expect(state().missionList.scrollToAnchor).toBeNull();
});
