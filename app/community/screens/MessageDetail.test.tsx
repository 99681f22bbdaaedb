import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { MessageDetail } from '@/community/screens/MessageDetail';
import { navigate, navigationRef } from '@/core/navigation';
import { createAction } from '@/core/store';
import * as network from '@/platform/network';

test('a message that loads after a reconnect does not close the page above it', async () => {
  const reconnect = jest.spyOn(network, 'onNetworkChange');
  fakeServer(() => undefined);
  const { app, state, dispatch } = startTestApp({
    users: { isLogin: true, userInfo: { uid: 'm-1' } },
    startUp: { loadedToken: true },
  });
  const Stack = createStackNavigator();
  const Empty = () => null;
  const Root = app.start(() => (
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MainNavigator" component={Empty} />
        <Stack.Screen name="MessageDetail" component={MessageDetail as never} />
        <Stack.Screen name="ReferralPage" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  await render(<Root />);
  await act(async () => {
    dispatch(createAction('inboxMessages/getMessageDetail')({ inboxMessageId: '7' }));
    await wait();
  });
  await act(async () => navigate('ReferralPage'));

  fakeServer(() => ({ status: 200, data: { id: 7, title: 'Your coupon' } }));
  await act(async () => {
    reconnect.mock.lastCall![0](true);
    await wait();
  });
  expect(state().inboxMessages.linkedMessage?.messageTitle).toBe('Your coupon');
  expect(navigationRef.getCurrentRoute()?.name).toBe('ReferralPage');
});
