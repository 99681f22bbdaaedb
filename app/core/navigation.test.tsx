import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef, push } from '@/core/navigation';

afterEach(() => void jest.useRealTimers());

test('two quick taps open a screen once, and a later tap opens it again', async () => {
  jest.useFakeTimers();
  const Stack = createStackNavigator();
  const Empty = () => null;
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MainNavigator" component={Empty} />
        <Stack.Screen name="CampaignDetail" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const tap = (campaignID: number) => act(async () => push('CampaignDetail', { campaignID }));
  const depth = () => navigationRef.getRootState()!.routes.length;
  await tap(7);
  await tap(7);
  expect(depth()).toBe(2);
  await tap(8);
  expect(depth()).toBe(3);
  await act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
  await tap(8);
  expect(depth()).toBe(4);
});
